using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A sword that points to the right, with its edge up. Its steel shows the texture of the `Mirror` material.</summary>
internal static class Katana
{
    private const float Length = 10, Height = 2.1f, Hilt = 4;

    // The share of the height of the mirrored image that the steel shows.
    private const float Seen = 0.44f;

    // Width of the blade, relative to the height of the whole curve (`Broad`), and where its tip begins, relative to its length (`Tip`).
    private const float Broad = 0.5f, Tip = 0.93f;

    public static SceneObject Build(SamuraiPaints paints)
    {
        const float left = 2.8f - Length, low = -Height / 2, middle = low + Height * (1 - Broad / 2);
        var piece = new SceneObject("Katana");
        var steel = Outline(static _ => 0);
        piece.Board(steel, new(left - 0.05f, low - 0.04f, 0.04f), Length + 0.12f, Height + 0.08f, 0.001f, paints.Hilt);
        // The coordinates of the outline, from 0 to 1, also serve as texture coordinates of the mirrored image.
        const float first = (1 - Seen) / 2;
        piece.Board(Outline(static _ => 0, first, Seen), new(left, low - first / Seen * Height, 0), Length, Height / Seen, 0.001f, paints.Mirror);
        // The pale strip along the edge, whose border is wavy from hardening the steel.
        piece.Board(Outline(static along => 0.35f + 0.025f * MathF.Sin(along * 44) + 0.02f * MathF.Sin(along * 19)),
            new(left, low, -0.02f), Length, Height, 0.001f, paints.Steel);

        piece.Solid("Cylinder 24", new(left, middle, -0.03f), new(0.3f, 0.02f, 1.9f), paints.Hilt, new(-90, 0, 0));
        piece.Solid("Cube", new(left - Hilt / 2, middle + 0.1f, 0), new(Hilt, 0.8f, 0.02f), paints.Hilt, new(0, 0, -4));
        for (var i = 0; i < 7; i++)
            piece.Solid("Cube", new(left - 0.6f - 0.5f * i, middle + 0.04f * i, -0.02f), new(0.24f, 0.24f, 0.02f), paints.Cord, new(0, 0, 45));
        return piece;
    }

    // Outline of the blade's surface, from the height `from` above its back up to its edge. Its y coordinates begin at `foot` and are scaled by `share`.
    private static string Outline(Func<float, float> from, float foot = 0, float share = 1)
    {
        const int steps = 64;
        var there = new List<string>();
        var back = new List<string>();
        for (var i = 0; i <= steps; i++)
        {
            var along = (float)i / steps;
            var low = (1 - Broad) * MathF.Pow(2 * along - 1, 2);
            // The back of the blade rises to the tip.
            var rise = Math.Max(along - Tip, 0) / (1 - Tip) * Broad;
            there.Add(FormattableString.Invariant($"{along:0.###},{foot + share * (low + Math.Max(from(along), rise)):0.###}"));
            back.Insert(0, FormattableString.Invariant($"{along:0.###},{foot + share * (low + Broad):0.###}"));
        }

        return string.Join(' ', there.Concat(back).Distinct());
    }
}
