/*
 * Reads local parameters through the typed getters of QVXSDKBindings, which fall back to the given
 * default when a value is missing or does not fit.
 */
namespace Segno.Game.Tests;

public class CloudSettingsTests : SettingsTest
{
    [Fact]
    public void LocalParametersAnswerByTheirKeyAndBadOnesKeepTheDefault()
    {
        Configure("Number", "-4", "Share", "0.5", "Endless", "1e999", "On", "1", "Off", "false", "Text", "a b");
        // The share "0.5" is no whole number and gives 7. As a double it is read, but "1e999" is
        // beyond the range and gives 2. For a switch, "1" is true and "a b" leaves the default.
        Assert.Equal((-4, 7, 7), (QVXSDKBindings.getCloudIntValue("", "Number", 7),
            QVXSDKBindings.getCloudIntValue("", "Share", 7), QVXSDKBindings.getCloudIntValue("", "None", 7)));
        Assert.Equal((0.5, 2), (QVXSDKBindings.getCloudDoubleValue("", "Share", 2), QVXSDKBindings.getCloudDoubleValue("", "Endless", 2)));
        Assert.Equal((true, false, true), (QVXSDKBindings.getCloudBooleanValue("", "On", false),
            QVXSDKBindings.getCloudBooleanValue("", "Off", true), QVXSDKBindings.getCloudBooleanValue("", "Text", true)));
        Assert.Equal(("a b", "usual"), (QVXSDKBindings.getCloudStringValue("", "Text", "usual"), QVXSDKBindings.getCloudStringValue("", "None", "usual")));
    }
}
