uniform sampler2D bakedColor, bakedDirection;
uniform vec4 bakedArea;                         // lowest x and z, one over the size
uniform sampler2DShadow keyShadow, spotShadow;
uniform mat4 keyMatrix, spotMatrix;
uniform vec3 keyColor, keyDirection;
uniform vec3 spotColor, spotPlace, spotDirection;
uniform vec3 spotShape;                         // cosines of the outer and the inner cone, range
uniform vec3 ambientBelow, ambientAbove;
uniform vec3 eye;
uniform usampler2D lampTiles;                   // a bit for each lamp that reaches this part of the picture
uniform sampler2D lampRows;                     // place and range; colour; direction of a spot, as long as its edge is sharp, and how much of it is seen from the side

/// What the light falls on.
struct Matter {
    vec3 color, glow, normal;
    float gloss, open;
};

vec3 toEye, mirrored;                           // the way to the eye, and where it comes from by the surface

/// How sharp its glints are, and how strong.
vec2 polishOf(float gloss) {
    float sharpness = exp2(1.0 + gloss * 7.0);
    return vec2(sharpness * 0.36, gloss * (sharpness * 0.06 + 0.3));
}

vec3 shine(Matter m, vec2 polish, vec3 direction, vec3 light, float softness) {
    float facing = dot(m.normal, direction);
    float diffuse = max((facing + softness) / (1.0 + softness), 0.0);
#if defined(PLANT) || defined(PLAIN)
    return light * m.color * diffuse;
#else
    float glint = exp2((dot(mirrored, direction) - 1.0) * polish.x) * polish.y;
    return light * (m.color * diffuse + glint / (1.0 + glint) * 0.45 * step(0.0, facing));
#endif
}

vec3 shine(Matter m, vec3 direction, vec3 light, float softness) {
    return shine(m, polishOf(m.gloss), direction, light, softness);
}

const vec2 AROUND[8] = vec2[](vec2(-0.35, 0.15), vec2(0.35, -0.15), vec2(0.4, 0.9), vec2(-0.4, -0.9), vec2(0.9, -0.55), vec2(-0.9, 0.55), vec2(-0.3, 1.0), vec2(0.3, -1.0));

/// `reach` is how far its edges are softened, as a part of the map.
float unshaded(sampler2DShadow map, mat4 matrix, vec3 place, float bias, float reach) {
    vec4 q = matrix * vec4(place, 1);
    vec3 c = q.xyz / q.w * 0.5 + 0.5;
    if (q.w <= 0.0 || c.z > 1.0 || any(lessThan(c.xy, vec2(0))) || any(greaterThan(c.xy, vec2(1))))
        return 1.0;
    c.z -= bias / q.w;
#if defined(PLANT) || defined(CORNERS) || EDGE_SAMPLES == 1
    return texture(map, c);
#else
    float sum = 0.0;
    for (int i = 0; i < EDGE_SAMPLES; i++)
        sum += texture(map, c + vec3(AROUND[i] * reach, 0));
    return sum / float(EDGE_SAMPLES);
#endif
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

/// `at` is where it is seen, from 0 to 1.
vec3 lamps(Matter m, vec3 place, vec2 at) {
    ivec2 tiles = textureSize(lampTiles, 0);
    uint near = texelFetch(lampTiles, clamp(ivec2(at * vec2(tiles)), ivec2(0), tiles - 1), 0).r;
    vec3 sum = vec3(0);
    vec2 polish = polishOf(m.gloss);
    do {                                        // asked at the end: without a graphics card one more turn is taken in vain
        uint lowest = near & (~near + 1u);
        int i = max((floatBitsToInt(float(lowest)) >> 23) - 127, 0);
        near ^= lowest;
        vec4 lamp = texelFetch(lampRows, ivec2(i, 0), 0), direction = texelFetch(lampRows, ivec2(i, 2), 0);
        vec3 way = lamp.xyz - place;
        float far = dot(way, way), strength = max(1.0 - far / (lamp.w * lamp.w), 0.0);
        way *= inversesqrt(max(far, 1e-4));
        float cone = clamp(direction.w - dot(way, direction.xyz), 0.0, 1.0);
        strength *= strength / (1.0 + far * 0.045) * cone * cone * (3.0 - 2.0 * cone);
        sum += shine(m, polish, way, texelFetch(lampRows, ivec2(i, 1), 0).rgb * strength, 0.25);
    } while (near != 0u);
    return sum * mix(0.4, 1.0, m.open);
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
    vec3 light = shine(m, -keyDirection, keyColor * mix(0.4, 1.0, m.open), 0.15);
#ifdef KEY_SHADOWS
    light *= unshaded(keyShadow, keyMatrix, place + face * 0.12, 0.0015, 0.0012);
#endif
    return light;
}
