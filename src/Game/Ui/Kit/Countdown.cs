namespace Segno.Game;

/// <summary>Shows the time left until <see cref="End"/>. All countdowns count at the same moment of each second.</summary>
public sealed class Countdown : Component
{
    private DateTime end;
    private TimeSpan left;

    [Authored] public Text Label = null!;

    /// <summary>The key of the text around the time, in which "{0}" stands for the time; empty for the time alone.</summary>
    [Authored] public string Key = "";

    /// <summary>Raised when the countdown reaches 0, at most once for each end that is set.</summary>
    public Signal Ended = new();

    /// <summary>The end, in the time of <see cref="GameUtils.GetServerTime"/>. With the default value there is no end.</summary>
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
