// The ground as a backdrop for charts: its brightness mapped to two dark greens.
#include "brightness.glsl"
uniform sampler2D mainTexture;
in vec2 texturePlace;
out vec4 pixel;

void main() {
    pixel = vec4(mix(DARK_GREEN, vec3(.30, .46, .40), brightness(texture(mainTexture, texturePlace).rgb)), 1);
}
