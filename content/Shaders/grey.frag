uniform sampler2D mainTexture;
uniform vec4 amount;
uniform vec4 correction;            // the weight of each channel
in vec2 texturePlace;
out vec4 pixel;

void main() {
    vec3 seen = texture(mainTexture, texturePlace).rgb;
    pixel = vec4(mix(seen, vec3(dot(seen, correction.rgb)), amount.x), 1);
}
