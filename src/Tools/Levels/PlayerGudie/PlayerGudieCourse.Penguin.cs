using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// A wind-up penguin stands beside the path in each phrase. Nobody has drawn its key, so it tries other things in its keyhole.
internal sealed partial class PlayerGudieCourse
{
    // Returns the notes that make the penguin move. The clarinet has the tune where the music box is silent.
    private IEnumerable<PlayedNote> Tune(double from, double to)
    {
        var clarinet = course.Song.Played("clarinet").Where(note => note.Time > course.Bar(21) - 0.1 && note.Time < course.Bar(25));
        return course.Song.Played("box").Concat(clarinet).Where(note => note.Time > from && note.Time < to).OrderBy(static note => note.Time);
    }

    private void BringPenguin()
    {
        Stand(0.05, 3.3, 1.6f, course.On(0).Straight.Moved(8.6f, 18).Up(-PathHeight), _ => DrawKey(), isLeft: false);
        Find(course.Bar(7), course.Bar(8) + beat, 1.6f, static penguin => penguin.CrayonKey());
        Find(course.Bar(9) + beat, course.Bar(11) - beat / 2, 1.8f, static penguin => penguin.FlowerKey());
        Find(course.Bar(17), course.Bar(19) - beat, 1.6f, static penguin => penguin.FishKey());
        Find(course.Bar(22), course.Bar(24) - 1.5 * beat, 2.2f, static penguin => penguin.MoonKey());
        // The penguin falls over when all players stop.
        Find(course.Bar(24) + beat, course.Bar(26) - 1.4 * beat, 1.6f, null, falls: course.Bar(25));
        Find(course.Bar(27), course.Bar(29) - beat, 1.6f, null);

        void Find(double real, double goes, float size, Func<WindUpPenguin, SceneObject>? key, double falls = 0)
        {
            var spot = course.FindSight(real + 0.4, goes - 0.2, 1.8f * size, 6 * size, 6.8f * size)!.Value;
            // A penguin that falls looks towards the path, so that it falls away from it.
            Stand(real, goes, size, spot, key, isLeft: falls == 0, falls);
        }

        // The penguin becomes real at the time `real` and leaves at the time `goes`. It looks to the left or to the right.
        void Stand(double real, double goes, float size, Spot spot, Func<WindUpPenguin, SceneObject>? key, bool isLeft, double falls = 0)
        {
            const float turned = 58;
            var penguin = new WindUpPenguin(paints, Tune(real - 1, goes), size, isLeft ? turned : -turned);
            // The key jams at each knock.
            var knocks = course.Song.Played("block").Where(note => note.Time > real && note.Time < goes);
            if (key is not null)
                penguin.Keyhole.Part("Jams", default).Answers(knocks, static key => (key.turn, key.release) = (new(0, 150, 0), 0.6f)).Take(key(penguin));
            if (falls > 0) penguin.Stand.Ticks(falls, 0.7f, 1, new(82, 0, 0), Ease.OutBounce);
            var drawn = Math.Max(real - 2 * beat, 0);
            if (IsSea(real)) spot = spot.Up(IsletHeight);
            KeepFree(spot.Place - new Vector3(0, 0, 4), 4 * size, 0.9f);
            course.Put(Splash(drawn, 9 * size), spot with { Time = drawn });
            course.Put(Sink(Sketch(penguin.Whole, drawn, real, 4 * size, 6.6f * size, drawn > 0 ? paints.Sun : null), goes), spot with { Time = drawn });
        }

        // Builds the outline of a key.
        SceneObject DrawKey()
        {
            const float line = 0.07f;
            var key = new SceneObject("Drawn key");
            foreach (var side in new[] { -1, 1 })
            {
                foreach (var radius in new[] { 0.45f, 1.15f })
                    foreach (var half in new[] { 0, 180 })
                        key.Part("Bow", new(side * 1.1f, 2.6f, 0), new(0, 0, half)).Board(Arc(radius - line, radius + line), default, 1, 1, 0.1f, paints.White);
                key.Solid("Cube", new(side * 0.4f, 0.8f, 0), new(2 * line, 1.7f, 0.1f), paints.White);
            }

            return key;
        }
    }
}
