// What lies between the rooms, or far below them.

/// Pipes that run along x for a while and end: how high it is there (below 0 in the shadow beside them), and how far off its middle.
vec2 pipe(vec2 p, float lane, float seed) {
    const float LONG = 36.0;
    float row = floor(p.y / lane), own = random(vec2(row, seed)), x = p.x / LONG + own * 5.0;
    float off = (fract(p.y / lane) - 0.5) * lane / mix(0.5, 1.3, own), end = min(fract(x), 1.0 - fract(x)) * LONG;
    return vec2(step(random(vec2(row + seed, floor(x))), 0.4) * step(0.6, end) * (1.0 - abs(off)) * step(abs(off), 1.7), off);
}

/// Runs along a lane, stops, runs on: how far a place is from it.
float runner(vec2 p, float lane) {
    const float WAY = 130.0;
    float row = floor(p.y / lane), own = random(vec2(row, 8)), t = time * (0.25 + own * 0.3) + own * 40.0;
    float at = (floor(t) + smoothstep(0.0, 0.3, fract(t))) * 13.0 * (own > 0.5 ? 1.0 : -1.0);
    return length(vec2(mod(p.x - at, WAY) - WAY * 0.5, (fract(p.y / lane) - 0.5) * lane * 2.0));
}

/// A lamp that somebody left on: the fewest still burn as they should.
float lampLeftOn(float far, float own) {
    float on = own > 0.5 ? 1.0 : step(0.3, random(vec2(floor(time * mix(2.0, 11.0, own)), own)));
    return on * (step(far, 0.45) * 2.2 + 0.12 * exp2(-far * 0.9));
}

/// Roofs are dark, but for what shines out of the rooms.
float night(vec2 p) {
    return 0.5 + 0.5 * exp2(depthAt(p) * 0.2);
}

/// Over the industrial complex: plates and pipes, fans that still turn, and the fire that never went out.
void deck(inout Matter m, vec3 place) {
    vec2 p = place.xz;
    const vec2 SIZE = vec2(12, 8);
    vec2 cell = floor(p / SIZE), inside = fract(p / SIZE) * SIZE, at = inside - SIZE * 0.5;
    vec4 broad = texture(noise, p * 0.011 + 0.2), fine = texture(noise, p * 0.09);
    float own = random(cell + 3.0), far = length(at);
    float ridge = abs(fract((own > 0.62 ? p.x : p.y) * 0.4) - 0.5);           // sheets, laid either way, between flat ones
    m.color *= mix(0.5, 1.3, broad.r) * mix(0.75, 1.2, fine.r) * mix(0.7, 1.2, fract(own * 7.0)) * mix(0.3, 1.0, joint(inside, SIZE, 0.05, 0.2));
    if (own > 0.36)
        m.color *= mix(0.45, 1.2, smoothstep(0.02, 0.3, ridge));
    m.color = mix(m.color, RUST * 0.35, smoothstep(0.6, 0.75, broad.a * 0.8 + fine.a * 0.25) * 0.7);
    m.color *= night(p);
    m.normal += vec3(fine.r - 0.5, 0, fine.a - 0.5) * 0.4;
    m.open = 1.0;
    float shake = (fract(time * 19.0) - 0.5) * 0.2 * step(0.88, fract(time * 0.13 + p.x * 0.003));      // something goes through them
    vec2 low = pipe(p + vec2(0, shake), 7.0, 1.0), high = pipe(p.yx, 11.0, 2.0), top = high.x > 0.0 ? high : low;
    if (top.x > 0.0) {
        float flange = step(abs(fract((high.x > 0.0 ? p.y : p.x) / 9.0) - 0.5), 0.03);
        m.normal = normalize(high.x > 0.0 ? vec3(high.y, 0.7, 0) : vec3(0, 0.7, low.y));
        m.color = mix(m.color * 2.0, vec3(0.1, 0.05, 0.03), 0.5 - 0.3 * flange) * mix(0.25, 1.6, top.x) * (1.0 + flange);
    } else if (min(low.x, high.x) < 0.0)
        m.color *= 0.35;
    else if (own < 0.09) {                      // a ventilator; what it blows out drifts off
        float blade = fract(atan(at.y, at.x) * 0.9549 + far * 0.1 + time * (own < 0.06 ? 0.7 : 0.0));
        m.color *= far > 3.0 ? 1.0 : far > 2.5 ? 5.0 : mix(0.1, 2.5, step(0.45, blade) * step(0.5, far));
        float steam = texture(noise, (at + vec2(time * 1.4, time * 0.6)) * 0.06).r;
        m.glow = vec3(0.03, 0.038, 0.038) * smoothstep(0.42, 0.8, steam) * smoothstep(4.8, 1.0, far);
    } else if (own < 0.2) {                     // a hatch, and what burns below it
        vec2 off = abs(at) - vec2(3.2, 2.2);
        float edge = max(off.x, off.y), slit = step(0.4, fract(at.y * 1.2));
        m.color *= edge > 0.0 ? 1.0 : edge > -0.35 ? 4.5 : mix(0.4, 2.0, slit);
        if (own > 0.13 && edge < -0.35)
            m.glow = vec3(0.34, 0.085, 0.012) * (1.0 - slit) * (0.7 + 0.3 * sin(time * 2.0 + own * 90.0 + fine.r * 6.0)) * broad.r;
    } else if (own < 0.235)
        m.glow = vec3(0.6, 0.3, 0.1) * lampLeftOn(far, fract(own * 50.0));
    float body = runner(p, 21.0);
    m.color *= smoothstep(0.5, 0.9, body);
}

/// Over the laboratories: smooth shells, tubes in which something is sent about, and skylights. Somebody still walks below them.
void shells(inout Matter m, vec3 place) {
    vec2 p = place.xz;
    const vec2 SIZE = vec2(16, 12);
    vec2 cell = floor(p / SIZE), inside = fract(p / SIZE) * SIZE, at = inside - SIZE * 0.5;
    vec4 broad = texture(noise, p * 0.011 + 0.2), fine = texture(noise, p * 0.09);
    float own = random(cell + 3.0);
    vec2 off = abs(at) - SIZE * 0.5 + 1.8;
    float edge = length(max(off, 0.0)) + min(max(off.x, off.y), 0.0) - 1.4;      // round corners
    m.color *= mix(0.7, 1.25, broad.r) * mix(0.85, 1.1, fine.r) * (edge > 0.0 ? 0.35 : edge > -0.5 ? 1.7 : 1.0) * night(p);
    m.normal += vec3(fine.r - 0.5, 0, fine.a - 0.5) * 0.2;
    m.open = 1.0;
    vec2 tube = pipe(p.yx, 17.0, 5.0);
    if (tube.x > 0.0) {
        float sent = fract(p.y / 72.0 - time * 0.35 + random(vec2(floor(p.x / 17.0), 4)));
        m.normal = normalize(vec3(tube.y, 0.7, 0));
        m.color *= 2.2;
        m.gloss = 0.9;
        m.glow = vec3(0.06, 0.42, 0.4) * smoothstep(0.975, 1.0, sent);
    } else if (own < 0.22) {                    // frosted glass
        vec2 pane = abs(at) - vec2(5.0, 3.0);
        float rim = max(pane.x, pane.y);
        if (rim < 0.0) {
            float bar = step(0.07, abs(fract(at.x * 0.2) - 0.5)), t = time * 0.13 + own * 30.0;
            vec2 walker = at - vec2(sin(t * 2.0) * 8.0, sin(t * 3.1) * 2.0);
            float lit = own < 0.07 ? step(0.3, random(vec2(floor(time * 7.0), own))) : 1.0;
            m.color *= 0.4;
            m.glow = vec3(0.045, 0.11, 0.095) * bar * lit * smoothstep(0.8, 1.3, length(walker * vec2(1.0, 0.6))) * (0.5 + fine.r) * smoothstep(-4.0, 0.5, rim * -2.0 - 2.0);
        } else
            m.color *= rim < 0.4 ? 2.6 : 1.0;
    } else if (own > 0.86)                      // a lamp that tells that all is well
        m.glow = vec3(0.1, 0.6, 0.5) * step(length(at - vec2(5.5, 3.5)), 0.3) * step(0.5, fract(time * 0.5 + own * 20.0));
}

/// Tunnels seen from above: round backs of brick, side by side, and what has leaked out of them runs off between.
void vault(inout Matter m, vec2 p) {
    const float WIDE = 12.0, LONG = 24.0;
    float row = floor(p.y / WIDE), across = (fract(p.y / WIDE) - 0.5) * 2.0, along = p.x / LONG + row * 0.37, round = across * (1.0 + 0.5 * across * across * across * across) * 6.0;
    vec4 broad = texture(noise, p * 0.013), fine = texture(noise, p * 0.11);
    vec2 brick = vec2(p.x / 1.7 + mod(floor(round), 2.0) * 0.5, round);
    m.color *= mix(0.5, 1.3, random(floor(brick))) * mix(0.4, 1.0, joint(fract(brick), vec2(1), 0.03, 0.14)) * mix(0.3, 1.3, broad.r) * (1.0 - across * across * 0.95) * 1.55;
    float rib = min(fract(along), 1.0 - fract(along)) * LONG;
    m.color *= rib < 1.0 ? 1.8 : rib < 1.4 ? 0.3 : 1.0;
    m.color = mix(m.color, SLIME * (0.3 + fine.r), smoothstep(0.55, 0.75, broad.a + abs(across) * 0.2 + fine.r * 0.1) * 0.8);
    m.normal = normalize(vec3(fine.r - 0.5, 1.1 - abs(across), across * 1.3 + fine.a - 0.5));
    // Wavers, and dries up here and there.
    float middle = abs(across) + (texture(noise, vec2(p.x * 0.02, floor(p.y / WIDE + 0.5) * 0.3)).r - 0.5) * 0.12 * sign(across), leak = texture(noise, p * vec2(0.05, 0.2) - vec2(time * 0.06, 0)).r;
    m.glow = vec3(0.016, 0.07, 0.022) * smoothstep(0.86, 0.98, middle) * smoothstep(0.4, 0.7, leak);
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
    float far = -depthAt(p.xz);
    m.color *= mix(0.06, 1.7, here.x) * mix(0.7, 1.2, fine.r) * mix(0.25, 1.0, smoothstep(0.0, 16.0, far)) * mix(1.0, 0.5, smoothstep(16.0, 40.0, far));      // the lamps of the rooms hardly reach it
    float nerve = smoothstep(0.2, 0.02, here.x) * smoothstep(0.36, 0.6, texture(noise, p.xz * 0.006 + 0.2, 3.0).r);
    m.glow += vec3(0.5, 0.055, 0.07) * nerve * heartbeat(p);
    m.gloss = 0.45;
}

/// How far a finger or a thumb stands out here.
float finger(vec2 p, vec2 from, vec2 to) {
    vec2 way = to - from, off = p - from;
    return max(1.0 - length(off - way * clamp(dot(off, way) / dot(way, way), 0.0, 1.0)) * 13.0, 0.0);
}

/// How far somebody stands out here who leans against the other side: a face that is as wide as 1, its chin below, and a hand on each side. The mouth opens from 0 to 1.
float leaning(vec2 p, float mouthOpen) {
    vec2 eye = vec2(abs(p.x) - 0.3, p.y - 0.14), mouth = vec2(p.x, p.y + 0.44), nose = vec2(p.x, p.y + 0.08), head = p * vec2(1.3, 0.95);
    float stands = sqrt(max(1.0 - dot(head, head), 0.0)) + 0.3 * exp(-dot(nose * vec2(9.0, 4.0), nose * vec2(9.0, 4.0)));
    mouth *= vec2(6.0, mix(10.0, 4.2, mouthOpen));
    stands -= 1.2 * exp(-dot(eye, eye) * 30.0) + 1.5 * exp(-dot(mouth, mouth));
    vec2 hand = vec2(abs(p.x) - 1.12, p.y + 0.12 * sign(p.x)), palm = (hand + vec2(0, 0.05)) * vec2(5.0, 4.2);
    float held = max(1.0 - dot(palm, palm), 0.0);
    for (float i = 0.0; i < 4.0; i++)
        held = max(held, finger(hand, vec2(i * 0.1 - 0.15, 0.1), vec2(i * 0.17 - 0.25, 0.5 - abs(i - 1.6) * 0.06)));
    held = max(held, finger(hand, vec2(-0.14, -0.08), vec2(-0.36, 0.12)));
    return max(stands, held * 0.6);
}

/// Between the rooms of the offices: papered plaster. Somebody leans against it from behind, here and there, turns after the volunteer, and opens his mouth when he comes near.
void plaster(inout Matter m, vec2 p) {
    float far = -depthAt(p);
    vec2 paper = abs(fract(p / vec2(4.0, 6.0)) - 0.5), leaf = abs(fract(p / vec2(4.0, 6.0) + 0.5) - 0.5);
    float lozenge = min(paper.x + paper.y, leaf.x + leaf.y), gilt = max(smoothstep(0.07, 0.03, abs(lozenge - 0.42)), smoothstep(0.15, 0.11, lozenge));
    m.color = mix(m.color * (paper.x + paper.y < leaf.x + leaf.y ? 0.75 : 1.15), vec3(0.23, 0.2, 0.08), gilt * 0.55 * smoothstep(0.25, 0.6, texture(noise, p * 0.05).a));     // worn off here and there
    m.color *= mix(0.92, 1.05, texture(noise, p * 0.02).r) * mix(0.55, 1.0, smoothstep(0.0, 11.0, far)) * mix(1.0, 0.35, smoothstep(11.0, 34.0, far));
    const float SIZE = 17.0;
    vec2 cell = floor(p / SIZE), middle = (cell + 0.5 + (vec2(random(cell + 1.7), random(cell + 4.1)) - 0.5) * 0.2) * SIZE;
    vec2 up = normalize(middle - focus.xz), right = vec2(up.y, -up.x), at = vec2(dot(p - middle, right), dot(p - middle, up)) / 4.6;
    float near = smoothstep(44.0, 16.0, length(middle - focus.xz)), round = length(at * vec2(0.72, 1.0));
    float pressed = step(random(cell + 9.3), 0.45) * (0.75 + 0.25 * sin(time * 0.7 + cell.x * 3.0 + cell.y)) * smoothstep(1.15, 0.9, round) * mix(0.4, 1.0, near);
    if (pressed > 0.0) {
        float gasp = near * (0.75 + 0.25 * sin(time * 2.1 + cell.x)), here = leaning(at, gasp);
        vec2 slope = vec2(leaning(at + vec2(0.04, 0), gasp), leaning(at + vec2(0, 0.04), gasp)) - here;
        vec2 tilt = (right * slope.x + up * slope.y) / 0.04;
        // Lit from the side, as faces should not be; and what stands out shimmers where no lamp reaches.
        float lit = clamp(dot(tilt, vec2(0.6, -0.52)), -0.9, 1.0), hollow = clamp(0.5 - here, 0.0, 1.0) * smoothstep(0.95, 0.7, length(at * vec2(1.3, 1.0)));
        m.color *= (1.0 + pressed * lit) * (1.0 - min(pressed * hollow * 2.2, 1.0));
        m.glow += vec3(0.075, 0.09, 0.07) * pressed * max(lit * 0.7 + here * 0.6, 0.0) * (1.0 - min(hollow * 2.2, 1.0));
    }
#ifdef OUTSIDE
    m.color *= mix(0.5, 1.0, smoothstep(0.0, 2.0, far));        // the rooms have sunk in a little
#endif
    m.gloss = 0.15;
}

/// Rails side by side as far as one sees: in the dark, but where a lamp of the yard still burns, or a signal.
void tracks(inout Matter m, vec2 p) {
    const float LANE = 13.0, FAR = 58.0;
    float row = floor((p.y - 2.0) / LANE), off = abs((fract((p.y - 2.0) / LANE) - 0.5) * LANE);
    vec4 broad = texture(noise, p * 0.02 + 0.6), fine = texture(noise, p * 0.16);
    vec2 cell = floor(p / FAR), lamp = fract(p / FAR) - 0.5 - (vec2(random(cell), random(cell + 5.0)) - 0.5) * 0.4;
    float lit = step(0.25, random(cell + 9.0)) * smoothstep(0.45, 0.0, length(lamp));
    float sleeper = smoothstep(0.24, 0.3, abs(fract(p.x * 0.3) - 0.5)) * step(off, 4.2), rail = smoothstep(0.34, 0.2, abs(off - 2.5));
    m.color *= mix(0.6, 1.1, broad.r) * mix(0.75, 1.1, fine.r) * mix(1.0, 0.6, sleeper);
    m.color = mix(m.color, vec3(0.3, 0.33, 0.34), rail);
    m.gloss = 0.1;
    m.glow = m.color * vec3(1.0, 0.6, 0.24) * lit * lit * 5.0;
    float signal = length(vec2(mod(p.x - random(vec2(row, 3)) * 150.0, 150.0) - 75.0, off - 5.4));
    m.glow += (random(vec2(row, 8)) > 0.5 ? vec3(0.9, 0.07, 0.03) : vec3(0.05, 0.7, 0.3)) * (step(signal, 0.4) + 0.06 * exp2(-signal * 0.8));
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
