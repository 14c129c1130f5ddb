namespace Segno.Game;

/// <summary>Shows how long the player may still wear a lent skin. Hides its own object when this time is over.</summary>
public sealed class LineUnlockTimer : Component
{
    private LineCustomizationSettings? skin;
    private int shownSeconds = -1;
    private bool canCount;

    public Signal endOfTimeEvent = new();

    [Authored] public Text timeText = null!;

    /// <summary>The object that is hidden while the remaining time is visible.</summary>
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

    // Checks for the end of the time here. In `StartCounting`, a listener that restarts the timer could cause an endless recursion.
    protected override void Update()
    {
        if (!canCount) return;
        var left = skin.OrNull()?.UnlockedTemporairlyTimeLeft ?? default;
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
