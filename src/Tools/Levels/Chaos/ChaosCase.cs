using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The goal: a huge long-case clock whose door the line enters.</summary>
internal sealed class ChaosCase(CourseBuilder course, ChaosPaints paints, GreedyClock hero)
{
    /// <summary>The distance from the finish to the front of the clock case, in world units.</summary>
    public const float Ahead = 7;

    private const float Foot = 7, Door = 3;

    public void Build()
    {
        var (end, beat) = (course.Song.End, course.Beat);
        var place = course.On(end).Straight.Moved(0, Ahead).Place;
        // The clock case rises after the great head on the wall has sunk.
        var piece = course.PartOfStorey(end).Part("Case", place).Part("Rises", default).Comes(course.Bar(58), new(0, -34, 0), 3 * beat, Ease.OutBack);
        AddBase(piece);
        // The trunk of the clock case, with its window.
        piece.Solid("Cube", new(0, 8, 2.4f), new(9.4f, 4, 4.4f), hero.Wood);
        piece.Solid("Cube", new(0, 7.9f, 0.14f), new(5, 2.9f, 0.1f), paints.Deep);
        foreach (var side in new[] { -1, 1 }) piece.Solid("Cylinder 12", new(4.1f * side, 8, 0.3f), new(0.9f, 4, 0.9f), hero.Gilt);
        var head = piece.Part("Head", new(0, 9.7f, 2.4f));
        head.Transform.LocalScale = new(0.9f);
        hero.AddHead(head.Sways(course.Phrase(8), beat, 16, new(0, 0, 3)),
            [.. new[] { -3, -2, -1, 0, 4, 8, 12 }.Select(i => new PlayedNote(end - i * beat, 60, 1))], 0);
        AddCuckoo(piece);
        // The clock gives notes back. The notes come out from behind its head when the line has reached the finish.
        foreach (var (i, away) in new[] { new Vector3(-10.5f, 15, -1), new(10.5f, 17, -1), new(12.5f, 8.5f, -1) }.Index())
            hero.AddNote(piece.Part("Note", away).Rises(end + i * beat, new Vector3(0, 12, 7) - away));
        ChaosFurniture.KeepMotions(piece);
    }

    // A cuckoo as white as the line jumps out below the face when the line has entered the clock.
    private void AddCuckoo(SceneObject piece)
    {
        const float reach = 7;
        var time = course.Song.End + 2 * course.Beat;
        var place = piece.Part("Cuckoo", new(0, 7.9f, 0));
        for (var i = 0; i < 7; i++)
            place.Part("Coil", new(0, 0, -reach * (i + 0.5f) / 7)).Rises(time, new(0, 0, reach * (i + 0.5f) / 7 + 2), 0.4f)
                .Solid("Torus", default, new(1.5f, 1.4f, 1.5f), hero.Gilt, new(90, 0, 0));
        var bird = place.Part("Bird", new(0, 0, -reach)).Rises(time, new(0, 0, reach + 4), 0.4f).Part("Swells", default).Swells(time, 0.4f, 1, new(1.6f), Ease.OutBack).Part("Sings", default).Sways(time, course.Beat, 12, new(0, 0, 9));
        bird.Solid("Cube", default, new(3), paints.Dial);
        bird.Solid("Cone 8", new(0, -0.1f, -2.2f), new(1.1f, 1.6f, 1.1f), hero.Nose, new(-90, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            bird.Solid("Cube", new(0.8f * side, 0.6f, -1.55f), new(0.4f, 0.6f, 0.1f), hero.Ink);
            bird.Part("Wing", new(1.5f * side, 0.3f, 0)).Sways(time, course.Beat / 2, 24, new(0, 0, 34)).Solid("Cube", new(1.2f * side, 0, 0), new(2.4f, 0.3f, 1.7f), hero.Nose);
        }
    }

    // Adds the base of the clock case with its doors.
    private void AddBase(SceneObject piece)
    {
        var opens = course.Song.End - 8 * course.Beat;
        foreach (var side in new[] { -1, 1 })
        {
            piece.Solid("Cube", new(side * (Door + 2.2f), 3 - Foot / 2, 2.4f), new(4, 6 + Foot, 5), hero.Wood);
            piece.Solid("Cube", new(side * (Door + 2.2f), 3, -0.14f), new(2.6f, 4, 0.1f), paints.Deep);
            piece.Part("Hinge", new(side * Door, 0, 0)).Part("Opens", default, new(0, -side * 112, 0)).Unfolds(opens, new(0, side * 112, 0), 2 * course.Beat)
                .Solid("Cube", new(-side * Door / 2, 2.6f, 0), new(Door, 5, 0.24f), hero.Gilt);
        }

        piece.Solid("Cube", new(0, 5.7f, 2.2f), new(15.4f, 0.9f, 6), hero.Gilt);
        // A bright surface behind the door looks like warm light.
        piece.Solid("Cube", new(0, 2.6f, 4.4f), new(2 * Door + 0.4f, 5.4f, 0.4f), paints.Glass);
    }
}
