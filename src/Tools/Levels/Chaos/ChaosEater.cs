using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// The clock on the wall. It eats the notes a out of the tune, loses an hour with each bar, grows fat, and bursts at midnight. Then its eyes and its mouth
/// follow the line to the opposite wall, where the hours come back.
/// </summary>
internal sealed partial class ChaosEater(CourseBuilder course, ChaosPaints paints, double midnight)
{
    private const float Size = 1.15f;

    // The position of the mouth, in units of the face.
    private static readonly Vector3 MouthPlace = new(0, -3.4f, -6.5f);

    // The times at which the clock becomes hungry, at which it begins to ring, at which it holds its breath, and at which it gives the first note back.
    private readonly double hungry = course.Phrase(3), alarm = course.Bar(25), full = course.Phrase(4), back = course.Phrase(6);

    private readonly ChaosFace face = new(paints.Clock);

    public SceneObject Build()
    {
        var piece = new SceneObject("Eater");
        face.Piece.Transform.LocalScale = new(Size);
        face.Ticks(0, full, course.Beat).Blinks([.. course.Beats(2.2, alarm, every: 11), .. course.Beats(back + 1.2, back + 15, every: 9)]);
        foreach (var side in new[] { -1, 1 }) face.Glances(side, Taps(side));
        face.Frowns(hungry - 0.4, 26, -0.5f).Frowns(alarm, -44, 0.9f).Frowns(full, 30, -0.9f).Frowns(midnight, -34, 1.3f, 0.08f);
        Eat();
        Ring();
        HoldBreath();
        Burst();
        GiveBack();
        return piece.Take(face.Piece);
    }

    private void Eat()
    {
        double[] bells = [.. course.Song.Notes("bell", 0, midnight + 0.1)];
        face.Sings(0.75f, 0.7f, bells.Where(time => time < hungry)).Sings(1, 0.5f, bells.Where(time => time > hungry));
        for (var hour = 1; hour <= ChaosFace.Hours; hour++) face.Loses(hour % ChaosFace.Hours, hungry + (hour - 1) * course.Song.BarLength);
        var food = face.Head.During(hungry - 3, midnight + 0.2);
        foreach (var (i, time) in bells.Where(time => time > hungry).Index()) Feed(food, time, i);
        ChaosFurniture.Move(food);
    }

    // Returns the taps that turn the line to this side.
    private IEnumerable<double> Taps(int side) =>
        course.Song.Taps.Where(tap => tap < back + 15 && course.Way.Heading(course.Way.LegAt(tap)).X * side > 0);

    // A golden note flies up from the path into the mouth, which it reaches at `time`.
    private void Feed(SceneObject food, double time, int number)
    {
        const float seconds = 2.4f, swallow = 0.16f;
        var side = number % 2 == 0 ? 1 : -1;
        var note = food.Part("Food", MouthPlace).Comes(time - seconds, new(26 * side, 0, 0), seconds, Ease.InSine)
            .Part("Rises", default).Rises(time - seconds, new(0, -9 + 14 * Any(number, 51), 0), seconds, Ease.OutSine)
            .Part("Vanishes", default).Shrinks(time - swallow / 2, new(0.1f), swallow);
        note.Part("Sways", default).Sways(time - seconds, 0.3f, 8, new(0, 0, 14)).Take(ChaosNote.Build(0.7f, paints.Clock.Gilt));
    }

    // The clock turns into an alarm clock, which grows with each stroke.
    private void Ring()
    {
        const float shake = 0.09f;
        var swings = 2 * (int)((full - alarm) / shake / 2);
        var parts = face.Load.During(alarm - 0.1, midnight);
        foreach (var side in new[] { -1, 1 })
        {
            var bell = AddAlarm("Bell", 32 * side, 12.6f);
            bell.Solid("Sphere 24", default, new(9, 8.4f, 7), paints.Clock.Trim);
            bell.Solid("Cylinder 12", new(0, 4.4f, 0), new(1.5f, 1.4f, 1.5f), paints.Clock.Case);
            AddAlarm("Foot", 148 * side, 12).Solid("Hull 0,0,1.5,1.5 0,1.8,0.8,0.8", default, Vector3.One, paints.Clock.Case);
        }

        var hammer = AddAlarm("Hammer", 0, 11).Sways(alarm, shake, swings, new(0, 0, 17));
        hammer.Solid("Cube", new(0, 2, 0), new(0.7f, 4.4f, 0.7f), paints.Clock.Hair);
        hammer.Solid("Cylinder 16", new(0, 4.4f, 0), new(2.2f, 3.4f, 2.2f), paints.Clock.Hair, new(0, 0, 90));
        ChaosFurniture.Move(parts);
        face.Fattens(new(1.05f, 1.025f, 1), course.Song.Notes("bell", alarm, full));

        // Returns a part at this angle in degrees from the top of the clock. It appears with the alarm, and flies off when the clock has had enough.
        SceneObject AddAlarm(string name, float angle, float away)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            return parts.Part(name, new(sin * away, cos * away, 1), new(0, 0, -angle)).Leaves(full, new(34 * sin, 50, -10), 1.1f)
                .Part("Comes", default).Grows(alarm, 0.4f).Part("Moves", default);
        }
    }
}
