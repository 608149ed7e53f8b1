in vec3 place, normal, ownPlace, ownNormal;
in vec4 color, surface;
flat in vec4 wornColor, wornGlow, extra, window;
out vec4 result;

uniform vec2 pixel;                             // one over the size of the picture

#include lit.glsl

#ifdef COVER
/// Only where the surface lies.
void main() {
    if (wornColor.a < 1.0 && isGap(place, normalize(normal)))
        discard;
}
#elif defined(FLAT)
void main() {
    result = vec4(inFog(wornGlow.rgb), extra.y);
}
#else
void main() {
    result = lit(gl_FragCoord.xy * pixel);
}
#endif
