using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Street lamps and neon tubes.</summary>
public static class StreetLights
{
    /// <summary>Builds a street lamp at the end of a horizontal arm.</summary>
    /// <param name="arm">Length of the arm to the right; negative for an arm to the left.</param>
    private static SceneObject Lamp(float height, float arm, Material post, Material lamp)
    {
        var piece = new SceneObject("Lamp");
        piece.Solid("Prism 5", new(0, height / 2, 0), new(0.26f, height, 0.26f), post);
        piece.Solid("Cube", new(arm / 2, height, 0), new(MathF.Abs(arm), 0.16f, 0.2f), post);
        piece.Solid("Cube", new(arm, height - 0.14f, 0), new(1.5f, 0.14f, 0.5f), lamp);
        return piece;
    }

    /// <summary>Builds three faulty lamps: one has a bad contact, one flickers, and one with sparks gets darker at `time`.</summary>
    public static SceneObject OldLamps(double time, float height, Material post, Material lamp, Material sparks)
    {
        var piece = new SceneObject("Old lamps");
        Light[] lights = [.. Enumerable.Range(-1, 3).Select(place =>
        {
            piece.Part("Post", new(place * height, 0, 0)).Take(Lamp(height, 0.3f * height, post, lamp));
            // The full intensity of these lamps is about 8, so the colour is reduced to an eighth.
            return piece.Part("Light", new((place + 0.3f) * height, 0.7f * height, 0)).Add<Light>(light =>
            {
                light.Kind = LightKind.Point;
                light.Range = 1.4f * height;
                light.Color = lamp.Color * 0.125f;
                light.Intensity = 8;
            });
        })];
        lights[0].SceneObject.Add<lightBlink>(static blink => blink.always = true);
        lights[1].SceneObject.Add<LightFlickering>();
        var fade = lights[2].SceneObject.Add<LightAnimator>();
        var rain = piece.Part("Sparks", new(1.3f * height, 0.94f * height, 0));
        rain.Add<ParticleSystem>(fall =>
        {
            fall.SetLook(Mesh.Shape("Crystal 4"), sparks);
            fall.ShapeSize = new(0.4f);
            fall.Gravity = 1;
            fall.SetFlow(rate: 18, max: 30);
            fall.SetStart(lifetime: new(0.5f, 0.9f), speed: new(0.5f, 2), size: new(0.1f, 0.2f));
        });
        var color = rain.Add<Game.Lights>();
        piece.Add<TimeAnimator>(moment =>
        {
            moment.TriggerTime = (float)time;
            moment.OnTriggered.Wire(fade, nameof(fade.AnimateLight), 2f);
            moment.OnTriggered.Wire(color, nameof(color.SwitchColor), 1);
            moment.OnReseted.Wire(fade, nameof(fade.ResetLight));
            moment.OnReseted.Wire(color, nameof(color.SwitchColor), 2);
        });
        return piece;
    }

    /// <summary>Adds a tube of light from each corner of `outline` to the next. The corners are given as "x,y x,y ...".</summary>
    public static SceneObject Neon(this SceneObject piece, string outline, Vector3 place, float thickness, Material tube)
    {
        var sign = piece.Part("Neon", place);
        Vector3[] corners = [.. outline.Split(' ')
            .Select(static corner => corner.Split(','))
            .Select(static at => new Vector3(Number(at[0]), Number(at[1]), 0))];
        for (var i = 1; i < corners.Length; i++)
        {
            var way = corners[i] - corners[i - 1];
            sign.Solid("Cube", (corners[i] + corners[i - 1]) / 2, new(way.Length() + thickness, thickness, thickness),
                tube, new(0, 0, MathF.Atan2(way.Y, way.X) * Maths.Degrees));
        }

        return sign;

        static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
    }
}
