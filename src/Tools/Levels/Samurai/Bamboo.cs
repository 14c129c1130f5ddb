using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The outlines of a stalk of bamboo that stands on the line y = 0.</summary>
/// <param name="X">The place of its middle.</param>
/// <param name="Cut">The height at which a sword cuts it.</param>
internal sealed record Bamboo(float X, float Cut)
{
    // Half the width of the stalk, the height of the screen's edge, and the distance between two joints.
    private const float Half = 0.42f, Edge = 11, Joint = 2.3f;

    // Difference in height between the sides of the cut.
    private const float Slant = 0.5f;

    // The halves overlap, so that no line is visible between them.
    private const float Overlap = 0.06f;

    public IEnumerable<string> Stump => Pieces(0, Cut);

    public string CutFace => Ink.Stroke(new(X - Half, Cut - Slant, 0.24f), new(X + Half, Cut + Slant, 0.24f));

    public IEnumerable<string> Top => [.. Pieces(Cut, Edge), Leaf(8.9f, 1), Leaf(6.6f, -1)];

    public IEnumerable<string> Whole => Stump.Concat(Top);

    // Returns the pieces between the joints. The ends at the cut are slanted.
    private IEnumerable<string> Pieces(float from, float to)
    {
        const float gap = 0.14f;
        for (var low = from; low < to;)
        {
            var high = Math.Min(to, Joint * (MathF.Floor(low / Joint + 0.01f) + 1));
            var (below, above) = (low == Cut ? Slant : 0, high == Cut ? Slant : 0);
            var end = high == Cut ? high + Overlap : high - gap;
            yield return FormattableString.Invariant($"{X - Half},{low - below} {X + Half},{low + below} {X + Half},{end + above} {X - Half},{end - above}");
            low = high;
        }
    }

    // Returns a leaf that hangs from the stalk.
    private string Leaf(float height, int side) =>
        Ink.Stroke(Curve(new(X, height, 0.04f), new(X + 0.8f * side, height + 0.1f, 0.4f), new(X + 1.5f * side, height - 0.9f, 0.02f)));
}
