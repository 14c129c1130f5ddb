using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The paintings beside the path and far away.
internal sealed partial class SamuraiCourse
{
    // How much higher than in the default view the far edge of the ground appears where the elevations of the background apply, in world units.
    private const float UsualLandEnd = 1.7f;

    private void AddSky()
    {
        var sky = new SceneObject("Sky", course.Root);
        sky.Add<Backdrop>();
        // Angle in degrees. When the camera turns farther aside than this, the background follows the camera.
        const float far = 20;
        sky = sky.ComesAlong(Views.Select(static view => (view.Time, MathF.Abs(view.Angles.Y) > far ? view.Angles.Y : 0)), ViewTurn);
        // The background moves up and down with the far edge of the ground, which moves on the screen when the camera tilts.
        var height = Tools.Views.LandEnd(course.View, course.Zoom);
        sky = sky.Part("Height", new(0, height - UsualLandEnd, 0));
        foreach (var (time, angles, distance) in Views)
        {
            var next = Tools.Views.LandEnd(angles, distance);
            sky = sky.Part("Height", default).Floats(time, ViewTurn, 1, new(0, next - height, 0));
            height = next;
        }

        TellTheStory(sky);
        Flood(sky, 0, course.Phrase(2) - 0.3);
        foreach (var (row, ridge) in paints.Ridges.Index())
            for (var side = -3; side <= 3; side++)
                sky.Part("Side", default, new(0, 33 * side, 0))
                    .Part("Ridge", Daybreak.At(0, -13.6f) - new Vector3(0, 0, row))
                    .Flows(course.Phrase(2) + 2 * beat * row, 1.6f, isUpwards: true, Ease.OutCubic)
                    .Board(Ridge(row, side), default, 1, 1, 0.01f, ridge);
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

    // Returns the outline of steep mountains. Those straight ahead (`side` is 0) are low behind the swordsman.
    private static string Ridge(int row, int side)
    {
        const int half = 27, broad = 9;
        var corners = new List<string> { $"{-half},-4" };
        for (var i = 0; i <= 2 * half / broad * 4; i++)
        {
            var (peak, place) = (i / 4, i * broad / 4f - half);
            var room = side == 0 ? Math.Clamp((MathF.Abs(place - 4) - 10) / 16, 0.1f, 1) : 1;
            var height = room * (14 - 4 * row) * (0.45f + 0.55f * Any(peak + 7 * side, row)) * (i % 4) switch { 0 => 0.4f, 1 => 0.74f, 2 => 1, _ => 0.66f };
            corners.Add(FormattableString.Invariant($"{place + 1.6f * Any(i + 25 * side, row + 5):0.#},{height:0.#}"));
        }

        corners.Add($"{half + 3},-4");
        return string.Join(' ', corners);
    }

    private void PaintTheLand()
    {
        course.Put(Weather.Petals(course, course.Phrase(2), course.Phrase(3), paints.Flat, 9), course.On(course.Phrase(2)).Straight);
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
            // The reeds bend at the first blow.
            if (course.PhraseAt(time) == 4) course.PutFree(Ink.Reeds(course.Phrase(4), 7, 2.2f, paints.Strong), time, i % 2 == 0, 2.4f, 2, 1, 9);
            else if (i % 3 == 0) course.PutFree(Ink.Grass(i, Math.Max(time - Lead + 0.4, 0), 1.6f, paints.Wash), time, i % 4 < 2, nearest: 1, farthest: 14);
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

    // Stones in raked sand lie far beside the path, and in wide windows also pines.
    private void PaintTheGarden()
    {
        foreach (var (i, time) in course.Beats(-1, course.Song.End + 6, every: 4).Index())
        {
            // The paper stays empty from the pond on, through the duel, until the blade plays alone.
            if (time > course.Phrase(3) && time < course.Phrase(7) + 3) continue;
            var comes = time - 3.4;
            if (i % 2 == 0) course.PutFree(RakedSand(i, comes), time, i % 4 == 0, 7, 3, 7 + 8 * Any(i, 9), 36);
            else course.PutFree(Ink.Pine(i, comes, 11, paints.Strong, paints.Wash), time, i % 4 == 1, 4, 3, 22, 40);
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
