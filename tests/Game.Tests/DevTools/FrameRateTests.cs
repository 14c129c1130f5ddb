/*
 * Checks the frame rate display: how its curve is drawn into a texture and what it reports for a
 * run. The curve is compared pixel by pixel. The run is measured in simulated time at a steady 60
 * frames per second, so the expected figures are exact.
 */
namespace Segno.Game.Tests;

public class FrameRateTests : RunTest
{
    /// <summary>
    /// The end point is left to the next segment. From (0,30) to (1,40) the ten points go up to
    /// (1,39), and x changes half way, at y = 35.
    /// </summary>
    [Theory]
    [InlineData(0, 30, 1, 40, "0,30 0,31 0,32 0,33 0,34 1,35 1,36 1,37 1,38 1,39")]
    [InlineData(0, 10, 5, 12, "0,10 1,10 2,11 3,11 4,12")]
    [InlineData(0, 50, 1, 49, "0,50")]
    public void TheCurveLeavesOutItsLastPoint(int x0, int y0, int x1, int y1, string expected)
    {
        var picture = new Texture(6, 60);
        FPS.DrawLine(picture, x0, y0, x1, y1, Color.Black);
        // PixelAt counts rows in the opposite direction to DrawLine, so y is mirrored: 59 - y in a
        // picture 60 high.
        var points = from x in Enumerable.Range(0, 6) from y in Enumerable.Range(0, 60) where picture.PixelAt(x, 59 - y).A > 0 select $"{x},{y}";
        Assert.Equal(expected, string.Join(' ', points));
    }

    [Fact]
    public void ARunIsMeasuredFromItsStartToItsFall()
    {
        var root = new SceneObject("Results");
        var rates = root.Add<FPS>(made =>
        {
            made.MinFps = Add<Text>();
            made.MaxFps = Add<Text>();
            made.AvgFps = Add<Text>();
            made.History = Add<Image>();
            made.FpsResults = Add<UiAnimation>();
        });
        World.Add(root);
        Host.Step();
        rates.StartCountingFps();
        Host.RunFor(3.2f);
        rates.StopCountingFps();
        Assert.Equal(("60.00", "60.00", "60.00", 6), (rates.MinFps.Content, rates.MaxFps.Content, rates.AvgFps.Content, (int)rates.History.Sprite!.Size.X));

        // Stopping before a single frame has passed must show 0.00 and not the result of a
        // division by zero.
        rates.StartCountingFps();
        rates.StopCountingFps();
        Assert.Equal("0.00", rates.AvgFps.Content);

        // Each display part gets an object of its own below the results.
        T Add<T>() where T : Component, new() => SceneObject.Rect("Part", root).Add<T>();
    }
}
