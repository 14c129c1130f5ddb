#version 330 core
#include "scene.glsl"

// A gradient by the height of the view, so that fog of the lower colour melts into it at the horizon.

#ifdef VERTEX

out vec4 own;
out vec3 way;

void main()
{
    vec3 place = worldPlace();
    gl_Position = viewProjection * vec4(place, 1.0);
    own = tint;
    way = place - eye.xyz;
}

#else

in vec4 own;
in vec3 way;

uniform vec4 _TopColor;
uniform float _Low;
uniform float _High;

out vec4 pixel;

void main()
{
    float height = (normalize(way).y - _Low) / (_High - _Low);
    pixel = vec4(mix(own.rgb, _TopColor.rgb, clamp(height, 0.0, 1.0)), 1.0);
}

#endif
