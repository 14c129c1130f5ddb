using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>
/// Provides the game's content and a new player, without a window. The test fails if the engine has caught an unexpected exception.
/// </summary>
public abstract class GameTest : IDisposable
{
    protected static readonly string ContentFolder = ProjectFolder.Path("content");

    private readonly string dataFolder = Directory.CreateTempSubdirectory("segno").FullName;
    private DateTime startTime = HeadlessHost.FirstDay;

    protected GameTest() => Host = MakeHost();

    protected HeadlessHost Host { get; private set; }

    protected static GameController Game => GameController.Instance;
    protected static GameState State => Game.CurrentState;

    /// <summary>Whether the test causes exceptions on purpose, so that they do not count as failures.</summary>
    private protected virtual bool MayFail => false;

    /// <summary>Describes the game's state for the message of an `Await` that fails.</summary>
    private protected virtual string Situation => $"the game is in {State}";

    /// <summary>Closes the game and starts it again with the same data, `daysLater` days later. A negative value sets the clock back.</summary>
    protected void Restart(double daysLater = 0)
    {
        Close();
        startTime = startTime.AddDays(daysLater);
        Host = MakeHost();
    }

    /// <summary>Starts the game again as after a power cut: the running game is not closed, so it cannot save anything.</summary>
    protected void RestartAfterPowerCut() => Host = MakeHost();

    protected void Await(GameState state, double limit = 10) => Await(() => State == state, $"{state}", limit);

    protected void Await(Func<bool> condition, string what, double limit = 10) =>
        Assert.True(Host.RunUntil(condition, limit), $"{what} does not come; {Situation}");

    /// <summary>Disables the song of the day, which would take the focus in the menu at each start. Other tests cover it.</summary>
    protected static void SwitchOffSongOfTheDay() => World.Add(new SceneObject("Debug")).Add<DebugController>(static debug =>
    {
        debug.OffTodayFreeLevel = true;
        debug.OpenActivityPlayLevel = 15;
        debug.OpenActivityAnn3rd = false;
    });

    /// <summary>Makes a canvas that is not in the world yet.</summary>
    protected static SceneObject MakeCanvas() => SceneObject.Rect("Canvas").Add<Canvas>().SceneObject;

    /// <summary>Runs a test as if the machine were in another time zone, such as "Europe/Berlin".</summary>
    private protected static void InTimeZone(string name, Action test)
    {
        var before = Environment.GetEnvironmentVariable("TZ");
        try
        {
            Environment.SetEnvironmentVariable("TZ", name);
            TimeZoneInfo.ClearCachedData();
            test();
        }
        finally
        {
            Environment.SetEnvironmentVariable("TZ", before);
            TimeZoneInfo.ClearCachedData();
        }
    }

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

    /// <summary>Returns the sound device for the game; null for silence.</summary>
    protected virtual ISoundDevice? MakeSound() => null;

    private HeadlessHost MakeHost() =>
        new(WholeGame.Options(ContentFolder, dataFolder) with { StartTime = startTime }, sound: MakeSound()) { FramesPerPicture = FramesPerPicture };
}
