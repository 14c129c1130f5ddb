using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Who comes along for a while: boats that race the line, and carps of paper that swim over the roofs.
internal sealed partial class ChinaCourse
{
    // When the boats are where, seen from the line.
    private static readonly (double Time, float Ahead)[][] Races =
    [
        [(-1, -50), (2.2, 5), (4.5, 13), (7, 3), (9.5, 9), (12, 14), (13.4, 8), (18.5, -34)],
        [(-0.4, -50), (3, 0), (5, 4), (7.5, 14), (10, 5), (12, 8), (13, 3), (18, -38)],
    ];

    private void RaceBoats()
    {
        var start = course.Phrase(3);
        double[] strokes = [.. course.Beats(start - 2 * beat, course.Phrase(4) + 4, every: 2)];
        foreach (var (number, race) in Races.Index())
        {
            var isLeft = number == 0;
            double[] times = [.. Enumerable.Range(0, 40).Select(i => start + race[0].Time + 0.5 * i)];
            var way = CourseBuilder.Trace(new SceneObject("Way of a boat", course.Root), times, time => PlaceOf(time));
            var boat = DragonBoat.Build(strokes, beat, isLeft ? paints.Red : paints.Leaves, isLeft ? paints.Paper : paints.Red, paints);
            boat.Follows(way, sight: 0.4f).SetParent(course.Root);
            course.Root.SwitchesOn(boat, start + race[0].Time, start + race[^1].Time);

            Vector3 PlaceOf(double time)
            {
                var ahead = Along(race, time - start);
                var there = time + ahead / CourseWay.Ahead(1);
                return new(BesideAll(there, isLeft), 0.05f - Depth, CourseWay.Ahead(there));
            }
        }
    }

    // No house is to stand where they race.
    private void KeepLanesFree()
    {
        for (var time = course.Phrase(3) - 5; time < course.Phrase(4) + 2; time += 0.35)
            foreach (var isLeft in new[] { true, false })
                course.TryTake(new(BesideAll(time, isLeft), -Depth, CourseWay.Ahead(time)), 3, 0);
    }

    private void FlyFish()
    {
        var (from, to) = (course.Phrase(6), course.Phrase(7));
        double[] strokes = [.. course.Beats(from - 2 * beat, to + 4, every: 2)];
        Material[] patches = [paints.Mane, paints.Red, paints.Paper];
        // Some go with the line, far ahead; the others come towards it, and over whoever looks.
        for (var i = 0; i < 3; i++)
        {
            var (number, side) = (i, i - 1);
            Add(number, from - 2, to + 4, 1.8f, time =>
            {
                var turn = (float)(time - from) * 0.9f + 2.1f * number;
                var share = (float)Math.Clamp((time - from + 2) / 3, 0, 1);
                var rise = float.Lerp(-16, 10 + 2 * number, share * share * (3 - 2 * share)) + 9 * MathF.Max((float)(time - to), 0);
                return new(15 * side + 7 * MathF.Sin(turn), rise + 1.6f * MathF.Sin(1.7f * turn), 36 + 9 * number + 4 * MathF.Cos(turn));
            });
        }

        foreach (var (i, time) in course.Beats(from + 3.5 * beat, to - 2, every: 5).Index())
        {
            var side = i % 2 == 0 ? -1 : 1;
            Add(i, time - 4, time + 3, 1.7f, now =>
            {
                var passed = (float)(now - time);
                return new(side * (12 + 2 * MathF.Sin(1.5f * passed)), MathF.Min(13 + 0.4f * passed, 12 + 12 * (passed + 3)), -17 * passed - 10);
            });
        }

        void Add(int number, double start, double end, float size, Func<double, Vector3> place)
        {
            double[] times = [.. Enumerable.Range(0, (int)((end - start) * 4) + 1).Select(step => start + 0.25 * step)];
            var way = CourseBuilder.Trace(new SceneObject("Way of a fish", course.Root), times,
                time => place(time) + new Vector3(MiddleAt(time), 0, CourseWay.Ahead(time)));
            var fish = PaperFish.Build(way, size, 0.17f, strokes, beat, patches[number % patches.Length], paints);
            fish.SetParent(course.Root);
            course.Root.SwitchesOn(fish, start, end);
        }
    }

    // Where the way runs on the whole, without its turns.
    private float MiddleAt(double time) => Enumerable.Range(-12, 25).Average(i => course.Way.At(Math.Max(time + 0.1 * i, 0)).X);

    // Beyond all corners that are near, and a little farther.
    private float BesideAll(double time, bool isLeft)
    {
        const float room = 5.4f;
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
        var (from, to) = (race[next - 1], race[next]);
        return float.Lerp(from.Ahead, to.Ahead, (float)Math.Clamp((time - from.Time) / (to.Time - from.Time), 0, 1));
    }
}
