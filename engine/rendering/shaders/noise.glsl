uniform sampler2D noise;                        // broad clouds, scratches, fine grain, soft clouds

float random(vec2 p) {
    p = fract(p * vec2(123.34, 456.21));
    p += dot(p, p + 45.32);
    return fract(p.x * p.y);
}

vec4 noiseAround(vec3 p, vec3 n, float scale) {
    if (n.y > 0.999)                            // most of what is seen: floors
        return texture(noise, p.xz * scale);
    vec3 w = pow(abs(n), vec3(4));
    w /= w.x + w.y + w.z;
    return texture(noise, p.zy * scale) * w.x + texture(noise, p.xz * scale) * w.y + texture(noise, p.xy * scale) * w.z;
}
