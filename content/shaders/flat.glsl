#version 330 core
#include "scene.glsl"

// Colours and textures without light, for sprites, particles, trails and the interface.

#ifdef VERTEX

out vec4 own;
#ifdef TEXTURED
out vec2 at;
#endif
#ifdef FOG
out float clear;
#endif

void main()
{
    vec3 place = worldPlace();
    gl_Position = viewProjection * vec4(place, 1.0);
    own = vec4(tint.rgb * tint.a, tint.a);
#ifdef TEXTURED
    at = pictured();
#endif
#ifdef FOG
    clear = clearness(place);
#endif
}

#else

in vec4 own;
#ifdef TEXTURED
in vec2 at;
uniform sampler2D _MainTex;
#endif
#ifdef FOG
in float clear;
#endif
#ifdef GREY
uniform float _EffectAmount;
#endif
#ifdef TINTED
uniform vec4 _TintColor;
#endif

out vec4 pixel;

void main()
{
    pixel = own;
#ifdef TEXTURED
    pixel *= texture(_MainTex, at);
#endif
#ifdef GREY
    pixel.rgb = mix(pixel.rgb, vec3(dot(pixel.rgb, vec3(0.299, 0.587, 0.114))), _EffectAmount);
#endif
#ifdef TINTED
    pixel *= vec4(_TintColor.rgb, 1.0) * max(_TintColor.a, 0.0);
#endif
#ifdef ADDITIVE
    // Added light covers nothing, so its alpha is 0. Fog weakens it.
    pixel.a = 0.0;
#ifdef FOG
    pixel.rgb *= clamp(clear, 0.0, 1.0);
#endif
#elif defined(FOG)
    pixel.rgb = fogged(pixel.rgb, pixel.a, clear);
#endif
}

#endif
