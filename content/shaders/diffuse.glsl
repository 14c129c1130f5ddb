#version 330 core
#include "scene.glsl"

// A surface that is lit at its vertices, which is fast enough for thousands of boxes without a graphics card.
// RECEDES makes the surface darker towards the lower edge of the image. PATH makes it brighter or darker around the next turns, and darkens the lane
// that the line has passed.

#ifdef VERTEX

out vec4 lit;
out float clear;
#ifdef RECEDES
out float recess;
#endif
#ifdef PATH
out vec3 lane;
#endif
#ifdef TEXTURED
out vec2 at;
#endif
#ifdef LAMPS
out vec3 place;
out vec3 facing;
out vec3 own;
#endif

void main()
{
    vec3 here = worldPlace();
    vec3 normal = worldNormal();
    gl_Position = viewProjection * vec4(here, 1.0);
    lit = vec4(tint.rgb * lightOn(normal, here), tint.a);
    clear = clearness(here);
#ifdef RECEDES
    // Begins 2 units behind the head and is strongest about 14 units farther back, near the lower edge of the image.
    recess = stage.z * (-0.07 * ahead(here) - 0.14);
#endif
#ifdef PATH
    // x is the strength of the lane's colour, which only meshes with the shape "Lane" contain. y is how many units the line has passed the point.
    // z is how far the point lies ahead of the head, in tens of units.
    lane = vec3(max(-texturePlace.x, 0.0), (head.z - here.z) * head.w, ahead(here) * 0.1);
#endif
#ifdef TEXTURED
    at = pictured();
#endif
#ifdef LAMPS
    place = here;
    facing = normal;
    own = tint.rgb;
#endif
}

#else

in vec4 lit;
in float clear;
#ifdef RECEDES
in float recess;
#endif
#ifdef PATH
in vec3 lane;
#endif
#ifdef TEXTURED
in vec2 at;
uniform sampler2D _MainTex;
#endif
#ifdef LAMPS
in vec3 place;
in vec3 facing;
in vec3 own;
#endif

out vec4 pixel;

void main()
{
    vec3 color = lit.rgb;
#ifdef LAMPS
    color += own * lampsOn(place, normalize(facing));
#endif
#ifdef TEXTURED
    color *= texture(_MainTex, at).rgb;
#endif
#ifdef RECEDES
    // Darkens the weak components of a colour more than the strong ones, so that the colour stays vivid.
    float deep = clamp(recess, 0.0, stage.z);
    color *= (1.0 - 1.2 * deep) + (0.7 * deep) * color;
#endif
#ifdef PATH
    // The path differs most from the ground 10 units ahead of the head, around the next turns.
    color *= (1.0 + 0.18 * stage.w * clamp(1.0 - abs(lane.z - 1.0), 0.0, 1.0)) * (1.0 - 0.4 * lane.x * clamp(lane.y + 0.5, 0.0, 1.0));
#endif
    pixel = vec4(fogged(min(color, 1.0), 1.0, clear) * lit.a, lit.a);
}

#endif
