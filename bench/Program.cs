/*
 * Maps each name on the command line to a measurement, runs the chosen ones in turn and prints
 * their figures as a table. Measurements are mostly iterators, so their rows appear while they are
 * still running. A missed limit marks its row but leaves the exit code at 0.
 */
using System.Globalization;
using Segno.Bench;

// Usage: dotnet run -c Release --project bench [NAME ...]. Without names, all measurements run.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var measurements = new Dictionary<string, Func<IEnumerable<Figure>>>
{
    ["frame"] = SceneFrame.Measure,
    ["physics"] = PhysicsFrame.Measure,
    ["load"] = SceneLoad.Measure,
    ["level"] = LevelRun.Measure,
    ["draw"] = SoftwareDrawing.Measure,
    ["menu"] = ScreenFrames.MeasureMenu,
    ["panels"] = ScreenFrames.MeasurePanels,
    ["pause"] = ScreenFrames.MeasurePause,
    ["motion"] = EvenMotion.Measure,
    ["quality"] = LevelPictures.Measure,
    ["song"] = SongOnDevice.Measure,
    ["start"] = ProcessStart.Measure,
};

var chosen = args.Length > 0 ? args : [.. measurements.Keys];
// Checks all names before anything runs, so a typing error in the last one does not waste the time
// of the others. Names are case-sensitive.
if (Array.Find(chosen, name => !measurements.ContainsKey(name)) is { } unknown)
{
    Console.Error.WriteLine($"There is no measurement {unknown}. There are {string.Join(", ", measurements.Keys)}.");
    return 2;
}

// The widths must match those of the rows below, where a missing value prints as blanks.
Console.WriteLine($"{"",-72}{"usual",10}{"best",10}{"99 %",10}{"worst",10}{"wanted",10}");
foreach (var name in chosen)
    foreach (var figure in measurements[name]())
        Console.WriteLine($"{figure.What,-72}{figure.Usual,10:0.###}{figure.Best,10:0.###}{figure.Slow,10:0.###}"
            + $"{figure.Worst,10:0.###}{figure.Longest ?? figure.Wanted,10:0.###}{(figure.IsMissed ? "  missed" : "")}");
return 0;
