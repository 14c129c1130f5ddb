#version 330 core
#include "scene.glsl"

// Blurs 5 x 5 texels with the weights 1 4 6 4 1 in both directions. A read between texels returns their average, so nine reads are enough.
// TRANSITION blends between a sharp and a blurred image instead.

#ifdef VERTEX

out vec4 own;
out vec2 at;

void main()
{
    gl_Position = viewProjection * vec4(worldPlace(), 1.0);
    own = tint;
    at = pictured();
}

#else

in vec4 own;
in vec2 at;

uniform sampler2D _MainTex;
#ifdef TRANSITION
uniform sampler2D _SharpTex;
uniform float _LerpVal;
#endif

out vec4 pixel;

void main()
{
#ifdef TRANSITION
    vec4 sum = mix(texture(_SharpTex, at), texture(_MainTex, at), _LerpVal);
#else
    vec2 step = 1.2 / vec2(textureSize(_MainTex, 0));
    vec4 sum = texture(_MainTex, at) * 0.140625;
    sum += (texture(_MainTex, at + vec2(step.x, 0.0)) + texture(_MainTex, at - vec2(step.x, 0.0))
        + texture(_MainTex, at + vec2(0.0, step.y)) + texture(_MainTex, at - vec2(0.0, step.y))) * 0.1171875;
    sum += (texture(_MainTex, at + step) + texture(_MainTex, at - step)
        + texture(_MainTex, at + vec2(step.x, -step.y)) + texture(_MainTex, at + vec2(-step.x, step.y))) * 0.09765625;
#endif
    pixel = sum * vec4(own.rgb * own.a, own.a);
}

#endif
