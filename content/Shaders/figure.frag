#include "frame.glsl"
#include "shadow.glsl"
#include "lighting.glsl"
uniform sampler2DArray mainTexture;
uniform vec4 color;
in vec3 surfaceNormal;
in vec3 surfacePlace;
in vec3 texturePlace;
in vec4 surfaceColor;
out vec4 pixel;

void main() {
    vec3 tint = surfaceColor.rgb * texture(mainTexture, texturePlace).rgb * color.rgb;
    float gloss = surfaceColor.a * surfaceColor.a;
    // Skin carries this one gloss; light passes a little way round its edges.
    float isSkin = step(.2, gloss) * step(gloss, .24);
    vec3 light = litSurface(surfacePlace, normalize(surfaceNormal), tint * tint, gloss, isSkin);
    pixel = vec4(develop(hazed(light, distance(eye.xyz, surfacePlace))), color.a);
}
