using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sky, with the sun, the mountains and a crane.
internal sealed partial class SamuraiCourse
{
    // The diameter of the sun, and the height of the end of the land, as an angle in degrees.
    private const float SunSize = 17.4f, LandHeight = -13.2f;

    // X coordinate of the sun while the crane visits it.
    private const float SunPlace = 6;

    // Angle of the last sword cut, which parts the sun, in degrees.
    private const float Slant = 62;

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
            .Sized(1.75f).Take(GreatCrane.Build(beat, paints));
    }

    // Adds the sun as two halves, which look like one disc until the last cut.
    private void HangTheSun(SceneObject stage)
    {
        var end = course.Song.End;
        var duel = course.Phrase(4);
        // The sun rises from the sea, and sets before the pond shows its reflection. During the duel it is in the night, to the right of the cut.
        var sun = stage.Part("Sun", Daybreak.At(0, LandHeight)).Floats(0.1, 6, 1, new(0, 6, 0)).Floats(course.Phrase(2), 1.6f, 1, new(SunPlace, 10, 0))
            .Floats(course.Bar(8.6), 1.4f, 1, new(SunPlace, -12, 0), Ease.InQuad).Floats(duel, 0.7f, 1, new(Apart, 11, 0), Ease.OutCubic)
            .Floats(Blow, 0.2f, 1, new(0, 11, 0)).Floats(end, 1.1f, 1, new(0, 13, 0), Ease.OutCubic)
            .Part("Size", default, new(0, 0, Slant)).Swells(duel, 0.7f, 1, new(1.34f, 1.34f, 1), Ease.OutCubic).Swells(end, 0.9f, 1, new(1.6f, 1.6f, 1));
        foreach (var side in new[] { -1, 1 })
            sun.Part("Half", default).Floats(end, 1.2f, 1, new(1.5f * side, 0.6f * side, 0), Ease.OutCubic)
                .Board(HalfDisc(side), default, SunSize / 2, SunSize / 2, 0.01f, paints.Sun);
    }

    private static string HalfDisc(int side)
    {
        const int corners = 24;
        return string.Join(' ', Enumerable.Range(0, corners + 1).Select(i => MathF.PI * i / corners)
            .Select(angle => FormattableString.Invariant($"{side * MathF.Cos(angle):0.###},{side * (MathF.Sin(angle) - 0.004f):0.###}")));
    }

    // Bands of mist drift in front of the sun.
    private void SpreadMist(SceneObject stage)
    {
        foreach (var (i, (aside, height, length)) in new[] { (-6f, -10.6f, 9f), (5f, -9.7f, 6f), (0.5f, -11.4f, 15f) }.Index())
        {
            var band = Cutout.Band(length, 0.95f);
            var mist = stage.Part("Mist", Daybreak.At(SunPlace + aside, height) - new Vector3(0, 0, 3 + 0.4f * i))
                .Leaves(course.Phrase(3) - 0.4, new(i % 2 == 0 ? -70 : 70, 0, 0), 1.1f)
                .Part("Comes", default).Comes(course.Phrase(2) + 0.5 * i * beat, new(i % 2 == 0 ? -60 : 60, 0, 0), 1.4f, Ease.OutCubic)
                .Part("Drifts", default).Floats(course.Phrase(2), 4 * beat, 6, new(i % 2 == 0 ? 2.4f : -2.4f, 0, 0));
            mist.Part("Rim", new(0.3f, -0.22f, 0)).Cut(0, paints.Shallow, band);
            mist.Cut(1, paints.Steel, band);
        }
    }

    // Returns the outline of steep mountains. Those straight ahead (`side` is 0) have a gap for the sun.
    private static string Ridge(int row, int side)
    {
        const int half = 27, broad = 9;
        var corners = new List<string> { $"{-half},-4" };
        for (var i = 0; i <= 2 * half / broad * 4; i++)
        {
            var peak = i / 4;
            var place = i * broad / 4f - half;
            var room = side == 0 ? Math.Clamp((MathF.Abs(place - SunPlace) - 6) / 16, 0.1f, 1) : 1;
            var height = room * (14 - 4 * row) * (0.45f + 0.55f * Any(peak + 7 * side, row)) * (i % 4) switch { 0 => 0.4f, 1 => 0.74f, 2 => 1, _ => 0.66f };
            corners.Add(FormattableString.Invariant($"{place + 1.6f * Any(i + 25 * side, row + 5):0.#},{height:0.#}"));
        }

        corners.Add($"{half + 3},-4");
        return string.Join(' ', corners);
    }
}
