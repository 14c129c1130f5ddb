/*
 * Scatters ink stains on the ground beside the path, on chosen beats of three stretches of the
 * song. `SpillInk` picks the beats and gives each spill a number and a size. `Spill` turns these
 * into a scene object, and derives outline, height, side and drops from the number. `Stain` draws
 * the outlines.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Ink that the brush spills beside the path.
internal sealed partial class SamuraiCourse
{
    private void SpillInk()
    {
        var (page, red) = (course.Bar(19), course.Phrase(7));
        // The offsets 20 and 90 below give later spills other numbers, hence other shapes. Both
        // are even, so the sides still alternate with `i`.
        foreach (var (i, time) in course.Beats(course.Phrase(2) + 2 * beat, course.Phrase(3) - 2, every: 4).Index()) Spill(i, time, 2 + Any(i, 51), 1.3);
        foreach (var (i, time) in course.Beats(course.Phrase(5) + 2 * beat, page - 0.1, every: 6).Index()) Spill(i + 20, time, 2 + Any(i, 51), 1.3);
        foreach (var (i, time) in course.Beats(red, course.Song.End, every: 6).Index()) Spill(i + 90, time, 2 + 1.2f * Any(i, 53), 1.3);
    }

    // Spills ink at `time`, at least `away` units beside the point that the line reaches `ahead` seconds later.
    private void Spill(int number, double time, float size, double ahead, float away = 1.5f)
    {
        const int drops = 7;
        var piece = new SceneObject("Spilt ink");
        // Three heights, 0 to 0.002, keep neighbouring stains out of one plane. The splash's 0.012
        // exceeds them all.
        var layer = 0.001f * (number % 3);
        piece.Part("Wet", new(0, layer, 0)).Grows(time + 0.1, 2.4f, Ease.OutCubic)
            .Solid("Plate " + Stain(number, 1.7f), default, new(size, 0.001f, size), paints.Mist);
        var splash = piece.Part("Splash", new(0, 0.012f + layer, 0)).Grows(time, 0.16f, Ease.OutCubic);
        splash.Solid("Plate " + Stain(number + 7, 0.74f), default, new(size, 0.001f, size), paints.Dry);
        for (var i = 0; i < drops; i++)
        {
            // The drops fly to one side.
            var (turn, broad) = (110 * Any(number, 58) + 150 * Any(number + i, 54), size * (0.05f + 0.13f * Any(number + i, 56)));
            // Even at 1.1 sizes, a drop's centre lies outside the splash, which reaches at most
            // 0.74 * 1.245 = 0.92 sizes.
            var far = size * (1.1f + 1.5f * Any(number + i, 55));
            splash.Part("Drop", default, new(0, turn, 0))
                .Solid("Plate " + Stain(number + i, 1), new(0, 0, far), new(0.8f * broad, 0.001f, 1.3f * broad), paints.Dry);
        }

        course.Put(piece, course.OnGround(time + ahead, number % 2 == 0, away + 5 * Any(number, 57)).Up(0.012f));
    }

    // Returns the outline of an uneven round stain.
    private static string Stain(int number, float radius)
    {
        const int corners = 40;
        return Ink.Shape(Enumerable.Range(0, corners).Select(i =>
        {
            var angle = MathF.Tau * i / corners;
            // Whole multiples of the angle make the outline close without a step. The waves add up
            // to at most 0.245, so the radius stays positive.
            var uneven = 0.12f * MathF.Sin(2 * angle + number) + 0.08f * MathF.Sin(3 * angle + 2 * number) + 0.045f * MathF.Sin(7 * angle + 3 * number);
            return radius * (1 + uneven) * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        }));
    }
}
