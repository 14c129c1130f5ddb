using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>One long descent: from a hut on the summit, on a sledge between slalom gates, into a village that lights up.</summary>
internal sealed partial class MountainsCourse
{
    private const float Depth = 1.3f;

    private readonly CourseBuilder course;
    private readonly MountainsPaints paints = new();

    // The sledge takes the line and lets it go; then another one, over the frozen lake.
    private readonly double slides, stands, skates, lands;

    private MountainsCourse(CourseBuilder course)
    {
        this.course = course;
        (slides, stands) = (course.Phrase(4), course.Bar(32.5));
        (skates, lands) = (course.Bar(44.8), course.Bar(47.2));
    }

    public static void Build(CourseBuilder course) => new MountainsCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        LayPath();
        course.Wear(paints.Phrases, 0.3f);
        course.Land(paints.Ground, paints.Deep);
        LeadTheCamera();
        RideTheSlope();
        OpenTheCrevasse();
        CrossTheLake();
        AddSky();
        BuildSummit();
        LineTheSlope();
        CheerAtTheSlope();
        BuildVillage();
        GrowWoods();
        LetItSnow();
    }

    private void LayPath()
    {
        course.Floor(0, width: 3, thickness: 0.5f);
        course.Floor(course.Bar(9), width: 2.85f, drop: 1);
        course.Floor(course.Bar(11), drop: 1);
        course.Floor(course.Bar(14), width: 2.65f, drop: 1);
        course.Floor(course.Bar(20), drop: 1);
        course.Slope(slides, stands, drop: 52);
        course.Floor(course.Phrase(5) + 0.3, width: 2.65f);
        course.Floor(course.Phrase(6), width: 2.6f);
        course.Slope(skates, lands, drop: 0);
        course.Floor(lands, width: 3.4f);
    }

    private void LeadTheCamera() => course.Fly(
        new(0, new(-9, 18, -20), new(2, 0, 8)),
        new(course.Phrase(2), new(-6, 19, -21), new(0, 0, 9), 5),
        new(course.Bar(9), new(7, 17, -20), new(0, 0, 9), 6),
        new(course.Bar(11.4), new(4, 17, -21), new(0, 1.5f, 13), 4),
        new(course.Bar(17), new(-6, 17, -21), new(0, 1.5f, 13), 5),
        new(slides - 0.3, new(0, 17, -20), new(0, 1, 13), 3),
        new(course.Bar(24.4), new(5, 11, -22), new(0, 5, 12), 1.6f),
        new(course.Bar(26), new(6, 18, -19), new(0, 1, 13), 2),
        new(course.Bar(29), new(7, 19, -19), new(0, 1, 13), 6),
        new(course.Phrase(5), new(0, 16, -22), new(0, 2.5f, 13), 3),
        new(course.Bar(37), new(7, 15, -21), new(0, 2.5f, 13), 6),
        new(course.Phrase(6), new(-6, 16, -22), new(0, 2.5f, 13), 4),
        new(skates + 0.6, new(2, 11, -17), new(-2, 1, 14), 3),
        new(course.Song.End, new(0, 17, -30), new(0, 7, 16), 4));

    private void GrowWoods()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 8, every: 0.5).Index())
        {
            // Slope and lake need room.
            var isSlope = time > slides - 1 && time < stands;
            var near = time > skates - 2 && time < lands ? 15 : isSlope ? 8 : 1.2f;
            var (height, length) = (4 + 3.6f * Any(i, 1), isSlope ? 5 : 8 + 5 * Any(i, 2));
            if (i % 5 != 0)
                course.PutFree(Winter.Fir(i, height, paints.Wood, paints.Needles, paints.Cap), time + 1, i % 2 == 0, height * 0.26f, height, near, near + 21);
            else course.PutFree(Rocks.Dune(i, length, length * 0.12f, paints.Drift), time + 1, i % 2 == 1, length * 0.7f, 0.5f, isSlope ? 1 : near, near + 21);
        }

        // For good pictures, and broad windows.
        var far = new SceneObject("Far woods", course.Root);
        far.Add<SceneObjectActivator>(static woods => woods.MinQualityLevel = (int)QualityType.HIGH);
        foreach (var (i, time) in course.Beats(-2, course.Song.End + 10, every: 1.5).Index())
        {
            var height = 6 + 4 * Any(i, 4);
            var fir = Winter.Fir(i + 500, height, paints.Wood, paints.Needles, paints.Cap, layers: 2);
            fir.SetParent(far);
            fir.Transform.LocalPosition = course.OnSlope(course.OnGround(time + 1, i % 2 == 0, 26 + 18 * Any(i, 5))).Place;
        }
    }
}
