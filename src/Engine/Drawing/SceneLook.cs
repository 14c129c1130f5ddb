using System.Numerics;

namespace Segno.Engine;

/// <summary>Fog, ambient light and sky, shared by all cameras.</summary>
public static class SceneLook
{
    // Point lights count by their distance from a place in front of the camera, which is where the player looks.
    private const float FocusDistance = 15;

    /// <summary>How far off things stand that have grown out of the <see cref="Ground"/>, and those that have not begun to.</summary>
    public const float WholeWithin = 60;
    public const float FlatBeyond = 84;

    /// <summary>How far off nothing that grows out of the <see cref="Ground"/> is drawn any more: the sky stands before it.</summary>
    public const float HiddenBeyond = 92;

    /// <summary>How far up from their <see cref="Foot"/> things are darker, for little light comes down there.</summary>
    public const float FootHeight = 2.5f;

    public static bool IsFogOn { get; set; }
    public static Color FogColor { get; set; }
    public static float FogStart { get; set; }
    public static float FogEnd { get; set; }
    public static Color AmbientColor { get; set; }
    public static float AmbientIntensity { get; set; }

    /// <summary>Fills the background of cameras that show the sky; without one they show their own colour.</summary>
    public static Material? Sky { get; set; }

    /// <summary>The height out of which the world grows where the haze ends; without one, things appear there as high as they are.</summary>
    public static float? Ground { get; set; }

    /// <summary>The height on which the world stands; it matters where there is a <see cref="Ground"/>.</summary>
    public static float Foot { get; set; }

    /// <summary>The place of the line's head; null while no course is shown. High things fade where they come between it and the camera.</summary>
    public static Vector3? Head { get; set; }

    /// <summary>How much darker the scenery is at the lower edge of the picture, 0 to 1.</summary>
    public static float Recess { get; set; }

    /// <summary>1 for a path that is brighter than the ground, -1 for a darker one: so it changes around the next turns.</summary>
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

    /// <summary>The present values with the lights that matter to an eye; fog and lamps are the world's alone.</summary>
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
                // While there are any, each pixel looks out for them.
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

    // The nearest ones, nearest first.
    private static void AddPoint(ref DrawLook look, Light light, Vector3 focus)
    {
        var point = new DrawLook.PointLight(light.Transform.Position, light.Range, light.Color * light.Intensity);
        if (look.PointLightCount < Math.Min(Quality.PointLights, DrawLook.MostPointLights)) look.PointLightCount++;
        else if (Distance(look.Points[look.PointLightCount - 1]) <= Distance(point)) return;
        var place = look.PointLightCount - 1;
        for (; place > 0 && Distance(look.Points[place - 1]) > Distance(point); place--) look.Points[place] = look.Points[place - 1];
        look.Points[place] = point;

        float Distance(DrawLook.PointLight other) => Vector3.DistanceSquared(other.Position, focus) - other.Range * other.Range;
    }
}
