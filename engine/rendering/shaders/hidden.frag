in vec3 normal;
flat in vec4 extra;
out vec4 result;

void main() {
    result = vec4((extra.y > 0.9 ? vec3(0.03, 0.11, 0.13) : vec3(0.13, 0.035, 0.02)) * (0.3 + max(normalize(normal).y, 0.0)), extra.y);
}
