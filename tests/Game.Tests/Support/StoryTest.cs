namespace Segno.Game.Tests;

/// <summary>The whole game as its player sees it: presses buttons by what they say, and plays whole levels.</summary>
public abstract class StoryTest : PlayTest
{
    private protected static LevelBase Level => LevelsController.INSTANCE.CurrentLevel!;

    /// <summary>Steers the line; switched off, the line runs over the next edge.</summary>
    private protected ScriptedPlayer Player { get; private set; } = null!;

    /// <summary>What the player has and must never lose.</summary>
    private protected static string Belongings
    {
        get
        {
            var levels = LevelsController.INSTANCE.Levels.Select(level =>
                $"{level.Name} {level.Percent}% {level.StarsCollected} crowns {level.DiamontsCollected} diamonds");
            return $"{CoinsController.Instance.Coins} coins, {HeartsController.Instance.Hearts} hearts, {EnergyController.Instance!.Energy} cubes, "
                   + $"{LevelsButtonsController.Instance!.CurrentFocusedLevel!.Name} in focus, {string.Join(", ", levels)}";
        }
    }

    private protected void Start(bool hasSongOfTheDay = false)
    {
        Listen();
        SegnoGame.Start();
        if (!hasSongOfTheDay) SwitchOffSongOfTheDay();
        // The boxes before a song have their own test.
        Controller.Instance!.dontShowLevelBoxPopUp = true;
        Player = World.Add(new("ScriptedPlayer")).Add<ScriptedPlayer>();
    }

    /// <summary>The same, past the first run that a new player begins with.</summary>
    private protected void StartInMenu()
    {
        Start();
        if (Game.IsFirstLaunch)
        {
            Click("OK");
            Click("Back");
        }

        Await(GameState.MENU);
    }

    /// <summary>The same as somebody who has played enough for the events.</summary>
    private protected void StartWithEvents()
    {
        StartInMenu();
        ActivityController.Instance.AddPlateNumber(ActivityController.GamePlateNumber);
    }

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
        // The tutorial has one on each page.
        if (name == "OK" && State == GameState.TUTORIAL) Click(name);

        void Note() => isPressed = true;
    }

    /// <summary>Returns the coins of all missions that the player has completed in a level.</summary>
    private protected static int MissionCoins(LevelBase level)
    {
        var coins = CoinsController.Instance;
        return Enumerable.Range(0, (int)CoinSystemType.LENGTH)
            .Where(type => PlayerDataStore.Instance.GetBool(coins.GetDataName(level, type), false)).Sum(type => coins.GetCoins(level, type));
    }

    /// <summary>Presses the middle of the window: the level in focus, the start, a turn.</summary>
    private protected void Tap()
    {
        Host.Press(new Vector2(Screen.Width, Screen.Height) / 2);
        Host.Step();
        Host.Release();
        Host.Step();
    }

    /// <summary>Presses twice within a quarter of a second.</summary>
    private protected void PressTwice(Action press)
    {
        for (var presses = 0; presses < 2; presses++)
        {
            press();
            Host.Step(3);
            Host.Release();
            Host.Step(8);
        }

        Host.RunFor(0.5);
    }

    /// <summary>Presses the middle of the button with this name or text twice, although the first press may close its window.</summary>
    private protected void PressTwice(string name)
    {
        Button? button = null;
        Await(() => (button = World.FindAll<Button>().Find(IsReady)) != null, $"The button {name}");
        var place = button!.SceneObject.RectTransform.ScreenCenter;
        PressTwice(() => Host.Press(place));

        bool IsReady(Button candidate) => IsCalled(candidate, name) && candidate.CanReact && !candidate.IsCovered;
    }

    /// <summary>Lowers the pillars in the view before a run. The next tap starts the run.</summary>
    private protected void LowerPillars()
    {
        Await(() => State == GameState.LEVEL_PICK && ResurrectionPointsModel.ButtonsEnabled && !FadeAnimator.Instance!.IsShowed, "The pillars");
        // A card that has just closed still keeps presses from them.
        Host.RunFor(0.4);
        Tap();
        Await(() => Level.CanStart, "The start", 0.6);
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

    /// <summary>Unpacks the hearts that come with a player's first revive.</summary>
    private protected void TakeFirstHearts()
    {
        Await(GameState.LUCKY_BOX_ANIMNEW);
        Host.RunFor(1.2);
        Tap();
        Click("Collect");
        Await(GameState.RESCUE);
    }

    private static bool IsCalled(Button button, string name) =>
        button.SceneObject.Name == name || button.SceneObject.Find<Text>() is { } label && label.Content == name;
}
