namespace Segno.Game.Tests;

/// <summary>The whole game as its player sees it: presses buttons by what they say, plays whole levels, and keeps the order of what happens.</summary>
public abstract class StoryTest : GameTest
{
    private readonly List<string> events = [];

    private protected static GameState State => GameController.Instance.CurrentState;
    private protected static LevelBase Level => LevelsController.INSTANCE.CurrentLevel!;

    /// <summary>Steers the line; switched off, the line runs over the next edge.</summary>
    private protected ScriptedPlayer Player { get; private set; } = null!;

    /// <summary>What the player has and must never lose.</summary>
    private protected static string Belongings
    {
        get
        {
            var levels = LevelsController.INSTANCE.Levels.Select(level => $"{level.Name} {level.Percent}% {level.StarsCollected} crowns {level.DiamontsCollected} diamonds");
            return $"{CoinsController.Instance.Coins} coins, {HeartsController.Instance.Hearts} hearts, {EnergyController.Instance!.Energy} cubes, "
                   + $"{LevelsButtonsController.Instance!.CurrentFocusedLevel!.Name} in focus, {string.Join(", ", levels)}";
        }
    }

    private protected void Start()
    {
        events.Clear();
        Note();
        SegnoGame.Start();
        Player = World.Add(new("ScriptedPlayer")).Add<ScriptedPlayer>();
    }

    /// <summary>Everything since the last time, in order.</summary>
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

    private protected void Await(GameState state, double limit = 10) => Await(() => State == state, $"{state}", limit);

    private protected void Await(Func<bool> condition, string what, double limit = 10) =>
        Assert.True(Host.RunUntil(condition, limit), $"{what} does not come; the game is in {State} after {string.Join(", ", events)}");

    /// <summary>Presses the button with this name or text until it has felt it: it may still be covered.</summary>
    private protected void Click(string name)
    {
        var isPressed = false;
        Await(() =>
        {
            if (isPressed) return true;
            if (World.FindAll<Button>().Find(candidate => IsCalled(candidate, name) && candidate.CanReact) is not { } button) return false;
            button.Clicked += Note;
            Host.Click(button.SceneObject);
            Host.Step(2);
            button.Clicked -= Note;
            return isPressed;
        }, $"The button {name}");

        void Note() => isPressed = true;
    }

    /// <summary>Presses the middle of the window: the level in focus, the start, a turn.</summary>
    private protected void Tap()
    {
        Host.Press(new Vector2(Screen.Width, Screen.Height) / 2);
        Host.Step();
        Host.Release();
        Host.Step();
    }

    /// <summary>From the view before a run into the run: pillars down, then the tap that starts.</summary>
    private protected void StartRun()
    {
        Await(GameState.LEVEL_PICK);
        for (var tries = 0; State != GameState.GAMEPLAY && tries < 10; tries++)
        {
            Tap();
            Host.RunFor(1);
        }

        Await(GameState.GAMEPLAY);
    }

    private static bool IsCalled(Button button, string name) =>
        button.SceneObject.Name == name || button.SceneObject.Find<Text>() is { } label && label.Content == name;

    private void Note()
    {
        GameController.Instance.StateChanged += (state, _) => events.Add(state.ToString());
        LevelBase.LevelLoadedEvent += _ => events.Add("loaded");
        LevelBase.LevelRestartInit += _ => events.Add("init");
        LevelBase.LevelStarted += _ => events.Add("started");
        LevelBase.LevelPausedEvent += _ => events.Add("paused");
        LevelBase.LevelResumedEvent += _ => events.Add("resumed");
        LevelBase.LevelHeroKilled += _ => events.Add("killed");
        LevelBase.LevelReached100Event += _ => events.Add("reached 100");
        LevelBase.LevelExit += _ => events.Add("exit");
        LevelBase.LevelRevive += _ => events.Add("revive");
        LevelBase.LevelStartFromSavePosition += (_, _) => events.Add("from checkpoint");
        LevelBase.LevelResetedEvent += _ => events.Add("reset");
        LevelBase.LevelUnloadedEvent += _ => events.Add("unloaded");
    }
}
