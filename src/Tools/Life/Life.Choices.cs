using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The player's choices between two runs.
internal sealed partial class Life
{
    // The time in seconds that the player needs to look at a screen and press a control.
    private const double Look = 0.7;

    private const int MaxVisit = 60;

    // A curious player presses Escape after this many looks without finding an attractive control. Others wait four times as long.
    private const int Patience = 4;

    // The number of times that the player scrolls a list to find an attractive control, before pressing a less attractive one.
    private const int Scrolls = 6;
    private const int ScrollSteps = 4;
    private const double MinToStay = 60;

    private GameState visited;
    private int visit;
    private int idle;
    private int scrolls;
    private bool hasFallen;
    private bool goesOn;
    private string favourite = "";

    private void Act()
    {
        if (State != visited)
        {
            visited = State;
            visit = 0;
            scrolls = 0;
        }

        visit++;
        if (visit == MaxVisit) book.Tell("No way leads out of here");
        if (Clock.RealTime - lastRun > MaxWay && waitsSince is null)
        {
            book.Tell("No way leads to a run");
            lastRun = Clock.RealTime;
        }

        // The player has to wait, because there is no energy for a run.
        if (State == GameState.GET_CUBES && EnergyController.Instance is { Energy: 0, InfinityMode: false }) waitsSince ??= Clock.RealTime;
        switch (State)
        {
            // The player watches a video to its end.
            case var _ when World.Find<VideoPage>() != null: break;
            // The player waits while another screen is about to appear.
            case GameState.LEVEL_PICK or GameState.MENU when FadeAnimator.Instance is { IsShowed: true }: break;
            case GameState.LEVEL_PICK when World.Find<QuestionPopUp>() == null: Tap(); break;
            // The player decides once after each fall whether to continue the run. A player who returns from a shop gives up.
            case GameState.RESCUE when visit == 1: (goesOn, hasFallen) = (hasFallen && random.NextDouble() < habits.Revives, false); break;
            case GameState.RESCUE when !goesOn: LeaveRun(); break;
            case GameState.MENU when Choose(leastWish: 2) == null: GoForSong(); break;
            default: PressBest(); break;
        }

        PerhapsDie();
        Pass(Look);
    }

    private void PressBest()
    {
        if (Choose(leastWish: 0) is var best && best != null)
        {
            idle = 0;
            // The control leads to the free song of the day, so the player chooses this song next.
            if (State == GameState.FREELEVE && best.Get<FirstChoice>() != null) favourite = $"{LevelsButtonsController.FreeSongLevel}";
            if (scrolls < Scrolls && WishFor(best) < MinToStay && FindWithinReach<ScrollView>() is var list && list != null) Scroll(list);
            else Press(best);
        }
        else if (++idle % (habits.IsCurious ? Patience : 4 * Patience) == 0)
        {
            Press(Key.Escape);
        }
    }

    // Presses "Leave" if the screen shows this button. Otherwise, the player waits.
    private void LeaveRun()
    {
        if (FindWithinReach<Button>("Leave") is var way && way != null) Press(way.SceneObject);
    }

    private static T? FindWithinReach<T>(string? name = null) where T : Component =>
        World.FindAll<T>().Find(part => (name is null || part.SceneObject.Name == name) && ScreenFinder.ObstacleOf(part.SceneObject) is null);

    // Moves the menu one step towards the next song to play, or taps the song if the menu already shows it.
    private void GoForSong()
    {
        // Once an evening, the free song of the day becomes the player's favourite.
        if (SongOfDay is { } song && seen.Add("the song of the day")) favourite = $"{song}";
        LevelBase[] shown = [.. LevelsController.INSTANCE.Levels.Where(static level => level.CanShowHiddenLevel)];
        var affordable = NextSong() is var next && next?.Price <= CoinsController.Instance.Coins ? next.Value.Level : null;
        var wanted = affordable.OrNull() ?? Array.Find(shown, level => level.Name == favourite);
        var offered = LevelsButtonsController.FocusedLevel;
        if (!habits.IsCurious && offered != null && LevelUnlockController.Instance.IsUnlocked(offered)) wanted = offered;
        if (wanted == null)
        {
            LevelBase[] open = [.. shown.Where(LevelUnlockController.Instance.IsUnlocked)];
            LevelBase[] undone = [.. open.Where(static level => level.Percent < 100 || level.StarsCollected < 3 || level.DiamontsCollected < 10)];
            if (undone.Length == 0) undone = open;
            wanted = undone[random.Next(undone.Length)];
        }

        favourite = wanted.Name;
        var way = Array.IndexOf(shown, wanted) - Array.IndexOf(shown, LevelsButtonsController.FocusedLevel);
        if (way != 0)
        {
            Press(way < 0 ? Key.Left : Key.Right);
            return;
        }

        // The player plays a newly bought song next, so it stays the favourite.
        if (wanted != affordable) favourite = "";
        Tap();
    }

    // Scrolls a list one step, first down and in later calls back up, to find attractive controls outside the visible part.
    private void Scroll(ScrollView list)
    {
        host!.MoveTo(list.SceneObject.RectTransform.ScreenCenter);
        Step();
        host.TurnWheel(new(0, scrolls++ < Scrolls / 2 ? -ScrollSteps : ScrollSteps));
    }

    private void Press(SceneObject control)
    {
        var name = control.Path;
        book.AddPress();
        book.Note($"presses {name}");
        pressed[name] = pressed.GetValueOrDefault(name) + 1;
        seen.Add(name);
        known.Add(name);
        host!.Click(control);
        Step();
        Step();
        if (World.Find<VideoPage>() != null) book.AddVideo();
    }

    private void Press(Key key)
    {
        book.AddPress();
        book.Note($"presses {key}");
        host!.PressKey(key);
        Step();
    }

    private void Tap()
    {
        book.AddPress();
        host!.Press(Middle);
        Step();
        host.Release();
        Step();
    }
}
