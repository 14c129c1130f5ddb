namespace Segno.Game.Tests;

/// <summary>Tests objects that hop from place to place in time with the song.</summary>
public class HopperTests : GameTest
{
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1.4f, 0, 0)]
    [InlineData(1.75f, 2, 3)]
    [InlineData(2, 4, 0)]
    [InlineData(2.9f, 4, 0)]
    [InlineData(3.25f, 5, 0)]
    [InlineData(9, 6, 0)]
    public void ItLandsAtItsTimesAndSlidesWithoutAHeight(float time, float right, float height)
    {
        var pawn = new SceneObject("pawn").Add<Hopper>(static hopper =>
        {
            hopper.times = [0, 2, 3.5f];
            hopper.seconds = [0.1f, 0.5f, 0.5f];
            hopper.places = [default, new(4, 0, 0), new(6, 0, 0)];
            hopper.heights = [0, 3, 0];
        });
        World.Add(pawn.SceneObject);

        // The time can also jump back, as at the start of another run.
        foreach (var now in new[] { time, 9, time })
        {
            pawn.Show(now);
            if (now == time) Assert.Equal(0, Vector3.Distance(new(right, height, 0), pawn.Transform.LocalPosition), 0.01f);
        }

        Assert.True(height > 0 || pawn.Transform.Up.Y > 0.999f, "It leans while it is on the ground.");
    }
}
