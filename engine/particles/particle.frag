#include noise.glsl
#include light.glsl

in vec2 at;
in vec4 color;
flat in int kind;
flat in float seed, age, cover, slim, breadth;
in vec3 air;
out vec4 result;

// In the order of ParticleKind. Each variant knows only those from FIRST to LAST.
const int GLOW = 0, STREAK = 1, SPARK = 2, CHIP = 3, GLINT = 4, THREAD = 5, SMOKE = 6, FLAME = 7, DROP = 8, STAR = 9, BEAM = 10, RING = 11, BOLT = 12, CONE = 13, SHAFT = 14;

bool is(int one) {
    return one >= FIRST && one <= LAST && kind == one;
}

/// The part of the cone before this point that its lamp reaches.
float reached(float radius) {
    vec3 away = normalize(eye - air) * radius * sqrt(max(1.0 - at.y * at.y, 0.0)) * 0.6;
    return (unshaded(spotShadow, spotMatrix, air - away, 0.0, 0.004) + unshaded(spotShadow, spotMatrix, air + away, 0.0, 0.004)) * 0.5;
}

vec4 cloud(vec2 p, float scale) {
    return texture(noise, p * scale + vec2(seed, seed * 7.3));
}

/// How much of it is here; `c` gets the light within it.
float shape(inout vec3 c) {
    float r = length(at);
    if (is(GLOW))
        return pow(max(1.0 - r, 0.0), 2.0);
    if (is(STREAK) || is(SPARK)) {          // brightest at the tip, which flies ahead
        float tail = is(SPARK) ? smoothstep(-1.0, 0.8, at.x) : 0.5 + 0.5 * at.x;
        return smoothstep(1.0, 0.0, abs(at.y)) * smoothstep(1.0, 0.7, abs(at.x)) * tail;
    }
    if (is(SMOKE)) {
        float edge = r * 1.2 + (0.5 - cloud(at, 0.15).r) * 1.5 + (0.5 - cloud(at, 0.4).r) * 0.7;
        c *= 0.55 + 0.9 * cloud(at + 0.2, 0.15).a;
        return smoothstep(0.95, 0.2, edge) * smoothstep(1.0, 0.75, r);
    }
    if (is(FLAME)) {                            // burns away from its edge inwards as it ages; darker where it is thin
        float body = cloud(at + vec2(age * 0.8, 0), 0.21).r + cloud(at, 0.55).r * 0.55;
        float heat = body * 1.15 - r * 0.9 - age * 0.35 - 0.12;
        c *= mix(vec3(0.55, 0.10, 0.03), vec3(1), smoothstep(0.1, 0.6, heat));
        return smoothstep(0.0, 0.16, heat) * smoothstep(1.0, 0.8, r);
    }
    if (is(DROP)) {
        c *= 1.0 + 1.5 * smoothstep(0.35, 0.0, length(at - vec2(0.2, 0.35)));
        return smoothstep(1.0, 0.85, r + (cloud(at, 0.2).r - 0.5) * 0.7);
    }
    if (is(STAR)) {                             // spikes of burning gas round a white heart
        float angle = atan(at.y, at.x) / 6.2832;
        float reach = smoothstep(0.3, 0.75, texture(noise, vec2(angle * 0.35, seed)).b);
        reach = 0.35 + 0.65 * reach * (0.6 + 0.4 * at.x);
        c = mix(c, vec3(dot(c, vec3(0.5))), smoothstep(0.4, 0.0, r) * 0.8);
        return pow(max(1.0 - r / reach, 0.0), 0.7);
    }
    if (is(BEAM)) {
        float y = abs(at.y + (texture(noise, vec2(at.x * slim * 0.02 - age * 3.0, 0.3 + seed)).r - 0.5) * 0.35);
        c = c * pow(max(1.0 - abs(at.y), 0.0), 2.5) * 0.55 + c * smoothstep(0.3, 0.1, y) * 1.2 + vec3(smoothstep(0.16, 0.03, y) * 1.6);
        return 1.0;
    }
    if (is(CHIP)) {                             // a splinter that shows one face, then another
        c *= 0.55 + 0.9 * abs(sin(seed * 40.0 + age * 25.0 * seed)) + 0.3 * step(0.0, at.x + at.y);
        return step(abs(at.x) + abs(at.y) * (0.6 + seed), 1.1);
    }
    if (is(RING))
        return smoothstep(1.0, 0.95, r) * pow(smoothstep(0.6, 0.95, r), 4.0) * (0.4 + 1.2 * cloud(at, 0.3).r);
    if (is(BOLT)) {                             // lightning from end to end
        float wave = texture(noise, vec2(at.x * slim * 0.03 + seed, seed * 3.0 + floor(age * 5.0) * 0.21)).b - 0.5;
        float y = abs(at.y - wave * 1.5 * (1.0 - at.x * at.x));
        c = mix(c, vec3(dot(c, vec3(0.5))), smoothstep(0.15, 0.0, y));
        return smoothstep(0.2, 0.0, y) + smoothstep(0.8, 0.0, y) * 0.12;
    }
    if (is(THREAD))
        return smoothstep(1.0, 0.2, abs(at.y));
    if (is(CONE) || is(SHAFT)) {            // the dust hangs in the room, the light passes: `at` runs from the lamp outward
        float far = at.x * 0.5 + 0.5;
        float light = smoothstep(1.0, 0.3, abs(at.y) / max(far, 0.02)) * pow(1.0 - far, 1.6) * smoothstep(0.0, 0.06, far);
        if (light > 0.0 && is(SHAFT))
            light *= reached(breadth * far);
        float haze = texture(noise, air.xz * 0.012 + age * 0.003).r, mote = texture(noise, air.xz * 0.09 + vec2(age * 0.006, seed)).b;
        return light * (mix(0.3, 1.4, haze) + smoothstep(0.8, 0.95, mote) * 1.5);
    }
    if (is(GLINT)) {                            // a four-pointed star that flashes once or twice
        float rays = max(0.0, 1.0 - abs(at.x) - abs(at.y) * 9.0) + max(0.0, 1.0 - abs(at.y) - abs(at.x) * 9.0) + max(0.0, 1.0 - r * 4.0);
        return rays * pow(abs(sin(age * 6.2832 + seed * 3.0)), 3.0);
    }
    return 0.0;
}

void main() {
    vec3 c = color.rgb;
    float a = min(shape(c), 1.0) * color.a;
    result = vec4(c * a, cover * a);
}
