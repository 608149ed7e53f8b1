uniform vec2 fog;                               // where the dark begins round the middle of the view, and is whole
uniform vec3 fogColor;

const float DEEP = 9.5;

/// How much of a place is seen through it. What lies deeper than any pit is as dark as the depth through which it is seen.
float clearness(vec3 place) {
    vec3 away = normalize(eye - place), seen = place.y < -DEEP ? eye - away * ((eye.y + DEEP) / max(away.y, 0.01)) : place;
    return smoothstep(fog.y, fog.x, length((seen - focus).xz * vec2(1, 1.25)));
}

vec3 inFog(vec3 light) {
    return mix(fogColor, light, clearness(place));
}
