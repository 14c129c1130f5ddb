using System.Globalization;

namespace Segno.Game;

/// <summary>Shows how the line is kept in time with what is heard; the way to move it by hand shows only while that is not automatic.</summary>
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
        enabledInfo.Content = Translator.GetString(isAutomatic ? "AUTO ADJUSTMENT: ON" : "AUTO ADJUSTMENT: OFF");
        Translator.ValidateText(enabledInfo);
        // Steps forth and back may leave a hair below nothing, which would read as "-0.00".
        offsetInfo.Content = (MathF.Round(offset, 2) + 0f).ToString("F2", CultureInfo.CurrentCulture);
    }
}
