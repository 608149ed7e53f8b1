in vec2 uv;
out vec4 result;
uniform sampler2D scene;

void main() {
    vec3 c = texture(scene, uv).rgb * 1.1;
    c = (c * (2.51 * c + .03)) / (c * (2.43 * c + .59) + .14);
    result = vec4(pow(clamp(c, 0.0, 1.0), vec3(1.0 / 2.2)), 1);
}
