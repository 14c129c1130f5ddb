using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Paintings of the tub and its soap.</summary>
internal sealed class ParkSoap(ParkPaints paints)
{
    /// <summary>Draws a tub of soap. The origin is the middle of its rim.</summary>
    public void AddTub(SceneObject tub, int layer, float width, float height)
    {
        var (top, bottom) = (width / 2, 0.42f * width);
        tub.Draw(layer, paints.Leaf, new(-top, 0), new(top, 0), new(bottom, -height), new(-bottom, -height));
        foreach (var share in new[] { 0.3f, 0.76f })
            tub.Draw(layer + 1, paints.Gleam,
                Box(-float.Lerp(top, bottom, share), float.Lerp(top, bottom, share), -height * share - 0.16f, -height * share + 0.16f));
    }

    /// <summary>Draws soap along the rim of a tub. The origin is the middle of the rim.</summary>
    public void AddFoam(SceneObject foam, int layer, float width)
    {
        const int count = 7;
        for (var i = 0; i < count; i++)
            AddBlob(foam, layer, new(width * (i - (count - 1) / 2f) / count, i % 2 == 0 ? 0.1f : 0.5f), width / count * (i % 3 == 0 ? 0.95f : 0.78f));
    }

    /// <summary>Draws a wig of soap. The origin is the middle of its lower edge.</summary>
    public void AddWig(SceneObject wig, int layer)
    {
        foreach (var (x, y, radius) in new[] { (-1.9f, 0.2f, 0.9f), (1.9f, 0.2f, 0.9f), (-1.1f, 1.3f, 1.1f), (1.1f, 1.3f, 1.1f), (0, 2.5f, 1.2f),
            (0, 0.5f, 1.1f) })
            AddBlob(wig, layer, new(x, y), radius);
    }

    private void AddBlob(SceneObject foam, int layer, Vector2 place, float radius)
    {
        foam.Draw(layer, paints.Foam, Disc(place, radius));
        foam.Dab(layer + 1, paints.Water, 0.2f * radius, place + new Vector2(-0.1f, -0.72f) * radius, place + new Vector2(0.6f, -0.4f) * radius,
            place + new Vector2(0.72f, 0.3f) * radius);
    }

    /// <summary>Draws gleams with four points at some places.</summary>
    public void AddGleams(SceneObject part, int layer, params ReadOnlySpan<Vector3> places)
    {
        foreach (var place in places)
            part.Draw(layer, paints.Gleam, Ink.Shape(Enumerable.Range(0, 8).Select(i => Around(45 * i, place.Z * (i % 2 == 0 ? 1 : 0.24f)))
                .Select(corner => new Vector2(place.X + 0.7f * corner.X, place.Y + corner.Y))));
    }

    /// <summary>Draws soap bubbles at both sides of a wide window.</summary>
    public void AddBubbles(SceneObject page)
    {
        foreach (var (x, y, radius) in new[] { (-9, 5.6f, 2.2f), (-14.4f, 2.4f, 1.6f), (-13.6f, 8, 1.1f), (-7.2f, 1.4f, 0.8f), (8.8f, 3.4f, 1.5f),
            (13.4f, 6.4f, 2.3f), (8.4f, 8.2f, 0.9f), (15.6f, 1.6f, 0.9f) })
        {
            var bubble = page.Part("Bubble", new(x, y, 0));
            bubble.Draw(2, paints.Water, Disc(default, radius));
            bubble.Draw(3, paints.Page, Disc(default, radius - 0.16f));
            bubble.Dab(4, paints.Foam, 0.24f * radius, new Vector2(-0.6f, -0.1f) * radius, new Vector2(-0.5f, 0.5f) * radius,
                new Vector2(0.2f, 0.66f) * radius);
        }
    }
}
