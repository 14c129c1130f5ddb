using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Somebody who presses anything at any time, leaves, comes back, and pulls the plug.</summary>
public class AnyoneTests : StoryTest
{
    private const int Actions = 160;

    private readonly List<string> diary = [];
    private Random random = null!;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhateverIsPressedTheGameGoesOn(int seed)
    {
        random = new(seed);
        Start();
        for (var i = 1; i <= Actions; i++)
        {
            Act();
            Host.Step(1 + random.Next(random.Next(4) == 0 ? 200 : 20));
            if (Host.WantsToQuit) Begin(() => Restart());
            Check(Host.Faults.Count == 0, "A fault");
            if (i % 80 != 0) continue;
            GoToMenu();
            PlayForAWhile();
        }
    }

    private void Act()
    {
        switch (random.Next(20))
        {
            case < 4:
                Do("tap", Tap);
                break;
            case < 10:
                var buttons = World.FindAll<Button>().FindAll(static button => button.CanReact);
                if (buttons.Count == 0) break;
                var button = buttons[random.Next(buttons.Count)];
                Do($"click {button.SceneObject.Path}", () => Host.Click(button.SceneObject));
                break;
            case < 15:
                var key = new[] { Key.Escape, Key.Escape, Key.Space, Key.Left, Key.Right, Key.Up, Key.Down }[random.Next(7)];
                Do($"{key}", () => Host.PressKey(key));
                break;
            case 15:
                Do("away", () =>
                {
                    Host.SetPaused(true);
                    Host.Step(random.Next(30));
                    Host.SetPaused(false);
                });
                break;
            case 16:
                Do("a stall", () => Host.Frame(random.NextDouble()));
                break;
            case 17:
                Do("patience", () => Host.RunFor(9));
                break;
            case 18:
                if (EnergyController.Instance is { } energy && PluginManager.IsPluginManagerReady) Do("energy", () => energy.Energy = random.Next(3));
                break;
            default:
                if (random.Next(3) == 0) Do("power cut", () => Begin(RestartAfterPowerCut));
                break;
        }
    }

    private void GoToMenu()
    {
        Translator.UseLanguage("English");
        for (var tries = 0; State != MENU && tries < 40; tries++)
        {
            // These ask for more than the back key.
            var way = State switch { PAUSE or GAME_OVER => Shown("OK") ?? Shown("Menu"), RESCUE => Shown("Leave"), EXIT_GAME => Shown("Stay"), _ => null };
            if (way is not null) Host.Click(way.SceneObject);
            else if (State is not (PAUSE or GAME_OVER or RESCUE)) Host.PressKey(Key.Escape);
            Host.RunFor(1.2);
        }

        Check(State == MENU, "No way leads to the menu");
    }

    private void PlayForAWhile()
    {
        EnergyController.Instance!.Energy = 9;
        // He may have stopped at a world that he does not own yet.
        if (!LevelUnlockController.Instance.IsUnlocked(LevelsButtonsController.FocusedLevel!)) MainPanel.Instance!.ShowLevel(LevelInAppName.Beginning, true);
        for (var tries = 0; State != GAMEPLAY && tries < 20; tries++)
        {
            if (Shown("OK") is { } ok) Host.Click(ok.SceneObject);
            else Tap();
            Host.RunFor(1);
        }

        Check(State == GAMEPLAY, "No run begins");
        Host.RunFor(8);
        var late = MusicPlayer.ExactPosition(Level.LevelSoundtrackObject!.MusicID) - GameCharacter.Instance!.CurrentTime - AudioCalibration.PlayerLatency;
        Check(State == GAMEPLAY && Player.Taps > 3 && Math.Abs(late) < 0.03 && Level.LevelSoundtrackObject.Volume > 0.9f, $"The run is {late:0.000} s late");
    }

    private static Button? Shown(string text) =>
        World.FindAll<Button>().Find(button => button.CanReact && button.SceneObject.Find<Text>() is { } label && label.Content == text);

    private void Begin(Action restart)
    {
        restart();
        Start();
        Host.Step(random.Next(300));
    }

    private void Do(string what, Action act)
    {
        diary.Add($"{Clock.RealTime:0.00} {State}: {what}");
        act();
    }

    private void Check(bool isFine, string trouble) =>
        Assert.True(isFine, $"{trouble}, in {State}, after\n{string.Join("\n", diary.TakeLast(20))}\n{string.Join("\n", Host.Faults)}");
}
