// Each figure's texels: rotation; position and scale; texture layer; then two per bone.
uniform samplerBuffer bones;
uniform ivec2 instances;            // this draw's first texel, texels per figure

vec3 turned(vec4 turn, vec3 v) {
    return v + 2. * cross(turn.xyz, cross(turn.xyz, v) + turn.w * v);
}

void skin(vec3 position, vec3 normal, ivec4 bone, vec4 weight, out vec3 place, out vec3 direction, out float layer) {
    int base = instances.x + gl_InstanceID * instances.y;
    vec4 first = texelFetch(bones, base + 3 + bone.x * 2);
    vec4 real = first * weight.x;
    vec4 dual = texelFetch(bones, base + 4 + bone.x * 2) * weight.x;
    for (int i = 1; i < 4; i++) {
        vec4 other = texelFetch(bones, base + 3 + bone[i] * 2);
        // q and -q are the same rotation. Blend the nearer of the two, or the limb collapses.
        float share = dot(other, first) < 0. ? -weight[i] : weight[i];
        real += other * share;
        dual += texelFetch(bones, base + 4 + bone[i] * 2) * share;
    }
    float size = 1. / length(real);
    real *= size;
    dual *= size;
    vec3 posed = turned(real, position) + 2. * (real.w * dual.xyz - dual.w * real.xyz + cross(real.xyz, dual.xyz));
    vec4 turn = texelFetch(bones, base);
    vec4 origin = texelFetch(bones, base + 1);
    place = turned(turn, posed * origin.w) + origin.xyz;
    direction = turned(turn, turned(real, normal));
    layer = texelFetch(bones, base + 2).x;
}
