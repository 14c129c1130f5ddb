#version 330 core
#include "scene.glsl"

// A vertical gradient. Fog in its lower colour blends into it at the horizon. Stars and a panorama texture can rotate in front of the gradient.
// ROUND draws a distant solid object instead: the gradient follows its surface, from the lower side to the upper left one.

#ifdef VERTEX

out vec4 own;
out vec3 way;
#ifdef ROUND
uniform vec4 _TopColor;
uniform float _Low;
uniform float _High;
#endif

void main()
{
    vec3 place = worldPlace();
    gl_Position = viewProjection * vec4(place, 1.0);
    own = tint;
    way = place - eye.xyz;
#ifdef ROUND
#ifdef QUADS
    vec3 facing = -forward.xyz;
#else
    // Ignores the scale of the object, so that a flattened sphere looks like a full one.
    vec3 facing = normalize(normalize(xAxis.xyz) * normal.x + normalize(yAxis) * normal.y + normalize(zAxis) * normal.z);
#endif
    vec3 shade = mix(tint.rgb, _TopColor.rgb, smoothstep(_Low, _High, dot(facing, vec3(-0.33, 0.81, -0.48))));
    // A narrow rim of light on the upper edge.
    float rim = smoothstep(0.62, 0.9, 1.0 + facing.z) * clamp(facing.y * 1.6 + 0.3, 0.0, 1.0);
    own = vec4(min(shade + 0.5 * rim * _TopColor.rgb, 1.0), 1.0);
#endif
}

#else

in vec4 own;
in vec3 way;

uniform vec4 _TopColor;
uniform float _Low;
uniform float _High;
uniform float _Stars;
uniform float _Rotation;
#ifdef TEXTURED
uniform sampler2D _MainTex;
#endif

out vec4 pixel;

#ifdef STARS

// Each cell of a grid contains at most one star, which never touches the edge of the cell.
float starsAt(vec3 to)
{
    vec3 cell = floor(to * 55.0);
    vec3 any = fract(sin(vec3(dot(cell, vec3(127.1, 311.7, 74.7)), dot(cell, vec3(269.5, 183.3, 246.1)), dot(cell, vec3(113.5, 271.9, 124.6)))) * 43758.5453);
    float far = distance(to * 55.0, cell + 0.25 + any * 0.5);
    return any.x < 0.35 ? smoothstep(0.12, 0.02, far) * (0.4 + any.y) : 0.0;
}

#endif

void main()
{
#ifdef ROUND
    pixel = own;
#else
    vec3 to = normalize(way);
    float height = (to.y - _Low) / (_High - _Low);
    vec3 color = mix(own.rgb, _TopColor.rgb, clamp(height, 0.0, 1.0));
    float turn = radians(_Rotation);
    to.xz = mat2(cos(turn), -sin(turn), sin(turn), cos(turn)) * to.xz;
#ifdef TEXTURED
    vec4 picture = texture(_MainTex, vec2(atan(to.x, to.z) / 6.2831853 + 0.5, acos(clamp(to.y, -1.0, 1.0)) / 3.1415927));
    color = color * (1.0 - picture.a) + picture.rgb;
#endif
#ifdef STARS
    color += starsAt(to) * _Stars * smoothstep(0.0, 0.25, to.y);
#endif
    pixel = vec4(color, 1.0);
#endif
}

#endif
