using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>
/// A caterpillar with the hair of a mop, which hangs over its eyes. Only a long nose looks out. A head is 8 units wide and high, and its origin is its middle.
/// </summary>
internal sealed class Mop(SpringPaints paints, SpringPaints.Hair hair)
{
    private const int Cords = 13;

    /// <summary>The place of the knot in a fringe that is tied up.</summary>
    public static readonly Vector2 Knot = new(0, 4);

    /// <summary>The cords of a head. They hang down on all sides.</summary>
    public static IEnumerable<Cord> Head => Shares.Select(static cord => Hanging(cord.Number, cord.Share));

    private static readonly Vector2 Crown = new(0, 3.4f);

    /// <summary>The outline of the bare face.</summary>
    public static readonly string Face = Blob(1, (0, 3.2f), (2.2f, 2.6f), (3, 0.8f), (2.2f, -1.1f), (1.2f, -2.6f), (0.9f, -4), (0, -4.6f), (-0.9f, -4),
        (-1.2f, -2.6f), (-2.2f, -1.1f), (-3, 0.8f), (-2.2f, 2.6f));

    // Each cord of a head has a share, from -1 at the left to 1 at the right.
    private static IEnumerable<(int Number, float Share)> Shares => Enumerable.Range(0, Cords).Select(static i => (i, 2f * i / (Cords - 1) - 1));

    /// <summary>Adds a head from the front. It covers ten layers.</summary>
    public void AddFront(SceneObject part, int layer, Fringe fringe)
    {
        if (fringe == Fringe.Down)
        {
            AddSnout(part, layer);
            AddBack(part, layer + 8);
            return;
        }

        AddFace(part, layer + 2, isAwake: true);
        // No gaps are visible between the cords.
        if (fringe == Fringe.Spun) part.Draw(layer + 7, hair.Dark, Oval(0, 3.2f, 6, 1.8f));
        else part.Draw(layer, hair.Dark, fringe == Fringe.Up ? Oval(0, 1.6f, 6.8f, 5.6f) : Oval(0, 0.4f, 7, 6.8f));
        AddCords(part, layer + 8, fringe switch
        {
            Fringe.Up => Shares.Select(static cord => FlyingUp(cord.Number, cord.Share)),
            Fringe.Spun => Shares.Select(static cord => Spinning(cord.Number, cord.Share)),
            _ => Shares.Where(static cord => MathF.Abs(cord.Share) > 0.6f).Select(static cord => Hanging(cord.Number, cord.Share))
                .Concat(Shares.Select(static cord => ToKnot(cord.Share))).Concat(Shares.Where(static cord => cord.Number % 2 == 0)
                    .Select(static cord => Tuft(cord.Share))),
        });
    }

    /// <summary>Adds a head that looks to the right. It covers ten layers.</summary>
    /// <param name="lift">The height to which the tip of the nose rises.</param>
    public void AddSide(SceneObject part, int layer, float lift = 0)
    {
        AddLongNose(part, layer, lift);
        AddBack(part, layer + 8);
    }

    /// <summary>Adds a head that looks to the right. Something at the point `up` pulls the hair from its eyes. It covers six layers.</summary>
    public void AddUncovered(SceneObject part, int layer, Vector2 up)
    {
        part.DrawCurved(layer, paints.Skin, Blob(1, (-2.6f, 0.4f), (-1.4f, 2.9f), (0.8f, 3.2f), (2.3f, 2.2f), (3.4f, 0.7f), (5.2f, 0), (6.9f, -0.3f),
            (7.3f, -0.9f), (6.9f, -1.5f), (4.4f, -2), (1.4f, -2.9f), (-1.6f, -2.2f)));
        part.Draw(layer + 1, paints.Nose, Oval(7.1f, -0.8f, 1.2f, 1.2f));
        part.Draw(layer + 1, paints.Eye, Oval(1.9f, 0.8f, 0.95f, 1.5f));
        AddCords(part, layer + 2, Shares.Where(static cord => cord.Share < 0).Select(static cord => Hanging(cord.Number, cord.Share)));
        AddCords(part, layer + 4, Enumerable.Range(0, 8).Select(static i => Flat(Around(32 + 16 * i, 3.2f))).Select(root => new Cord(root,
            Vector2.Lerp(root, up, 0.5f) + 0.2f * root, up, 1.2f)));
    }

    private void AddLongNose(SceneObject part, int layer, float lift)
    {
        var tip = new Vector2(7.2f, -2 + lift);
        part.DrawCurved(layer, paints.Skin, Ink.Stroke(Curve(new(1, -1, 4), new(3, -1.2f, 3), new(5.2f, -1.7f + 0.4f * lift, 1.7f), new(tip, 1))));
        part.Draw(layer + 1, paints.Nose, Oval(tip.X, tip.Y, 1.2f, 1.2f));
    }

    /// <summary>Adds a head from behind, which has the same hair on all sides. It covers two layers.</summary>
    public void AddBack(SceneObject part, int layer) => AddCords(part, layer, Head);

    /// <summary>Adds the hair of a body, which hangs down from a curve. It covers two layers.</summary>
    public void AddBody(SceneObject part, int layer, float length, params Vector2[] back)
    {
        const float apart = 0.72f;
        var curve = new Ribbon([.. back.Select(static point => new Vector3(point, 1))]);
        AddCords(part, layer, Enumerable.Range(0, (int)(curve.Length / apart) + 1).Select(i =>
            Cord.Hanging(curve.At(apart * i).Place, new(0, -length - 0.9f * Parts.Any(i, 2)), 1.2f)));
    }

    /// <summary>Adds cords, every second one of which is darker and lies below the others. They cover two layers.</summary>
    public void AddCords(SceneObject part, int layer, IEnumerable<Cord> cords)
    {
        const float narrow = 0.8f;
        var all = cords.ToArray();
        part.DrawAll(layer, hair.Dark, all.Where(static (_, i) => i % 2 == 1).Select(static cord => cord.Outline()));
        part.DrawAll(layer + 1, hair.Light, all.Where(static (_, i) => i % 2 == 0)
            .Select(static cord => (cord with { Width = narrow * cord.Width }).Outline()));
    }

    /// <summary>Adds a bare face, which gets narrow towards the tip of its nose. It covers five layers.</summary>
    public void AddFace(SceneObject part, int layer, bool isAwake)
    {
        AddSnout(part, layer);
        foreach (var side in Pages.Sides)
        {
            part.DrawCurved(layer + 2, hair.Dark, new Cord(new(0.8f * side, 2.1f), new(1.5f * side, 2.9f), new(2.4f * side, 2), 0.5f).Outline());
            if (isAwake) part.Draw(layer + 3, paints.Eye, Oval(1.4f * side, 0.7f, 0.95f, 1.5f));
            else part.DrawCurved(layer + 3, paints.Eye, Ink.Stroke(Curve(new(0.7f * side, 0.9f, 0.1f), new(1.5f * side, 0.3f, 0.4f),
                new(2.3f * side, 0.9f, 0.1f))));
        }
    }

    /// <summary>Adds a face without eyes. It covers two layers.</summary>
    public void AddSnout(SceneObject part, int layer)
    {
        part.DrawCurved(layer, paints.Skin, Face);
        part.Draw(layer + 1, paints.Nose, Oval(0, -4.3f, 1.5f, 1.15f));
    }

    private static Cord Hanging(int number, float share) =>
        new(Crown - new Vector2(0, number % 2 * 0.3f), new(4.9f * share, 4.3f - number % 2 * 0.3f),
            new(3.7f * share, -2.5f - 0.8f * Parts.Any(number, 1) + 0.5f * share * share), 1.1f);

    private static Cord FlyingUp(int number, float share)
    {
        var root = Flat(Around(90 - 100 * share, 3.2f)) + new Vector2(0, 0.3f);
        return new(root, new(1.1f * root.X, 0.4f * root.Y + 4), new(1.5f * root.X, 7.4f - 3 * share * share + 0.9f * Parts.Any(number, 3)), 1.15f);
    }

    private static Cord Spinning(int number, float share) =>
        new(Crown, new(3.8f * share, 5), new(6.2f * share, 0.9f + 1.6f * share * share + 0.9f * Parts.Any(number, 4)), 1.1f);

    private static Cord ToKnot(float share)
    {
        var root = Flat(Around(90 - 108 * share, 3.1f)) + new Vector2(0, 0.2f);
        return new(root, new(0.9f * root.X, 3.4f), Knot, 1.1f);
    }

    private static Cord Tuft(float share) => new(Knot, Knot + new Vector2(0.8f * share, 2.4f), Knot + new Vector2(3.6f * share, 3 - 2 * share * share), 1.1f);

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
