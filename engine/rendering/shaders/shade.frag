in vec3 ownPlace;
flat in vec4 extra;
out vec4 result;

void main() {
    float dark = smoothstep(1.0, 0.15, length(ownPlace.xy));
    result = vec4(0, 0, 0, dark * dark * 0.85 * extra.w);
}
