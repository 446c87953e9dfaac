// A ring around a dot, with dark rims to stand out against pale clay. It is seen at such a shallow angle that a band
// can be thinner than a pixel, so coverage is computed per pixel; as triangles, the ring would break up.
uniform vec4 color;
in vec2 fromMiddle;
out vec4 pixel;

const vec4 INK = vec4(.043, .122, .106, .75);

float band(float radius, float across, float inner, float outer) {
    return clamp((outer - radius) / across + .5, 0., 1.) - clamp((inner - radius) / across + .5, 0., 1.);
}

void main() {
    float radius = length(fromMiddle);
    vec2 outwards = fromMiddle / max(radius, .001);
    float across = max(length(vec2(dot(outwards, dFdx(fromMiddle)), dot(outwards, dFdy(fromMiddle)))), .001);
    float paint = band(radius, across, .16, .28) + band(radius, across, -1., .06);
    float ink = INK.a * max(band(radius, across, .13, .31) - paint, 0.);
    pixel = vec4((color.rgb * paint + INK.rgb * ink) / max(paint + ink, .001), paint + ink);
}
