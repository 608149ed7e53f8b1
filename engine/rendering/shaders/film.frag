// What is off is left out: a processor that draws takes both sides of every branch.
// BARE: light as it is. DRAWN_OUT: towards the edges. DEEP: near and far are not sharp.
in vec2 uv;
out vec4 result;
uniform sampler2D scene, depth, bloom, noise;
uniform vec2 pixel;
uniform float outline, radialBlur, bloomStrength, exposure, dither, fringe, grain, vignette;
uniform ivec2 grainStart;
uniform vec4 focus;                             // width in pixels of what is farthest out of focus, distance, near, far

/// The place of a pixel in a row of 16 that is spread evenly over each four by four, from -0.5 to 0.5.
float dot4(ivec2 p) {
    ivec2 fine = p & 1, broad = p >> 1 & 1;
    return float((fine.x ^ fine.y) * 8 + fine.y * 4 + (broad.x ^ broad.y) * 2 + broad.y) / 16.0 - 0.46875;
}

#ifdef DRAWN_OUT
/// Sharp in the middle, and red runs ahead of blue.
vec3 drawnOut() {
    vec2 way = (uv - 0.5) * length(uv - 0.5) * -0.6 * radialBlur;
    vec3 sum = vec3(0);
    for (int i = 0; i < 8; i++) {
        float part = float(i) / 7.0;
        sum += texture(scene, uv + way * part).rgb * vec3(0.5 + part, 1.0, 1.5 - part);
    }
    return sum / 8.0;
}
#endif

#ifdef DEEP
float distanceAt(vec2 at) {
    float z = texture(depth, at).r * 2.0 - 1.0;
    return 2.0 * focus.z * focus.w / (focus.w + focus.z - z * (focus.w - focus.z));
}

/// Or a bright lamp would spread like paint.
vec3 dimmed(vec2 at) {
    return min(texture(scene, at).rgb, 1.2);
}

/// What lies far off what one looks at. Characters stay sharp, however tall they are.
vec3 unsharp(vec3 c, vec4 own) {
    float width = min(abs(1.0 / distanceAt(uv) - 1.0 / focus.y) * focus.y * 2.5, 1.0) * focus.x * 2.0;
    if (own.a >= 0.05 || width <= 0.4)
        return c;
    // Four corners of a tilted square, each between pixels.
    vec2 a = vec2(0.35, 0.85) * pixel * width, b = vec2(a.y * pixel.x / pixel.y, -a.x * pixel.y / pixel.x);
    return (min(own.rgb, 1.2) + dimmed(uv + a) + dimmed(uv - a) + dimmed(uv + b) + dimmed(uv - b)) / 5.0;
}
#endif

/// Not mixed from several points, which costs much without a graphics card.
vec4 nearest(vec2 at) {
    ivec2 size = textureSize(scene, 0);
    return texelFetch(scene, clamp(ivec2(at * vec2(size)), ivec2(0), size - 1), 0);
}

/// Alpha of the scene marks characters: their neighbours darken. 2 beside the player, whom one finds before white tiles and in a crowd.
float besideCharacter(float own) {
    if (outline <= 0.0 || own >= 0.9)
        return 0.0;
    vec2 reach = pixel * max(1.0, 0.0019 / pixel.y);       // as wide on a sharp picture as on a small one
    float most = max(max(nearest(uv + vec2(reach.x, 0)).a, nearest(uv - vec2(reach.x, 0)).a), max(nearest(uv + vec2(0, reach.y)).a, nearest(uv - vec2(0, reach.y)).a));
    return most > 0.9 ? 2.0 : own < 0.05 ? step(0.2, most) * outline : 0.0;
}

vec3 shown(vec3 c) {
    return pow(clamp(c, 0.0, 1.0), vec3(1.0 / 2.2));
}

vec3 film(vec3 c) {
    c *= exposure;
    return (c * (2.51 * c + 0.03)) / (c * (2.43 * c + 0.59) + 0.14);
}

vec3 graded(vec3 c) {
    float light = dot(c, vec3(0.3, 0.59, 0.11));
    c = max(mix(vec3(light), c, 1.12), 0.0);    // fire would have less than no blue
    vec3 teal = c * vec3(0.86, 1.03, 1.02) + vec3(0, 0.010, 0.014);
    return mix(c, teal, 1.0 - smoothstep(0.0, 0.45, light));
}

void main() {
    vec4 own = texture(scene, uv);
    vec2 q = uv * 2.0 - 1.0;
    float far = dot(q, q);
    vec2 apart = q * far * fringe;
#ifdef PLAIN
    vec3 c = vec3(nearest(uv + apart).r, own.g, nearest(uv - apart).b);
#else
    vec3 c = vec3(texture(scene, uv + apart).r, own.g, texture(scene, uv - apart).b);
#endif
#ifdef DRAWN_OUT
    c = drawnOut();
#endif
#ifdef DEEP
    c = unsharp(c, own);
#endif
#ifndef BARE
    float beside = besideCharacter(own.a);
    c *= 1.0 - min(beside, outline);
#endif
    if (bloomStrength > 0.0)
        c += texture(bloom, uv).rgb * bloomStrength * 0.3;
#ifndef BARE
    if (beside > 1.0)
        c = min(c, vec3(0.012, 0.03, 0.04));
#endif
#ifdef BARE
    c = shown(c);
#else
    c = shown(exposure > 0.0 ? film(max(c, 0.0)) : c);
    if (exposure > 0.0)
        c = graded(c);
    if (dither > 0.0) {
        vec3 shade = floor(sqrt(c) * 26.0 + 0.5 + dot4(ivec2(gl_FragCoord.xy)) * 0.9) / 26.0;
        // In the dark the dots would look like cloth.
        c = mix(c, shade * shade, dither * smoothstep(0.03, 0.16, dot(c, vec3(0.33))));
    }
    c += (texelFetch(noise, ivec2(uv * vec2(448, 252)) + grainStart & 255, 0).b - 0.5) * grain * (1.0 - dot(c, vec3(0.167)));
#endif
    c *= 1.0 - vignette * pow(far * 0.5, 1.6);
    // Nothing stands there: a model shown on its own lets the rest of its picture through.
    result = vec4(clamp(c, 0.0, 1.0), texture(depth, uv).r < 1.0 ? 1.0 : 0.0);
}
