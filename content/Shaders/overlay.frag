// PICTURE (bitmaps only) and PLATE (large plates) are simpler variants, because a software renderer evaluates every
// branch for every pixel.
uniform sampler2D glyphs;
uniform sampler2D pictures;
in vec2 at;
in vec2 local;
flat in vec2 extent;
flat in vec3 form;
in vec2 texturePlace;
in vec4 surfaceColor;
flat in vec4 edges;
out vec4 pixel;

const float GLYPH = 1.;
const float ICON = 3.;
const float RING = 4.;

// Coverage from the signed distance to the rounded edge, anti-aliased over half a pixel on either side.
float inside() {
    vec2 q = abs(local) - extent + form.x;
    float d = length(max(q, 0.)) + min(max(q.x, q.y), 0.) - form.x;
    float cover = clamp(.5 - d, 0., 1.);
    if (form.y > 0.) cover *= clamp(.5 + d + form.y, 0., 1.);
    return cover;
}

void main() {
    if (at.x < edges.x || at.y < edges.y || at.x >= edges.z || at.y >= edges.w) discard;
    vec4 c = surfaceColor;
#ifdef PICTURE
    c *= texture(pictures, texturePlace);
    c.a *= inside();
#elif defined(PLATE)
    c.a *= inside();
#else
    if (form.z == ICON) {
        pixel = texture(pictures, texturePlace) * c.a;
        return;
    }
    if (form.z == GLYPH) {
        c.a *= texture(glyphs, texturePlace).r;
    } else if (form.z == RING) {
        float d = length(local) - extent.x;
        float cover = clamp(.5 - d, 0., 1.);
        if (form.y > 0.) cover *= clamp(.5 + d + form.y, 0., 1.);
        if (form.x < 3.1415) {
            // The arc is symmetrical about "up", so mirror one side onto the other.
            vec2 p = vec2(abs(local.x), -local.y);
            vec2 side = vec2(sin(form.x), cos(form.x));
            float away = length(p - side * max(dot(p, side), 0.));
            cover *= clamp(.5 - sign(p.x * side.y - p.y * side.x) * away, 0., 1.);
        }
        c.a *= cover;
    } else {
        c.a *= inside();
    }
#endif
    pixel = vec4(c.rgb * c.a, c.a);
}
