/*
 * Adds the countdown and the chequered flag to `sky` as nested parts, whose motions are all set
 * ahead from the times of the song. The numbers follow fixed bars, 39 to 45. The flag starts at
 * the `time` of the caller but leaves at bar 46, so `time` has to lie well before that.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;

namespace Segno.Tools;

// Large numbers count down in front of the sun, and then a chequered flag waves.
internal sealed partial class RaceCourse
{
    private void CountDown(SceneObject sky)
    {
        const float size = 5;
        // Each string is one line through x,y points, for 3, 2 and 1. The 3 runs back over its
        // middle stroke, so it needs no second line.
        string[] digits = ["-0.7,2.7 0.7,2.7 0.7,1.35 -0.2,1.35 0.7,1.35 0.7,0 -0.7,0", "-0.7,2.7 0.7,2.7 0.7,1.35 -0.7,1.35 -0.7,0 0.7,0", "-0.4,2.7 0.1,2.7 0.1,0 -0.6,0 0.8,0"];
        foreach (var (i, bar) in new[] { 39, 41, 43 }.Index())
        {
            var (from, to) = (course.Bar(bar), course.Bar(bar + 2));
            // Each motion has its own part, so they add up. The squash takes the last 0.16 before
            // `to`, when the number leaves and the next one grows.
            var number = sky.Part("Number", At(0, -12) + new Vector3(0, 1, -1)).Leaves(to, new(0, -400, 0), 0.1f)
                .Part("Goes", default).Swells(to - 0.16, 0.16f, 1, new(1, 0.02f, 1), Ease.InQuad)
                .Part("Comes", default).Grows(from, 0.3f)
                .Part("Beats", default).Beats(from + course.Beat, course.Beat, 7, new(1.14f, 1.14f, 1)).Part("Size", default);
            number.Add<StaticObjectsContainer>();
            number.Transform.LocalScale = new(size, size, 1);
            number.Neon(digits[i], default, 0.86f, paints.FarDark);
            number.Neon(digits[i], new(0, 0, -0.5f), 0.56f, paints.FarChalk);
        }
    }

    private void WaveTheFlag(SceneObject sky, double time)
    {
        const int columns = 9, rows = 6;
        const float size = 2.5f;
        var flag = sky.Part("Flag", At(19, -12) + new Vector3(0, -2, -2)).Leaves(course.Bar(46), new(0, 70, 0), 0.8f);
        flag.Part("Pole", default).Flows(time, 0.3f, isUpwards: true, Ease.OutCubic).Solid("Quad", new(-0.4f, 7, 0), new(0.8f, 30, 1), paints.FarDark);
        // Each column starts to wave a quarter beat after the one before it, by 0.5 + 0.36 *
        // column: 0.5 at the pole, 3.38 at column 8.
        for (var column = 0; column < columns; column++)
        {
            // A wave runs through the flag, and is highest at its loose end.
            var strip = flag.Part("Strip", new((column + 0.5f) * size, 4, 0)).Grows(time + 0.05 * column, 0.25f)
                .Part("Waves", default).Floats(time + course.Beat * column / 4, course.Beat, 12, new(0, 0.5f + 0.36f * column, 0));
            strip.Add<StaticObjectsContainer>();
            for (var row = 0; row < rows; row++)
                strip.Solid("Quad", new(0, row * size, 0), new(size + 0.02f, size + 0.02f, 1), (row + column) % 2 == 0 ? paints.FarChalk : paints.FarDark);
        }
    }
}
