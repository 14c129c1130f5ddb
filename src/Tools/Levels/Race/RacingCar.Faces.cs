using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Arcs;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The racing car from the front. Its air intake is its mouth.
internal sealed partial class RacingCar
{
    /// <summary>Draws the wheels of the car from the front. They are 27 units apart. Add a face to them.</summary>
    public void AddWheels(SceneObject piece)
    {
        Stencil stencil = new(piece, ground);
        // The axles, and the tyres. Only a wide window shows the rear ones.
        piece.Draw(0, paints.Black, Box(-13, 13, 3.6f, 4.6f));
        piece.Draw(1, paints.Black, Box(-6, 6, 0.2f, 1));
        foreach (var side in Pages.Sides)
        {
            AddTyre(stencil, 1, 11 * side, 4.4f, -5, 8);
            AddTyre(stencil, 3, 5.9f * side, 3.6f, -7.5f, 4);
        }
    }

    /// <summary>Draws the face of the car with its mouth full of teeth. It is 10 units high.</summary>
    public void AddFace(SceneObject piece)
    {
        AddHead(piece);
        Stencil stencil = new(piece, ground);
        stencil.Paint(8, paints.Black, Closed(Closed(new(0, 4), new(2, 4), new(3.35f, 3.5f), new(3.3f, 1.9f), new(2.1f, 0.1f), new(0, -0.5f), new(-2.1f, 0.1f),
            new(-3.3f, 1.9f), new(-3.35f, 3.5f), new(-2, 4))));
        foreach (var x in new[] { -2.4f, -1.2f, 0, 1.2f, 2.4f })
        {
            const float half = 0.6f;
            var (upper, lower) = (3.96f - 0.05f * x * x, 0.22f * x * x - 0.46f);
            stencil.Paint(9, paints.White, new(x - half, upper), new(x + half, upper), new(x, 2.1f));
            if (MathF.Abs(x) < 2) stencil.Paint(9, paints.White, new(x - half, lower), new(x + half, lower), new(x, 1.4f));
        }
    }

    /// <summary>Draws the face of the car with something round in its mouth, which it cannot close.</summary>
    /// <returns>The middle of the mouth. There is space for a disc with a radius of 2.4 units.</returns>
    public SceneObject AddFullFace(SceneObject piece)
    {
        const int teeth = 14;
        const float radius = 3.5f;
        var middle = new Vector2(0, 0.9f);
        AddHead(piece, static point => point with { Y = point.Y < 4 ? 4 + 1.35f * (point.Y - 4) : point.Y });
        piece.Draw(8, paints.Black, Disc(middle, radius));
        var mouth = piece.Part("Mouth", new(middle, 0));
        mouth.DrawAll(9, paints.White, Enumerable.Range(0, teeth).Select(static i => (i + 0.5f) * 360 / teeth).Select(static angle =>
            Ink.Shape(Around(angle - 11.5f, radius), Around(angle + 11.5f, radius), Around(angle, 2.3f))));
        return mouth.Part("Full", new(0, 0, -0.5f));
    }

    /// <summary>Draws the face of the car with its lips closed.</summary>
    public void AddShutFace(SceneObject piece)
    {
        AddHead(piece);
        piece.AddLimb(8, paints.Black, new(-3.1f, 0.7f, 0.5f), new(-1.8f, 1.6f, 0.6f), new(0, 1.9f, 0.6f), new(1.8f, 1.6f, 0.6f), new(3.1f, 0.7f, 0.5f));
    }

    // Draws the head without its mouth.
    private void AddHead(SceneObject piece, Func<Vector2, Vector2>? bend = null)
    {
        Stencil stencil = new(piece, ground, bend);
        stencil.Paint(6, paints.Red, Closed(Closed(new(0, 8.5f), new(2.4f, 7.7f), new(3.9f, 5.4f), new(4.3f, 2.6f), new(3.4f, 0), new(1.8f, -1.2f),
            new(0, -1.5f), new(-1.8f, -1.2f), new(-3.4f, 0), new(-4.3f, 2.6f), new(-3.9f, 5.4f), new(-2.4f, 7.7f))));
        // The gills.
        stencil.Cut(7, 0.62f, new(-3.4f, 4.5f, 1.2f), new(-2.9f, 6.1f, 1.3f), new(-1.9f, 7.5f, 1));
        stencil.Cut(7, 0.62f, new(1.9f, 7.5f, 1), new(2.9f, 6.1f, 1.3f), new(3.4f, 4.5f, 1.2f));
        AddDisc(piece.Part("Number", new(0, 6.1f, 0)), 7, 1.6f);
    }

    // Draws a tyre from the front. The ground shows through the grooves of its tread.
    private void AddTyre(Stencil stencil, int layer, float x, float width, float bottom, float top)
    {
        stencil.Paint(layer, paints.Black, Rounded(new(x - width / 2, bottom), new(x + width / 2, top), 0.6f));
        stencil.CutArrows(layer + 1, 1.7f, new(x, top + 0.4f, width), new(x, bottom + 2, width));
    }
}
