/*
 * Drives the real menu with scripted commands and reports the median, the 99th percentile and the
 * slowest of the recorded frames. Measure creates a temporary folder, lets a Driver go to the
 * menu, forgets the frames up to there, and then flips back and forth. If a DesktopException
 * occurs, it prints the reason and returns no figures.
 */
using Segno.Desktop;
using Segno.Game;
using Segno.Tools;

namespace Segno.Bench;

/// <summary>Flipping through the worlds of the menu: whatever each needs for the first time must not hold up a frame.</summary>
internal static class MenuFrames
{
    private const int Flips = 16;

    private static readonly string[][] WayThere = [["click", "OK"], ["click", "Back"], ["until", "MENU"], ["wait", "3"]];

    public static IEnumerable<Figure> Measure()
    {
        var folder = Directory.CreateTempSubdirectory("segno").FullName;
        try
        {
            // Declared inside the try, so the stage is disposed before the finally block deletes
            // its folder.
            using var stage = new PacedStage(folder);
            SegnoGame.Start();
            var driver = new Driver(stage, new());
            foreach (var command in WayThere) driver.Run(command);
            stage.Times.Clear();
            for (var i = 0; i < Flips; i++)
            {
                // Goes two worlds right, then two left: i = 0 and 1 give Right, 2 and 3 give Left.
                driver.Run(["key", i / 2 % 2 == 0 ? "Right" : "Left"]);
                driver.Run(["wait", "1"]);
            }

            var times = stage.Times.Order().ToArray();
            return [new("menu: a frame while one flips through the worlds, with its picture, ms", times[times.Length / 2], times[0]),
                new("  of a hundred the slowest", times[times.Length * 99 / 100]), new("  the slowest of all", times[^1], Wanted: 33)];
        }
        catch (DesktopException problem)
        {
            Console.WriteLine($"menu: {problem.Message}");
            return [];
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
