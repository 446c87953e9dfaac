// A ground as a chart lies on it: two dark greens by its brightness.
uniform sampler2D mainTexture;
in vec2 texturePlace;
out vec4 pixel;

void main() {
    float brightness = dot(texture(mainTexture, texturePlace).rgb, vec3(.3, .59, .11));
    pixel = vec4(mix(vec3(.024, .075, .059), vec3(.30, .46, .40), brightness), 1);
}
