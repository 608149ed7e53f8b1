in vec2 dot;
in vec4 color;
out vec4 result;
uniform sampler2D ink;
uniform vec2 inkSize;

// Whole dots; those that share a pixel are mixed by the part they take of it.
vec2 sharp(vec2 at) {
    vec2 seam = floor(at + .5);
    return (seam + clamp((at - seam) / max(fwidth(at), 1e-4), -.5, .5)) / inkSize;
}

// Light letters on a dark ground must mix as light does, or thin and faint ones vanish.
float solid(float part, vec3 c) {
    return mix(part, sqrt(part), max(c.r, max(c.g, c.b)));
}

void main() {
#if defined(PLAIN_INK)
    float part = solid(color.a, color.rgb);
    result = vec4(color.rgb * part, part);
#elif defined(PICTURE_INK)
    vec4 c = texture(ink, sharp(dot)) * color;
    float part = solid(c.a, c.rgb);
    result = vec4(c.rgb * part, part);
#elif defined(SCENE_INK)        // mixed already; the film's shade of black would show as a square
#ifdef PLAIN
    vec4 c = texelFetch(ink, clamp(ivec2(dot), ivec2(0), ivec2(inkSize) - 1), 0) * color;
#else
    vec4 c = texture(ink, sharp(dot)) * color;
#endif
    result = vec4(max(c.rgb - (1.0 - c.a) * vec3(0, .010, .014), 0.0) * color.a, c.a);
#else
    float part = solid(texture(ink, sharp(dot)).r * color.a, color.rgb);
    float glow = texture(ink, (dot + vec2(inkSize.x * .5, 0)) / inkSize).r * color.a;
    result = vec4(color.rgb * part + color.rgb * vec3(.35, .9, .65) * glow * .35, part);
#endif
}
