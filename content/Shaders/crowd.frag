// Draws a spectator on each seat of a row. Pose, clothes, skin and movement are all derived from the seat number.
#include "frame.glsl"
uniform sampler2DArray mainTexture;         // r: shirt, g: skin, b: everything else, as a grey level
uniform sampler2D shirts;                   // three team colours, then everyday clothes
uniform vec4 mood;                          // x: fraction standing; y: strength of the wave; z: phone lights; w: blur, as a fraction of a seat
in vec2 seatPlace;
in vec3 surfaceLight;
in float taken;
flat in float row;
in float distanceToEye;
in float heading;
out vec4 pixel;

const float FIRST_BALCONY_ROW = 999.;
const float FIRST_GRASS_ROW = 1999.;
const float POSES = 16.;                // seated poses; the same number follow for grass banks
const float AISLE_EVERY = 22.;

void main() {
    vec2 dx = dFdx(seatPlace), dy = dFdy(seatPlace);
    float x = seatPlace.x + fract(row * .377);      // staggers the rows
    float seat = floor(x);
    float within = x - seat;
    float a = fract(seat * .1031 + row * .11369);
    a *= a + 33.33;
    a *= a + a;
    a = fract(a);
    float b = fract(a * 57.31), c = fract(a * 391.7), d = fract(a * 1733.3);
#ifndef INDOORS
    if (row < FIRST_BALCONY_ROW && mod(seatPlace.x, AISLE_EVERY) < 2.) {
        if (seatPlace.y < .87) discard;
        float edge = seatPlace.y < .90 ? 1.5 : .8;
        pixel = vec4(develop(hazed(vec3(.42, .41, .39) * surfaceLight * edge, distanceToEye)), 1);
        return;
    }
#endif
    if (a > taken * CROWD_SHARE) discard;

    float time = eye.w;
#ifdef INDOORS
    // An indoor audience just sits and listens, without hats, binoculars or popcorn.
    float pose = d < .36 ? 0. : d < .72 ? 1. : 5.;
    float y = seatPlace.y + (b - .5) * .07;
    dx *= max(1., mood.w / length(dx));
    dy *= max(1., mood.w / length(dy));
#else
    float wave = mood.y * smoothstep(.30, .05, abs(mod(heading - time * .9 + 1.2, 6.2832) - 3.1416));
    float isUp = step(c, mood.x + wave * .75);
    float bob = isUp * abs(sin(time * (5. + 3. * d) + a * 40.)) * .085 + .012 * sin(time * 2. + a * 60.);
    float pose = isUp > 0. ? 9. + floor(d * 6.99) : floor(d * 8.99);
    float y = seatPlace.y + bob + (b - .5) * .07;
    if (row > FIRST_GRASS_ROW) {
        pose += POSES;
        // People on the grass are scattered up and down the slope rather than in rows.
        y += isUp > 0. ? .03 : .035 + .13 * fract(a * 93.7);
    }
#endif
    if (y > .995) discard;
    within = clamp(within + (d - .5) * .10, 0., 1.);
    if (c > .5) within = 1. - within;
    vec4 shape = textureGrad(mainTexture, vec3(within, y, pose), dx, dy);
    if (shape.a < .02) discard;
    shape.rgb /= max(shape.a, .05);

    // Not based on c, or everyone standing would wear the same colour.
    float taste = fract(a * 7919.3);
    int choice = b < .40 ? int(taste * 2.99) : 3 + int(taste * 12.99);
    vec3 shirt = texelFetch(shirts, ivec2(choice, 0), 0).rgb;
    shirt *= shirt;
    shirt = mix(vec3(dot(shirt, vec3(.3, .6, .1))), shirt, .82) * (.62 + .5 * d);
    vec3 skin = mix(vec3(.12, .06, .035), vec3(.60, .36, .25), d * d * .6 + .4 * c);
    vec3 cloth = mix(vec3(.66, .56, .42), vec3(.42, .52, .70), fract(a * 211.3));
    // The row in front shades laps and legs.
    vec3 light = surfaceLight * (1.12 - .62 * y * y);
    vec3 person = (shirt * shape.r * 1.2 + skin * shape.g * 1.3 + cloth * shape.b * shape.b) * light;
    float phone = mood.z * step(.955, c) * smoothstep(.12, .02, length(vec2(within - .5, (y - .52) * 3.))) * (.6 + .4 * sin(time * 3. + a * 50.));
    person += vec3(1.6, 1.8, 2.2) * phone;
    pixel = vec4(develop(hazed(person, distanceToEye)) * shape.a, shape.a);
}
