using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages from midnight on: the clock gets its moustache back, and sneezes it away.
internal sealed partial class ChaosCourse
{
    // The clock strikes midnight. The moustache and the thief fly off.
    private void StrikeMidnight(SceneObject page)
    {
        var figure = AddRinging(page, course.Bar(31) - 0.1, course.Bar(33), -0.4f, 0.6f, 3.5f);
        clock.Add(figure, ClockMood.Midnight);
        clock.AddMouth(figure);
        moustache.Add(page.Part("Flies", new(0, 7, -1), new(0, 0, 6)).Sized(0.34f));
        thief.Add(Figure(page, -12, 3, 3.4f).Part("Falls", default, new(0, 0, 40)));
    }

    // The moustache flies like a bird. The clock runs after it, and grows on its legs until the bird sits down on it.
    private void CatchTheBird(SceneObject page)
    {
        var catches = course.Bar(35);
        longMoustache.AddWings(page.Part("Flies", new(0.4f, 6.8f, -1)).Steps(new(-0.4f, -0.6f, 0), catches).Sized(0.4f), 0, 10, course.Beat);
        var runner = Figure(page.Shown(0, catches), -1.6f, 2, 2.6f).Sways(0, course.Beat / 2, -1, new(0, 0, 4));
        clock.AddLegs(runner, 42, course.Beat / 2);
        clock.AddTurned(runner, -1, 0.7f, ClockMood.Angry);
        var figure = Figure(page.Shown(catches).Part("Grows", default).Rises(catches, new(-1, -4, 0), 0.28f), 0, 1.6f, 2.8f);
        clock.AddLegs(figure, 12, 0, 50);
        clock.Add(figure, ClockMood.Midnight);
        clock.AddMouth(figure);
    }

    // The hands of the clock carry the moustache round to the lip.
    private void CarryItRound(SceneObject page)
    {
        const float first = 120, step = -37.5f, length = 5.6f;
        var face = Figure(page, 0, 2.2f, 4.7f);
        var carried = face.Part("Carried", Around(90 + first, length) with { Z = -0.6f });
        var moods = new List<(double, ClockMood)>();
        foreach (var time in course.Beats(course.Bar(37), course.Bar(41), every: 2))
        {
            var angle = first + step * moods.Count;
            carried = carried.Steps(Around(90 + angle + step, length) - Around(90 + angle, length), time);
            moods.Add((time, ClockMood.At(angle + step)));
        }

        clock.Add(face, ClockMood.At(first), [.. moods]);
        clock.AddMouth(face);
        moustache.Add(carried.Sized(0.8f));
        // Wide windows show the thief, who looks on.
        var watcher = Figure(page, -11, 1, -3.8f);
        thief.Add(watcher);
        thief.AddLegs(watcher);
    }

    // The moustache tickles. The clock sneezes, and the halves of the moustache fly off like two birds.
    private void Sneeze(SceneObject page)
    {
        var sneezes = course.Bar(43);
        var figure = Figure(page, 0, 3.4f, 6.4f).Scales(new(0.47f, 0.47f, 1), sneezes).Steps(new(0, -2.4f, 0), sneezes);
        clock.Add(figure, ClockMood.Angry, (course.Bar(42), ClockMood.Asleep), (sneezes, ClockMood.Alarmed));
        figure.Shown(sneezes).Draw(4, paints.Ink, Oval(0, -4.8f, 6, 5));
        longMoustache.Add(Lip(figure).Shown(0, sneezes).Sized(1.06f));
        AddBirds(page.Shown(sneezes).Part("Fly", default).Rises(sneezes, new(0, -7, 0), 0.28f), new(-0.7f, 7.2f), new(0.9f, 6.8f), 0.34f);
    }

    // Adds the halves of the moustache as birds. Each one begins at its place and reaches outwards.
    private void AddBirds(SceneObject page, Vector2 left, Vector2 right, float size)
    {
        foreach (var (side, place) in new[] { (-1, left), (1, right) })
            moustache.AddHalf(page.Part("Bird", new(place, -1)).Sways(0, course.Beat, -1, new(0, 0, 8 * side)).Sized(size), side);
    }
}
