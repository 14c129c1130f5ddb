/*
 * Checks where the pieces of a long body are on a fixed path: once round a circle of radius 9
 * about the origin, then straight on to x = 60. Each entry in times goes with the index in heads
 * of the place that the head has reached by then, so at time 4 it is at places[3].
 */
namespace Segno.Game.Tests;

/// <summary>Tests the path of a long flying body.</summary>
public class SerpentWayTests : GameTest
{
    private readonly SerpentWay way = new SceneObject("Way").Add<SerpentWay>(static way =>
    {
        way.places = [new(0, -9, 0), new(9, 0, 0), new(0, 9, 0), new(-9, 0, 0), new(0, -9, 0), new(60, -9, 0)];
        (way.times, way.heads) = ([2, 4, 8], [0, 3, 5]);
    });

    [Fact]
    public void TheHeadIsAtItsPlacesInTime()
    {
        // The start time counts as covered and the end time does not.
        Assert.Equal([false, true, true, false], new[] { 1.9f, 2, 7.9f, 8 }.Select(way.Covers));
        Assert.True(Vector3.Distance(way.places[3], way.At(4, 0).Place) < 0.1f, $"{way.At(4, 0).Place}");
    }

    [Fact]
    public void APieceFindsItsPlaceWithoutAllocating()
    {
        // Called once before measuring, so that anything set up on first use is not counted.
        way.At(3, 0);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) way.At(2 + 0.05f * i, i);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void PiecesKeepTheirDistanceAndTheirBacksOnOneSide()
    {
        for (var time = 3.6f; time < 5; time += 0.1f)
            for (var behind = 0; behind < 20; behind += 2)
            {
                var ((place, rotation), next) = (way.At(time, behind), way.At(time, behind + 1).Place);
                Assert.InRange(Vector3.Distance(place, next), 0.9f, 1.01f);
                // The upper side of each piece faces the centre of the circle.
                Assert.True(Vector3.Dot(Vector3.Transform(Vector3.UnitY, rotation), place) < 0, $"{time} {behind}");
            }
    }
}
