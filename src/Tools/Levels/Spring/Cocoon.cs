using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The windings of the lace around the hero, 7 units wide and 13 high. Its origin is its middle.</summary>
internal sealed class Cocoon(SpringPaints paints)
{
    /// <summary>The number of windings.</summary>
    public const int Windings = 8;

    private const float HalfWidth = 3.6f, HalfHeight = 6.5f;

    /// <summary>Adds the lowest windings. They cover three layers.</summary>
    public void Add(SceneObject part, int layer, int windings = Windings)
    {
        // The distance between two windings, and the width of the edge.
        const float gap = 0.14f, rim = 0.1f;
        (float Low, float High)[] bands = [.. Enumerable.Range(0, windings).Select(static i => (Height(i), Height(i + 1)))];
        part.DrawAll(layer, paints.Weave, bands.Select(static band => Band(band.Low, band.High, rim)));
        part.DrawAll(layer + 1, paints.Lace, bands.Select(static band => Band(band.Low + (band.Low > -HalfHeight ? gap : 0), band.High, 0)));
        part.DrawAll(layer + 2, paints.Weave, bands.SelectMany(static band => Weave(band.Low, band.High)));
    }

    private static float Height(int number) => HalfHeight * (2f * number / Windings - 1);

    private static float HalfWidthAt(float height) => HalfWidth * MathF.Sqrt(MathF.Max(1 - MathF.Pow(MathF.Abs(height) / HalfHeight, 2.3f), 0));

    // Returns a point of the front. `across` is -1 at the left edge and 1 at the right one.
    private static Vector2 Place(float height, float across, float rim = 0)
    {
        const float sag = 0.22f, slope = 0.05f;
        var half = HalfWidthAt(height);
        return new Vector2(half * across, height + half * (sag * (across * across - 1) + slope * across)) * (1 + rim / HalfWidth);
    }

    private static float Angle(float height) => MathF.Asin(Math.Clamp(height / HalfHeight, -1, 1));

    private static string Band(float low, float high, float rim)
    {
        const int steps = 16;
        const float bulge = 0.1f;
        return Ink.Shape([.. Row(low, 1), .. Side(low, high, 1), .. Row(high, -1), .. Side(high, low, -1)]);

        IEnumerable<Vector2> Row(float height, int way) => Enumerable.Range(0, steps + 1).Select(i => Place(height, way * (2f * i / steps - 1), rim));

        // The steps are short near the poles, where the outline bends most.
        IEnumerable<Vector2> Side(float from, float to, int side) => Enumerable.Range(1, steps - 1).Select(i => (float)i / steps)
            .Select(share => Place(HalfHeight * MathF.Sin(float.Lerp(Angle(from), Angle(to), share)), side, rim + bulge * MathF.Sin(MathF.PI * share)));
    }

    // Returns slanting marks on a winding.
    private static IEnumerable<string> Weave(float low, float high)
    {
        // The marks keep away from the poles.
        (low, high) = (MathF.Max(low, -0.94f * HalfHeight), MathF.Min(high, 0.94f * HalfHeight));
        var half = HalfWidthAt((low + high) / 2);
        var count = (int)(2.4f * half);
        for (var i = 0; i < count; i++)
        {
            var across = MathF.Sin(MathF.PI * ((i + 0.5f) / count - 0.5f)) * 0.88f;
            var (from, to) = (Place(float.Lerp(low, high, 0.2f), across - 0.05f), Place(float.Lerp(low, high, 0.8f), across + 0.05f));
            yield return Ink.Stroke(new(from, 0.2f), new(to, 0.2f));
        }
    }
}
