using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Touches;

namespace Segno.Tools;

/// <summary>The materials of amplifier parts.</summary>
/// <param name="Glass">The glass of a cold valve.</param>
/// <param name="Fire">Glowing parts, such as the glass of a warm valve. `Heart` is brighter.</param>
/// <param name="Face">Bright surfaces, such as the dial of a gauge.</param>
/// <param name="Light">The soft light around glowing parts.</param>
internal sealed record AmplifierPaints(Material Case, Material Metal, Material Glass,
    Material Fire, Material Heart, Material Face, Material Ink, Material Alarm, Material Light)
{
    public Color Glow { get; init; } = new(1, 0.6f, 0.2f, 0.6f);
}

/// <summary>Parts of an amplifier. They face the player, with their origin on the ground. Most of them can move or light up at a tap.</summary>
internal static class Amplifier
{
    /// <summary>Builds a radio valve, a vacuum tube, that lights up `delay` seconds after the tap, or is already warm.</summary>
    public static SceneObject Valve(float size, AmplifierPaints paints, float delay = 0, bool isWarm = false)
    {
        var piece = new SceneObject("Valve");
        piece.Solid("Cylinder 10", new Vector3(0, 0.22f, 0) * size, new Vector3(1.5f, 0.44f, 1.5f) * size, paints.Case);
        piece.Solid("Cylinder 10", new Vector3(0, 0.5f, 0) * size, new Vector3(1.24f, 0.14f, 1.24f) * size, paints.Metal);
        AddBulb(piece, size, paints.Glass, paints.Case);
        piece.Solid("Cone 6", new Vector3(0, 2.7f, 0) * size, new Vector3(0.24f, 0.36f, 0.24f) * size, paints.Metal);
        var warm = piece.Part("Play", default).Part("Warm", default);
        AddBulb(warm, size * 1.06f, paints.Fire, paints.Heart);
        // The tilted glow lies in front of the whole bulb, because it would cut the bulb in two otherwise.
        warm.Glow(new Vector3(0, 1.9f, -1.65f) * size, 4.8f * size, paints.Light, paints.Glow);
        warm.Glow(new(0, 0.08f, 0), 5 * size, paints.Light, paints.Glow with { A = 0.6f * paints.Glow.A }, tilt: 90);
        if (!isWarm) warm.Parent!.Waits(delay + 0.4f, Flash("Warm", delay));
        return piece;
    }

    /// <summary>Builds a switch that a tap flips, with a lamp that the tap lights.</summary>
    public static SceneObject Switch(float size, AmplifierPaints paints)
    {
        var piece = new SceneObject("Switch");
        piece.Solid("Cube", new Vector3(0, 0.2f, 0) * size, new Vector3(1.7f, 0.4f, 1.7f) * size, paints.Case);
        piece.Solid("Cylinder 10", new Vector3(0, 0.46f, 0) * size, new Vector3(1.1f, 0.12f, 1.1f) * size, paints.Metal);
        var play = piece.Part("Play", default);
        var lever = play.Part("Lever", new Vector3(0, 0.5f, 0) * size, new(0, 0, 42));
        lever.Solid("Cylinder 8", new Vector3(0, 0.75f, 0) * size, new Vector3(0.28f, 1.5f, 0.28f) * size, paints.Metal);
        lever.Solid("Sphere 8", new Vector3(0, 1.6f, 0) * size, new(0.7f * size), paints.Alarm);
        var lamp = play.Part("Lamp", default);
        lamp.Solid("Cylinder 10", new Vector3(0, 0.5f, 0) * size, new Vector3(1.4f, 0.1f, 1.4f) * size, paints.Fire);
        lamp.Glow(new(0, 0.1f, 0), 4.6f * size, paints.Light, paints.Glow, tilt: 90);
        play.Waits(0.5f, [("Lever", "LocalEulerAngles.Z", [(0, 42), (0.09f, -52), (0.2f, -36), (0.32f, -42)]), .. Flash("Lamp")]);
        return piece;
    }

    /// <summary>Builds a fader that slides to the far end of its slot at a tap, and leaves light behind it.</summary>
    public static SceneObject Fader(float size, AmplifierPaints paints)
    {
        const float reach = 1.5f;
        var piece = new SceneObject("Fader");
        piece.Solid("Cube", new Vector3(0, 0.12f, 0) * size, new Vector3(1.3f, 0.24f, 4.3f) * size, paints.Case);
        piece.Solid("Cube", new Vector3(0, 0.25f, 0) * size, new Vector3(0.22f, 0.04f, 3.7f) * size, paints.Ink);
        var play = piece.Part("Play", default);
        var light = play.Part("Light", new Vector3(0, 0.28f, -reach) * size);
        light.Solid("Cube", new Vector3(0, 0, reach) * size, new Vector3(0.3f, 0.06f, 2 * reach) * size, paints.Fire);
        light.Transform.LocalScale = new(1, 1, 0.01f);
        var knob = play.Part("Knob", new Vector3(0, 0.5f, -reach) * size);
        knob.Solid("Cube", default, new Vector3(1.1f, 0.5f, 0.8f) * size, paints.Metal);
        knob.Solid("Cube", new Vector3(0, 0.26f, 0) * size, new Vector3(1.12f, 0.04f, 0.14f) * size, paints.Face);
        play.Waits(0.5f, ("Knob", "LocalPosition.Z", [(0, -reach * size), (0.12f, 1.1f * reach * size), (0.24f, 0.94f * reach * size), (0.34f, reach * size)]),
            ("Light", "LocalScale.Z", [(0, 0.01f), (0.12f, 1), (0.5f, 1)]));
        return piece;
    }

    /// <summary>Builds a gauge whose needle jumps at a tap and falls back like the level of a sound.</summary>
    public static SceneObject Gauge(float size, AmplifierPaints paints, float tilt = 20)
    {
        var piece = new SceneObject("Gauge");
        var box = piece.Part("Box", new Vector3(0, 1.1f, 0) * size, new(tilt, 0, 0));
        box.Solid("Cube", new Vector3(0, 0, 0.2f) * size, new Vector3(3, 2.1f, 0.6f) * size, paints.Case);
        box.Solid("Cube", new Vector3(0, 0.1f, -0.12f) * size, new Vector3(2.7f, 1.7f, 0.04f) * size, paints.Face);
        const int marks = 9;
        for (var i = 0; i < marks; i++)
        {
            var angle = 48 - 96f * i / (marks - 1);
            box.Part("Mark", new Vector3(0, -0.85f, -0.16f) * size, new(0, 0, angle))
                .Solid("Cube", new Vector3(0, 1.52f, 0) * size, new Vector3(0.09f, i % 4 == 0 ? 0.3f : 0.18f, 0.02f) * size, i > 5 ? paints.Alarm : paints.Ink);
        }

        box.Solid("Cylinder 10", new Vector3(0, -0.78f, -0.2f) * size, new Vector3(0.5f, 0.1f, 0.5f) * size, paints.Case, new(90, 0, 0));
        var play = box.Part("Play", new Vector3(0, -0.85f, -0.19f) * size);
        play.Part("Needle", default, new(0, 0, 48)).Solid("Cube", new Vector3(0, 0.75f, 0) * size, new Vector3(0.08f, 1.5f, 0.02f) * size, paints.Alarm);
        play.Waits(0.8f, ("Needle", "LocalEulerAngles.Z", [(0, 48), (0.07f, -40), (0.16f, -26), (0.8f, 48)]));
        return piece;
    }

    /// <summary>Builds a reel of tape that a tap turns by a third of a turn.</summary>
    public static SceneObject Reel(float size, AmplifierPaints paints, float tilt = 24)
    {
        var piece = new SceneObject("Reel");
        var play = piece.Part("Tilt", new(0, size, 0), new(tilt, 0, 0)).Part("Play", default);
        Works.AddReel(play.Part("Reel", default), size, paints.Ink, paints.Metal);
        play.Waits(0.7f, ("Reel", "LocalEulerAngles.Z", [(0, 0), (0.45f, -130), (0.7f, -120)]));
        return piece;
    }

    /// <summary>Builds a transformer: a core with wire around it.</summary>
    public static SceneObject Transformer(float size, AmplifierPaints paints)
    {
        var piece = new SceneObject("Transformer");
        piece.Solid("Cube", new Vector3(0, 0.9f, 0) * size, new Vector3(2.2f, 1.8f, 1.3f) * size, paints.Case);
        piece.Solid("Cube", new Vector3(0, 0.9f, 0) * size, new Vector3(1.3f, 1.3f, 2) * size, paints.Metal);
        return piece;
    }

    /// <summary>Builds a condenser, a cylinder with a coloured band.</summary>
    public static SceneObject Condenser(float size, Material can, Material band)
    {
        var piece = new SceneObject("Condenser");
        piece.Solid("Cylinder 10", new Vector3(0, 1.1f, 0) * size, new Vector3(1, 2.2f, 1) * size, can);
        piece.Solid("Cylinder 10", new Vector3(0, 1.75f, 0) * size, new Vector3(1.04f, 0.3f, 1.04f) * size, band);
        return piece;
    }

    private static void AddBulb(SceneObject part, float size, Material glass, Material plate)
    {
        part.Solid("Turned 0,0.55 0.5,0.55 0.58,0.75 0.6,1.2 0.6,1.9 0.5,2.3 0.3,2.55 0,2.64", default, new(size), glass);
        // The plate lies on the front of the glass, where the player sees it.
        part.Solid("Hull 0,0 0.02,0.5 0.1,0 0.17,0.62 0.2,0 0.17,0.62", new Vector3(0, 1.45f, -0.68f) * size, new(size), plate);
    }
}
