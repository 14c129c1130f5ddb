using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The pages of a circus poster. A clown loses his red nose, which is another ball on each page, until it lands in his face again.</summary>
internal sealed partial class ParkCourse
{
    private const float Depth = 0.4f;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 2;

    // Seconds by which the path is printed ahead of the line.
    private const double Lead = 3.4;

    private readonly CourseBuilder course;
    private readonly ParkPaints paints = new();
    private readonly float beat;
    private readonly Fork[] forks;

    private ParkCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        forks = [course.Fork(course.Bar(13.5), 4), course.Fork(course.Bar(25.5), 3)];
    }

    public static void Build(CourseBuilder course) => new ParkCourse(course).Set();

    private void Set()
    {
        (course.Depth, course.Recess, course.HasGoldenGate, course.Ground) = (Depth, 0, false, paints.Ground);
        course.Floor(0, width: 3, thickness: Depth, motion: Print);
        course.Floor(course.Phrase(2), width: 2.9f);
        course.Floor(course.Song.Crowns[0] + 0.4, width: 2.8f);
        (course.SideMotion, course.GemLead) = (Print, Lead - 0.3);
        LookAround();
        foreach (var (look, time) in new[]
            {
                (paints.LilacPage, 0), (paints.JadePage, course.Phrase(2)), (paints.YellowPage, course.Bar(9)), (paints.LilacPage, course.Phrase(3)),
                (paints.JadePage, course.Phrase(4)), (paints.DarkPage, course.Bar(21)), (paints.LilacPage, course.Phrase(5)),
                (paints.JadePage, course.Phrase(6)), (paints.LilacPage, course.Bar(33)), (paints.PinkPage, course.Song.End),
            })
            course.Wear(look, time, 0.05f);
        foreach (var fork in forks) SetBalls(fork);
        LoseTheNose();
        HoldTheBalloon();
        MeltTheIce();
        SearchTheRoads();
        AskTheElephant();
        LightTheLamp();
        RollTheBall();
        FireTheCannon();
        FindTheNose();
    }

    private void LookAround()
    {
        (course.View, course.Zoom) = (new(-27, 8, 0), 1.9f);
        foreach (var (time, angles, distance) in new[]
            {
                (course.Song.Taps[0], new Vector3(-26, 0, 0), 1.9f), (course.Phrase(2) - ViewTurn / 2, new(-18, 0, 0), 1.6f),
                (course.Bar(9) - ViewTurn / 2, new(20, 0, 0), 1.9f), Before(forks[0]), (course.Phrase(4) - ViewTurn / 2, new(-24, 0, 0), 1.6f),
                (course.Bar(21) - ViewTurn / 2, new(4, -8, 0), 2), Before(forks[1]), (course.Phrase(6) - ViewTurn / 2, new(-12, -22, 0), 1.7f),
                (course.Bar(33) - ViewTurn / 2, new(-22, -14, 0), 2),
            })
            course.Turn(time, angles, ViewTurn, distance);
        course.StepBack(course.Song.End, 2.35f, 1.5f);
        // The end of the course is far away when it first appears.
        course.Put(Moods.Fog(course.Bar(33), 130, 160, 0.05f), course.On(course.Bar(33)));

        // All roads of a fork are visible from above, at half the angle of the path.
        (double, Vector3, float) Before(Fork fork) =>
            (fork.Leave - 5 * beat, new(24, course.Way.Yaw(course.Way.LegAt(fork.Leave) - 1) / 2, 0), 2.4f);
    }

    // Prints a straight part of the path ahead of the line.
    private void Print(SceneObject leg, double comes, double goes)
    {
        var time = leg.StartOfLeg().Z / CourseWay.Ahead(1);
        var begins = PrintedAt(time);
        leg.Extends(begins, (float)(PrintedAt(time + leg.Transform.LocalScale.Z / Hero.SPEED) - begins), Ease.Linear);
    }

    // Returns when the path is printed up to the position that the line reaches at `time`. From above, the player sees farther ahead. When the camera rises
    // before a fork, the print therefore hurries on and meets the roads of the fork, which are always there.
    private double PrintedAt(double time)
    {
        const double far = 7.5, haste = 8, behind = 2;
        foreach (var (fork, rises) in forks.Zip(new[] { course.Bar(9), course.Bar(21) }, (fork, bar) => (fork, bar - ViewTurn / 2)))
            if (time > rises + Lead && time < fork.End + behind) return Math.Max(time - far, rises + (time - rises - Lead) / haste);
        return time - Lead;
    }

    // A ball lies beside each road of a fork. The ball flies away when the line takes that road.
    private void SetBalls(Fork fork)
    {
        const float size = 2.2f;
        var apart = (float)fork.Step * Hero.SPEED;
        for (var road = 0; road < fork.Roads; road++)
        {
            var spot = course.OnRung(fork, road, 0.5f);
            var right = Vector3.Transform(Vector3.UnitX, Maths.FromEuler(new(0, spot.Yaw, 0))) * apart / 2;
            var ball = new SceneObject("Ball");
            var flight = ball.Part("Flies", default);
            flight.Solid("Sphere 24", default, new(size), paints.Red);
            course.Put(ball, spot.Moved(right.X, right.Z).Straight);
            fork.Marks[road].Event.Wire(flight.Add<LocalPosAnimator>(static fly => (fly.duration, fly.ease, fly.End) = (2, Ease.InQuad, new(0, 40, -20))),
                nameof(LocalPosAnimator.StartAnimation));
        }
    }
}
