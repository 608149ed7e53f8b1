uniform float fill;                             // more light from all round on characters
uniform bool hasPicture;
uniform sampler2D picture;
uniform vec4 pictureArea;                       // where it lies on the model: corner and size

#include motion.glsl
#include noise.glsl
#include light.glsl
#include fog.glsl
#ifdef LEVEL
#include level.glsl
#else
const bool HAS_SHADOWS = true;
#endif
#ifdef MARK
#include mark.glsl
#endif

vec4 pictured() {
    vec2 at = (ownPlace.xy - pictureArea.xy) / pictureArea.zw;
    return texture(picture, fract(clamp(at, 0.001, 0.999) * window.xy + window.zw));
}

#ifndef COVER
/// A surface as it is seen `at` a place of the picture, from 0 to 1, with what marks it.
vec4 lit(vec2 at) {
    vec3 face = normalize(normal);
    toEye = normalize(eye - place);
    Matter m;
#ifdef LEVEL
    vec3 own = color.rgb;
#else
    // Clamped first: a colour just below 0 would end as a big glowing spot.
    vec3 own = pow(max(color.rgb, 0.0), vec3(2.2));
#endif
    m.color = mix(own * wornColor.rgb, wornColor.rgb, wornColor.a);
    m.glow = wornGlow.r < 0.0 ? vec3(0) : own * surface.x * 4.0 * (1.0 - wornColor.a) + wornGlow.rgb;
    m.gloss = wornGlow.a < 0.0 ? surface.y : wornGlow.a;
    m.open = color.a;
    m.normal = face;
    float opacity = extra.w, softness = 0.35;

#if defined(LEVEL)
    if (wornColor.a < 1.0)
        softness = pattern(m, place, surface.w);
#elif defined(MARK)
    if (hasPicture) {
        vec4 ink = pictured();
        m.color *= ink.rgb;
        m.glow *= ink.rgb;
        opacity *= ink.a;
    } else
        opacity *= mark(m);
    if (opacity < 0.02)
        discard;
#else
#ifdef PICTURED
    if (hasPicture) {
        vec4 ink = pictured();
        m.color = mix(m.color, wornColor.rgb * ink.rgb, ink.a);
        m.glow *= ink.rgb * ink.a;
    }
#endif
    vec2 onIt = flattened(ownPlace, ownNormal);
    vec4 broad = texture(noise, (onIt + extra.z * 7.0) * 0.11), fine = texture(noise, (onIt + extra.z * 3.0) * 0.35);
    m.color *= mix(mix(0.5, 1.35, fine.r) * mix(0.7, 1.2, broad.a), 1.0, wornColor.a);
    m.normal = normalize(face + (vec3(fine.r, fine.a, broad.r) - 0.5) * 0.55);
#endif

    mirrored = reflect(-toEye, m.normal);
    bool isCharacter = extra.y > 0.5;
    vec3 light = m.color * mix(ambientBelow, ambientAbove, m.normal.y * 0.5 + 0.5) * m.open * (isCharacter ? fill : 1.0);
    light += bakedLight(m, place, face, softness);
    light += lamps(m, place, at);
#ifndef ROOFS                                   // the flashlight does not reach them
    light += spot(m, place, face, isCharacter ? 0.5 : 1.0);
#endif
    light += HAS_SHADOWS ? keyLight(m, place, face) : shine(m, -keyDirection, keyColor, 0.15);
#if !defined(LEVEL) && !defined(MARK)
    if (isCharacter)        // keeps his colours under the whitest lamp
        light /= max(1.0, max(light.r, max(light.g, light.b)) / 0.6);
    if (extra.y > 0.0) {
        vec3 rim = extra.y > 0.9 ? vec3(0.35, 0.9, 1) : isCharacter ? vec3(1, 0.32, 0.2) : vec3(0.7, 1, 0.4);
        light += rim * pow(1.0 - clamp(dot(face, toEye), 0.0, 1.0), 2.5) * (extra.y > 0.9 ? 0.6 : 0.25);
    }
#endif
    light += m.glow;
    light = inFog(light);
#if defined(MARK) || defined(SEE_THROUGH)
    return vec4(light, opacity);
#else
    return vec4(light, extra.y);
#endif
}
#endif
