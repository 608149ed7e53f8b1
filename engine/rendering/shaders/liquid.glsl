// What fills pits, or lies about on floors.

/// Where a drop has struck standing water: a ring that widens and fades, one at a time in each square.
float ring(vec2 p) {
    const float SIDE = 2.6;
    vec2 square = floor(p / SIDE);
    float own = fract(sin(dot(square, vec2(12.9898, 78.233))) * 437.585), beat = time * 1.1 + own * 9.0, age = fract(beat);
    vec2 struck = fract(vec2(own * 31.7, own * 57.1) + floor(beat) * vec2(0.37, 0.71)) * 0.5 + 0.25;
    return smoothstep(0.3, 0.0, abs(length(p - (square + struck) * SIDE) - age * 1.1)) * (1.0 - age);
}

/// `wear` above 0.6: rain falls into it, and near 1 one sees each drop.
void water(inout Matter m, vec2 p, float wear) {
    vec4 a = texture(noise, p * 0.03 + time * vec2(0.011, 0.007)), b = texture(noise, p * 0.05 - time * vec2(0.008, 0.013));
    float crest = smoothstep(0.05, 0.0, abs(a.r + b.r - 1.02)), scum = smoothstep(0.5, 0.85, a.a * b.r * 2.0);
    vec3 own = m.color;
    m.color *= 0.22 + 0.3 * a.r * b.a + 0.35 * scum + 0.5 * crest * b.a;
    m.gloss = 0.97;
    m.normal = normalize(vec3(a.r + b.r - 1.0, 3.0, a.a + b.a - 1.0));
    if (wear > 0.6) {                           // struck all over, it mirrors no lamp but the whole grey sky
        m.gloss = 0.55;
        m.glow = own * (0.035 + 0.26 * smoothstep(0.75, 1.3, a.r + b.r));
        if (wear > 0.8)
            m.glow += own * 0.45 * ring(p);
    }
}

/// Poured metal: dark crusts drift on it, and it glows between them.
void melt(inout Matter m, vec2 p) {
    vec4 drift = texture(noise, p * 0.016 + time * vec2(0.001, 0.001)), crust = texture(noise, p * 0.045 + drift.ra * 0.35);
    float seam = abs(crust.r + drift.a * 0.5 - 0.78), heat = smoothstep(0.14, 0.0, seam), open = smoothstep(0.62, 0.8, drift.r);
    vec3 hot = mix(vec3(0.5, 0.03, 0.002), vec3(1.4, 0.36, 0.04), max(heat * heat, open));
    m.glow = hot * max(max(heat, open), 0.06) * (0.9 + 0.1 * sin(time * 1.3 + drift.r * 20.0));
    m.color = vec3(0.03, 0.018, 0.015) * (0.5 + crust.b);
    m.gloss = 0.3;
}

/// Noise drawn out along a flow: in x, in y, or both at its bends.
vec4 streaks(vec2 p, float upright) {
    if (upright < 0.03 || upright > 0.97)
        return texture(noise, p * (upright < 0.5 ? vec2(0.03, 0.27) : vec2(0.27, 0.03)));
    return mix(texture(noise, p * vec2(0.03, 0.27)), texture(noise, p * vec2(0.27, 0.03)), upright);
}

/// Dark water that carries scum along, and foam where it touches anything; what stands upright falls.
void stream(inout Matter m, vec2 p, bool isWall) {
    vec2 flow = isWall ? vec2(0, -15) : flowOf(m.normal);
    float near = isWall ? 0.5 : 1.0 - m.open, speed = length(flow), upright = flow.y * flow.y / max(speed * speed, 0.01);
    // Two pictures take turns, so that neither is drawn out too long.
    const float TURN = 3.125;                   // as the clock begins anew, so does a turn
    vec2 turn = fract(time / TURN + vec2(0, 0.5)), first = p - flow * turn.x * TURN, second = p - flow * turn.y * TURN + 40.0;
    vec4 drawn = streaks(first, upright), broad = texture(noise, p * 0.03 + time * vec2(0.004, -0.003));
    if (speed > 0.1)
        drawn = mix(drawn, streaks(second, upright), abs(turn.x * 2.0 - 1.0));
    float line = smoothstep(0.6, 0.85, drawn.r) * smoothstep(0.3, 0.7, broad.r) * min(speed * 0.25, 1.0), scum = smoothstep(0.5, 0.62, broad.a * 0.6 + drawn.a * 0.45);
    float foam = clamp(line * (isWall ? 1.0 : 0.5) * (1.0 - scum) + smoothstep(0.92, 1.04, near * 0.9 + drawn.a * 0.35), 0.0, 1.0);
    vec3 pale = mix(m.color, vec3(dot(m.color, vec3(0.3, 0.6, 0.1))), 0.5) * 1.4;
    // It shines by itself where no scum lies on it, the more the shallower it is.
    m.glow = m.color * mix(0.04 + 0.16 * near * near, 0.008, scum) * (0.2 + 1.6 * broad.r) + pale * foam * 0.2;
    m.color = mix(m.color * 0.16, vec3(0.04, 0.045, 0.03), scum) + pale * foam * 0.7;
    m.gloss = mix(0.96, 0.2, clamp(foam + scum * 0.5, 0.0, 1.0));
    m.open = 1.0;
    m.normal = normalize(vec3(drawn.r - 0.5, isWall ? 0.4 : 1.3, drawn.a - 0.5) + (isWall ? m.normal : vec3(0)));
}

/// Black water in long waves, with foam on their backs and at whatever it strikes.
void sea(inout Matter m, vec2 p) {
    const vec2 WIND = vec2(0.93, 0.37);
    float near = 1.0 - m.open;
    p -= flowOf(m.normal) * time;
    vec3 wave = swell(p);
    vec2 blown = vec2(dot(p, WIND), dot(p, vec2(-WIND.y, WIND.x)));
    vec4 chop = texture(noise, blown * vec2(0.11, 0.035) + time * vec2(0.014, 0)), spray = texture(noise, p * 0.1 - time * 0.008);
    float high = wave.z * 0.32 + chop.r, lace = smoothstep(0.05, 0.0, abs(spray.r + chop.a * 0.4 - 0.7));
    float cap = smoothstep(0.95, 1.08, high + (spray.a - 0.5) * 0.5) * smoothstep(0.3, 0.62, texture(noise, p * 0.3 + time * 0.01).r + lace), struck = smoothstep(0.75, 1.1, near * 0.9 + (chop.r + spray.r) * 0.35 + wave.z * 0.1 - 0.05);
    float foam = clamp(cap + lace * smoothstep(0.45, 1.0, high) * 0.45 + struck, 0.0, 1.0);
    m.color = mix(m.color * mix(0.08, 0.9, smoothstep(0.2, 1.0, high)), vec3(0.5, 0.6, 0.62), foam * 0.9);
    // What little light the sky has lies on the side of the waves that looks at it.
    float face = smoothstep(-0.12, 0.2, dot(wave.xy, WIND) + (chop.r - 0.5) * 0.5);
    m.glow = vec3(0.006, 0.014, 0.018) * face + vec3(0.035, 0.05, 0.055) * foam;
    m.gloss = mix(0.92, 0.1, foam);
    m.open = 1.0;
    m.normal = normalize(vec3(-wave.xy * 2.4 - WIND * (chop.r - 0.5) * 1.5 + (spray.ra - 0.5) * 0.35, 1.0).xzy);
}
