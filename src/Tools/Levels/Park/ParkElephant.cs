using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat drawings of the elephant. He is one solid shape with few cuts. Only his eyes, his tusks and his toenails are white.</summary>
internal sealed class ParkElephant(ParkPaints paints)
{
    // The width of the cuts.
    private const float Cut = 0.2f;

    /// <summary>The outlines of his body, his legs and his head from the right side. The floor is at height 0.</summary>
    public static readonly string[] Side =
    [
        Blob(1, (-5.1f, 1.6f), (-6, 5), (-4.9f, 8.6f), (-1.2f, 10.4f), (2.6f, 9.4f), (4.6f, 6), (4.1f, 1.6f), (0, 0.7f)),
        "-5.1,0 -1.9,0 -2,4 -5,4", "0.9,0 4.1,0 4,4 1,4", Oval(4.6f, 7, 5, 5.2f),
    ];

    /// <summary>The outline of his ear around its middle.</summary>
    public static readonly Vector2[] Ear =
        Closed(new(-1.4f, 2.1f), new(0.6f, 2.2f), new(1.5f, 0.6f), new(1, -1.9f), new(-0.1f, -3.3f), new(-1.9f, -1.9f), new(-2.4f, 0.4f));

    /// <summary>The joints of a trunk that hangs down, and of one that points up, for <see cref="AddSide"/>.</summary>
    public static readonly Vector3[] Sad = [new(8, 5.4f, 2.1f), new(8.4f, 3, 1.6f), new(8.2f, 1, 1.2f)],
        Glad = [new(8, 6, 2.1f), new(9.4f, 7, 1.7f), new(9.4f, 9.4f, 1.2f)];

    /// <summary>Draws the elephant from his right side, about 10 units high. The origin is on the floor below his belly.</summary>
    /// <param name="trunk">The joints of the trunk behind the first one. The z value of a joint is the width there.</param>
    /// <param name="tail">The joints of the tail behind the first one. By default, it hangs down.</param>
    public void AddSide(SceneObject part, Vector3[] trunk, Vector3[]? tail = null)
    {
        AddTail(part, [new(-5.4f, 6.4f, 0.5f), .. tail ?? [new(-6.7f, 5.2f, 0.34f), new(-6.8f, 3.6f, 0.3f)]]);
        foreach (var outline in Side) part.Draw(2, paints.Hide, outline);
        foreach (var (x, y) in new[] { (-6f, 5.4f), (-5.9f, 4.4f), (-5.6f, 3.4f) }) AddFold(part, 3, new(0.85f * x, y, 0), new(0.17f * x, 0.2f, 0));
        foreach (var x in new[] { -4.4f, -3.5f, -2.6f, 1.6f, 2.5f, 3.4f }) part.Draw(3, paints.White, Nail(x, 0.76f));
        AddTrunk(part, 2, [new(5.6f, 6.6f, 2.8f), .. trunk]);
        var ear = part.Part("Ear", new(2.7f, 7, 0));
        ear.Draw(3, paints.Paper, Widened(Ear, Cut));
        ear.Draw(4, paints.Hide, Ear);
        part.Draw(5, paints.White, Oval(5.5f, 7.7f, 0.46f, 0.46f));
        part.Draw(5, paints.White, Ink.Stroke(Curve(new(5.3f, 6.1f, 0.04f), new(5.6f, 5.4f, 0.54f), new(6.5f, 4.3f, 0.46f), new(8, 3.7f, 0.04f))));
    }

    // Draws a thin tail with a tuft at its end.
    private void AddTail(SceneObject part, Vector3[] joints)
    {
        part.AddLimb(2, paints.Hide, joints);
        var (end, way) = (joints[^1], Vector3.Normalize(joints[^1] - joints[^2]));
        part.AddLimb(2, paints.Hide, end with { Z = 0.3f }, end + way with { Z = 0.9f }, end + 1.6f * way with { Z = 0.1f });
    }

    /// <summary>Draws a trunk with its folds.</summary>
    public void AddTrunk(SceneObject part, int layer, Vector3[] joints, int folds = 5)
    {
        part.AddLimb(layer, paints.Hide, joints);
        var spine = Curve(joints);
        for (var i = 1; i <= folds; i++)
        {
            var at = spine.Length * (i + 3) / (folds + 4);
            var way = Vector3.Normalize((spine[at + 1] - spine[at - 1]) with { Z = 0 });
            AddFold(part, layer + 1, spine[at] with { Z = 0 }, new Vector3(-way.Y, way.X, 0) * spine[at].Z / 2);
        }
    }

    // Draws a short cut from the edge of a shape to `place`.
    private void AddFold(SceneObject part, int layer, Vector3 place, Vector3 edge) =>
        part.Draw(layer, paints.Paper, Ink.Stroke(place + edge with { Z = Cut }, place with { Z = 0.01f }));

    // Draws a long cut between his head and an ear.
    private void AddCut(SceneObject part, params Vector3[] joints) => part.Draw(3, paints.Paper, Ink.Stroke(Curve(joints)));

    // Returns the outline of a toenail, which is a half disc on the floor.
    private static string Nail(float x, float width) => Ink.Shape(Enumerable.Range(0, 13).Select(static i => MathF.SinCos(MathF.PI * i / 12))
        .Select(at => new Vector2(x + width / 2 * at.Cos, 0.6f * width * at.Sin)));

    /// <summary>Draws a giant foot, 8 units wide. The origin is in the middle of its sole.</summary>
    public void AddFoot(SceneObject part)
    {
        part.Draw(2, paints.Hide, Blob(1, (-4, 0), (-4.2f, 1.6f), (-3.5f, 4), (-3.4f, 12), (-3.4f, 24), (3.4f, 24), (3.4f, 12), (3.5f, 4),
            (4.2f, 1.6f), (4, 0), (0, -0.1f)));
        foreach (var x in new[] { -2.5f, 0, 2.5f }) part.Draw(3, paints.White, Nail(x, 2.1f));
        foreach (var (x, y) in new[] { (-3.5f, 4f), (3.4f, 5), (-3.4f, 6), (3.4f, 7.4f) }) AddFold(part, 3, new(0.4f * x, y - 0.2f, 0), new(0.6f * x, 0.2f, 0));
    }

    /// <summary>Draws the sitting elephant from behind, 12 units high and wide. The origin is on the floor below him.</summary>
    public void AddBack(SceneObject part)
    {
        foreach (var side in Pages.Sides)
            part.Draw(2, paints.Hide, Blob(side, (0.8f, 10.4f), (2.4f, 12), (4.8f, 12), (5.6f, 9.8f), (4.4f, 7.2f), (1.6f, 7.6f)));
        part.Draw(2, paints.Hide, Oval(0, 10, 4.4f, 5));
        part.Draw(2, paints.Hide, Blob(1, (-4.8f, 0), (-6.1f, 2.4f), (-5.1f, 5.8f), (-2.8f, 8.6f), (0, 9.6f), (2.8f, 8.6f),
            (5.1f, 5.8f), (6.1f, 2.4f), (4.8f, 0), (0, -0.2f)));
        foreach (var side in Pages.Sides)
            AddCut(part, new(side, 8.2f, 0.02f), new(2 * side, 8.9f, Cut), new(2.3f * side, 10.4f, Cut), new(1.6f * side, 12, 0.02f));
        foreach (var (x, y) in new[] { (5.6f, 4.8f), (-5.9f, 3.9f), (6, 3.6f), (-6.1f, 2.7f), (6.1f, 2.4f) })
            AddFold(part, 3, new(0.8f * x, y - 0.3f, 0), new(0.22f * x, 0.3f, 0));
    }

    /// <summary>Draws two legs below the elephant from behind. He stands on one, and its knee touches the foot of the other one.</summary>
    public void AddDancingLegs(SceneObject part)
    {
        part.Draw(2, paints.Hide, new(-4.6f, 2), new(-3.4f, -10), new(0.4f, -10), new(1, 2));
        part.AddLimb(2, paints.Hide, new(3, 1.6f, 4), new(5, -1.4f, 2.8f), new(4.4f, -3.6f, 2.5f), new(1.4f, -5, 2.3f));
    }

    /// <summary>Draws the elephant from below, so that he fills the page with his soles.</summary>
    public void AddSoles(SceneObject part)
    {
        part.Draw(2, paints.Hide, Oval(0, 0, 34, 23));
        foreach (var (x, y) in new[] { (-3f, 5f), (3, 5), (-3, -5), (3, -5) })
        {
            var sole = part.Part("Sole", new(x, y, 0));
            sole.Draw(3, paints.Paper, Oval(0, 0, 5.4f, 5.8f));
            sole.Draw(4, paints.Hide, Oval(0, 0, 5, 5.4f));
            foreach (var nail in new[] { -1.4f, 0, 1.4f }) sole.Draw(5, paints.White, Oval(nail, 2.3f - 0.25f * nail * nail, 1.1f, 0.8f));
        }
    }

    /// <summary>Draws the elephant from the front, 11 units wide. The origin is between his eyes.</summary>
    /// <param name="trunk">The joints of the trunk behind the first one.</param>
    /// <param name="folds">The number of folds on the trunk.</param>
    public void AddFace(SceneObject part, Vector3[] trunk, int folds = 5)
    {
        foreach (var side in Pages.Sides)
        {
            part.Draw(2, paints.Hide, Blob(side, (1.6f, 2.4f), (3.6f, 3.8f), (5.6f, 3), (6, 0), (4.8f, -3), (3, -3.6f), (1.6f, -1.6f)));
            AddCut(part, new(1.5f * side, 3, 0.02f), new(2.5f * side, 1.4f, Cut), new(2.5f * side, -0.8f, Cut), new(1.8f * side, -2.8f, 0.02f));
        }

        part.Draw(2, paints.Hide, Blob(1, (-2.4f, 0.6f), (-1.8f, 3), (0, 3.8f), (1.8f, 3), (2.4f, 0.6f), (1.9f, -2), (0, -3), (-1.9f, -2)));
        AddTrunk(part, 4, [new(0, -0.6f, 2.6f), .. trunk], folds);
        foreach (var side in Pages.Sides)
        {
            part.Draw(5, paints.White, Oval(1.4f * side, 0.4f, 0.42f, 0.42f));
            part.Draw(6, paints.White, Ink.Stroke(Curve(
                new(1.5f * side, -1, 0.04f), new(1.5f * side, -2.3f, 0.7f), new(2 * side, -3.4f, 0.5f), new(3 * side, -4, 0.04f))));
        }
    }
}
