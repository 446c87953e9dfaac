// A screen within the ground: it gives its own light.
#include "frame.glsl"
uniform sampler2D mainTexture;
in vec3 surfacePlace;
in vec2 texturePlace;
out vec4 pixel;

void main() {
    vec3 texel = texture(mainTexture, texturePlace).rgb;
    pixel = vec4(develop(hazed(texel * texel * groundLightScale.y * 1.2, distance(eye.xyz, surfacePlace))), 1);
}
