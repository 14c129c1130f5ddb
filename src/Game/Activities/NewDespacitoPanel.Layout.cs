/*
 * Builds the page once in Make and later fills it with the current state of the event. The task
 * list and the reward window stand at the same place, so ShowTasks and ShowWindow each switch one
 * on and the other off. ShowReward and ShowEnd both go through ShowWindow, and ShowEnd then
 * changes the button for leaving. The methods that show something rely on the fields that Make,
 * AddWay and AddWindow have set.
 */
using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

// The bar with its rewards above; below it the tasks, or the reward that is to be taken first.
public sealed partial class NewDespacitoPanel
{
    private const float BarWidth = 800;

    private ProgressBar bar = null!;
    /// <summary>
    /// Holds the mark of stage 1 at index 0. It stays empty without an event or with a needMaxCount
    /// that is not positive.
    /// </summary>
    private SceneObject[] rewards = [];
    private Text num = null!;
    private Image levelView = null!;
    private SceneObject grid = null!;
    private SceneObject window = null!;
    private SceneObject rewardPicture = null!;
    private Text windowTitle = null!;
    private Text windowAmount = null!;
    private Button take = null!;
    /// <summary>
    /// Handed to each task row, which starts it for the video tasks.
    /// </summary>
    private WatchVideoBtn watchVideoBtn = null!;
    /// <summary>
    /// Used by OnClickUnLockTemp for a song that is not free to play.
    /// </summary>
    private WatchVideoBtn watchVideoBtnFinishLevel = null!;

    [Template("Panel/NewDespacitoPanel")]
    private static SceneObject Make()
    {
        // The page wears the colours of its song, whose world lies behind it.
        if (!isOnEndPanelEnter) MainPanel.Instance?.ShowLevel(Activities.needUnLockNeme, true);
        var panel = UiKit.MakePanel<NewDespacitoPanel>("NewDespacitoPanel", GameState.NEW_DESPACITO);
        var body = panel.SceneObject.AddBody();
        // Begins with the picture of stage 1, until ShowProgress puts in that of the current
        // stage.
        panel.levelView = body.AddEventView(Activities.Art.LevelShow(1));
        var title = LevelsController.INSTANCE?.Level(Activities.needUnLockNeme).OrNone()?.Title ?? "";
        body.AddLabel(title, Style.Title, bold: true).At(UiKit.Top, 0, -330);
        body.AddParagraph(Activities.Art.Key("songpieces"), 940, Style.Small, color: Style.QuietText).At(UiKit.Top, 0, -460);
        panel.AddWay(body);
        panel.grid = body.AddColumn(20).At(UiKit.Top, 0, -800).SceneObject;
        panel.AddWindow(body);
        body.AddIconButton(Translator.rightToLeft ? Icon.Next : Icon.Back, panel.OnClickBack).At(UiKit.Bottom, 0, 120).SceneObject.Add<BackButton>();
        panel.watchVideoBtn = panel.SceneObject.AddVideo(WatchVideoRewardType.ACTIVITY);
        panel.watchVideoBtnFinishLevel = panel.SceneObject.AddVideo(WatchVideoRewardType.ACTIVITYTEMPUNLOCK);
        return panel.SceneObject;
    }

    private void AddWay(SceneObject body)
    {
        var count = body.AddRow(16).At(UiKit.Top, 0, -570).SceneObject;
        count.AddPicture("piece", 72, 72).Sprite = Activities.Art.ActivityImage.DebrisSprite;
        num = count.AddLabel("", Style.Heading, bold: true);
        bar = body.AddProgress(BarWidth).At(UiKit.Top, 0, -680);
        // Stops without an event, and before a needMaxCount of zero could be a divisor below. The
        // number and the bar are made above this line because ShowProgress uses them in either
        // case.
        if (SongEvent is not { needMaxCount: > 0 } songEvent) return;
        rewards = [.. Enumerable.Range(1, 3).Select(stage =>
        {
            // What amount means depends on the reward: a skin for LINE_SKIN, a level for
            // NEW_LEVEL, and otherwise a quantity. The casts here and in ShowReward rely on this.
            var reward = songEvent.RewardOf(stage, out var amount);
            var icon = reward switch { Reward.LINE_SKIN => Icon.Brush, Reward.NEW_LEVEL => Icon.Music, _ => Icon.Coin };
            var caption = reward switch
            {
                Reward.LINE_SKIN => LineCustomizationController.Instance?.GetName((LineCustomizationNames)amount, true) ?? "",
                Reward.NEW_LEVEL => "",
                _ => $"{amount}",
            };
            // The mark sits at the stage's share of the whole, and the cast keeps the fraction. A
            // stage that ends at 10 of 40 pieces gets its mark at 0.25.
            return bar.AddMark((float)DespacitoActivityController.EndOf(stage) / songEvent.needMaxCount, icon, caption);
        })];
    }

    private void AddWindow(SceneObject body)
    {
        var column = body.AddColumn(40).At(UiKit.Top, 0, -800);
        window = column.SceneObject;
        windowTitle = window.AddParagraph("", 860, Style.Heading, bold: true);
        var place = window.AddNode("Reward");
        place.RectTransform.Size = new(Card.Inner, 340);
        rewardPicture = RewardSlot.Add(place, 2);
        windowAmount = window.AddLabel("", Style.Heading, bold: true);
        // Pays the waiting stage when pressed, until ShowEnd exchanges the handler.
        take = window.AddButton("Collect", CloseAnima, main: true, width: 640).AsFirstChoice();
        window.IsActive = false;
    }

    private void ShowProgress(DespacitoActivityController songEvent)
    {
        num.Content = $"{songEvent.GetCollectedCount()}/{songEvent.needMaxCount}";
        levelView.Sprite = Activities.Art.LevelShow(Activities.GetDespcitoStage());
        // The lower limit of 1 prevents a division by zero. With 10 of 40 pieces the bar moves to
        // 0.25, level with a mark for 10.
        bar.MoveTo((float)songEvent.GetCollectedCount() / Math.Max(songEvent.needMaxCount, 1));
    }

    private void ShowTasks(DespacitoActivityController songEvent)
    {
        (window.IsActive, grid.IsActive) = (false, true);
        // Walks over a copy, because destroying a child can change the list of children. The gap
        // and the play button are children too, so they are removed and added again below.
        foreach (var old in grid.Children.ToArray()) old.Destroy();
        var isMainFree = true;
        // OfType passes over runners whose data is null or of another type.
        foreach (var task in songEvent.tasks.Values.Select(static runner => runner.taskDataBase).OfType<ActivityTaskState>())
        {
            // Only the first claimable task is emphasized. For an open, a claimable and another
            // claimable task, isMain is false, true, false. If no task is claimable, isMainFree
            // stays true and the play button below takes the emphasis.
            var isMain = isMainFree && task.currentReceivedState == TaskReceivedState.AgreedButNotReceived;
            isMainFree &= !isMain;
            // The row calls this callback only when the event is finished; the type is ignored and
            // the page closes.
            NewDespacitoItem.Make(grid, watchVideoBtn, isMain).RefreshTaskData(task, _ => OnClickBack());
        }

        grid.AddNode("Gap").RectTransform.Size = new(1, 4);
        // The song that its event gives away is played without a video.
        var isFree = Activities.needUnLockNeme == LevelInAppName.Despacito;
        var play = grid.AddButton(isFree ? "Enter" : "Trial", OnClickUnLockTemp, isFree ? Icon.Play : Icon.Video, main: isMainFree, width: 640);
        if (isMainFree) play.AsFirstChoice();
    }

    private void ShowReward(DespacitoActivityController songEvent, int stage)
    {
        var reward = songEvent.RewardOf(stage, out var amount);
        // A skin is shown by its picture alone, a level by its title, and other rewards by their
        // amount. A skin or level that is not found leaves an empty text rather than failing.
        var (picture, text) = reward switch
        {
            Reward.LINE_SKIN => (LineCustomizationController.Instance?.GetLineParams((LineCustomizationNames)amount).OrNone()?.ThumbnailPath ?? "", ""),
            Reward.NEW_LEVEL => (Rewards.PictureOf(reward), LevelsController.INSTANCE.Level((LevelInAppName)amount).OrNone()?.Title ?? ""),
            _ => (Rewards.PictureOf(reward), $"{amount}"),
        };
        ShowWindow("songreward", picture, text);
    }

    private void ShowEnd()
    {
        ShowWindow("songend", "", "");
        rewardPicture.IsActive = false;
        take.SceneObject.Find<Text>()!.Content = Translator.GetString("OK");
        // The same button now leaves the event. CloseAnima has to be removed, or a press would run
        // both handlers.
        take.Clicked -= CloseAnima;
        take.Clicked += CloseThis;
    }

    private void ShowWindow(string text, string picture, string amount)
    {
        (window.IsActive, grid.IsActive) = (true, false);
        windowTitle.Content = Translator.GetValidatedString(Activities.Art.Key(text));
        windowAmount.Content = amount;
        RewardSlot.Load(rewardPicture, picture);
    }

    // The next reward beckons when a piece has come.
    private void Pulse()
    {
        // The stage counts from 1 and the array from 0, so stage 2 picks index 1, the reward still
        // ahead. An index outside the array, as with no marks at all, gives null and no animation.
        if (rewards.ElementAtOrDefault(Activities.GetDespcitoStage() - 1).OrNone() is { } reward)
            Tween.Scale(this, reward.Transform, 1.5f, 0.2f).SetLoops(2, LoopKind.Yoyo).SetRealTime();
    }
}
