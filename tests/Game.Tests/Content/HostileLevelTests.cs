using System.Diagnostics;
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>
/// Tests levels with invalid or extreme content, as from unknown sources. The player must lose nothing, and the game must continue.
/// </summary>
public class HostileLevelTests : StoryTest
{
    private const int Coins = 500;
    private const int Hearts = 3;

    private readonly string package = Directory.CreateTempSubdirectory("harm").FullName;

    private protected override bool MayFail => true;

    [Theory]
    [InlineData(float.NaN, 0, 0, false)]
    [InlineData(float.PositiveInfinity, int.MaxValue, 3, true)]
    [InlineData(1e30f, 1_000_000_000, 3, true)]
    [InlineData(-1e30f, int.MinValue, 2, true)]
    [InlineData(-1, -1, 1, false)]
    [InlineData(1e-30f, 1_000_000, 3, true)]
    [InlineData(0.4f, 2, 3, true)]
    public void EveryTypeWithAbsurdValuesCostsNothing(float number, int whole, int count, bool hasReferences)
    {
        StartInMenu();
        CoinsController.Instance.IncreaseCoins(Coins, default, false);
        HeartsController.Instance.AddHearts(Hearts);
        Host.RunFor(1);
        var level = new HostileLevel(number, whole, count, hasReferences).Write(new TestCourse().AddPillars(0.2f).Write(), HostileLevel.Types);
        File.WriteAllText(Path.Combine(package, "harm.json"), level);
        Resources.OpenPackage("harm", package);
        Resources.Map("LevelBeginning", "harm");

        Tap();
        Step(() => State == GameState.LEVEL_PICK);
        for (var taps = 0; taps < 3; taps++)
        {
            Step(60);
            Tap();
        }

        // Some of these levels allow no run, and others end it at once. So the test itself triggers everything that a run would trigger.
        foreach (var call in World.FindAll<TimeAnimator>(includeInactive: true))
        {
            if (call != null) Guard.Call(call, static call => call.ForceTrigger());
            Step(1);
        }

        Step(300);
        Step(Leave);
        Assert.Equal((Coins, Hearts), (CoinsController.Instance.Coins, HeartsController.Instance.Hearts));

        // After such a level, a normal level must work as usual.
        File.WriteAllText(Path.Combine(package, "plain.json"), new TestCourse().AddPillars(0.2f).Write());
        Resources.Map("LevelBeginning", "plain");
        Host.RunFor(2);
        Tap();
        StartRun();
        Assert.Equal((false, 1), (GameCharacter.Instance!.IsCarried, EnvColorEffect.INSTANCE!.initShadowDistance));
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(package, recursive: true);
    }

    private bool Leave()
    {
        if (State == GameState.PAUSE && FadeAnimator.Instance is { IsAwaited: false }) World.Find<PausePanelBackButton>()?.BackToMenu();
        else if (Clock.FrameCount % 60 == 0) Host.PressKey(Key.Escape);
        return State == GameState.MENU;
    }

    private void Step(Func<bool> isOver)
    {
        for (var end = Clock.RealTime + 20; !isOver(); Step(1)) Assert.True(Clock.RealTime < end, Situation);
    }

    private void Step(int frames)
    {
        using var program = Process.GetCurrentProcess();
        for (var i = 0; i < frames; i++)
        {
            var (start, work) = (Stopwatch.GetTimestamp(), program.TotalProcessorTime);
            Host.Step();
            if (Stopwatch.GetElapsedTime(start).TotalSeconds < 1) continue;
            // Counts only the processor time of this process, because other programs can delay a frame.
            program.Refresh();
            Assert.InRange((program.TotalProcessorTime - work).TotalSeconds, 0, 1);
        }
    }
}
