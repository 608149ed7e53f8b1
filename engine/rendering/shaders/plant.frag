// There are hundreds, of small triangles: what can be known at their corners comes from there, and few numbers go with each.
in vec4 tint, side, caught, shining;
out vec4 result;
uniform vec3 keyColor, keyDirection, ambientBelow, ambientAbove, fogColor;

#include noise.glsl

/// One look at the noise, and the dark between them in place of shadows. Neither glints nor shadows, but those of the flashlight.
void main() {
    vec4 leaves = texture(noise, vec2(side.w, caught.w));
    vec3 color = tint.rgb * (mix(0.45, 1.5, leaves.b) * mix(0.6, 1.3, leaves.r)), normal = normalize(side.xyz + (leaves.rab - 0.5) * 0.7);
    vec3 light = mix(ambientBelow, ambientAbove, normal.y * 0.5 + 0.5) * tint.a + keyColor * max(dot(normal, -keyDirection), 0.0) + caught.rgb;
    result = vec4(mix(fogColor, color * light + shining.rgb, shining.a), 0);
}
