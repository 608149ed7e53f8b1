// What is off is left out: a processor that draws takes both sides of every branch.
// WORN: the signal or the tape is damaged. GLASS: canvases have no film before this that gives them glow, fringe and vignette. PLAIN: for the lowest qualities.
#include noise.glsl

in vec2 uv;
out vec4 result;
uniform sampler2D picture, glow;
uniform vec2 blocks, zoom;                      // of the picture, and how much larger the output is
uniform vec2 shift;                             // of the picture, in blocks
uniform float outside, lines;                   // how dark it is round a curved picture; scan lines from top to bottom
uniform vec2 one;                               // over the blocks
uniform vec2 bend;                              // the middle's share of the way to the edge, and what is added there
uniform float glowStrength, fringe, scanLines, vignette, tape, broken, time;

/// Blocks of even size: they mix only where an output pixel lies across their border.
vec4 block(vec2 at) {
#ifdef GLASS                                    // as large as the output
    return texture(picture, at);
#elif defined(PLAIN)
    return texelFetch(picture, clamp(ivec2(at * blocks + shift), ivec2(0), ivec2(blocks) - 1), 0);
#else
    vec2 p = at * blocks + shift, border = floor(p + 0.5);
    return texture(picture, (border - 0.5 + clamp((p - border) * zoom + 0.5, 0.0, 1.0)) * one);
#endif
}

#ifdef WORN
/// A worn tape: lines that slip now and then, a tear that wanders, noise at the foot. What is written stays readable.
vec2 slipped(vec2 at) {
    float line = floor(at.y * 252.0);
    float slip = (random(vec2(line, floor(time * 24.0))) - 0.5) * mix(0.0003, 0.003, step(0.93, random(vec2(floor(time * 8.0), 1))));
    float tear = smoothstep(0.03, 0.0, abs(at.y - fract(time * 0.13) * 1.4 + 0.2));
    float foot = smoothstep(0.025, 0.0, at.y);
    slip += tear * 0.006 * sin(line * 0.9 + time * 40.0) + foot * 0.05 * (random(vec2(line, floor(time * 30.0))) - 0.2);
    return at + vec2(slip * tape, 0);
}

/// Broken signal: blocks from elsewhere, in false colours.
vec4 fail(vec2 at, vec4 c) {
    float tick = mod(floor(time * 18.0), 64.0);
    vec2 coarse = floor(at * vec2(9, 14) + tick * 0.37), fine = floor(at * vec2(40, 63));
    float wound = random(coarse + tick * 1.7) * 0.75 + random(fine + tick * 3.1) * 0.25;
    if (wound >= broken * 1.3)
        return c;
    vec2 from = at + (vec2(random(coarse + 5.0), random(coarse + 9.0)) - 0.5) * vec2(0.5, 0.1);
    vec4 other = block(fract(from));
    float kind = random(fine + tick);
    float snow = random(floor(at * vec2(224, 126)) + tick * 11.0);
    other.rgb = kind < 0.35 ? other.gbr * 1.5 : kind < 0.6 ? vec3(snow * snow) : other.rgb * vec3(0.4, 1.5, 1.4) + 0.05;
    other.a = max(other.a, max(other.r, max(other.g, other.b)));
    return other;
}
#endif

void main() {
    vec2 q = uv * 2.0 - 1.0;
    float far = dot(q, q);
    vec2 at = q * (bend.x + bend.y * far) + 0.5;
    vec2 off = abs(at - 0.5);
#ifdef WORN
    at = slipped(at);
#endif
    vec4 c = block(at);
#if defined(WORN) || defined(GLASS) && !defined(PLAIN)
    vec2 apart = q * far * fringe + vec2(tape * 0.0009, 0);
    vec4 red = block(at + apart), blue = block(at - apart);
    c = vec4(red.r, c.g, blue.b, max(c.a, max(red.a, blue.a)));
#endif
#ifdef WORN
    c = fail(at, c);
#endif
#ifdef GLASS
    c.rgb += texture(glow, at).rgb * glowStrength;
#endif
    float line = abs(fract(at.y * lines) - 0.5);
    c.rgb *= 1.0 - scanLines * smoothstep(0.25, 0.5, line) * (1.0 - dot(c.rgb, vec3(0.2)));
#ifdef GLASS
    c.rgb *= 1.0 - vignette * pow(far * 0.5, 1.6);
#endif
#ifdef WORN
    c.rgb *= 1.0 - tape * 0.05 * random(vec2(floor(time * 24.0), 3));
#endif
    result = max(off.x, off.y) > 0.5 ? vec4(0, 0, 0, outside) : c;
}
