namespace Segno.Game;

/// <summary>Shows the remaining time of the drops event's current stage in hours and minutes.</summary>
public sealed class DropWaterTime : Component
{
    [Authored] public Text DataTime = null!;

    /// <summary>Formats minutes as hours and minutes: 61 becomes "1:01".</summary>
    internal static string Format(double minutes) => $"{(int)minutes / 60}:{(int)minutes % 60:D2}";

    protected override void OnEnable()
    {
        Listen(DropsWaterGameController.OnDropWaterDateTimeChanage, OnCountdownChanged);
        OnCountdownChanged(DropsWaterGameController.Instance.TotalMinutes);
    }

    private void OnCountdownChanged(double minutes)
    {
        if (minutes >= 0) DataTime.Content = Format(minutes);
    }
}
