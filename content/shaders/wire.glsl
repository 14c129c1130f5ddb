#version 330 core
#include "scene.glsl"

// Lines that always turn their full width towards the camera. The normal of a vertex leads to the other end of the line, and the texture coordinate
// gives the side.

#ifdef VERTEX

uniform float _Width;

out vec4 own;
out float clear;

void main()
{
    const float least = 0.0005;

    vec3 place = worldPlace();
    vec3 way = xAxis.xyz * normal.x + yAxis * normal.y + zAxis * normal.z;
    vec3 side = cross(way, eye.xyz - place);
    float away = dot(place - eye.xyz, forward.xyz);
    place += side / max(length(side), 1e-6) * texturePlace.x * max(_Width * 0.5, away * least);
    gl_Position = viewProjection * vec4(place, 1.0);
    // Draws the line slightly in front of the surface on which it lies.
    gl_Position.z -= 0.0002 * gl_Position.w;
    own = vec4(tint.rgb * tint.a, tint.a);
    clear = clearness(place);
}

#else

in vec4 own;
in float clear;

out vec4 pixel;

void main() { pixel = vec4(fogged(own.rgb, own.a, clear), own.a); }

#endif
