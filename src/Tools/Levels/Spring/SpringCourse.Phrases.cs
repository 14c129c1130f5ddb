using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The plants and animals in each phrase of the song.
internal sealed partial class SpringCourse
{
    // In the dark, a few tall flowers open with the tune.
    private void Dawn()
    {
        for (var i = 0; i < 22; i++)
            course.Put(fauna.Firefly(1.3f + Any(i, 9), 1.5f + Any(i, 10)), course.OnGround(i * 0.3 - 1.5, i % 2 == 0, 1 + 8 * Any(i, 13)));
        foreach (var (i, time) in course.Beats(-1, course.Phrase(2) - 1, every: 3).Index())
            course.PutFree(flora.Flower(OnBeat(time), 4.6f, 3.4f + 1.5f * Any(i, 4), colors.Petal, 6), time + 1, i % 2 == 0, 2.3f, 4, farthest: 12);
    }

    // Tall flowers open.
    private void Morning()
    {
        course.Put(Weather.Petals(course, course.Phrase(3), course.Phrase(4), colors.Cheeks, 7), course.On(course.Phrase(3)).Straight);
        // The gate of the caterpillar needs room around it.
        foreach (var (i, time) in course.Beats(course.Phrase(3) - 1, course.Phrase(4) - 3.5, every: 5).Index())
            RaiseBlossom(time + 2, i % 2 == 0, 22 + 6 * Any(i, 71), time > course.Bar(16) ? 15 : 5, 26);
    }

    // Frogs leap from leaf to leaf, and large flowers open on the lake.
    private void Water()
    {
        FillLake();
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

        foreach (var (i, time) in course.Beats(course.Bar(25) - 0.5, course.Phrase(5) - 6 * beat, every: 2).Index())
            if (course.FindRoom(time + 1, i % 2 == 0, 4, 20, 7, 30) is { } spot)
                PutTall(Bulrushes(i), spot, 26);
        foreach (var bar in new[] { 21.5, 24.5, 27.5 })
            course.PutFree(flora.Stones(course.Bar(bar) - beat, 10, 5, 1.7f), course.Bar(bar) + 1.6, bar is 24.5, 0, 0, farthest: 12);
        foreach (var (i, time) in course.Beats(course.Phrase(4) - 1, course.Phrase(5) - 1).Index())
        {
            if (i % 4 == 2) course.PutFree(fauna.Fish(time + 0.5, 1.1f, colors.Heart), time + 1.2, i % 8 == 2, 1.6f, 2);
            else course.PutFree(flora.Pad(1.5f + Any(i, 6), 360 * Any(i, 7)), time + 1.5, i % 2 == 0, 1.1f, 0.3f, farthest: 14);
        }
    }

    private SceneObject Bulrushes(int number)
    {
        var piece = new SceneObject("Bulrushes");
        piece.Transform.LocalScale = new(4);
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
        var (from, to) = (course.Phrase(5), Closes);
        course.Put(Weather.Rain(course, from, to, beat, colors.Pale, course.Depth), course.On(from).Straight);
        foreach (var bar in new[] { 31, 33, 35 }) WashAway(course.Bar(bar));
        // In each bar, another huge mushroom lights up ahead of the line, alternately on the right and on the left. Where a huge mushroom does not
        // fit, the mushroom is smaller or missing.
        for (var i = 0; i < 4; i++)
        {
            var (lights, size, isLeft) = (from + i * course.Song.BarLength, 14 + 3 * Any(i, 30), i % 2 == 1);
            Spot? room = null;
            while (size > 7 && (room = course.FindRoom(lights + 2.2, isLeft, 0.55f * size, 1.5f * size, isLeft ? 3 : 6, 24)) is null) size *= 0.85f;
            if (room is { } spot) Light(lights, size, isLeft, spot);
        }

        void Light(double lights, float size, bool isLeft, Spot spot)
        {
            var grows = Math.Max(lights - 2 * course.Song.BarLength, from - course.Song.BarLength);
            var mushroom = new SceneObject("Huge mushroom");
            // The mushroom sinks after the line has passed it, because it would come too close to the camera.
            mushroom.Part("Sinks", default).Leaves(Math.Min(to - 0.1, spot.Time + 0.1), new(0, -1.7f * size, 0), 0.6f)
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
            course.PutFree(Weather.Puddle(OnBeat(time), beat * 2, 4, 2.6f, colors.Pale, colors.Meadow), time + 1.5, i % 2 == 1, 1.2f, 0.1f);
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

    private void Noon() =>
        course.Put(Weather.Petals(course, course.Phrase(7), course.Song.End, colors.Petal, 7), course.On(course.Phrase(7)).Straight);

    // Two rows of tall flowers open outside the lane of flat flowers.
    private void Avenue()
    {
        foreach (var (i, time) in course.Beats(course.Bar(53), course.Phrase(9) + 1, every: 4).Index())
            RaiseBlossom(time, i % 2 == 0, 24 + 4 * Any(i, 72), 15, 24);
    }

    // Puts a tall flower beside the path. It sinks after the line has passed it, because it would come too close to the camera.
    private void RaiseBlossom(double time, bool isLeft, float height, float nearest, float farthest)
    {
        if (course.FindRoom(time, isLeft, 3, height, nearest, farthest) is { } spot)
            PutTall(stalks.Blossom(OnBeat(time - 3), height, isLeft ? -1 : 1, colors.Petal, colors.Heart), spot, height);
    }

    private void PutTall(SceneObject plant, Spot spot, float height)
    {
        var piece = new SceneObject("Tall");
        piece.Add<Landmark>();
        piece.Part("Sinks", default).Leaves(spot.Time + 1, new(0, -1.4f * height, 0), 0.8f, Ease.InQuad).Take(plant);
        course.Put(piece, spot);
    }

    // Adds the sky with tall grass on the horizon, and the animals that stay ahead of the camera.
    private void AddHorizon()
    {
        var sky = new SceneObject("Sky", course.Root);
        sky.Add<Backdrop>();
        sky.Surround(colors.Sky, Daybreak.Distance + 8);
        const int blades = 44;
        for (var i = 0; i < blades; i++)
        {
            var angle = 200f * (i + 0.7f * Any(i, 73)) / blades - 100;
            // The blades straight ahead are low, so that the sky behind the animals is calm.
            var height = (9 + 13 * Any(i, 74)) * (0.5f + Math.Min(MathF.Abs(angle) / 14, 1.8f));
            var foot = sky.Part("Far blade", default, new(0, angle, 0)).Part("Foot", new(0, -26, Daybreak.Distance - 0.2f * (i % 4)));
            Stalks.AddBlade(foot, height, 4 + 3 * Any(i, 75), 0.5f * Any(i, 76) - 0.25f, colors.FarGrass, colors.FarGrass);
            // The ground ends in an even line between the blades.
            sky.Part("Mist", default, new(0, 200f * i / blades - 100, 0)).Solid("Quad", new(0, -32, Daybreak.Distance), new(8, 40, 1), colors.Sky);
        }

        AddCompanions(sky);
    }

    // Adds large plants at some distance from the path. They also fill the sides of wide windows.
    private void Surround()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 6, every: 2).Index())
        {
            var size = 4 + 3 * Any(i, 11);
            var phrase = course.PhraseAt(time);
            // The huge mushrooms in the rain need room around them.
            if (phrase == 5 && i % 3 != 1) continue;
            // The walls of the cocoon hide everything around them.
            if (time > Closes && time < course.Bar(45)) continue;
            // From above, a tree at the shore would look like a rock in the lake.
            if (phrase == 3 && time > course.Phrase(4) - 1.5) continue;
            // The step in the ground would cut a leaf in half.
            if (phrase == 4 && course.Steps.Any(step => Math.Abs(step.From - time) < 0.8)) continue;
            // The lane of flat flowers needs calm ground around it.
            if (phrase == 8 && time > course.Bar(53) && i % 3 > 0) continue;
            var wakes = OnBeat(time - 3);
            // Tall plants would hide the path in the views from above.
            var isFromAbove = phrase is 2 or 4 or 7 && (phrase != 2 || time < course.Bar(9));
            if (!isFromAbove && phrase != 5 && i % 3 > 0 && time < course.Song.End)
            {
                var height = 20 + 14 * Any(i, 77);
                if (course.FindRoom(time, i % 2 == 0, 3, height, 10 + 14 * Any(i, 12), 46) is { } spot)
                    PutTall(stalks.Grass(height, spot.Place.X < MiddleAt(time) ? -1 : 1, i), spot, height);
                continue;
            }

            var thing = (phrase, i % 3) switch
            {
                (4, _) => flora.Pad(size * 1.3f, 360 * Any(i, 7)),
                (5, not 0) => Toadstool.Small(wakes, beat, 16, size * 1.3f, size, colors.Pale, colors.Petal, colors.Pale),
                _ => stalks.Drop(wakes, 0.9f * size),
            };
            course.PutFree(thing, time, i % 2 == 0, size * 0.8f, phrase == 4 ? 0.3f : size * 1.5f, 11 + 26 * Any(i, 12), 46);
        }
    }

    // Returns the time of the nearest beat, so that plants bounce together.
    private double OnBeat(double time) => Math.Max(Math.Round(time / beat), 0) * beat;
}
