/*
 * Each test prepares settings, pages or stored values, runs the real component or panel, and then
 * reads the result from the preferences, the player's data or the scene. `Configure` comes before
 * the parts that depend on the settings are created. The tests for consent and messages compare
 * stored numbers before and after an action of the player.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the consent dialog, messages and other small online services.</summary>
public class OnlineServicesTests : SettingsTest
{
    /// <summary>
    /// A stored 0 stands for a player without an answer, and the first start then writes 1 to both
    /// values. An answer of 2 stays, and `GDPRStayInformed` is not written.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(2, 2, 0)]
    public void TheFirstStartRecordsConsentAndLaterOnesLeaveTheAnswer(int stored, int consent, int informed)
    {
        if (stored != 0) Preferences.SetInt("UserConsent", stored);
        Configure();
        Assert.Equal((consent, informed), (Preferences.GetInt("UserConsent"), Preferences.GetInt("GDPRStayInformed")));
    }

    [Theory]
    [InlineData("\"is_request_in_eea_or_unknown\":true", true)]
    [InlineData("\"is_request_in_eea_or_unknown\": false", false)]
    public void WhereTheRulesHoldThePlayerCanWithdraw(string region, bool isShown)
    {
        Pages["region"] = region;
        Configure("consentRegionUrl", "~region");
        var row = World.Create("Panel/SettingsPannel", World.Add(MakeCanvas()))!.Find<DataManagementButton>(includeInactive: true)!;
        Host.Step();
        // A hidden row must also be ignored by the layout, or it would leave a gap in the panel.
        Assert.Equal((isShown, !isShown), (row.content.IsActive, row.SceneObject.Get<LayoutElement>()!.IsIgnored));

        World.Create("Panel/DataManagementPanel", World.Add(MakeCanvas()))!.Find<DataManagementPopupButton>()!.Clicked();
        // The click alone withdraws nothing. Only the yes in the message box changes the value to
        // -1, and `UserConsent` keeps its 1 even then.
        Assert.Equal(1, Preferences.GetInt("GDPRStayInformed"));
        MessageBox.Instance.onYes!();
        Assert.Equal((-1, 1), (Preferences.GetInt("GDPRStayInformed"), Preferences.GetInt("UserConsent")));
    }

    /// <summary>
    /// Semicolons separate messages, and commas separate number, title and text. With 3 as the last
    /// number seen, "3,First,Old;5,Second,New;" gives two rows and 5 as the newest. An entry
    /// without a number, such as "x", still gets a row but is never new. A `newest` of 0 means that
    /// nothing is new.
    /// </summary>
    [Theory]
    [InlineData("", 0, 0, 0)]
    [InlineData("3,First,Old;5,Second,New;", 3, 5, 2)]
    [InlineData("5,A;4,B,C", 3, 4, 2)]
    [InlineData("2,A,B;x", 2, 0, 2)]
    public void MessagesAreNewUntilThePlayerComesBackToThem(string list, int seen, int newest, int rows)
    {
        Configure("CLOUD_MESSAGEINFO_NORMAL", list);
        PlayerDataStore.Instance.SetInt("MessageID", seen);
        CloudMessageNotice.Instance.Initialize();
        Assert.Equal(newest != 0, CloudMessageNotice.Instance.HasNewMessage);

        var root = MakeCanvas();
        var row = new SceneObject("Row", root) { IsActive = false };
        SceneObject.Rect("messageItemText", row).Add<Text>();
        var panel = root.Add<MessagePanel>(made => (made.originItemTrans, made.ItemContains) = (row, new("Rows", root)));
        World.Add(root);
        Host.Step(2);
        Assert.Equal(rows, panel.ItemContains.Children.Count);
        if (rows > 0) Assert.Equal(list.Split(',', ';')[1], panel.ItemContains.Children[0].Find<Text>()!.Content);
        // Showing the rows does not mark them as seen. The number is compared again after the
        // panel was closed and opened once more.
        Assert.Equal(seen, PlayerDataStore.Instance.GetInt("MessageID", 0));
        panel.onClickCloseBtnCallBack();
        root.IsActive = true;
        Assert.Equal(newest == 0 ? seen : newest, PlayerDataStore.Instance.GetInt("MessageID", 0));
    }

    [Theory]
    [InlineData("true", 4, 1)]
    [InlineData("true", 3, 0)]
    [InlineData("yes", 4, 0)]
    public void FourFingersOnTheSettingsAskForAStartWithMoreToSee(string setting, int fingers, int asked)
    {
        Configure("VZ_StartWithDebugInfoC", setting);
        World.Add(new("Services")).Add<QuorvixSDKController>();
        Input.IsMultiTouch = true;
        Host.Step(2);
        Game.ChangeState(GameState.SETTINGS);
        // The fingers stay down because nothing releases them, and 5.2 seconds then pass. Three
        // fingers are not enough, and neither is a setting of "yes" instead of "true".
        for (var finger = 0; finger < fingers; finger++) Host.Press(new(100 + 100 * finger, 300), finger);
        Host.RunFor(5.2);
        Assert.Equal(asked, Preferences.GetInt("StartWithDebug"));
    }

    /// <summary>
    /// Traditional Chinese has a code with a region, German has a plain one, and a language that
    /// the services do not offer, such as Hebrew, becomes English.
    /// </summary>
    [Theory]
    [InlineData("ChineseTraditional", "zh_tw")]
    [InlineData("German", "de")]
    [InlineData("Hebrew", "en")]
    public void TheServicesHearTheLanguageAsTheyNameIt(string language, string code)
    {
        Translator.UseLanguage(language);
        Assert.Equal(code, QuorvixSDKController.GetLanguage());
    }
}
