using System.Globalization;

namespace Segno.Game;

/// <summary>Shows how the line is synchronised with the sound. The manual controls are visible only while the adjustment is not automatic.</summary>
public sealed partial class SynchroAdjustmentPanel : Component
{
    [Authored] public Text enabledInfo = null!;
    [Authored] public Text offsetInfo = null!;
    [Authored] public SceneObject[] customOffsetSettings = [];

    protected override void Start()
    {
        Listen(AudioCalibration.refreshSynchroAjustUI, Refresh);
        Refresh();
    }

    private void Refresh()
    {
        var (isAutomatic, offset) = AudioCalibration.Instance is { } calibration ? (calibration.AutoAdjustment, calibration.CustomOffset) : (true, 0);
        foreach (var part in customOffsetSettings) part.IsActive = !isAutomatic;
        ShowDemo();
        enabledInfo.Content = Translator.GetString(isAutomatic ? "AUTO ADJUSTMENT: ON" : "AUTO ADJUSTMENT: OFF");
        Translator.ValidateText(enabledInfo);
        // Add 0, because a value that is rounded to negative zero would be shown as "-0.00".
        offsetInfo.Content = (MathF.Round(offset, 2) + 0f).ToString("F2", CultureInfo.CurrentCulture);
    }
}
