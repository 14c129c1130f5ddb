#version 330 core
#include "scene.glsl"

// Lit, with a soft gleam towards the light and a glow of its own.

#ifdef VERTEX

out vec4 lit;
out vec2 at;
out vec3 place;
out vec3 facing;
out vec3 own;
out float clear;

void main()
{
    place = worldPlace();
    facing = worldNormal();
    gl_Position = viewProjection * vec4(place, 1.0);
    lit = vec4(tint.rgb * lightOn(facing), tint.a);
    own = tint.rgb;
    at = pictured();
    clear = clearness(place);
}

#else

in vec4 lit;
in vec2 at;
in vec3 place;
in vec3 facing;
in vec3 own;
in float clear;

uniform vec4 _EmissionColor;
uniform float _EmissionIntensity;
uniform float _Shininess;
#ifdef TEXTURED
uniform sampler2D _MainTex;
#endif

out vec4 pixel;

void main()
{
    vec3 normal = normalize(facing);
    vec3 color = lit.rgb + own * lampsOn(place, normal);
#ifdef TEXTURED
    color *= texture(_MainTex, at).rgb;
#endif
    vec3 halfway = normalize(lightWay.xyz + normalize(eye.xyz - place));
    float gleam = pow(max(dot(normal, halfway), 0.0), 24.0) * _Shininess;
    color += lightColor.rgb * gleam + _EmissionColor.rgb * _EmissionIntensity;
    pixel = vec4(fogged(min(color, 1.0) * lit.a, lit.a, clear), lit.a);
}

#endif
