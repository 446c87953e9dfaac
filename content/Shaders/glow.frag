uniform vec4 color;
in vec2 fromCentre;
in vec3 surfaceColor;
out vec4 pixel;

void main() {
    float r = dot(fromCentre, fromCentre);
    float inside = max(0., 1. - r);
    float shine = inside * inside * (.22 + .78 / (1. + 60. * r) + .35 * exp(-abs(fromCentre.y) * 60.));
    pixel = vec4(surfaceColor * color.rgb * shine, 1);
}
