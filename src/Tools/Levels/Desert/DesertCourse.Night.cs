using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures in which the king appears: asleep, in the storm, and as a mirage.
internal sealed partial class DesertCourse
{
    // The sleeping king is the horizon. He wakes and sits up.
    private void Sleep()
    {
        const float size = 3.6f, seconds = 1.6f;
        var (page, wakes) = (Picture("Sleeper", 21, 29, new(2, 0, 66)), course.Bar(25));
        page.Part("Comes nearer", default).Floats(wakes, seconds, 1, new(-27, -2.7f, 0), Ease.InOutCubic)
            .Swells(wakes, seconds, 1, new(1.35f, 1.35f, 1), Ease.InOutCubic)
            .Part("Sits up", new(6, 6, 0), new(0, 0, 90)).Ticks(wakes, seconds, 1, new(0, 0, -90), Ease.InOutCubic)
            .Take(figure.Profile(size, course.Bar(26.5), paints.Page)).Take(figure.Trunk(size));
        page.Part("Caravan", new(-4, 0, -12)).Part("Walks", default).Floats(course.Bar(21), 8 * step, 1, new(14, 0, 0), Ease.Linear)
            .Take(DesertCaravan.Row(5, 2, paints.Shadow));
    }

    // The legs of the king step down on both sides of the path.
    private void WalkThroughTheStorm()
    {
        foreach (var side in new[] { -1, 1 })
        {
            var page = Picture("Storm", 29, 35, side < 0 ? new(-17, 0, 17) : new(15, 0, 26));
            for (var bar = 29.0; bar < 35; bar++)
                page = page.Part("Step", default).Floats(course.Bar(bar + (side < 0 ? 0 : 0.5)), step / 2, 2, new(3, 12, 0));
            page.Take(figure.Step(side < 0 ? 4 : 4.4f));
        }

        Picture("Caravan", 29, 35, new(3, 0, 60)).Take(DesertCaravan.Row(5, 2.4f, paints.Shadow));
        for (var bar = 29.5; bar < 35; bar += 0.5) course.Put(Moods.Quake(course.Bar(bar), 0.25f, 0.3f), course.On(course.Bar(bar)));
    }

    // A mirage: above the small king hangs a giant one, upside down.
    private void HangInTheAir()
    {
        var page = Picture("Mirage", 35, 41, new(2, 0, 70));
        page.Take(figure.Walker(5, course.Bar(35), step, 13));
        page.Part("Hangs", new(-5, 51, 0), new(0, 0, 180)).Take(figure.Profile(3.6f, course.Bar(38), paints.Page));
    }
}
