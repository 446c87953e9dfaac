// Darkens the corners to draw the eye to the centre.
uniform sampler2D mainTexture;
uniform vec4 aspect;
uniform vec4 falloff;
in vec2 texturePlace;
out vec4 pixel;

void main() {
    vec2 fromCentre = (texturePlace - .5) * aspect.xy * 2.;
    float light = 1. / (1. + dot(fromCentre, fromCentre) * falloff.x * falloff.x);
    pixel = vec4(texture(mainTexture, texturePlace).rgb * light * light, 1);
}
