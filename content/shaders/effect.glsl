#include "scene.glsl"

// The parts that effects over the whole image share: the image, and the position in it.

#ifdef VERTEX

out vec2 at;

void main()
{
    gl_Position = viewProjection * vec4(worldPlace(), 1.0);
    at = pictured();
}

#else

in vec2 at;

uniform sampler2D _MainTex;

out vec4 pixel;

#endif
