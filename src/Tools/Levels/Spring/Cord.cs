using System.Numerics;

namespace Segno.Tools;

/// <summary>A thick cord of hair with round ends, as in a mop. It bends towards the point `Bend`.</summary>
internal readonly record struct Cord(Vector2 Root, Vector2 Bend, Vector2 Tip, float Width)
{
    /// <summary>Returns a cord that hangs down, or in another direction.</summary>
    public static Cord Hanging(Vector2 root, Vector2 way, float width) => new(root, root + 0.5f * way, root + way, width);

    public string Outline()
    {
        const int steps = 20;
        var (root, bend, tip, width) = this;
        var length = Vector2.Distance(root, bend) + Vector2.Distance(bend, tip);
        return Outlines.Thin(Ink.Stroke([.. Enumerable.Range(0, steps + 1).Select(i =>
        {
            // The steps are short at both ends, which are round.
            var share = (1 - MathF.Cos(MathF.PI * i / steps)) / 2;
            var place = Vector2.Lerp(Vector2.Lerp(root, bend, share), Vector2.Lerp(bend, tip, share), share);
            var inside = 1 - Math.Clamp(2 * MathF.Min(share, 1 - share) * length / width, 0, 1);
            return new Vector3(place, width * MathF.Max(MathF.Sqrt(1 - inside * inside), 0.02f));
        })]));
    }
}
