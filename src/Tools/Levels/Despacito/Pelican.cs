using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat drawings of a tired pelican with a loudspeaker in its pouch. It looks to the right.</summary>
internal sealed class Pelican(DespacitoPaints paints)
{
    // The height of the line along which the beak opens.
    private const float Lips = -0.5f;

    /// <summary>Adds a head that is seen from the side. The eye is at the origin, and the beak is `length` units long. It needs 15 layers.</summary>
    /// <returns>The pouch, whose origin is the middle of its upper edge.</returns>
    public SceneObject AddHead(SceneObject part, int layer, float length, float depth, bool isAsleep = false)
    {
        AddUpperBeak(part, layer + 6, length);
        var pouch = AddLowerBeak(part, layer + 1, length, depth);
        AddSkull(part, layer, isAsleep);
        return pouch;
    }

    /// <summary>Adds a head that is seen from the side, with an open beak. It needs 15 layers.</summary>
    /// <param name="angles">The angles of the upper and the lower beak, in degrees.</param>
    public void AddOpenHead(SceneObject part, int layer, float length, float depth, (float Upper, float Lower) angles)
    {
        var joint = new Vector3(0.4f, Lips, 0);
        AddUpperBeak(Jaw(angles.Upper), layer + 6, length);
        AddSkull(part, layer);
        AddLowerBeak(Jaw(angles.Lower), layer + 1, length, depth);

        SceneObject Jaw(float angle) => part.Part("Jaw", joint, new(0, 0, angle)).Part("Beak", -joint);
    }

    private void AddSkull(SceneObject part, int layer, bool isAsleep = false)
    {
        part.Draw(layer + 5, paints.Cream, Blob(1, (-1.9f, -0.3f), (-1.5f, 1.1f), (0, 1.75f), (1.3f, 1.2f), (1.6f, 0), (0.8f, -1.4f), (-1, -1.5f)));
        AddEye(part.Part("Eye", new(0.1f, 0.25f, 0)), layer + 8, isAsleep);
        part.AddNightcap(paints, layer + 12, isAsleep
            ? [new(-0.3f, 0.9f, 3), new(-0.6f, 1.9f, 2.5f), new(-1.4f, 2.7f, 1.9f), new(-2.5f, 2.7f, 1.4f), new(-3.2f, 1.8f, 1), new(-3.4f, 0.5f, 0.7f)]
            : [new(-0.3f, 0.9f, 3), new(-1, 2.1f, 2.4f), new(-2.4f, 3, 1.6f), new(-4.4f, 3.5f, 0.7f)]);
    }

    private void AddUpperBeak(SceneObject part, int layer, float length)
    {
        part.Draw(layer, paints.Beak, Ink.Shape([.. Curve(new(0.7f, 0.9f, 0), new(0.3f * length, 0.5f, 0), new(0.7f * length, 0.24f, 0),
            new(length - 0.3f, 0.24f, 0)), .. Curve(new(length - 0.3f, -0.3f, 0), new(0.6f * length, -0.32f, 0), new(1, -0.4f, 0))]));
        part.Draw(layer + 1, paints.Coral, Ink.Shape([.. Curve(new(length - 0.2f, 0.3f, 0), new(length + 0.3f, -0.3f, 0), new(length + 0.15f, -1.3f, 0)),
            .. Curve(new(length - 0.3f, -0.55f, 0), new(length - 0.6f, -0.1f, 0), new(length - 0.55f, 0.25f, 0))]));
    }

    private SceneObject AddLowerBeak(SceneObject part, int layer, float length, float depth)
    {
        var pouch = AddPouch(part, layer, length, depth);
        part.AddTube(layer + 3, Curve(new(1, Lips, 0.6f), new(0.5f * length, Lips, 0.7f), new(length - 0.5f, Lips, 0.6f)), paints.BeakShade);
        return pouch;
    }

    // Adds a pouch that hangs from the beak. A deep pouch has folds.
    private SceneObject AddPouch(SceneObject part, int layer, float length, float depth)
    {
        var half = (length - 1.1f) / 2;
        var pouch = part.Part("Pouch", new(0.9f + half, Lips, 0));
        pouch.Draw(layer, paints.Coral, Sack(half, depth));
        if (depth < 2) return pouch;
        foreach (var x in new[] { -0.75f, -0.45f, -0.15f, 0.15f, 0.45f, 0.75f })
            pouch.Draw(layer + 1, paints.CoralShade, Ink.Stroke(new(x * half, -0.2f, 0.1f), new(x * half, -0.3f * depth, 0.22f),
                new(0.9f * x * half, -0.86f * depth * MathF.Sqrt(1 - x * x), 0.05f)));
        return pouch;
    }

    // Returns the outline of a sack that hangs from the origin. It is wider below.
    private static string Sack(float half, float depth) => Ink.Shape(Enumerable.Range(0, 49).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * i / 48);
        var wide = 1 + 0.02f * depth * sin;
        return new Vector2(half * wide * MathF.Sign(cos) * MathF.Pow(MathF.Abs(cos), 0.8f), -depth * MathF.Pow(MathF.Max(sin, 0), 0.75f));
    }));

    // Adds an eye, about 2 units wide. It needs 4 layers.
    private void AddEye(SceneObject eye, int layer, bool isAsleep)
    {
        const float radius = 1;
        eye.Draw(layer, paints.Peach, Oval(0, 0, 2 * radius, 2 * radius));
        eye.Draw(layer + 1, paints.Ink, Oval(0.1f, -0.08f, 0.95f, 1.1f));
        if (isAsleep) eye.AddLid(paints, layer + 2, radius);
    }

    /// <summary>Adds a head that is seen from the front, about 6 units wide, with its middle at the origin. The beak hangs down. It needs 14 layers.</summary>
    public void AddFace(SceneObject part, int layer, bool isAsleep = false)
    {
        AddForehead(part, layer, isAsleep);
        part.Draw(layer + 1, paints.Coral, Ink.Shape(Twofold([.. Curve(new(0, -6, 0), new(1.7f, -5.2f, 0), new(2.2f, -3.4f, 0), new(1.4f, -1.4f, 0),
            new(0.7f, 0, 0), new(0, 0.4f, 0))])));
        foreach (var side in Pages.Sides)
            part.Draw(layer + 2, paints.CoralShade, Ink.Stroke(Curve(new(0.9f * side, -1, 0.05f), new(1.5f * side, -3.2f, 0.24f), new(side, -5, 0.05f))));
        part.Draw(layer + 4, paints.BeakShade, Ink.Shape(Twofold(new(0, -5.6f, 0), new(0.62f, -5, 0), new(0.8f, -2, 0), new(1.15f, 0, 0),
            new(0.7f, 0.8f, 0), new(0, 1, 0))));
        part.Draw(layer + 5, paints.Beak, "0,-5.4 0.3,-5 0.36,-2 0.55,0 0,0.9 -0.55,0 -0.36,-2 -0.3,-5");
        part.Draw(layer + 6, paints.CoralShade, Ink.Shape(Twofold(new(0, -6.4f, 0), new(0.45f, -6, 0), new(0.62f, -5, 0), new(0, -4.7f, 0))));
    }

    /// <summary>Adds the head of <see cref="AddFace"/> without its beak, which has the layers between the head and the eyes. It needs 14 layers.</summary>
    public void AddForehead(SceneObject part, int layer, bool isAsleep = false)
    {
        part.Draw(layer, paints.Cream, Blob(1, (0, 2.9f), (2, 2.3f), (3, 0.2f), (2.3f, -2), (0, -2.8f), (-2.3f, -2), (-3, 0.2f), (-2, 2.3f)));
        foreach (var side in Pages.Sides) AddEye(part.Part("Eye", new(1.5f * side, 0.7f, 0)).Sized(side), layer + 7, isAsleep);
        part.AddNightcap(paints, layer + 11, isAsleep
            ? [new(0, 1.9f, 4.6f), new(0.4f, 3, 3.7f), new(1.4f, 4, 2.6f), new(2.9f, 4.2f, 1.8f), new(4, 3.2f, 1.3f), new(4.3f, 1.6f, 0.8f)]
            : [new(0, 1.9f, 4.6f), new(0.3f, 3.4f, 3.4f), new(1.4f, 4.8f, 2.2f), new(3.4f, 5.6f, 0.8f)]);
    }

    /// <summary>Adds a neck and a breast that are seen from the front. They reach from the middle of the page to its lower edge.</summary>
    public void AddBreast(SceneObject page, int layer)
    {
        page.Draw(layer, paints.Cream, Ink.Stroke(Curve(new(0, -14, 18), new(0, -8, 15.2f), new(0, -3.6f, 8), new(0, 0, 5.2f))));
        // The middle has no feathers, because the path runs over it.
        foreach (var side in Pages.Sides)
            page.AddFeathers(layer + 1, paints.Ink,
                Curve(new(7 * side, -14, 4), new(5.4f * side, -8, 4), new(3 * side, -3.6f, 2.6f), new(1.9f * side, 0, 1.8f)));
    }

    /// <summary>Adds a leg that hangs from the origin, and a webbed foot. Both are 7 units high.</summary>
    public void AddLeg(SceneObject part, int layer)
    {
        part.Draw(layer, paints.BeakShade, Box(-0.42f, 0.42f, -6, 4));
        part.Draw(layer + 1, paints.Beak, Ink.Shape(Twofold(new(0, -6.7f, 0), new(0.5f, -7, 0), new(1, -6.75f, 0), new(1.7f, -6.9f, 0),
            new(2, -6.6f, 0), new(0.5f, -5.2f, 0), new(0, -5, 0))));
    }

    /// <summary>Adds a neck along a curve, whose z values are widths. It needs 2 layers.</summary>
    public void AddNeck(SceneObject part, int layer, params ReadOnlySpan<Vector3> points)
    {
        var curve = Curve(points);
        part.AddTube(layer, curve, paints.Cream);
        part.AddFeathers(layer + 1, paints.Ink, curve);
    }

    /// <summary>Adds a sitting body without a neck, 17 units long and 9 units high. The breast is on the right. It needs 8 layers.</summary>
    public void AddBody(SceneObject part, int layer)
    {
        part.Draw(layer, paints.Shade, Blob(1, (-9, 1.4f), (-6, 2.8f), (-1, 3.8f), (4, 3.6f), (6.6f, 1.6f), (7.4f, -1.4f), (5, -4), (0, -4.8f),
            (-5, -3.4f), (-8, -0.4f)));
        part.Draw(layer + 1, paints.Cream, Blob(1, (-9.4f, 1.6f), (-6, 3.4f), (-1, 4.4f), (4, 4.2f), (7, 2), (7.3f, -0.8f), (4.6f, -3.2f),
            (0, -3.9f), (-5, -2.7f), (-8, -0.1f)));
        part.AddFeathers(layer + 2, paints.Ink,
            Curve(new(-8, 1.6f, 1.6f), new(-5, 1.2f, 4.4f), new(0, 0.8f, 6.6f), new(4.6f, 0.6f, 6.4f), new(6.6f, 0.2f, 3.6f)));
        // The feathers of the wing are parallel bands.
        foreach (var (i, paint) in new[] { paints.Ink, paints.Coral, paints.Beak }.Index())
            part.AddTube(layer + 3 + i, Curve(new(3.8f - 0.8f * i, -0.6f + i, 1.5f), new(-0.5f, -2 + 1.05f * i, 1.4f), new(-5.4f, -0.6f + 0.9f * i, 1.2f),
                new(-10.6f + 0.9f * i, 2.6f + 0.6f * i, 0.4f)), paint);
    }
}
