const int PLATES = 1, PANELS = 2, TRIM = 3, ROOF = 4, HAZARD = 5;

void plates(inout Matter m, vec2 p) {
    vec2 cell = floor(p / 4.0), f = fract(p / 4.0);
    float own = random(cell);
    vec4 broad = texture(noise, p * 0.021 + 0.3), fine = texture(noise, p * 0.13 + own), vast = texture(noise, p * 0.006);
    vec2 edge = min(f, 1.0 - f) * 4.0;
    float seam = smoothstep(0.05, 0.16, min(edge.x, edge.y)), lip = smoothstep(0.16, 0.24, min(edge.x, edge.y));
    m.color *= mix(0.72, 1.22, own) * mix(0.55, 1.35, broad.r) * mix(0.8, 1.2, fine.r);
    if (own > 0.72) {                           // tread plate
        vec2 g = fract(p * 1.25) - 0.5, c = floor(p * 1.25);
        float bar = smoothstep(0.1, 0.04, abs(g.x + g.y * (mod(c.x + c.y, 2.0) * 2.0 - 1.0))) * step(length(g), 0.42);
        m.color *= 1.0 + bar * 0.55;
        m.gloss += bar * 0.2;
    } else if (own < 0.13) {                    // grille over the dark
        float slot = smoothstep(0.16, 0.3, abs(fract(p.y * 1.5) - 0.5));
        m.color *= mix(1.0, mix(0.12, 1.0, slot), step(0.5, min(edge.x, edge.y)));
    }
    float scratch = smoothstep(0.62, 0.8, fine.g) * 0.5;
    m.color = mix(m.color, m.color * 1.8 + 0.01, scratch * broad.r);
    m.color *= mix(0.16, 1.0, seam) * mix(1.18, 1.0, lip);
    float rust = smoothstep(0.54, 0.75, broad.a + fine.r * 0.18 - 0.05);
    m.color = mix(m.color, vec3(0.15, 0.066, 0.03) * (0.6 + fine.r), rust * 0.6);
    float wet = smoothstep(0.5, 0.62, vast.r * 0.6 + broad.a * 0.4);
    m.color *= mix(1.0, 0.8, wet);
    m.gloss = mix(m.gloss * (0.4 + fine.r * 0.8), 0.93, wet * seam);
    m.normal += vec3(fine.r - 0.5, 0, fine.a - 0.5) * mix(0.22, 0.1, wet);
}

void panels(inout Matter m, vec2 p) {
    vec4 broad = texture(noise, p * 0.03 + 0.1), streaks = texture(noise, p * vec2(0.22, 0.035));
    vec2 size = vec2(4.0, 2.7), q = p / size + vec2(0, 0.2), f = fract(q) * size;
    vec2 edge = min(f, size - f);
    m.color *= mix(0.8, 1.2, random(floor(q))) * mix(0.6, 1.3, broad.r) * mix(0.2, 1.0, smoothstep(0.04, 0.14, min(edge.x, edge.y)));
    float streak = smoothstep(0.45, 0.7, streaks.r) * smoothstep(8.0, 2.0, p.y);
    m.color = mix(m.color, vec3(0.07, 0.03, 0.014), streak * 0.7);
    m.color *= mix(0.35, 1.0, smoothstep(0.0, 2.6, p.y));
    m.color *= 1.0 + 0.6 * smoothstep(0.12, 0.06, length(edge - 0.32));         // rivets
    m.normal += vec3(broad.r, streaks.r, broad.a) * 0.15 - 0.075;
}

void trim(inout Matter m, vec3 p) {
    vec4 broad = noiseAround(p, m.normal, 0.06), fine = noiseAround(p, m.normal, 0.31);
    float chipped = smoothstep(0.56, 0.66, fine.r * 0.55 + broad.r * 0.5);
    m.color *= mix(0.75, 1.15, broad.a);
    m.color = mix(m.color, vec3(0.09, 0.038, 0.018) * (0.6 + fine.r), chipped * 0.8);
    m.gloss = mix(m.gloss, 0.1, chipped);
    m.color *= mix(0.55, 1.0, smoothstep(0.0, 1.4, p.y));
}

void hazard(inout Matter m, vec2 p) {
    vec4 broad = texture(noise, p * 0.05), fine = texture(noise, p * 0.2);
    m.color = mix(vec3(0.012), vec3(0.5, 0.25, 0.025), step(0.5, fract((p.x + p.y) * 0.42)));
    m.color *= mix(0.25, 1.0, smoothstep(0.35, 0.6, broad.r + fine.r * 0.3 - 0.1));
    m.gloss = 0.3;
}

/// How far lamps reach round an edge of this surface.
float pattern(inout Matter m, vec3 p, int id) {
    bool isWall = abs(m.normal.y) < 0.5;
    vec2 across = isWall ? vec2(abs(m.normal.x) > 0.5 ? p.z : p.x, p.y) : p.xz;
    if (id == PLATES)
        plates(m, across);
    else if (id == PANELS)
        panels(m, across);
    else if (id == TRIM)
        trim(m, p);
    else if (id == HAZARD)
        hazard(m, across);
    else
        m.color *= 0.7 + 0.6 * texture(noise, p.xz * 0.05).r;
    m.normal = normalize(m.normal);
    return id == PANELS || id == TRIM ? 0.9 : 0.35;
}
