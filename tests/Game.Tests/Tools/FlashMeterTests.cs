/*
 * Feeds a FlashMeter two seconds of made-up pictures and compares the highest count it returns
 * with the expected flashes per second. LightOf supplies the light of each cell in each frame,
 * depending on the name of the case.
 */
using System.Numerics;
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Tests which changes of light the check of the levels counts as flashes.</summary>
public class FlashMeterTests
{
    /// <summary>
    /// 128 frames at 64 per second last two seconds.
    /// </summary>
    private const int Cells = 20, Frames = 128, FramesPerSecond = 64;

    private static readonly Vector3 Red = new(0.3f, 0, 0);

    [Theory]
    [InlineData("the whole picture", 4)]
    [InlineData("a quarter", 4)]
    [InlineData("less than a quarter", 0)]
    [InlineData("faintly", 0)]
    [InlineData("between white and whiter", 0)]
    [InlineData("dark red", 4)]
    [InlineData("dark grey", 0)]
    [InlineData("one after another", 0)]
    [InlineData("once", 0.5f)]
    public void AQuarterOfThePictureFlashesTogether(string what, float flashes)
    {
        var meter = new FlashMeter(Cells);
        var most = 0f;
        // The meter gets the frames in order of time, and the highest count is kept.
        for (var frame = 0; frame < Frames; frame++)
            most = Math.Max(most, meter.Count((double)frame / FramesPerSecond, [.. Enumerable.Range(0, Cells).Select(cell => LightOf(cell, frame))]));
        // A single change from dark to light counts as half a flash, which gives the 0.5 of
        // "once".
        Assert.Equal(flashes, most);

        Vector3 LightOf(int cell, int frame)
        {
            // The light flashes four times a second.
            var isOn = frame / 8 % 2 == 1;
            // A quarter is 20 / 4 = 5 cells, and "less than a quarter" lights only 4. In "one
            // after another" a single cell is lit for 4 frames, then the next.
            return what switch
            {
                "the whole picture" => new(isOn ? 0.5f : 0.3f),
                "a quarter" => new(isOn && cell < Cells / 4 ? 0.5f : 0.3f),
                "less than a quarter" => new(isOn && cell < Cells / 4 - 1 ? 0.5f : 0.3f),
                "faintly" => new(isOn ? 0.39f : 0.3f),
                "between white and whiter" => new(isOn ? 1 : 0.85f),
                "dark red" => isOn ? Red : Vector3.Zero,
                "dark grey" => isOn ? new(0.07f) : Vector3.Zero,
                "one after another" => new(frame / 4 % Cells == cell ? 1 : 0),
                _ => new(frame < Frames / 2 ? 0 : 1),
            };
        }
    }
}
