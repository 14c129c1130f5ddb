/*
 * Checks how one setting string is split into the screens where a level's music link is active and
 * the account it leads to. A row stores the string, builds the levels and adds them to the world,
 * and only then runs Inits and three steps of the host. The parsed data is read back from the
 * controller for the Piano level.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class RemoteSocialButtonsTests : SettingsTest
{
    [Theory]
    [InlineData("MENU:", "MENU", "")]
    [InlineData("menu.level_pick; someone", "MENU LEVEL_PICK", "someone")]
    [InlineData("MENU:someone:us.gb", "", "someone")]
    [InlineData("MENU:someone:us:more", "MENU", "someone")]
    [InlineData("nonsense,MENU:someone:de", "LAUNCH MENU", "someone")]
    [InlineData("MENU", null, null)]
    public void SettingsSayWhereALevelLeadsToItsMusic(string setting, string? screens, string? account)
    {
        Configure("VZ_PIANO_SPOTIFY", setting);
        var root = new SceneObject("Main");
        RunObjects.BuildLevels(root, LevelInAppName.Piano);
        World.Add(root);
        var buttons = RemoteSocialButtonsController.Instance;
        buttons.Inits();
        Host.Step(3);
        var service = buttons.GetSocialTypeData(LevelInAppName.Piano, RemoteSocialButtonsController.RemoteSocialType.SPOTIFY);
        // For "MENU" alone the controller returns no data, so both expected values are null and
        // HasParamsFor must be false.
        Assert.Equal(account, service?.socialUserID);
        // The names are joined in the fixed order LAUNCH, MENU, LEVEL_PICK, so
        // "nonsense,MENU:someone:de", where the unknown name ends up as LAUNCH, gives "LAUNCH
        // MENU".
        Assert.Equal(screens, service is null ? null : string.Join(' ', new[] { LAUNCH, MENU, LEVEL_PICK }.Where(service.IsActive)));
        Assert.Equal(account is not null, buttons.HasParamsFor(LevelInAppName.Piano));
    }
}
