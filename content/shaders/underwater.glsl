#version 330 core
#include "effect.glsl"

// Softens an image and sways it in one direction, and blends it with the colour of the water.

#ifndef VERTEX

uniform vec4 _DepthColor;
uniform float _UnderwaterColorFade;
uniform vec4 offsets;

void main()
{
    // The sway depends on the position across its direction, along arcs that approximate a sine.
    float turn = fract(dot(at.yx, sign(offsets.xy)) * 2.23 + fogRange.z * 0.24) * 2.0 - 1.0;
    float sway = 4.0 * turn * (1.0 - abs(turn));
    // The average of two neighbouring points softens edges.
    vec2 there = at + offsets.xy * 0.02 * sway;
    vec4 seen = (texture(_MainTex, there - offsets.xy * 0.0032) + texture(_MainTex, there + offsets.xy * 0.0032)) * 0.5;
    // The colour is stronger towards the bottom of the image.
    float fade = clamp(_UnderwaterColorFade * (0.6 + 0.8 * at.y), 0.0, 1.0);
    pixel = vec4(mix(seen.rgb, _DepthColor.rgb * seen.a, fade), seen.a);
}

#endif
