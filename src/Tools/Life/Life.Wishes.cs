using System.Globalization;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Decides which control the simulated player presses next. Red dots, affordable prices, the main button and new controls are attractive.
internal sealed partial class Life
{
    private const int RunsBetweenMenus = 5;

    // The chance that the player opens the page of an offer or event again before choosing a song.
    private const double Events = 0.3;

    // How often each control was pressed since the last run. `seen` contains the controls pressed this evening, `known` all that were ever pressed.
    private readonly Dictionary<string, int> pressed = [];
    private readonly HashSet<string> seen = [];
    private readonly HashSet<string> known = [];

    // Whether the player accepts an offered video or event. Each answer stays the same until the next run.
    private readonly Dictionary<string, bool> answers = [];
    private int runsSinceMenu;

    private static int NextSkin =>
        LineCustomizationController.Instance?.LockedHeads.Where(static skin => skin.Price > 0).Select(static skin => skin.Price).DefaultIfEmpty().Min() ?? 0;

    // The free song of the day; null if there is none or if the player already owns it.
    private static LevelInAppName? SongOfDay =>
        LevelsButtonsController.FreeSongLevel is { } song && !LevelUnlockController.Instance.IsUnlockedPermanently(song) ? song : null;

    private SceneObject? Choose(double leastWish)
    {
        if (State == GameState.MENU) runsSinceMenu = 0;
        var best = World.FindAll<Control>().Select(static control => control.SceneObject).Where(static control => ScreenFinder.ObstacleOf(control) is null)
            .Select(control => (Control: control, Wish: WishFor(control))).OrderByDescending(static choice => choice.Wish).FirstOrDefault();
        return best.Wish > leastWish ? best.Control : null;
    }

    // Returns how much the player wants to press a control. The value is lower if the player has pressed the control since the last run.
    private double WishFor(SceneObject control)
    {
        var times = pressed.GetValueOrDefault(control.Path);
        return WishAtFirst(control) / (1 + 4 * times * times);
    }

    private double WishAtFirst(SceneObject control)
    {
        if (!habits.IsCurious) return WishToGoOn(control);
        // A control that leads to the current screen has no appeal.
        if (control.Get<ChangeStateButton>() is { } way && way.stateToChange == State) return 0;
        if (control.Find<RedDot>() != null) return 80;
        if (control.Get<PriceButton>() is { } price) return price.IsAffordable && (price.Currency != Icon.Coin || CanSpend(price.Price)) ? 75 : 0;
        if (CountersController.Instance?.counters.Any(counter => counter.SceneObject == control) == true) return known.Contains(control.Path) ? 0 : 10;
        if (Shows(control, Icon.Video)) return VideoAdManager.Instance.IsRewardVideoAvailable() && SaysYes(control, habits.Videos) ? 70 : 0;
        if (control.FindAbove<MusicItem>() != null && !Shows(control, Icon.Coin))
            return Shows(control, Icon.Music) && ReadPrice(control) <= MusicNoteActivityManager.Instance.GetNotes() ? 60 : 0;
        if (Shows(control, Icon.Coin)) return ReadPrice(control) is { } tag && CanSpend(tag) ? 60 : 0;
        // In the menu, the simulated player wants to open each page once an evening. Pages of offers and events can attract the player again after a run.
        if (State == GameState.MENU)
        {
            if (control.FindAbove<BottomBarButtons>() != null) return seen.Contains(control.Path) ? 0 : 40;
            return control.FindAbove<EdgeIcon>() != null && (!seen.Contains(control.Path) || !pressed.ContainsKey(control.Path) && SaysYes(control, Events))
                ? 40
                : 0;
        }

        // After several runs the player is bored and prefers to return to the menu.
        var isBored = (State is GameState.GAME_OVER or GameState.TRIAL_GOTOACTIVITY || Shows(control, Icon.Play)) && runsSinceMenu >= RunsBetweenMenus;
        // The player plays the song of an event only once an evening, and then leaves the event's page.
        isBored |= State is GameState.NEW_DESPACITO or GameState.MusicialActPanel && Shows(control, Icon.Play) && seen.Contains(control.Path);
        if (control.Get<FirstChoice>() != null) return isBored ? 0 : 50;
        if (control.Get<BackButton>() != null) return isBored ? 60 : 5 + visit;
        return known.Contains(control.Path) ? 1 : 10;
    }

    // Returns how much a player wants to press a control if this player only wants to reach the next song.
    private static double WishToGoOn(SceneObject control)
    {
        // A player without curiosity ignores these controls: those of the menu, offered videos, and the rewards of a completed level.
        if (State == GameState.MENU || Shows(control, Icon.Video) || control.Get<PassEndWindow>() != null) return 0;
        var isOnHisWay = State is GameState.GAME_OVER or GameState.LEVEL_UNLOCK or GameState.TUTORIAL;
        if (control.Get<BackButton>() != null) return isOnHisWay ? 5 : 60;
        return control.Get<FirstChoice>() != null ? 50 : 0;
    }

    private static bool Shows(SceneObject control, Icon icon) =>
        control.FindAll<Image>().Exists(image => image.SceneObject.Name.Equals($"{icon}", StringComparison.OrdinalIgnoreCase));

    private static int? ReadPrice(SceneObject control)
    {
        int? last = null;
        foreach (var label in control.FindAll<Text>())
            foreach (var word in label.Content.Split(' '))
                if (int.TryParse(word, NumberStyles.AllowThousands, CultureInfo.CurrentCulture, out var price)) last = price;
        return last;
    }

    private bool SaysYes(SceneObject offer, double chance)
    {
        if (!answers.TryGetValue(offer.Path, out var answer)) answers[offer.Path] = answer = random.NextDouble() < chance;
        return answer;
    }

    // Returns whether the player is willing to spend `price` coins. The player saves for the next song, and after that for a skin.
    private static bool CanSpend(int price)
    {
        if (State is GameState.MENU or GameState.LEVEL_UNLOCK or GameState.TRIAL_INFO_POP_UP_ONLEVEL
            && LevelsButtonsController.FocusedLevelName is { } song
            && IsOfEvent(song))
            return false;
        var saved = State == GameState.LEVEL_UNLOCK ? 0 : NextSong()?.Price ?? (State == GameState.HEAD_STORE ? 0 : NextSkin);
        return CoinsController.Instance.Coins - price >= saved;
    }

    // Returns whether an event has this level as its prize. The player does not buy such a level.
    private static bool IsOfEvent(LevelInAppName level) =>
        ActivityController.TaskSwitching && ActivityController.Instance.getDespactioActivity()?.IsActive() == true
            && level == ActivityController.Instance.needUnLockNeme
        || TowerController.Instance.GetTowerOfLevel(level) != TowerName.None
        || DropsWaterGameController.Instance.IsOpenSpecialActivity() && level == DropsWaterGameController.Instance.needUnLockNeme;

    private static (LevelBase Level, int Price)? NextSong()
    {
        (LevelBase Level, int Price)? next = null;
        foreach (var level in LevelsController.INSTANCE.Levels)
        {
            if (!level.CanShowHiddenLevel || LevelUnlockController.Instance.IsUnlocked(level) || level.LevelInAppName == SongOfDay
                || IsOfEvent(level.LevelInAppName))
                continue;
            var price = LevelConfigController.Instance.GetConfig(level.LevelInAppName)?.LevelsPrice ?? 0;
            if (price > 0 && !(next?.Price <= price)) next = (level, price);
        }

        return next;
    }
}
