/*
 * Asks one path for positions in three ways: by time, by section number with a fraction, and by
 * length. Most tests use the path from Make, an L of two straight sections of 4 units each, whose
 * points have the times 0, 2 and 4. Positions outside the path are held at its ends. The last test
 * instead saves and loads a path, to see which of its data survive and how its points follow the
 * object.
 */
namespace Segno.Game.Tests;

/// <summary>Tests positions on paths by time, by section and by length.</summary>
public class BezierPathTests : GameTest
{
    private static readonly Vector3[] Places = [new(0, 0, 0), new(4, 0, 0), new(4, 0, 4)];

    /// <summary>
    /// Without handles each section starts and ends slowly. Time 0.5 is a quarter of the first
    /// section, and 3 × 0.25² − 2 × 0.25³ = 0.15625 of 4 units gives 0.625. A point reached exactly
    /// still belongs to the section before it, so time 2 gives 0. Past the end, the number is that
    /// of the last point.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, 0, 0)]
    [InlineData(0, 0, 0, 0)]
    [InlineData(0.5f, 0.625f, 0, 0)]
    [InlineData(1, 2, 0, 0)]
    [InlineData(2, 4, 0, 0)]
    [InlineData(3, 4, 2, 1)]
    [InlineData(4, 4, 4, 1)]
    [InlineData(5, 4, 4, 2)]
    public void TimeLeadsFromPointToPoint(float time, float x, float z, int piece)
    {
        var holder = new BezierPath.OptionalOut<int>();
        Assert.Equal(new(x, 0, z), Make(Places).GetPositionByTime(time, holder));
        Assert.Equal(piece, holder.Result);
    }

    [Fact]
    public void LengthsAndPiecesEndWhereThePathDoes()
    {
        var path = Make(Places);
        // The lengths are measured here, before the total is read.
        path.CalculatePoints();
        Assert.Equal(8, path.TotalDistance, 4);
        // Length 6 is 2 units into the second section. Unlike time, length moves evenly along the
        // path.
        foreach (var (length, place) in new[] { (-1f, Places[0]), (0, Places[0]), (4, Places[1]), (6, new(4, 0, 2)), (9, Places[2]) })
            Assert.True(Vector3.Distance(place, path.GetPositionByDistance(length)) < 0.001f, $"{length}: {path.GetPositionByDistance(length)}");
        // The whole part of t selects the section and the rest the place in it, so 1.5 is the
        // middle of the second one.
        foreach (var (t, place) in new[] { (-3f, Places[0]), (1.5f, new(4, 0, 2)), (2, Places[2]), (7, Places[2]) })
            Assert.Equal(place, path.GetPositionByT(t));
        // Beyond the end this gives the point where the last section starts, not the last point.
        Assert.Same(path.points[1], path.GetPathPointByDistance(9));
        Assert.Null(path.GetNextPathPoint(path.points[2]));
    }

    [Fact]
    public void HandlesBendThePathOnBothSidesOfAPoint()
    {
        var path = Make(Places, handle: new(0, 3, 0));
        // A handle is an offset that leads out of its point and is mirrored on the way in. With 3
        // units upwards, the path comes to the middle point from below and leaves it above.
        Assert.True(path.GetPositionByTime(1.9f).Y < 0 && path.GetPositionByTime(2.1f).Y > 0);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 0, 0)]
    public void TooFewPointsAreNoError(int count, float x, float z)
    {
        var path = Make(Places[..count]);
        // An empty path gives the origin, and a path with one point gives that point, which also
        // lies at the origin.
        Assert.Equal(new(x, 0, z), path.GetPositionByTime(1));
        Assert.Equal(new(x, 0, z), path.GetPositionByT(1));
        Assert.Equal(new(x, 0, z), path.GetPositionByDistance(1));
        Assert.Equal(count == 0, path.GetPathPointByDistance(1) is null);
    }

    [Fact]
    public void ALoadedPathKeepsItsPointsAndTakesThemAlong()
    {
        var root = new SceneObject("root");
        var mark = new SceneObject("mark", root);
        mark.Transform.LocalPosition = new(0, 5, 0);
        var path = new SceneObject("path", root).Add<BezierPath>(made =>
        {
            made.PointsSpace = BezierPath.CoordinateSpace.Self;
            // The second point has no position of its own and takes the one of the mark, (0, 5,
            // 0).
            made.points = [new() { p1 = new(1, 0, 0), h1 = new(0, 1, 0), pointTime = 3 }, new() { p1Transform = mark.Transform }];
        });
        path.Transform.LocalPosition = new(10, 0, 0);
        var copy = SceneFile.Read(SceneFile.Write(root), "paths");
        World.Add(copy);
        Host.Step();

        var read = copy.Find<BezierPath>()!;
        Assert.Equal((new Vector3(1, 0, 0), new Vector3(0, 1, 0), 3f), (read.points[0].p1, read.points[0].h1, read.points[0].pointTime));
        read.Transform.LocalPosition = default;
        copy.Child("mark")!.Transform.LocalPosition = default;
        // Moving the path by −10 moves both points by −10. Moving the mark changes nothing,
        // because the loaded point has already taken over its position.
        Assert.Equal((new Vector3(-9, 0, 0), new Vector3(-10, 5, 0)), (read.points[0].p1, read.points[1].p1));

        // A path that is loaded from a file has the right points even before its first frame.
        read.Transform.LocalPosition = new(0, 0, 7);
        Assert.Equal(new(-9, 0, 7), SceneFile.Read(SceneFile.Write(copy), "again").Find<BezierPath>()!.points[0].p1);
    }

    private BezierPath Make(Vector3[] places, Vector3 handle = default)
    {
        var thing = new SceneObject("path");
        World.Add(thing);
        // The times are 0, 2, 4 and so on, so each section lasts 2. The frame after this lets the
        // path start before it is asked for positions.
        var path = thing.Add<BezierPath>(made => made.points = [.. places.Select((place, i) => new PathPoint { p1 = place, h1 = handle, pointTime = i * 2 })]);
        Host.Step();
        return path;
    }
}
