using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Red stairs lead up again below large gates, and lanterns rise for the dead.
internal sealed partial class SamuraiCourse
{
    // Builds wide stairs below the path, which rises as much as it has fallen.
    private void BuildTheStairs()
    {
        const int steps = 11;
        const float wide = 400;
        course.LayPlanks(Climbs, Ascents[1].To, paints.Path, 3, 0, static (plank, comes, _) => plank.Grows(comes, 0.3f, Ease.OutCubic), Lead);
        var start = course.Way.At(Climbs);
        var length = CourseWay.Ahead(Arrives - Climbs) / steps;
        for (var i = 0; i < steps; i++)
        {
            var from = start.Z + i * length;
            var to = from + length;
            var low = HeightAt(from) - Depth;
            var high = HeightAt(to) - Depth;
            Lay(course.Root, new(start.X, low, 0), from, to, wide, paints.Below);
            course.Root.Solid("Cube", new(start.X, (low + high) / 2 - 0.02f, to), new(wide, high - low, 0.02f), paints.Riser);
        }

        RaiseGates();

        float HeightAt(float depth) => course.OnRaised(Math.Min(depth / CourseWay.Ahead(1), Arrives - 0.001)).Place.Y;
    }

    // Paints large gates over the path.
    private void RaiseGates()
    {
        const float width = 46, height = 33;
        foreach (var time in course.Beats(course.Bar(28.25), course.Bar(31), every: 4))
        {
            var comes = time - 4 * beat;
            var spot = course.OnRaised(time).Straight.Up(-Depth - 1);
            spot = spot with { Place = spot.Place with { X = MiddleAt(time) } };
            foreach (var side in new[] { -1, 1 }) course.TryTake(spot.Moved(0.38f * side * width, 0).Place, 1, 2, time);
            var gate = new SceneObject("Great gate");
            var stand = gate.Part("Stand", default).Leaves(Math.Min(time + 2 * beat, course.Bar(31) - 0.6), new(0, 3 * height, 0), 0.5f);
            stand.Take(Ink.Torii(comes, width, height, paints.Flat));
            // The black bases of the posts.
            foreach (var side in new[] { -1, 1 })
                stand.Part("Shoe", new(0.39f * side * width, 0, 0)).Flows(comes, 0.3f, isUpwards: true)
                    .Solid("Cube", new(0, 0.05f * height, 0), new(0.09f * width, 0.1f * height, 0.09f * width), paints.Strong);
            course.Put(gate, spot);
        }
    }

    // One lantern rises with each note of the koto, and a smaller one farther away with each note of the bass.
    private void ReleaseLanterns()
    {
        var from = Climbs + 2;
        var end = course.Song.End;
        foreach (var (i, note) in course.Song.Notes("koto", from, end).Index()) Release(i, note, 2.6, 11, 1.6f + 0.9f * Any(i, 94));
        foreach (var (i, note) in course.Song.Notes("bass", from, end - 3).Index()) Release(i + 40, note, 5, 20, 1.3f);

        // Releases a lantern at `time` beside the point that the line reaches `ahead` seconds later.
        void Release(int number, double time, double ahead, float away, float size)
        {
            var passes = time + ahead;
            var aside = (number % 2 == 0 ? 1 : -1) * (away + 20 * Any(number, 95));
            var spot = course.On(Math.Min(passes, end)).Straight;
            course.Put(PaperLantern.Build(time, beat, size, 4 * Any(number, 93) - 2, paints),
                spot with { Place = new(MiddleAt(passes) + aside, -Depth, CourseWay.Ahead(passes)) });
        }
    }
}
