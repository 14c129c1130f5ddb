namespace Segno.Game;

/// <summary>Writes how long it still is until a moment. All of them count with one beat.</summary>
public sealed class Countdown : Component
{
    private DateTime end;
    private TimeSpan left;

    [Authored] public Text Label = null!;

    /// <summary>The text around the time, if there is one: "{0}" stands for it.</summary>
    [Authored] public string Key = "";

    /// <summary>The moment has come, once for each that is set.</summary>
    public Signal Ended = new();

    /// <summary>On the clock of <see cref="GameUtils.GetServerTime"/>; none before the first is set.</summary>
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

    /// <summary>As in 4:05 or 71:59:30.</summary>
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
