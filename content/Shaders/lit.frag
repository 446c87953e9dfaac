// Small moving objects: the ball, stumps and bails. The vertex colour's alpha is the gloss. HEAT works as in
// figure.frag.
#include "frame.glsl"
#include "shadow.glsl"
#include "lighting.glsl"
uniform sampler2D mainTexture;
uniform vec4 color;
uniform vec4 warmth;                // for HEAT
uniform vec4 glow;                  // emissive light
in vec3 surfaceNormal;
in vec3 surfacePlace;
in vec3 shadowPlace;
in vec2 texturePlace;
in vec4 surfaceColor;
out vec4 pixel;

void main() {
    vec3 away = eye.xyz - surfacePlace;
    vec4 texel = texture(mainTexture, texturePlace);
#ifdef HEAT
    if (warmth.x > 0.) {
        pixel = vec4(warmth.x * (.5 + .5 * max(dot(normalize(surfaceNormal), normalize(eye.xyz - surfacePlace)), 0.)), 0, 0, 0);
        return;
    }
#endif
    vec3 tint = surfaceColor.rgb * texel.rgb * color.rgb;
    vec3 light = litSurface(surfacePlace, shadowPlace, away, normalize(surfaceNormal), tint * tint, surfaceColor.a * surfaceColor.a, 0.);
    pixel = vec4(develop(hazed(light + glow.rgb, length(away))), texel.a * color.a);
}
