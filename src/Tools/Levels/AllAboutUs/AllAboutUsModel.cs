using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A valve and a gauge on a wooden foot. The glow of the valve pulses.</summary>
internal static class AllAboutUsModel
{
    public static void Build(MenuModel model)
    {
        var paints = new AmplifierPaints(model.Paint("#2C1812"), model.Paint("#D8823A"), model.Paint("#7A4A2C"),
            model.Paint("#FF9A2E", Shaders.Unlit), model.Paint("#FFF2C0", Shaders.Unlit), model.Paint("#FFE9B8", Shaders.Unlit),
            model.Paint("#2C1812"), model.Paint("#F0442C", Shaders.Unlit), model.Paint("#FFFFFF", Shaders.ParticleAdditive));
        model.Add("Cylinder 40", "#8A4A24", new(0, -0.3f, 0), new(5.8f, 0.6f, 5.8f));
        model.Add("Cylinder 40", "#5A2C16", new(0, -0.75f, 0), new(5.3f, 0.34f, 5.3f));
        model.AddWay("#F0A850", new(-2.2f, 0.02f, -1.5f), new(-0.1f, 0.02f, -1.5f), new(-0.1f, 0.02f, -0.6f), new(2.3f, 0.02f, -0.6f));

        var valve = Stand(Amplifier.Valve(1.5f, paints, isWarm: true), new(-0.5f, 0, 0.9f));
        var fire = valve.Child("Play")!;
        fire.AddSwells(1.1f);
        model.Follow(fire);
        var dial = Stand(Amplifier.Gauge(0.52f, paints), new(1.5f, 0, 0.9f));
        dial.Find<Animator>()!.RemoveNow();

        SceneObject Stand(SceneObject piece, Vector3 place)
        {
            model.Parts.Take(piece);
            // Turns the front towards the viewer.
            (piece.Transform.LocalPosition, piece.Transform.LocalEulerAngles) = (place, new(0, -45, 0));
            return piece;
        }
    }
}
