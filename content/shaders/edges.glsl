#version 330 core
#include "effect.glsl"

// Draws dark lines where the depth bends or jumps. Stored depth is linear across a flat surface at any angle, so flat surfaces get no lines.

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
    // Reads each position only once, because without a graphics card the reads take most of the time.
    vec2 size = vec2(textureSize(_DepthTex, 0));
    vec2 way = _SampleDistance / size;
    float depth = depthAt(vec2(0.0));
    float right = depthAt(vec2(way.x, 0.0)), left = depthAt(vec2(-way.x, 0.0)), low = depthAt(vec2(0.0, way.y)), high = depthAt(vec2(0.0, -way.y));
    float bend = abs(right + left - 2.0 * depth) + abs(low + high - 2.0 * depth);

    // Converts the bend of the depth into a share of the distance, and this share into pixels.
    float slope = (depth * _DepthForm.z - _DepthForm.x) * (_DepthForm.y - depth * _DepthForm.w);
    float share = bend * abs((_DepthForm.w * _DepthForm.x - _DepthForm.z * _DepthForm.y) / slope);
    float edge = clamp(share * size.y * 0.25 / _SampleDistance * _SensitivityDepth, 0.0, 1.0);
    // An edge fades in the fog like the nearer one of its two surfaces.
    float nearest = awayBy(min(depth, min(min(right, left), min(low, high))));
    edge *= clamp(_DepthFog.x - _DepthFog.y * nearest, 0.0, 1.0);

    vec4 seen = texture(_MainTex, at);
    vec3 ground = mix(seen.rgb, _BackgroundColor.rgb * seen.a, clamp(_EdgesOnly, 0.0, 1.0));
    pixel = vec4(ground * (1.0 - pow(edge, _EdgeExponent)), seen.a);
}

#endif
