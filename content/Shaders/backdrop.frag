// Blurs the match and maps its brightness to the scoreboard's two greens.
#include "brightness.glsl"
uniform sampler2D mainTexture;
uniform vec4 texel;
in vec2 texturePlace;
out vec4 pixel;

void main() {
    vec3 soft = vec3(0);
    for (int y = -2; y <= 2; y++)
        for (int x = -2; x <= 2; x++)
            soft += texture(mainTexture, texturePlace + vec2(x, y) * texel.xy * 1.5).rgb;
    soft /= 25.;
    vec3 greens = mix(DARK_GREEN, vec3(.612, .78, .722), brightness(soft));
    pixel = vec4(mix(soft, greens, .93), 1);
}
