#include "frame.glsl"
uniform sampler2D mainTexture;
in vec3 darkening;
out vec4 pixel;

void main() {
    float dark = darkening.z < 0. ? -darkening.z * exp(-4.5 * dot(darkening.xy, darkening.xy)) : darkening.z * texture(mainTexture, darkening.xy).a;
    pixel = vec4(develop(shadow.rgb * .1), dark * shadow.w);
}
