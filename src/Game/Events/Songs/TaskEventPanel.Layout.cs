namespace Segno.Game;

// The bar with its rewards above; below it the tasks, or the reward that is to be taken first.
public abstract partial class TaskEventPanel
{
    private const float BarWidth = 800;
    private const int MostLargeTasks = 3;
    private const float SmallTasks = 0.88f;

    private ActivityImageManager art = null!;
    private Image levelView = null!;
    private ProgressBar bar = null!;
    private Text num = null!;
    private SceneObject grid = null!;
    private SceneObject window = null!;
    private Text windowTitle = null!;
    private Text windowAmount = null!;
    private Button take = null!;
    private Action onTake = static () => { };

    protected SceneObject rewardPicture { get; private set; } = null!;
    protected WatchVideoBtn watchVideoBtn { get; private set; } = null!;

    /// <summary>The reward that comes next.</summary>
    protected abstract SceneObject? NextReward { get; }

    /// <summary>Rewards of the tasks.</summary>
    protected virtual Sprite? PiecePicture => art.ActivityImage.DebrisSprite;

    /// <param name="level">The song of the event, whose course the page shows.</param>
    /// <param name="text">The key of what the event is about.</param>
    /// <param name="taskVideo">What the video of a task pays.</param>
    /// <param name="names">For the places in the text.</param>
    protected void Build(LevelInAppName level, string text, WatchVideoRewardType taskVideo, params string[] names)
    {
        art = new(level);
        var body = SceneObject.AddBody();
        // In a wide window the picture and what it is about stand beside the tasks.
        var about = body.AddBody().Aside(-700, -800, 1.4f);
        levelView = about.AddEventView(art.LevelShow(1));
        about.AddLabel(TitleOf(level), Style.Title, bold: true).At(UiKit.Top, 0, -384);
        var story = about.AddParagraph(art.Key(text), 940, Style.Small, color: Style.QuietText).At(UiKit.Top, 0, -516).SceneObject;
        if (story.Get<TextTranslator>() is { } translator)
            (translator.textToReplace, translator.textToInsert) = ([.. names.Select(static (_, place) => $"{{{place}}}")], names);
        var tasks = body.AddBody().Aside(680, 220, 1.15f);
        bar = tasks.AddProgress(BarWidth).At(UiKit.Top, 0, -786);
        AddCounts(bar);
        if (Event is { needMaxCount: > 0 }) AddRewards(bar);
        grid = tasks.AddColumn(14).At(UiKit.Top, 0, -888).SceneObject;
        AddWindow(tasks);
        body.AddIconButton(UiKit.Backward, OnClickBack).At(UiKit.Bottom, 0, 96).SceneObject.Add<BackButton>();
        watchVideoBtn = SceneObject.AddVideo(taskVideo);
    }

    /// <summary>Above the bar.</summary>
    protected virtual void AddCounts(ProgressBar bar)
    {
        var count = bar.SceneObject.AddRow(16).At(UiKit.Top, 0, 126).SceneObject;
        count.AddPicture("piece", 72, 72).Sprite = PiecePicture;
        num = count.AddLabel("", Style.Heading, bold: true);
    }

    protected virtual void ShowCounts(TaskEvent shown) => num.Content = $"{shown.GetCollectedCount()}/{shown.needMaxCount}";

    /// <summary>Marks them on the way.</summary>
    protected abstract void AddRewards(ProgressBar bar);

    /// <summary>A name, or the key of a text.</summary>
    protected virtual string TitleOf(LevelInAppName level) => FindTitle(level);

    protected static string FindTitle(LevelInAppName song) => LevelsController.INSTANCE.Level(song).OrNone()?.Title ?? "";

    protected static string FindName(LineCustomizationNames skin) => LineCustomizationController.Instance?.GetName(skin, true) ?? "";

    protected static string FindPicture(LineCustomizationNames skin) => LineCustomizationController.Instance?.GetLineParams(skin).OrNone()?.ThumbnailPath ?? "";

    protected void ShowProgress(TaskEvent shown, int stage = 1)
    {
        levelView.Sprite = art.LevelShow(stage);
        ShowCounts(shown);
        bar.MoveTo((float)shown.GetCollectedCount() / Math.Max(shown.needMaxCount, 1));
    }

    /// <summary>With a button to play the song below them.</summary>
    protected void ShowTasks<T>(TaskEvent shown, string play, Icon icon) where T : TaskRow, new()
    {
        (window.IsActive, grid.IsActive) = (false, true);
        foreach (var old in grid.Children.ToArray()) old.Destroy();
        ActivityTaskState[] states = [.. shown.tasks.Values.Select(static runner => runner.taskDataBase).OfType<ActivityTaskState>()];
        // Below a fourth one there is still the way back.
        grid.Transform.LocalScale = new(states.Length > MostLargeTasks ? SmallTasks : 1);
        var isMainFree = true;
        foreach (var task in states)
        {
            var isMain = isMainFree && task.currentReceivedState == TaskReceivedState.AgreedButNotReceived;
            isMainFree &= !isMain;
            TaskRow.Make<T>(grid, watchVideoBtn, isMain).RefreshTaskData(task, _ => OnClickBack());
        }

        grid.AddNode("Gap").RectTransform.Size = new(1, 4);
        var button = grid.AddButton(play, OnClickUnLockTemp, icon, main: isMainFree, width: 640);
        if (isMainFree) button.AsFirstChoice();
    }

    /// <summary>Shows what was won in the place of the tasks.</summary>
    /// <param name="text">The title of it.</param>
    /// <param name="picture">None if it is empty.</param>
    /// <param name="amount">Stands below the picture.</param>
    /// <param name="button">Its text.</param>
    /// <param name="clicked">Takes it.</param>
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

    private void AddWindow(SceneObject body)
    {
        window = body.AddColumn(24).At(UiKit.Top, 0, -896).SceneObject;
        windowTitle = window.AddParagraph("", 860, Style.Heading, bold: true);
        var place = window.AddNode("Reward");
        place.RectTransform.Size = new(Card.Inner, 260);
        rewardPicture = RewardSlot.Add(place, 1.5f);
        windowAmount = window.AddParagraph("", 860, bold: true);
        take = window.AddButton("Collect", () => onTake(), main: true, width: 640).AsFirstChoice();
        window.IsActive = false;
    }

    // The next reward beckons when a piece has come.
    private void Pulse()
    {
        if (NextReward.OrNone() is { } reward) Tween.Scale(this, reward.Transform, 1.5f, 0.2f).SetLoops(2, LoopKind.Yoyo).SetRealTime();
    }
}
