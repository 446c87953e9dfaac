// The last step of a camera's picture: smooth edges (SMOOTH), darker corners, tint, contrast.
uniform sampler2D mainTexture;
uniform vec4 texel;
uniform vec4 grade;
in vec2 texturePlace;
out vec4 pixel;

float brightness(vec3 c) {
    return dot(c, vec3(.3, .59, .11));
}

vec3 smoothed(vec3 middle) {
    vec2 px = texel.xy;
    float a = brightness(texture(mainTexture, texturePlace + vec2(-.5, -.5) * px).rgb);
    float b = brightness(texture(mainTexture, texturePlace + vec2(.5, -.5) * px).rgb);
    float c = brightness(texture(mainTexture, texturePlace + vec2(-.5, .5) * px).rgb);
    float d = brightness(texture(mainTexture, texturePlace + vec2(.5, .5) * px).rgb);
    float m = brightness(middle);
    float low = min(m, min(min(a, b), min(c, d)));
    float high = max(m, max(max(a, b), max(c, d)));
    if (high - low <= max(.04, high * .10)) return middle;
    vec2 along = vec2((c + d) - (a + b), (a + c) - (b + d));
    float reach = 1. / (min(abs(along.x), abs(along.y)) + max((a + b + c + d) * .03125, .0078));
    along = clamp(along * reach, -6., 6.) * px;
    vec3 near = .5 * (texture(mainTexture, texturePlace - along * .1667).rgb + texture(mainTexture, texturePlace + along * .1667).rgb);
    vec3 wide = near * .5 + .25 * (texture(mainTexture, texturePlace - along * .5).rgb + texture(mainTexture, texturePlace + along * .5).rgb);
    float w = brightness(wide);
    return w < low || w > high ? near : wide;
}

void main() {
    vec3 c = texture(mainTexture, texturePlace).rgb;
#ifdef SMOOTH
    c = smoothed(c);
#endif
    vec2 fromCentre = texturePlace - .5;
    c *= (1. - .42 * dot(fromCentre, fromCentre)) * grade.rgb;
    c = mix(c, c * c * (3. - 2. * c), .46);
    pixel = vec4(mix(vec3(brightness(c)), c, 1.08), 1);
}
