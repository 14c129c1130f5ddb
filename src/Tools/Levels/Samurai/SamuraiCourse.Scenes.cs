using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What is painted beside the path, and far away.
internal sealed partial class SamuraiCourse
{
    private const float SunSize = 17.4f, SunPlace = 6;

    private void AddSky()
    {
        var sky = new SceneObject("Sky", course.Root);
        sky.Add<Backdrop>();
        sky.Part("Sun", Daybreak.At(SunPlace, -8.2f))
            .Grows(course.Bar(3), 2.2f, Ease.OutCubic)
            .Solid("Cylinder 48", default, new(SunSize, 0.1f, SunSize), paints.Sun, new(-90, 0, 0));
        sky.Part("Stage", Daybreak.At(SunPlace - 1, -13.2f) - new Vector3(0, 0, 6)).Flows(course.Bar(16), 1.2f, isUpwards: true, Ease.OutCubic)
            .Take(Swordsman.Build(course.Bar(17), course.Phrase(4), course.Bar(26), 13, paints.Figure));
        // They cross the sky and are gone.
        for (var i = 0; i < 5; i++)
            sky.Part("Crane", new(88 - 3.4f * Math.Abs(i - 2), 2 + 1.3f * i, 60))
                .Comes(course.Phrase(6), new(-160, -14, 0), 16, Ease.Linear)
                .Take(Ink.Crane(beat, 2.2f, paints.Figure));
        foreach (var (row, ridge) in paints.Ridges.Index())
            foreach (var angle in new[] { -62, 0, 62 })
                sky.Part("Side", default, new(0, angle, 0))
                    .Part("Ridge", Daybreak.At(0, -13.6f) - new Vector3(0, 0, row))
                    .Flows(course.Phrase(2) + 2 * beat * row, 1.6f, isUpwards: true, Ease.OutCubic)
                    .Board(Ridge(row, angle == 0), default, 1, 1, 0.01f, ridge);
    }

    // Steep mountains, the nearer rows lower; before the player they make room for the sun.
    private static string Ridge(int row, bool isAhead)
    {
        const int half = 52, broad = 9;
        var corners = new List<string> { $"{-half},-4" };
        for (var i = 0; i <= 2 * half / broad * 4; i++)
        {
            var (peak, place) = (i / 4, i * broad / 4f - half);
            var room = isAhead ? Math.Clamp((MathF.Abs(place - SunPlace) - 6) / 16, 0.1f, 1) : 1;
            var height = room * (14 - 4 * row) * (0.45f + 0.55f * Any(peak, row)) * (i % 4) switch { 0 => 0.4f, 1 => 0.74f, 2 => 1, _ => 0.66f };
            corners.Add(FormattableString.Invariant($"{place + 1.6f * Any(i, row + 5):0.#},{height:0.#}"));
        }

        corners.Add($"{half + 3},-4");
        return string.Join(' ', corners);
    }

    private void PaintTheLand()
    {
        foreach (var crown in course.Song.Crowns) course.Put(Ink.Circle(crown - 1.4, 7, paints.Wash), course.On(crown).Straight.Up(0.02f - Depth));
        // Signed before it is begun, and again when it is done.
        var end = course.Song.End;
        course.Put(Ink.Seal(0, 1.7f, paints.Red, paints.Paper), course.On(0).Straight.Moved(4.6f, 0.6f).Up(0.02f - Depth));
        course.Put(Ink.Seal(end, 5, paints.Red, paints.Paper), course.On(end).Straight.Moved(8.5f, 5).Up(0.02f - Depth));
        foreach (var (i, time) in course.Beats(1, course.Song.End + 4).Index())
        {
            var phrase = course.PhraseAt(time);
            if (phrase == 4)
            {
                // They bow to the blow.
                course.PutFree(Ink.Reeds(course.Phrase(4), 7, 2.2f, paints.Strong), time, i % 2 == 0, 2.4f, 2, 1, 9);
                continue;
            }

            var comes = Math.Max(time - Lead + 0.4, 0);
            SceneObject? thing = phrase switch
            {
                2 => i % 3 == 0 ? Ink.Bamboo(i, comes, 7, paints.Strong, paints.Wash) : null,
                3 => i % 4 == 0 ? Ink.Pine(i, comes, 6, paints.Strong, paints.Wash) : i % 4 == 2 ? Ink.Stone(i, comes, 2.4f, paints.Strong, paints.Wash) : null,
                5 or 7 => i % 6 == 0 ? Ink.Torii(comes, 6, 6, paints.Strong) : i % 3 == 1 ? Ink.Grass(i, comes, 1.4f, paints.Strong) : null,
                _ => i % 3 == 0 ? Ink.Grass(i, comes, 1.6f, paints.Wash) : null,
            };
            if (thing != null) course.PutFree(thing, time, i % 2 == 0, nearest: 1.5f, farthest: 14);
        }
    }

    // Before the mountains are there: pines, bamboo, and stones in raked sand, one after another, as far out as a broad window shows.
    private void PaintTheGarden()
    {
        foreach (var (i, time) in course.Beats(-1, course.Phrase(2) + 2, every: 1.5).Index())
        {
            var (comes, size) = (time - 3.4, 8 + 4 * Any(i, 8));
            var thing = (i % 6) switch
            {
                0 or 3 => Ink.Pine(i, comes, size, paints.Strong, paints.Wash),
                1 or 4 => Ink.Bamboo(i, comes, size, paints.Dry, paints.Mist, stalks: 4),
                _ => RakedSand(i, comes),
            };
            course.PutFree(thing, time, i % 2 == 0, i % 3 == 2 ? 7 : 4, 3, 7 + 12 * Any(i, 9), 36);
        }
    }

    private SceneObject RakedSand(int number, double time)
    {
        var piece = Ink.Stone(number, time, 4.4f, paints.Strong, paints.Wash);
        foreach (var (i, radius) in new[] { 3.6f, 5, 6.4f }.Index())
            piece.Part("Ring", new(0, 0.02f, 0), new(0, 130 * i, 0)).Take(Ink.Circle(time + 0.3 * (i + 1), radius, paints.Mist));
        return piece;
    }

    // Each tap splashes; it dries while the line goes on.
    private void Splash()
    {
        foreach (var (i, tap) in course.Song.Taps.Index())
            course.Put(Ink.Blot(i, tap, 1.6f + Any(i, 2), paints.Ink), course.Beyond(tap, 1).Turned(360 * Any(i, 3)).Up(0.03f - Depth));
    }
}
