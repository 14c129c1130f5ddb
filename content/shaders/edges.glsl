#version 330 core
#include "effect.glsl"

// Dark lines where the depth bends or breaks off. Depth as it is stored is straight across every flat surface, however aslant one sees it.

#ifndef VERTEX

uniform float _SensitivityDepth;
uniform float _EdgeExponent;
uniform float _SampleDistance;
uniform float _EdgesOnly;
uniform vec4 _BackgroundColor;
uniform vec4 _DepthFog;

float depthAt(vec2 way) { return texture(_DepthTex, at + way).r; }

void main()
{
    // Without a graphics card it is the reading that takes its time: each place only once.
    vec2 size = vec2(textureSize(_DepthTex, 0));
    vec2 way = _SampleDistance / size;
    float depth = depthAt(vec2(0.0));
    float right = depthAt(vec2(way.x, 0.0)), left = depthAt(vec2(-way.x, 0.0)), low = depthAt(vec2(0.0, way.y)), high = depthAt(vec2(0.0, -way.y));
    float bend = abs(right + left - 2.0 * depth) + abs(low + high - 2.0 * depth);

    // From steps in depth to shares of the distance, and from those to pixels.
    float slope = (depth * _DepthForm.z - _DepthForm.x) * (_DepthForm.y - depth * _DepthForm.w);
    float share = bend * abs((_DepthForm.w * _DepthForm.x - _DepthForm.z * _DepthForm.y) / slope);
    float edge = clamp(share * size.y * 0.25 / _SampleDistance * _SensitivityDepth, 0.0, 1.0);
    // What the fog hides has no edges. Of two things, the nearer one has the edge.
    float nearest = awayBy(min(depth, min(min(right, left), min(low, high))));
    edge *= clamp(_DepthFog.x - _DepthFog.y * nearest, 0.0, 1.0);

    vec4 seen = texture(_MainTex, at);
    vec3 ground = mix(seen.rgb, _BackgroundColor.rgb * seen.a, clamp(_EdgesOnly, 0.0, 1.0));
    pixel = vec4(ground * (1.0 - pow(edge, _EdgeExponent)), seen.a);
}

#endif
