using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A tiny man in a straw hat who calls through a horn. His feet are at the origin, and he looks to the right.</summary>
internal static class Caller
{
    private const string Coat = "-0.42,0 0.42,0 0.26,1.15 -0.26,1.15";
    private const string Horn = "0.1,1.32 1.3,1.66 1.5,0.96 0.1,1.14";
    private const string Hat = "-0.62,1.62 0.62,1.62 0.62,1.76 0.36,1.76 0.36,2.08 -0.36,2.08 -0.36,1.76 -0.62,1.76";
    private const string Hull = "-1.5,0.3 1.7,0.3 1.1,-0.5 -0.95,-0.5";

    /// <param name="size">The size relative to a man of about two units.</param>
    /// <param name="boat">The colour of his boat; null if he stands on something else.</param>
    public static void Draw(SceneObject place, float size, Material ink, Material? boat = null)
    {
        var man = place.Part("Caller", default);
        man.Transform.LocalScale = new(size, Math.Abs(size), 1);
        man.Draw(0, ink, Coat);
        man.Draw(0, ink, Oval(0, 1.38f, 0.6f, 0.6f));
        man.Draw(1, ink, Horn);
        man.Draw(2, ink, Hat);
        if (boat != null) man.Draw(2, boat, Hull);
    }
}
