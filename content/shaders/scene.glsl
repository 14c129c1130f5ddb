// The parts that all shaders share: the camera, the fog and the light of the render pass, and the geometry in world space.
// Colours of textures and pixels are premultiplied by their alpha. Colours of vertices and of material properties are not.

layout(std140) uniform Scene
{
    mat4 viewProjection;
    vec4 eye;           // the position of the camera; w is the height of the ground on which objects stand
    vec4 forward;
    vec4 fogColor;
    vec4 fogRange;      // x and y are used by `clearness`; z is the time in seconds; w is -1 if the image is drawn upside down, otherwise 1
    vec4 ambient;
    vec4 lightWay;      // the direction towards the main light; w is the strength of its shadow, 0 to 1
    vec4 lightColor;
    vec4 pointPlaces[4]; // the positions of the point lights; w is the range
    vec4 pointColors[4];
    // x is the height of the ground. Objects within the distance y have their full height, and are flat 1 / z units farther away.
    // w is 1 / the height up to which objects are darker near the ground.
    vec4 growth;
    vec4 head;          // the position of the line's head; w is 1 if the camera looks towards +z, -1 if it looks towards -z, 0 without a line
    // x and y are the horizontal direction of the camera along the world's x and z axes. z is how much darker the scenery is at the lower edge of
    // the image, 0 to 1. w makes the path around the next turns brighter (1) or darker (-1).
    vec4 stage;
};

uniform vec4 _MainTexPlace; // the part of the texture to show: x and y are its offset, z and w its scale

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
layout(location = 3) in vec4 xAxis; // w is 1 for objects that move with the camera
layout(location = 4) in vec3 yAxis;
layout(location = 5) in vec3 zAxis;
layout(location = 6) in vec3 origin;
layout(location = 7) in vec4 tint;

// Flattens distant objects onto the ground. They grow as the camera approaches; otherwise they would appear suddenly.
vec3 worldPlace()
{
    vec3 place = xAxis.xyz * position.x + yAxis * position.y + zAxis * position.z + origin;
    vec2 away = abs(place.xz - eye.xz);
    float hidden = clamp((max(away.x, away.y) - growth.y) * growth.z, 0.0, 1.0 - xAxis.w);
    place.y -= max(place.y - growth.x, 0.0) * hidden * hidden;
    return place;
}

// Dividing by the squared scale keeps the normal perpendicular to the surface of an unevenly scaled object.
vec3 worldNormal()
{
    vec3 stretch = max(vec3(dot(xAxis.xyz, xAxis.xyz), dot(yAxis, yAxis), dot(zAxis, zAxis)), 1e-9);
    vec3 n = normal / stretch;
    return normalize(xAxis.xyz * n.x + yAxis * n.y + zAxis * n.z);
}

#endif

vec2 pictured() { return texturePlace * _MainTexPlace.zw + _MainTexPlace.xy; }

// Returns 1 without fog, and 0 or less in full fog. The value is linear in depth, so it can be interpolated first and clamped afterwards.
float clearness(vec3 place) { return fogRange.x - fogRange.y * dot(place - eye.xyz, forward.xyz); }

// Returns how many units a point lies ahead of the line's head, measured along the ground in the direction of the camera.
float ahead(vec3 place) { return dot(place.xz - head.xz, stage.xy); }

// Returns how much darker a point is because it is near the ground, 0 to 1. Flat objects and surfaces that face upwards are darkened less.
float darkness(vec3 normal, vec3 place)
{
#ifdef QUADS
    return 0.0;
#else
    float low = clamp(1.0 - (place.y - eye.w) * growth.w, 0.0, 1.0);
    return low * low * (1.0 - max(normal.y, 0.0)) * min(dot(yAxis, yAxis) * 4.0, 1.0);
#endif
}

// Returns the main light and the ambient light. The main light fades softly around an object, so that its sides in the shadow differ, too.
vec3 lightOn(vec3 normal, vec3 place)
{
    float facing = dot(normal, lightWay.xyz) * 0.5 + 0.5;
    vec3 light = ambient.rgb * (0.85 + 0.15 * normal.y) + lightColor.rgb * mix(1.0, facing, lightWay.w);
    return light * (1.0 - vec3(0.4, 0.42, 0.34) * darkness(normal, place));
}

#else

#ifdef DEPTH

// The depth of the opaque objects, and the values that convert it into a distance from the camera.
uniform sampler2D _DepthTex;
uniform vec4 _DepthForm;

float awayBy(float depth) { return (_DepthForm.y - depth * _DepthForm.w) / (depth * _DepthForm.z - _DepthForm.x); }
float awayAt(vec2 at) { return awayBy(texture(_DepthTex, at).r); }

#endif

vec3 fogged(vec3 color, float alpha, float clearness) { return mix(fogColor.rgb * alpha, color, clamp(clearness, 0.0, 1.0)); }

#ifdef LAMPS

// The number of lights is constant, because loops of variable length are slow without a graphics card.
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
