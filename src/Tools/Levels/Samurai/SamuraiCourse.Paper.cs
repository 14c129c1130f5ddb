using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Sword cuts through the paper. The halves of the picture slide apart, and paper of another colour appears behind them.
internal sealed partial class SamuraiCourse
{
    // Seconds for which the halves lie apart before they leave, and seconds in which they leave.
    private const float Pause = 0.6f, Parting = 0.45f;

    // Seconds after a cut at which the next picture appears.
    private const float Opening = 0.75f;

    // Height of the sheets above the ground. The sheets cover what the brush has painted on the ground.
    private const float SheetHeight = 0.2f;

    // The papers of the level: the time at which each appears, the colours on it, and the angle in degrees of the cut that opens the paper before.
    private (double Time, string Colors, float Slant)[] Papers =>
    [
        (0, "F3EFE7 24222A F3EFE7 DA3026", 0), (course.Phrase(2), "EBB13F 24222A EBB13F D0281F", Slant),
        (course.Phrase(3), "4E9A92 14161E 4E9A92 E23A2C", 180 - Slant), (course.Phrase(4), "F8F5EF 1A181E F8F5EF DA3026", 90),
        (course.Bar(19), "16131A DA3026 16131A F0382A", 90), (course.Bar(21), "F3EFE7 C9281E F3EFE7 DA3026", Slant),
        (course.Phrase(6), "EBB13F 24222A EBB13F D0281F", 180 - Slant), (course.Phrase(7), "DE3A2C 1A1418 DE3A2C FFF6EA", Slant),
        (course.Bar(31), "345A9C 10121C 345A9C FFF6EA", 180 - Slant), (course.Phrase(8), "F8F5EF 24222A F8F5EF DA3026", Slant),
    ];

    private void ChangeThePaper()
    {
        foreach (var (time, colors, _) in Papers) course.Wear(paints.Write(colors, isDark: time >= course.Phrase(7)), time, 0.06f);
    }

    private void CutThePaper(SceneObject sky)
    {
        foreach (var (i, ((_, colors, _), (time, _, slant))) in Papers.Zip(Papers.Skip(1)).Index())
        {
            var (_, angles, distance) = Views.Last(view => view.Time < time - 0.01);
            var paper = FourColors.Read(colors).Air;
            Flash(time, slant, height: 1.2f);
            // Night is on the right half of the divided screen.
            CutThePaper(sky, i, time, (paper, time == course.Bar(19) ? Night : paper), slant, angles, distance);
        }
    }

    // The cut goes over the ground to the middle of the horizon, and on through the sky at the same angle on the screen.
    private void CutThePaper(SceneObject sky, int number, double time, (Color Left, Color Right) colors, float slant, Vector3 view, float distance)
    {
        const float broad = 260, length = 400;
        var aside = -Tools.Views.Height(view, distance) / MathF.Tan(slant * Maths.Radians);
        var ground = new SceneObject("Cut paper");
        foreach (var side in new[] { -1, 1 })
        {
            var paper = new Material(Shaders.Far, $"Cut paper {number} {side}") { Color = side < 0 ? colors.Left : colors.Right };
            Part(sky, side).Part("Sheet", Daybreak.At(0, Foot + 1) - new Vector3(0, 0, 2.4f + 0.02f * number)).Take(Half());
            Part(ground, side).Part("Sheet", new(aside + side * broad / 2, 0, length / 2 - 40)).Solid("Plane", default, new(broad, 0.001f, length), paper);

            SceneObject Half()
            {
                var half = new SceneObject("Half");
                half.Board(Blade.Cut(Outlines.Box(-broad, broad, -40, 120), default, slant, -side), default, 1, 1, 0.01f, paper);
                return half;
            }
        }

        course.Put(ground, course.On(time).Straight.Up(SheetHeight + 0.012f * number - Depth) with { Yaw = view.Y });

        SceneObject Part(SceneObject whole, int side) => SlideAway(whole, time, side).Part("Comes", default).Comes(time - 0.02, default, 0.01f);
    }

    // Returns a part that slides away with the left half of the picture, if `side` is -1, or with the right one.
    private static SceneObject SlideAway(SceneObject whole, double time, int side) => whole.Part("Away", default).Leaves(time + Pause, new(130 * side, 0, 0), Parting)
        .Part("Apart", default).Floats(time, 0.5f, 1, new(4 * side, 0, 0), Ease.OutCubic);

    // Adds a part that shows one stance from `from` to `to`. The part comes from the offset `by`.
    private static SceneObject Hold(SceneObject sky, Vector2 place, float size, double from, double to, Vector3 by, bool isLeft = false)
    {
        var part = sky.Part("Stance", Daybreak.At(place.X, Foot) + new Vector3(0, place.Y, -8)).Leaves(to - 0.02, default, 0.02f)
            .Part("Comes", default).Comes(from - 0.02, by, 0.25f, Ease.OutCubic).Part("Size", default);
        part.Transform.LocalScale = new(isLeft ? -size : size, size, size);
        return part;
    }
}
