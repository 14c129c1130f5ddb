/*
 * Builds the huge leaf with its caterpillar and dew, the smaller leaves on the ground, the rafts
 * on the water, and petals for flowers. Times become places: `CourseWay.Ahead` gives the distance
 * along the path, and `MiddleAt` gives the smoothed middle of the path. `LeafAt` combines them
 * into points of the huge leaf, and the outline, the veins, the bites and the dew all use it, so
 * they stay aligned. Night leaves and the leaves around the huge one go through `LayLeaf`, where a
 * leaf that was laid earlier keeps its place.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Huge plants that lie flat on the ground or on the water.
internal sealed partial class SpringCourse
{
    /// <summary>
    /// Holds the middle and the length of each leaf that `LayLeaf` has laid. Night leaves and later
    /// leaves share the list, so the order of the calls decides which ones find room.
    /// </summary>
    private readonly List<(Vector3 Middle, float Size)> leaves = [];

    // The times in seconds at which the line passes the stem and the tip of the huge leaf.
    private double StemTime => course.Phrase(2) + 0.1;
    private double TipTime => course.Bar(9) + 1.4;

    // A huge leaf unrolls on the ground below the path.
    private void UnrollLeaf()
    {
        const float height = 0.04f;
        // The object is put at the stem, so corners and veins subtract this point from their
        // places in the world.
        var start = new Vector3(MiddleAt(StemTime), course.FloorAt(course.Phrase(2) + 1).Height - course.Depth, CourseWay.Ahead(StemTime));
        var leaf = new SceneObject("Huge leaf");
        var sheet = leaf.Part("Unrolls", default).Flows(course.Phrase(2) - 0.4, 1.1f, ease: Ease.OutCubic);
        const int steps = 24;
        foreach (var side in new[] { -1, 1 })
        {
            // The outline follows the edge from the stem to just before the tip, and then the
            // middle from the tip back to just before the stem. Stem and tip thus occur once each,
            // because the edge meets the middle there.
            var corners = Enumerable.Range(0, steps).Select(i => LeafAt(i / (float)steps, side))
                .Concat(Enumerable.Range(0, steps).Select(i => LeafAt(1 - i / (float)steps, 0))).Select(corner => corner - start);
            if (side < 0) corners = corners.Reverse();
            // The invariant culture matters here: a decimal comma would be confused with the comma
            // between the coordinates.
            var outline = string.Join(' ', corners.Select(static corner => FormattableString.Invariant($"{corner.X:0.##},{corner.Z:0.##}")));
            sheet.Solid("Plate " + outline, new(0, height, 0), new(1, 0.004f, 1), side < 0 ? colors.LitLeaf : colors.DimLeaf);
            for (var share = 0.04f; share < 0.86f; share += 0.075f)
                AddVein(LeafAt(share, 0), Vector3.Lerp(LeafAt(share + 0.08f, 0), LeafAt(share + 0.08f, side), 0.86f), 0.28f);
        }

        // The middle vein consists of 24 short pieces, because it bends with the path. `AddVein`
        // makes each piece 0.1 longer than its way, which closes the joints.
        for (var i = 0; i < steps; i++) AddVein(LeafAt(i / (float)steps, 0), LeafAt((i + 1) / (float)steps, 0), 0.6f);
        course.Put(leaf, new(course.Phrase(2), start, 0));

        void AddVein(Vector3 from, Vector3 to, float width)
        {
            var way = to - from;
            sheet.Solid("Cube", (from + to) / 2 - start + new Vector3(0, height + 0.0095f, 0), new(width, 0.004f, way.Length() + 0.1f), colors.Vein,
                new(0, YawOf(way), 0));
        }
    }

    // Returns a point of the huge leaf. `share` is 0 at the stem and 1 at the tip. `side` is -1 for the left edge, 0 for the middle and 1 for the right edge.
    private Vector3 LeafAt(float share, int side)
    {
        const float half = 12;
        var time = double.Lerp(StemTime, TipTime, share);
        // The small exponent makes the leaf broad near its ends: at a share of 0.25, the half
        // width is already about 10.3 of 12. The sine can be slightly negative at the tip because
        // of rounding, and `Pow` would then return NaN, so it is limited to 0.
        var width = half * MathF.Pow(MathF.Max(MathF.Sin(share * MathF.PI), 0), 0.45f);
        return new(MiddleAt(time) + side * width, course.FloorAt(course.Phrase(2) + 1).Height - course.Depth, CourseWay.Ahead(time));
    }

    // The caterpillar crawls along the edge of the huge leaf and takes bites on the beat.
    private void FeedCaterpillar()
    {
        // `lead` is the time in seconds by which the caterpillar is ahead of the line.
        const float size = 1.25f, seconds = 5.6f, lead = 1.1f;
        const int steps = 26;
        var from = course.Phrase(2) + beat;
        var way = new (Vector3 Place, Vector3 Pull)[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            way[i] = (HeadAt(from + seconds * i / steps), new(0, 0, 1));
            course.KeepFree(way[i].Place, 3.4f, from);
        }

        var first = way[0].Place;
        // The flight needs places relative to its start, but `KeepFree` above needs them in the
        // world, so the shift comes last. `first` is a copy and stays intact when the first place
        // becomes zero.
        for (var i = 0; i <= steps; i++) way[i].Place -= first;
        var digs = OnBeat(from + seconds - 2 * beat);
        course.Put(Garden.Flight("Hungry caterpillar", from, seconds, 1, way, flight => flight
            .Part("Digs", default).Leaves(digs, new(0, -7, 6), 1.5f * beat, Ease.InBack)
            .Part("Comes up", default).Rises(from, new(0, -9, -4), 2 * beat)
            .Take(Caterpillar.Build(from, seconds, default, size, beat,
                colors.Skin, colors.Stripe, colors.Cheeks, colors.White, colors.Ink, up: 62))), new(from, first, 0));

        // The bites start when the caterpillar has come up and end when it digs itself in.
        foreach (var (i, time) in course.Beats(from + 2 * beat, digs).Index())
        {
            var bite = new SceneObject("Bite");
            var width = 5 + 1.6f * Any(i, 15);
            // A disc in the color of the lawn looks like a hole. It must lie above the veins,
            // which are at 0.0495.
            bite.Part("Grows", new(0, 0.067f, 0)).Grows(time, 0.15f).Solid("Cylinder 16", default, new(width, 0.004f, width), colors.Lawn);
            course.Put(bite, new(time, HeadAt(time) + new Vector3(-1.4f, 0, 1.5f), 0));
        }

        // The head runs along the right edge, slightly outside it. The share grows evenly with
        // time, and `lead` moves the head forward to where the line arrives 1.1 seconds later.
        Vector3 HeadAt(double time) => LeafAt((float)((time + lead - StemTime) / (TipTime - StemTime)), 1) + new Vector3(0.6f, 0, 0);
    }

    // Adds dew to the huge leaf, keeps the leaf free of plants, and lays smaller leaves around it.
    private void ClearLeaf()
    {
        const int places = 26;
        for (var i = 1; i < places; i++)
        {
            var side = i % 2 == 0 ? 1 : -1;
            var place = Vector3.Lerp(LeafAt(i / (float)places, 0), LeafAt(i / (float)places, side), 0.5f + 0.3f * Any(i, 17));
            // The dew takes its places before the loop below keeps the leaf free. A drop that
            // finds no room is left out.
            if (!course.TryTake(place, 0.7f, 0.4f)) continue;
            var drop = new SceneObject("Dew");
            var size = 1 + 0.8f * Any(i, 19);
            drop.Part("Drop", new(0, 0.05f, 0)).Grows(course.Phrase(2) + beat * (2 + i % 4), 0.5f, Ease.OutElastic)
                .Solid("Sphere 12", default, new(size, 0.8f * size, size), colors.Dew)
                .Solid("Sphere 6", new(-0.16f, 0.42f, 0.06f), new(0.28f, 0.2f, 0.28f), colors.White);
            course.Put(drop, new(course.Phrase(2), place, 0));
        }

        for (var i = 1; i < places; i++)
            foreach (var side in new[] { -1, 1 })
                course.KeepFree(Vector3.Lerp(LeafAt(i / (float)places, 0), LeafAt(i / (float)places, side), 0.5f), 4, course.Phrase(2));
        for (var i = 0; i < 18; i++)
        {
            var side = i % 2 == 0 ? 1 : -1;
            // The integer division puts the leaves in pairs, one on each side: 0 and 1 get a share
            // of 0.06, and 16 and 17 get 0.94. The distance starts from 17, because the huge leaf
            // reaches 12 units from its middle.
            var place = LeafAt(0.06f + i / 2 * 0.11f, 0) + new Vector3(side * (17 + 20 * Any(i, 24)), 0, 0);
            LayLeaf(new(course.Phrase(2), place, side * (38 + 60 * Any(i, 25))), course.Phrase(2) + beat * (i % 4), 12 + 8 * Any(i, 23),
                colors.LitLeaf, colors.DimLeaf, colors.Vein);
        }
    }

    // In the dark, large leaves lie beside the path.
    private void LayNightLeaves()
    {
        foreach (var (i, time) in course.Beats(-4, course.Phrase(2) - 0.5).Index())
        {
            var isLeft = i % 2 == 0;
            LayLeaf(course.OnGround(time, isLeft, 4 + (i % 4 < 2 ? 8 : 30) * Any(i, 27)).Turned((isLeft ? -1 : 1) * (20 + 70 * Any(i, 28))),
                0, 9 + 7 * Any(i, 26), colors.Row, colors.OtherRow, colors.Meadow);
        }
    }

    // Lays a flat leaf on the ground, unless it would touch another one.
    private void LayLeaf(Spot spot, double unrolls, float size, Material lit, Material dim, Material vein)
    {
        // A spot marks the stem, and the leaf extends from there in the direction of its yaw. With
        // a yaw of 0 and a size of 12, the middle is 6 units ahead.
        var middle = spot.Place + size / 2 * Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(new(0, spot.Yaw, 0)));
        // Each leaf counts as a circle with a radius of 0.46 of its length. Sizes of 10 and 14
        // thus need 11.04 units between their middles.
        if (leaves.Exists(leaf => Vector3.Distance(leaf.Middle, middle) < 0.46f * (leaf.Size + size))) return;
        leaves.Add((middle, size));
        course.Put(FlatLeaf(unrolls, size, lit, dim, vein), spot);
    }

    /// <summary>
    /// Builds a leaf from its stem at the origin to its tip at `size` along the z axis. One outline
    /// of unit length serves both halves, since a negative width mirrors it.
    /// </summary>
    private static SceneObject FlatLeaf(double unrolls, float size, Material lit, Material dim, Material vein)
    {
        var leaf = new SceneObject("Leaf");
        var sheet = leaf.Part("Unrolls", new(0, 0.0363f, 0)).Flows(unrolls, 0.9f, ease: Ease.OutCubic);
        foreach (var half in new[] { -1, 1 })
        {
            sheet.Solid("Plate 0,0 0.16,0.12 0.27,0.34 0.28,0.55 0.18,0.8 0,1", default, new(half * size, 0.002f, size), half < 0 ? lit : dim);
            for (var i = 1; i < 5; i++)
                sheet.Part("Vein", new(0, 0.0087f, 0.16f * i * size), new(0, half * 48, 0))
                    .Solid("Cube", new(0, 0, 0.11f * size), new(0.22f, 0.002f, 0.22f * size), vein);
        }

        sheet.Solid("Cube", new(0, 0.0087f, 0.46f * size), new(0.4f, 0.002f, 0.92f * size), vein);
        return leaf;
    }

    // Lays leaves of water lilies as large as rafts around the path.
    private void FloatRafts()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(4) - 2, course.Phrase(5) - 2, every: 1.5).Index())
        {
            var size = 7 + 5 * Any(i, 31);
            if (course.FindRoom(time, i % 2 == 0, size / 2, 0.6f, 1 + 22 * Any(i, 32), 44) is not { } spot) continue;
            // A raft would get in the way of a step, so it is left out if a step starts within
            // half its size along the path, on either side.
            if (course.Steps.Any(step => MathF.Abs(CourseWay.Ahead(step.From) - spot.Place.Z) < size / 2)) continue;
            var raft = new SceneObject("Raft");
            // The first raft belongs to a time two seconds before the phrase and would grow six
            // seconds before it. The maximum delays it to 0.3 seconds before the phrase, and the
            // next ones follow at least 0.1 seconds apart.
            var pad = raft.Part("Grows", default).Grows(Math.Max(time - 4, course.Phrase(4) - 0.3 + 0.1 * i), 0.7f)
                .Part("Floats", new(0, 0.1f, 0), new(0, 360 * Any(i, 33), 0)).Floats(course.Phrase(4), 2 * beat, 16, new(0, 0.14f, 0));
            pad.Solid("Pad 24", default, new(size, 0.3f, size), colors.Rim);
            pad.Solid("Pad 24", new(0, 0.1f, 0), new(0.9f * size, 0.3f, 0.9f * size), colors.Leaf);
            for (var vein = 1; vein < 9; vein++)
                pad.Part("Vein", new(0, 0.26f, 0), new(0, 40 * vein, 0))
                    .Solid("Cube", new(0, 0, 0.2f * size), new(0.03f * size, 0.01f, 0.4f * size), colors.Rim);
            if (i % 3 == 0)
            {
                var middle = new Vector3(0, 0.3f + 0.05f * size, 0);
                pad.Solid("Petals 8", middle, new Vector3(0.42f, 0.16f, 0.42f) * size, colors.Petal);
                // The inner petals are narrower and taller, and their turn of 22 degrees puts them
                // between the outer ones.
                pad.Solid("Petals 8", middle, new Vector3(0.28f, 0.21f, 0.28f) * size, colors.Pale, new(0, 22, 0));
            }

            course.Put(raft, spot);
        }
    }

    // Adds a flat petal, which shoots out from the middle of its flower.
    private static void AddPetal(SceneObject flower, float turn, double opens, float length, float width, float height, Material lit, Material dim,
        double unfolds = 0)
    {
        // The outer part sets the direction, so the inner ones can flow along their own z axis and
        // tilt around the base of the petal.
        var petal = flower.Part("Turn", new(0, height, 0), new(0, turn, 0)).Part("Petal", default).Flows(opens, 0.5f, ease: Ease.OutBack)
            .Part("Stands", default).Unfolds(unfolds, new(-76, 0, 0), 0.7f, Ease.OutCubic);
        foreach (var side in new[] { -1, 1 })
            petal.Solid("Plate 0,0 0.5,0.25 0.92,0.6 1,0.8 0.75,0.94 0.3,1 0,0.96", default, new(side * width, 0.002f, length), side < 0 ? lit : dim);
    }

    /// <summary>
    /// Returns 0 degrees for straight ahead and 90 for the positive x direction, so (1, 0, 1) gives
    /// 45. The height is ignored.
    /// </summary>
    private static float YawOf(Vector3 way) => MathF.Atan2(way.X, way.Z) * Maths.Degrees;

    // Returns the mean x coordinate of the path around a time.
    private float MiddleAt(double time) => course.Way.MeanX(time, 12, 0.1);
}
