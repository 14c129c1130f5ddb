using Segno.Desktop;
using Segno.Game;
using Segno.Tools;

namespace Segno.Bench;

/// <summary>Measures frames outside of runs: while the player scrolls through the levels of the menu, and while screens open.</summary>
internal static class ScreenFrames
{
    // Two frames of a 60 Hz screen, in milliseconds. A longer frame is visible as a stutter.
    private const double Longest = 33;

    public static IEnumerable<Figure> MeasureMenu() => BenchHost.Draw("menu", static graphics => Measure(graphics, FlipThroughWorlds));

    public static IEnumerable<Figure> MeasurePanels() => BenchHost.Draw("panels", static graphics => Measure(graphics, OpenScreens));

    public static IEnumerable<Figure> MeasurePause() => BenchHost.Draw("pause", static graphics => Measure(graphics, PauseFirstRun));

    private static IEnumerable<Figure> Measure(HiddenGraphics graphics, Func<PacedStage, IEnumerable<Figure>> measure)
    {
        // The first pass only warms up the just-in-time compiler. The published game is compiled ahead of time and has no such delay.
        using (var stage = new PacedStage(null)) _ = measure(stage).Count();
        using (var stage = new PacedStage(graphics))
            foreach (var figure in measure(stage)) yield return figure;
    }

    private static IEnumerable<Figure> FlipThroughWorlds(PacedStage stage)
    {
        SegnoGame.Start();
        var driver = new Driver(stage, new());
        Run("click OK; key Escape; until MENU; wait 2");
        stage.Watch();
        Run("wait 2");
        stage.Frames.Clear();
        var steps = LevelsController.INSTANCE.Levels.Count - 1;
        for (var i = 0; i < steps; i++) Run("key Right; wait 1");
        foreach (var figure in Tell("menu: each frame while worlds come into focus for the first time", stage.Frames)) yield return figure;
        stage.Frames.Clear();
        for (var i = 0; i < 4 * steps; i++) Run($"key {(i / steps % 2 == 0 ? "Left" : "Right")}; wait 0.2");
        foreach (var figure in Tell("menu: each frame while one flips through them", stage.Frames)) yield return figure;

        void Run(string script) => ScreenFrames.Run(driver, script);
    }

    // Drivers keep compiled shaders on the disk. MESA_SHADER_CACHE_DISABLE=true shows the first pause after an installation.
    private static IEnumerable<Figure> PauseFirstRun(PacedStage stage)
    {
        SegnoGame.Start();
        var driver = new Driver(stage, new());
        Run(driver, "click OK; key Escape; until MENU; wait 2");
        stage.Watch();
        Run(driver, "level Piano; play 0 3");
        stage.Frames.Clear();
        Run(driver, "key Escape; wait 1");
        return Tell("pause: each frame while a run pauses for the first time", stage.Frames);
    }

    private static void Run(Driver driver, string script)
    {
        foreach (var command in DriveScript.Read(script)) driver.Run(command);
    }

    private static IEnumerable<Figure> OpenScreens(PacedStage stage)
    {
        var screens = new List<(string Name, (double Time, double Work)[] Frames)>();
        using var tour = new ScreenTour(stage, static _ => true).Open(["EN"]).GetEnumerator();
        // The first screen is skipped, because the tour plays a run before it. The next 60 frames are not measured either, because they prepare the
        // shaders.
        tour.MoveNext();
        stage.Watch();
        for (var i = 0; i < 60; i++) stage.Frame();
        for (stage.Frames.Clear(); tour.MoveNext(); stage.Frames.Clear()) screens.Add((tour.Current.Screen, [.. stage.Frames]));
        foreach (var figure in Tell($"panels: each frame while {screens.Count} screens open", [.. screens.SelectMany(static screen => screen.Frames)]))
            yield return figure;
        foreach (var (name, frames) in screens.OrderByDescending(static screen => screen.Frames.Max(static frame => frame.Time)).Take(5))
            yield return Figure.Times($"    for {name}", frames.Select(static frame => frame.Time));
    }

    private static IEnumerable<Figure> Tell(string what, IReadOnlyCollection<(double Time, double Work)> frames) =>
    [
        Figure.Times(what, frames.Select(static frame => frame.Time), longest: Longest),
        Figure.Times("  work of all cores in it", frames.Select(static frame => frame.Work)),
    ];
}
