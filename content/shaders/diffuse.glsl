#version 330 core
#include "scene.glsl"

// Solid colour, lit at its corners: cheap enough for thousands of boxes without a graphics card.

#ifdef VERTEX

out vec4 lit;
out float clear;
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
    pixel = vec4(fogged(min(color, 1.0) * lit.a, lit.a, clear), lit.a);
}

#endif
