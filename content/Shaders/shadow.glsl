uniform sampler2DShadow shadowMap;

// The fraction of sunlight that gets past the players, 1 in the open. place is in the shadow map; metres is from the
// eye.
float sunPast(vec3 place, float metres) {
    if (any(greaterThan(abs(place), vec3(1)))) return 1.;
    vec3 at = place * .5 + .5;
    at.z -= .0006;
#if SHADOW_SAMPLES > 1
    float texel = sunDirection.w * 1.1;
    float sun = .25 * (texture(shadowMap, at + vec3(-texel, -texel, 0)) + texture(shadowMap, at + vec3(texel, -texel, 0))
        + texture(shadowMap, at + vec3(-texel, texel, 0)) + texture(shadowMap, at + vec3(texel, texel, 0)));
#else
    float sun = texture(shadowMap, at);
#endif
    return mix(sun, 1., 1. - shadow.w + shadow.w * smoothstep(.85, 1., metres / max(sunColor.w, .001)));
}
