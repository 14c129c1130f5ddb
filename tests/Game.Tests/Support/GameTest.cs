using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>The game's own content and an empty player, without a window; a fault that a guard caught fails the test.</summary>
public abstract class GameTest : IDisposable
{
    protected static readonly string ContentFolder = ProjectFolder.Path("content");

    private readonly string dataFolder = Directory.CreateTempSubdirectory("segno").FullName;
    private DateTime startTime = HeadlessHost.FirstDay;

    protected GameTest() => Host = MakeHost();

    protected HeadlessHost Host { get; private set; }

    protected static GameController Game => GameController.Instance;
    protected static GameState State => Game.CurrentState;

    /// <summary>The test itself brings in what fails, and asks what becomes of the rest.</summary>
    private protected virtual bool MayFail => false;

    /// <summary>What an awaited thing that does not come leaves to say.</summary>
    private protected virtual string Situation => $"the game is in {State}";

    /// <summary>Closes the program and starts it again with the same player, on another day if wanted; below 0 the clock was set back.</summary>
    protected void Restart(double daysLater = 0)
    {
        Close();
        startTime = startTime.AddDays(daysLater);
        Host = MakeHost();
    }

    /// <summary>The same after a power cut: nothing was told to end.</summary>
    protected void RestartAfterPowerCut() => Host = MakeHost();

    protected void Await(GameState state, double limit = 10) => Await(() => State == state, $"{state}", limit);

    protected void Await(Func<bool> condition, string what, double limit = 10) =>
        Assert.True(Host.RunUntil(condition, limit), $"{what} does not come; {Situation}");

    /// <summary>It takes the focus of every start, and has tests of its own.</summary>
    protected static void SwitchOffSongOfTheDay() => World.Add(new SceneObject("Debug")).Add<DebugController>(static debug =>
    {
        debug.OffTodayFreeLevel = true;
        debug.OpenActivityPlayLevel = 15;
        debug.OpenActivityAnn3rd = false;
    });

    /// <summary>A root for interface objects, not yet in the world.</summary>
    protected static SceneObject MakeCanvas() => SceneObject.Rect("Canvas").Add<Canvas>().SceneObject;

    public virtual void Dispose()
    {
        Close();
        Directory.Delete(dataFolder, recursive: true);
        GC.SuppressFinalize(this);
    }

    private void Close()
    {
        Host.Close();
        Assert.True(MayFail || Host.Faults.Count == 0, string.Join("\n", Host.Faults));
    }

    private protected virtual int FramesPerPicture => 1;

    /// <summary>Null for silence.</summary>
    protected virtual ISoundDevice? MakeSound() => null;

    private HeadlessHost MakeHost() =>
        new(SegnoGame.Options(ContentFolder, dataFolder) with { StartTime = startTime }, sound: MakeSound()) { FramesPerPicture = FramesPerPicture };
}
