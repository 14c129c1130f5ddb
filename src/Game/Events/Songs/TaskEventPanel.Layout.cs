namespace Segno.Game;

// Builds the page: the progress bar with its rewards, and below the bar the tasks or a reward.
public abstract partial class TaskEventPanel
{
    private const float BarWidth = 660;
    private const float BarTop = 828;

    // The distance from the middle of the sheet to the middle of the bar. The bar is shifted towards its start, because a reward reaches beyond its
    // end.
    private const float BarShift = 36;
    private const float ViewWidth = 1080;
    private static readonly Color UprightLight = new(0.7f, 0.7f, 0.7f);
    private static readonly Color WideLight = new(0.36f, 0.36f, 0.36f);
    private const int TitleSize = 88;
    private const float ModelSize = 440;
    private const float ModelPlace = 244;

    /// <summary>The size of the discs that show the rewards of an event with stages.</summary>
    protected const float PrizeDisc = 104;

    // The width of the sheet behind the bar, of the tasks and of the button. `RewardsRoom` is the distance from the upper edge of the sheet to the bar.
    private const float RewardsWidth = 940;
    private const float RewardsRoom = 150;
    private const float TaskGap = 24;

    // The height in units of the place for a reward. The largest reward is a skin.
    private const float PrizeHeight = 344;

    // The height of the empty row between the last task and the button that leads to the song.
    private const float PlayGap = 16;

    // The factor by which the image of the course is larger than its frame, which cuts off the round corners of the image.
    private const float ViewGrowth = 1.08f;

    // The distance of the text and of the tasks from the middle of a wide window, in units.
    private const float WidePlace = 760;
    private const int MaxLargeTasks = 3;
    private const float SmallTasks = 0.88f;

    private ActivityImageManager art = null!;
    private Image levelView = null!;
    private ProgressBar bar = null!;
    private SceneObject grid = null!;
    private SceneObject window = null!;
    private Text windowTitle = null!;
    private Text windowAmount = null!;
    private Button take = null!;
    private Action onTake = static () => { };

    protected SceneObject rewardPicture { get; private set; } = null!;

    /// <summary>Shows the number of collected pieces. Created by the default `AddCounts`.</summary>
    protected Text countText { get; private set; } = null!;

    protected WatchVideoBtn watchVideoBtn { get; private set; } = null!;

    /// <summary>The object that shows the next reward.</summary>
    protected abstract SceneObject? NextReward { get; }

    /// <summary>The height in units of the sheet behind the bar.</summary>
    protected virtual float RewardsHeight => 276;

    /// <summary>The image of the pieces that tasks give.</summary>
    protected virtual Sprite? PiecePicture => art.ActivityImage.DebrisSprite;

    /// <param name="level">The level with the song of the event.</param>
    /// <param name="text">The key of the text that explains the event.</param>
    /// <param name="taskVideo">The reward type of the video that a task can ask for.</param>
    /// <param name="names">The names and numbers that replace {0}, {1} and so on in the text.</param>
    protected void Build(LevelInAppName level, string text, WatchVideoRewardType taskVideo, params string[] names)
    {
        art = new(level);
        var body = SceneObject.AddBody();
        levelView = AddView(body, art.LevelShow(1));
        // In a wide window, the text stands beside the tasks instead of above them.
        var about = body.AddBody().Aside(-WidePlace, -880, 1.55f);
        AddModel(about, level);
        about.AddLabel(TitleOf(level), TitleSize, bold: true).At(UiKit.Top, 0, -430);
        var story = about.AddParagraph(art.Key(text), 940, Style.Small, color: Style.QuietText).At(UiKit.Top, 0, -556).SceneObject;
        if (story.Get<TextTranslator>() is { } translator)
            (translator.textToReplace, translator.textToInsert) = ([.. names.Select(static (_, place) => $"{{{place}}}")], names);
        var tasks = body.AddBody().Aside(WidePlace, 352, 1.4f);
        var dark = Color.Lerp(Palette.Current.Card, Palette.Current.Ground, 0.6f);
        tasks.AddSheet("Rewards", RewardsWidth, RewardsHeight, dark).At(UiKit.Top, 0, RewardsRoom - BarTop);
        bar = tasks.AddProgress(BarWidth).At(UiKit.Top, Translator.rightToLeft ? BarShift : -BarShift, -BarTop);
        AddCounts(bar);
        if (Event is { needMaxCount: > 0 }) AddRewards(bar);
        grid = tasks.AddColumn(TaskGap).At(UiKit.Top, 0, -BarTop - RewardsHeight + RewardsRoom - TaskGap).SceneObject;
        body.AddIconButton(UiKit.Backward, OnClickBack).At(UiKit.Bottom, 0, 80).SceneObject.Aside(WidePlace).Add<BackButton>();
        watchVideoBtn = SceneObject.AddVideo(taskVideo);
        AddWindow();
    }

    // Adds the image of the course, as wide as the window. In a wide window the image is darker, because the tasks lie over it.
    private static Image AddView(SceneObject body, Sprite? picture)
    {
        var view = body.AddEventView(picture, ViewWidth, 0);
        view.Transform.LocalScale = new(ViewGrowth);
        var window = view.SceneObject.Parent!;
        window.FollowWindow(width =>
        {
            window.Transform.LocalScale = new(width / ViewWidth);
            view.Color = WindowShape.HasTwoColumns(width) ? WideLight : UprightLight;
        });
        return view;
    }

    // Adds the model of the song in front of the image of its course.
    private static void AddModel(SceneObject about, LevelInAppName song)
    {
        if (LevelsController.INSTANCE.Level(song).OrNull() is not { } level) return;
        // Darken the image of the course behind the model, so that the model stands out.
        about.AddPicture("glow", 1000, 800, Style.Ink.WithAlpha(0.9f)).At(UiKit.Top, 0, 400 - ModelPlace);
        var stage = about.AddNode("Model");
        stage.RectTransform.Place(UiKit.Top, new(0, ModelSize / 2 - ModelPlace), new(ModelSize));
        stage.ShowModel(level, "LuckyBoxPrefabs/Levels");
    }

    /// <summary>Adds the number of pieces above the progress bar.</summary>
    protected virtual void AddCounts(ProgressBar bar)
    {
        var count = bar.SceneObject.AddRow(16).At(UiKit.Top, 0, 108).SceneObject;
        count.AddPicture("piece", 72, 72).Sprite = PiecePicture;
        countText = count.AddLabel("", Style.Heading, bold: true);
    }

    protected virtual void ShowCounts(TaskEvent shown) => countText.Content = $"{shown.GetCollectedCount()}/{shown.needMaxCount}";

    protected abstract void AddRewards(ProgressBar bar);

    /// <summary>Returns the title of the page: a name or the key of a text.</summary>
    protected virtual string TitleOf(LevelInAppName level) => FindTitle(level);

    protected static string FindTitle(LevelInAppName song) => LevelsController.INSTANCE.Level(song).OrNull()?.Title ?? "";

    protected static string FindName(LineCustomizationNames skin) => LineCustomizationController.Instance?.GetName(skin, true) ?? "";

    protected static string FindPicture(LineCustomizationNames skin) => LineCustomizationController.Instance?.GetLineParams(skin).OrNull()?.ThumbnailPath ?? "";

    protected void ShowProgress(TaskEvent shown, int stage = 1)
    {
        levelView.Sprite = art.LevelShow(stage);
        ShowCounts(shown);
        bar.MoveTo((float)shown.GetCollectedCount() / Math.Max(shown.needMaxCount, 1));
    }

    /// <summary>Shows the tasks, and below them a button that leads to the song.</summary>
    protected void ShowTasks<T>(TaskEvent shown, string play, Icon icon) where T : TaskRow, new()
    {
        (window.IsActive, grid.IsActive) = (false, true);
        foreach (var old in grid.Children.ToArray()) old.Destroy();
        ActivityTaskState[] states = [.. shown.tasks.Values.Select(static runner => runner.taskDataBase).OfType<ActivityTaskState>()];
        // With more than three tasks, the rows shrink to leave room for the back button.
        var scale = states.Length > MaxLargeTasks ? SmallTasks : 1;
        grid.Transform.LocalScale = new(scale);
        var isMainFree = true;
        foreach (var task in states)
        {
            var isMain = isMainFree && task.currentReceivedState == TaskReceivedState.AgreedButNotReceived;
            isMainFree &= !isMain;
            TaskRow.Make<T>(grid, RewardsWidth / scale, watchVideoBtn, isMain).RefreshTaskData(task, _ => OnClickBack());
        }

        grid.AddNode("Gap").RectTransform.Size = new(1, PlayGap);
        var button = grid.AddButton(play, OnClickUnLockTemp, icon, main: isMainFree, width: RewardsWidth / scale);
        if (isMainFree) button.AsFirstChoice();
    }

    /// <summary>Shows a reward instead of the tasks.</summary>
    /// <param name="text">The key of the title.</param>
    /// <param name="picture">The path of the image; empty for none.</param>
    /// <param name="amount">The text below the image.</param>
    /// <param name="button">The key of the button's text.</param>
    /// <param name="clicked">Called when the player presses the button.</param>
    protected void ShowWindow(string text, string picture, string amount, string button, Action clicked)
    {
        window.IsActive = true;
        grid.IsActive = false;
        rewardPicture.IsActive = picture.Length > 0;
        windowTitle.Content = Translator.GetValidatedString(art.Key(text));
        windowAmount.Content = amount;
        if (picture.Length > 0) RewardSlot.Load(rewardPicture, picture);
        take.SceneObject.Find<TextTranslator>()?.SetKey(button);
        onTake = clicked;
    }

    /// <summary>Shows the model of a song beside the image of the reward.</summary>
    protected void ShowSongPrize(LevelInAppName song)
    {
        const float distance = 112, size = 240;
        var space = rewardPicture.Parent!;
        if (space.Child("Song") != null) return;
        var stage = space.AddNode("Song");
        (stage.RectTransform.Size, stage.RectTransform.AnchoredPosition) = (new(size), new(-distance, 0));
        if (stage.ShowModel(LevelsController.INSTANCE.Level(song), "LuckyBoxPrefabs/Levels") != null)
            rewardPicture.RectTransform.AnchoredPosition = new(distance, 0);
    }

    private void AddWindow()
    {
        var card = Card.Over(SceneObject, "Prize", "");
        window = card.Layer;
        windowTitle = card.Heading!;
        rewardPicture = RewardSlot.Add(card.AddSubject(PrizeHeight), 1.5f);
        windowAmount = card.AddText("", Style.Heading, Style.Text);
        take = card.AddMain("Collect", () => onTake());
        // The back key leaves the page. A prize that was not taken is offered again.
        window.Add<BackButtonNewEnable>(key => key.backEvent += OnClickBack);
        window.IsActive = false;
    }

    // Briefly enlarges the next reward when the player takes the pieces that a finished task gives.
    private void Pulse()
    {
        if (NextReward.OrNull() is { } reward) Tween.Scale(this, reward.Transform, 1.5f, 0.2f).SetLoops(2, LoopKind.Yoyo).SetRealTime();
    }
}
