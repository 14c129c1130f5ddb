namespace Segno.Game.Tests;

/// <summary>Records the order in which states and events of runs follow each other.</summary>
public abstract class PlayTest : GameTest
{
    private readonly List<string> events = [];

    // Only every sixth frame is drawn, because drawing takes time and the tests do not use the images.
    private protected override int FramesPerPicture => 6;

    private protected override string Situation => $"{base.Situation} after {string.Join(", ", events)}";

    /// <summary>Compares the events since the last call with the expected ones, in order.</summary>
    private protected void Expect(params string[] expected)
    {
        var (wanted, found) = (string.Join(", ", expected), TakeEvents());
        Assert.True(wanted == found, $"Expected {wanted}\nbut got  {found}");
    }

    private protected string TakeEvents()
    {
        var found = string.Join(", ", events);
        events.Clear();
        return found;
    }

    private protected void Tell(string news) => events.Add(news);

    /// <summary>Starts recording. Call it after each start of the game.</summary>
    private protected void Listen()
    {
        events.Clear();
        Game.StateChanged += (state, _) => Tell(state.ToString());
        LevelBase.LevelLoadedEvent += _ => Tell("loaded");
        LevelBase.LevelRestartInit += _ => Tell("init");
        LevelBase.LevelStarted += _ => Tell("started");
        LevelBase.LevelPausedEvent += _ => Tell("paused");
        LevelBase.LevelResumedEvent += _ => Tell("resumed");
        LevelBase.LevelHeroKilled += _ => Tell("killed");
        LevelBase.LevelReached100Event += _ => Tell("reached 100");
        LevelBase.LevelExit += _ => Tell("exit");
        LevelBase.LevelRevive += _ => Tell("revive");
        LevelBase.LevelStartFromSavePosition += (_, _) => Tell("from checkpoint");
        LevelBase.LevelResetedEvent += _ => Tell("reset");
        LevelBase.LevelUnloadedEvent += _ => Tell("unloaded");
    }
}
