uniform sampler2D noise;                        // broad clouds, scratches, fine grain, soft clouds

float random(vec2 p) {
    p = fract(p * vec2(123.34, 456.21));
    p += dot(p, p + 45.32);
    return fract(p.x * p.y);
}

/// A place on a surface of any shape, as seen from the side that it shows most: where two sides meet no seam is seen among so much noise.
vec2 flattened(vec3 p, vec3 normal) {
    vec3 side = abs(normal);
    return side.y > max(side.x, side.z) ? p.xz : side.x > side.z ? p.zy : p.xy;
}
