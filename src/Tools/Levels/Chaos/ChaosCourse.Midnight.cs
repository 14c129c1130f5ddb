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
        var figure = AddRinging(page, course.Bar(31) - 0.1, course.Bar(33), -0.4f, 1.2f, 3.1f);
        clock.Add(figure, ClockMood.Midnight);
        clock.AddMouth(figure);
        moustache.Add(page.Part("Flies", new(0.4f, 7.1f, -1), new(0, 0, 6)).Sized(0.3f));
        var falls = Figure(AddSide(31, 33, -0.56f), 0, -5.6f, 2.3f).Part("Falls", default, new(0, 0, 50));
        thief.Add(falls);
        thief.AddLegs(falls);
    }

    // The moustache flies like a bird. The clock runs after it, and grows on its legs until the bird sits down on it.
    private void CatchTheBird(SceneObject page)
    {
        var catches = course.Bar(34.75);
        longMoustache.AddWings(page.Part("Flies", new(0.4f, 6.4f, -1)).Steps(new(-0.4f, 0, 0), catches).Sized(0.36f), course.Beat);
        AddRunner(page.Shown(0, catches), -1.8f, 1.7f, 2.7f);
        var figure = Figure(page.Shown(catches).Part("Grows", default).Rises(catches, new(-1, -4, 0), 0.28f), 0, 1.9f, 2.8f);
        clock.AddLegs(figure, 12, 0, 50);
        clock.Add(figure, ClockMood.Midnight);
        clock.AddMouth(figure);
    }

    // The moustache slips from the bells over the eyes, and then to its place on the lip.
    private void PutItOn(SceneObject page)
    {
        var (blinds, fits) = (course.Bar(37.75), course.Bar(39.25));
        var face = Figure(page, 0, 2.7f, 4.6f);
        clock.Add(face, ClockMood.Midnight, (blinds, ClockMood.Alarmed), (fits, ClockMood.Angry));
        clock.AddMouth(face);
        var slips = Lip(face).Steps(new(0, -5.4f, 0), fits).Part("Slips", new(0, 5.4f, 0)).Rises(blinds, new(0, 9.4f, 0), 0.25f);
        moustache.Add(slips.Part("Tilts", default, new(0, 0, -16)).Ticks(fits, 0.25f, 1, new(0, 0, 16)).Sized(1.1f));
        // Wide windows show the thief, who looks on.
        var watcher = Figure(page, -11, 1, -3.8f);
        thief.Add(watcher);
        thief.AddLegs(watcher);
    }

    // The moustache tickles. The clock sneezes so hard that the moustache flies away for good.
    private void Sneeze(SceneObject page)
    {
        var sneezes = course.Bar(43);
        var proud = Figure(page.Shown(0, sneezes), 0, 4.7f, 6);
        clock.Add(proud, ClockMood.Angry, (course.Bar(42), ClockMood.Squinting));
        longMoustache.Add(Lip(proud).Sized(1.06f));

        var left = AddSide(43, 45, -0.44f);
        var figure = Figure(left, 0, 3.7f, 3.7f).Part("Nods", default, new(0, 0, -14)).Unfolds(sneezes, new(0, 0, 40), 0.2f);
        clock.AddLegs(figure, 24, 0);
        clock.AddTurned(figure, 1, 0.7f, ClockMood.Squinting);
        figure.Draw(8, paints.Ink, Oval(2, -4.4f, 5, 5.4f));
        left.Part("Breath", new(1.2f, 1.8f, 0)).Flows(sneezes, 0.2f).Engrave(0, paints.Paper, new[] { 18, 4, -10 }.Select(static angle =>
            Engraving.Stroke(1.1f, [.. Enumerable.Range(1, 9).Select(i => Around(angle, 1.2f * i)).Select(static place => new Vector2(place.X, place.Y))])));
        moustache.Add(AddSide(43, 45, 0.54f, near: 1).Part("Flies", new(0, 6.4f, 0), new(0, 0, 20)).Rises(sneezes, new(-5, -4, 0), 0.25f).Sized(0.26f));
    }

    // Adds the moustache as a bird, which beats its wings.
    private void AddBird(SceneObject page, float x, float y, float size, float turn) =>
        moustache.AddWings(page.Part("Bird", new(x, y, -1), new(0, 0, turn)).Sized(size), course.Beat);

    // Adds a place for a clock that shakes and rings between two times. The sound fills the page behind all figures.
    private SceneObject AddRinging(SceneObject page, double from, double to, float x, float y, float radius)
    {
        const float shake = 0.06f;
        var waves = Pages.Sides.SelectMany(static side => Enumerable.Range(0, 7).Select(i => (Side: side, Number: i, Radius: 8 + 8 * i)));
        page.Shown(from, to).Sized(radius / 10, new(x, y, 0)).Engrave(1, paints.Paper, waves.Select(static wave =>
            Engraving.Arc(2.4f + 0.5f * wave.Number, new(5 * wave.Side, 9), wave.Radius * new Vector2(wave.Side, 1), -24, 80)));
        return Figure(page, x, y, radius).Part("Rings", default).Floats(from, shake, 2 * (int)((to - from) / shake / 2), new(0.5f, 0.3f, 0));
    }
}
