#version 330 core
#include "scene.glsl"

// Nothing but how far things are.

#ifdef VERTEX

void main() { gl_Position = viewProjection * vec4(worldPlace(), 1.0); }

#else

void main() {}

#endif
