using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The land below the path, and its hills.
internal sealed partial class BeginningCourse
{
    private const float SheetSize = 44;
    private const float LandThickness = 1.5f;

    // Folded paper covers the land below the path.
    private void LayLand()
    {
        // Each part overlaps the end of the previous one, so that no gap shows.
        const float overlap = 6;
        var speed = CourseWay.Ahead(1);
        double[] steps = [-6, .. course.Steps.Skip(1).Select(static step => step.From).Append(course.Phrase(6)).Append(course.Phrase(8)).Order(), course.Song.End + 16];
        for (var i = 1; i < steps.Length; i++)
        {
            var from = (float)steps[i - 1] * speed - (i > 1 ? overlap : 0);
            var to = (float)steps[i] * speed;
            var count = (int)MathF.Ceiling((to - from) / SheetSize);
            for (var row = 0; row < count; row++) LayRow(float.Lerp(from, to, (float)row / count), float.Lerp(from, to, (row + 1f) / count));
            if (i > 1 && HeightAt((from + to) / 2) > HeightAt(from)) AddWall(from, (from + to) / 2);
        }

        float HeightAt(float ahead) => course.FloorAt(Math.Max(ahead / speed, 0.01)).Height;
    }

    private void LayRow(float from, float to)
    {
        var place = LandAt((from + to) / 2);
        for (var column = -2; column <= 2; column++)
            course.Solid("Folds 8", place.Moved(column * SheetSize, 0), new(SheetSize, LandThickness, to - from), colors.Land);
    }

    // Adds the front of a step to the higher land behind it.
    private void AddWall(float front, float behind)
    {
        const float height = 12;
        const float below = 0.8f;
        var land = LandAt(behind);
        var foot = land.Place with { Y = land.Place.Y + LandThickness - below - height, Z = front };
        course.Solid("Cube", land with { Place = foot }, new(5 * SheetSize, height, 0.5f), colors.Peak);
    }

    // Returns the middle of the land at a distance from the start.
    private Spot LandAt(float ahead)
    {
        var time = Math.Max(ahead / CourseWay.Ahead(1), 0.01);
        var spot = course.On(time).Straight;
        return spot with { Place = new(MathF.Round(spot.Place.X / SheetSize) * SheetSize, course.FloorAt(time).Height - Depth - LandThickness, ahead) };
    }

    // The land turns over and blossoms.
    private void TurnTheLand()
    {
        var tune = course.Phrase(2);
        var land = course.On(tune).Up(0.2f - Depth).Straight;
        course.Put(PaperFolds.Sheets(tune, new(-84, CourseWay.Ahead(-1.2)), new(84, CourseWay.Ahead(9.8)), 12, 1.2f,
            [colors.Land, colors.Hill], [colors.Ember, colors.Ash, colors.Bloom, colors.Petal, colors.Iris, colors.Night]), land);
        // A flat ramp hides the coloured edge of the nearest sheets until they turn over.
        const float ramp = 1.6f;
        var strip = new SceneObject("Ramp");
        strip.Part("Sinks", default).Leaves(tune - 0.1, new(0, -2, 0), 0.1f)
            .Solid("Cube", new(0, -0.14f, CourseWay.Ahead(-1.2) - ramp / 2), new(180, 0.04f, ramp), colors.Land, new(-16, 0, 0));
        course.Put(strip, land);
        foreach (var time in new[] { tune, course.Phrase(6) }) course.Put(Moods.Quake(time, 0.25f, 0.5f), course.On(time));
    }

    private void RaiseHills()
    {
        // A folded hill hides the lower ends of the pillars at the start.
        course.Put(Paper.Hill(0, 18, 9.4f, colors.Hill, 9), course.On(0).Straight.Moved(-1, 0).Up(-Depth - 0.8f));
        double[] notes = [.. course.Song.Notes("piano")];
        foreach (var (i, time) in course.Beats(-4.8, course.Song.End + 9).Index())
        {
            var isLeft = i % 2 == 0;
            AddHill(notes, i, time, isLeft, 6 + 5 * Any(i, 1), 6 + 4 * Any(i, 2));
            if (i % 2 == 0) AddHill(notes, i + 500, time, !isLeft, 16 + 12 * Any(i, 3), 10 + 7 * Any(i, 4));
            // Hills behind the foxes, for wide windows.
            if (i % 4 == 0 && IsMeadow(time, isLeft: true)) AddHill(notes, i + 700, time, true, 25 + 10 * Any(i, 9), 11 + 6 * Any(i, 10));
            if (i % 3 == 0) AddHill(notes, i + 900, time, i % 6 == 0, 38 + 40 * Any(i, 5), 20 + 14 * Any(i, 6));
        }
    }

    // Adds a hill that pops up with one of the notes.
    private void AddHill(double[] notes, int number, double time, bool isLeft, float away, float width)
    {
        if (IsInTheWay(time, isLeft, away, width)) return;
        var spot = course.Side(Math.Max(time, 0), isLeft, away).Up(-Depth) with { Yaw = 360 * Any(number, 7) };
        spot = spot.Moved(0, (float)Math.Min(time, 0) * Hero.SPEED * 0.7f);
        // Hills near the path must stay lower than the path.
        var room = RoomAt(spot) - width / 2;
        var height = Math.Min(width * (0.5f + 0.35f * Any(number, 8)), Depth - 1.5f + Math.Max(room - 6, 0) * 0.5f);
        // Distant hills appear early, while the mist still hides them.
        var isFar = away > 30;
        if (isFar) height = Math.Min(height, Depth + 2);
        var rises = time < 9 ? 0 : notes.LastOrDefault(note => note < time - (isFar ? 7.5 : 2.8));
        var hill = Paper.Hill(rises, width, height, away > 12 ? colors.Peak : colors.Hill, 5 + number % 4);
        if (time > course.Phrase(6) - 3 && time < course.Phrase(8) && !isFar) hill = Sinks(hill, Waves.Reaches(spot.Place));
        if (time > course.Phrase(10) - 1 && time < course.Song.End + 7 && !isFar) Bloom(hill, number, width);
        course.Put(hill, spot);
    }

    // The hill folds flat when the great wave reaches it.
    private static SceneObject Sinks(SceneObject hill, double time)
    {
        var sinks = new SceneObject("Sinking hill");
        sinks.Part("Sinks", default).Shrinks(time, new(1, 0.02f, 1), 0.4f).Take(hill);
        return sinks;
    }

    // Whether a hill would hide objects below the path, block a fox, or stand in the sea.
    private bool IsInTheWay(double time, bool isLeft, float away, float width)
    {
        // In its first six seconds, the sea still has hills.
        var isInTheSea = time > course.Phrase(6) + 6 && time < course.Phrase(8) - 0.1;
        var isBelowThePath = (time > course.Phrase(2) - 1 && time < course.Bar(8) + 1) || (time > course.Phrase(9) - 0.5 && time < course.Phrase(10) - 0.5);
        return (isInTheSea && away < 30) || isBelowThePath || (IsMeadow(time, isLeft) && away - width / 2 < 15);
    }

    // Whether the red hill or a fox runs on this side of the path around `time`.
    private bool IsMeadow(double time, bool isLeft) =>
        isLeft ? time > course.Bar(14) - 1 && time < course.Phrase(5) + 1 : time > course.Phrase(3) - 2.4 && time < course.Phrase(4) + 1;

    private float RoomAt(Spot spot)
    {
        var nearest = float.MaxValue;
        for (var time = Math.Max(spot.Time - 5, 0); time < Math.Min(spot.Time + 5, course.Song.End + 4); time += 0.1)
            nearest = Math.Min(nearest, Vector3.Distance(course.Way.At(time), spot.Place with { Y = 0 }));
        return nearest;
    }
}
