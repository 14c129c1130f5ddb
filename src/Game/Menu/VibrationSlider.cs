using System.Globalization;

namespace Segno.Game;

/// <summary>Sets the vibration time of each tap. Nothing vibrates before the first slider has started.</summary>
public sealed class VibrationSlider : Component
{
    private const string LevelKey = "AndroidVibLvl";
    private const float DefaultStartLevel = 3;

    private static readonly long[] DefaultLevels = [0, 3, 4, 5, 7, 10, 15, 20, 25, 30];

    private long[] vibrationLevels = DefaultLevels;

    [Authored] public Text textValue = null!;

    /// <summary>Duration of a vibration, in the unit of the device.</summary>
    public static long vibrationTime => Choice.Instance.Duration;

    public static void MakeVibration() => MakeVibration(vibrationTime);

    public static void MakeVibration(long duration)
    {
        if (Choice.Instance.IsReady) AndroidUtilitiesManager.Instance.VibrateDevice(duration);
    }

    /// <summary>Stores the vibration level and vibrates once as a sample. Ignores levels above the highest.</summary>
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
        // Limit the stored level, because an earlier version may have had more levels.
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
        var startLevel = DefaultStartLevel;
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

    // Stored outside of the component, because the settings page is destroyed when it closes.
    private sealed class Choice : Singleton<Choice>
    {
        public bool IsReady;
        public long Duration;
    }
}
