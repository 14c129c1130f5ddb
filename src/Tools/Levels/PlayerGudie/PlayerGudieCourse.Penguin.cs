using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// A wind-up penguin is always near the path. Nobody has drawn its key, so it tries other things in its keyhole, and other animals help it.
internal sealed partial class PlayerGudieCourse
{
    // Rotation in degrees of a penguin whose face and keyhole are both in view.
    private const float Aside = 58;

    // Returns the notes that make the penguin move. The clarinet has the tune where the music box is silent.
    private IEnumerable<PlayedNote> Tune(double from, double to)
    {
        var clarinet = course.Song.Played("clarinet").Where(note => note.Time > course.Bar(21) - 0.1 && note.Time < course.Bar(25));
        return course.Song.Played("box").Concat(clarinet).Where(note => note.Time > from && note.Time < to).OrderBy(static note => note.Time);
    }

    // Builds a penguin that moves with the tune between two times. The thing in its keyhole jams at each knock.
    private WindUpPenguin Wake(double from, double to, float size, float yaw = Aside, Func<WindUpPenguin, SceneObject>? key = null)
    {
        var penguin = new WindUpPenguin(paints, Tune(from - 1, to), size, yaw);
        var knocks = course.Song.Played("block").Where(note => note.Time > from && note.Time < to);
        if (key is not null)
            penguin.Keyhole.Part("Jams", default).Answers(knocks, static key => (key.turn, key.release) = (new(0, 150, 0), 0.6f)).Take(key(penguin));
        return penguin;
    }

    // Returns the position at which the player sees a figure as large as possible, and how many times its size the figure can have there.
    private (Spot Spot, float Size) FindStage(double from, double to, float width, float height)
    {
        const float largest = 2.6f, smallest = 0.7f, step = 0.1f;
        for (var size = largest; size > smallest; size -= step)
            if (course.FindSight(from, to, 0.4f * width * size, width * size, height * size) is { } spot) return (spot, size);
        throw new InvalidOperationException($"No room for a figure at {from:0.0} s.");
    }

    private void BringPenguin()
    {
        var first = course.Bar(2) + beat;
        // The time at which the previous figure is gone, so that there is only one penguin.
        var gone = first + beat;
        Stand(Wake(0, first, 1.6f, -Aside, _ => DrawKey()).Whole, 0.05, first, course.On(0).Straight.Moved(8.6f, 18).Up(-PathHeight), 1.6f, 6.5f, 6.6f);
        Meet(3, 4, 5.5f, 10.5f, null, penguin => DrawnAnimals.Elephant(paints, beat, 0.9f, penguin.Whole), yaw: 30);
        Meet(5, 4, 6, 6.8f, static penguin => penguin.CarrotKey(), penguin => Follow(penguin, DrawnAnimals.Rabbit(paints, beat, 0.65f), 6.4f));
        Meet(7, 4, 6.5f, 6.8f, static penguin => penguin.FlowerKey());
        // The penguin has left with the rocket.
        gone = course.Bar(9) + 2 * beat;
        Meet(10, 5, 6.5f, 6.8f, static penguin => penguin.CrayonKey());
        // The penguin has left with the ducks.
        gone = course.Bar(13) + beat;
        Meet(14, 5, 7.5f, 9, null, penguin => DrawnAnimals.Whale(paints, beat, 1.1f, penguin.Whole), yaw: 10, isAfloat: true);
        Meet(16, 4, 6, 8, static penguin => penguin.SailKey(), Row, isAfloat: true);
        Meet(18, 5, 7, 6.8f, static penguin => penguin.FishKey());
        Meet(20, 4, 7.5f, 11, null, penguin => DrawnAnimals.Octopus(paints, beat, 0.8f, penguin.Whole), yaw: 25, isAfloat: true);
        Meet(22, 4, 6.5f, 6.8f, static penguin => penguin.MoonKey());
        // The penguin falls over when all players stop. It looks towards the path, so that it falls away from it.
        Meet(24, 5, 8, 6.8f, null, Fall, yaw: -Aside, lies: beat);
        Meet(26, 5, 6.5f, 6.8f, static penguin => penguin.StarKey());
        Meet(28, 4, 5, 15, null, penguin => DrawnAnimals.Giraffe(paints, beat, 0.55f, penguin.Whole), yaw: 30);
        // The penguin looks up to the key in the sky.
        Meet(30, 4, 4.5f, 6.8f, null, yaw: 160);

        // The penguin and its friends are near from the last beat before `bar` on, for `beats` beats. They become real one beat earlier if no other
        // penguin is there, and stay `lies` seconds longer. `width` and `height` are the size of the figure if the penguin has size 1. The figure is
        // as large as the view allows.
        void Meet(int bar, int beats, float width, float height, Func<WindUpPenguin, SceneObject>? key, Func<WindUpPenguin, SceneObject>? build = null,
            float yaw = Aside, bool isAfloat = false, float lies = 0)
        {
            var near = course.Bar(bar) - beat;
            var (real, goes) = (Math.Max(near - beat, gone), near + (beats - 0.5f) * beat);
            gone = goes + lies + 1.5 * beat;
            var penguin = Wake(real, goes, 1, yaw, key);
            var (spot, size) = FindStage(near + 0.3, goes, width, height);
            var figure = new SceneObject("Figure");
            var sized = figure.Part("Size", default);
            // The thing in the keyhole sticks out to the right.
            if (build is null) sized.Part("Middle", new(key is null ? 0 : -1.2f, 0, 0)).Take(penguin.Whole);
            else sized.Take(build(penguin));
            sized.Transform.LocalScale = new(size);
            Stand(figure, real, goes + lies, spot, size, width, height, isAfloat);
        }

        void Stand(SceneObject figure, double real, double goes, Spot spot, float size, float width, float height, bool isAfloat = false)
        {
            var drawn = Math.Max(real - 2 * beat, 0);
            if (IsSea(real)) spot = spot.Up(IsletHeight);
            KeepFree(spot.Place - new Vector3(0, 0, 4), 0.7f * width * size, 0.9f);
            if (!isAfloat) course.Put(Splash(drawn, 1.9f * width * size), spot with { Time = drawn });
            course.Put(Sink(Sketch(figure, drawn, real, width * size, height * size, drawn > 0 ? paints.Sun : null), goes), spot with { Time = drawn });
        }

        // Puts a friend behind the penguin's back. The origin is between them.
        static SceneObject Follow(WindUpPenguin penguin, SceneObject friend, float behind)
        {
            penguin.Stand.Part("Friend", new(0, 0, behind)).Take(friend);
            var (sin, cos) = MathF.SinCos(Aside * Maths.Radians);
            var pair = new SceneObject("Friends");
            pair.Part("Place", new Vector3(-sin, 0, -cos) * behind / 2).Take(penguin.Whole);
            return pair;
        }

        SceneObject Fall(WindUpPenguin penguin)
        {
            penguin.Stand.Ticks(course.Bar(25), 0.7f, 1, new(82, 0, 0), Ease.OutBounce);
            var piece = new SceneObject("Falling penguin");
            piece.Part("Place", new(1.6f, 0, 0)).Take(penguin.Whole);
            return piece;
        }

        // Puts the penguin into a boat.
        SceneObject Row(WindUpPenguin penguin)
        {
            const float size = 2.5f;
            var boat = Waters.Boat(beat, size, paints.Roof, paints.Wood);
            boat.Child("Boat")!.Part("Rower", new(-0.2f * size, 0.45f * size, 0), new(0, 90 - Aside, 0)).Take(penguin.Whole);
            var piece = new SceneObject("Boat");
            piece.Part("Turned", default, new(0, -25, 0)).Take(boat);
            return piece;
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
