using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A sword that sticks in the ground, with a hat on its hilt and a red sash in the wind. About ten units high.</summary>
internal static class Grave
{
    /// <param name="nods">Time in seconds at which the wind moves the hat.</param>
    public static SceneObject Build(double nods, float beat, SamuraiPaints paints)
    {
        const float top = 6.6f;
        var piece = new SceneObject("Grave");
        piece.Cut(0, paints.Figure, Cutout.Loop(new(-3.4f, -0.3f), new(-2, 0.15f), new(-0.6f, 0.7f), new(0.5f, 0.75f), new(1.8f, 0.2f), new(3.6f, -0.3f)));
        var lean = piece.Part("Leans", default, new(0, 0, 5));
        var sword = lean.Part("Sword", new(0, top, 0), new(0, 0, -90));
        sword.Transform.LocalScale = new(1, 1.7f, 1);
        sword.AddBlade(top + 0.5f, paints.Steel, paints.Figure, paints.Cord);
        lean.Part("Sash", new(0.1f, top + 0.3f, 0)).Sways(0, beat, -1, new(0, 0, 6))
            .Cut(9, paints.Cord, Cutout.Line(new(0, 0, 0.3f), new(-1.2f, -0.5f, 0.44f), new(-2.4f, -0.1f, 0.4f), new(-3.8f, -0.7f, 0.42f),
                new(-5, -0.4f, 0.05f)));
        var hat = lean.Part("Hat", new(0, top + 1.1f, 0), new(0, 0, -13)).Sways(nods, beat, 4, new(0, 0, 9)).Sized(1.1f);
        Wanderer.AddHat(hat, 10, paints);
        return piece;
    }
}
