#include "frame.glsl"
uniform sampler2DArray mainTexture;
in vec3 surfaceLight;
in vec3 surfaceColor;
in vec3 texturePlace;
in float distanceToEye;
out vec4 pixel;

void main() {
    vec4 texel = texture(mainTexture, texturePlace);
    vec3 light = surfaceColor * texel.rgb * texel.rgb * surfaceLight;
    pixel = vec4(develop(hazed(light, distanceToEye)), texel.a);
}
