using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Drawings of the things that the elephant hides behind. All are yellow.</summary>
internal sealed class HidingPlaces(ParkPaints paints)
{
    // The things are in front of his head.
    private const int Layer = 14;

    // The middles of the bulges of a treetop, and their diameters.
    private static readonly Vector3[] Bulges = [new(-3, 0.2f, 3.8f), new(3, 0.2f, 3.8f), new(-1.5f, 1.6f, 4.2f), new(1.6f, 1.7f, 4.2f), new(0, -0.2f, 4.8f)];

    // The middles of the holes of the cheese, and their diameters.
    private static readonly Vector3[] Holes =
    [
        new(-4, 0, 1.5f), new(4.4f, -2.6f, 1.8f), new(3.8f, 0.6f, 0.9f), new(-4.2f, -5.4f, 1.2f), new(4.4f, -7.6f, 1.3f), new(-9, 2.6f, 2.6f), new(-13, -3, 2),
        new(-8.4f, -6, 2.4f), new(9, -3, 2.8f), new(13, 2.4f, 1.8f), new(14.4f, -5.6f, 2.2f), new(-15, 4, 1.4f),
    ];

    /// <summary>Draws a tree without leaves. The origin is at the foot of its trunk.</summary>
    public void AddBareTree(SceneObject part, float height) => part.DrawAll(Layer, paints.Cover,
    [
        .. Limb(new(0, 0, 1.1f), new(0.1f, height / 2, 0.7f), new(0, height, 0.5f)),
        .. new Vector3[] { new(-2, 1.8f, 0.55f), new(2.2f, 1.4f, 0.62f), new(0.2f, 1.4f, 0.96f) }
            .SelectMany(branch => Branch(new(0, branch.Z * height), new(branch.X, branch.Y))),
    ]);

    private static string[] Branch(Vector2 from, Vector2 by) =>
        Limb(new(from, 0.5f), new(from + by * new Vector2(0.6f, 0.3f), 0.4f), new(from + by, 0.14f));

    /// <summary>Draws the treetop around the origin, 10 units wide.</summary>
    public void AddLeaves(SceneObject part, bool hasMarks = true)
    {
        part.DrawAll(Layer + 1, paints.Cover, Bulges.Select(static bulge => Oval(bulge.X, bulge.Y, bulge.Z * 1.1f, bulge.Z)));
        if (!hasMarks) return;
        Vector2[] marks = [new(-3.4f, 0.6f), new(-1, 2.2f), new(1.6f, 2.4f), new(3.4f, 0.5f), new(0, 0)];
        part.DrawAll(Layer + 2, paints.Hide, marks.Select(static mark =>
            Ink.Stroke(Curve(new(mark.X - 0.7f, mark.Y, 0.04f), new(mark.X, mark.Y + 0.4f, 0.3f), new(mark.X + 0.7f, mark.Y, 0.04f)))));
    }

    /// <summary>Draws a fallen leaf around the origin.</summary>
    public void AddLeaf(SceneObject part) =>
        part.Draw(Layer + 1, paints.Cover, Ink.Stroke(Curve(new(-0.8f, 0, 0.04f), new(0, 0.2f, 0.7f), new(0.8f, 0, 0.04f))));

    /// <summary>Draws a street lamp. The origin is at its foot.</summary>
    public void AddLamp(SceneObject part, float height, float width = 0.7f)
    {
        part.Draw(Layer, paints.Cover, Box(-width / 2, width / 2, 0, height));
        part.Draw(Layer, paints.Cover, Box(-1.5f * width, 1.5f * width, -0.1f, 0.7f * width));
        var lantern = part.Part("Lantern", new(0, height, 0));
        lantern.Draw(Layer, paints.Cover, new(-0.7f, 0), new(0.7f, 0), new(1.1f, 1.8f), new(-1.1f, 1.8f));
        lantern.Draw(Layer, paints.Hide, new(-1.4f, 1.8f), new(1.4f, 1.8f), new(0.3f, 2.6f), new(-0.3f, 2.6f));
    }

    /// <summary>Draws a flower around the origin.</summary>
    /// <param name="foot">The lower end of its stem.</param>
    public void AddFlower(SceneObject part, float radius, Vector2 foot)
    {
        const int petals = 13;
        part.DrawAll(Layer, paints.Cover, Limb(new(0, 0, 0.4f), new(0.5f * foot.X + 0.3f, 0.5f * foot.Y, 0.4f), new(foot, 0.4f)));
        part.DrawAll(Layer + 1, paints.Cover, Enumerable.Range(0, petals).Select(petal => Ink.Stroke(Curve(
            Joint(petal, 0.3f, 0.2f), Joint(petal, 0.7f, 0.52f), Joint(petal, 1, 0.04f)))));
        part.Draw(Layer + 2, paints.Hide, Disc(default, 0.42f * radius));

        Vector3 Joint(int petal, float away, float width) => Around(360f * petal / petals, away * radius) with { Z = width * radius };
    }

    /// <summary>Draws a cheese that fills the page below the height `top`.</summary>
    /// <param name="bite">The depth of the bites in its upper edge, which is lower on the left side.</param>
    public void AddCheese(SceneObject part, float top, float bite)
    {
        const int steps = 12;
        const float half = 20, width = 2.9f, middle = 6;
        part.Draw(Layer, paints.Cover, [.. Enumerable.Range(0, (int)(2 * half / width * steps) + 1).Select(i =>
        {
            var (x, share) = (i * width / steps - half, 2f * (i % steps) / steps - 1);
            return new Vector2(x, top + bite * (Math.Clamp(x / middle, -1, 1) + share * share));
        }), new(half, -12), new(-half, -12)]);
    }

    /// <summary>Draws the holes of the cheese below the height `top`.</summary>
    public void AddHoles(SceneObject part, float top) => part.DrawAll(Layer + 1, paints.Hide,
        Holes.Where(hole => hole.Y + hole.Z / 2 < top).Select(static hole => Oval(hole.X, hole.Y, hole.Z, 0.86f * hole.Z)));

    /// <summary>Draws one more hole of the cheese.</summary>
    public void AddHole(SceneObject part, Vector2 middle, float size) => part.Draw(Layer + 2, paints.Hide, Disc(middle, size / 2));
}
