using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Printed pictures of a clock's hand and a small man who wants to stop it. At midnight the line reverses, the hand turns back, and the pages become dark.
/// At the end the man stands on the hand.
/// </summary>
internal sealed partial class ChaosCourse
{
    private const float Storey = 4;

    // Seconds by which the path appears ahead of the line, and by which a lower storey appears before the line falls onto it.
    private const float Lead = 3.4f, StoreyLead = 1.2f;

    private readonly CourseBuilder course;
    private readonly ChaosPaints paints = new();

    // The times at which the line falls onto the next storey (`fall`, `secondFall`), and at which it reverses there (`midnight`, `secondTurn`).
    private readonly double fall, midnight, secondFall, secondTurn;

    private ChaosCourse(CourseBuilder course)
    {
        this.course = course;
        (fall, midnight, secondTurn) = (course.Bar(29), course.Bar(31), course.Bar(44));
        secondFall = course.Song.Taps.Last(tap => tap < secondTurn - 0.1);
    }

    public static void Build(CourseBuilder course) => new ChaosCourse(course).SetUp();

    private void SetUp()
    {
        course.Depth = 1;
        course.Recess = 0;
        course.HasGoldenGate = false;
        course.Ground = paints.Ground;
        LayPath();
        LeaveTheTail();
        LookAround();
        Wear();
        Intro();
        Tune();
        Variation();
        CountToMidnight();
        RunBackwards();
        RunBackwardsAgain();
        End();
        course.KeepStep(secondTurn + 0.9);
    }

    private void LayPath()
    {
        course.TurnRound(midnight);
        course.TurnRound(secondTurn);
        (course.SideMotion, course.GemLead) = (Draw, Lead - 0.3);
        course.Floor(0, width: 2.9f, thickness: 0.5f, motion: Draw);
        course.Floor(fall, width: 3.1f, drop: Storey);
        course.Floor(secondFall, width: 2.9f, drop: Storey);
        // The line falls onto a square.
        const float square = 6, below = 0.04f, thickness = 0.5f;
        foreach (var (time, gone) in new[] { (fall, secondFall + course.Beat), (secondFall, course.Song.End + 100) })
        {
            var place = course.Way.At(time) with { Y = course.FloorAt(time + 0.1).Height - below - thickness / 2 };
            course.Root.Part("Begin", place, new(0, 45, 0)).Leaves(gone, default, 0.01f).Part("Comes", default).Comes(time - StoreyLead, default, 0.01f)
                .Solid("Cube", default, new(square, thickness, square), paints.Path);
        }
    }

    // Lets a straight part of the path grow from its start to its end.
    private void Draw(SceneObject leg, double comes, double goes)
    {
        var start = leg.StartOfLeg();
        var time = course.GemWay.Corners.MinBy(corner => Vector3.Distance(course.GemWay.At(corner) with { Y = course.FloorAt(corner + 0.01).Height }, start));
        // A storey that is not visible yet loses its animations, so they are set up again when they start.
        var (lead, seconds) = time == fall || time == secondFall ? (StoreyLead, 0.3f) : (Lead, leg.Transform.LocalScale.Z / Hero.SPEED);
        leg.Extends(time - lead, seconds, Ease.Linear).Get<LocalScaleAnimator>()?.ReinitOnStart = true;
    }

    // The line's tail disappears together with its storey. Seen from below, the tail would look like another path.
    private void LeaveTheTail()
    {
        foreach (var storey in new[] { 1, 2 })
            new SceneObject("Left tail", course.Root).Add<DisappearingAnim>(tail =>
                (tail.TriggerTime, tail.RetriggerOnCheckpoints) = ((float)course.StoreyBegin(storey), false));
    }

    // On the long straight parts before the reversals, the camera in an upright window follows the middle between the line and the next corner.
    private void LookBetweenCorners(ViewLead lead)
    {
        const double step = 0.2, before = 0.6, after = 2.4;
        foreach (var (from, to) in new[] { (fall - before, midnight + after), (secondFall - before, secondTurn + after) })
        {
            double[] times = [.. course.Beats(from, to, step / course.Beat)];
            lead.times = [.. lead.times, .. times.Select(static time => (float)time)];
            lead.uprightOffsets = [.. lead.uprightOffsets, .. times.Select(time => OffsetAt(time, from, to))];
        }
    }

    private Vector3 OffsetAt(double time, double from, double to)
    {
        const double step = 0.2, early = 0.3, late = 0.5, blend = 0.8;
        const float farthest = 12;
        // The average over most of a second keeps the camera steady when the line turns.
        double[] near = [.. course.Beats(time - early, time + late, step / course.Beat)];
        var middle = near.Aggregate(Vector3.Zero, (sum, at) => sum + (course.Way.At(at) + NextCorner(at)) / 2) / near.Length;
        var offset = (middle - course.Way.At(time)) with { Y = 0 };
        var share = (float)Math.Clamp(Math.Min(time - from, to - time) / blend, 0, 1);
        return offset * Math.Min(1, farthest / Math.Max(offset.Length(), 0.1f)) * (share * share * (3 - 2 * share));

        Vector3 NextCorner(double at) => course.Way.At(course.Way.Corners.First(corner => corner > at));
    }

    private void LookAround()
    {
        new SceneObject("Lead", course.Root).Add<ViewLead>(LookBetweenCorners);
        // Light from straight above gives both sides of the path the same tone.
        new SceneObject("Light", course.Root).Add<MainLightController>(static light => light.lightRotation = new(90, 0, 0));
        (course.Zoom, course.View) = (1.5f, new(-23, 6, 0));
        const float cut = 1;
        foreach (var (time, angles, distance, seconds) in new[]
        {
            (course.Phrase(2), new Vector3(40, 0, 0), 2.2f, cut), (course.Phrase(3), new(-18, 0, 0), 1.6f, cut),
            (course.Bar(21), new(-14, 0, 0), 1.7f, cut), (course.Bar(25), new(-18, 0, 0), 1.7f, cut),
            // While time turns back and forth again, the camera turns once around the line, and looks along each long straight part.
            (fall - 0.6, new(-16, -40, 0), 1.8f, 1.5f), (midnight - 1, new(-18, -110, 0), 1.8f, 1.6f), (midnight + 1.2, new(-20, -180, 0), 1.7f, 1.4f),
            (course.Bar(37), new(36, -180, 0), 2.2f, cut), (secondFall + 0.3, new(-13, -274, 0), 1.8f, 2), (secondTurn + 0.3, new(-15, -360, 0), 1.6f, 1.4f),
            (course.Bar(49), new(38, -360, 0), 2.2f, cut), (course.Bar(53), new(-18, -360, 0), 1.6f, cut), (course.Song.End - 0.9, new(-30, -360, 0), 1.5f, 1.2f),
        }) course.Turn(time - 0.3, angles, seconds, distance);
    }

    private void Wear()
    {
        const float hard = 0.02f;
        foreach (var (look, time) in new[]
        {
            (paints.Noon, 0), (paints.Shop, course.Phrase(2)),
            // The clock turns the page over, and the tune turns it back.
            (paints.Noon, course.Bar(14)), (paints.Shop, course.Bar(16)),
            (paints.Alarm, course.Phrase(3)), (paints.Morning, course.Bar(21)), (paints.Noon, course.Bar(27.5)), (paints.Midnight, midnight),
            (paints.Back, course.Phrase(6)), (paints.Below, course.Bar(37)), (paints.Back, secondFall), (paints.Midnight, secondTurn), (paints.Dawn, course.Bar(49)),
            (paints.Morning, course.Bar(53)), (paints.Alarm, course.Phrase(8)), (paints.Noon, course.Song.End),
        }) course.Wear(look, Math.Max(time - hard, 0), hard);
    }
}
