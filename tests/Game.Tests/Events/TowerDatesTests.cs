/*
 * Checks how the setting with the towers' opening times decides whether a tower is open.
 */
namespace Segno.Game.Tests;

public class TowerDatesTests : SettingsTest
{
    /// <summary>
    /// Each tower takes three fields: name, begin and end. Several towers can follow one another. A
    /// begin not yet reached, an unreadable date or a missing end keeps the tower closed.
    /// </summary>
    [Theory]
    [InlineData("Samurai|2026-01-01 00:00:00|2026-02-01 00:00:00", true)]
    [InlineData("VGame|2026-01-01 00:00:00|2026-02-01 00:00:00|Samurai|{begin}|{end}", true)]
    [InlineData("Samurai|2026-01-05 13:00:00|2026-02-01 00:00:00", false)]
    [InlineData("Samurai|yesterday|2026-02-01 00:00:00", false)]
    [InlineData("Samurai|2026-01-01 00:00:00", false)]
    public void TheSettingsSayWhenItIsOpen(string setting, bool isOpen)
    {
        Configure("TOWER_TIME_BEGIN_END", setting);
        var root = new SceneObject("Main");
        RunObjects.BuildLevels(root, LevelInAppName.Samurai);
        World.Add(root);
        ActivityController.Instance.AddPlateNumber(ActivityController.GamePlateNumber);
        Assert.Equal(isOpen, TowerController.Instance.IsTowerOpen(TowerName.Samurai));
    }
}
