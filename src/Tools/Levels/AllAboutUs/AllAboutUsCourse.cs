using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The chassis of an amplifier. The taps animate many of its parts.</summary>
internal sealed partial class AllAboutUsCourse
{
    private const float Depth = 1.3f;

    private readonly CourseBuilder course;
    private readonly AllAboutUsPaints paints = new();

    // `chassis` contains static objects, and `moving` contains animated objects.
    private readonly SceneObject chassis, moving;

    // Objects that the taps animate, by the index of the tap.
    private readonly List<SceneObject>[] played;

    private AllAboutUsCourse(CourseBuilder course)
    {
        (this.course, played) = (course, [.. course.Song.Taps.Select(static _ => new List<SceneObject>())]);
        chassis = new("Chassis", course.Root);
        chassis.Add<StaticObjectsContainer>();
        moving = new("Moving", course.Root);
    }

    public static void Build(CourseBuilder course) => new AllAboutUsCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        // The mouth is the finish.
        course.HasGoldenGate = false;
        LayPath();
        course.Wear(paints.Phrases);
        course.Wear(paints.Party, course.Bar(25), 0.4f);
        course.Wear(paints.Blackout, course.Bar(41), 0.5f);
        course.Land(paints.Ground, paints.Deep);
        course.Pattern(Motifs.Band, paints.Motif, 0, course.Song.End + 4, 9, turn: 0);
        course.CrossCorners(_ => Motifs.Note(paints.Pale, paints.Parts.Alarm), course.Bar(4), course.Song.End);
        LookAround();
        KeepTheMouthFree();
        LayTheRecord();
        RollTheRecord();
        SlideInTheCassette();
        RaiseTheStreet();
        RaiseTheFaders();
        RunThroughTheFilament();
        HeatTheFootprints();
        LineUpTheMeters();
        RaiseTheLastMeters();
        LineTheStraights();
        WarmTheStart();
        InviteDancers();
        SinkSpeakers(1.5);
        BuildTheMachine();
        SinkSpeakers(1);
        FillTheGap();
        PrintLines();
        SolderChips(course.Bar(16), course.Phrase(4) - 1);
        RunTheTape();
        BuildTown();
        Touches.Play(course, played);
        SetTheStage();
        OpenTheMouth();
        ShowTheLevel();
        FollowWithLight();
    }

    private void LayPath()
    {
        course.Floor(0, width: 3.1f, thickness: 0.3f);
        course.Floor(course.Phrase(2), width: 2.95f);
        Raise(0);
        Raise(RecordClimb);
        course.Floor(course.Phrase(4), width: 2.8f);
        course.Floor(course.Phrase(6), width: 2.82f);
        Raise(2);
    }

    private void LookAround()
    {
        // From phrase 2 on, the views show the level meter below the path, the valves, the cassette, the cassette from above, the walking robot, the record
        // from above, and the robot again.
        new Views(2.5f, (0, new(-28, 8, 0), course.Zoom),
            (course.Song.Taps[0], new(-28, 4, 0), 1.4f), (course.Bar(3), new(-29, -4, 0), 1.4f), (course.Phrase(2), new(-26, 8, 0), 1.4f),
            (course.Bar(9), new(-30, 0, 0), 1.35f), (course.Phrase(3), new(-22, TapeSide, 0), 1.7f),
            (course.Bar(17.5), new(17, -18, 0), 1.9f), (course.Phrase(4) - 2.6, new(-31, 0, 0), 1.6f), (course.Bar(24), new(-31, 9, 0), 1.6f),
            (course.Phrase(5) - 1, new(24, 0, 0), 2.8f), (course.Phrase(7) - 1, new(-24, -MouthSide, 0), 2)).Set(course);
        course.Turn(course.Phrase(6) - 0.9, new(-21, 0, 0), 1.3f);
        course.StepBack(course.Phrase(6) - 0.9, 1.92f);
        // Before bar 41, the camera turns, so that it looks at the robot slightly from the side.
        course.Turn(course.Bar(41) - 0.6, new(-20, 12, 0), 1.6f);
        // The walking robot is visible from afar.
        course.Put(Moods.Fog(course.Phrase(4) - 2, 70, 112), course.On(course.Phrase(4) - 2));
        // The far end of the record player fades into the back wall until the camera looks down.
        course.Put(Moods.Fog(course.Phrase(5) - 1.4, 70, 112, 0.9f), course.On(course.Phrase(5)));
        course.Put(Moods.Fog(course.Phrase(5) + 1, 100, 200, 0.9f), course.On(course.Phrase(5) + 1));
        course.Put(Moods.Fog(course.Phrase(6) - 0.9, 44, 110, 1.3f), course.On(course.Phrase(6) - 0.9));
        // Less fog, so that the robot's face at the finish is visible from afar.
        course.Put(Moods.Fog(course.Phrase(7), 70, 110), course.On(course.Phrase(7)));
    }
}
