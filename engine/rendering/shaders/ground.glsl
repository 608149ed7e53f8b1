// Ground that nobody laid.

/// Soil, with something growing in patches.
void earth(inout Matter m, vec2 p, float wear) {
    vec4 broad = texture(noise, p * 0.014), middle = texture(noise, p * 0.06 + 0.3), fine = texture(noise, p * 0.23);
    float grown = smoothstep(0.62 - wear * 0.3, 0.72 - wear * 0.3, broad.r * 0.6 + middle.a * 0.45);
    vec3 soil = vec3(0.075, 0.052, 0.034) * mix(0.5, 1.4, middle.r);
    soil *= 1.0 + step(0.8, fine.b) * 0.9;      // pebbles
    vec3 grass = m.color * mix(0.35, 1.5, fine.r) * mix(0.7, 1.2, texture(noise, p * vec2(0.9, 0.4)).b);
    m.color = mix(soil, grass, grown);
    m.gloss = 0.08;
    m.normal += (vec3(fine.r, 0.5, fine.a) - 0.5) * mix(0.5, 0.9, grown) + (vec3(middle.r, 0.5, middle.a) - 0.5) * 0.5;
}

/// Loose ground of one colour: furrows, pebbles, and where it lies low it is wet.
void sand(inout Matter m, vec2 p, float wear) {
    vec4 broad = texture(noise, p * 0.012), middle = texture(noise, p * 0.05 + 0.3), fine = texture(noise, p * 0.21);
    float furrow = sin(p.y * 2.2 + p.x * 0.5 + middle.a * 14.0) * 0.5 + 0.5;
    m.color *= mix(0.6, 1.25, middle.r) * mix(0.8, 1.15, fine.r) * mix(1.0 - wear * 0.35, 1.0, furrow);
    m.color *= 1.0 + step(0.82, fine.b) * 0.5 - step(fine.b, 0.16) * 0.4;
    float wet = smoothstep(0.44, 0.7, broad.r * 0.6 + middle.a * 0.4);
    m.color *= mix(1.0, 0.6, wet);
    m.gloss = mix(0.1, 0.4, wet);
    m.normal += (vec3(fine.r, 0.5, fine.a) - 0.5) * mix(0.5, 0.3, wet) + vec3(0, 0, furrow - 0.5) * 0.3 * wear * (1.0 - wet);
}

/// Broken stones under rails, black where oil drips.
void ballast(inout Matter m, vec2 p) {
    vec4 broad = texture(noise, p * 0.02 + 0.6), chip = texture(noise, p * 0.31);
    vec2 q = mat2(0.94, 0.67, -0.67, 0.94) * p + (chip.ra - 0.5) * 0.5, corner = floor(q - 0.5), slope = vec2(0);
    float nearest = 9.0, next = 9.0, shade = 0.0;
    for (int i = 0; i < 4; i++) {
        vec2 place = corner + vec2(i & 1, i >> 1), stone = mod(place, 89.0);     // far from 0, where trains get, nothing is random
        vec2 away = q - place - 0.25 - 0.5 * vec2(random(stone), random(stone + 57.0));
        float far = length(away);
        next = min(next, max(far, nearest));
        if (far < nearest) {
            nearest = far;
            slope = away;
            shade = random(stone + 19.0);
        }
    }
    float high = smoothstep(0.0, 0.22, next - nearest);
    m.color *= mix(0.25, 1.0, high) * mix(0.55, 1.4, shade) * mix(0.7, 1.2, broad.r);
    float oil = smoothstep(0.55, 0.75, broad.a);
    m.color *= mix(1.0, 0.45, oil);
    m.gloss = mix(0.1, 0.7, oil * high);
    m.normal += vec3(slope.x, 0, slope.y) * 0.9 * high + (vec3(chip.r, 0.5, chip.a) - 0.5) * 0.5;
}

/// Ore runs through rock in thin seams, some of them broad, and light wanders along them.
void ore(inout Matter m, vec3 p) {
    // Without its fine grain, or a seam would break up into crumbs.
    vec2 q = abs(m.normal.y) > 0.5 ? p.xz : p.xz + p.y * 0.6;
    vec4 where = texture(noise, q * 0.0085, 4.0), bent = texture(noise, q * 0.031, 3.0);
    float seam = abs(where.r + bent.r * 0.16 - 0.6), rich = smoothstep(0.42, 0.62, where.a);
    float vein = smoothstep(0.017, 0.002, seam) * rich, halo = smoothstep(0.09, 0.0, seam) * rich;
    float wander = 0.55 + 0.45 * sin(time * 0.9 + where.a * 40.0 - bent.a * 9.0);
    m.glow += vec3(0.30, 0.10, 0.95) * (vein * 1.5 + halo * halo * 0.13) * wander * smoothstep(0.0, 0.4, m.open);
    m.color = mix(m.color, vec3(0.03, 0.012, 0.08), halo * 0.6);
    m.gloss = mix(m.gloss, 0.9, vein);
}

/// `wear` above a half: ore runs through it.
void rock(inout Matter m, vec3 p, float wear) {
    vec4 broad = texture(noise, flattened(p, m.normal) * 0.03), fine = texture(noise, flattened(p, m.normal) * 0.12);
    float ridge = abs(broad.r + fine.r * 0.35 - 0.68);
    vec3 own = m.color;
    m.color *= mix(0.35, 1.3, smoothstep(0.0, 0.16, ridge)) * mix(0.7, 1.25, fine.a);
    float damp = smoothstep(0.5, 0.7, broad.a);
    m.gloss = mix(0.1, 0.7, damp);
    m.color *= mix(1.0, 0.7, damp);
    if (m.normal.y > 0.9) {                     // trodden: paler than the walls, so that ways are seen
        vec4 grit = texture(noise, p.xz * 0.28);
        float layer = fract((broad.r + fine.r * 0.1) * 6.0);        // slabs of slate, worn down one below the other
        m.color = mix(m.color, own * mix(0.7, 1.35, grit.b) * mix(0.8, 1.25, broad.a), 0.62) * 1.25;
        m.color *= mix(0.45, 1.2, smoothstep(0.0, 0.1, layer)) * mix(1.0, 0.78, smoothstep(0.1, 0.8, layer));
        m.color *= 1.0 + step(0.8, grit.r) * 0.4 - step(grit.r, 0.18) * 0.3;
    }
    m.normal += (vec3(broad.r, broad.a, fine.r) - 0.5) * 1.3 + (vec3(fine.a, fine.r, fine.b) - 0.5) * 0.4;
    if (wear > 0.55)
        ore(m, p);
}
