#include "frame.glsl"
#include "shadow.glsl"
#include "lighting.glsl"
uniform sampler2DArray mainTexture;
uniform vec4 color;
in vec3 surfaceNormal;
in vec3 surfacePlace;
in vec3 shadowPlace;
in vec3 texturePlace;
in vec4 surfaceColor;
out vec4 pixel;

#ifdef DETAIL
// Tilts the surface by the height of the cloth, whose change over the screen says enough.
vec3 folded(vec3 normal, float height) {
    vec3 right = dFdx(surfacePlace), up = dFdy(surfacePlace);
    vec3 acrossUp = cross(up, normal), acrossRight = cross(normal, right);
    float area = dot(right, acrossUp);
    vec3 slope = sign(area) * (dFdx(height) * acrossUp + dFdy(height) * acrossRight);
    return normalize(abs(area) * normal - slope);
}
#endif

void main() {
    vec3 away = eye.xyz - surfacePlace;
    vec4 texel = texture(mainTexture, texturePlace);
    vec3 tint = surfaceColor.rgb * texel.rgb * color.rgb;
    vec3 normal = normalize(surfaceNormal);
#ifdef DETAIL
    normal = folded(normal, texel.a * .011);
#endif
    float gloss = surfaceColor.a * surfaceColor.a;
    // Skin carries this one gloss; light passes a little way round its edges.
    float isSkin = step(.2, gloss) * step(gloss, .24);
    vec3 light = litSurface(surfacePlace, shadowPlace, away, normal, tint * tint, gloss * (1. - .5 * isSkin), isSkin);
    pixel = vec4(develop(hazed(light, length(away))), color.a);
}
