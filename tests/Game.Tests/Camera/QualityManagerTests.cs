namespace Segno.Game.Tests;

public class QualityManagerTests : StageTest
{
    private const string SavedKey = "HeadlesssavedQualitySettingsDataName";

    /// <summary>
    /// The stored quality level can come from another version and be out of range. A press on the button selects the next lower level, and after the
    /// lowest one the highest.
    /// </summary>
    [Theory]
    [InlineData(null, 3, "Graphics: Ultra", 2)]
    [InlineData(7, 3, "Graphics: Ultra", 2)]
    [InlineData(1, 1, "Graphics: Medium", 0)]
    [InlineData(-2, 0, "Graphics: Low", 5)]
    public void AppliesWhatIsStored(int? stored, int level, string text, int next)
    {
        if (stored is { } value) Preferences.SetInt(SavedKey, value);
        Restart();
        QualityManager.Instance.Initialize();
        Assert.Equal((level, (QualityType)level, stored ?? 3), (Quality.Level, QualityManager.Instance.CurrentQuality, Preferences.GetInt(SavedKey)));
        Assert.Equal(1, Preferences.GetInt("HeadlessfirstTimeAdjustingQualityDataName"));

        var told = new List<int>();
        QualitySettingsButton.OnQualityLevelChanged += told.Add;
        var button = World.Add(SceneObject.Rect("Quality"))
            .Add<QualitySettingsButton>(made => (made.ButtonText, made.MaxQualitySettings) = (made.SceneObject.Add<Text>(), 5));
        Host.Step();
        Assert.Equal(text, button.ButtonText.Content);
        button.ButtonClicked();
        Assert.Equal((next, Math.Min(next, 3)), (Preferences.GetInt(SavedKey), Quality.Level));
        Assert.Empty(told);
        button.QualityLevel = 9;
        Assert.Equal([9], told);
    }
}
