using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A smooth cocoon of lace, 7 units wide and 13 high. Its origin is its middle.</summary>
internal sealed class Cocoon(SpringPaints paints)
{
    /// <summary>The number of windings.</summary>
    public const int Windings = 8;

    private const float HalfWidth = 3.6f, HalfHeight = 6.5f;

    /// <summary>Adds the whole cocoon. It covers 24 layers.</summary>
    public void Add(SceneObject part, int layer)
    {
        for (var i = 0; i < Windings; i++) AddWinding(part, layer + 3 * i, i);
    }

    /// <summary>Adds the cocoon of a caterpillar, whose nose looks out between two windings. It covers 52 layers.</summary>
    public void AddSleeper(SceneObject part, int layer, Mop mop)
    {
        const int covering = 4;
        Add(part, layer);
        mop.AddSnout(part.Sized(0.78f, new(0, 0.9f, 0)), layer + 24);
        for (var i = covering; i < Windings; i++) AddWinding(part, layer + 28 + 3 * i, i);
    }

    /// <summary>Adds one winding. The first one is at the bottom, and each covers the edge of the one below. It covers three layers.</summary>
    public void AddWinding(SceneObject part, int layer, int number)
    {
        const float rim = 0.09f;
        var (low, high) = (Height(number), Height(number + 1));
        part.Draw(layer, paints.Violet.Dark, Band(MathF.Max(low - 1.6f * rim, -HalfHeight), high, rim));
        part.Draw(layer + 1, paints.Lace, Band(low, high, 0));
        part.DrawAll(layer + 2, paints.Weave, Weave(low, high));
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
