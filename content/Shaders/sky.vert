#include "frame.glsl"
layout(location = 0) in vec3 position;
layout(location = 2) in vec3 uv;
out vec2 texturePlace;

void main() {
    texturePlace = uv.xy;
    gl_Position = (viewProjection * vec4(position * 900. + eye.xyz, 1)).xyww;
}
