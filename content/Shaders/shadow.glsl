uniform sampler2DShadow shadowMap;

// How much of the sun passes the players: 1 in the open.
float sunPast(vec3 position) {
    vec4 place = shadowProjection * vec4(position, 1);
    if (any(greaterThan(abs(place.xyz), vec3(1)))) return 1.;
    vec3 at = place.xyz * .5 + .5;
    at.z -= .0006;
#if SHADOW_SAMPLES > 1
    float texel = sunDirection.w * 1.1;
    float sun = .25 * (texture(shadowMap, at + vec3(-texel, -texel, 0)) + texture(shadowMap, at + vec3(texel, -texel, 0))
        + texture(shadowMap, at + vec3(-texel, texel, 0)) + texture(shadowMap, at + vec3(texel, texel, 0)));
#else
    float sun = texture(shadowMap, at);
#endif
    return mix(sun, 1., smoothstep(.85, 1., distance(position, eye.xyz) / max(sunColor.w, .001)));
}
