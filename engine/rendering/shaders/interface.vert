layout(location = 0) in vec2 place;
layout(location = 1) in vec2 inkPlace;
layout(location = 2) in vec4 inkColor;
out vec2 dot;
out vec4 color;
uniform vec2 screen;

void main() {
    dot = inkPlace;
    color = inkColor;
    gl_Position = vec4(place / screen * 2.0 - 1.0, 0, 1);
}
