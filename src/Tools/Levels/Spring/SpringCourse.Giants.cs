using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Huge plants that lie flat on the ground or on the water.
internal sealed partial class SpringCourse
{
    private readonly List<(Vector3 Middle, float Size)> leaves = [];

    // The times in seconds at which the line passes the stem and the tip of the huge leaf.
    private double StemTime => course.Phrase(2) + 0.1;
    private double TipTime => course.Bar(9) + 1.4;

    // A huge leaf unrolls on the ground below the path.
    private void UnrollLeaf()
    {
        const float height = 0.04f;
        var start = new Vector3(MiddleAt(StemTime), course.FloorAt(course.Phrase(2) + 1).Height - course.Depth, CourseWay.Ahead(StemTime));
        var leaf = new SceneObject("Huge leaf");
        var sheet = leaf.Part("Unrolls", default).Flows(course.Phrase(2) - 0.4, 1.1f, ease: Ease.OutCubic);
        const int steps = 24;
        foreach (var side in new[] { -1, 1 })
        {
            var corners = Enumerable.Range(0, steps).Select(i => LeafAt(i / (float)steps, side))
                .Concat(Enumerable.Range(0, steps).Select(i => LeafAt(1 - i / (float)steps, 0))).Select(corner => corner - start);
            if (side < 0) corners = corners.Reverse();
            var outline = Ink.Shape(corners.Select(static corner => new Vector2(corner.X, corner.Z)));
            sheet.Solid("Plate " + outline, new(0, height, 0), new(1, 0.004f, 1), side < 0 ? colors.LitLeaf : colors.DimLeaf);
            for (var share = 0.04f; share < 0.86f; share += 0.075f)
                AddVein(LeafAt(share, 0), Vector3.Lerp(LeafAt(share + 0.08f, 0), LeafAt(share + 0.08f, side), 0.86f), 0.28f);
        }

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
        const float half = 10.5f;
        var time = double.Lerp(StemTime, TipTime, share);
        var width = half * MathF.Pow(MathF.Max(MathF.Sin(share * MathF.PI), 0), 0.45f);
        return new(MiddleAt(time) + side * width, course.FloorAt(course.Phrase(2) + 1).Height - course.Depth, CourseWay.Ahead(time));
    }

    // The caterpillar crawls along the path behind the line, and eats the huge leaf on both sides on the beat.
    private void FeedCaterpillar()
    {
        // `behind` is the time in seconds by which the head follows the line, and `apart` the time between two rings.
        const int rings = 10;
        const float behind = 0.62f, apart = 0.165f, size = 2;
        var (from, to) = (course.Phrase(2) + 2 * beat, course.Bar(9) - 0.7);
        var beats = (int)((to - from) / beat) + 2;
        for (var i = rings; i >= 0; i--)
        {
            var (number, later) = (i, behind + i * apart);
            CrawlBehind(from, (float)(to - from) + 0.6f, later, i == 0 ? 2.2f : 0.9f, part =>
            {
                part = part.Part("Leaves", default).Shrinks(to + 0.02 * number, new(0.01f), 0.3f).Part("Grows", default).Grows(from + 0.06 * number, 0.4f);
                if (number == 0) colors.Caterpillar.AddHead(part.Part("Chews", default).Sways(from, beat / 2, 2 * beats, new(0, 0, 9)), from, beats, 62, size, beat);
                else colors.Caterpillar.AddRing(part, number, rings, 2.1f * size, from + 2 * beat, 2 * beat, beats / 2);
            });
        }

        foreach (var (i, time) in course.Beats(from + beat, to).Index())
            foreach (var side in new[] { -1, 1 })
            {
                var width = 10 + 3 * Any(i, 15 + side);
                var place = new Vector3(MiddleAt(time - behind) + side * 6.2f, course.FloorAt(time).Height - course.Depth, CourseWay.Ahead(time - behind));
                var bite = new SceneObject("Bite");
                bite.Part("Grows", new(0, 0.07f + 0.004f * (i % 2), 0)).Grows(time + (side > 0 ? beat / 2 : 0), 0.15f)
                    .Solid("Cylinder 16", default, new(width, 0.002f, width), colors.Lawn);
                course.Put(bite, new(time, place, 0));
            }
    }

    // Moves an object along the path, `behind` seconds after the line. The object waits below the ground.
    private void CrawlBehind(double from, float seconds, double behind, float height, Action<SceneObject> fill)
    {
        var steps = (int)(seconds / beat * 4);
        var places = Enumerable.Range(-1, steps + 3).Select(i => course.On(from - behind + i * beat / 4).Place + new Vector3(0, height, 0)).ToArray();
        var start = places[1] - new Vector3(0, 12, 0);
        var way = Enumerable.Range(1, steps + 1).Select(i => (places[i] - start, (places[i + 1] - places[i - 1]) / 6)).ToArray();
        course.Put(Garden.Flight("Hungry caterpillar", from, steps * beat / 4, 1, way, fill), new(from, start, 0));
    }

    // Adds dew to the huge leaf, keeps the leaf free of plants, and lays smaller leaves around it.
    private void ClearLeaf()
    {
        const int places = 26;
        for (var i = 1; i < places; i++)
        {
            var side = i % 2 == 0 ? 1 : -1;
            var place = Vector3.Lerp(LeafAt(i / (float)places, 0), LeafAt(i / (float)places, side), 0.5f + 0.3f * Any(i, 17));
            if (!course.TryTake(place, 0.7f, 0.4f)) continue;
            var drop = new SceneObject("Dew");
            var size = 1 + 0.8f * Any(i, 19);
            // The caterpillar eats the drop with the leaf.
            drop.Part("Drop", new(0, 0.05f, 0)).Grows(course.Phrase(2) + beat * (2 + i % 4), 0.5f, Ease.OutElastic)
                .Part("Shrinks", default).Shrinks(Math.Max(place.Z / CourseWay.Ahead(1) + 0.2, course.Phrase(2) + 3 * beat), new(0.01f), 0.2f)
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
        var middle = spot.Place + size / 2 * Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(new(0, spot.Yaw, 0)));
        if (leaves.Exists(leaf => Vector3.Distance(leaf.Middle, middle) < 0.46f * (leaf.Size + size))) return;
        leaves.Add((middle, size));
        course.Put(FlatLeaf(unrolls, size, lit, dim, vein), spot);
    }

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
            if (course.Steps.Any(step => MathF.Abs(CourseWay.Ahead(step.From) - spot.Place.Z) < size / 2)) continue;
            var raft = new SceneObject("Raft");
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
                pad.Solid("Petals 8", middle, new Vector3(0.28f, 0.21f, 0.28f) * size, colors.Pale, new(0, 22, 0));
            }

            course.Put(raft, spot);
        }
    }

    // A giant flower opens under the path: first every second large petal, then the large petals between them. Seeds appear when the line reaches the heart.
    private void OpenGiant()
    {
        const int petals = 14, seeds = 70;
        const float heart = 7.5f, length = 25, layer = 0.022f;
        var reaches = course.Bar(47) + 2 * beat;
        var middle = new Vector3(MiddleAt(reaches), course.FloorAt(reaches).Height - course.Depth, CourseWay.Ahead(reaches));
        course.KeepFree(middle, length, reaches);
        // The flower covers the shadow of the path on the grass. `AddShadows` lays the shadow on the petals instead.
        var flower = new SceneObject("Giant flower");
        var bottom = flower.Part("Ground", new(0, 0.07f, 0));
        for (var i = 0; i < petals; i++)
        {
            var turn = (i + 0.5f) * 360 / petals;
            AddPetal(bottom, turn, OpensAt(i), length, 5.6f, i % 2 * layer / 2, colors.Row, colors.OtherRow);
            AddPetal(bottom, turn + 180f / petals, reaches + beat, 0.6f * length, 3.4f, (1 + i % 2 / 2f) * layer, colors.Blush, colors.DimBlush);
        }

        AddShadows();
        bottom.Part("Heart", new(0, 3 * layer, 0)).Grows(OpensAt(0) - beat, 0.8f)
            .Solid("Cylinder 40", default, new(2 * heart, 0.004f, 2 * heart), colors.Heart);
        for (var i = 1; i < seeds; i++)
        {
            // The seeds form spirals, as in a sunflower.
            var (away, angle) = (heart * 0.96f * MathF.Sqrt(i / (float)seeds), i * 137.5f * Maths.Radians);
            bottom.Part("Seed", new(away * MathF.Cos(angle), 3 * layer, away * MathF.Sin(angle)))
                .Grows(reaches - 2 * beat + 2 * beat * i / seeds, 0.3f)
                .Solid("Sphere 6", default, new(0.8f, 0.5f, 0.8f), colors.Seeds);
        }

        course.Put(flower, new(reaches, middle, 0));

        // Returns the time at which a large petal opens.
        double OpensAt(int petal) => reaches - (petal % 2 == 0 ? 7 : 5) * beat;

        // Lays the shadow of the path on the petals, one strip for each straight part.
        void AddShadows()
        {
            foreach (var (i, from) in course.Way.Corners.Index().SkipLast(1))
            {
                const double step = 0.02;
                var shaded = Enumerable.Range(0, (int)((course.Way.Corners[i + 1] - from) / step) + 1).Select(n => ShadeAt(from + n * step))
                    .Where(place => place.Length() < 0.9f * length).ToList();
                if (shaded.Count < 10) continue;
                var (place, way) = ((shaded[0] + shaded[^1]) / 2, shaded[^1] - shaded[0]);
                var width = course.FloorAt(from).Width;
                bottom.Part("Shadow", place with { Y = 2 * layer }, new(0, YawOf(way), 0)).Grows(OpensAt(1) + 0.3, 0.3f)
                    .Solid("Plane", default, new(width, 0.001f, way.Length() + width), colors.PetalShade);
            }
        }

        // Returns where the middle of the path casts its shadow at a time, relative to the middle of the flower.
        Vector3 ShadeAt(double time) => (course.Way.At(time) - middle + new Vector3(-0.48f, 0, 0.69f) * course.Depth) with { Y = 0 };
    }

    // The heart of a sunflower is as large as a field. Its seeds rise ahead of the line, and its petals stand around it until the line comes near.
    private void CrossSunflower()
    {
        const int seeds = 300, petals = 24, rows = 16;
        const float radius = 32;
        var (from, to) = (course.Phrase(8), course.Bar(53));
        var (time, ends) = ((from + to) / 2, to - 0.1);
        var middle = new Vector3(MiddleAt(time), course.FloorAt(time).Height - course.Depth, CourseWay.Ahead(time));
        course.KeepFree(middle, radius + 10, time);
        var flower = new SceneObject("Field of seeds");
        flower.Add<Landmark>();
        var field = flower.Part("Sinks", default).Leaves(ends, new(0, -2, 0), 0.4f);
        field.Part("Heart", new(0, 0.035f, 0)).Grows(from + 0.1, beat).Solid("Cylinder 40", default, new(2 * radius, 0.004f, 2 * radius), colors.Disc);
        var waves = Enumerable.Range(0, rows).Select(row => field.Part("Row", default).Rises(from - 0.05 + 0.2 * row, new(0, -2.5f, 0), 0.5f)).ToArray();
        for (var i = 1; i < seeds; i++)
        {
            // The seeds form spirals. They are green in the middle, then yellow and brown by turns, and the outermost ones are in bloom.
            var share = MathF.Sqrt(i / (float)seeds);
            var (ahead, aside) = MathF.SinCos(i * 137.508f * Maths.Radians);
            var size = 1.7f + 1.3f * share;
            var material = share < 0.22f ? colors.Leaf : share > 0.86f ? colors.Skin : i % 21 < 11 ? colors.Heart : colors.Husk;
            waves[(int)((ahead * share + 1) / 2 * (rows - 0.01f))].Solid("Cone 4", new Vector3(aside, 0, ahead) * share * (radius - 1.5f) + new Vector3(0, 0.3f, 0),
                new(size, 0.9f, 1.5f * size), material, new(0, MathF.Atan2(aside, ahead) * Maths.Degrees, 0));
        }

        for (var i = 0; i < petals; i++)
        {
            var turn = 360f * i / petals;
            var (aside, ahead) = MathF.SinCos(turn * Maths.Radians);
            // Where the line comes from lies another flower.
            if (ahead < -0.2f) continue;
            var foot = field.Part("Rim", new(radius * aside, 0.2f, radius * ahead));
            AddPetal(foot, turn, from - beat + 0.03 * i, 20, 5.4f, i % 2 * 0.011f, colors.Skin, colors.OtherRow, to - 4 * beat + 0.1 * Math.Min(i, petals - i));
        }

        course.Put(flower, new(from, middle, 0));
    }

    // Adds a flat petal, which shoots out from the middle of its flower.
    private static void AddPetal(SceneObject flower, float turn, double opens, float length, float width, float height, Material lit, Material dim,
        double unfolds = 0)
    {
        var petal = flower.Part("Turn", new(0, height, 0), new(0, turn, 0)).Part("Petal", default).Flows(opens, 0.5f, ease: Ease.OutBack)
            .Part("Stands", default).Unfolds(unfolds, new(-76, 0, 0), 0.7f, Ease.OutCubic);
        foreach (var side in new[] { -1, 1 })
            petal.Solid("Plate 0,0 0.5,0.25 0.92,0.6 1,0.8 0.75,0.94 0.3,1 0,0.96", default, new(side * width, 0.002f, length), side < 0 ? lit : dim);
    }

    private static float YawOf(Vector3 way) => MathF.Atan2(way.X, way.Z) * Maths.Degrees;

    // Returns the mean x coordinate of the path around a time.
    private float MiddleAt(double time) => course.Way.MeanX(time, 12, 0.1);
}
