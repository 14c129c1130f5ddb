#version 330 core
#include "scene.glsl"

// Writes only the depth.

#ifdef VERTEX

void main() { gl_Position = viewProjection * vec4(worldPlace(), 1.0); }

#else

void main() {}

#endif
