namespace Segno.Game;

/// <summary>Counts down how long a lent skin may still be worn; it is on only while it counts.</summary>
public sealed class LineUnlockTimer : Component
{
    private LineCustomizationSettings? skin;
    private int shownSeconds = -1;
    private bool canCount;

    public Signal endOfTimeEvent = new();

    [Authored] public Text timeText = null!;

    /// <summary>Makes room for the time.</summary>
    [Authored] public SceneObject? objectToDisable;

    public void Refresh(LineCustomizationSettings lineParam)
    {
        if (lineParam.IsUnlockedTemporairly) StartCounting(lineParam);
        else StopCounting();
    }

    public void StartCounting(LineCustomizationSettings lineParam)
    {
        skin = lineParam;
        Switch(true);
    }

    public void StopCounting() => Switch(false);

    internal static string Format(TimeSpan time) =>
        time.Hours < 1 ? $"{time.Minutes:D2}:{time.Seconds:D2}" : $"{time.Hours:D2}:{time.Minutes:D2}:{time.Seconds:D2}";

    // Never at the start: who hears of an end may start again.
    protected override void Update()
    {
        if (!canCount) return;
        var left = skin.OrNone()?.UnlockedTemporairlyTimeLeft ?? default;
        if (left.TotalSeconds <= 0.01)
        {
            StopCounting();
            endOfTimeEvent.Raise();
        }
        else if ((int)left.TotalSeconds != shownSeconds)
        {
            shownSeconds = (int)left.TotalSeconds;
            timeText.Content = Format(left);
        }
    }

    private void Switch(bool counts)
    {
        canCount = counts;
        SceneObject.IsActive = counts;
        if (objectToDisable != null) objectToDisable.IsActive = !counts;
    }
}
