using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A tidy room of cubes falls apart and reassembles. The line reverses twice.</summary>
internal sealed partial class ChaosCourse
{
    private readonly CourseBuilder course;
    private readonly ChaosPaints paints = new();

    // The time at which the clock begins to strike, and the one at which the hours begin to come back. The line falls onto the next storey twice (`fall`,
    // `secondFall`), and reverses there (`turn`, `secondTurn`).
    private readonly double alarm, fall, turn, back, secondFall, secondTurn;

    // The two great clocks on the ground, which the line crosses after it has reversed: the first in pieces, the second reassembling.
    private readonly ChaosShards broken, whole;

    private ChaosCourse(CourseBuilder course)
    {
        this.course = course;
        alarm = course.Bar(25);
        fall = course.Bar(29);
        turn = course.Bar(31);
        back = course.Phrase(6);
        secondTurn = course.Bar(44);
        secondFall = course.Song.Taps.Last(tap => tap < secondTurn - 0.1);
        firstClimb = (course.Bar(13), course.Bar(16.75));
        shaken = (alarm, fall - course.Beat / 2);
        secondClimb = (course.Bar(49.25), course.Bar(52.8));
        LayPath();
        (broken, whole) = (new(course, paints, course.Bar(40)), new(course, paints, course.Bar(51.2)));
    }

    public static void Build(CourseBuilder course) => new ChaosCourse(course).SetUp();

    private void SetUp()
    {
        foreach (var (i, look) in paints.Phrases.Index())
        {
            // Where the line reverses, the change of colours begins with the tap.
            var time = i == 4 ? turn : i == 6 ? secondTurn : course.Phrase(i + 1);
            course.Wear(look, time, i is 4 ? 0.08f : i is 6 ? 0.25f : i == 7 ? 0.6f : 1.2f);
        }

        course.Wear(paints.Violet, course.Bar(9));
        course.Wear(paints.Alarm, alarm);
        course.Wear(paints.Night, course.Bar(49));
        course.Wear(paints.Amber, course.Bar(54));

        LookAround();
        // No cube flies past while the camera comes down from the great dial, because the cubes beside the path are close there.
        course.CrossCorners(FlyPast, course.Bar(5), course.Phrase(3) - 2);
        course.CrossCorners(FlyPast, course.Bar(21), turn - 3);
        course.CrossCorners(_ => ChaosNote.Build(0.3f, paints.Clock.Gilt), course.Phrase(7) + 1, course.Phrase(8));
        LeaveTheTail();
        Furnish();
        RingThePath();
        PlaceThings();
        TidyUp();
        SupportTheBegins();
        new ChaosCase(course, paints).Build();
        new ChaosWall(course, paints, fall, turn, secondFall, secondTurn).Build().SetParent(course.Root);
        LetThemSpin();
        DrainColours();
        MarkTheTurns();
        CloseIn(turn);
        CloseIn(secondTurn);
        TearTheTape();
        ShowTheRoad();
        course.KeepStep(secondTurn + 1.25);
    }

    // A cube with the Roman numeral of an hour, which flies past the camera.
    private SceneObject FlyPast(int number)
    {
        const float width = 1.9f;
        var cube = new SceneObject("Cube");
        var turned = cube.Part("Turned", default, new(-52, 24, 20 - 40 * (number % 2)));
        turned.Solid("Cube", default, new(width), paints.Ground);
        turned.Solid("Cube", new(0, width / 2, 0), new(0.84f * width, 0.04f, 0.84f * width), paints.Lit);
        ChaosNumeral.AddTo(turned.Part("Hour", new(0, width / 2, 0)), 7 * number % 12, 0.06f * width, paints.Ground);
        return cube;
    }

    // Builds the room, which falls apart and reassembles.
    private void Furnish()
    {
        course.Ground = paints.Ground;
        var (falls, home) = (course.Bar(13), course.Bar(52));
        // The pieces of both clocks return to their places, one after another: the first clock gets one with each bar, the second one with each beat.
        broken.Build(isOpen: false, hour => back + (12 - hour) % 12 * course.Song.BarLength);
        whole.Build(isOpen: true, hour => course.Bar(49.5) + (12 - hour) % 12 * course.Beat);
        var dial = new ChaosDial(course, paints, course.Bar(9), course.Phrase(3));
        dial.Build();
        // The first two rooms also cover the beginning of the next storey, so that their cubes leave room for the path there.
        new ChaosRoom(course, paints, 0, turn) { Clearing = (dial.Middle, ChaosDial.Radius), Broken = (course.Phrase(3), fall + 9), IsOpenBelow = true }
            .Build(time => (float)Math.Clamp((time - falls) / (fall - falls), 0, 1), course.PartOfStorey(0));
        var chaos = course.Phrase(3);
        new ChaosWorks(paints, chaos, course.Beat, (int)Math.Round((fall - chaos) / course.Beat))
            .BuildBelow(course.PartOfStorey(0), time => course.Way.At(time) with { X = course.Way.MeanX(time, 8, 0.5) }, chaos, fall + 3);
        new ChaosRoom(course, paints, fall, secondTurn) { Clearing = (broken.Place, ChaosShards.Reach), Broken = (fall, secondTurn) }
            .Build(static _ => 1, BurstingPart());
        new ChaosRoom(course, paints, secondFall, course.Song.End)
            { Open = course.On(course.Song.End).Place.Z, Clearing = (whole.Place, ChaosShards.Reach), Broken = (secondFall, course.Bar(51)) }
            .Build(time => 0.6f * (float)Math.Clamp((home - time) / (home - secondTurn), 0, 1), course.PartOfStorey(course.Song.End));
    }

    // Gear rings contract around the path while the clock is hungry. When the tune has returned, others open.
    private void RingThePath()
    {
        var (closing, opening) = (course.Beats(course.Bar(21.25), alarm, every: 4), course.Beats(course.Bar(54), course.Phrase(8), every: 4));
        ChaosTunnel.Build(course.PartOfStorey(0), course, closing, opens: false, paints.Steel, paints.Brass);
        ChaosTunnel.Build(course.PartOfStorey(course.Song.End), course, opening, opens: true, paints.Brass, paints.Lit);
    }

    // Each lower storey of the path begins on a large cube.
    private void SupportTheBegins()
    {
        const float width = 8;
        foreach (var time in new[] { fall, secondFall })
            course.PartOfStorey(time).Part("Begin", course.Way.At(time) with { Y = course.FloorAt(time + 0.1).Height - 0.3f }, new(0, 45, 0))
                .Solid("Cube", new(0, -width / 2, 0), new(width), paints.Lit);
    }

    // The line's tail disappears together with its storey. Seen from below, the tail would look like another path.
    private void LeaveTheTail()
    {
        foreach (var storey in new[] { 1, 2 })
            new SceneObject("Left tail", course.Root).Add<DisappearingAnim>(tail =>
                (tail.TriggerTime, tail.RetriggerOnCheckpoints) = ((float)course.StoreyBegin(storey), false));
    }
}
