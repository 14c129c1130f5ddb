using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The appearances of a single dragon.
internal sealed partial class ChinaCourse
{
    // At the start, the golden dragon's neck towers out of the water. Then it dives.
    private SerpentWay Greet(SceneObject beside)
    {
        Plunge(beside, 7, new(-10.5f, 0, 34.5f));
        return Way(beside, [(-9, 4.6f), (1.8, 4.9f), (5.5, 5.3f), (9.4, 10)],
            new(46, -12, 60), new(30, -9, 50), new(19, -5, 43), new(15, 4, 40), new(12.5f, 11, 38.5f), new(7, 13, 36), new(-1, 12, 34), new(-8, 5, 34),
            new(-12, -6, 35), new(-16, -20, 38), new(-20, -90, 40));
    }

    // The porcelain dragon peeks out of the water.
    private SerpentWay Peek(SceneObject beside) => Way(beside, [(1, 1), (2.8, 2.5f), (5.6, 2.6f), (7, 1)],
        new(-40, -16, 70), new(-16, -12, 56), new(-6, -2, 46), new(-3, 2, 38), new(-1, 2, 26));

    // The golden dragon winds through the open water, and its head towers over the line on the bridge.
    private SerpentWay WatchTheBridge()
    {
        var beside = BesideTheLine();
        var slow = course.Bar(9);
        Plunge(beside, slow + 4.9, new(13, 0, 23));
        return Swelling(Way(beside, [(slow - 3, 2), (slow - 0.4, 7.6f), (slow + 4, 8.1f), (slow + 5.8, 12)],
            new(90, -60, 90), new(66, -14, 74), new(50, -7, 64), new(38, 3.6f, 58), new(28, -4, 53), new(19, 4.5f, 48), new(13, 7, 42), new(8.5f, 12.5f, 36),
            new(6, 12, 31), new(9, 6, 26), new(15, -7, 22), new(20, -30, 19), new(22, -90, 18)), 1.2f, 16, 4 * beat);
    }

    // The porcelain dragon rises among the lanterns, before the moon.
    private SerpentWay RiseBeforeTheMoon(SceneObject beside)
    {
        var from = course.Bar(13.3);
        var to = course.Bar(18.9);
        var turned = beside.Part("Turned", default, new(0, LiftView, 0));
        Plunge(turned, from + 0.6, new(14, 0, 42));
        return Swelling(Way(turned, [(from, 1), (from + 1.9, 6.1f), (to, 6.4f), (to + 1.4, 1)],
            new(70, -14, 70), new(46, -6, 58), new(32, 1, 50), new(22, -4, 45), new(15, 3, 41), new(12, 11, 38), new(5, 13.5f, 35),
            new(-2.5f, 10.5f, 33)), 2.6f, 16, 4 * beat);
    }

    // The porcelain dragon flies across the path, and its shadow glides over path and water.
    private SerpentWay FlyAcross(SceneObject beside)
    {
        const float apart = 4.6f, above = 1.58f, nearer = 13;
        var from = course.Bar(37) + 0.5;
        var to = course.Phrase(7) + 0.2;
        Vector3[] places =
        [
            new(-90, 16, 66), new(-44, 15, 50), new(-18, 13, 36), new(-6, 10.5f, 24), new(3, 8.5f, 15), new(11, 9, 8), new(19, 13, 2), new(30, 20, -8),
            new(46, 30, -24), new(70, 40, -50),
        ];
        (double, float)[] marks = [(from, 0.6f), (from + 1.4, 3), (from + 3.4, 5), (to, 9)];
        var shade = new SceneObject("Shadow of the dragon", course.Root);
        for (var i = 0; i < 10; i++)
        {
            var size = i == 0 ? new Vector3(8, 0.01f, 7.4f) : new(4.6f - 0.36f * i, 0.01f, apart);
            shade.Part("Shade", new(0, -3, 0)).Solid(i == 0 ? "Cylinder 16" : "Cube", default, size, paints.Shadow);
        }

        // The light comes from ahead, so the shadow falls towards the player.
        var under = Way(beside, marks, [.. places.Select(static place => new Vector3(place.X, above, place.Z - nearer))]);
        shade.Add<Serpent>(body =>
        {
            body.ways = [under];
            body.apart = apart;
        });
        return Swelling(Way(beside, marks, places), 0.9f, 18, 4 * beat);
    }

    // Where the dragon's back ends, the neck of the golden dragon rises, and it looks back at the line on its back.
    private SerpentWay LookBack()
    {
        var from = course.Bar(34);
        var arrives = Back.To;
        var middle = MiddleAt(arrives);
        var ahead = CourseWay.Ahead(arrives);
        return Way(course.Root, [(from, 1), (from + 2.4, 8.3f), (arrives + 0.4, 8.6f), (arrives + 2.2, 2)],
            new(middle, -60, ahead - 40), new(middle, -30, ahead - 16), new(middle + 3, -15, ahead + 2), new(middle + 8, -8, ahead + 14),
            new(middle + 14, -3.5f, ahead + 21),
            new(middle + 18, 3, ahead + 19), new(middle + 18, 9, ahead + 13), new(middle + 15, 13, ahead + 8), new(middle + 10, 13.5f, ahead + 3),
            new(middle + 5, 12, ahead - 3));
    }
}
