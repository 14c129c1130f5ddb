/*
 * Checks how long the device shakes for a vibration level and which level is stored. The vibrator
 * is replaced by a list that records the durations, and the slider is then built, tapped and moved
 * to a new level.
 */
namespace Segno.Game.Tests;

public class VibrationSliderTests : SettingsTest
{
    private readonly List<long> felt = [];

    [Theory]
    [InlineData(null, null, null, 5, 9, 30)]
    [InlineData("0;10;20", "1", null, 10, 2, 20)]
    [InlineData("0;ten;20", "2", null, 4, 0, 0)]
    [InlineData("0;10;20", "1", 8.5f, 20, 3, null)]
    [InlineData("0;10;20", "-1", null, 0, -4, 0)]
    public void TapsShakeAsLongAsTheLevelSays(string? levels, string? start, float? stored, long first, float next, int? sample)
    {
        // The second of "0;10;20" with start level 1 is 10, so the first tap must last 10. A
        // stored level of 8.5 lies beyond the list and gives the last entry, 20.
        Configure(levels is null ? [] : ["VZ_VibrationLevels", levels, "VZ_StartVibrationLevel", start!]);
        if (stored is { } level) Preferences.SetFloat("AndroidVibLvl", level);
        AndroidUtilitiesManager.Instance.Vibrator = felt.Add;
        VibrationSlider.MakeVibration();
        var slider = World.Add(SceneObject.Rect("Vibration")).Add<VibrationSlider>(made =>
        {
            made.textValue = made.SceneObject.Add<Text>();
            made.SceneObject.Add<Slider>().ValueChanged += made.SetLevel;
        });
        Host.Step();
        // Neither a call without a slider nor building the slider may cause a shake.
        Assert.Empty(felt);

        VibrationSlider.MakeVibration();
        slider.SetLevel(next);
        Assert.Equal(sample is { } duration ? [first, duration] : [first], felt);
        // Level 3 of three levels (0 to 2) is refused and the stored value stays, while -4 is
        // stored as 0.
        Assert.Equal(sample is null ? stored : Math.Max(next, 0), Preferences.GetFloat("AndroidVibLvl"));
    }
}
