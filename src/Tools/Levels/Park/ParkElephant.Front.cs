using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// Linocuts of the elephant from the front.
internal sealed partial class ParkElephant
{
    /// <summary>Draws the standing elephant from the front. His body goes on to the right. The origin is between his eyes.</summary>
    public void AddStanding(SceneObject part, ParkMood mood, Vector3[] trunk, Vector2 look = default, float ears = 0)
    {
        DrawRimmed(part, 0, ElephantFront.Body);
        part.DrawAll(2, paints.White, from leg in new[] { -4.9f, 5, 15.2f } from toe in new[] { -1.15f, 0, 1.15f }
            select Nail(new(leg + toe, -ElephantFront.Tall), 0.95f, Vector2.UnitY));
        part.Carve(2, paints.Cut, 4, 0.5f, [new(7.4f, 2.3f), new(10, 2.6f), new(13.4f, 1.6f)], [new(7.6f, 0.6f), new(9.8f, 0.6f), new(12.4f, 0)]);
        AddFace(part.Part("Face", new(0, 0, -0.1f)), mood, trunk, look, ears);
    }

    /// <summary>Draws his head from the front, 12 units wide. The origin is between his eyes.</summary>
    /// <param name="trunk">The joints of the trunk behind the first one.</param>
    /// <param name="ears">The angle in degrees by which his ears are lifted.</param>
    public void AddFace(SceneObject part, ParkMood mood, Vector3[] trunk, Vector2 look = default, float ears = 0)
    {
        foreach (var side in Pages.Sides)
        {
            var ear = part.Part("Ear", new(1.9f * side, 0.8f, 0), new(0, 0, ears * side));
            ear.Transform.LocalScale = new(side, 1, 1);
            AddFrontEar(ear);
        }

        DrawRimmed(part, 6, ElephantFront.Head);
        // A raised trunk lies before his forehead.
        var isRaised = trunk[0].Y > 0;
        if (!isRaised)
            part.Carve(8, paints.Cut, 2, Cut, [new(-1.1f, 2.9f), new(0, 2.6f), new(1.1f, 2.9f)], [new(-0.8f, 1.9f), new(0, 1.6f), new(0.8f, 1.9f)]);
        AddTrunk(part, isRaised ? 8 : 6, 9, [new(0, -0.6f, 2.5f), .. trunk], hasRings: false);
        foreach (var side in Pages.Sides)
            AddEye(part.Part("Eye", isRaised ? new(1.8f * side, 0.9f, 0) : new(1.45f * side, 0.4f, 0)), side, isRaised ? 0.7f : 0.8f, mood, look);
    }

    /// <summary>Draws only his eyes in dark gaps, for a place that hides the rest of him. The origin is between them.</summary>
    public void AddEyes(SceneObject part, ParkMood mood, Vector2 look = default)
    {
        foreach (var side in Pages.Sides)
        {
            var gap = part.Part("Gap", new(1.75f * side, 0, 0));
            gap.Draw(7, paints.Hide, Oval(0, 0.1f, 2.6f, 2.5f));
            AddEye(gap, side, 0.8f, mood, look);
        }
    }

    private void AddEye(SceneObject part, int side, float size, ParkMood mood, Vector2 look) => eye.Add(part.Sized(-size * side),
        mood is not ParkMood.Peeking ? mood : side > 0 ? ParkMood.Curious : ParkMood.Hidden, look with { X = -side * look.X });

    // Draws the ear on the right side of the viewer. The origin is where it grows from the head.
    private void AddFrontEar(SceneObject ear)
    {
        DrawRimmed(ear, 3, ElephantFront.Ear);
        ear.Draw(5, paints.Cut, ElephantFront.EarFolds);
    }
}
