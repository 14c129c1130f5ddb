using System.Globalization;

namespace Segno.Game;

/// <summary>Sets how long the device shakes at each tap. Nothing shakes before a first slider has started.</summary>
public sealed class VibrationSlider : Component
{
    private const string LevelKey = "AndroidVibLvl";
    private const float UsualStartLevel = 3;

    private static readonly long[] UsualLevels = [0, 3, 4, 5, 7, 10, 15, 20, 25, 30];

    private long[] vibrationLevels = UsualLevels;

    [Authored] public Text textValue = null!;

    /// <summary>As the device takes it.</summary>
    public static long vibrationTime => Choice.Instance.Duration;

    public static void MakeVibration() => MakeVibration(vibrationTime);

    public static void MakeVibration(long duration)
    {
        if (Choice.Instance.IsReady) AndroidUtilitiesManager.Instance.VibrateDevice(duration);
    }

    /// <summary>Keeps a level and lets the player feel it; one that there is not changes nothing.</summary>
    public void SetLevel(float level)
    {
        if (!Choice.Instance.IsReady || !(level < vibrationLevels.Length)) return;
        Show(level = Math.Max(level, 0));
        MakeVibration();
        Preferences.SetFloat(LevelKey, level);
    }

    protected override void Start()
    {
        var startLevel = ReadParameters();
        // The table may have become shorter.
        var level = (int)Math.Clamp(Preferences.GetFloat(LevelKey, startLevel), 0, vibrationLevels.Length - 1);
        Show(level);
        if (SceneObject.Get<Slider>() is { } slider)
        {
            slider.Max = vibrationLevels.Length - 1;
            slider.Value = level;
        }

        Choice.Instance.IsReady = true;
    }

    private float ReadParameters()
    {
        var startLevel = UsualStartLevel;
        try
        {
            startLevel = float.Parse(GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.StartVibrationLevel, ""), CultureInfo.InvariantCulture);
            vibrationLevels = [.. GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.VibrationLevels, "")
                .Split(';').Select(static piece => long.Parse(piece, CultureInfo.InvariantCulture))];
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            Log.Error("Error when parse config: " + exception.Message);
        }

        return startLevel;
    }

    private void Show(float level)
    {
        Choice.Instance.Duration = vibrationLevels[(int)level];
        textValue.Content = level.ToString(CultureInfo.CurrentCulture);
    }

    // Outlives the settings, which are open only now and then.
    private sealed class Choice : Singleton<Choice>
    {
        public bool IsReady;
        public long Duration;
    }
}
