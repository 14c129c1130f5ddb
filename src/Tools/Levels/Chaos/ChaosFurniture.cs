/*
 * Builds pieces of furniture from simple solids and gives them motions timed in seconds. Each
 * builder stands its piece at about y = 0, facing -z, and hands each shape to Add, which makes it
 * a separate child. Apart and Home rely on that: Drifts gives them an offset and a turn for each
 * child, and Move then prepares the motions. Pass them a freshly built piece, since Drifts reads
 * the positions of its children. Whole and OnItsHead treat the piece as rigid, so do not combine
 * them with Apart or Home.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Furniture of a few parts that can drift apart and reassemble.</summary>
/// <param name="size">The approximate height of a seat in world units.</param>
internal sealed class ChaosFurniture(ChaosPaints paints, float size)
{
    /// <summary>Returns a kind of furniture that depends on the number.</summary>
    public SceneObject Any(int number) => (number % 5) switch { 0 => Clock(), 1 => Shelf(number), 2 => Chair(), 3 => Lamp(), _ => Table() };

    /// <summary>
    /// The middle of the seat lies at y = 1, which Add multiplies by `size`. The legs are 0.9 high
    /// and end at its underside, 1 - 0.2 / 2.
    /// </summary>
    public SceneObject Chair()
    {
        var chair = new SceneObject("Chair");
        Add(chair, "Cube", new(0, 1, 0), new(1.3f, 0.2f, 1.3f), paints.Accent);
        Add(chair, "Cube", new(0, 1.85f, 0.56f), new(1.3f, 1.5f, 0.18f), paints.Accent);
        AddLegs(chair, 0.52f, 0.9f);
        return chair;
    }

    public SceneObject Armchair()
    {
        var chair = new SceneObject("Armchair");
        Add(chair, "Cube", new(0, 0.55f, 0), new(1.9f, 0.7f, 1.7f), paints.Accent);
        Add(chair, "Cube", new(0, 1.05f, -0.12f), new(1.5f, 0.34f, 1.6f), paints.Dial);
        Add(chair, "Cube", new(0, 1.55f, 0.85f), new(2.1f, 2.3f, 0.5f), paints.Accent);
        Add(chair, "Cube", new(0, 1.9f, 0.56f), new(1.3f, 1.2f, 0.2f), paints.Dial);
        foreach (var side in new[] { -1, 1 })
        {
            Add(chair, "Cube", new(1.1f * side, 0.85f, -0.05f), new(0.4f, 1.3f, 1.8f), paints.Accent);
            // The turn lays the cylinder along z, so the 1.9 is the length of the armrest, not its
            // height.
            Add(chair, "Cylinder 12", new(1.1f * side, 1.5f, -0.05f), new(0.62f, 1.9f, 0.62f), paints.Oak, new(90, 0, 0));
            Add(chair, "Cylinder 12", new(0.8f * side, 0.1f, -0.6f), new(0.3f, 0.24f, 0.3f), paints.Oak);
        }

        return chair;
    }

    public SceneObject Table()
    {
        var table = new SceneObject("Table");
        Add(table, "Cube", new(0, 1.5f, 0), new(2.4f, 0.2f, 1.7f), paints.Oak);
        AddLegs(table, 0.74f, 1.4f);
        Add(table, "Cone 8", new(0.3f, 1.95f, 0), new(0.6f, 0.7f, 0.6f), paints.Accent, new(180, 0, 0));
        Add(table, "Crystal 6", new(0.3f, 2.6f, 0), new(0.9f, 0.9f, 0.9f), paints.Far);
        return table;
    }

    public SceneObject Lamp()
    {
        var lamp = new SceneObject("Lamp");
        Add(lamp, "Cylinder 12", new(0, 0.08f, 0), new(1.1f, 0.16f, 1.1f), paints.Oak);
        Add(lamp, "Cube", new(0, 1.6f, 0), new(0.14f, 3, 0.14f), paints.Oak);
        Add(lamp, "Cone 10", new(0, 3.4f, 0), new(1.9f, 1.3f, 1.9f), paints.Dial);
        return lamp;
    }

    public SceneObject Shelf(int number)
    {
        var shelf = new SceneObject("Shelf");
        foreach (var side in new[] { -1, 1 }) Add(shelf, "Cube", new(1.1f * side, 1.9f, 0), new(0.16f, 3.8f, 0.8f), paints.Oak);
        for (var i = 0; i < 4; i++)
        {
            Add(shelf, "Cube", new(0, 0.1f + 1.2f * i, 0), new(2.2f, 0.14f, 0.8f), paints.Oak);
            // The fourth board, at 3.7, is the top and carries no books.
            if (i == 3) break;
            for (var book = 0; book < 3; book++)
            {
                var height = 0.7f + 0.3f * Parts.Any(number + i, book);
                // A book stands on its board, whose upper side is at 0.1 + 0.14 / 2 = 0.17, so its
                // middle is half its height above that. Adding `i` shifts the colours by one book
                // per row.
                Add(shelf, "Cube", new(-0.7f + 0.62f * book, 0.17f + 1.2f * i + height / 2, -0.05f), new(0.44f, height, 0.6f),
                    (book + i) % 3 == 0 ? paints.Dial : (book + i) % 3 == 1 ? paints.Accent : paints.Far);
            }
        }

        return shelf;
    }

    public SceneObject Clock()
    {
        var clock = new SceneObject("Clock");
        Add(clock, "Cube", new(0, 0.3f, 0), new(1.5f, 0.6f, 1), paints.Oak);
        Add(clock, "Cube", new(0, 1.8f, 0), new(1, 2.6f, 0.8f), paints.Oak);
        Add(clock, "Cube", new(0, 3.6f, 0), new(1.5f, 1.3f, 1), paints.Oak);
        // The layers must not share a plane: the case ends at z = -0.5, the dial fills -0.5 to
        // -0.58, and the hands lie in front of it.
        Add(clock, "Cylinder 16", new(0, 3.6f, -0.54f), new(1.1f, 0.08f, 1.1f), paints.Dial, new(-90, 0, 0));
        Add(clock, "Cube", new(0, 3.76f, -0.6f), new(0.08f, 0.36f, 0.04f), paints.Oak);
        Add(clock, "Cube", new(0.11f, 3.6f, -0.6f), new(0.26f, 0.08f, 0.04f), paints.Oak);
        Add(clock, "Cylinder 12", new(0, 1.4f, -0.44f), new(0.6f, 0.08f, 0.6f), paints.Accent, new(-90, 0, 0));
        Add(clock, "Prism 3", new(0, 4.5f, 0), new(1.1f, 1, 1.7f), paints.Oak, new(0, -90, 90));
        return clock;
    }

    /// <summary>Draws a piece whose parts do not move as a few large meshes.</summary>
    public static SceneObject Whole(SceneObject thing)
    {
        thing.Add<StaticObjectsContainer>();
        return thing;
    }

    /// <summary>Makes the parts drift apart from `time` on.</summary>
    public static SceneObject Apart(SceneObject thing, int number, double time)
    {
        foreach (var (part, drift, turn) in Drifts(thing, number))
        {
            Move(part.Floats(time, 3, 1, drift, Ease.OutCubic).Ticks(time, 3, 1, turn, Ease.OutCubic));
        }

        return thing;
    }

    /// <summary>Makes the parts float in the air until `time`, and then reassemble.</summary>
    public static SceneObject Home(SceneObject thing, int number, double time)
    {
        foreach (var (part, drift, turn) in Drifts(thing, number))
        {
            // The part starts displaced, and the motions below add the exact opposite, so it comes
            // to rest where it was built. The turn may overwrite the angles because Add puts a
            // shape's own rotation on the solid, not on the part.
            part.Transform.LocalPosition += drift;
            part.Transform.LocalEulerAngles = turn;
            Move(part.Floats(time, 0.8f, 1, -drift, Ease.OutBack).Ticks(time, 0.8f, 1, -turn));
        }

        return thing;
    }

    /// <summary>Holds the object upside down in the air until `until`; then it turns over and lands.</summary>
    public static SceneObject OnItsHead(SceneObject thing, double until)
    {
        // Measured before the piece gets a parent, so it must stand upright at the origin. Max
        // throws if there is no mesh.
        var height = thing.FindAll<MeshRenderer>(includeInactive: true).Max(static part => part.Bounds.Max.Y);
        var holder = new SceneObject("On its head");
        // The pivot is at half the height. With a height of 4 the piece's origin hangs at 4 and
        // its top at 0; the half turn around 2 swaps them. The turn takes 0.36 seconds and so ends
        // before the fall does.
        var turn = holder.Part("Lands", default).Rises(until, new(0, 4, 0), 0.5f, Ease.OutBounce)
            .Part("Over", new(0, height / 2, 0)).Ticks(until, 0.36f, 1, new(0, 0, 180));
        // Runs before the piece is attached, so it changes the holder's motions and not those
        // within the piece.
        Move(holder);
        turn.Part("Turned", new(0, height / 2, 0), new(0, 0, 180)).Take(Whole(thing));
        return holder;
    }

    /// <summary>Makes each animation set itself up again when it starts, because a disabled storey loses animations that have not begun.</summary>
    public static void Move(SceneObject part)
    {
        // Reaches just the motions that exist by now, so call this after adding them.
        foreach (var motion in part.FindAll<AnimatorBase>(includeInactive: true)) motion.ReinitOnStart = true;
    }

    // Each part rotates around a single axis, so that the rotation can be reversed.
    private static IEnumerable<(SceneObject Part, Vector3 Drift, Vector3 Turn)> Drifts(SceneObject thing, int number)
    {
        // The copy keeps the loop steady while the caller changes the parts between two steps.
        foreach (var (i, part) in thing.Children.ToArray().Index())
        {
            var any = new Vector3(Parts.Any(number + i, 1), Parts.Any(number + i, 2), Parts.Any(number + i, 3));
            var axis = i % 3 == 0 ? Vector3.UnitX : i % 3 == 1 ? Vector3.UnitY : Vector3.UnitZ;
            // Pushes a part away from the piece's origin, plus a varied offset that does not grow
            // with `size`. Where Any gives 0.5, the sideways offset is 0.5 * 1.6 - 0.8 = 0, the
            // lift 0.8 + 0.3 = 1.1, and the turn 0.
            yield return (part, part.Transform.LocalPosition * new Vector3(0.6f, 0.35f, 0.6f) + any * 1.6f - new Vector3(0.8f, -0.3f, 0.8f),
                axis * (160 * Parts.Any(number + i, 4) - 80));
        }
    }

    /// <summary>
    /// Legs higher than 1 belong to the table, which is wider than deep: they stand at 0.74 * 1.4 =
    /// 1.04 in x, but at 0.74 in z.
    /// </summary>
    private void AddLegs(SceneObject thing, float away, float height)
    {
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
            Add(thing, "Cube", new(x * away * (height > 1 ? 1.4f : 1), height / 2, z * away), new(0.2f, height, 0.2f), paints.Oak);
    }

    private void Add(SceneObject thing, string shape, Vector3 place, Vector3 extent, Material paint, Vector3 turn = default) =>
        thing.Part("Part", place * size).Solid(shape, default, extent * size, paint, turn);
}
