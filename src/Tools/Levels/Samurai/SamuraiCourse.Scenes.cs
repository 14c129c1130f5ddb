using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The paintings beside the path and far away.
internal sealed partial class SamuraiCourse
{
    private const float SunSize = 17.4f, SunPlace = 6;

    private void AddSky()
    {
        var sky = new SceneObject("Sky", course.Root);
        sky.Add<Backdrop>();
        // Angle in degrees. When the camera turns farther aside than this, the background follows the camera.
        const float far = 20;
        sky = sky.ComesAlong(Views.Select(static view => (view.Time, MathF.Abs(view.Angles.Y) > far ? view.Angles.Y : 0)), ViewTurn);
        // The background moves up and down with the far edge of the ground, which moves on the screen when the camera tilts.
        var height = 0f;
        foreach (var (time, next) in new[] { (Rises, 6.4f), (course.Phrase(5), 0), (course.Phrase(7), 6.4f), (course.Bar(30), 0), (course.Phrase(8), 1.5f) })
        {
            sky = sky.Part("Height", default).Floats(time, ViewTurn, 1, new(0, next - height, 0));
            height = next;
        }

        // The times in seconds at which the sun and the swordsman grow, as if they came nearer: the highest notes of the tune, and the last ones.
        double[] steps = [.. new[] { 12.375, 13.375, 14.375, 14.75 }.Select(course.Bar)];
        // The distance by which the sun and the swordsman move aside, so that they are visible between the posts of the large gates.
        const float between = 6.5f;
        var stage = sky.Part("Stage", default).Floats(course.Song.End, 1.1f, 1, new(-SunPlace, 0, 0), Ease.OutCubic)
            .Part("Between the gates", default).Floats(course.Phrase(7) + beat, 4 * beat, 1, new(-between, 0, 0))
            .Part("Beside the path", default).Floats(course.Bar(30), 1.6f, 1, new(between, 0, 0))
            // While a vertical cut splits the screen, the whole sun is in the night, to the right of the cut.
            .Part("Into the night", default).Floats(course.Phrase(4), 0.7f, 1, new(5.5f, 0, 0), Ease.OutCubic)
            .Floats(course.Bar(19), 0.7f, 1, default, Ease.OutCubic);
        HangTheSun(stage, steps);
        stage.Part("Ground", Daybreak.At(SunPlace - 1, -13.2f) - new Vector3(0, 0, 6)).Flows(course.Bar(10), 1.2f, isUpwards: true, Ease.OutCubic)
            .ComesNear(1.07f, steps, course.Phrase(5))
            .Part("Is whole", default).Floats(course.Bar(30), 1.6f, 1, new(0, 2, 0))
            .Part("Stands firm", default).Floats(course.Song.End, 1.1f, 1, new(0, -2, 0), Ease.OutCubic)
            // The swordsman leaps to the left, and back again.
            .Part("Leaps", default).Floats(course.Bar(24.5), beat, 2, new(0, 6.5f, 0), Ease.OutQuad).Part("Leaps back", default).Floats(course.Bar(25.5), beat, 2, new(0, 6.5f, 0), Ease.OutQuad)
            .Part("To the left", default).Floats(course.Bar(24.5), 2 * beat, 1, new(-5, 0, 0), Ease.Linear).Part("To the right", default).Floats(course.Bar(25.5), 2 * beat, 1, new(5, 0, 0), Ease.Linear)
            // The swordsman becomes smaller, so that the horizontal cut does not go through him.
            .Part("Goes back", default).Swells(course.Bar(30), 1.6f, 1, new(0.62f))
            // The swordsman grows on each of the last four strokes before the last blow.
            .ComesNear(1.127f, [.. new[] { 0, 1.5, 2.5, 3.25 }.Select(stroke => course.Phrase(8) + stroke * beat)])
            .Take(Swordsman.Build(course.Bar(10), course.Phrase(4), course.Bar(18), 3 * beat, Blows, 13, paints.Figure));
        stage.Part("Burnt", Daybreak.At(SunPlace - 7.5f, -13.2f) - new Vector3(0, 0, 5)).Comes(course.Phrase(7) + beat, new(0, -12, 0), 1.2f, Ease.OutCubic)
            .Take(Ruin.Build(course.Phrase(7), course.Song.End + 6, beat, paints));
        PaintTheSea(sky);
        SpreadMist(sky);
        // A crane glides in, stays for a while and flies on.
        sky.Part("Leaving", Daybreak.At(SunPlace - 1, -9.4f) - new Vector3(0, 0, 5)).Leaves(course.Bar(8.5), new(46, 20, 0), 2.4f)
            .Part("Coming", default).Comes(Swings - 0.6, new(-50, -3, 0), 2.6f, Ease.OutCubic)
            .Take(GreatCrane.Build(beat, 1.75f, paints));
        // The castle sinks out of view when the paper turns red.
        var keep = sky.Part("Keep", Daybreak.At(SunPlace - 18, -13.4f) - new Vector3(0, 0, 4)).Leaves(course.Phrase(7), new(0, -34, 0), 1.2f).Part("Stands", default);
        keep.Take(Castle.Build([.. new[] { 14.9, 15, 16, 17, 18 }.Select(course.Bar)], 1.8f, paints));
        SetFire(keep);
        for (var i = 0; i < 5; i++)
            sky.Part("Crane", new(88 - 3.4f * Math.Abs(i - 2), 2 + 1.3f * i, 60))
                .Comes(course.Phrase(6), new(-160, -14, 0), 7.5f, Ease.Linear)
                .Take(Ink.Crane(beat, 2.2f, paints.Figure));
        foreach (var (row, ridge) in paints.Ridges.Index())
            for (var side = -3; side <= 3; side++)
                sky.Part("Side", default, new(0, 33 * side, 0))
                    .Part("Ridge", Daybreak.At(0, -13.6f) - new Vector3(0, 0, row))
                    .Flows(course.Phrase(2) + 2 * beat * row, 1.6f, isUpwards: true, Ease.OutCubic)
                    .Board(Ridge(row, side), default, 1, 1, 0.01f, ridge);
    }

    // Bands of mist drift in front of the sun.
    private void SpreadMist(SceneObject sky)
    {
        foreach (var (i, (aside, height, length)) in new[] { (-6f, -10.6f, 9f), (5f, -9.7f, 6f), (0.5f, -11.4f, 15f) }.Index())
        {
            const float broad = 0.95f;
            Vector3[] band = [.. Enumerable.Range(0, 2).SelectMany(end => Enumerable.Range(0, 9).Select(step =>
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * (step / 8f - 0.5f + end));
                return new Vector3((end == 0 ? length : -length) + broad * cos, broad * sin, 0);
            }))];
            var mist = sky.Part("Mist", Daybreak.At(SunPlace + aside, height) - new Vector3(0, 0, 3 + 0.4f * i))
                .Leaves(course.Phrase(3) - 0.4, new(i % 2 == 0 ? -70 : 70, 0, 0), 1.1f)
                .Part("Comes", default).Comes(course.Phrase(2) + 0.5 * i * beat, new(i % 2 == 0 ? -60 : 60, 0, 0), 1.4f, Ease.OutCubic)
                .Part("Sinks", default).Floats(Swings, ViewTurn, 1, new(0, -2.6f, 0))
                .Part("Drifts", default).Floats(course.Phrase(2), 4 * beat, 6, new(i % 2 == 0 ? 2.4f : -2.4f, 0, 0));
            mist.Board(Ink.Shape(band), new(0.3f, -0.22f, 0.05f), 1, 1, 0.01f, paints.Shallow);
            mist.Board(Ink.Shape(band), default, 1, 1, 0.01f, paints.Steel);
        }
    }

    // Paints the sea, and a huge wave that rises out of it.
    private void PaintTheSea(SceneObject sky)
    {
        var ends = course.Phrase(2);
        sky.Part("Tide", Daybreak.At(SunPlace - 5, -11.5f) - new Vector3(0, 0, 7)).Leaves(ends - 1, new(20, -30, 0), 1.6f)
            .Part("Wave", default).Rises(0.2, new(13, -8, 0), 5, Ease.InOutSine)
            .Take(GreatWave.Build(2.5f, paints));
        Flood(sky, 0, ends - 1);
    }

    private void Flood(SceneObject sky, double from, double to)
    {
        foreach (var (row, water) in new[] { paints.Shallow, paints.Water }.Index())
            foreach (var angle in new[] { -62, 0, 62 })
                sky.Part("Side", default, new(0, angle, 0))
                    .Part("Ebb", Daybreak.At(0, -12.2f) - new Vector3(0, 1.1f * row, 5 + row)).Leaves(to, new(0, -14, 0), 1.4f)
                    .Part("Flood", default).Comes(from, new(0, -12, 0), 1, Ease.OutCubic)
                    .Part("Swell", default).Floats(from, 2 * beat + 0.3f * row, 6, new(row % 2 == 0 ? 3 : -3, 0, 0))
                    .Board(Swell(row), default, 1, 1, 0.01f, water);
    }

    private static string Swell(int row)
    {
        const int half = 56;
        var crests = Enumerable.Range(0, 2 * half / 2 + 1).Select(i => new Vector3(2 * i - half,
            4 + 0.7f * MathF.Sin(0.9f * i + 2 * row) + 0.5f * MathF.Sin(0.37f * i + row), 0));
        return Ink.Shape([new(-half, -6, 0), .. crests, new(half, -6, 0)]);
    }

    // Returns the outline of steep mountains. Those straight ahead (`side` is 0) have a gap for the sun.
    private static string Ridge(int row, int side)
    {
        const int half = 27, broad = 9;
        var corners = new List<string> { $"{-half},-4" };
        for (var i = 0; i <= 2 * half / broad * 4; i++)
        {
            var (peak, place) = (i / 4, i * broad / 4f - half);
            var room = side == 0 ? Math.Clamp((MathF.Abs(place - SunPlace) - 6) / 16, 0.1f, 1) : 1;
            var height = room * (14 - 4 * row) * (0.45f + 0.55f * Any(peak + 7 * side, row)) * (i % 4) switch { 0 => 0.4f, 1 => 0.74f, 2 => 1, _ => 0.66f };
            corners.Add(FormattableString.Invariant($"{place + 1.6f * Any(i + 25 * side, row + 5):0.#},{height:0.#}"));
        }

        corners.Add($"{half + 3},-4");
        return string.Join(' ', corners);
    }

    // Plants maples on the left of the path, because the camera looks from the right.
    private void PlantMaples()
    {
        foreach (var (bar, aside, size, drawn) in new[] { (7.2f, -18f, 1.15f, 5.9f), (8.3f, -16, 0.95f, 6.7f) })
        {
            var time = course.Bar(bar);
            var spot = course.On(time).Straight.Moved(aside, 4).Up(-Depth).Turned(-26);
            course.TryTake(spot.Place, 2, 0);
            var tree = GreatMaple.Build(course.Bar(drawn), beat, paints);
            tree.Transform.LocalScale = new(size);
            // The tree shrinks away before the camera looks from above, because the tree would then seem to lie on the paper.
            var whole = new SceneObject("Maple").Part("Withers", default).Swells(course.Phrase(3) + 0.3, 0.6f, 1, new(0.01f), Ease.InBack).Take(tree).Parent!;
            course.Put(whole.Within(time - 8, time + 5), spot);
        }
    }

    private void PaintTheLand()
    {
        course.Put(Weather.Petals(course, course.Phrase(2), course.Phrase(3), paints.Flat, 9), course.On(course.Phrase(2)).Straight);
        course.Put(Weather.Petals(course, course.Phrase(6), course.Phrase(7), paints.Flat, 12), course.On(course.Phrase(6)).Straight);
        PaintWater(-3, course.Phrase(2) - 0.5);
        PaintWater(course.Phrase(3) + 0.5, course.Phrase(4) - 0.5);
        RakeTheSand(course.Phrase(4), course.Phrase(5));
        foreach (var crown in course.Song.Crowns) course.Put(Ink.Circle(crown - 1.4, 7, paints.Wash), course.On(crown).Straight.Up(0.14f - Depth));
        // The artist's red seal marks the start and the end.
        var end = course.Song.End;
        course.Put(ArtistSeal.Build(0, 2.4f, paints.Flat, paints.Page), course.On(0).Straight.Moved(4.9f, 0.6f).Up(0.02f - Depth));
        course.Put(ArtistSeal.Build(end, 5, paints.Flat, paints.Page), course.On(end).Straight.Moved(9.6f, 4).Up(0.02f - Depth));
        foreach (var (i, time) in course.Beats(1, course.Song.End + 4).Index())
        {
            if (IsFromAbove(time)) continue;
            var phrase = course.PhraseAt(time);
            if (phrase == 4)
            {
                // The reeds bend at the first blow.
                course.PutFree(Ink.Reeds(course.Phrase(4), 7, 2.2f, paints.Strong), time, i % 2 == 0, 2.4f, 2, 1, 9);
                continue;
            }

            var comes = Math.Max(time - Lead + 0.4, 0);
            SceneObject? thing = phrase switch
            {
                2 => i % 2 == 0 && time < course.Bar(8) - 0.5 ? Ink.Bamboo(i, comes, 6 + 5 * Any(i, 24), paints.Strong, paints.Wash) : null,
                3 => i % 4 == 0 ? Ink.Pine(i, comes, 6, paints.Strong, i % 8 == 0 ? paints.Flat : paints.Wash)
                    : i % 4 == 2 ? Ink.Stone(i, comes, 2.4f, paints.Strong, paints.Wash)
                    : null,
                // No banner stands on the painted phoenix or in front of the fire.
                5 or 6 or 7 => i % 4 == 0 && (time < course.Bar(19) - 1 || time > course.Phrase(7) + 2.5) ? Ink.Banner(i, comes, beat, 6, paints.Strong, i % 8 == 0 ? paints.Flat : paints.Dry, paints.Page)
                    : i % 4 == 1 && (time < course.Bar(19) || time > course.Phrase(6)) ? Ink.Grass(i, comes, 1.4f, paints.Strong) : null,
                _ => i % 3 == 0 ? Ink.Grass(i, comes, 1.6f, paints.Wash) : null,
            };
            // In the second half of phrase 2 the camera looks from the right, so objects stand on the left if there is room.
            var isLeft = i % 4 < 2 || phrase == 2 && time > Swings - 2;
            if (thing != null) course.PutFree(thing.Within(time - 8, time + 4), time, isLeft, nearest: 1, farthest: 14);
        }
    }

    // Wide windows show a black pine in the day to the left of the first cut, and white ones in the night to its right.
    private void PlantBesideTheCut()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(4) + beat, course.Phrase(5) + 2, every: 4).Index())
        {
            var isLeft = i % 2 == 0;
            var spot = course.On(time).Straight;
            spot = spot with { Place = spot.Place with { X = MiddleAt(time) + (isLeft ? -23 : 29) } };
            var pine = Ink.Pine(i, Math.Max(time - 3.4, course.Phrase(4)), 14, isLeft ? paints.Strong : paints.Steel, isLeft ? paints.Wash : paints.Steel);
            if (course.TryTake(spot.Place, 4, 0, time)) course.Put(pine.Within(time - 8, time + 4), spot.Up(-Depth));
        }
    }

    // Pines, bamboo and raked sand, and later the banners and gates of an army.
    private void PaintTheGarden()
    {
        foreach (var (i, time) in course.Beats(-1, course.Song.End + 6, every: 1.5).Index())
        {
            var (comes, size, isWar) = (time - 3.4, 8 + 4 * Any(i, 8), time > course.Phrase(5));
            // Large objects would hide the first sword cut, the painted phoenix and the fire.
            if (time > course.Phrase(4) && time < course.Phrase(5) + 2.5 || time > course.Bar(19) && time < course.Phrase(7) + 2.5) continue;
            // The last corner of phrase 2 stays free.
            if (IsFromAbove(time) && i % 3 != 2 || time > course.Bar(7.5) && time < course.Phrase(3) + 0.5) continue;
            var thing = (i % 6) switch
            {
                2 or 5 => isWar ? Ink.Torii(comes, size, size, paints.Strong) : RakedSand(i, comes),
                _ when isWar => Ink.Banner(i, comes, beat, size, paints.Strong, i % 2 == 0 ? paints.Flat : paints.Dry, paints.Page),
                0 or 3 => Ink.Pine(i, comes, size, paints.Strong, i % 4 == 0 ? paints.Flat : paints.Wash),
                _ => Ink.Bamboo(i, comes, size, paints.Dry, paints.Mist, stalks: 4),
            };
            course.PutFree(thing.Within(time - 8, time + 4), time, i % 2 == 0, i % 3 == 2 ? 7 : 4, 3, 7 + 14 * Any(i, 9), 36);
        }
    }

    // Returns whether `time` is in the part of phrase 3 in which the camera looks from above. Upright objects would look squashed there.
    private bool IsFromAbove(double time) => time > course.Phrase(3) && time < Rises;

    private SceneObject RakedSand(int number, double time)
    {
        var piece = Ink.Stone(number, time, 4.4f, paints.Strong, paints.Wash);
        foreach (var (i, radius) in new[] { 3.6f, 5, 6.4f }.Index())
            piece.Part("Ring", new(0, 0.08f, 0), new(0, 130 * i, 0)).Take(Ink.Circle(time + 0.3 * (i + 1), radius, paints.Mist));
        return piece;
    }

    // A splash of ink marks each tap.
    private void Splash()
    {
        foreach (var (i, tap) in course.Song.Taps.Index())
            course.Put(Ink.Blot(i, tap, 1.6f + Any(i, 2), paints.Ink), course.Beyond(tap, 1).Turned(360 * Any(i, 3)).Up(0.03f - Depth));
    }
}
