using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A tidy room of cubes that comes apart. In the middle the line turns round, runs back below the way it came, and puts it together again.</summary>
internal sealed class ChaosCourse
{
    private const float Storey = 4;

    private readonly CourseBuilder course;
    private readonly ChaosPaints paints = new();

    // Where the line falls onto the next storey, and turns round at the next tap.
    private readonly double fall, turn, secondFall, secondTurn;

    private ChaosCourse(CourseBuilder course)
    {
        this.course = course;
        (fall, turn, secondFall, secondTurn) = (course.Bar(29), course.Bar(31), course.Song.Taps.Last(tap => tap < course.Bar(44) - 0.1), course.Bar(44));
    }

    public static void Build(CourseBuilder course) => new ChaosCourse(course).SetUp();

    private void SetUp()
    {
        LayPath();
        course.Wear(paints.Phrases);
        LookAround();
        Furnish();
        course.KeepStep(secondTurn + 0.9);
    }

    private void LayPath()
    {
        course.TurnRound(turn);
        course.TurnRound(secondTurn);
        course.Floor(0, width: 2.6f, thickness: 0.6f);
        course.Floor(course.Phrase(3), width: 2.4f);
        course.Floor(fall, width: 3.2f, drop: Storey);
        course.Floor(secondFall, width: 3, drop: Storey);
        course.Floor(course.Phrase(7), width: 2.4f);
    }

    // Tidy at first and at the end; in between nothing stays where it was.
    private void Furnish()
    {
        course.Ground = paints.Ground;
        var falls = course.Phrase(3);
        new ChaosRoom(course, paints, 0, fall).Build(time => (float)Math.Clamp((time - falls) / (fall - falls), 0, 1));
        new ChaosRoom(course, paints, fall, secondFall).Build(static _ => 1);
        new ChaosRoom(course, paints, secondFall, course.Song.End).Build(static _ => 0);
    }

    // The view swings round with the line, and is halfway when that turns: so the turn looks like every other one.
    private void LookAround()
    {
        new SceneObject("Lead", course.Root).Add<ViewLead>();
        course.Turn(course.Song.Taps[0], new(-4, 0, 0));
        course.Turn(turn - 1.4, new(-4, 178, 0), 2.8f);
        course.Turn(secondTurn - 1.3, new(-4, 0, 0), 2.6f);
    }
}
