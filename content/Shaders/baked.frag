#include "frame.glsl"
uniform sampler2DArray mainTexture;
in vec3 surfaceLight;
in vec3 surfaceColor;
in vec3 texturePlace;
in float distanceToEye;
out vec4 pixel;

void main() {
    vec4 texel = texture(mainTexture, texturePlace);
    vec3 paint = texel.rgb / max(texel.a, .02);
    vec3 light = surfaceColor * paint * paint * surfaceLight;
    pixel = vec4(develop(hazed(light, distanceToEye)), texel.a);
}
