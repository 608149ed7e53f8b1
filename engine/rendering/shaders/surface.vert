invariant gl_Position;                          // one pass tells where a surface lies, and the next one looks for it there

layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec4 vertexColor;
layout(location = 3) in vec4 vertexSurface;     // glow, gloss, pattern, wear
layout(location = 4) in vec4 vertexBones;       // two bones, weight of the first
layout(location = 5) in vec4 rowX;
layout(location = 6) in vec4 rowY;
layout(location = 7) in vec4 rowZ;
layout(location = 8) in vec4 instanceColor;
layout(location = 9) in vec4 instanceGlow;
layout(location = 10) in vec4 instanceExtra;    // first bone, class mark, own number, opacity
layout(location = 11) in vec4 instanceWindow;

uniform samplerBuffer bones;
uniform mat4 camera;
uniform float leastMark, mostMark;              // what is drawn at all
#ifdef LEVEL
#include motion.glsl
#endif
#ifdef LAYERED
out vec3 layer;
#endif

#ifdef PLANT
#include motion.glsl
#include light.glsl
out vec4 tint;                                  // colour, and how open it is
out vec4 side;                                  // the way up from it, and where it lies on the noise
out vec4 caught;                                // of all light but that from the sky: leaves are smaller than that changes; the rest of where it lies
out vec4 shining;                               // by itself, and how much of all this is seen through the fog
#endif

out vec3 place, normal, ownPlace, ownNormal;
out vec4 color, surface;
flat out vec4 wornColor, wornGlow, extra, window;
#ifdef PLANT
#include fog.glsl
#endif

#ifdef CORNERS
#include lit.glsl
out vec4 corner;                                // lit here and not at each point: its triangles are hardly larger than one
#endif

vec3 turn(int bone, vec4 v) {
    int row = int(instanceExtra.x) + bone * 3;
    return vec3(dot(texelFetch(bones, row), v), dot(texelFetch(bones, row + 1), v), dot(texelFetch(bones, row + 2), v));
}

void main() {
    vec3 p = vertexPlace, n = vertexNormal;
    if (instanceExtra.x >= 0.0) {
        float weight = vertexBones.z / 255.0;
        int first = int(vertexBones.x), second = int(vertexBones.y);
        p = turn(first, vec4(vertexPlace, 1));
        n = turn(first, vec4(vertexNormal, 0));
        if (weight < 0.99) {
            p = mix(turn(second, vec4(vertexPlace, 1)), p, weight);
            n = mix(turn(second, vec4(vertexNormal, 0)), n, weight);
        }
    }
    place = vec3(dot(rowX, vec4(p, 1)), dot(rowY, vec4(p, 1)), dot(rowZ, vec4(p, 1)));
    normal = vec3(dot(rowX.xyz, n), dot(rowY.xyz, n), dot(rowZ.xyz, n));
#ifdef LEVEL
    if (PATTERN == 13)                          // flesh: what wears it fully swells
        place += normal * heartbeat(place) * max(vertexSurface.w - 0.5, 0.0);
    else if (PATTERN == 22)                     // the sea
        place.y += swell(place.xz - flowOf(normal) * time).z;
#endif
#ifdef LAYERED
    layer = vertexBones.xyz / 255.0;
#endif
    ownPlace = vertexPlace;
    ownNormal = vertexNormal;
    color = vertexColor;
#ifdef LEVEL
    color.rgb = pow(color.rgb, vec3(2.2));      // one for each face, so it is made linear here
#endif
    surface = vertexSurface;
    wornColor = instanceColor;
    wornGlow = instanceGlow;
    extra = instanceExtra;
    window = instanceWindow;
    gl_Position = camera * vec4(place, 1);
#ifdef PLANT
    Matter m = Matter(vec3(1), vec3(0), normalize(normal), 0.0, vertexColor.a);
    vec3 own = pow(vertexColor.rgb, vec3(2.2));
    vec2 leaf = ownPlace.xz * 0.16 + extra.z;
    float high = window.x > 0.0 ? smoothstep(-0.25 * window.x, window.x, place.y) : 1.0;
    tint = vec4(own * wornColor.rgb * high, m.open);
    side = vec4(m.normal + vec3(0, window.y, 0), leaf.x);
    caught = vec4(texture(bakedColor, (place.xz - bakedArea.xy) * bakedArea.zw).rgb * 0.7 + lamps(m, place, gl_Position.xy / gl_Position.w * 0.5 + 0.5) + spot(m, place, m.normal, 0.7), leaf.y);
    shining = vec4(own * surface.x * 4.0 * step(0.08, fract(time * 0.23 + extra.z * 9.0)), clearness(place));       // eyes blink
#endif
#ifdef CORNERS
    corner = lit(gl_Position.xy / gl_Position.w * 0.5 + 0.5);
#endif
    if (extra.y < leastMark || extra.y > mostMark)
        gl_Position = vec4(0, 0, -9, 1);
}
