using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// One long descent: from a summit, on a sledge between slalom gates, into a village that lights up. The path is the other end of a giant elk's scarf.
/// </summary>
internal sealed partial class MountainsCourse
{
    private const float Depth = 1.3f;

    private readonly CourseBuilder course;
    private readonly MountainsPaints paints = new();

    // Times in seconds at which the line gets on a sledge (`slides`, `skates`) and off again (`stands`, `lands`). The second ride crosses the frozen lake.
    private readonly double slides, stands, skates, lands;

    private MountainsCourse(CourseBuilder course)
    {
        this.course = course;
        slides = course.Bar(21);
        stands = course.Bar(31.5);
        skates = course.Bar(44.6);
        lands = course.Bar(46.95);
    }

    public static void Build(CourseBuilder course) => new MountainsCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        LayPath();
        // The colours change with the keys of the song.
        foreach (var (look, bar) in paints.Phrases.Zip([1, 10, 18, 25, 32, 40, 46])) course.Wear(look, course.Bar(bar), 0.3f);
        course.Wear(paints.Glowing, course.Bar(27.5), 0.3f);
        course.Land(paints.Ground, paints.Deep);
        course.Pattern(Motifs.Drift, paints.Lee, 0, course.Song.End + 4, 8, every: 2, height: 0.024f);
        LeadTheCamera();
        course.CrossCorners(_ => Motifs.Gull(paints.Accent, paints.Pale), course.Bar(4), course.Song.End);
        RideTheSlope();
        LineTheStreet();
        HangGarlands();
        RaceTheSnowman();
        SkiThroughTheVillage();
        CastTheElks();
        UnwindThePath();
        DigTheGorge();
        OpenTheCrevasse();
        LineTheSlope();
        CheerAtTheSlope();
        CarveTheSlope();
        CrossTheLake();
        AddSky();
        GreetTheElk();
        MeetTheHerd();
        LeadTheLine();
        course.LayPlanks(Ridden.From, Ridden.To, paints.Path, motion: Unrolls, lead: 1.6);
        PassBelowTheBelly();
        RaiseTheSnowman(course.Bar(18.6), 16, 12.6f, 10, paints.Red, paints.Dark);
        RaiseTheSnowman(course.Bar(20.4), -29, 9.4f, -30, paints.Blue, paints.Red);
        RaiseTheArches();
        RaceTheCalves();
        RaceTheHerd();
        BuildSummit();
        LeadToTheElk();
        BuildVillage();
        GrowWoods();
        LetItSnow();
        SlipWithTheTune();
    }

    private void LayPath()
    {
        // The stitches of the still parts are drawn as a few meshes.
        var seams = new SceneObject("Seams", course.Root);
        seams.Add<StaticObjectsContainer>();
        FloorMotion sewn = (piece, _, _) =>
        {
            var seam = seams.Part("Seam", piece.Transform.LocalPosition, piece.Transform.LocalEulerAngles);
            seam.Transform.LocalScale = piece.Transform.LocalScale;
            seam.Sew(paints.Cap);
        };
        course.Floor(0, width: 3, thickness: 0.5f, motion: sewn);
        course.Floor(Unwound.From, width: 2.85f, drop: 1, motion: Unrolls, lead: Lead, every: 0.12);
        course.Floor(course.Bar(11), drop: 1);
        course.Floor(Unwound.To, motion: sewn);
        course.SideMotion = (piece, leave, _) => { if (IsUnwound(leave) || IsLaid(leave)) piece.Grows(leave - Lead + 0.2, 0.3f); };
        course.GemLead = Lead - 0.2;
        course.HasGemLead = time => IsUnwound(time) || IsLaid(time);
        course.Gorge(Gorge.From, Gorge.To);
        course.Floor(course.Bar(13.5), width: 2.74f, drop: 1);
        course.Floor(course.Bar(15), drop: 1);
        course.Slope(slides, stands, drop: 92);
        course.Floor(course.Bar(32) + 0.3, width: 2.74f);
        LayTheScarf();
        course.Slope(skates, lands, drop: 0);
        course.Floor(lands, width: 3.4f, motion: sewn);
    }

    // A piece of the path appears where the scarf unrolls.
    private void Unrolls(SceneObject piece, double comes, double goes)
    {
        piece.Sew(paints.Cap);
        piece.Grows(comes, 0.1f, Ease.OutQuad);
    }
}
