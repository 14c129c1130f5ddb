using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The plants and animals in each phrase of the song.
internal sealed partial class SpringCourse
{
    // In the dark, flowers open with the tune.
    private void Dawn()
    {
        for (var i = 0; i < 22; i++)
        {
            var time = i * 0.22 - 2;
            if (i % 4 == 1)
                course.PutFree(flora.Mushroom(beat * (i % 2), 12, 2.4f + Any(i, 4), 1.3f + Any(i, 5), colors.Petal, colors.Pale), time, i % 8 == 1, 1.5f, 3);
            else course.PutFree(flora.Flower(i % 8 * beat / 2, 1.9f, 1.6f, i % 3 == 0 ? colors.Pale : colors.Petal, 5 + i % 3), time, i % 2 == 0, 0.9f, 1.8f);
            course.Put(fauna.Firefly(1.3f + Any(i, 9), 1.5f + Any(i, 10)), course.OnGround(i * 0.3 - 1.5, i % 2 == 0, 1 + 8 * Any(i, 13)));
        }

        foreach (var (i, note) in course.Notes("marimba", 1).Index())
            course.PutFree(flora.Flower(note, 1.6f + 0.5f * Any(i, 3), 1.5f, colors.Petal, 5 + i % 3), note + 1.6, i % 2 == 0, 0.9f, 1.8f);
    }

    // Flowers open, mushrooms bounce, and ferns unroll.
    private void Wake()
    {
        for (var i = 0; i < 16; i++)
        {
            var size = 2.6f + 2.8f * Any(i, 21);
            course.PutFree(flora.Daisy(course.Phrase(2) + i * 0.025, size, i % 3 == 0 ? colors.Petal : colors.Pale),
                course.Phrase(2) + i * 0.5, i % 2 == 0, size / 2, 0.8f, 0.4f + 8 * Any(i, 22), 18);
        }

        foreach (var (i, time) in course.Beats(course.Phrase(2) - 2, course.Phrase(3) - 2, every: 4).Index())
        {
            course.PutFree(flora.Mushroom(OnBeat(time - 2 * beat), 14, 2.6f + Any(i, 4), 1.4f + Any(i, 5), colors.Petal, colors.Pale),
                time + 2, i % 2 == 0, 1.5f, 3);
            course.PutFree(flora.Fern(time + 1, 3), time + 2.4, i % 2 == 1, 1.5f, 3);
        }

        Sprinkle(2, "marimba", colors.Pale);
    }

    // Trees burst into blossom, and bees fly around.
    private void Morning()
    {
        course.Put(Weather.Petals(course, course.Phrase(3), course.Phrase(4), colors.Cheeks, 7), course.On(course.Phrase(3)).Straight);
        // From bar 15 on, the hoops of the caterpillar need an empty sky around them. The trees stand two seconds farther ahead.
        foreach (var (i, time) in course.Beats(course.Phrase(3) - 1, course.Bar(15) - 2, every: 2).Index())
        {
            // Two tall trees alternate with two low trees, because the side changes with each tree.
            var height = i / 2 % 2 == 0 ? 9 : 6;
            course.PutFree(flora.Tree(OnBeat(time + 0.4), height, i % 3 == 0 ? colors.Blush : colors.Petal),
                time + 2, i % 2 == 0, 0.45f * height, height, farthest: 16);
        }

        foreach (var (i, time) in course.Beats(course.Phrase(3) - 1, course.Phrase(4) - 2, every: 4).Index())
            course.PutFree(fauna.Bee(time - 1, 8, 1.6f, 2.6f, 0.9f), time + 2, i % 2 == 1, 1.5f, 3);
        Sprinkle(3, "marimba", colors.Petal);
    }

    // Frogs leap from leaf to leaf, and large flowers open on the lake.
    private void Water()
    {
        SwimCarps();
        LayStones();
        FloatRafts();
        OpenLotus(course.Phrase(4), 0.5, false);
        foreach (var bar in new[] { 25, 26.5, 28 }) OpenLotus(course.Bar(bar), 2.2, true);

        for (var bar = 21; bar < 29; bar += 2)
        {
            var isLeft = bar % 4 == 1;
            var leaps = new List<(double Time, Vector3 Place)>();
            foreach (var note in course.Song.Notes("marimba", course.Bar(bar), course.Bar(bar + 2)))
            {
                // A leap takes 0.3 s.
                if (leaps.Count > 0 && note - leaps[^1].Time < 0.35) continue;
                if (course.FindRoom(note + 1, isLeft, 1.1f, 0.3f, 0.4f, 7) is not { } spot) continue;
                course.Put(flora.Pad(2.2f, 360 * Any(leaps.Count, bar)), spot);
                leaps.Add((note, spot.Place));
            }

            if (leaps.Count > 0) course.Put(fauna.Frog(leaps, 1.5f), new(course.Bar(bar), leaps[0].Place, 0));
        }

        foreach (var (i, time) in course.Beats(course.Bar(25) - 0.5, course.Phrase(5) - 2 * beat, every: 1.5).Index())
            course.PutFree(Bulrushes(i), time + 1, i % 2 == 0, 1.6f, 5, nearest: 1.5f, farthest: 16);
        foreach (var (i, time) in course.Beats(course.Phrase(4) - 1, course.Phrase(5) - 1).Index())
        {
            if (i % 4 == 2) course.PutFree(fauna.Fish(time + 0.5, 1.1f, colors.Heart), time + 1.2, i % 8 == 2, 1.6f, 2);
            else course.PutFree(flora.Pad(1.5f + Any(i, 6), 360 * Any(i, 7)), time + 1.5, i % 2 == 0, 1.1f, 0.3f, farthest: 14);
        }
    }

    // A row of stones beside the path rises and sinks in a wave.
    private void LayStones()
    {
        const float size = 3.1f, aside = 8.5f;
        const int count = 8;
        var time = course.Bar(25.2);
        var spot = course.On(time).Straight.Up(-course.Depth);
        spot = spot with { Place = spot.Place with { X = course.Way.MeanX(time + 1.5, 15, 0.1) - aside } };
        for (var i = 0; i < count; i++) course.KeepFree(spot.Place + new Vector3(0, 0, 1.1f * size * i), 0.7f * size, time);
        course.Put(flora.Stones(time - 2 * beat, 16, count, size), spot.Turned(-90));
    }

    private SceneObject Bulrushes(int number)
    {
        var piece = new SceneObject("Bulrushes");
        for (var i = 0; i < 5; i++)
        {
            var height = 3.4f + 2.6f * Any(number * 5 + i, 41);
            var stem = piece.Part("Stem", new(1.3f * MathF.Sin(i * 2.4f), -0.2f, 0.9f * MathF.Cos(i * 2.4f)), new(0, 0, 9 * MathF.Sin(i * 1.9f)))
                .Sways(course.Bar(24), 2 * beat, 12, new(0, 0, 5));
            stem.Solid("Prism 4", new(0, height / 2, 0), new(0.16f, height, 0.16f), colors.Leaf);
            stem.Solid("Cylinder 8", new(0, height, 0), new(0.5f, 1.3f, 0.5f), colors.Reed);
            stem.Solid("Leaf", new(0.3f, 0.36f * height, 0), new(0.45f, 0.2f, 0.8f * height), colors.Leaf, new(-74, 80 + 60 * i, 0));
        }

        return piece;
    }

    private void OpenLotus(double time, double later, bool isLeft)
    {
        var flower = new SceneObject("Great lotus");
        flower.Part("Bud", default).Grows(time - beat, beat).Take(flora.Giant(time, time + beat, time + 2 * beat, 8, 2.4f));
        course.PutFree(flower, time + later, isLeft, 4.2f, 1.6f, farthest: 14);
    }

    private void Rain()
    {
        var (from, to) = (course.Phrase(5), course.Phrase(6));
        course.Put(Weather.Rain(course, from, to, beat, colors.Pale, course.Depth), course.On(from).Straight);
        foreach (var bar in new[] { 31, 33, 35 }) WashAway(course.Bar(bar));
        // Caterpillars sleep in cocoons beside the path.
        foreach (var (i, late) in new[] { 5.9, 12.2 }.Index())
        {
            if (course.FindRoom(from + late, i == 0, 3, 8, 0.6f, 24) is not { } spot) continue;
            var cocoon = new SceneObject("Sleeps");
            cocoon.Part("Sinks", default).Leaves(to - 0.1, new(0, -17, 0), 0.6f).Take(Cradle(course.Song.End, i == 0 ? -1 : 1).Within(from, to + 2));
            course.Put(cocoon, spot);
            // Keeps the ground around the stem and in front of the cocoon free.
            course.KeepFree(spot.Moved(i == 0 ? -5.2f : 5.2f, 0).Place, 4, spot.Time);
            for (var near = 1; near < 9; near++) course.TryTake(spot.Moved(0, -3.5f * near).Place, 3, 0);
        }

        // In each bar, another huge mushroom lights up ahead of the line, alternately on the right and on the left. Where a huge mushroom does not
        // fit, the mushroom is smaller or missing.
        for (var i = 0; i < 8; i++)
        {
            var (lights, size, isLeft) = (from + i * course.Song.BarLength, 10.5f + 1.5f * Any(i, 30), i % 2 == 1);
            Spot? room = null;
            while (size > 5 && (room = course.FindRoom(lights + 2.2, isLeft, 0.55f * size, 1.5f * size, isLeft ? 3 : 6, 24)) is null) size *= 0.85f;
            if (room is { } spot) Light(lights, size, isLeft, spot);
        }

        // This mushroom stands where narrow windows would show only the sky.
        Light(from + 5 * course.Song.BarLength, 11, false, course.OnGround(59.7, 9, 34));

        void Light(double lights, float size, bool isLeft, Spot spot)
        {
            // The first mushrooms grow while the flower on the horizon sinks. Earlier they would hide the flower.
            var grows = Math.Max(lights - 2 * course.Song.BarLength, from - course.Song.BarLength);
            var mushroom = new SceneObject("Huge mushroom");
            mushroom.Part("Sinks", default).Leaves(to - 0.1, new(0, -1.7f * size, 0), 0.6f)
                .Part("Grows", default).Grows(grows, 2 * beat)
                .Take(Toadstool.Lamp(lights, beat, 12, size, 1.15f * size, isLeft ? 4 : -4, colors.Pale, colors.Petal, colors.Pale, colors.Glow))
                .Casts(0.4f * size, size, colors.Shade);
            course.Put(mushroom, spot);
        }

        foreach (var (i, time) in course.Beats(from - 1, to - 2).Index())
        {
            if (i % 3 == 0)
                course.PutFree(Toadstool.Small(OnBeat(time - 2 * beat), beat, 12, 2.2f + 1.4f * Any(i, 4), 2 + 1.4f * Any(i, 5),
                    colors.Pale, colors.Petal, colors.Pale), time + 2, i % 2 == 0, 1.9f, 4, nearest: 1.2f);
            // No puddles lie under the rows of tulips.
            if (time < to - 4.2) course.PutFree(Weather.Puddle(OnBeat(time), beat * 2, 4, 2.6f, colors.Pale, colors.Meadow), time + 1.5, i % 2 == 1, 1.2f, 0.1f);
        }
    }

    // Builds a mushroom at a corner. The mushroom lights up at the previous tap, and ducks when the line should turn at this corner.
    private SceneObject Lantern(int number)
    {
        const float size = 2.9f;
        var taps = course.Song.Taps;
        var (lights, tap, height) = (taps[number - 1], taps[number], course.Depth - 0.2f);
        var piece = new SceneObject("Lantern");
        piece.Solid("Cylinder 8", new(0, height / 2, 0), new(0.3f * size, height, 0.3f * size), colors.Pale);
        var cap = piece.Part("Cap", new(0, height, 0), new(8, 0, 0)).Swells(tap, 0.15f, 2, new(1.3f, 0.5f, 1.3f), Ease.OutQuad);
        cap.Solid(Toadstool.Cap, default, new Vector3(1, 0.8f, 1) * size, colors.Unlit).Lights(lights, Palette.Read("#FFD257"), 0.3f);
        Toadstool.AddDots(cap, size, colors.Pale);
        piece.Part("Shine", default).Grows(lights, 0.4f).Glow(new(0, 0.12f, 0), 12, colors.Glow, Palette.Read("#FF9A3C").WithAlpha(0.55f), tilt: 90);
        piece.Part("Sinks", default).Leaves(tap + 1, new(0, -1, 0), 0.4f).Part("Runs", new(0, 0.09f, 0)).Grows(tap, 1.3f, Ease.OutCubic)
            .Solid("Ripple 32", default, new(13, 1, 13), colors.Pale);
        return piece;
    }

    // The tail of the line blinks and disappears, as if the rain washed it away.
    private void WashAway(double time)
    {
        var drain = new SceneObject("Drain");
        drain.Add<DisappearingAnim>(drain =>
        {
            drain.TriggerTime = (float)time;
            drain.RetriggerOnCheckpoints = false;
            drain.OffOnBlinkDurations = [new(0.18f, 0.24f), new(0.18f, 0.24f)];
        });
        course.Put(drain, course.On(time));
    }

    // Adds rows of tulips, and other flowers beside the path.
    private void Clearing()
    {
        var (from, to) = (course.Phrase(6), course.Phrase(7));
        // The ground has a step here, so the rows before and behind it lie at different heights.
        var step = course.Steps.First(step => step.From > from).From;
        PlantRows(from - 2.5, step, from - 0.1, 0.3f);
        PlantRows(step, to + 1, from + 0.1, 0.9f);
        foreach (var (i, time) in course.Beats(from - 5 * beat, to, every: 0.75).Index())
            course.PutFree(flora.Flower(Math.Max(time, from), 1.8f, 1.7f, i / 2 % 2 == 0 ? colors.Petal : colors.Pale, 5),
                time + 1.5, i % 2 == 0, 0.8f, 2);
    }

    // Plants rows of tulips across the land, as on a flower farm.
    private void PlantRows(double from, double to, double time, float seconds)
    {
        const float width = 5;
        for (var i = -9; i < 9; i++)
        {
            if (i % 3 == 0) continue;
            var row = new SceneObject("Row");
            var length = CourseWay.Ahead(to - from);
            row.Part("Sinks", default).Leaves(course.Phrase(7) - beat, new(0, -0.2f, 0), beat).Part("Flow", default).Flows(time, seconds)
                .Solid("Cube", new(0, 0, length / 2), new(width - 0.5f, 0.08f, length), i % 3 is 1 or -2 ? colors.Row : colors.OtherRow);
            var middle = course.On(course.Phrase(6) + 3).Straight;
            course.Put(row, middle with { Place = new(middle.Place.X + i * width, course.FloorAt(to - 0.1).Height - course.Depth + 0.029f, CourseWay.Ahead(from)) });
        }

        // The tulips stand in flat shapes, `apart` units behind each other. Each shape contains the tulips of all rows of one colour.
        const float apart = 3;
        var tulips = new SceneObject("Tulips");
        var growth = tulips.Part("Sinks", default).Leaves(course.Phrase(7) - beat, new(0, -2, 0), beat).Part("Flow", default).Flows(time, seconds);
        for (var ahead = apart / 2; ahead < CourseWay.Ahead(to - from) - 0.7f * apart; ahead += apart)
            foreach (var (first, paint) in new[] { (1, colors.Petal), (2, colors.Pale) })
                growth.Solid("Sheet " + TulipsOf(first), new(0, 0, ahead + 0.4f * first), Vector3.One, paint, new(-58, 0, 0));
        var start = course.On(course.Phrase(6) + 3).Straight;
        course.Put(tulips, start with { Place = new(start.Place.X, course.FloorAt(to - 0.1).Height - course.Depth, CourseWay.Ahead(from)) });

        // Returns the outline of the tulips in every third row. The rows are connected deep below the ground, so that they form one shape.
        static string TulipsOf(int first)
        {
            const float deep = -3;
            (float X, float Y)[] tulip = [(-0.07f, 0), (-0.07f, 0.5f), (-0.36f, 0.75f), (-0.4f, 1.35f), (-0.2f, 1.15f), (0, 1.5f),
                (0.2f, 1.15f), (0.4f, 1.35f), (0.36f, 0.75f), (0.07f, 0.5f), (0.07f, 0)];
            var corners = new List<(float X, float Y)>();
            for (var i = first - 9; i < 9; i += 3)
            {
                corners.Add((i * width - 1.8f, deep));
                for (var k = -1; k < 2; k++) corners.AddRange(tulip.Select(corner => (i * width + k * 1.5f + 1.4f * corner.X, 1.4f * corner.Y)));
                corners.Add((i * width + 1.8f, deep));
            }

            corners.AddRange([(corners[^1].X, deep - 0.2f), (corners[0].X, deep - 0.2f)]);
            return string.Join(' ', corners.Select(static corner => FormattableString.Invariant($"{corner.X:0.##},{corner.Y:0.##}")));
        }
    }

    private void Noon()
    {
        var (from, to) = (course.Phrase(7), course.Phrase(8));
        course.Put(Weather.Petals(course, from, course.Song.End, colors.Petal, 7), course.On(from).Straight);
        foreach (var (i, time) in course.Beats(from - 1, to - 2, every: 5).Index())
            course.PutFree(flora.Tree(OnBeat(time + 0.4), 6, i % 3 == 0 ? colors.Blush : colors.Petal), time + 2, i % 2 == 0, 2.7f, 6, nearest: 2, farthest: 16);

        foreach (var (i, time) in course.Beats(to, course.Song.End - 2, every: 6).Index())
            course.PutFree(fauna.Butterfly(time - 1, 5, 1.6f, 3, 1.4f, i % 2 == 0 ? colors.Petal : colors.Pale), time + 2, i % 2 == 1, 1.6f, 3.5f, nearest: 2);
        Sprinkle(7, "marimba", colors.Pale);
    }

    // Large sunflowers turn like wheels.
    private void Fields()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(8) - 1, course.Bar(53) - 1, every: 3).Index())
        {
            var size = 7 + 2 * Any(i, 71);
            if (course.FindRoom(time + 1, i % 2 == 0, 0.5f * size, 1.3f * size, i % 2 == 0 ? 9 : 11, 24) is not { } spot) continue;
            var flower = new SceneObject("Tall flower");
            // The flower sinks as the camera turns. In the new view, the flower could hide the line.
            flower.Part("Ducks", default).Leaves(course.Bar(53) - beat, new(0, -1.7f * size, 0), beat)
                .Take(flora.Sunflower(OnBeat(time - 4 * beat), 20, size, 0.9f * size, i % 2 == 0 ? colors.Petal : colors.Pale))
                .Casts(0.4f * size, 0.9f * size, colors.Shade);
            course.Put(flower, spot);
        }

        foreach (var (i, time) in course.Beats(course.Phrase(8) - 1, course.Bar(53) - 2.2).Index())
            course.PutFree(flora.Sunflower(OnBeat(time - 2 * beat), 12, 3, 1.6f + Any(i, 4), i % 3 == 0 ? colors.Petal : colors.Pale),
                time + 1.6, i % 2 == 0, 1.5f, 2.6f);
    }

    // Two rows of equal cherry trees burst into blossom outside the lane of flat flowers.
    private void Avenue()
    {
        const float height = 8, left = -19, right = 26;
        var from = course.Bar(53);
        foreach (var (i, time) in course.Beats(from, course.Phrase(9) + 1, every: 2).Index())
        {
            var spot = course.On(time).Straight.Up(-course.Depth);
            spot = spot with { Place = spot.Place with { X = MiddleAt(time) + (i % 2 == 0 ? left : right) } };
            if (!course.TryTake(spot.Place, 0.4f * height, height, time)) continue;
            course.Put(flora.Tree(OnBeat(from + 0.3 * (time - from)), height, colors.Cheeks).Casts(0.5f * height, 0.7f * height, colors.Shade), spot);
        }
    }

    // A huge flower rises at the end of the path, and the line runs into its mouth.
    private void End()
    {
        const float front = 5.7f;
        var (comes, spot) = (course.Phrase(9), course.On(course.Song.End).Straight.Moved(0, front));
        course.TryTake(spot.Place, 15, 0);
        course.Put(flora.Giant(comes, course.Bar(58), course.Song.End, 30, course.Depth - 0.6f), spot.Moved(0, 3).Up(-course.Depth));
        course.Put(colors.Host.Welcome(comes, course.Song.End, beat, colors.Rim, colors.Skin), spot);
    }

    // Adds the sky with hills, rainbows and a sleeping flower on the horizon.
    private void AddHorizon()
    {
        var sky = new SceneObject("Sky", course.Root);
        sky.Add<Backdrop>();
        sky.Surround(colors.Sky, Daybreak.Distance + 8);
        foreach (var angle in new[] { -90, -45, 0, 45, 90 })
        {
            var side = sky.Part("Side", default, new(0, angle, 0));
            // Each side covers an eighth of the circle, so that the hills continue at the corners.
            side.Transform.LocalScale = new(MathF.Tan(22.5f * Maths.Radians), 1, 1);
            side.AddHills(-13, 4, 1, colors.Hills);
        }

        SpanRainbow(sky, course.Phrase(6) + 2 * beat, 2 * beat, course.Bar(45) + 1);
        SpanRainbow(sky, course.Phrase(9) - beat, 0.6f * beat, course.Song.End + 60);
        var sleeper = GoesAlong(sky.Part("Sleeper", new(0, -33, 84.5f))).Take(colors.Sleeper.Build(course.Phrase(7), course.Phrase(8), beat * 2, 40));
        sleeper.Transform.LocalScale = new(1.45f);
    }

    // A rainbow appears band by band above the hills. It disappears at `until`.
    private void SpanRainbow(SceneObject sky, double from, double every, double until)
    {
        var rainbow = sky.Part("Rainbow", new(0, -19, Daybreak.Distance + 3)).Leaves(until, new(0, -60, 0), 0.5f);
        foreach (var (i, band) in colors.Bands.Index())
        {
            var size = 62 * MathF.Pow(0.935f, i);
            rainbow.Part("Band", new(0, 0, 0.05f * i)).Grows(from + i * every, 1.2f, Ease.OutBack)
                .Solid("Ripple 48", default, new(size, 1, size), band, new(-90, 0, 0));
        }
    }

    // Adds large plants at some distance from the path. They also fill the sides of wide windows.
    private void Surround()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 6).Index())
        {
            var size = 3 + 2.5f * Any(i, 11);
            var phrase = course.PhraseAt(time);
            // The huge mushrooms in the rain need room around them.
            if (phrase == 5 && i % 3 != 1) continue;
            // From above, a tree at the shore would look like a rock in the lake.
            if (phrase == 3 && time > course.Phrase(4) - 1.5) continue;
            // The hoops of the caterpillar need an empty sky around them.
            if (time > course.Bar(15) && time < course.Phrase(4)) continue;
            // The step in the ground would cut a leaf in half.
            if (phrase == 4 && course.Steps.Any(step => Math.Abs(step.From - time) < 0.8)) continue;
            // The lane of flat flowers needs calm ground around it.
            if (phrase == 8 && time > course.Bar(53) && i % 3 > 0) continue;
            var wakes = OnBeat(time - 3);
            var thing = (phrase, i % 3) switch
            {
                (4, _) => flora.Pad(size * 1.3f, 360 * Any(i, 7)),
                (5, not 0) => Toadstool.Small(wakes, beat, 16, size * 1.3f, size, colors.Pale, colors.Petal, colors.Pale),
                (3 or 7 or 9, not 0) => flora.Tree(OnBeat(time - 1.5), size * 1.8f, i % 2 == 0 ? colors.Petal : colors.Blush),
                (8, not 0) => flora.Sunflower(wakes, 16, size * 1.3f, size, colors.Pale),
                (1 or 2 or 6, not 0) => flora.Flower(Math.Max(time - 1, 0), size * 1.3f, size, colors.Petal, 6),
                _ => flora.Bush(wakes, 10, size, i % 2 == 0 ? colors.Meadow : colors.Leaf),
            };
            course.PutFree(thing, time, i % 2 == 0, size * 0.8f, phrase == 4 ? 0.3f : size * 1.5f, 5 + 30 * Any(i, 12), 46);
        }
    }

    // Returns the time of the nearest beat, so that plants bounce together.
    private double OnBeat(double time) => Math.Max(Math.Round(time / beat), 0) * beat;

    // Small flowers open beside the path with the notes of a voice.
    private void Sprinkle(int phrase, string voice, Material petals)
    {
        foreach (var (i, note) in course.Notes(voice, phrase).Index())
            course.PutFree(flora.Daisy(note, 1.2f + 0.5f * Any(i, 8), petals), note + 1.5, i % 2 == 0, 0.7f, 0.6f, farthest: 7);
    }
}
