using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The sky with a paper moon, lanterns that rise with the notes, and paper cranes.</summary>
internal sealed class PaperSky(BeginningColors colors, float beat)
{
    private const int Group = 4;

    // The number of cranes in a V formation.
    private const int Wedge = 7;
    private const string Shade = "-0.34,0 0.34,0 0.5,0.8 0.36,1.35 -0.36,1.35 -0.5,0.8";
    private const string Flame = "-0.2,0.1 0.2,0.1 0.26,0.6 0,0.95 -0.26,0.6";

    /// <param name="notes">The notes with which groups of lanterns rise. The first two groups are in the sky from the start.</param>
    /// <param name="turns">The notes with which some lanterns turn into cranes.</param>
    /// <param name="moves">The time at which the sky moves to the next direction of the camera. The sky is out of view at this time.</param>
    /// <param name="ends">The time of the sunrise.</param>
    public SceneObject Night(IReadOnlyList<double> notes, IReadOnlyList<double> turns, double moves, double ends)
    {
        var piece = new SceneObject("Night");
        piece.Add<Backdrop>();
        var sky = piece.Part("West", default).Floats(moves, 3, 1, new(-36, 0, 0));
        // The camera first looks to the side, so the moon starts on that side.
        AddMoon(sky.Part("Sets", Daybreak.At(3.5f, -9.5f) + new Vector3(0, 0, 5)).Leaves(ends - 9, new(5, -26, 0), 8, Ease.InOutSine)
            .Part("Moon", default).Rises(1, new(16, 0, 0), 2.6f, Ease.InOutSine));
        sky.Child("Sets")!.Transform.LocalScale = new(1.25f, 1.19f, 1.25f);
        // The flock moves towards the sun.
        var flock = sky.Part("Flock", Daybreak.At(-15, -8) - new Vector3(0, 0, 5)).Leaves(ends + 5, new(50, 34, 0), 4, Ease.InSine)
            .Part("Turns", default).Floats(ends - 0.6, 4, 1, new(84, -3.5f, 0))
            .Part("Drifts", default).Floats(turns[0], 2 * beat, -1, new(0, 1.2f, 0));
        var cranes = 0;
        foreach (var (i, note) in notes.Index())
        {
            var flight = sky.Part("Lanterns", default).Comes(i < 2 ? 0 : note, new(0, -11, 0), 6, Ease.OutSine);
            for (var j = 0; j < Group; j++)
            {
                var number = i * Group + j;
                var size = 0.9f + 1.7f * Any(number, 80) * Any(number, 81);
                // Some lanterns are far to the side, for wide windows.
                var aside = (2 * Any(number, 82) - 1) * (j < 3 ? 17 : 70);
                var place = Daybreak.At(aside, -15 + 15 * Any(number, 83)) - new Vector3(0, 0, 2 * size);
                var turn = turns[Math.Min(cranes, turns.Count - 1)];
                AddLantern(flight.Part("Place", place), size, j == 0 ? turn : turns[0] + 1.5 * Any(number, 84));
                if (j > 0 || cranes >= Wedge) continue;
                Join(flock, cranes++, place - flock.Parent!.Parent!.Transform.LocalPosition, turn);
            }
        }

        return piece;
    }

    /// <summary>The great crane comes back, followed by others in a V formation.</summary>
    public SceneObject Return(double time)
    {
        const int beats = 40, rows = 2;
        var piece = new SceneObject("Return");
        piece.Add<Backdrop>();
        var flock = piece.Part("Comes", Daybreak.At(4, -3.5f) - new Vector3(0, 0, 8)).Comes(time, new(-62, 24, 0), 4.5f, Ease.OutSine)
            .Part("Drifts", default).Floats(time, 4 * beat, beats / 4, new(0, 1.6f, 0));
        DrawCrane(flock.Part("Leader", default, new(0, 0, 6)), 5.6f, time, beats, colors.Sail, colors.Hull);
        for (var row = 0; row < rows; row++)
            foreach (var side in new[] { 1, -1 })
                DrawCrane(flock.Part("Crane", new(-11 - 5.4f * row, side * (3.2f + 2.5f * row), 1 + row), new(0, 0, 6)), 2.3f, time + (row + 1) * beat / 4, beats, colors.Sail, colors.Hull);
        return piece;
    }

    private void DrawCrane(SceneObject crane, float size, double time, int beats, Material light, Material dark)
    {
        Wing(0.25f, 0, dark, "-0.3,0 0.42,0 0.5,1.75");
        Sheet("-0.5,0.05 -0.05,0.2 -1.75,0.85", -0.1f, dark);
        Sheet("0.5,0.05 0.05,0.2 1.12,1.08 1.34,1.01", -0.1f, dark);
        Sheet("1.12,1.08 1.34,1.01 1.76,0.74 1.18,0.84", -0.2f, light);
        Sheet("-0.55,0.1 0,0.22 0.55,0.1 0,-0.48", -0.3f, light);
        Wing(-0.1f, -0.4f, light, "-0.5,0 0.4,0 -0.62,1.9");

        void Sheet(string outline, float depth, Material paper) => crane.Board(outline, new(0, 0, depth), size, size, 0.05f, paper);

        void Wing(float place, float depth, Material paper, string outline) =>
            crane.Part("Wing", new(place * size, 0.1f * size, depth)).Swells(time, beat, beats, new(1, 0.4f, 1))
                .Board(outline, default, size, size, 0.05f, paper);
    }

    // The moon, with its glow in layers behind it.
    private void AddMoon(SceneObject moon)
    {
        Disc(default, 36, colors.Halo);
        Disc(new(0, 0, -0.2f), 27, colors.Shine);
        Disc(new(0, 0, -0.4f), 19, colors.Moon);
        foreach (var (x, y, size) in new[] { (-4.4f, 2.6f, 4.2f), (3.2f, 4.6f, 2.4f), (2.2f, -3.2f, 5), (-3.4f, -4.4f, 2), (6.3f, 0.6f, 1.8f) })
            Disc(new(x, y, -0.6f), size, colors.Crater);

        void Disc(Vector3 place, float size, Material paper) => moon.Solid("Cylinder 48", place, new(size, 0.1f, size), paper, new(-90, 0, 0));
    }

    // Moves a crane from the position of its lantern to its position in the V formation.
    private void Join(SceneObject flock, int number, Vector3 from, double time)
    {
        var (row, side) = ((number + 1) / 2, number % 2 == 0 ? 1 : -1);
        var place = new Vector3(10 - 6.4f * row, 3.4f * side * row, 0.3f * row);
        var crane = flock.Part("Crane", place, new(0, 0, 8)).Comes(time, from - place, 3, Ease.InOutSine).Part("Unfolds", default).Grows(time, 0.5f);
        DrawCrane(crane, number == 0 ? 3.7f : 2.6f, time, 40, colors.Flame, colors.Shade);
    }

    private void AddLantern(SceneObject place, float size, double ends)
    {
        var lantern = place.Floats(0, 4 * beat, 14, new(0.8f, 0.5f, 0)).Part("Lantern", default).Bursts(ends, 0.2f, 0.25f);
        lantern.Board(Shade, default, size, size, 0.05f, colors.Shade);
        lantern.Board(Flame, new(0, 0, -0.1f), size, size, 0.05f, colors.Flame);
    }
}
