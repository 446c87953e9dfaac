// The thermal camera: surfaces that wrote their warmth (alpha 0) go from grey to white, fresh contact glows, and
// everything else is nearly black.
#include "brightness.glsl"
uniform sampler2D mainTexture;
uniform vec4 amplification;
uniform vec4 correction;
in vec2 texturePlace;
out vec4 pixel;

void main() {
    vec4 seen = texture(mainTexture, texturePlace);
    float cold = brightness(seen.rgb);
    vec3 ground = vec3(.10, .12, .17) * cold * cold * 2. * amplification.x;
    vec3 body = mix(vec3(.07, .08, .12), vec3(.93, .95, 1), smoothstep(.05, .8, seen.r));
    vec3 rubbed = mix(vec3(1, .3, .04), vec3(1, .93, .55), smoothstep(.45, .95, seen.g));
    vec3 shown = mix(body, rubbed, smoothstep(.15, .4, seen.g));
    pixel = vec4(mix(shown, ground, smoothstep(.1, .7, seen.a)) * correction.rgb, 1);
}
