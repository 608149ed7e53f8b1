// What floors, walls and what lies round them are made of. The numbers are those of Pattern; each has its own variant of the shader, which knows it as PATTERN.
const int PLATES = 1, PANELS = 2, TRIM = 3, ROOF = 4, HAZARD = 5, CONCRETE = 6, TILES = 7, BRICKS = 8, EARTH = 9, ROCK = 10, GRATE = 11, WATER = 12, FLESH = 13, DECK = 14, MELT = 15,
    BOARDS = 16, CARPET = 17, LATTICE = 18, SAND = 19, BALLAST = 20, STREAM = 21, SEA = 22,
    VAULT = 32, MOUNTAIN = 33, SHIELD = 34, BRAIN = 35, PLASTER = 36, TRACKS = 37, CLOUDS = 38, SHELLS = 39;

#ifdef OUTSIDE
uniform vec4 passed;                            // how far the ground has passed by, and how it is smeared by that
const bool HAS_SHADOWS = false;
#else
// On water shadows would hardly be seen.
const bool HAS_SHADOWS = PATTERN != STREAM && PATTERN != SEA;
#endif

/// How far a place lies inside of a room, in units; below 0 between the rooms.
float depthAt(vec2 p) {
    return texture(bakedColor, (p - bakedArea.xy) * bakedArea.zw).a;
}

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

void trim(inout Matter m, vec3 p, float wear) {
    vec4 broad = texture(noise, flattened(p, m.normal) * 0.06), fine = texture(noise, flattened(p, m.normal) * 0.31);
    float chipped = smoothstep(0.56, 0.66, fine.r * 0.55 + broad.r * 0.5) * min(wear * 2.0, 1.0);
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

/// Poured slabs, each on another day: cracks, wet hollows, and gravel where their smooth top has come off.
void concrete(inout Matter m, vec2 p, float wear, bool isWall) {
    vec2 size = isWall ? vec2(8, 3.5) : vec2(8), inside = fract(p / size) * size;
    float own = random(floor(p / size));
    vec4 broad = texture(noise, p * 0.017), fine = texture(noise, p * 0.11), warp = texture(noise, p * 0.04);
    m.color *= mix(isWall ? 0.85 : 0.62, 1.15, own) * mix(0.5, 1.3, broad.r) * mix(0.8, 1.2, fine.b);
    float crack = abs(warp.r + fine.r * 0.12 - 0.55);
    m.color *= mix(1.0, 0.25, smoothstep(0.014, 0.006, crack) * smoothstep(0.65 - wear * 0.4, 0.7 - wear * 0.3, broad.a));
    float vast = texture(noise, isWall ? p * vec2(0.2, 0.02) : p * 0.009 + 0.4).r;      // runs down walls, lies on floors
    float stain = smoothstep(0.5, 0.75, warp.a + (isWall ? vast - 0.5 : 0.0));
    m.color *= mix(1.0, 0.55, stain * (0.3 + wear));
    float off = warp.a * 0.75 + fine.r * 0.35 + own * 0.06 + wear * 0.12 - 0.85, gravel = smoothstep(0.0, 0.012, off);
    m.color = mix(m.color * (1.0 + 0.7 * smoothstep(-0.03, 0.0, off)), m.color * mix(0.4, 0.9, step(0.52, fine.g)), gravel);
    m.color *= mix(0.2, 1.0, joint(inside, size, 0.05, 0.14));
    float wet = isWall ? 0.0 : smoothstep(0.56, 0.6, vast * 0.6 + warp.r * 0.4);
    m.color *= mix(1.0, 0.5, wet);
    m.gloss = mix(m.gloss * 0.6, 0.95, wet);
    m.normal += vec3(fine.r - 0.5, 0, fine.a - 0.5) * mix(0.25 + gravel * 0.3, 0.05, wet);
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
    m.color = mix(m.color, SLIME * (0.6 + fine.r), smoothstep(0.7 - wear * 0.3, 0.95 - wear * 0.3, broad.a + fine.r * 0.25) * min(wear * 3.0, 1.0));
    m.normal += vec3(fine.r - 0.5, own - 0.5, fine.a - 0.5) * 0.35;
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

/// Planks, worn pale along their middle.
void boards(inout Matter m, vec2 p, float wear) {
    const vec2 SIZE = vec2(11, 1.3);
    vec2 q = p / SIZE;
    q.x += random(vec2(floor(q.y), 3));
    vec2 inside = fract(q) * SIZE;
    float own = random(floor(q));
    vec4 broad = texture(noise, p * 0.02), grain = texture(noise, p * vec2(0.035, 0.42) + own);
    m.color *= mix(0.6, 1.25, own) * mix(0.55, 1.35, grain.r) * mix(0.6, 1.25, broad.r) * mix(0.22, 1.0, joint(inside, SIZE, 0.02, 0.1));
    float worn = smoothstep(0.5, 0.8, broad.a + grain.b * 0.2) * wear;
    m.color = mix(m.color, m.color * 1.7 + 0.006, worn);
    m.gloss *= mix(1.2, 0.3, worn) * (0.5 + grain.r);
    m.normal += vec3(0, 0, grain.r - 0.5) * 0.3;
}

/// Woven: diamonds in three shades, and a pile that shows where one has walked.
void carpet(inout Matter m, vec2 p) {
    vec2 q = vec2(p.x + p.y, p.x - p.y) / 2.83, cell = floor(q), inside = abs(fract(q) - 0.5);
    float edge = max(inside.x, inside.y);
    vec4 pile = texture(noise, p * 0.35), broad = texture(noise, p * 0.03);
    m.color *= mod(cell.x + cell.y, 2.0) > 0.5 ? 0.62 : 1.0;
    m.color = mix(m.color, vec3(0.42, 0.24, 0.07), smoothstep(0.035, 0.02, abs(edge - 0.3)) * 0.8);
    m.color *= mix(0.75, 1.2, pile.b) * mix(0.85, 1.12, broad.r);
    m.gloss = 0.04;
}

const vec2 LATTICE_SIZE = vec2(1.0, 4.0);

/// A grating that one sees through.
void lattice(inout Matter m, vec2 p) {
    vec4 broad = texture(noise, p * 0.04);
    m.color = mix(m.color * mix(0.6, 1.3, broad.r), RUST, smoothstep(0.5, 0.7, broad.a) * 0.8);
}

/// It grew over what was there, and it is alive.
void flesh(inout Matter m, vec3 p) {
    vec4 broad = texture(noise, flattened(p, m.normal) * 0.035), fine = texture(noise, (flattened(p, m.normal) + broad.a * 2.0) * 0.11);
    float vein = smoothstep(0.055, 0.0, abs(broad.r + fine.r * 0.3 - 0.65)), lump = fine.a;
    m.color *= mix(0.3, 1.3, lump) * mix(0.75, 1.25, broad.a);
    m.color = mix(m.color, vec3(0.3, 0.09, 0.07), smoothstep(0.62, 0.85, lump) * 0.6);     // fat
    m.color = mix(m.color, vec3(0.1, 0.015, 0.05), vein * 0.8);
    m.glow += vec3(0.55, 0.05, 0.03) * vein * heartbeat(p);
    m.gloss = 0.85;
    m.normal += (vec3(broad.r, lump, fine.r) - 0.5) * 1.5;
}

#include ground.glsl
#include liquid.glsl
#include outside.glsl

#ifdef LAYERED
in vec3 layer;                                  // of a floor that spreads: its share of the ground, how far it creeps in from walls, 1 on itself and 0 on what lies below

/// Above 0 where that floor lies: its edge is ragged, and what creeps breathes.
float spread(vec3 p, vec2 across) {
    // The same from near and far: without a graphics card it costs something to ask how much detail is seen.
    vec4 broad = textureLod(noise, across * 0.027, 0.0), fine = textureLod(noise, across * 0.12, 2.0);
    float lies = layer.x - 0.5 + (broad.a - 0.5) * mix(0.55, 0.9, layer.y) + (fine.r - 0.5) * 0.3;
#ifdef CREEPING
    lies += layer.y * (smoothstep(9.0, 0.0, depthAt(p.xz) + max(p.y, 0.0) * 0.8) + 0.015 * sin(time * 1.4 + broad.a * 30.0));
#endif
    return lies;
}
#endif

bool isUpright(vec3 normal) {
    return abs(normal.y) < 0.5;
}

/// A place on the surface. Cells of 4 units lie round whole multiples of it: pieces of the floor end where cells end.
vec2 onSurface(vec3 p, vec3 normal) {
    return isUpright(normal) ? vec2((abs(normal.x) > 0.5 ? p.z : p.x) + 2.0, p.y) : p.xz + 2.0;
}

/// Whether one sees what lies below here.
bool isGap(vec3 p, vec3 normal) {
#ifdef ROOFS
    return depthAt(p.xz) > 0.0;                 // a room
#elif defined(LAYERED)
    return layer.z > 0.5 && spread(p, onSurface(p, normal)) < 0.0;
#else
    return PATTERN == LATTICE && joint(fract(onSurface(p, normal) / LATTICE_SIZE) * LATTICE_SIZE, LATTICE_SIZE, 0.2, 0.21) > 0.5;
#endif
}

/// What the surface is made of at this place. Returns how far lamps reach round its edges.
float pattern(inout Matter m, vec3 p, float wear) {
#ifdef OUTSIDE
    m.open = 1.0;
    p.xz += passed.xy;
    p.xz -= passed.zw * dot(p.xz, passed.zw);
#endif
    bool isWall = isUpright(m.normal);
    vec2 across = onSurface(p, m.normal);
#ifdef LAYERED
    float inside = layer == vec3(0) ? 0.0 : spread(p, across);
#endif
    if (PATTERN == PLATES) plates(m, across, wear);
    else if (PATTERN == PANELS) panels(m, across, wear);
    else if (PATTERN == TRIM) trim(m, p, wear);
    else if (PATTERN == HAZARD) hazard(m, across);
    else if (PATTERN == CONCRETE) concrete(m, across, wear, isWall);
    else if (PATTERN == TILES) tiles(m, across, wear, isWall);
    else if (PATTERN == BRICKS) bricks(m, across, wear);
    else if (PATTERN == BOARDS) boards(m, across, wear);
    else if (PATTERN == CARPET) carpet(m, across);
    else if (PATTERN == LATTICE) lattice(m, across);
    else if (PATTERN == EARTH) earth(m, across, wear);
    else if (PATTERN == SAND) sand(m, across, wear);
    else if (PATTERN == BALLAST) ballast(m, across);
    else if (PATTERN == ROCK) rock(m, p, wear);
    else if (PATTERN == GRATE) grate(m, across);
    else if (PATTERN == WATER) water(m, across, wear);
    else if (PATTERN == STREAM) stream(m, across, isWall);
    else if (PATTERN == SEA) sea(m, p.xz);
    else if (PATTERN == MELT) melt(m, across);
    else if (PATTERN == FLESH) flesh(m, p);
    else if (PATTERN == DECK) deck(m, p);
    else if (PATTERN == SHELLS) shells(m, p);
    else if (PATTERN == VAULT) vault(m, p.xz);
    else if (PATTERN == MOUNTAIN) mountain(m, p);
    else if (PATTERN == SHIELD) shield(m, p.xz);
    else if (PATTERN == BRAIN) brain(m, p);
    else if (PATTERN == PLASTER) plaster(m, p.xz);
    else if (PATTERN == TRACKS) tracks(m, across);
    else if (PATTERN == CLOUDS) clouds(m, across);
    else {                                      // the tops of walls
        m.color *= (0.7 + 0.6 * texture(noise, p.xz * 0.05).r) * m.open;
        m.gloss *= m.open;
    }
#ifdef LAYERED
    // Thin at its edge; and what creeps wets what lies before it.
    if (layer.z > 0.5)
        m.color *= mix(layer.y > 0.0 ? 1.6 : 0.5, 1.0, smoothstep(0.0, 0.15, inside));
    else if (layer.y > 0.0) {
        m.color *= mix(1.0, 0.25, smoothstep(-0.2, 0.0, inside));
        m.gloss = mix(m.gloss, 0.9, smoothstep(-0.15, 0.0, inside));
    }
#endif
    if (isWall)                                 // dark at the foot
        m.color *= mix(0.35, 1.0, smoothstep(0.0, 2.6, p.y));
    m.normal = normalize(m.normal);
#ifdef OUTSIDE
    return 0.0;
#else
    return isWall ? 0.9 : PATTERN == DECK || PATTERN == SHELLS ? 0.0 : 0.35;
#endif
}
