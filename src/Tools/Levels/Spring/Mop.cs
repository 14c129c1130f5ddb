using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The hair above the eyes of the hero: it hides them, flies up, or flies to all sides in a spin.</summary>
internal enum Fringe { Down, Up, Spun }

/// <summary>The eyes of the hero.</summary>
internal enum Eyes { Open, Wide, Happy, Down }

/// <summary>
/// The hero, a caterpillar whose hair is a mop that hangs over its eyes. Only two feelers and a long nose look out. A head is 8 units wide and high, and its
/// origin is its middle.
/// </summary>
internal sealed class Mop(SpringPaints paints)
{
    private const int Cords = 13;

    private static readonly Vector2 Crown = new(0, 3.4f);

    /// <summary>The outline of the bare face.</summary>
    public static readonly string Face = Blob(1, (0, 3.2f), (2.2f, 2.6f), (3, 0.8f), (2.2f, -1.1f), (1.2f, -2.6f), (0.9f, -4), (0, -4.6f), (-0.9f, -4),
        (-1.2f, -2.6f), (-2.2f, -1.1f), (-3, 0.8f), (-2.2f, 2.6f));

    /// <summary>The cords of a head. They hang down on all sides.</summary>
    public static IEnumerable<Cord> Head => Shares.Select(static cord => Hanging(cord.Number, cord.Share));

    // Each cord of a head has a share, from -1 at the left to 1 at the right.
    private static IEnumerable<(int Number, float Share)> Shares => Enumerable.Range(0, Cords).Select(static i => (i, 2f * i / (Cords - 1) - 1));

    /// <summary>Adds a head from the front. It covers eleven layers.</summary>
    public void AddFront(SceneObject part, int layer, Fringe fringe, Eyes eyes = Eyes.Open)
    {
        AddSnout(part, layer + 2);
        AddFeelers(part, layer + 10);
        if (fringe == Fringe.Down)
        {
            AddCords(part, layer + 8, Head);
            return;
        }

        AddEyes(part, layer + 4, eyes);
        // No gaps are visible between the cords.
        part.Draw(layer, paints.Violet.Dark, fringe == Fringe.Up ? Oval(0, 1.6f, 6.8f, 5.6f) : Oval(0, 3.2f, 6, 1.8f));
        AddCords(part, layer + 8, fringe == Fringe.Up
            ? Shares.Select(static cord => FlyingUp(cord.Number, cord.Share))
            : Shares.Select(static cord => Spinning(cord.Number, cord.Share)));
    }

    /// <summary>Adds a head from behind. It covers three layers.</summary>
    public void AddBack(SceneObject part, int layer)
    {
        AddCords(part, layer, Head);
        AddFeelers(part, layer + 2);
    }

    /// <summary>Adds the shadow of a head, which the ground flattens.</summary>
    public void AddShadow(SceneObject part, int layer, Fringe fringe)
    {
        var shadow = part.Part("Shadow", new(0, -6.4f, 0), new(0, 0, 180));
        shadow.Transform.LocalScale = new(1.1f, 0.5f, 1);
        shadow.DrawAll(layer, paints.Shadow, (fringe == Fringe.Up ? Shares.Select(static cord => FlyingUp(cord.Number, cord.Share)) : Head)
            .Select(static cord => cord.Outline()).Append(Oval(0, 0, 7, 8)));
    }

    /// <summary>Adds a head that flies to the right. The wind blows the hair from its eyes. It covers five layers.</summary>
    public void AddFlying(SceneObject part, int layer, Eyes eyes)
    {
        part.DrawCurved(layer + 2, paints.Skin, Blob(1, (-2.6f, 0.4f), (-1.4f, 2.9f), (0.8f, 3.2f), (2.3f, 2.2f), (3.4f, 0.7f), (5.2f, 0), (6.9f, -0.3f),
            (7.3f, -0.9f), (6.9f, -1.5f), (4.4f, -2), (1.4f, -2.9f), (-1.6f, -2.2f)));
        part.DrawAll(layer + 3, paints.Nose, [Oval(7.2f, -0.8f, 1.3f, 1.5f), eyes == Eyes.Happy ? Smile(1.9f) : Oval(1.9f, 0.8f, 1.4f, 2.1f)]);
        part.DrawAll(layer + 1, paints.Nose, Feeler(new(0.8f, 2.6f), new(1.6f, 5), new(3.8f, 5.8f)));
        AddCords(part, layer + 3, Enumerable.Range(0, Cords).Select(static i => Blown(i, 50 + 14f * i)));
    }

    /// <summary>Adds the hair of a body between two heights at which it is narrow. It covers two layers.</summary>
    public void AddBulge(SceneObject part, int layer, float top, float bottom, float width)
    {
        const float neck = 0.34f, belly = 0.56f;
        AddCords(part, layer, Shares.Select(cord => new Cord(new(neck * width * cord.Share, top), new(belly * width * cord.Share, (top + bottom) / 2),
            new(neck * width * cord.Share, bottom), 0.13f * width)));
    }

    private void AddFeelers(SceneObject part, int layer) => part.DrawAll(layer, paints.Nose, Pages.Sides.SelectMany(static side =>
        Feeler(new(0.8f * side, 3.6f), new(1.8f * side, 7), new(4.9f * side, 7.2f))));

    private static string[] Feeler(Vector2 root, Vector2 bend, Vector2 tip) => [new Cord(root, bend, tip, 0.42f).Outline(), Oval(tip.X, tip.Y, 1.3f, 1.3f)];

    private void AddSnout(SceneObject part, int layer)
    {
        part.DrawCurved(layer, paints.Skin, Face);
        part.Draw(layer + 1, paints.Nose, Oval(0, -4.2f, 1.7f, 1.25f));
    }

    private void AddEyes(SceneObject part, int layer, Eyes eyes) => part.DrawAll(layer, paints.Eye, Pages.Sides.SelectMany(side => eyes switch
    {
        Eyes.Wide => [Oval(1.45f * side, 0.6f, 1.5f, 2.2f), Brow(side, 2.6f)],
        Eyes.Happy => [Smile(1.5f * side)],
        Eyes.Down => [Oval(1.2f * side, -0.1f, 1, 1.1f), Ink.Stroke(new(0.5f * side, 1.1f, 0.3f), new(2.3f * side, 0.5f, 0.3f))],
        _ => new[] { Oval(1.4f * side, 0.7f, 0.95f, 1.5f), Brow(side, 2.1f) },
    }));

    // Returns a closed eye.
    private static string Smile(float x) => new Cord(new(x - 1, 0.2f), new(x, 2.2f), new(x + 1, 0.2f), 0.5f).Outline();

    private static string Brow(int side, float high) =>
        new Cord(new(0.8f * side, high), new(1.5f * side, high + 0.8f), new(2.4f * side, high - 0.1f), 0.4f).Outline();

    // Adds cords, every second one of which is darker and lies below the others. They cover two layers.
    private void AddCords(SceneObject part, int layer, IEnumerable<Cord> cords)
    {
        const float narrow = 0.8f;
        var all = cords.ToArray();
        part.DrawAll(layer, paints.Violet.Dark, all.Where(static (_, i) => i % 2 == 1).Select(static cord => cord.Outline()));
        part.DrawAll(layer + 1, paints.Violet.Light, all.Where(static (_, i) => i % 2 == 0)
            .Select(static cord => (cord with { Width = narrow * cord.Width }).Outline()));
    }

    private static Cord Hanging(int number, float share) =>
        new(Crown - new Vector2(0, number % 2 * 0.3f), new(4.9f * share, 4.3f - number % 2 * 0.3f),
            new(3.7f * share, -2.5f - 0.8f * Parts.Any(number, 1) + 0.5f * share * share), 1.1f);

    private static Cord FlyingUp(int number, float share)
    {
        var root = Around(90 - 100 * share, 3.2f);
        return new(new(root.X, root.Y + 0.3f), new(1.1f * root.X, 0.4f * root.Y + 4.1f),
            new(1.5f * root.X, 7.4f - 3 * share * share + 0.9f * Parts.Any(number, 3)), 1.15f);
    }

    private static Cord Blown(int number, float angle)
    {
        var root = Around(angle, 2.9f);
        return new(new(root.X, root.Y), new(1.4f * root.X - 1.6f, 1.7f * root.Y), new(-6 - 1.4f * Parts.Any(number, 5), 1.3f * root.Y + 1), 1.15f);
    }

    private static Cord Spinning(int number, float share) =>
        new(Crown, new(3.8f * share, 5), new(6.2f * share, 0.9f + 1.6f * share * share + 0.9f * Parts.Any(number, 4)), 1.1f);
}
