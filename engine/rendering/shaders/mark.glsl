const int BLOOD = 1;
/// Of itself; materials tint it.
const vec3 RED = vec3(0.075, 0.004, 0.0045);

/// A splat with a ragged edge and droplets round it; each seed gives another one.
float blood(inout Matter m, vec2 u, float seed) {
    vec4 a = texture(noise, u * 0.16 + seed * 0.37), b = texture(noise, u * 0.45 + seed * 0.71);
    float r = length(u), angle = atan(u.y, u.x) / 6.2832;
    float reach = texture(noise, vec2(angle, seed)).b * 0.6 + texture(noise, vec2(angle * 2.0, seed * 3.0)).r * 0.5;
    float d = r - (0.12 + 0.62 * reach * reach) + (0.5 - a.r) * 0.42 + (0.5 - b.r) * 0.2;
    for (int i = 0; i < 3; i++) {
        vec2 g = u * (4.0 + 3.0 * float(i)) + seed * 17.0 * float(i + 1), c = floor(g);
        float h = random(c + seed);
        vec2 q = fract(g) - 0.5 - (vec2(random(c + 3.1), random(c + 7.7)) - 0.5) * 0.5;
        if (h > 0.35)
            d = min(d, (length(q) - 0.36 * h * h * smoothstep(1.02, 0.3, r)) * 0.3);
    }
    float thick = smoothstep(0.0, -0.22, d);
    m.color = RED * wornColor.rgb * mix(1.5, 0.55, thick) * mix(0.7, 1.1, b.r);
    m.gloss = mix(0.35, 0.62, thick);
    m.normal = normalize(m.normal + vec3(b.r - 0.5, 0, a.a - 0.5) * 0.5);
    return smoothstep(0.02, -0.015, d) * smoothstep(1.0, 0.93, r) * mix(0.78, 0.97, thick);
}

/// How solid it is here.
float mark(inout Matter m) {
    return blood(m, ownPlace.xy, extra.z);
}
