using System.Globalization;
using System.Numerics;

namespace Segno.Tools;

/// <summary>Outlines of islands and waves in world units. The sea is at a height of 0.</summary>
internal static class SeaOutlines
{
    /// <summary>A low island with two hills, 24 units wide.</summary>
    public static readonly string Hump = WhaleOutlines.Closed((-12, -3), (-10.5f, 2), (-6, 6.4f), (-1, 7.6f), (3, 5.4f), (6, 5.2f), (9, 3.4f), (12, -3));

    /// <summary>A steep island, 14 units high.</summary>
    public static readonly string Peak = WhaleOutlines.Closed((-8, -3), (-6, 3), (-4, 10), (-1.4f, 13.8f), (1.4f, 13), (3.4f, 8), (6, 4.6f), (9.4f, 2), (12, -3));

    /// <summary>A rock with a gate through which the path runs.</summary>
    public static readonly string Arch = Ink.Shape([
        .. Ink.Round(new(-36, -3, 0), new(-33, 12, 0), new(-25, 26, 0), new(-10, 33, 0), new(8, 32, 0), new(22, 25, 0), new(28, 12, 0), new(31, -3, 0)),
        .. Ink.Round(new(19, -3, 0), new(18, 10, 0), new(12, 20, 0), new(0, 24, 0), new(-12, 20, 0), new(-18, 10, 0), new(-20, -3, 0))]);

    /// <summary>The crest of a wave from above, 12 units wide.</summary>
    public static readonly string Wave = Ink.Stroke(Ink.Round(new Vector3(-6, -0.8f, 0.04f), new(-3, 0.3f, 0.6f), new(0, 0.6f, 0.8f), new(3, 0.3f, 0.6f), new(6, -0.8f, 0.04f)));

    /// <summary>Returns the part of an outline above a height; empty if nothing is higher.</summary>
    public static string Above(string outline, float height)
    {
        Vector2[] corners = [.. outline.Split(' ').Select(static corner => corner.Split(',')).Select(static place =>
            new Vector2(float.Parse(place[0], CultureInfo.InvariantCulture), float.Parse(place[1], CultureInfo.InvariantCulture)))];
        var above = new List<Vector2>();
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            if (from.Y >= height) above.Add(from);
            if (from.Y >= height != to.Y >= height) above.Add(Vector2.Lerp(from, to, (height - from.Y) / (to.Y - from.Y)));
        }

        return above.Count < 3 ? "" : Ink.Shape(above);
    }
}
