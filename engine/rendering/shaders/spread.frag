in vec2 uv;
out vec4 result;
uniform sampler2D picture;
uniform vec2 pixel;                             // of what is drawn into

vec3 pair(vec2 d) {
    return texture(picture, uv + d).rgb + texture(picture, uv - d).rgb;
}

void main() {
    vec2 d = pixel;
    vec3 sum = pair(vec2(d.x * 2.0, 0)) + pair(vec2(0, d.y * 2.0)) + 2.0 * (pair(d) + pair(vec2(d.x, -d.y)));
    result = vec4(sum / 12.0, 0);               // alpha 0 adds it to what is there
}
