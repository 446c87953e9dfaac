// The grass. PITCH draws the ragged-edged strip on top of it, and PAINT draws logos and markings that the grass shows
// through.
#include "frame.glsl"
#include "shadow.glsl"
uniform sampler2D mainTexture;      // a: direction of mowing, or how far the pitch covers the grass
uniform sampler2D grain;             // r: blade height; gb: slope along x and z
uniform sampler2D groundLight;
uniform vec4 color;
uniform vec4 size;                  // xy: 1 / metres that the main texture covers; zw: its centre
uniform vec4 mowing;                // x: contrast of the stripes
in vec3 ground;
in vec3 shadowPlace;
flat in float usualBlade;
out vec4 pixel;

const float FARTHEST = 700.;

void main() {
    // At the horizon the position can be NaN, which would make a software driver filter forever.
    vec2 place = all(lessThan(abs(ground.xz), vec2(FARTHEST))) ? ground.xz : vec2(0);
    vec4 texel = texture(mainTexture, (place - size.zw) * vec2(size.x, -size.y) + .5, SHARPNESS);
    vec4 light = texture(groundLight, ground.xz * vec2(1, -1) * groundLightScale.x + .5);
    vec3 surface = texel.rgb * texel.rgb * color.rgb;
    float blades = texture(grain, ground.xz * .83).r;
    float cover = 1.;
#ifdef PITCH
    cover = texel.a;
    surface *= .86 + .34 * blades;
#elif defined(PAINT)
    cover = texel.a * min(1., .62 + .6 * blades);
    surface *= .62 + .62 * blades;
#else
    float tufts = texture(grain, ground.zx * .27 + .3).r;
    surface *= 1. + (texel.a - .5) * mowing.x;
    surface *= (.34 + 1.25 * blades) * (.62 + .85 * tufts);
#endif
#if defined(DETAIL) && !defined(PITCH) && !defined(PAINT)
    // Individual blades with a shaded side. The mipmaps average them out in the distance.
    vec3 blade = texture(grain, ground.xz * 1.45, -1.).rgb;
    surface *= max(.3, 1. + (blade.r - usualBlade) * 2.1 + dot(sunDirection.xz, blade.gb - .5) * 3.);
#endif
    vec3 brightness = light.rgb * light.rgb * 4.;
#ifdef SUN
    float past = sunPast(shadowPlace, 1. / gl_FragCoord.w);
    brightness += shadow.rgb * (1. - past) + sunColor.rgb * max(sunDirection.y, 0.) * light.a * past;
#endif
    // The distant ground is one huge triangle, so take the distance per pixel rather than from the vertices.
    float veil = min(.8, haze.w * .7 / gl_FragCoord.w);
    pixel = vec4(develop(mix(surface * brightness, haze.rgb, veil)), cover * color.a);
}
