using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds objects that change the whole view, such as its colours or the camera. Their positions do not matter.</summary>
public static class Moods
{
    /// <summary>
    /// Blends light, fog, background and materials to another colour set. A change at time 0 is immediate, and is repeated at each reset of the level.
    /// </summary>
    public static SceneObject Colors(double time, ColorSet colors, float seconds = 1.5f)
    {
        if (time <= 0) Paint(colors);
        var piece = new SceneObject("Colors");
        var set = piece.Add<ColorSetEditor>(editor => editor.colorSet = colors);
        var change = piece.Add<EnvColorAnimator>(change =>
        {
            change.TriggerTime = (float)time;
            change.colorSet = set;
            change.duration = time > 0 ? seconds : 0;
        });
        // Applies the colours at each reset. `change` is reset afterwards, so it is ready for the next run.
        if (time <= 0) piece.Add<TimeAnimator>().OnReseted.Wire(change, nameof(change.ForceTrigger));
        return piece;
    }

    /// <summary>Returns the entry that gives a material its colour in a colour set.</summary>
    public static ColorSet.MatColor Paint(Material material, Color color) =>
        new() { propertyName = material.Name, Mat = material, Col = color, shader = material.Shader };

    /// <summary>Returns the entry for a material whose colour is a gradient from `mist` to `high`.</summary>
    public static ColorSet.MatColor Paint(Material material, Color mist, Color high) =>
        Paint(material, mist) with
        {
            materialProperties = [new() { propertyName = "_TopColor", type = ColorSet.MaterialPropertyType.COLOR, colorValue = high }]
        };

    /// <summary>Returns settings for light, fog and background. Fog and background have the colour `mist`.</summary>
    /// <param name="shade">Colour of the ambient light.</param>
    /// <param name="depth">Darkness of the sides that face away from the light, from 0 to 1.</param>
    public static ColorSet.CameraColors Air(Color mist, Color shade, float shine = 0.24f, float light = 0.92f, float depth = 0.9f) => new()
    {
        AmbientIntensity = shine,
        AmbientColor = shade,
        CameraColor = mist,
        FogColor = mist,
        LightIntensity = light,
        LightColor = Color.White,
        ShadowStrength = depth,
        ShadowDistance = 60,
    };

    /// <summary>Moves the fog nearer or farther away.</summary>
    public static SceneObject Fog(double time, float from, float to, float seconds = 2)
    {
        var piece = new SceneObject("Fog");
        piece.Add<FogTimeAnimator>(fog =>
        {
            fog.TriggerTime = (float)time;
            fog.startDist = from;
            fog.endDist = to;
            fog.duration = seconds;
            fog.ease = Ease.InOutSine;
        });
        return piece;
    }

    public static SceneObject Quake(double time, float power = 0.4f, float seconds = 0.4f)
    {
        var piece = new SceneObject("Quake");
        piece.Add<cameraShakes>(quake =>
        {
            quake.TriggerTime = (float)time;
            quake.power = power;
            quake.duration = seconds;
            quake.RetriggerOnCheckpoints = false;
        });
        return piece;
    }

    /// <summary>Rotates the camera to these angles in degrees. With all angles 0, the camera has its default view.</summary>
    public static SceneObject View(double time, Vector3 angles, float seconds = 2)
    {
        var piece = new SceneObject("View");
        var camera = piece.Add<CameraHolderInterface>();
        var turn = piece.Add<TimeAnimator>(animator => animator.TriggerTime = (float)time);
        turn.OnTriggered.Wire(camera, nameof(CameraHolderInterface.AnimateRotation),
            FormattableString.Invariant($"{angles.X},{angles.Y},{angles.Z},{seconds}"));
        return piece;
    }

    /// <summary>Sets the distance of the camera, as a multiple of the default.</summary>
    public static SceneObject Distance(double time, float times, float seconds = 2)
    {
        var piece = new SceneObject("Distance");
        var camera = piece.Add<CameraHolderInterface>();
        var step = piece.Add<TimeAnimator>(animator => animator.TriggerTime = (float)time);
        step.OnTriggered.Wire(camera, nameof(CameraHolderInterface.AnimateScale), FormattableString.Invariant($"{times},{times},{times},{seconds}"));
        return piece;
    }

    // Sets the colours of the materials directly, for the view before the first run.
    private static void Paint(ColorSet colors)
    {
        foreach (var (material, look) in colors.MaterialColors)
        {
            material.Color = look.Col;
            foreach (var property in look.materialProperties ?? [])
                if (property.type == ColorSet.MaterialPropertyType.COLOR) material.SetColor(property.propertyName, property.colorValue);
        }
    }
}
