// Raindrops in a box in front of the camera. They wrap around its sides, so the rain stays fixed in the world as the
// camera moves.
#include "frame.glsl"
layout(location = 0) in vec3 position;      // in the box, 0 to 1
layout(location = 2) in vec3 uv;            // x: which side of the streak, y: which end
out float strength;

const vec3 BOX = vec3(26., 17., 26.);
const vec3 FALL = vec3(1.6, -11., .9);      // metres per second, including wind
const float EXPOSURE = .03;

void main() {
    // The longer the lens, the further away the box must be to fill the view.
    float zoom = length(vec3(viewProjection[0][1], viewProjection[1][1], viewProjection[2][1])) / 1.73;
    vec3 ahead = cross(cameraRight.xyz, cameraUp.xyz);
    float toGround = ahead.y < -.01 ? -eye.y / ahead.y : 1e3;
    vec3 centre = eye.xyz + ahead * min(10. * zoom, .7 * toGround);
    vec3 place = fract(position + (FALL * eye.w - centre) / BOX);
    vec3 drop = centre + (place - .5) * BOX;
    vec3 away = drop - eye.xyz;
    float metres = length(away);
    vec3 side = normalize(cross(FALL, away));
    // Never thinner than a pixel or so, or it flickers.
    drop += FALL * EXPOSURE * uv.y + side * uv.x * max(.0015, metres * .0006 / zoom);
    vec3 fromEdge = 1. - abs(place * 2. - 1.);
    strength = smoothstep(0., .2, min(fromEdge.x, min(fromEdge.y, fromEdge.z))) * smoothstep(2., 5., metres);
    gl_Position = viewProjection * vec4(drop, 1);
}
