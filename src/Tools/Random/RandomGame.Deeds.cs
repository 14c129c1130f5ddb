using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Game.EventsDataNames.CurrencyFields;
using static Segno.Game.LuckyBoxController;

namespace Segno.Tools;

// The actions of a random player. For a new kind of action, add a line with its weights to `MakeDeeds`.
internal sealed partial class RandomGame
{
    private static readonly (int Width, int Height)[] Sizes = [(540, 960), (1280, 720), (768, 1024), (300, 640), (1000, 320), (270, 480), (2400, 480), (1, 1)];

    // Screens that belong to a run, so they are not opened from the menu.
    private static readonly GameState[] ScreensOfRuns = [GameState.PAUSE, GameState.GAME_OVER, GameState.RESCUE, GameState.END_SCOREMODE_PANEL];

    private static readonly Key[] Keys = Enum.GetValues<Key>()[1..];

    private readonly (int Fidgeting, int Playing, Action Do)[] deeds;
    private bool wantsToPlay;

    private static Vector2 Middle => new Vector2(Screen.Width, Screen.Height) / 2;

    private Vector2 Anywhere => new(random.Next(Screen.Width), random.Next(Screen.Height));

    // Returns the actions to choose from, each with its weight for a player who presses anything, and for a player who wants to play.
    private (int Fidgeting, int Playing, Action Do)[] MakeDeeds() =>
    [
        (30, 15, () => PressControl(1)),
        (4, 0, () => PressControl(2)),
        (14, 30, () => Press(random.Next(3) == 0 ? Anywhere : Middle, "a place", random.Next(20))),
        (8, 1, () => Press(Key.Escape, random.Next(10))),
        (2, 20, () => Press(Key.Enter, random.Next(10))),
        (12, 0, () => Press(Keys[random.Next(Keys.Length)], random.Next(30))),
        (8, 2, Drag),
        (4, 0, TurnWheel),
        (1, 0, Type),
        (3, 1, LeaveWindow),
        (2, 1, Stall),
        (1, 0, Resize),
        (4, 15, () => Pass(random.Next(8))),
        (3, 4, ReceiveGift),
        (3, 0, OpenAnyScreen),
        (5, 2, GoShopping),
        (1, 4, PlayForPoints),
        (1, 0, () => Leave("closes the game", closesWell: true)),
        (1, 0, () => Leave("power cut", closesWell: false)),
    ];

    private void ChooseDeed()
    {
        if (random.Next(60) == 0) wantsToPlay = !wantsToPlay;
        var dice = random.Next(deeds.Sum(Weight));
        foreach (var deed in deeds)
        {
            dice -= Weight(deed);
            if (dice >= 0) continue;
            deed.Do();
            return;
        }

        int Weight((int Fidgeting, int Playing, Action Do) deed) => wantsToPlay ? deed.Playing : deed.Fidgeting;
    }

    private static List<SceneObject> FindControls() =>
        [.. World.FindAll<Control>().Select(static control => control.SceneObject).Where(static control => ScreenFinder.ObstacleOf(control) is null)];

    private void PressControl(int times)
    {
        var controls = FindControls();
        if (controls.Count == 0) return;
        var control = controls[random.Next(controls.Count)];
        // Repeated presses happen within one frame.
        for (var i = 0; i < times; i++) Press(control, times > 1 ? 0 : random.Next(12));
    }

    private void Press(SceneObject control, int frames) => Press(control.RectTransform.ScreenCenter, control.Path, frames);

    private void Press(Vector2 place, string name, int frames)
    {
        report.Note($"press {name}{Describe(place)} for {frames} frames");
        hands.Press(place, default, frames);
    }

    private void Press(Key key, int frames)
    {
        report.Note($"{key} for {frames} frames");
        hands.Press(key, frames);
    }

    // Sometimes presses Escape, Enter or the middle of the screen several times within a second.
    private void Mash()
    {
        if (random.Next(4) > 0) return;
        for (var i = random.Next(3, 12); i > 0; i--)
        {
            Action press = random.Next(4) switch
            {
                0 or 1 => () => Press(Key.Escape, 0),
                2 => () => Press(Key.Enter, 0),
                _ => () => Press(Middle, "a place", 0),
            };
            hands.Later(random.Next(60), press);
        }
    }

    // Sometimes moves the window to the background after a short delay.
    private void LeaveWindowSoon()
    {
        if (random.Next(6) == 0) hands.Later(random.Next(120), LeaveWindow);
    }

    private void Drag()
    {
        var (place, way, frames) = (Anywhere, Anywhere - Middle, 1 + random.Next(40));
        if (random.Next(2) == 0) way.Y = 0;
        report.Note($"drag from{Describe(place)} by{Describe(Middle + way)} in {frames} frames");
        hands.Press(place, way, frames);
    }

    private void TurnWheel()
    {
        var steps = random.Next(-5, 6);
        report.Note($"wheel {steps}");
        host.MoveTo(Anywhere);
        host.TurnWheel(new(0, steps));
    }

    private void Type()
    {
        var text = random.Next(3) switch { 0 => "a", 1 => "12 3", _ => "ключ 鍵 \u200F🎵\n" };
        report.Note("type " + text.ReplaceLineEndings(" "));
        host.Type(text);
    }

    private void LeaveWindow()
    {
        var seconds = random.NextSingle() * (random.Next(4) == 0 ? 100 : 1);
        report.Note($"window in the back for {seconds:0.00} s");
        host.SetPaused(true);
        Pass(seconds);
        host.SetPaused(false);
        BeginToWatch();
    }

    private void Stall()
    {
        var seconds = random.NextDouble();
        report.Note($"a frame of {seconds:0.00} s");
        host.Frame(seconds);
    }

    private void Resize()
    {
        var (width, height) = Sizes[random.Next(Sizes.Length)];
        report.Note($"window {width}x{height}");
        host.Resize(width, height);
    }

    // Sets a random number of cubes, and adds coins and sometimes hearts. On some screens, also gives a lucky box with more of them.
    private void ReceiveGift()
    {
        if (!PluginManager.IsPluginManagerReady || EnergyController.Instance is not { } energy) return;
        var count = random.Next(1, 12);
        report.Note($"{count} cubes, hearts and coins");
        energy.AddFillEnergy(count);
        if (random.Next(2) == 0) HeartsController.Instance.AddHearts(count);
        CoinsController.Instance.IncreaseCoins(count * 20, ProduceSources.None, true);
        if (GameController.Instance.CurrentState is not (GameState.MENU or GameState.GAME_OVER or GameState.RESCUE)) return;
        report.Note("the same in a box");
        LuckyBoxLotteryManager.Instance.GrantRewards([Reward.COINS, Reward.HEART_CUBES, Reward.CUBES], [count * 20, count, count], false, false);
    }

    // Opens a random screen from the menu, even if no button leads to it yet.
    private void OpenAnyScreen()
    {
        if (State != GameState.MENU) return;
        var screens = StatePanel.Known.Except(ScreensOfRuns).ToArray();
        var screen = screens[random.Next(screens.Length)];
        report.Note($"state {screen}");
        GameController.Instance.ChangeState(screen);
    }

    // Starts a run for points, even if the player has not finished the level yet.
    private void PlayForPoints()
    {
        if (State != GameState.MENU || LevelsButtonsController.Instance is not { CurrentFocusedLevel.isSupportScoreMode: true } carousel) return;
        if (!carousel.CanStartCurrentLevel() || FadeAnimator.Instance is not { IsShowed: false }) return;
        report.Note("plays for points");
        carousel.StartLevel(GameMode.GameMode_Score);
    }

    private void Leave(string how, bool closesWell)
    {
        if (random.Next(2) > 0) return;
        report.Note(how);
        StartAgain(closesWell);
    }

    private static string Describe(Vector2 place)
    {
        var units = ScreenFinder.ToUnits(place);
        return FormattableString.Invariant($" {units.X:0},{units.Y:0}");
    }
}
