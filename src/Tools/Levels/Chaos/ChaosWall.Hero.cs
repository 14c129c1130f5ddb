using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;

namespace Segno.Tools;

// The greedy clock stands behind the path. The clock eats, bursts at midnight, and is whole again when time runs backwards.
internal sealed partial class ChaosWall
{
    // The angle in degrees to which the hungry clock and the camera turn in the second phrase.
    private const float Aside = -27;

    // The size of the hungry clock.
    private const float Size = 1.4f;

    // The strokes of the clock in the song.
    private readonly PlayedNote[] strokes = [.. course.Song.Played("bell")];

    // An offset that moves a part far below the ground.
    private static readonly Vector3 Hidden = new(0, -300, 0);

    // Where the clock stands.
    private static Vector3 Stand => At(0, -16);

    // The times at which the hungry clock eats the window, the lamp and the shelf.
    private double[] Meals => [course.Bar(3), course.Bar(6) + 2 * course.Beat, course.Bar(8)];

    private void LetItEat(SceneObject room)
    {
        room = room.ComesAlong(course.LegViews, CourseBuilder.LegTurn);
        EatFurniture(room);
        EatWheels(room);
        EatNotes(room);
    }

    // The hungry clock follows the camera along the wall and eats the window, the lamp and the shelf.
    private void EatFurniture(SceneObject room)
    {
        var dial = course.Bar(9);
        var hungry = Follow(room, (course.Phrase(2) - 0.6, Aside, 2.4f), (course.Bar(7) + 0.6, 0, 1.6f)).Part("Clock", Stand)
            .Part("Leaves", default).Floats(dial - 0.1, 1, 1, new(0, -90, 0), Ease.InQuad);
        hungry.Transform.LocalScale = new(Size);
        // The clock fetches the window with its moustache, bends down to the line, and fetches the shelf.
        hungry.Take(hero.Build(0, dial + 2, 1, Meals,
        [
            new(Meals[0] - 1.7, Meals[0] - 0.5, new(13, 3, -2), new(0, 0, -24)), new(Meals[0] + 0.7, Meals[1] - 1.6, new(4, 1, -24), new(-16, 0, 0)),
            new(Meals[2] - 1.4, Meals[2] - 0.5, new(-11, 2, -2), new(0, 0, 24)),
        ]));
    }

    // From the third phrase on, the clock eats a cogwheel at each stroke, until it topples.
    private void EatWheels(SceneObject room)
    {
        var (chaos, topples, alarm) = (course.Phrase(3), course.Bar(20.3), course.Bar(25));
        var eats = Between(room.Part("Clock", Stand), chaos - 1.5, topples + 0.6).Part("Topples", default).Ticks(topples, 0.6f, 1, new(86, 0, 0), Ease.InQuad);
        double[] wheels = [.. Strokes(chaos, course.Bar(21))];
        eats.Transform.LocalScale = new(1.3f);
        // The clock looks down on the line before it topples.
        eats.Take(hero.Build(chaos, alarm, 1.35f, wheels, [new(chaos + 2.4, topples - 0.5, new(0, 3, -26), new(-18, 0, 0), 0.8f)]));
        foreach (var (i, time) in wheels.Index())
        {
            var place = new Vector3(i % 2 == 0 ? -17 : 17, 17, 0);
            Swallowed(eats.Part("Wheel", place), time, GreedyClock.Mouth - place)
                .Take(Works.Cog(chaos, course.Beat, (int)((time - chaos) / course.Beat), 6.5f, paints.Glass, paints.Rim, i % 2 == 1, 0));
        }
    }

    // From bar 25 on, the clock eats a note at each stroke. At midnight, the clock bursts.
    private void EatNotes(SceneObject room)
    {
        var alarm = course.Bar(25);
        double[] notes = [.. Strokes(alarm, fall + 1)];
        var (backwards, whole) = (course.Bar(33), course.Bar(36));
        var full = Between(Follow(room, (fall - FallTurn.Before, FallTurn.Yaw, FallTurn.Seconds), (turn - 2.3, -86, 2.2f), (turn - 0.2, -180, TurnTime))
            .Part("Clock", Stand), alarm - 1.5, secondFall).Part("Rises", default).Rises(alarm - 0.5, new(0, -60, 0), 0.7f);
        full.Transform.LocalScale = new(1.3f);
        full.Take(hero.Build(alarm, secondFall, 1.6f, notes,
            [new(alarm + 0.6, alarm + 2.6, new(-9, 2, -8), new(0, 0, 22)), new(turn, whole, new(0, -3, -24), new(0, 0, -14), 0.4f)], (turn, backwards, whole)));
        Explode(full, whole);
        Scatter(full);
        for (var i = 0; i < notes.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((35 + 16 * (i / 2)) * Maths.Radians);
            var place = new Vector3(17 * sin * (i % 2 == 0 ? -1 : 1), 9 + 17 * cos, -3);
            hero.AddNote(Swallowed(full.Part("Note", place), notes[i], GreedyClock.Mouth - place));
            // At midnight the notes fly out upside down. From bar 33 on, one after another turns over.
            hero.AddNote(full.Part("Free note", place).Comes(turn, GreedyClock.Mouth - place, 0.4f, Ease.OutCubic)
                .Part("Turns", new(0, 3, 0)).Ticks(backwards + i / 2 * course.Beat, 0.4f, 1, new(0, 0, 180))
                .Part("Over", default, new(0, 0, 180)).Part("Note", new(0, -3, 0)));
        }
    }

    // Coloured stars spread behind the clock at midnight, and contract when time runs backwards.
    private void Explode(SceneObject clock, double whole)
    {
        foreach (var (i, (size, paint)) in paints.Blast.Index())
        {
            var star = clock.Part("Star", GreedyClock.Mouth + new Vector3(0, 2, 8.6f - 0.8f * i)).Grows(turn - 0.3 + 0.05 * (3 - i), 0.45f)
                .Part("Contracts", default).Shrinks(whole - 0.8 + 0.2 * (3 - i), new(0.02f), 0.8f);
            star.Part("Turns", default).Sways(turn, 2 * course.Beat, 12, new(0, 0, i % 2 == 0 ? 4 : -4)).Board(Spikes(i), default, size, size, 0.1f, paint);
        }
    }

    /// <summary>Returns the outline of a star with spikes of different lengths.</summary>
    /// <param name="kind">Selects the lengths.</param>
    public static string Spikes(int kind)
    {
        const int spikes = 13;
        return string.Join(' ', Enumerable.Range(0, 2 * spikes).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (i + 0.5f * kind) / spikes);
            var away = i % 2 == 0 ? 0.8f + 0.2f * Parts.Any(i, 50 + kind) : 0.56f;
            return FormattableString.Invariant($"{-away * sin:0.###},{away * cos:0.###}");
        }));
    }

    // The planks and the food fly out of the belly when it bursts.
    private void Scatter(SceneObject clock)
    {
        const int count = 14;
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (i / (count - 1f) - 0.5f) * 1.1f);
            var flight = new Vector3(sin, cos, 0) * (42 + 16 * Parts.Any(i, 63));
            var piece = clock.Part("Piece", GreedyClock.Mouth + new Vector3(0, 0.11f * i, -0.3f * i)).Comes(turn, default, 0.01f)
                .Part("Flies", default).Leaves(turn, flight, 1.5f, Ease.OutCubic)
                .Part("Spins", default).Ticks(turn, 1.5f, 1, new(0, 0, 320 * Parts.Any(i, 64) - 160), Ease.OutCubic);
            if (i % 3 == 0) piece.Take(Works.Cog(turn, course.Beat, 4, 3.4f, hero.Gilt, hero.Wood, tilt: 0));
            else piece.Solid("Cube", default, new(2.6f, 9, 0.8f), i % 3 == 1 ? hero.Wood : hero.Gilt);
        }
    }

    // The head of the clock watches the line's second reversal, turns with the camera and sings on its only note.
    private void LetItSing(SceneObject home)
    {
        const float size = 2, low = 22, rise = 5, behind = 160, watch = 86, last = -14;
        var (beat, sinks) = (course.Beat, course.Bar(51.5));
        var head = Follow(home.Part("Head", default).Rises(course.Bar(40), Hidden, 0.01f).Part("Watches", default, new(0, behind, 0)),
                (secondFall + 0.1, watch - behind, 2.3f), (secondTurn, -behind, 1.4f), (course.Phrase(8) - 1, last - behind, 3))
            .ComesAlong(course.LegViews, CourseBuilder.LegTurn).Part("Head", At(0, -11.5f) - new Vector3(0, rise + low, -4))
            .Floats(secondFall + 0.3, 2, 1, new(0, low, 0)).Part("Sings", default)
            .Floats(secondTurn - beat, 2 * beat, 1, new(0, rise, 0), Ease.OutBack)
            // The head hides behind the floor for a moment, and then looks out again.
            .Part("Hides", default).Floats(secondTurn + 8 * beat, 2 * beat, 1, new(0, -17, 0))
            .Part("Looks out", default).Floats(secondTurn + 12 * beat, 2 * beat, 1, new(0, 17, 0), Ease.OutBack)
            .Part("Leans", default).Ticks(secondTurn + 12 * beat, 2 * beat, 1, new(0, 0, -17))
            .Part("Sets", default).Leaves(sinks, new(0, -60, 0), 3 * beat)
            .Part("Nods", default).Sways(secondTurn, beat, (int)((sinks - secondTurn) / beat), new(0, 0, 4));
        head.Transform.LocalScale = new(size, size, 0.6f * size);
        hero.AddHead(head, [.. strokes.Where(note => note.Time > secondTurn)], 0);
    }

    // The slim clock gives the shelf and the window back, and hangs them up on both sides.
    private void GiveBack(SceneObject home)
    {
        var (from, sinks) = (course.Bar(52), course.Bar(58) - course.Beat);
        var clock = Between(Follow(home, (course.Phrase(8) - 1, -14, 3)).ComesAlong(course.LegViews, CourseBuilder.LegTurn).Part("Clock", Stand), from, sinks + 1.2)
            .Part("Sets", default).Floats(sinks, 1.2f, 1, new(0, -60, 0), Ease.InQuad);
        clock.Transform.LocalScale = new(1.4f);
        var (shelf, window) = (course.Bar(54.9), course.Bar(56.6));
        clock.Take(hero.Build(from, sinks, 1, [], [new(shelf - 0.6, shelf + 1.2, new(-7, 1, -2), new(0, 0, 20)), new(window - 0.6, window + 1.2, new(7, 1, -2), new(0, 0, -20))]));
        HangShelf(GivenBack("Shelf", new(-14, 9, 2), shelf));
        HangWindow(GivenBack("Window", new(14, 10, 2), window));

        SceneObject GivenBack(string name, Vector3 place, double time) => clock.Part(name, place).Comes(time, GreedyClock.Mouth - place, 0.5f).Part("Grows", default).Grows(time, 0.5f);
    }

    // Keeps a part far below the ground except between two times.
    private static SceneObject Between(SceneObject part, double from, double to) =>
        part.Rises(from, Hidden, 0.01f).Part("Leaves", default).Floats(to, 0.01f, 1, Hidden);

    private IEnumerable<double> Strokes(double from, double to) => strokes.Select(static note => note.Time).Where(time => time > from && time < to);

    // Makes an object on the wall fly into the mouth of the hungry clock, which stands at this angle.
    private static SceneObject Eaten(SceneObject part, double time, float angle)
    {
        var mouth = Stand + Size * GreedyClock.Mouth;
        return Swallowed(part, time, Vector3.Transform(mouth, Maths.FromEuler(new(0, angle, 0))) - part.Transform.LocalPosition);
    }

    private static SceneObject Swallowed(SceneObject part, double time, Vector3 way)
    {
        const float seconds = 0.45f;
        return part.Leaves(time - seconds, way, seconds).Part("Shrinks", default).Shrinks(time - seconds, new(0.15f), seconds);
    }

    // Returns a part of the backdrop that turns to each angle with the camera.
    private static SceneObject Follow(SceneObject room, params ReadOnlySpan<(double Time, float Angle, float Seconds)> views)
    {
        var angle = 0f;
        foreach (var (time, next, seconds) in views)
        {
            room = room.Part("Turn", default).Ticks(time, seconds, 1, new(0, next - angle, 0), Ease.InOutSine);
            angle = next;
        }

        return room;
    }
}
