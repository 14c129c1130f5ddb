using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A garden that wakes up, from the dark into the sun.</summary>
internal sealed partial class SpringCourse
{
    // The height of the lowest flat flowers, and the vertical distance between flat flowers that overlap, in world units. The lowest ones lie above
    // the shadows of plants.
    private const float FlowerLayer = 0.07f;

    private readonly CourseBuilder course;
    private readonly SpringColors colors = new();
    private readonly float beat;
    private readonly Flora flora;
    private readonly Fauna fauna;

    private SpringCourse(CourseBuilder course)
    {
        this.course = course;
        beat = course.Beat;
        flora = new(beat, colors.Leaf, colors.Petal, colors.Pale, colors.Heart, colors.Shade);
        fauna = new(colors.Leaf, colors.Heart, colors.Pale, colors.Shade);
    }

    public static void Build(CourseBuilder course) => new SpringCourse(course).Plant();

    private void Plant()
    {
        LayFloor();
        course.Wear(colors.Phrases, 0.4f);
        course.Wear(colors.Daylight, course.Bar(9));
        course.Wear(colors.Sunburst, course.Bar(17) - beat, beat);
        course.Wear(colors.Poppies, course.Bar(17));
        course.Wear(colors.Lagoon, course.Bar(25));
        course.Wear(colors.Lanterns, course.Bar(33));
        course.Wear(colors.Blossom, course.Bar(53));
        course.Wear(colors.Sunburst, course.Phrase(7) - 2 * beat, 2 * beat);
        LookAround();
        foreach (var crown in course.Song.Crowns) course.Put(Moods.Quake(crown + 0.7, 0.25f, 0.3f), course.On(crown));
        course.Land(colors.Lawn, colors.Shade);
        ThrowFromLeaf();
        ClimbMushroom();
        ClimbBlossoms();
        course.LayPlanks(course.Bar(45.6), course.Bar(47.5), colors.Path);
        CloseSteps();
        course.Pattern(Motifs.Leafy, colors.Meadow, 0, course.Song.End + 4, 7, every: 2, turn: 60, height: 0.007f);
        course.CrossCorners(_ => Motifs.Leaf(colors.Petal, colors.Pale), course.Bar(4), course.Song.End);
        AddHorizon();
        SpreadMeadow();
        PaintGround(course.Bar(9) + 2.4, course.Phrase(3));
        PaintGround(course.Bar(17), course.Phrase(4) - 0.2);
        FillBends();
        LayLane();
        LayNightLeaves();
        UnrollLeaf();
        FeedCaterpillar();
        LaySun();
        LeadCaterpillar();
        LeapCaterpillar();
        RearCaterpillar();
        BlowDandelions();
        Hatch();
        RaiseMaypole();
        LeadBumblebee();
        OpenOnTaps();
        ClearLeaf();
        Dawn();
        Wake();
        Morning();
        Water();
        Rain();
        Clearing();
        Noon();
        Avenue();
        Fields();
        End();
        Surround();
    }

    private void LayFloor()
    {
        course.Floor(0, width: 3.2f, thickness: 0.7f);
        course.Floor(course.Phrase(2), width: 3.05f, drop: 1);
        course.Floor(course.Phrase(3), width: 3.04f);
        // With `springs`, a piece of the path lies low until it springs up. With `rests`, it does not move.
        course.Jump(LeafThrows, LeafFlight, 5, pad: 0.14);
        FloorMotion springs = static (piece, comes, _) => piece.Rises(comes, new(0, -1.4f, 0), 0.7f, Ease.OutElastic), rests = static (_, _, _) => { };
        StepDown(course.Song.Crowns[0], springs);
        course.Floor(course.Phrase(5), width: 3, motion: rests);
        course.Raise(CapBegins, CapEnds, (CapBegins + 0.85, CapHeight), (CapEnds - 0.85, CapHeight), (CapEnds, 0));
        StepDown(course.Song.Crowns[1], rests);
        course.Floor(course.Phrase(7), motion: springs);
        course.Raise(course.Bar(45.6), course.Bar(47.5), (course.Bar(46.3), NoseHeight), (course.Bar(46.8), NoseHeight), (course.Bar(47.5), 0));
        course.Raise(BlossomsBegin, BlossomsEnd, (BlossomsBegin + 1.2, BlossomHeight), (BlossomsEnd - 1.1, BlossomHeight), (BlossomsEnd, 0));
        course.Floor(course.Song.Taps[^1], motion: rests);
        foreach (var bar in new[] { 24, 29.5, 31.5, 44 }) Bounce(course.Bar(bar) + beat / 2, beat, 1.6f);
    }

    // Lowers the path by one unit after a crown. Then a mushroom bounces the line up.
    private void StepDown(double crown, FloorMotion motion)
    {
        course.Floor(crown + 0.22, drop: 1, motion: motion);
        Bounce(crown + 2 * beat, 1.5f * beat, 2.6f);
    }

    private void Bounce(double time, double seconds, float height)
    {
        const float size = 2.6f;
        course.Jump(time, seconds, height, pad: 0.14);
        course.Put(flora.Trampoline(time, size, course.Depth - 0.1f), course.On(time).Up(-course.Depth));
    }

    // Where the ground drops, extends the lower ground below the upper ground. Otherwise, the camera would see the sky between them.
    private void CloseSteps()
    {
        foreach (var step in course.Steps.Skip(1))
        {
            var spot = course.On(step.From + 0.01).Straight;
            var place = new Vector3(spot.Place.X, step.Height - course.Depth - 0.01f, CourseWay.Ahead(step.From) - 1);
            course.Solid("Plane", spot with { Place = place }, new(400, 0.001f, 4), colors.Lawn);
        }
    }

    // Patches of lighter grass grow ahead of the line.
    private void SpreadMeadow()
    {
        foreach (var (i, time) in course.Beats(-3, course.Song.End + 8, every: 0.5).Index())
        {
            var isFar = i % 2 == 0;
            var size = (isFar ? 6 : 3) + 5 * Any(i, 1);
            var spot = course.OnGround(time, i % 4 < 2, isFar ? 12 + 40 * Any(i, 2) : -2 + 13 * Any(i, 2));
            // No patch lies at a step in the ground, which would cut it in half.
            if (course.Steps.Any(step => MathF.Abs(CourseWay.Ahead(step.From) - spot.Place.Z) < size / 2)) continue;
            var patch = new SceneObject("Patch");
            patch.Part("Grow", default).Grows(time < 6 ? 0 : time - 3, 0.8f).Solid("Cylinder 20", default, new(size, 0.004f, size), colors.Meadow);
            course.Put(patch, spot.Up(0.012f));
        }
    }

    // Single flat flowers open where the path turns aside and leaves the near ground of narrow windows empty.
    private void FillBends()
    {
        foreach (var (time, right, ahead, size, lit, dim) in new (double, float, float, float, Material, Material)[]
            { (22.5, -5.5f, -15, 9, colors.Blush, colors.DimBlush), (34, 0.5f, -9, 9, colors.Petal, colors.Pale),
                (55, -0.5f, -13, 8, colors.Petal, colors.Pale), (58.7, 0.6f, -12, 8, colors.Petal, colors.Pale),
                (61, -0.6f, -13, 8, colors.Petal, colors.Pale) })
        {
            var spot = course.OnGround(time, right, ahead);
            course.KeepFree(spot.Place, size / 2, spot.Time);
            var flower = new SceneObject("Flower in a bend");
            OpenFlat(flower.Part("Ground", new(0, 4 * FlowerLayer, 0)), OnBeat(time - 3 * beat), size, lit, dim);
            course.Put(flower, spot);
        }
    }

    // Huge flowers open flat on the ground.
    private void PaintGround(double from, double to)
    {
        foreach (var (i, time) in course.Beats(from - 2, to + 2, every: 3).Index())
        {
            var size = 14 + 6 * Any(i, 50);
            var spot = course.On(time).Straight.Up(-course.Depth).Moved((i % 2 == 0 ? 1 : -1) * (8 + 7 * Any(i, 51)), 0);
            if (course.Steps.Any(step => MathF.Abs(CourseWay.Ahead(step.From) - spot.Place.Z) < size / 2)) continue;
            var opens = OnBeat(Math.Max(time - 2.5, from));
            var flower = new SceneObject("Field");
            // Flowers on the same side may overlap, so their heights differ.
            OpenFlat(flower.Part("Closes", new(0, (i % 4 < 2 ? 1 : 2) * FlowerLayer, 0)).Swells(to, 0.4f, 1, new(0.001f, 1, 0.001f)), opens, size, colors.Row, colors.OtherRow);
            course.Put(flower, spot);
        }
    }

    // A lane of tall buds stands along the path. Each bud falls open on a beat before the line arrives. A larger flower lies around the end of the path.
    private void LayLane()
    {
        const float size = 14, aside = 10.5f, last = 34;
        var opens = course.Bar(53);
        foreach (var (i, time) in course.Beats(opens - 2 * beat, course.Song.End - 2, every: 2).Index())
        {
            var spot = course.On(time).Straight.Up(-course.Depth);
            spot = spot with { Place = spot.Place with { X = MiddleAt(time) + (i % 2 == 0 ? -aside : aside) } };
            var grows = opens + 0.1 * i;
            Lay(spot, grows, size, 2 * FlowerLayer, true, Math.Max(OnBeat(time - 1.5), grows + 2 * beat));
        }

        // This flower has no heart, because the huge flower at the end of the path would cover only a part of the heart.
        Lay(course.On(course.Song.End).Straight.Up(-course.Depth), opens + 6 * beat, last, FlowerLayer, false);

        void Lay(Spot spot, double time, float size, float height, bool hasHeart, double unfolds = 0)
        {
            course.KeepFree(spot.Place, 0.45f * size, spot.Time);
            var flower = new SceneObject("Lane");
            OpenFlat(flower.Part("Ground", new(0, height, 0)), time, size, colors.Row, colors.OtherRow, hasHeart, unfolds);
            course.Put(flower, spot);
        }
    }

    // Adds the petals of a flat flower, which open one after another, and its heart if `hasHeart` is true. The petals stand upright until `unfolds`.
    private void OpenFlat(SceneObject ground, double opens, float size, Material lit, Material dim, bool hasHeart = true, double unfolds = 0)
    {
        // The petals overlap, so every second one lies higher.
        const int petals = 8;
        const float layer = 0.0105f;
        for (var petal = 0; petal < petals; petal++)
            AddPetal(ground, 360f * petal / petals, opens + petal * beat / petals, size / 2, 0.135f * size, petal % 2 * layer, lit, dim, unfolds);
        if (!hasHeart) return;
        ground.Part("Heart", new(0, 2 * layer, 0)).Grows(opens, 0.9f)
            .Solid("Cylinder 20", default, new(0.26f * size, 0.002f, 0.26f * size), colors.Heart);
    }

    // Flowers open at the corners when the line reaches them. In the rain, mushrooms stand at the corners instead.
    private void OpenOnTaps()
    {
        foreach (var (i, tap) in course.Song.Taps.Index())
        {
            var spot = course.Beyond(tap, 1.5f).Up(-course.Depth).Straight;
            if (!course.TryTake(spot.Place, 0.9f, course.Depth - 0.2f)) continue;
            var phrase = course.PhraseAt(tap);
            if (phrase == 5)
            {
                course.Put(Lantern(i), spot);
                continue;
            }

            course.Put(phrase == 4
                ? flora.Lotus(tap - 0.1, 2.6f, colors.Pale)
                : flora.Flower(tap - 0.1, phrase == 1 ? 3.6f : 2.3f, course.Depth - 0.5f, phrase % 2 == 0 ? colors.Petal : colors.Pale, 5 + i % 3), spot);
        }
    }
}
