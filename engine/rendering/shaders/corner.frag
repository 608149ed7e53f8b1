in vec4 corner;
out vec4 result;

void main() {
    result = corner;
}
