using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;

namespace Segno.Tools;

// The greedy clock stands behind the path. It eats, bursts at midnight, and is whole again when time runs backwards.
internal sealed partial class ChaosWall
{
    // The angle in degrees to which the hungry clock and the camera turn in the second phrase.
    private const float Aside = -27;

    // The height by which the clock rises there, because the cubes are higher.
    private const float Higher = 4;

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
        var (dial, chaos, alarm) = (course.Bar(9), course.Phrase(3), course.Bar(25));
        room = room.ComesAlong(course.LegViews, CourseBuilder.LegTurn);
        // The hungry clock follows the camera along the wall.
        var hungry = Follow(room, (course.Phrase(2) - 0.6, Aside, 2.4f), (course.Bar(7) + 0.6, 0, 1.6f)).Part("Clock", Stand)
            .Part("Leaves", default).Floats(dial + 4, 0.01f, 1, Hidden)
            .Part("Rises", default).Floats(course.Phrase(2) - 0.6, 2.4f, 1, new(0, Higher, 0))
            .Part("Sinks", default).Floats(course.Bar(7) + 0.6, 1.6f, 1, new(0, -Higher, 0));
        hungry.Take(hero.Build(0, dial + 2, 1, Meals));

        var eats = Between(room.Part("Clock", Stand), chaos - 1.5, alarm - 1.5);
        double[] wheels = [.. Strokes(chaos, course.Bar(21))];
        eats.Take(hero.Build(chaos, alarm, 1.35f, wheels));
        foreach (var (i, time) in wheels.Index())
        {
            var place = new Vector3(i % 2 == 0 ? -17 : 17, 17, 0);
            Swallowed(eats.Part("Wheel", place), time, GreedyClock.Mouth - place)
                .Take(Works.Cog(chaos, course.Beat, (int)((time - chaos) / course.Beat), 6.5f, paints.Glass, paints.Rim, i % 2 == 1, 0));
        }

        // From the alarm on, it eats one more note in each bar, and bursts at the twelfth stroke.
        double[] notes = [.. Strokes(alarm, fall + 1)];
        var (thirteen, whole) = (course.Bar(33), course.Bar(36));
        var full = Between(Follow(room, (fall - FallTurn.Before, FallTurn.Yaw, FallTurn.Seconds), (turn - 2.3, -86, 2.2f), (turn - 0.2, -180, TurnTime))
            .Part("Clock", Stand), alarm - 1.5, secondFall);
        full.Take(hero.Build(alarm, secondFall, 1.6f, notes, (turn, thirteen, whole)));
        Scatter(full);
        for (var i = 0; i < notes.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((35 + 16 * (i / 2)) * Maths.Radians);
            var place = new Vector3(21 * sin * (i % 2 == 0 ? -1 : 1), 12 + 21 * cos, -3);
            hero.AddNote(Swallowed(full.Part("Note", place), notes[i], GreedyClock.Mouth - place));
            // At midnight the notes fly out upside down. From the thirteenth stroke on, one after another turns over.
            hero.AddNote(full.Part("Free note", place).Comes(turn, GreedyClock.Mouth - place, 0.4f, Ease.OutCubic)
                .Part("Turns", new(0, 3, 0)).Ticks(thirteen + i / 2 * course.Beat, 0.4f, 1, new(0, 0, 180))
                .Part("Over", default, new(0, 0, 180)).Part("Note", new(0, -3, 0)));
        }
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
        var (beat, sinks) = (course.Beat, course.Bar(58) - course.Beat);
        var head = Follow(home.Part("Head", default).Rises(course.Bar(40), Hidden, 0.01f).Part("Watches", default, new(0, behind, 0)),
                (secondFall + 0.1, watch - behind, 2.3f), (secondTurn, -behind, 1.4f), (course.Phrase(8) - 1, last - behind, 3))
            .ComesAlong(course.LegViews, CourseBuilder.LegTurn).Part("Head", At(0, -11.5f) - new Vector3(0, rise + low, -4))
            .Floats(secondFall + 0.3, 2, 1, new(0, low, 0)).Part("Sings", default)
            .Floats(secondTurn - beat, 2 * beat, 1, new(0, rise, 0), Ease.OutBack)
            .Part("Sets", default).Leaves(sinks, new(0, -60, 0), 3 * beat)
            .Part("Nods", default).Sways(secondTurn, beat, (int)((sinks - secondTurn) / beat), new(0, 0, 4));
        head.Transform.LocalScale = new(size, size, 0.6f * size);
        hero.AddHead(head, [.. strokes.Where(note => note.Time > secondTurn)], 0);
    }

    // Keeps a part out of sight except between two times. It does not hide the part, so that parts of it can appear at other times.
    private static SceneObject Between(SceneObject part, double from, double to) =>
        part.Rises(from, Hidden, 0.01f).Part("Leaves", default).Floats(to, 0.01f, 1, Hidden);

    private IEnumerable<double> Strokes(double from, double to) => strokes.Select(static note => note.Time).Where(time => time > from && time < to);

    // Makes an object on the wall fly into the mouth of the hungry clock, which stands at this angle.
    private static SceneObject Eaten(SceneObject part, double time, float angle)
    {
        var mouth = Stand + GreedyClock.Mouth + new Vector3(0, angle == 0 ? 0 : Higher, 0);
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
