using System.Numerics;

namespace Segno.Engine;

/// <summary>The settings that all cameras share: fog, ambient light, sky, and effects that depend on the ground and on the line.</summary>
public static class SceneLook
{
    // Point lights near the middle of the view are preferred. This middle lies this many world units in front of the camera.
    private const float FocusDistance = 15;

    /// <summary>
    /// Distant objects grow out of the <see cref="Ground"/> as the camera approaches. At this distance, in world units, they have their full height.
    /// </summary>
    public const float WholeWithin = 60;
    public const float FlatBeyond = 84;

    /// <summary>
    /// Objects that have not yet grown out of the <see cref="Ground"/> are not drawn beyond this distance from the camera, in world units.
    /// </summary>
    public const float HiddenBeyond = 92;

    /// <summary>Objects are darker near the ground, up to this height above <see cref="Foot"/>, in world units.</summary>
    public const float FootHeight = 2.5f;

    public static bool IsFogOn { get; set; }
    public static Color FogColor { get; set; }
    public static float FogStart { get; set; }
    public static float FogEnd { get; set; }
    public static Color AmbientColor { get; set; }
    public static float AmbientIntensity { get; set; }

    /// <summary>The background of cameras that show the sky; null shows their background colour.</summary>
    public static Material? Sky { get; set; }

    /// <summary>The height of the ground out of which distant objects grow as the camera approaches; null shows all objects at full height.</summary>
    public static float? Ground { get; set; }

    /// <summary>The height of the ground on which objects stand; used only if <see cref="Ground"/> is set.</summary>
    public static float Foot { get; set; }

    /// <summary>
    /// The position of the line's head. Objects with a simple shape fade near the camera if they rise above the head, so that they do not hide the path.
    /// Null turns this effect off.
    /// </summary>
    public static Vector3? Head { get; set; }

    /// <summary>How strongly the scenery darkens towards the lower edge of the image, 0 to 1. Used only if <see cref="Head"/> is set.</summary>
    public static float Recess { get; set; }

    /// <summary>How much brighter the path is around the next turns, from -1 (darker) to 1 (brighter). Used only if <see cref="Head"/> is set.</summary>
    public static float PathLift { get; set; }

    internal static void Reset()
    {
        Head = null;
        Ground = null;
        IsFogOn = false;
        FogColor = new(0.5f, 0.5f, 0.5f);
        FogStart = 0;
        FogEnd = 300;
        AmbientColor = new(0.5f, 0.5f, 0.5f);
        AmbientIntensity = 1;
        Sky = null;
    }

    /// <summary>
    /// Returns the current fog and light, with the point lights that matter for this view. Fog and point lights apply only to the world, not to the
    /// interface.
    /// </summary>
    internal static DrawLook Present(Vector3 eye, Vector3 forward, in Frustum sight, bool isWorld)
    {
        var look = new DrawLook
        {
            HasFog = isWorld && IsFogOn,
            FogColor = FogColor,
            FogStart = FogStart,
            FogEnd = Math.Max(FogEnd, FogStart + 0.01f),
            Ground = isWorld ? Ground : null,
            Foot = Foot,
            Head = isWorld ? Head : null,
            Recess = Recess,
            PathLift = PathLift,
            Ambient = AmbientColor * AmbientIntensity,
            LightDirection = -Vector3.UnitY,
            LightColor = Color.Clear,
        };

        var focus = eye + forward * FocusDistance;
        Light? main = null;
        foreach (var light in Painter.Lights)
        {
            if (light.Kind == LightKind.Point)
            {
                // Every pixel checks for point lights as long as there is at least one, so lights that are dark or shine outside the view are left
                // out.
                var isSeen = light.Intensity > 0 && light.Color is not { R: <= 0, G: <= 0, B: <= 0 }
                    && sight.Sees(new(light.Transform.Position, new(light.Range * 2)));
                if (isWorld && isSeen && Quality.PointLights > 0) AddPoint(ref look, light, focus);
            }
            else if (main == null || main.SceneObject.Tag != "MainLight" && light.SceneObject.Tag == "MainLight")
            {
                main = light;
            }
        }

        if (main == null) return look;
        look.LightDirection = main.Transform.Forward;
        look.LightColor = main.Color * main.Intensity;
        look.ShadowStrength = Math.Clamp(main.ShadowStrength, 0, 1);
        return look;
    }

    // Adds the light if it is among the nearest ones. A larger range makes a light count as nearer. `look.Points` is sorted from near to far.
    private static void AddPoint(ref DrawLook look, Light light, Vector3 focus)
    {
        var point = new DrawLook.PointLight(light.Transform.Position, light.Range, light.Color * light.Intensity);
        if (look.PointLightCount < Math.Min(Quality.PointLights, DrawLook.MaxPointLights)) look.PointLightCount++;
        else if (Distance(look.Points[look.PointLightCount - 1]) <= Distance(point)) return;
        var place = look.PointLightCount - 1;
        for (; place > 0 && Distance(look.Points[place - 1]) > Distance(point); place--) look.Points[place] = look.Points[place - 1];
        look.Points[place] = point;

        float Distance(DrawLook.PointLight other) => Vector3.DistanceSquared(other.Position, focus) - other.Range * other.Range;
    }
}
