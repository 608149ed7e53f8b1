// In the order of Pattern. A variant of the shader holds only those of its mesh: PATTERNS is a bit for each.
const int PLATES = 1, PANELS = 2, TRIM = 3, ROOF = 4, HAZARD = 5, CONCRETE = 6, TILES = 7, BRICKS = 8, EARTH = 9, ROCK = 10, GRATE = 11, WATER = 12, FLESH = 13, DECK = 14, MELT = 15;
#if PATTERNS == (1 << 14)                       // the square of roofs that covers the whole view: nothing throws shadows on it
#define ROOFS
#endif
#define IS(kind) ((PATTERNS & (1 << kind)) != 0 && id == kind)

uniform float time;

const vec3 RUST = vec3(0.15, 0.066, 0.03), SLIME = vec3(0.05, 0.07, 0.03);

/// 0 in the joints between pieces of this size, 1 on them.
float joint(vec2 inside, vec2 size, float narrow, float wide) {
    vec2 edge = min(inside, size - inside);
    return smoothstep(narrow, wide, min(edge.x, edge.y));
}

void plates(inout Matter m, vec2 p, float wear) {
    vec2 cell = floor(p / 4.0), inside = fract(p / 4.0) * 4.0;
    float own = random(cell);
    vec4 broad = texture(noise, p * 0.021 + 0.3), fine = texture(noise, p * 0.13 + own), vast = texture(noise, p * 0.006);
    float seam = joint(inside, vec2(4), 0.05, 0.16), lip = joint(inside, vec2(4), 0.16, 0.24);
    m.color *= mix(0.72, 1.22, own) * mix(0.55, 1.35, broad.r) * mix(0.8, 1.2, fine.r);
    if (own > 0.72) {                           // tread plate
        vec2 g = fract(p * 1.25) - 0.5, c = floor(p * 1.25);
        float bar = smoothstep(0.1, 0.04, abs(g.x + g.y * (mod(c.x + c.y, 2.0) * 2.0 - 1.0))) * step(length(g), 0.42);
        m.color *= 1.0 + bar * 0.55;
        m.gloss += bar * 0.2;
    } else if (own < 0.13) {                    // slots over the dark
        float slot = smoothstep(0.16, 0.3, abs(fract(p.y * 1.5) - 0.5));
        m.color *= mix(1.0, mix(0.12, 1.0, slot), joint(inside, vec2(4), 0.48, 0.52));
    } else if (own < 0.3) {                     // bolted down at its corners
        vec2 bolt = min(inside, 4.0 - inside) - 0.55;
        m.color *= 1.0 + smoothstep(0.16, 0.1, length(bolt)) * 0.7 - smoothstep(0.24, 0.16, length(bolt)) * 0.35;
    }
    float scratch = smoothstep(0.62, 0.8, fine.g) * 0.5;
    m.color = mix(m.color, m.color * 1.8 + 0.01, scratch * broad.r);
    m.color *= mix(0.16, 1.0, seam) * mix(1.18, 1.0, lip);
    float rust = smoothstep(0.64 - wear * 0.2, 0.85 - wear * 0.2, broad.a + fine.r * 0.18 - 0.05);
    m.color = mix(m.color, RUST * (0.5 + fine.r), rust * 0.45);
    float wet = smoothstep(0.5, 0.62, vast.r * 0.6 + broad.a * 0.4);
    m.color *= mix(1.0, 0.8, wet);
    m.gloss = mix(m.gloss * (0.4 + fine.r * 0.8), 0.93, wet * seam);
    m.normal += vec3(fine.r - 0.5, 0, fine.a - 0.5) * mix(0.22, 0.1, wet);
}

void panels(inout Matter m, vec2 p, float wear) {
    const vec2 SIZE = vec2(4.0, 2.7);
    vec4 broad = texture(noise, p * 0.03 + 0.1), streaks = texture(noise, p * vec2(0.22, 0.035));
    vec2 q = p / SIZE + vec2(0, 0.2), inside = fract(q) * SIZE;
    m.color *= mix(0.8, 1.2, random(floor(q))) * mix(0.6, 1.3, broad.r) * mix(0.2, 1.0, joint(inside, SIZE, 0.04, 0.14));
    float streak = smoothstep(0.55 - wear * 0.2, 0.8 - wear * 0.2, streaks.r) * smoothstep(8.0, 2.0, p.y);
    m.color = mix(m.color, RUST * 0.47, streak * 0.7);
    m.color *= 1.0 + 0.6 * smoothstep(0.12, 0.06, length(min(inside, SIZE - inside) - 0.32));       // rivets
    m.normal += vec3(broad.r, streaks.r, broad.a) * 0.15 - 0.075;
}

void trim(inout Matter m, vec3 p) {
    vec4 broad = noiseAround(p, m.normal, 0.06), fine = noiseAround(p, m.normal, 0.31);
    float chipped = smoothstep(0.56, 0.66, fine.r * 0.55 + broad.r * 0.5);
    m.color *= mix(0.75, 1.15, broad.a);
    m.color = mix(m.color, RUST * 0.6 * (0.6 + fine.r), chipped * 0.8);
    m.gloss = mix(m.gloss, 0.1, chipped);
    m.color *= mix(0.55, 1.0, smoothstep(0.0, 1.4, p.y));
}

void hazard(inout Matter m, vec2 p) {
    vec4 broad = texture(noise, p * 0.05), fine = texture(noise, p * 0.2);
    m.color = mix(vec3(0.012), vec3(0.5, 0.25, 0.025), step(0.5, fract((p.x + p.y) * 0.42)));
    m.color *= mix(0.25, 1.0, smoothstep(0.35, 0.6, broad.r + fine.r * 0.3 - 0.1));
    m.gloss = 0.3;
}

/// Poured slabs: stains, hairline cracks, wet hollows.
void concrete(inout Matter m, vec2 p, float wear, bool isWall) {
    vec2 size = isWall ? vec2(8, 3.5) : vec2(8), inside = fract(p / size) * size;
    vec4 broad = texture(noise, p * 0.017), fine = texture(noise, p * 0.11), warp = texture(noise, p * 0.04);
    m.color *= mix(0.85, 1.1, random(floor(p / size))) * mix(0.45, 1.3, broad.r) * mix(0.85, 1.15, fine.b);
    float crack = abs(warp.r + fine.r * 0.12 - 0.55);
    m.color *= mix(1.0, 0.3, smoothstep(0.012, 0.004, crack) * smoothstep(0.75 - wear * 0.4, 0.8 - wear * 0.3, broad.a));
    m.color *= mix(0.35, 1.0, joint(inside, size, 0.03, 0.12));
    float stain = smoothstep(0.5, 0.75, warp.a + (isWall ? texture(noise, p * vec2(0.2, 0.02)).r - 0.5 : 0.0));
    m.color *= mix(1.0, 0.55, stain * (0.3 + wear));
    float wet = isWall ? 0.0 : smoothstep(0.56, 0.64, texture(noise, p * 0.009 + 0.4).r * 0.6 + warp.r * 0.4);
    m.color *= mix(1.0, 0.6, wet);
    m.gloss = mix(m.gloss * 0.6, 0.95, wet);
    m.normal += vec3(fine.r - 0.5, 0, fine.a - 0.5) * mix(0.25, 0.05, wet);
}

/// Square tiles with grout; dirt gathers in it, and some tiles are gone.
void tiles(inout Matter m, vec2 p, float wear, bool isWall) {
    vec2 size = isWall ? vec2(1) : vec2(2), cell = floor(p / size), inside = fract(p / size) * size;
    float own = random(cell);
    vec4 broad = texture(noise, p * 0.025 + 0.7), fine = texture(noise, p * 0.15);
    float whole = joint(inside, size, 0.03, 0.1);
    m.color *= mix(0.7, 1.1, own) * mix(0.5, 1.2, broad.r) * mix(0.85, 1.1, fine.b);
    float gone = step(1.0 - wear * 0.07, own * 0.6 + broad.a * 0.55);
    float dirt = smoothstep(0.75 - wear * 0.4, 1.0 - wear * 0.3, broad.a + fine.r * 0.3);
    m.color = mix(m.color * mix(0.36, 1.0, whole), vec3(0.05, 0.045, 0.035) * (0.6 + fine.r), max(gone, dirt * min(0.75, 0.15 + wear)));
    m.gloss = mix(0.85, 0.15, max(max(gone, dirt), 1.0 - whole));
    m.normal += vec3(own - 0.5, 0, random(cell + 7.0) - 0.5) * 0.07 * whole + vec3(fine.r - 0.5, 0, fine.a - 0.5) * 0.5 * gone;
}

void bricks(inout Matter m, vec2 p, float wear) {
    const vec2 SIZE = vec2(1.7, 0.68);
    vec2 q = p / SIZE;
    q.x += mod(floor(q.y), 2.0) * 0.5;
    float own = random(floor(q));
    vec4 broad = texture(noise, p * 0.03), fine = texture(noise, p * 0.2);
    m.color *= mix(0.6, 1.25, own) * mix(0.6, 1.3, broad.r) * mix(0.35, 1.0, joint(fract(q) * SIZE, SIZE, 0.03, 0.11));
    m.color = mix(m.color, SLIME * (0.6 + fine.r), smoothstep(0.7 - wear * 0.3, 0.95 - wear * 0.3, broad.a + fine.r * 0.25));
    m.normal += vec3(fine.r - 0.5, own - 0.5, fine.a - 0.5) * 0.35;
}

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

void rock(inout Matter m, vec3 p) {
    vec4 broad = noiseAround(p, m.normal, 0.03), fine = noiseAround(p, m.normal, 0.12);
    float ridge = abs(broad.r + fine.r * 0.35 - 0.68);
    m.color *= mix(0.35, 1.3, smoothstep(0.0, 0.16, ridge)) * mix(0.7, 1.25, fine.a);
    float damp = smoothstep(0.5, 0.7, broad.a);
    m.gloss = mix(0.1, 0.7, damp);
    m.color *= mix(1.0, 0.7, damp);
    m.normal += (vec3(broad.r, broad.a, fine.r) - 0.5) * 1.3 + (vec3(fine.a, fine.r, fine.b) - 0.5) * 0.4;
}

/// Bars over a depth that light hardly reaches.
void grate(inout Matter m, vec2 p) {
    vec2 inside = fract(p / 4.0) * 4.0, bar = abs(fract(p * vec2(1.5, 0.5)) - 0.5);
    float frame = 1.0 - joint(inside, vec2(4), 0.2, 0.26);
    float solid = max(frame, max(smoothstep(0.30, 0.36, bar.x), smoothstep(0.43, 0.45, bar.y)));
    vec4 fine = texture(noise, p * 0.12);
    m.color = mix(m.color * 0.05, m.color * mix(0.7, 1.3, fine.r), solid);
    m.color = mix(m.color, RUST, smoothstep(0.6, 0.8, fine.a) * 0.5 * solid);
    m.gloss *= solid;
}

void water(inout Matter m, vec2 p) {
    vec4 a = texture(noise, p * 0.03 + time * vec2(0.011, 0.007)), b = texture(noise, p * 0.05 - time * vec2(0.008, 0.013));
    float crest = smoothstep(0.05, 0.0, abs(a.r + b.r - 1.02)), scum = smoothstep(0.5, 0.85, a.a * b.r * 2.0);
    m.color *= 0.22 + 0.3 * a.r * b.a + 0.35 * scum + 0.5 * crest * b.a;
    m.gloss = 0.97;
    m.normal = normalize(vec3(a.r + b.r - 1.0, 3.0, a.a + b.a - 1.0));
}

/// Poured metal: dark crusts drift on it, and it glows between them.
void melt(inout Matter m, vec2 p) {
    vec4 drift = texture(noise, p * 0.016 + time * vec2(0.0012, 0.0007)), crust = texture(noise, p * 0.045 + drift.ra * 0.35);
    float seam = abs(crust.r + drift.a * 0.5 - 0.78), heat = smoothstep(0.14, 0.0, seam), open = smoothstep(0.62, 0.8, drift.r);
    vec3 hot = mix(vec3(0.5, 0.03, 0.002), vec3(1.4, 0.36, 0.04), max(heat * heat, open));
    m.glow = hot * max(max(heat, open), 0.06) * (0.9 + 0.1 * sin(time * 1.3 + drift.r * 20.0));
    m.color = vec3(0.03, 0.018, 0.015) * (0.5 + crust.b);
    m.gloss = 0.3;
}

/// It grew over what was there, and it is alive.
void flesh(inout Matter m, vec3 p) {
    vec4 broad = noiseAround(p, m.normal, 0.035), fine = noiseAround(p + broad.a * 2.0, m.normal, 0.11);
    float vein = smoothstep(0.06, 0.0, abs(broad.r + fine.r * 0.3 - 0.65)), lump = fine.a;
    m.color *= mix(0.35, 1.25, lump) * mix(0.8, 1.2, broad.a);
    m.color = mix(m.color, vec3(0.25, 0.05, 0.07), vein * 0.7);
    m.glow += vec3(0.05, 0.004, 0.003) * vein * (0.6 + 0.4 * sin(time * 2.6 + broad.a * 9.0));
    m.gloss = 0.8;
    m.normal += (vec3(broad.r, lump, fine.r) - 0.5) * 1.1;
}

/// Pipes that run along x for a while and end: how high it is there, and how far off its middle.
vec2 pipe(vec2 p, float lane, float seed) {
    const float LONG = 36.0;
    float row = floor(p.y / lane), own = random(vec2(row, seed)), x = p.x / LONG + own * 5.0;
    float off = (fract(p.y / lane) - 0.5) * lane / mix(0.35, 1.1, own), end = min(fract(x), 1.0 - fract(x)) * LONG;
    return vec2(step(random(vec2(row + seed, floor(x))), 0.4) * step(0.6, end) * max(1.0 - abs(off), 0.0), off);
}

/// How bright a ventilator or a hatch is at this distance from its middle; few plates hold one.
float fixture(vec2 at, float own) {
    if (own < 0.07) {
        float far = length(at), blade = fract(atan(at.y, at.x) * 0.9549 + far * 0.1);
        return far > 3.0 ? 1.0 : far > 2.5 ? 5.0 : mix(0.1, 2.5, step(0.45, blade) * step(0.5, far));
    }
    vec2 off = abs(at) - vec2(3.2, 2.2);
    float edge = max(off.x, off.y);
    return own > 0.17 || edge > 0.0 ? 1.0 : edge > -0.35 ? 4.5 : mix(0.4, 2.0, step(0.4, fract(at.y * 1.2)));
}

/// What lies over the complex and between its rooms: plates, ducts, pipes. Rooms are cut out of it.
void deck(inout Matter m, vec3 place) {
    vec2 p = place.xz;
#ifdef ROOFS
    if (texture(bakedColor, (p - bakedArea.xy) * bakedArea.zw).a > 0.5)
        discard;
#endif
    const vec2 SIZE = vec2(12, 8);
    vec2 cell = floor(p / SIZE), inside = fract(p / SIZE) * SIZE;
    vec4 broad = texture(noise, p * 0.011 + 0.2), fine = texture(noise, p * 0.09);
    m.color *= mix(0.5, 1.3, broad.r) * mix(0.75, 1.2, fine.r) * mix(0.8, 1.1, random(cell)) * mix(0.3, 1.0, joint(inside, SIZE, 0.05, 0.2));
    m.normal += vec3(fine.r - 0.5, 0, fine.a - 0.5) * 0.4;
    m.open = 1.0;
    vec2 low = pipe(p, 7.0, 1.0), high = pipe(p.yx, 11.0, 2.0);
    if (high.x > 0.0)
        m.normal = normalize(vec3(high.y, 0.7, 0));
    else if (low.x > 0.0)
        m.normal = normalize(vec3(0, 0.7, low.y));
    m.color *= max(low.x, high.x) > 0.0 ? 3.0 : fixture(inside - SIZE * 0.5, random(cell + 3.0));
}

/// What the surface is made of at this place. Returns how far lamps reach round its edges.
float pattern(inout Matter m, vec3 p, int id, float wear) {
    bool isWall = abs(m.normal.y) < 0.5;
    // Cells of 4 units lie round whole multiples of it: pieces of the floor end where cells end.
    vec2 across = isWall ? vec2((abs(m.normal.x) > 0.5 ? p.z : p.x) + 2.0, p.y) : p.xz + 2.0;
    if (IS(PLATES)) plates(m, across, wear);
    else if (IS(PANELS)) panels(m, across, wear);
    else if (IS(TRIM)) trim(m, p);
    else if (IS(HAZARD)) hazard(m, across);
    else if (IS(CONCRETE)) concrete(m, across, wear, isWall);
    else if (IS(TILES)) tiles(m, across, wear, isWall);
    else if (IS(BRICKS)) bricks(m, across, wear);
    else if (IS(EARTH)) earth(m, across, wear);
    else if (IS(ROCK)) rock(m, p);
    else if (IS(GRATE)) grate(m, across);
    else if (IS(WATER)) water(m, across);
    else if (IS(FLESH)) flesh(m, p);
    else if (IS(DECK)) deck(m, p);
    else if (IS(MELT)) melt(m, across);
    else {                                      // the tops of walls
        m.color *= (0.7 + 0.6 * texture(noise, p.xz * 0.05).r) * m.open;
        m.gloss *= m.open;
    }
    if (isWall)                                 // dark at the foot
        m.color *= mix(0.35, 1.0, smoothstep(0.0, 2.6, p.y));
    m.normal = normalize(m.normal);
    return isWall ? 0.9 : IS(DECK) ? 0.0 : 0.35;
}
