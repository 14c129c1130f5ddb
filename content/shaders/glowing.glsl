#version 330 core
#include "scene.glsl"

// A lit surface with a highlight and with emission. SCANNED, POINTED and RIPPLED add special effects.

#ifdef VERTEX

out vec4 lit;
out vec2 at;
out vec3 place;
out vec3 facing;
#ifdef LAMPS
out vec3 own;
#endif
out float clear;

void main()
{
    place = worldPlace();
    facing = worldNormal();
    gl_Position = viewProjection * vec4(place, 1.0);
    lit = vec4(tint.rgb * lightOn(facing, place), tint.a);
#ifdef LAMPS
    own = tint.rgb;
#endif
    at = pictured();
    clear = clearness(place);
}

#else

in vec4 lit;
in vec2 at;
in vec3 place;
in vec3 facing;
#ifdef LAMPS
in vec3 own;
#endif
in float clear;

uniform vec4 _EmissionColor;
uniform float _EmissionIntensity;
uniform float _Shininess;
#ifdef SCANNED
uniform vec4 _ScanColor;
uniform mat4 targetLocalPosM4;
uniform float maxForwardTargetPos;
uniform float blendSpacing;
#endif
#ifdef POINTED
uniform vec4 _PointPos;
uniform vec4 _EdgeColor;
uniform float _Darkness;
#endif
#ifdef RIPPLED
uniform vec4 _CausticColor;
uniform float _CausticScale;
#endif
#ifdef TEXTURED
uniform sampler2D _MainTex;
#endif

out vec4 pixel;

#ifdef RIPPLED
// Returns arcs that approximate a sine but are much faster.
vec2 wave(vec2 angle)
{
    vec2 turn = fract(angle * 0.15915) * 2.0 - 1.0;
    return 4.0 * turn * (abs(turn) - 1.0);
}
#endif

void main()
{
    vec3 normal = normalize(facing);
    vec3 color = lit.rgb;
#ifdef LAMPS
    color += own * lampsOn(place, normal);
#endif
#ifdef TEXTURED
    color *= texture(_MainTex, at).rgb;
#endif
    color += _EmissionColor.rgb * _EmissionIntensity;
    if (_Shininess > 0.0)
    {
        vec3 halfway = normalize(lightWay.xyz + normalize(eye.xyz - place));
        // Calculates the 24th power by multiplication, because `pow` is several times as slow without a graphics card.
        float gleam = max(dot(normal, halfway), 0.0);
        gleam *= gleam * gleam;
        gleam *= gleam;
        gleam *= gleam;
        color += lightColor.rgb * (gleam * gleam * _Shininess);
    }
#ifdef SCANNED
    float off = ((targetLocalPosM4 * vec4(place, 1.0)).z - maxForwardTargetPos) / max(blendSpacing * 0.5, 0.001);
    color += _ScanColor.rgb * pow(max(1.0 - abs(off), 0.0), 2.0);
#endif
#ifdef POINTED
    float reach = _PointPos.w * _PointPos.w;
    float away = distance(place, _PointPos.xyz) / max(reach, 0.001);
    color = mix(color, color * _Darkness, smoothstep(0.7, 1.0, away)) + _EdgeColor.rgb * smoothstep(0.7, 0.95, away) * (1.0 - smoothstep(0.95, 1.05, away));
#endif
#ifdef RIPPLED
    // Two patterns of bent lines drift across each other. The light is strongest where both are bright.
    vec3 wall = abs(normal);
    vec2 flat2 = (wall.y > max(wall.x, wall.z) ? place.xz : wall.x > wall.z ? place.zy : place.xy) * _CausticScale * 6.2832;
    vec2 drift = vec2(fogRange.z, -fogRange.z * 0.8);
    vec2 one = flat2 + wave(flat2.yx * 0.7 + drift) * 1.1;
    vec2 other = flat2.yx * 0.83 + wave(flat2 * 0.9 - drift * 1.3) * 1.3;
    vec2 net = abs(fract(vec2(one.x * 0.5 + one.y * 0.3, other.y * 0.45 - other.x * 0.35) * 0.3183) * 2.0 - 1.0);
    float light = (net.x + net.y) * 0.5;
    color += _CausticColor.rgb * (light * light * light * light * light);
#endif
    pixel = vec4(fogged(min(color, 1.0) * lit.a, lit.a, clear), lit.a);
}

#endif
