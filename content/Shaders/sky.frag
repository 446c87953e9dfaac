uniform sampler2D mainTexture;
in vec2 texturePlace;
out vec4 pixel;

void main() {
    pixel = vec4(textureLod(mainTexture, texturePlace, 0.).rgb, 1);
}
