using System.Numerics;

namespace Segno.Tools;

/// <summary>A thick cord of hair with round ends, as in a mop. It bends towards the point `Bend`.</summary>
internal readonly record struct Cord(Vector2 Root, Vector2 Bend, Vector2 Tip, float Width)
{
    // The number of steps of an outline in each round end.
    private const int EndSteps = 7;

    // The number of steps between both ends. A straight cord needs only one.
    private int MiddleSteps => Vector2.Distance(Bend, (Root + Tip) / 2) < 0.01f ? 1 : 18;

    /// <summary>Returns a cord that hangs down, or in another direction.</summary>
    public static Cord Hanging(Vector2 root, Vector2 way, float width) => new(root, root + 0.5f * way, root + way, width);

    public string Outline()
    {
        var (root, bend, tip, width) = this;
        // The share of the length that a round end covers.
        var end = width / 2 / (Vector2.Distance(root, bend) + Vector2.Distance(bend, tip));
        var steps = new List<(float Share, float Width)>();
        for (var i = 0; i < EndSteps; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 * (i + 0.15f) / EndSteps);
            steps.Add((end * (1 - cos), sin));
        }

        (float, float)[] otherEnd = [.. steps.Select(static step => (1 - step.Share, step.Width)).Reverse()];
        for (var i = 0; i <= MiddleSteps; i++) steps.Add((float.Lerp(end, 1 - end, (float)i / MiddleSteps), 1));
        steps.AddRange(otherEnd);
        return Ink.Stroke([.. steps.Select(step => new Vector3(
            Vector2.Lerp(Vector2.Lerp(root, bend, step.Share), Vector2.Lerp(bend, tip, step.Share), step.Share), width * step.Width))]);
    }
}
