using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Phrase 8: the hills dance before the morning sun, among pinwheels, fans and kites.
internal sealed partial class BeginningCourse
{
    private void AddDance()
    {
        FarHills.Dancing(course.Phrase(8), course.Phrase(9) - 0.4, course.Song.BarLength).SetParent(course.Root);
        foreach (var (i, time) in course.Beats(course.Phrase(8), course.Phrase(10)).Index())
        {
            if (IsInTheWay(time + Lead, i % 2 == 0, 0, 0)) continue;
            if (i % 3 == 1) AddFan(i, time);
            else if (i % 3 == 2) AddPinwheel(i, time);
            if (i % 4 == 0 && time < course.Phrase(9) - 3)
                course.Put(Paper.Kite(time, beat, 1.8f, colors.Accent, colors.Paper),
                    course.Side(time + 2.5, i % 8 == 0, 13 + 4 * Any(i, 40)).Up(3 + 3 * Any(i, 41)).Straight);
        }

        // The last pinwheel is the largest, and stands low enough to leave the corners free.
        const float size = 3.4f;
        const float low = 6.4f;
        var last = course.Phrase(9) - 0.3;
        course.Put(Paper.Pinwheel(last - 2.4, beat, 12, size, colors.Paper, colors.Accent, colors.Peak, Depth - low),
            course.On(last).Straight.Moved(4.4f, -6.5f).Up(-low));
        ThrowBalls();
    }

    private void AddPinwheel(int number, double time)
    {
        var size = 2.4f + 0.8f * Any(number, 60);
        course.Put(Paper.Pinwheel(time - 1.2, beat, 12, size, colors.Paper, colors.Accent, colors.Peak, Depth - size),
            course.Side(time + Lead, number % 4 < 2, size + 1.5f + 3 * Any(number, 61)).Up(-size - 0.3f).Straight);
    }

    // With the first drum of each bar, the dancers throw up a ball of red paper.
    private void ThrowBalls()
    {
        for (var i = 0; i < 4; i++)
        {
            var time = course.Phrase(8) + i * course.Song.BarLength + beat;
            var isLeft = i % 2 == 0;
            course.Put(PaperFolds.Ball(time, 4, new(isLeft ? 1.5f : -1.5f, 25, 8), colors.Red), course.Side(time + 3, isLeft, 9).Up(-Depth).Straight);
        }
    }
}
