#version 330 core
#include "scene.glsl"

// Horizontal lines of light, which are brighter where the surface turns away from the camera.

#ifdef VERTEX

out vec4 own;
out vec3 place;
out vec3 facing;
out float clear;

void main()
{
    place = worldPlace();
    facing = worldNormal();
    gl_Position = viewProjection * vec4(place, 1.0);
    own = tint;
    clear = clearness(place);
}

#else

in vec4 own;
in vec3 place;
in vec3 facing;
in float clear;

uniform float _ClipPower;
uniform float _RimPower;

out vec4 pixel;

void main()
{
    float rim = pow(1.0 - abs(dot(normalize(facing), normalize(eye.xyz - place))), max(_RimPower, 0.01));
    float row = smoothstep(0.25, 0.5, abs(fract(place.y * _ClipPower * 0.1 - fogRange.z * 0.4) - 0.5));
    vec3 light = own.rgb * own.a * (0.25 + rim) * (0.35 + 0.65 * row) * clamp(clear, 0.0, 1.0);
    pixel = vec4(light, 0.0);
}

#endif
