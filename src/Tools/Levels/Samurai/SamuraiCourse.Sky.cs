using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sky, with the sun, the mountains, the sea and the greeting of the swordsmen.
internal sealed partial class SamuraiCourse
{
    // The diameter of the sun, and the height of the end of the land, as an angle in degrees.
    private const float SunSize = 17.4f, LandHeight = -13.2f;

    // X coordinate of the crane and the mist.
    private const float SunPlace = 6;

    private void AddSky()
    {
        var whole = new SceneObject("Sky", course.Root);
        whole.Add<Backdrop>();
        var horizon = views.Horizon(whole);
        foreach (var (row, ridge) in paints.Ridges.Index())
            for (var side = -3; side <= 3; side++)
                horizon.Part("Side", default, new(0, 33 * side, 0))
                    .Part("Ridge", Daybreak.At(0, -13.6f) - new Vector3(0, 0, row))
                    .Flows(course.Phrase(2) + 2 * beat * row, 1.6f, isUpwards: true, Ease.OutCubic)
                    .Board(Ridge(row, side), default, 1, 1, 0.01f, ridge);

        // The story stays in the middle of the screen when the camera turns.
        var stage = views.Ring(horizon);
        Greet(stage);
        HangTheSun(stage);
        AddSwordsmen(stage);
        BuildTheCastle(stage);
        ThrustTheSword(stage);
        SpreadMist(stage);
        // A crane glides in, stays for a while and flies on.
        stage.Part("Leaving", Daybreak.At(SunPlace - 1, -8) - new Vector3(0, 0, 5)).Leaves(course.Bar(8.5), new(46, 20, 0), 2.4f)
            .Part("Coming", default).Comes(Swings - 0.6, new(-50, -3, 0), 2.6f, Ease.OutCubic)
            .Take(GreatCrane.Build(beat, 1.75f, paints));
    }

    // The two swordsmen meet on the sea and bow to each other.
    private void Greet(SceneObject stage)
    {
        const float apart = 16.5f, size = 1.65f;
        var ends = course.Phrase(2);
        foreach (var (way, man, bows) in new (int, Swordsman, double)[] { (1, new Courtier(paints, beat), course.Bar(3)), (-1, new Wanderer(paints, beat), course.Bar(2)) })
        {
            var boat = stage.Part("Boat", Daybreak.At(-apart * way, LandHeight + 2.2f) - new Vector3(0, 0, 7)).Leaves(ends - 0.4, new(-40 * way, 0, 0), 1.4f)
                .Part("Rocks", default, new(0, 0, -1.5f)).Sways(0, 2 * beat, -1, new(0, 0, 1.5f)).Part("Size", default);
            boat.Transform.LocalScale = new(size * way, size, 1);
            boat.Take(man.BuildGuest([bows]));
            boat.Cut(12, paints.Figure, Cutout.Loop(new(-6, 0.9f), new(-4, 0), new(0, -0.3f), new(4, 0), new(7, 1.5f), new(5.4f, -0.9f), new(0, -1.5f), new(-4.8f, -1)));
        }

        Flood(stage, 0, ends - 0.4);
    }

    // A huge wave rises beside the path and breaks over the line.
    private void RaiseTheWave()
    {
        var breaks = course.Phrase(2);
        var spot = course.On(breaks).Straight.Up(-Depth);
        course.KeepFree(spot.Place + new Vector3(24, 0, 4), 17, breaks);
        course.Put(GreatWave.Build(course.Bar(2.35), breaks, beat, paints), spot);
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
                .Part("Drifts", default).Floats(course.Phrase(2), 4 * beat, 6, new(i % 2 == 0 ? 2.4f : -2.4f, 0, 0));
            mist.Board(Ink.Shape(band), new(0.3f, -0.22f, 0.05f), 1, 1, 0.01f, paints.Shallow);
            mist.Board(Ink.Shape(band), default, 1, 1, 0.01f, paints.Steel);
        }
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
}
