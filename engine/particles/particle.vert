layout(location = 0) in vec4 placeAndSize;
layout(location = 1) in vec4 alongAndTurn;
layout(location = 2) in vec4 ownColor;
layout(location = 3) in vec4 kindSeedAgeCover;

#include noise.glsl
#include light.glsl

uniform mat4 matrix;
uniform vec3 right, up;
uniform float pixel;                            // its width at depth 1

out vec2 at;                                    // -1 to 1 across and up the particle
out vec4 color;
flat out int kind;
flat out float seed, age, cover, slim, breadth; // slim: length by width
out vec3 air;                                   // where it hangs

/// What a cloud at this place catches.
vec3 lightAt(vec3 place) {
    Matter air = Matter(vec3(1), vec3(0), vec3(0, 1, 0), 0.0, 1.0);
    vec4 seen = matrix * vec4(place, 1);
    toEye = mirrored = vec3(0, 1, 0);
    return ambientAbove * 2.0 + bakedLight(air, place, vec3(0), 1.0) + lamps(air, place, seen.xy / seen.w * 0.5 + 0.5) + spot(air, place, vec3(0), 0.3);
}

void main() {
    int bits = int(kindSeedAgeCover.x);
    kind = bits & 31;
    seed = kindSeedAgeCover.y;
    age = kindSeedAgeCover.z;
    cover = kindSeedAgeCover.w;
    color = ownColor;
    if ((bits & 64) != 0)
        color.rgb *= lightAt(placeAndSize.xyz);
    at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0 - 1.0;

    vec3 place = placeAndSize.xyz, x = right, y = up;
    float size = placeAndSize.w, turn = alongAndTurn.w;
    slim = 1.0;
    // What is thinner than a pixel would come and go: it grows paler instead.
    float least = 0.6 * pixel * (matrix * vec4(place, 1)).w;
    if (size < least) {
        color.a *= sqrt(size / least);
        size = least;
    }
    if ((bits & 32) != 0) {
        x = vec3(1, 0, 0);
        y = vec3(0, 0, 1);
    }
    if (dot(alongAndTurn.xyz, alongAndTurn.xyz) > 0.0) {
        vec3 side = cross(alongAndTurn.xyz, eye - place);
        x = alongAndTurn.xyz;
        y = normalize(side + up * 1e-5) * size;
        slim = length(x) / size;
    } else {
        vec2 c = vec2(cos(turn), sin(turn)) * size;
        vec3 turned = x * c.x + y * c.y;
        y = y * c.x - x * c.y;
        x = turned;
    }
    breadth = size;
    air = place + x * at.x + y * at.y;
    gl_Position = matrix * vec4(air, 1);
}
