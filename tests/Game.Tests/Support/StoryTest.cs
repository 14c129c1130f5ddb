namespace Segno.Game.Tests;

/// <summary>Runs the whole game like a player: presses buttons by their texts and plays whole levels.</summary>
public abstract class StoryTest : PlayTest
{
    private protected static LevelBase Level => LevelsController.INSTANCE.CurrentLevel!;

    /// <summary>Steers the line. While it is disabled, the line runs over the next edge.</summary>
    private protected ScriptedPlayer Player { get; private set; } = null!;

    /// <summary>Describes the player's possessions and progress, which must never be lost.</summary>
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
        // Disables the game with three boxes before a run, which has its own test.
        Controller.Instance!.dontShowLevelBoxPopUp = true;
        Player = World.Add(new("ScriptedPlayer")).Add<ScriptedPlayer>();
    }

    /// <summary>Starts the game and skips the first run of a new player, so that the menu is open.</summary>
    private protected void StartInMenu(bool hasSongOfTheDay = false)
    {
        Start(hasSongOfTheDay);
        if (Game.IsFirstLaunch)
        {
            Click("OK");
            Click("Back");
        }

        Await(GameState.MENU);
    }

    /// <summary>Starts the game in the menu, for a player with enough runs to see the events.</summary>
    private protected void StartWithEvents()
    {
        StartInMenu();
        ActivityController.Instance.AddPlateNumber(ActivityController.GamePlateNumber);
    }

    /// <summary>Presses the button with this name or text. Repeats this until the button reacts, because another object can still cover it.</summary>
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
        // Each page of the tutorial has its own "OK" button.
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

    /// <summary>Presses the middle of the window. Depending on the state, this opens the focused level, starts the run or turns the line.</summary>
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

    /// <summary>Presses the position of the button with this name or text twice, even if the first press closes its window.</summary>
    private protected void PressTwice(string name)
    {
        Button? button = null;
        Await(() => (button = World.FindAll<Button>().Find(IsReady)) != null, $"The button {name}");
        var place = button!.SceneObject.RectTransform.ScreenCenter;
        PressTwice(() => Host.Press(place));

        bool IsReady(Button candidate) => IsCalled(candidate, name) && candidate.CanReact && !candidate.IsCovered;
    }

    /// <summary>Lowers the start pillars in the view before a run. The next tap starts the run.</summary>
    private protected void LowerPillars()
    {
        Await(() => State == GameState.LEVEL_PICK && ResurrectionPointsModel.ButtonsEnabled && !FadeAnimator.Instance!.IsShowed, "The pillars");
        // A popup that has just closed blocks presses for a short time.
        Host.RunFor(0.4);
        Tap();
        Await(() => Level.CanStart, "The start", 0.6);
    }

    /// <summary>Lowers the start pillars and starts the run.</summary>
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

    /// <summary>Opens the gift of hearts that a player receives at the first revive.</summary>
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
