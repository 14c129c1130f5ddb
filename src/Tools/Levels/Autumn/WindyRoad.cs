using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The path. The first gust and the whirlwind lift it plank by plank, and in the night it breaks off at a cliff.</summary>
internal sealed class WindyRoad(CourseBuilder course, AutumnPaints paints)
{
    /// <summary>The height of the cliff in world units.</summary>
    public const float Cliff = 9;

    // The height to which each wind lifts the path, in world units.
    private const float Low = 6, High = 11;

    // The time in seconds from the moment at which a plank flies up until the line reaches it.
    private const double Lead = 2.1;

    /// <summary>The times at which the first gust takes the path and lets it go.</summary>
    public (double From, double To) Gust => (course.Bar(21.2), course.Bar(24.28));

    /// <summary>The times at which the whirlwind takes the path and lets it go.</summary>
    public (double From, double To) Storm => (course.Bar(50.55), course.Bar(56.35));

    /// <summary>The time at which the line falls over the cliff.</summary>
    public double Fall => course.Bar(34.75);

    public void Lay()
    {
        course.RaisedTailTime = 0.9f;
        course.Floor(0, width: 3.2f, thickness: 0.5f);
        course.Floor(course.Phrase(3), width: 3.1f);
        course.Raise(Gust.From, Gust.To, (Gust.From + 1.3, Low), (Gust.To - 1.2, Low), (Gust.To, 0));
        course.Floor(Fall, drop: Cliff);
        course.Floor(course.Phrase(7), width: 2.9f);
        course.Raise(Storm.From, Storm.To, (Storm.From + 2, 0.6f * High), (Storm.From + 3.4, High), (Storm.To - 4, High), (Storm.To, 0));
    }

    /// <summary>Adds the planks that the wind lifts.</summary>
    public void Fly()
    {
        foreach (var (from, to) in new[] { Gust, Storm })
            course.LayPlanks(from, to, paints.Path, 2.1f, 0.16f, Whirl, Lead);
    }

    /// <summary>Adds a flying cow behind each turn of the road in the storm. A line that does not turn runs into it.</summary>
    public void HerdCows(float beat)
    {
        const float away = 2.3f, size = 1.2f;
        foreach (var (i, tap) in course.Song.Taps.Where(tap => tap > Storm.From && tap < Storm.To - 1).Index())
        {
            var place = new SceneObject("Cow in the air");
            place.Add<BoxCollider>(static box => (box.Center, box.Size) = (new(0, size, 0), new(1.6f, 3, 3.2f)));
            place.Add<Obstacle>();
            var cow = place.Part("Goes", default).Leaves(tap, new(8 * (i % 2 == 0 ? 1 : -1), 14, 16), 1.5f, Ease.OutQuad)
                .Part("Comes", default).Rises(tap - 1.7, new(i % 2 == 0 ? 9 : -9, -20, 4), 1, Ease.OutCubic)
                .Part("Sways", new(0, size, 0)).Sways(tap - 1.7, beat, 8, new(8, 14, 16));
            cow.Part("Middle", new(0, -size, 0)).Take(Cow.Build(size, paints));
            course.Put(place, course.Beyond(tap, away).Up(course.RaisedAt(tap) - 1.6f).Straight);
        }
    }

    // Lets a plank whirl up from the ground, and lets it fall when the line has left it.
    private static void Whirl(SceneObject plank, double comes, double goes)
    {
        const float flight = 0.9f;
        var number = (int)(comes * 100);
        var aside = 7 * (2 * Any(number, 1) - 1);
        plank.Comes(comes, new(aside, -9, -3), flight, Ease.OutCubic)
            .Unfolds(comes, new(140 * (Any(number, 2) - 0.5f), 120 * (Any(number, 3) - 0.5f), 160), flight, Ease.OutCubic)
            .Leaves(goes, new(-0.3f * aside, -16, -2), 1.1f);
    }
}
