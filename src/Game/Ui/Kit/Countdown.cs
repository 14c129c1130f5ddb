namespace Segno.Game;

/// <summary>Shows the time that is left until <see cref="End"/>.</summary>
public sealed class Countdown : Component
{
    private DateTime end;
    private TimeSpan left;

    [Authored] public Text Label = null!;

    /// <summary>The key of a text that contains the time in the place of "{0}"; empty to show only the time.</summary>
    [Authored] public string Key = "";

    /// <summary>Raised when no time is left.</summary>
    public Signal Ended = new();

    /// <summary>
    /// The time at which the countdown ends, compared with <see cref="GameUtils.GetServerTime"/>. The default value stops the countdown.
    /// </summary>
    public DateTime End
    {
        get => end;
        set
        {
            end = value;
            left = value == default ? TimeSpan.Zero : TimeSpan.MaxValue;
            if (value != default) Show(GameUtils.GetServerTime());
        }
    }

    /// <summary>Formats a time span as 4:05 or 71:59:30.</summary>
    public static string Format(TimeSpan time) =>
        time.TotalHours < 1 ? $"{time.Minutes}:{time.Seconds:D2}" : $"{(long)time.TotalHours}:{time.Minutes:D2}:{time.Seconds:D2}";

    protected override void OnEnable()
    {
        Listen(SecondBeat.Instance.Passed, Show);
        if (end != default) Show(GameUtils.GetServerTime());
    }

    private void Show(DateTime now)
    {
        if (left <= TimeSpan.Zero) return;
        left = TimeSpan.FromSeconds(Math.Ceiling(Math.Max((end - now).TotalSeconds, 0)));
        var text = Format(left);
        Label.Content = Key.Length == 0 ? text : Translator.GetString(Key, ["{0}"], [text]);
        if (left <= TimeSpan.Zero) Ended.Raise();
    }
}
