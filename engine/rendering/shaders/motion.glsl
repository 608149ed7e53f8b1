// What moves by itself; the vertex shader reads it too.
uniform float time;
uniform float pulse;                            // how much of the present beat is over; below 0 no heart beats
uniform vec3 focus;                             // the middle of the view on the floor

const float STEEPEST = 16.0;                    // how fast what leans by half a right angle flows
const vec4 SWELLS[4] = vec4[](vec4(0.075, 0.03, 0.75, 0.85), vec4(-0.05, 0.11, 0.5, 1.15), vec4(0.16, 0.13, 0.26, 1.6), vec4(0.05, -0.23, 0.16, 1.9));   // way, height, pace

/// All that lives has one heart, which Heartbeat.cs knows too: two beats, then rest. They run from all sides to where the volunteer is.
float heartbeat(vec3 p) {
    if (pulse < 0.0)
        return 0.0;
    float t = fract(pulse + length(p.xz - focus.xz) * 0.03), first = (t - 0.12) * 11.0, second = (t - 0.36) * 10.0;
    return exp(-first * first) + 0.6 * exp(-second * second);
}

/// What flows leans the way it goes.
vec2 flowOf(vec3 lean) {
    return lean.xz / lean.y * STEEPEST;
}

/// How high the sea stands at a place (z), and how it rises there (x, y).
vec3 swell(vec2 p) {
    vec3 sum = vec3(0);
    for (int i = 0; i < 4; i++) {
        float phase = dot(p, SWELLS[i].xy) + time * SWELLS[i].w;
        sum += SWELLS[i].z * vec3(SWELLS[i].xy * cos(phase), sin(phase));
    }
    return sum;
}
