using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Shows today's progress of the videos for free revives, and the remaining time of the day. The progress restarts every day.
/// </summary>
public sealed class InfiniteResurreProgress : Component
{
    private const string StampKey = "VZ_INFINITERESURRE_CURRENTTIME";
    private const string StampFormat = "yyyy/M/d H:m:s";
    private const float MoveSeconds = 1;

    // The distance of the texts from the left and right edges, in interface units.
    private const float Inset = 10;
    private const float TimeWidth = 230;
    private const float MarkSize = 88;

    private DateTime endedDay;
    private Tween? motion;

    private ProgressBar processImg = null!;
    private Image arrowImg = null!;
    private Text time = null!;
    private Text centext = null!;
    private Text processCentext = null!;

    // Whether the bar still needs its marks for the rewards. Their number is known only after the settings have been loaded.
    private bool needsMarks;

    /// <summary>The position from which the hearts of a complete task fly.</summary>
    public Transform startPos => processCentext.Transform;

    private static InfiniteResurreController Activity => InfiniteResurreController.Instance;

    /// <summary>Starts the countdown to the end of the day.</summary>
    public void InitTimeData()
    {
        if (Preferences.GetString(StampKey, "").Length == 0) SaveDataTime();
        Listen(SecondBeat.Instance.Passed, CountDown);
        CountDown(default);
    }

    public void RefreshProgress()
    {
        processCentext.Content = $"{Activity.PlayedNumber}/{Activity.TaskNumber}";
        motion?.Kill();
        motion = Tween.Value(this, () => processImg.Share, Show, Activity.Progress, MoveSeconds).SetRealTime();
    }

    public void SetCentext()
    {
        centext.Content = Translator.GetString("AD for rewards", ["{0}"], [$"{Activity.TaskNumber}"]);
        if (!needsMarks) return;
        for (var video = 1; video < Activity.TaskNumber; video++)
            processImg.AddMark((float)video / Activity.TaskNumber, Icon.Heart, $"+{Activity.VideoAmount}", MarkSize);
        var end = processImg.AddMark(1, Icon.Infinity, Translator.Plus + Translator.GetCounted("minute1", Activity.EndAmount), MarkSize).Find<Text>()!;
        // This caption is wider than its mark, so it ends where the mark ends.
        end.At(Translator.rightToLeft ? UiKit.BottomLeft : UiKit.BottomRight, 0, end.SceneObject.RectTransform.AnchoredPosition.Y);
        needsMarks = false;
    }

    /// <summary>Gives the player the reward if the task is complete. Otherwise shows the progress of the task.</summary>
    public void ClaimOrRefresh()
    {
        if (!Activity.ClaimEndReward(startPos)) RefreshProgress();
    }

    protected override void OnEnable() => Listen(RewardAnimController.Instance.OnHeartsAnimEnd, RefreshProgress);

    /// <summary>Adds the progress display. If `isOneLine` is true, the display has no explanation and no rewards.</summary>
    internal static InfiniteResurreProgress Add(SceneObject parent, float width, bool isOneLine = false)
    {
        var column = isOneLine ? parent.AddRow(28).SceneObject : parent.AddColumn(20).SceneObject;
        return column.Add<InfiniteResurreProgress>(made =>
        {
            // The large display has an additional row above the bar, with the explanation and the remaining time.
            var head = isOneLine ? column : column.AddNode("Head");
            if (!isOneLine) head.RectTransform.Size = new(width - 2 * Inset, 76);
            made.centext = head.AddLabel("", Style.Small, color: Style.QuietText).Within(width - 2 * Inset - TimeWidth);
            var way = column.AddNode("Way");
            way.RectTransform.Size = new(width, isOneLine ? 96 : 180);
            made.processImg = isOneLine ? way.AddProgress(width - 220).AtStart(28) : way.AddProgress(width - 2 * Inset - 28 - MarkSize / 2).AtStart(Inset + 28, 10);
            if (!isOneLine) made.centext.AtStart(0);
            made.arrowImg = made.processImg.SceneObject.AddIcon(Icon.Heart, 56, Style.Heart).AtShare(0);
            // In the large display, the count moves along the bar with the heart.
            made.processCentext = isOneLine
                ? way.AddLabel("", bold: true).AtEnd(0)
                : made.arrowImg.SceneObject.AddLabel("", Style.Small, bold: true).At(UiKit.Top, 0, 48);
            var clock = isOneLine ? column.AddRow(16).SceneObject : head.AddRow(16).AtEnd(0).SceneObject;
            clock.AddIcon(Icon.Clock, isOneLine ? 44 : 36, Style.QuietText);
            made.time = clock.AddLabel("", isOneLine ? Style.Body : Style.Small, color: Style.QuietText);
            made.centext.SceneObject.IsActive = made.needsMarks = !isOneLine;
        });
    }

    private static void SaveDataTime() => Preferences.SetString(StampKey, Clock.Now.ToString(StampFormat, CultureInfo.InvariantCulture));

    private static bool IsStampOfToday() =>
        !DateTime.TryParseExact(Preferences.GetString(StampKey, ""), StampFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
            || DateTimeUtils.Difference(day) == 0;

    private void Show(float share)
    {
        processImg.Share = share;
        arrowImg.AtShare(share);
    }

    // Uses the clock of this device, because the day ends at the player's local midnight.
    private void CountDown(DateTime _)
    {
        var now = Clock.Now;
        var left = now.Date.AddDays(1).AddSeconds(-1) - now;
        // Restart the progress when the countdown reaches 0, and when the saved date is not today.
        if (!IsStampOfToday() || left < TimeSpan.FromSeconds(1) && endedDay != now.Date)
        {
            if (left < TimeSpan.FromSeconds(1)) endedDay = now.Date;
            StartDay();
        }

        if (left < TimeSpan.Zero) left = TimeSpan.Zero;
        time.Content = $"{left.Hours}:{left.Minutes}:{left.Seconds}";
    }

    private void StartDay()
    {
        SaveDataTime();
        Activity.SetSavedNumber(InfiniteResurreController.CurrentNumberKey, 0);
        Activity.AddTodayRewardNumber(0);
        RefreshProgress();
    }
}
