using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The two bands trade bars, and the two dragons play for the pearl.
internal sealed partial class ChinaCourse
{
    // The distance by which each dragon pushes the other one back, in world units.
    private const float Push = 6;

    // The angle by which the camera turns to the side while the dragons trade bars, in degrees.
    private const float ContestView = -4;

    // Returns a part in which both dragons face each other. In odd bars, the golden one pushes the other one to the right.
    private SceneObject PushAlong(SceneObject beside)
    {
        var part = beside.Part("Contest", new(-Push / 2, 0, 0), new(0, ContestView, 0));
        for (var bar = 21; bar < 27; bar++)
            part = part.Part("Push", default).Floats(course.Bar(bar) - 0.15, 0.4f, 1, new(bar % 2 == 1 ? Push : -Push, 0, 0), Ease.OutBack);
        return part;
    }

    // The dragons come up nose to nose before the moon.
    private SerpentWay Contend(SceneObject contest, bool isGolden)
    {
        var side = isGolden ? -1 : 1;
        var from = course.Bar(isGolden ? 19.5 : 19.95);
        var to = course.Bar(isGolden ? 26.1 : 26.8);
        Plunge(contest, from + 0.9, new(12.5f * side, 0, 39));
        return Swelling(Way(contest, [(from, 1), (from + 1.9, 5.9f), (to, 6), (to + 0.9, 1)], FaceToFace(side)), 2.6f, 15, 4 * beat);
    }

    // Both dragons hold the pearl between their noses, until it falls into the water.
    private void HoldBetween(SceneObject turned, double from, double to)
    {
        var pearl = turned.Part("Pearl", new(0, 11.4f, 36.4f)).Leaves(to, new(0, -16, 0), 0.8f)
            .Part("Rises", default).Comes(from, new(0, -18, 0), 1.1f, Ease.OutBack);
        pearl.Part("Size", default).Take(Pearl.Build(from, beat, paints)).Transform.LocalScale = new(0.42f);
    }

    // The pearl flies ahead of a dragon that is alone.
    private void LeadWithThePearl(List<SerpentWay> ways)
    {
        const float ahead = 6.6f;
        var pearl = new SceneObject("Pearl ahead", course.Root);
        pearl.Part("Head", default);
        pearl.Take(Pearl.BuildFlying(paints));
        pearl.Add<Serpent>(flight =>
        {
            flight.ways = ways;
            flight.apart = -ahead;
        });
    }

    private static Vector3[] FaceToFace(int side) =>
    [
        new(70 * side, -30, 66), new(42 * side, -15, 54), new(26 * side, 0.6f, 46), new(18 * side, -6, 42), new(12.8f * side, 2, 39),
        new(12 * side, 9, 38), new(7 * side, 11, 37), new(-2 * side, 10.5f, 36),
    ];

    // A dragon leaps over the path, and the line runs through below its belly.
    private SerpentWay LeapOver(double bar, bool isGolden)
    {
        const float radius = 10.5f;
        const int steps = 16;
        var passes = course.Bar(bar);
        var side = isGolden ? -1 : 1;
        var middle = MiddleAt(passes);
        var ahead = CourseWay.Ahead(passes);
        var ring = Enumerable.Range(0, steps + 1).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((-110 + 220f * i / steps) * Maths.Radians);
            return new Vector3(middle - side * radius * sin, -Depth + radius * cos, ahead);
        });
        var from = passes - 2.2;
        var to = passes + 1.9;
        var way = Way(course.Root, [(from, 1), (to, steps + 21)],
            [new(middle + side * 10, -60, ahead), .. ring, .. Enumerable.Range(1, 20).Select(i => new Vector3(middle - side * 8, -Depth - 3 * i - 4, ahead))]);
        // The body moves so fast that hiding its pieces under water would save nothing.
        way.lowest = float.MinValue;
        return way;
    }

    // Between the drums, the dragons swim below the path from side to side. They reach each side in the middle of a bar.
    private SerpentWay Weave(bool isGolden)
    {
        const int places = 60;
        const float behind = 16, ahead = 34;
        var side = isGolden ? -1 : 1;
        var from = course.Bar(30.25);
        var to = course.Bar(32.1);
        var start = CourseWay.Ahead(from) - behind;
        var end = CourseWay.Ahead(to) + ahead;
        var swims = Enumerable.Range(0, places + 1).Select(i => SwimmerAt(float.Lerp(start, end, (float)i / places), side));
        var way = Way(course.Root, [(from, 0), (to, places)], [.. swims]);
        way.isEven = true;
        return way;
    }

    // Returns where a dragon that weaves around the path is, at this distance from the start of the level.
    private Vector3 SwimmerAt(float ahead, int side)
    {
        const float aside = 8, deepest = 5.2f, rise = 5.6f;
        var wave = MathF.Sin(MathF.PI * ahead / CourseWay.Ahead(bar));
        return new(MiddleAt(ahead / CourseWay.Ahead(1)) + aside * side * wave, rise * MathF.Abs(wave) - Depth - deepest, ahead);
    }

    // Keeps the drums out of the way of the dragons.
    private void KeepWeaveFree()
    {
        for (var number = 29.5; number < 34; number++)
            foreach (var side in new[] { -1, 1 })
                foreach (var away in new[] { -2.5f, 0, 2.5f })
                {
                    var place = SwimmerAt(CourseWay.Ahead(course.Bar(number)) + away, side);
                    course.KeepFree(place with { Y = -Depth }, 2.4f, course.Bar(number));
                }
    }

    // While both tunes sound at once, the dragons meet above the path.
    private SerpentWay Meet(SceneObject beside, bool isGolden)
    {
        var side = isGolden ? -1 : 1;
        var from = course.Bar(41) + (isGolden ? 0 : 0.3);
        var turned = beside.Part("Turned", default, new(0, FeastView, 0));
        Plunge(turned, from + 0.9, new(12.5f * side, 0, 39));
        return Swelling(Way(turned, [(from, 1), (from + 1.6, 5.9f), (course.Bar(43.2), 6.1f), (course.Bar(43.6), 1)], FaceToFace(side)), 2.6f, 15, 4 * beat);
    }
}
