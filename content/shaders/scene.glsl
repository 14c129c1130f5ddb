// What all shaders share: the camera, fog and light of the pass, and the geometry in world space.
// Colours of textures and pixels are premultiplied with their alpha, those of vertices and properties are not.

layout(std140) uniform Scene
{
    mat4 viewProjection;
    vec4 eye;           // w is the height on which things stand
    vec4 forward;
    vec4 fogColor;
    vec4 fogRange;      // clearness at the eye, loss for each unit of depth; then seconds, and -1 in pictures that are drawn upside down
    vec4 ambient;
    vec4 lightWay;      // towards the light; w is the strength of the shadow
    vec4 lightColor;
    vec4 pointPlaces[4]; // w is the range
    vec4 pointColors[4];
    vec4 growth;        // height of the ground; how far away things begin to grow out of it, and share of it for each unit; 1 / how high their foot is
    vec4 head;          // place of the line's head; w is 1 while the line runs towards +z, -1 while it runs back, 0 without a line
    vec4 stage;         // direction on the ground (x, z) that leads into the picture; z is how much darker the near ground is, 0 to 1; w is 1 for
                        // a path that is brighter than the ground, -1 for a darker one
};

uniform vec4 _MainTexPlace; // offset, scale

#ifdef VERTEX

#ifdef QUADS

layout(location = 0) in vec3 position;
layout(location = 1) in vec2 texturePlace;
layout(location = 2) in vec4 tint;

vec3 worldPlace() { return position; }
vec3 worldNormal() { return -forward.xyz; }

#else

layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 texturePlace;
layout(location = 3) in vec4 xAxis; // w is 1 for what goes along with the view
layout(location = 4) in vec3 yAxis;
layout(location = 5) in vec3 zAxis;
layout(location = 6) in vec3 origin;
layout(location = 7) in vec4 tint;

// Behind the haze stands the sky, a box around the eye. What comes out of it would appear at once: so it lies flat there, and grows on its way here.
vec3 worldPlace()
{
    vec3 place = xAxis.xyz * position.x + yAxis * position.y + zAxis * position.z + origin;
    vec2 away = abs(place.xz - eye.xz);
    float hidden = clamp((max(away.x, away.y) - growth.y) * growth.z, 0.0, 1.0 - xAxis.w);
    place.y -= max(place.y - growth.x, 0.0) * hidden * hidden;
    return place;
}

// Stretched sides keep their right angle to the surface.
vec3 worldNormal()
{
    vec3 stretch = max(vec3(dot(xAxis.xyz, xAxis.xyz), dot(yAxis, yAxis), dot(zAxis, zAxis)), 1e-9);
    vec3 n = normal / stretch;
    return normalize(xAxis.xyz * n.x + yAxis * n.y + zAxis * n.z);
}

#endif

vec2 pictured() { return texturePlace * _MainTexPlace.zw + _MainTexPlace.xy; }

// 1 without fog, 0 and less where all is fog. Straight in depth, so that it may be interpolated and clamped afterwards.
float clearness(vec3 place) { return fogRange.x - fogRange.y * dot(place - eye.xyz, forward.xyz); }

// Units by which a place lies farther into the picture than the line's head, measured along the ground.
float ahead(vec3 place) { return dot(place.xz - head.xz, stage.xy); }

// How little light reaches the foot of what stands on the ground. What lies flat on it has no foot.
float darkness(vec3 normal, vec3 place)
{
#ifdef QUADS
    return 0.0;
#else
    float low = clamp(1.0 - (place.y - eye.w) * growth.w, 0.0, 1.0);
    return low * low * (1.0 - max(normal.y, 0.0)) * min(dot(yAxis, yAxis) * 4.0, 1.0);
#endif
}

// Light from one side that fades softly around the solid, so that the sides in its shadow differ too, and a little more of it from above.
vec3 lightOn(vec3 normal, vec3 place)
{
    float facing = dot(normal, lightWay.xyz) * 0.5 + 0.5;
    vec3 light = ambient.rgb * (0.85 + 0.15 * normal.y) + lightColor.rgb * mix(1.0, facing, lightWay.w);
    return light * (1.0 - vec3(0.4, 0.42, 0.34) * darkness(normal, place));
}

#else

#ifdef DEPTH

// How far the solid things are that lie behind a place of the picture.
uniform sampler2D _DepthTex;
uniform vec4 _DepthForm;

float awayBy(float depth) { return (_DepthForm.y - depth * _DepthForm.w) / (depth * _DepthForm.z - _DepthForm.x); }
float awayAt(vec2 at) { return awayBy(texture(_DepthTex, at).r); }

#endif

vec3 fogged(vec3 color, float alpha, float clearness) { return mix(fogColor.rgb * alpha, color, clamp(clearness, 0.0, 1.0)); }

#ifdef LAMPS

// Always for the same number of them: without a graphics card, a loop of any length costs more than what it does.
vec3 lampsOn(vec3 place, vec3 normal)
{
    vec3 sum = vec3(0.0);
    for (int i = 0; i < LAMPS; i++)
    {
        vec3 way = pointPlaces[i].xyz - place;
        float far = length(way);
        float reach = clamp(1.0 - far / pointPlaces[i].w, 0.0, 1.0);
        sum += pointColors[i].rgb * (reach * reach * max(dot(normal, way) / max(far, 0.001), 0.0));
    }
    return sum;
}

#endif

#endif
