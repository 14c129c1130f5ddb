/*
 * Covers the record's label with three rings of twelve sectors, in a checkerboard of two
 * materials. Sectors with the same material change colour together, so one `DancingFloor` for each
 * material is enough to animate the whole floor. The course starts both at the same times, and
 * they go between the same two colours in opposite directions.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The label of the record is a dance floor with checks, which swap their colours on each beat.
internal sealed partial class AllAboutUsCourse
{
    private void LayTheDanceFloor(SceneObject label, double from)
    {
        // An even count keeps neighbours different where a ring closes: in ring 0, sector 11 takes
        // check 1 and sector 0 takes check 0.
        const int sectors = 12;
        (float Inner, float Outer)[] rings = [(2, 6), (6, 10), (10, LabelRadius - 0.9f)];
        Material[] checks = [new(Shaders.Unlit, "Dance floor"), new(Shaders.Unlit, "Dance floor in turn")];
        Color[] colors = [Palette.Read("#8C1A48"), Palette.Read("#3E1660")];
        foreach (var (ring, (inner, outer)) in rings.Index())
            for (var i = 0; i < sectors; i++)
                label.Sheet(Sector(360f * i / sectors, 360f / sectors, inner, outer), new(0, 0.8f, 0), 1, 0.02f, checks[(i + ring) % 2]);
        foreach (var (i, check) in checks.Index())
        {
            check.Color = colors[i];
            var floor = course.Root.Part("Dance floor", default).Add<DancingFloor>(floor =>
            {
                floor.floorMaterial = check;
                floor.fromColor = colors[i];
                floor.toColor = colors[1 - i];
                floor.colorDuration = course.Beat;
                // Half a beat shorter than the four beats between two starts.
                floor.animDuration = 3.5f * course.Beat;
            });
            // Each bar starts the four changes anew, so that they stay in time with the song.
            foreach (var time in course.Beats(from, course.Phrase(6) - 2, every: 4)) course.Root.CallsOnce(time, floor, nameof(floor.StartFloorAnim));
        }

        static string Sector(float start, float angle, float inner, float outer)
        {
            const int steps = 4;
            IEnumerable<Vector2> arc = Enumerable.Range(0, steps + 1).Select(step => (start + angle * step / steps) * Maths.Radians)
                .Select(static turn => new Vector2(MathF.Cos(turn), MathF.Sin(turn)));
            // The inner arc runs backwards, so that the outline goes round the sector without
            // crossing itself.
            return Ink.Shape([.. arc.Select(place => outer * place), .. arc.Reverse().Select(place => inner * place)]);
        }
    }
}
