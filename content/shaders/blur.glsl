#version 330 core
#include "scene.glsl"

// Five by five texels, weighted 1 4 6 4 1 both ways: nine reads between texels do the work of twenty-five.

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
#else
uniform float _Depth;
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

    // The brighter a colour, the deeper it grows: dark enough to read on, and stronger instead of greyer. Strong ones lose green, or dark yellow
    // were olive.
    float bright = dot(sum.rgb, vec3(0.3, 0.6, 0.1)) * _Depth;
    float strong = max(sum.r, max(sum.g, sum.b)) - min(sum.r, min(sum.g, sum.b));
    sum.rgb = pow(sum.rgb, vec3(1.0 + 2.2 * bright)) * (1.0 - 0.36 * bright * vec3(1.0, 1.0 + strong, 1.0));
#endif
    pixel = sum * vec4(own.rgb * own.a, own.a);
}

#endif
