#version 330 core
#include "scene.glsl"

// Softens and sways a picture one way, and lets the water's colour in.

#ifdef VERTEX

out vec2 at;

void main()
{
    gl_Position = viewProjection * vec4(worldPlace(), 1.0);
    at = pictured();
}

#else

in vec2 at;

uniform sampler2D _MainTex;
uniform vec4 _DepthColor;
uniform float _UnderwaterColorFade;
uniform vec4 offsets;

out vec4 pixel;

void main()
{
    vec2 step = offsets.xy * 0.003;
    // Each way sways with the place on the other one.
    vec2 sway = offsets.xy * (0.02 * sin(dot(at.yx, sign(offsets.xy)) * 14.0 + fogRange.z * 1.5));
    // The texture blends between its points by itself.
    vec4 sum = (texture(_MainTex, at + sway + step) + texture(_MainTex, at + sway - step)) * 0.5;
    // Deeper towards the bottom of the picture.
    float fade = clamp(_UnderwaterColorFade * (0.6 + 0.8 * at.y), 0.0, 1.0);
    pixel = vec4(mix(sum.rgb, _DepthColor.rgb * sum.a, fade), sum.a);
}

#endif
