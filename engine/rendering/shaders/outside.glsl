// What lies between the rooms, or far below them.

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

/// What lies over the complex and between its rooms: plates, ducts, pipes.
void deck(inout Matter m, vec3 place) {
    vec2 p = place.xz;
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

/// Tunnels seen from above: round backs of brick, side by side, and what has leaked out of them runs off between.
void vault(inout Matter m, vec2 p) {
    const float WIDE = 12.0, LONG = 24.0;
    float row = floor(p.y / WIDE), across = (fract(p.y / WIDE) - 0.5) * 2.0, along = p.x / LONG + row * 0.37, round = across * (1.0 + 0.5 * across * across * across * across) * 6.0;
    vec4 broad = texture(noise, p * 0.013), fine = texture(noise, p * 0.11);
    vec2 brick = vec2(p.x / 1.7 + mod(floor(round), 2.0) * 0.5, round);
    m.color *= mix(0.5, 1.3, random(floor(brick))) * mix(0.4, 1.0, joint(fract(brick), vec2(1), 0.03, 0.14)) * mix(0.3, 1.3, broad.r) * (1.0 - across * across * 0.95) * 1.3;
    float rib = min(fract(along), 1.0 - fract(along)) * LONG;
    m.color *= rib < 1.0 ? 1.8 : rib < 1.4 ? 0.3 : 1.0;
    m.color = mix(m.color, SLIME * (0.3 + fine.r), smoothstep(0.55, 0.75, broad.a + abs(across) * 0.2 + fine.r * 0.1) * 0.8);
    m.normal = normalize(vec3(fine.r - 0.5, 1.1 - abs(across), across * 1.3 + fine.a - 0.5));
    // Wavers, and dries up here and there.
    float middle = abs(across) + (texture(noise, vec2(p.x * 0.02, floor(p.y / WIDE + 0.5) * 0.3)).r - 0.5) * 0.12 * sign(across), leak = texture(noise, p * vec2(0.05, 0.2) - vec2(time * 0.06, 0)).r;
    m.glow = vec3(0.01, 0.036, 0.013) * smoothstep(0.86, 0.98, middle) * smoothstep(0.4, 0.7, leak);
    m.open = 1.0;
}

/// Seen from above, between the caves: layers of rock, one behind the other, ever darker.
void mountain(inout Matter m, vec3 p) {
    vec4 broad = texture(noise, p.xz * 0.012), fine = texture(noise, p.xz * 0.07);
    float far = -depthAt(p.xz) + (broad.r - 0.5) * 9.0 + fine.r * 1.5, layer = fract(far / 4.5);
    m.color *= mix(4.0, 1.3, smoothstep(0.0, 34.0, far)) * mix(0.45, 1.25, fine.r) * mix(1.5, 0.55, smoothstep(0.0, 0.5, layer)) * mix(0.2, 1.0, smoothstep(1.0, 0.86, layer));
    m.normal = normalize(m.normal + vec3(fine.r - 0.5, 0, fine.a - 0.5) * 1.4);
    m.gloss = 0.25;
    ore(m, p);
}

/// Between the halls of the reactor: the heat of the rooms goes out through the concrete, ring after ring.
void shield(inout Matter m, vec2 p) {
    float far = -depthAt(p), ring = fract(far / 6.0 - time * 0.12);
    vec4 broad = texture(noise, p * 0.02), fine = texture(noise, p * 0.12);
    float joints = joint(fract(p / 12.0) * 12.0, vec2(12.0), 0.1, 0.4), hot = exp(-far * 0.075) * mix(0.5, 1.3, broad.r);
    m.color *= mix(0.3, 1.0, joints) * mix(0.6, 1.2, fine.r);
    m.glow += vec3(0.5, 0.13, 0.015) * hot * hot * (0.12 + smoothstep(0.25, 0.0, abs(ring - 0.5)) * 0.35 + (1.0 - joints) * 0.9);
    m.gloss = 0.2;
}

/// The folds of a brain: waves of one length from four sides. How far from a furrow, from 0 to 1, and the way up.
vec3 fold(vec2 p) {
    p += (texture(noise, p * 0.008, 3.0).ra - 0.5) * 22.0;
    float sum = 0.0;
    vec2 slope = vec2(0);
    for (int i = 0; i < 4; i++) {
        float turn = float(i) * 0.785, at = dot(p, vec2(cos(turn), sin(turn))) * 0.62 + float(i * i) * 1.7;
        sum += cos(at);
        slope -= sin(at) * vec2(cos(turn), sin(turn));
    }
    return vec3(smoothstep(0.0, 1.2, abs(sum)), slope * sign(sum) * step(abs(sum), 1.2));
}

/// What lies round the last rooms thinks.
void brain(inout Matter m, vec3 p) {
    vec3 here = fold(p.xz);
    vec4 fine = texture(noise, p.xz * 0.09);
    m.normal = normalize(vec3(-here.y * 0.55, 1.0, -here.z * 0.55) + vec3(fine.r - 0.5, 0, fine.a - 0.5) * 0.35);
    m.color *= mix(0.06, 1.2, here.x) * mix(0.7, 1.2, fine.r) * mix(1.0, 0.45, smoothstep(0.0, 40.0, -depthAt(p.xz)));
    float nerve = smoothstep(0.2, 0.02, here.x) * smoothstep(0.45, 0.62, texture(noise, p.xz * 0.006 + 0.2, 3.0).r);
    m.glow += vec3(0.5, 0.055, 0.07) * nerve * heartbeat(p);
    m.gloss = 0.75;
}

/// How far a face that is as wide as 1 stands out here; its chin lies below.
float face(vec2 p) {
    vec2 eye = vec2(abs(p.x) - 0.3, p.y - 0.14), mouth = vec2(p.x, p.y + 0.5), nose = vec2(p.x, p.y + 0.08), head = p * vec2(1.3, 1.0);
    float stands = sqrt(max(1.0 - dot(head, head), 0.0)) + 0.3 * exp(-dot(nose * vec2(9.0, 4.0), nose * vec2(9.0, 4.0)));
    return stands - 0.6 * exp(-dot(eye, eye) * 34.0) - 0.8 * exp(-dot(mouth * vec2(5.0, 3.6), mouth * vec2(5.0, 3.6)));
}

/// Between the rooms of the offices: smooth plaster. Somebody stands behind it, here and there, and turns after the volunteer.
void plaster(inout Matter m, vec2 p) {
    const float SIZE = 15.0;
    vec2 cell = floor(p / SIZE), middle = (cell + 0.5 + (vec2(random(cell + 1.7), random(cell + 4.1)) - 0.5) * 0.35) * SIZE;
    vec2 up = normalize(middle - focus.xz), right = vec2(up.y, -up.x), at = vec2(dot(p - middle, right), dot(p - middle, up)) / 4.8;
    float pressed = step(random(cell + 9.3), 0.4) * (0.7 + 0.3 * sin(time * 0.5 + cell.x * 3.0 + cell.y)) * smoothstep(1.15, 0.8, length(at * vec2(1.2, 1.0)));
    if (pressed > 0.0) {
        float here = face(at);
        vec2 slope = vec2(face(at + vec2(0.04, 0)), face(at + vec2(0, 0.04))) - here;
        vec2 tilt = (right * slope.x + up * slope.y) / 0.04;
        // Lit from the side, as faces should not be.
        m.color *= 1.0 + pressed * clamp(dot(tilt, vec2(0.45, -0.39)), -0.6, 0.5);
        m.color *= 1.0 - pressed * clamp(0.55 - here, 0.0, 1.0) * smoothstep(0.85, 0.6, length(at * vec2(1.3, 1.0)));
    }
    m.color *= mix(0.92, 1.05, texture(noise, p * 0.02).r) * mix(1.0, 0.4, smoothstep(4.0, 42.0, -depthAt(p)));
#ifdef OUTSIDE
    m.color *= mix(0.5, 1.0, smoothstep(0.0, 2.0, -depthAt(p)));        // the rooms have sunk in a little
#endif
    m.gloss = 0.15;
}

/// Rails side by side as far as one sees.
void tracks(inout Matter m, vec2 p) {
    const float LANE = 13.0;
    float off = abs((fract((p.y - 2.0) / LANE) - 0.5) * LANE), rail = abs(off - 2.5);
    ballast(m, p);
    if (off < 4.2 && fract(p.x * 0.45) < 0.45)
        m.color = vec3(0.03, 0.023, 0.018) * (0.5 + texture(noise, p * 0.2).r);
    if (rail < 0.3) {
        m.color = vec3(0.3, 0.31, 0.3);
        m.gloss = 0.9;
        m.normal = vec3(0, 1, 0);
    }
}

/// Fog far below, with its own light, and here and there a lamp that somebody left on in it.
void clouds(inout Matter m, vec2 p) {
    const float FAR = 46.0;
    vec4 a = texture(noise, p * 0.004 + time * vec2(0.003, 0.002)), b = texture(noise, p * 0.013 + a.ra * 0.16 - time * vec2(0.002, 0.005));
    float thick = smoothstep(0.3, 0.95, a.r * 0.6 + b.a * 0.55);
    vec2 cell = floor(p / FAR), lamp = fract(p / FAR) - 0.5 - (vec2(random(cell), random(cell + 5.0)) - 0.5) * 0.5;
    float lit = step(0.62, random(cell + 9.0)) * smoothstep(0.42, 0.0, length(lamp));
    m.glow = m.color * (0.06 + thick * thick * 0.75) + vec3(0.7, 0.3, 0.08) * lit * lit * (0.1 + thick * thick * 1.4) * b.r;
    m.color = vec3(0);
    m.gloss = 0.0;
}
