using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Hot-air balloons in the fields and in the sky.</summary>
internal sealed class Balloons(AutumnPaints paints, float beat)
{
    // The approximate height of a balloon with its basket, for a balloon of size 1.
    public const float Height = 2.2f;

    /// <summary>Builds a balloon that is moored and leans with the wind.</summary>
    public SceneObject Moored(int number, float size)
    {
        var (silk, stripe) = (number % 3) switch
        {
            0 => (paints.Kite, paints.Pale),
            1 => (paints.Gold, paints.Rust),
            _ => (paints.Pale, paints.Amber),
        };
        var piece = new SceneObject("Moored balloon");
        piece.Part("Lean", default).Bends(11, 0.1f * (number % 3)).Take(Build(size, 0.15f * size, silk, stripe, paints.Dark));
        return piece;
    }

    /// <summary>Builds a balloon that the line overtakes at the time `passed`, and its shadow on the ground, `height` units below.</summary>
    public SceneObject Drifting(int number, double passed, float size, float height)
    {
        const float seconds = 6;
        var piece = new SceneObject("Drifting balloon");
        var drift = piece.Part("Drift", default).Passes(passed, new(number % 2 == 0 ? 1.4f : -1.4f, 0, CourseWay.Ahead(0.45)), seconds, seconds);
        drift.Take(Build(size, 0, paints.Pale, paints.Amber, paints.Dark)
            .Within(passed - seconds, passed + seconds));
        drift.Solid("Cylinder 20", new(-0.3f * height, 0.12f - height, 0.4f * height), new(1.4f * size, 0.001f, 1.4f * size), paints.Shadow);
        return piece;
    }

    /// <summary>Builds a distant balloon that rises and is blown away.</summary>
    public SceneObject Far(int number, double rises, double goes, float size)
    {
        var (silk, stripe) = (number % 3) switch
        {
            0 => (paints.FarRust, paints.FarGold),
            1 => (paints.FarPale, paints.FarRust),
            _ => (paints.FarGold, paints.FarPale),
        };
        var piece = new SceneObject("Far balloon");
        piece.Part("Goes", default).Leaves(goes, new(110, 12, 0), 5, Ease.InQuad)
            .Part("Rise", default).Comes(rises, new(-5, -4 * size, 0), 5, Ease.OutSine)
            .Part("Swing", default).Sways(rises, beat * 2, (int)((goes - rises) / beat / 2) + 4, new(0, 0, 6))
            .Take(Build(size, 0, silk, stripe, paints.FarRoof).Within(rises, goes + 5));
        return piece;
    }

    /// <summary>Builds a balloon that lights up in the dark, rises by `height` units and finally drifts away.</summary>
    public SceneObject Glowing(int number, double fills, double lights, double goes, float size, float height)
    {
        var piece = new SceneObject("Glowing balloon");
        var balloon = piece.Part("Goes", default).Floats(goes + 0.1 * number, 5, 1, new(2 * (number % 3 - 1), 5 + 2 * (number % 3), 8), Ease.InOutSine)
            .Part("Rise", default).Floats(lights, 2.6f, 1, new(0, height, 0), Ease.OutSine).Part("Fill", default).Grows(fills, 1.2f)
            .Take(Build(size, 0.15f * size, paints.NightSilk, paints.NightStripe, paints.Dark).Within(lights, goes + 9));
        foreach (var part in balloon.FindAll<MeshRenderer>(includeInactive: true).ToArray())
            if (part.SharedMaterial == paints.NightSilk) part.SceneObject.Lights(lights, number % 2 == 0 ? AutumnPaints.Flame : AutumnPaints.Ember, 0.25f);
            else if (part.SharedMaterial == paints.NightStripe) part.SceneObject.Lights(lights, AutumnPaints.Light, 0.25f);
        // The glow lies behind the balloon, so that it does not cover the balloon.
        balloon.Part("Shine", new(0, 1.3f * size, 1.3f * size)).Grows(lights, 0.3f).Glow(default, 4.6f * size, paints.Glow, AutumnPaints.Flame.WithAlpha(0.5f));
        return piece;
    }

    private SceneObject Build(float size, float height, Material silk, Material stripe, Material basket)
    {
        var balloon = Fair.AirBalloon(beat, size, height, silk, stripe, basket, stripes: 6);
        foreach (var side in new[] { -1, 1 })
            balloon.Child("Rock")!.Solid("Cube", new Vector3(side * 0.23f, 0.45f, -0.16f) * size, new Vector3(0.04f, 0.66f, 0.04f) * size, basket, new(-6, 0, side * -14));
        return balloon;
    }
}
