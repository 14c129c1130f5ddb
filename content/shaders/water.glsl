#version 330 core
#include "scene.glsl"

// Facets that reflect the light. With DEPTH, the water has a rim of foam and a transparent edge where it meets solid objects.

#ifdef VERTEX

uniform float _Relief;
uniform float _Shininess;

out vec4 lit;
out vec3 lens;
out float away;
out float clear;

void main()
{
    vec3 place = worldPlace();
    vec3 facing = normalize(worldNormal() * vec3(_Relief, 1.0, _Relief));
    gl_Position = viewProjection * vec4(place, 1.0);
    lens = gl_Position.xyw * vec3(1.0, -fogRange.w, 1.0);
    // The highlight is calculated at the vertices, which is exact enough for small facets.
    vec3 halfway = normalize(lightWay.xyz + normalize(eye.xyz - place));
    lit = vec4(tint.rgb * lightOn(facing, place) + lightColor.rgb * (pow(max(dot(facing, halfway), 0.0), 40.0) * _Shininess), tint.a);
    away = dot(place - eye.xyz, forward.xyz);
    clear = clearness(place);
}

#else

in vec4 lit;
in vec3 lens;
in float away;
in float clear;

uniform vec4 _FoamColor;
uniform float _EdgeDepth;

out vec4 pixel;

void main()
{
    vec3 color = lit.rgb;
    float alpha = lit.a;
#ifdef DEPTH
    // The depth of the water as a share of `_EdgeDepth`. As it grows, a transparent edge is followed by foam and then by open water.
    float below = (awayAt(lens.xy / lens.z * 0.5 + 0.5) - away) / max(_EdgeDepth, 0.001);
    float foam = (1.0 - smoothstep(0.5, 1.0, below)) * _FoamColor.a;
    color = mix(color, _FoamColor.rgb * (ambient.rgb + lightColor.rgb), foam);
    alpha = mix(alpha, 1.0, foam) * smoothstep(0.0, 0.35, below);
#endif
    pixel = vec4(fogged(min(color, 1.0) * alpha, alpha, clear), alpha);
}

#endif
