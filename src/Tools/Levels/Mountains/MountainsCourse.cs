using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// An elk with a village in its antlers has a cold, and must not sneeze. It knits itself a scarf. The path is the scarf, and the line is its white
/// stripe. Then the elk sneezes the village away. The moon moves into the empty antlers, gets the scarf, and catches the cold.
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
        (slides, stands) = (course.Bar(21), course.Bar(31.5));
        (skates, lands) = (course.Bar(44.6), course.Bar(46.95));
    }

    public static void Build(CourseBuilder course) => new MountainsCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        course.HasGoldenGate = false;
        LayPath();
        HemThePath();
        foreach (var (bar, look) in paints.Looks) course.Wear(look, course.Bar(bar), 0.2f);
        course.Land(paints.Ground, paints.Deep);
        LeadTheCamera();
        RideTheSlope();
        CrossTheLake();
        AddSky();
        CatchACold();
        Sneeze();
        MoveTheMoonIn();
        BuildVillage();
        GrowWoods();
        LetItSnow();
    }

    private void LayPath()
    {
        course.Floor(0, width: 3, thickness: 0.5f);
        course.Floor(course.Bar(6), width: 2.85f, drop: 1);
        course.Floor(course.Bar(11), drop: 1);
        course.Floor(course.Bar(13.5), width: 2.74f, drop: 1);
        course.Floor(course.Bar(15), drop: 1);
        course.Slope(slides, stands, drop: 52);
        course.Floor(course.Bar(32) + 0.3, width: 2.74f);
        course.Floor(course.Bar(40), width: 2.72f);
        course.Slope(skates, lands, drop: 0);
        course.Floor(lands, width: 3.4f);
    }

    private void GrowWoods()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 8, every: 0.7).Index())
        {
            // After the sneeze, the valley is empty.
            if (time > stands && time < course.Bar(37) || IsOpenLand(time + 1)) continue;
            var (near, height) = (RoomBesideThePath(time), 4 + 3.6f * Any(i, 1));
            if (i % 3 != 0)
                course.PutFree(paints.Fir.Build(i, height), time + 1, i % 2 == 0, height * 0.26f, height, near, near + 21);
        }

        GrowFarWoods();
    }

    // Whether the elk, its scarf or the moon needs the whole view.
    private bool IsOpenLand(double time) =>
        time > course.Bar(6) && time < course.Bar(17) || time > course.Bar(25) && time < course.Bar(33) || time > lands && time < lands + 3;

    // Returns the smallest distance between the path and the firs at a time, in world units.
    private float RoomBesideThePath(double time)
    {
        if (time < course.Bar(8)) return 9;
        // The last picture needs the view behind the finish.
        if (time > course.Song.End - 1) return 17;
        return time > skates - 2 && time < lands ? 15 : time > course.Bar(36) && time < skates ? 8.5f : time < stands ? 8 : 1.2f;
    }

    // Adds woods farther away, which appear only at high quality or better.
    private void GrowFarWoods()
    {
        var far = new SceneObject("Far woods", course.Root);
        far.Add<SceneObjectActivator>(static woods => woods.MinQualityLevel = (int)QualityType.HIGH);
        foreach (var (i, time) in course.Beats(-2, course.Song.End + 10, every: 2).Index())
        {
            if (IsOpenLand(time + 1)) continue;
            var height = 6 + 4 * Any(i, 4);
            var fir = paints.Fir.Build(i + 500, height);
            fir.SetParent(far);
            fir.Transform.LocalPosition = course.OnSlope(course.OnGround(time + 1, i % 2 == 0, 26 + 18 * Any(i, 5))).Place;
        }
    }
}
