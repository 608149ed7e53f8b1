uniform sampler2D bakedColor, bakedDirection;
uniform vec4 bakedArea;                         // lowest x and z, one over the size
uniform sampler2DShadow keyShadow, spotShadow;
uniform mat4 keyMatrix, spotMatrix;
uniform vec3 keyColor, keyDirection;
uniform vec3 spotColor, spotPlace, spotDirection;
uniform vec3 spotShape;                         // cosines of the outer and the inner cone, range
uniform vec3 ambientBelow, ambientAbove;
uniform vec3 eye;
#ifdef PLANT
const int edgeSamples = 1;
#else
uniform int edgeSamples;                        // samples for the edge of a shadow
#endif
uniform int lampCount;                          // at least 1
uniform vec4 lampPlace[32];                     // and range
uniform vec4 lampColor[32];                     // and cosine of the outer cone, -2 for a lamp that shines all round
uniform vec4 lampDirection[32];

/// What the light falls on.
struct Matter {
    vec3 color, glow, normal;
    float gloss, open;
};

vec3 toEye;

vec3 shine(Matter m, vec3 direction, vec3 light, float softness) {
    float facing = dot(m.normal, direction);
    float diffuse = max((facing + softness) / (1.0 + softness), 0.0);
    float sharpness = exp2(1.0 + m.gloss * 7.0);
    float glint = pow(max(dot(m.normal, normalize(direction + toEye)), 0.0), sharpness) * m.gloss * (sharpness * 0.06 + 0.3);
    return light * (m.color * diffuse + glint / (1.0 + glint) * 0.45 * step(0.0, facing));
}

const vec2 AROUND[8] = vec2[](vec2(-0.35, 0.15), vec2(0.35, -0.15), vec2(0.4, 0.9), vec2(-0.4, -0.9), vec2(0.9, -0.55), vec2(-0.9, 0.55), vec2(-0.3, 1.0), vec2(0.3, -1.0));

/// `reach` is how far its edges are softened, as a part of the map.
float unshaded(sampler2DShadow map, mat4 matrix, vec3 place, float bias, float reach) {
    vec4 q = matrix * vec4(place, 1);
    vec3 c = q.xyz / q.w * 0.5 + 0.5;
    if (q.w <= 0.0 || c.z > 1.0 || any(lessThan(c.xy, vec2(0))) || any(greaterThan(c.xy, vec2(1))))
        return 1.0;
    c.z -= bias / q.w;
    float sum = 0.0, taken = 0.0;
    int i = edgeSamples;
    do {                                        // asked at the end: without a graphics card one more turn is taken in vain
        sum += texture(map, c + vec3(AROUND[--i] * reach, 0));
        taken++;
    } while (i > 0 && (i != 4 || abs(sum - 2.0) < 1.99));       // where the outermost four agree there is no edge
    return sum / taken;
}

/// Lamps that never move: colour and mean direction from the plan of the level.
vec3 bakedLight(Matter m, vec3 place, vec3 face, float softness) {
    // Looked up in front of a wall, not inside it.
    vec2 plan = ((place + face * vec3(1.2, 0, 1.2)).xz - bakedArea.xy) * bakedArea.zw;
    vec3 direction = texture(bakedDirection, plan).xyz * 2.0 - 1.0;
    float sure = length(direction);
    if (sure < 0.01)
        return vec3(0);
    m.gloss *= 0.35;                            // else wet floors glare white
    return shine(m, direction / sure, texture(bakedColor, plan).rgb * mix(0.45, 1.0, m.open), softness);
}

vec3 lamps(Matter m, vec3 place) {
    vec3 sum = vec3(0);
    int i = 0;
    do {
        vec3 way = lampPlace[i].xyz - place;
        float far = dot(way, way), range = lampPlace[i].w * lampPlace[i].w;
        if (far > range)
            continue;
        way *= inversesqrt(far);
        float strength = 1.0 - far / range;
        strength *= strength / (1.0 + far * 0.045) * mix(0.4, 1.0, m.open);
        strength *= smoothstep(lampColor[i].w, mix(lampColor[i].w, 1.0, 0.4), dot(-way, lampDirection[i].xyz));
        sum += shine(m, way, lampColor[i].rgb * strength, 0.25);
    } while (++i < lampCount);
    return sum;
}

/// The one spot that throws shadows: the flashlight.
vec3 spot(Matter m, vec3 place, vec3 face, float strength) {
    vec3 way = spotPlace - place;
    float far = length(way);
    way /= far;
    float cone = smoothstep(spotShape.x, spotShape.y, dot(-way, spotDirection));
    if (cone <= 0.0)
        return vec3(0);
    cone *= smoothstep(spotShape.z, spotShape.z * 0.43, far) * smoothstep(0.0, 13.0, far) / (1.0 + far * far * 0.0012);
    return shine(m, way, spotColor * (cone * strength * mix(0.5, 1.0, m.open)), 0.35) * unshaded(spotShadow, spotMatrix, place + face * (0.1 + far * 0.012), 0.004, 0.006);
}

vec3 keyLight(Matter m, vec3 place, vec3 face) {
    return shine(m, -keyDirection, keyColor * mix(0.4, 1.0, m.open), 0.15) * unshaded(keyShadow, keyMatrix, place + face * 0.12, 0.0015, 0.0012);
}
