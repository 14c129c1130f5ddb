using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A sword that lies below the path and is as long as a part of the road.</summary>
internal static class LongSword
{
    // Half the width of the blade, and the share of the sword that is its hilt.
    private const float Half = 8.5f, Hilt = 0.2f;

    // Seconds between two points of the outline.
    private const double Step = 0.1;

    public static void Lay(CourseBuilder course, double from, double to, float depth, SamuraiPaints paints)
    {
        var guard = double.Lerp(from, to, Hilt);
        var origin = course.On(guard).Straight;
        origin = origin with { Place = new(0, origin.Place.Y - depth, 0) };
        var piece = new SceneObject("Long sword");
        var sword = piece.Part("Leaves", default).Leaves(course.Bar(19), default, 0.01f).Part("Comes", default).Comes(course.Phrase(5), default, 0.01f);
        Add(0.01f, paints.Strong, guard, to, -Half - 0.8f, Half + 0.8f);
        Add(0.02f, paints.Blade, guard, to, -Half, Half);
        Add(0.03f, paints.White, guard, to, 0.42f * Half, Half, wave: 0.9f);
        Add(0.01f, paints.Strong, from, guard, -0.62f * Half, 0.62f * Half);
        for (var time = from + 0.2; time < guard - 0.4; time += 0.62)
            sword.Sheet("-1,0 0,-0.5 1,0 0,0.5", At(time, 0) + new Vector3(0, 0.03f, 0), 0.5f * Half, 0.001f, paints.Flat);
        sword.Sheet(Outlines.Oval(0, 0, 3.2f * Half, 0.6f * Half), At(guard, 0) + new Vector3(0, 0.04f, 0), 1, 0.001f, paints.Strong);
        course.Put(piece, origin);

        // Adds a strip of the sword between two distances from its middle. The blade ends in a point.
        void Add(float height, Material paint, double start, double end, float left, float right, float wave = 0)
        {
            var times = Enumerable.Range(0, (int)((end - start) / Step) + 1).Select(i => start + i * Step).Append(end).Distinct().ToArray();
            var there = times.Select((time, i) => Edge(time, left + wave * MathF.Sin(0.7f * i)));
            var back = times.Reverse().Select(time => Edge(time, right));
            sword.Sheet(Ink.Shape(there.Concat(back)), new(0, height, 0), 1, 0.001f, paint);
        }

        Vector2 Edge(double time, float aside)
        {
            const double tip = 1.4;
            var left = (float)Math.Clamp((to - time) / tip, 0, 1);
            var place = At(time, time > guard ? Half - (Half - aside) * MathF.Sqrt(left) : aside);
            return new(place.X, place.Z);
        }

        // The sword is bent as the road is.
        Vector3 At(double time, float aside)
        {
            var share = (float)((time - from) / (to - from));
            var (start, middle, tip) = (MeanX(from), MeanX((from + to) / 2), MeanX(to));
            var bow = middle - (start + tip) / 2;
            return new(float.Lerp(start, tip, share) + aside + 4 * bow * share * (1 - share), 0, CourseWay.Ahead(time));
        }

        float MeanX(double time) => course.Way.MeanX(time, 4, 0.5);
    }
}
