using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Boats that race the line, and paper carps that swim through the air.
internal sealed partial class ChinaCourse
{
    // The distance of each boat ahead of the line in world units, at several times in seconds after the start of phrase 3.
    private static readonly (double Time, float Ahead)[][] Races =
    [
        [(-2.4, -50), (0.8, 4), (2.2, 11), (4.5, 14), (7, 9), (9.5, 12), (12, 15), (13.4, 8), (18.5, -34), (27, -104)],
        [(-1.6, -50), (1.7, 8), (5, 11), (7.5, 15), (10, 10), (12, 11), (13, 6), (18, -38), (26, -104)],
    ];

    private void RaceBoats()
    {
        var start = course.Phrase(3);
        double[] strokes = [.. course.Beats(start - 2 * beat, course.Phrase(4) + 4, every: 2)];
        foreach (var (number, race) in Races.Index())
        {
            var isLeft = number == 0;
            double[] times = [.. Enumerable.Range(0, 58).Select(i => start + race[0].Time + 0.5 * i)];
            var way = CourseBuilder.Trace(new SceneObject("Way of a boat", course.Root), times, time => PlaceOf(time));
            var boat = DragonBoat.Build(strokes, beat, isLeft ? paints.Red : paints.Leaves, paints);
            boat.Transform.LocalScale = new(1.35f);
            boat.Follows(way, sight: 0.4f).SetParent(course.Root);
            course.Root.SwitchesOn(boat, start + race[0].Time, start + race[^1].Time);

            Vector3 PlaceOf(double time)
            {
                var ahead = Along(race, time - start);
                var there = time + ahead / CourseWay.Ahead(1);
                // Boats that fall behind keep farther away from the path. They draw away shortly before.
                var leaves = 5 * (float)Math.Clamp((time - start - 10.5) / 2, 0, 1);
                return new(BesideAll(there, isLeft, 6.6f + leaves + 0.8f * Math.Max(-ahead, 0)), 0.05f - Depth, CourseWay.Ahead(there));
            }
        }
    }

    // Keeps other scenery out of the lanes of the boats.
    private void KeepLanesFree()
    {
        for (var time = course.Phrase(3) - 5; time < course.Phrase(4) + 2; time += 0.35)
            foreach (var isLeft in new[] { true, false })
                course.KeepFree(new(BesideAll(time, isLeft), -Depth, CourseWay.Ahead(time)), 4.6f, time);
    }

    // Paper carps rise from the river and swim through the air.
    private void FlyFish()
    {
        const float away = 46;
        var from = course.Phrase(2) + 2 * beat;
        var to = course.Bar(8.25);
        var (sin, cos) = MathF.SinCos(-FishView * Maths.Radians);
        var shoal = new SceneObject("Shoal", course.Root);
        shoal.Transform.LocalPosition = new(0, -Depth, 0);
        shoal.Add<LineCompanion>(goes =>
        {
            goes.LerpSpeed = new(1, 60, 60);
            goes.offset = new(away * sin, 0, away * cos);
            goes.KeepsHeight = true;
        });
        var turned = shoal.Part("Turned", default, new(0, -FishView, 0));
        foreach (var (i, (place, size)) in new[]
            { (new Vector3(0, 17, -4), 1.8f), (new(-8, 10.2f, -8), 0.8f), (new(8, 12, -11), 0.6f) }.Index())
        {
            var start = from + 0.5 * i;
            var fish = turned.Part("Fish", place).Leaves(to + 0.3 * i, new(12, 34, 0), 1.8f)
                .Part("Comes", default).Comes(start, new(-9, -26, 0), 2.4f)
                .Part("Swims", default).Floats(from, 3 * beat + 0.4f * i, 8, new(2.4f, 1.3f, 0));
            fish.Take(PaperFish.Build(start, to + 3, beat, size, paints));
        }
    }

    // Returns the average x position of the path around this time.
    private float MiddleAt(double time) => course.Way.MeanX(time, 12, 0.1);

    // Returns an x position beside the path, about `room` units outside the nearby corners.
    private float BesideAll(double time, bool isLeft, float room = 7.2f)
    {
        return Enumerable.Range(-6, 13).Average(i => Edge(time + 0.2 * i));

        float Edge(double time)
        {
            var places = Enumerable.Range(-7, 15).SelectMany(i => new[] { course.Way, course.GemWay }.Select(way => way.At(Math.Max(time + 0.1 * i, 0)).X));
            return isLeft ? places.Min() - room : places.Max() + room;
        }
    }

    private static float Along((double Time, float Ahead)[] race, double time)
    {
        var next = Math.Clamp(Array.FindIndex(race, mark => mark.Time > time), 1, race.Length - 1);
        var from = race[next - 1];
        var to = race[next];
        return float.Lerp(from.Ahead, to.Ahead, (float)Math.Clamp((time - from.Time) / (to.Time - from.Time), 0, 1));
    }
}
