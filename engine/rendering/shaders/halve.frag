in vec2 uv;
out vec4 result;
uniform sampler2D picture;
uniform vec2 pixel;                             // of what is drawn into
uniform float threshold;

vec3 bright(vec2 at) {
    vec3 c = min(texture(picture, at).rgb, vec3(12));       // one sparkling pixel must not light up the room
    float most = max(c.r, max(c.g, c.b));
    return c * (max(most - threshold, 0.0) / max(most, 1e-4));
}

void main() {
    vec2 d = pixel * 0.5;
    vec3 sum = bright(uv) * 2.0 + bright(uv + d) + bright(uv - d) + bright(uv + vec2(d.x, -d.y)) + bright(uv - vec2(d.x, -d.y));
    result = vec4(sum / 6.0, 0);
}
