/*
 * Plays the whole way of a reward code: the player types it into the dialog, a test server
 * answers, and the game hears of rewards or of a failure. `Start` registers the local parameters,
 * starts the Android manager, adds the listeners that fill `news` and opens the request. The tests
 * then compare `news`, the number of requests and the dialog that is shown.
 */
using System.Text;

namespace Segno.Game.Tests;

/// <summary>Tests codes that an online service converts into rewards.</summary>
public class RewardCodeTests : SettingsTest
{
    /// <summary>
    /// The blank and the ampersand have to be escaped in an address. The first word is what the log
    /// is searched for later.
    /// </summary>
    private const string Code = "S3CRET & more";

    private readonly List<string> news = [];

    /// <summary>
    /// Only whole amounts count: 1.5 is left out, while "5" as text is accepted. `Success` must be
    /// a real true, not the text "true". An unknown error such as OTHER is neither announced nor
    /// shown.
    /// </summary>
    [Theory]
    [InlineData("{\"Success\":true,\"Rewards\":{\"coins\":100,\"half\":1.5,\"hearts\":\"5\"}}", "coins 100|hearts 5")]
    [InlineData("{\"Success\":true,\"Rewards\":{}}", "")]
    [InlineData("{\"Success\":true}", "SERVICE_NOT_WORK", "SERVICE UNAVAILABLE, PLEASE TRY AGAIN LATER")]
    [InlineData("{\"Success\":false,\"Error\":\"CODE_USED\"}", "CODE_USED", "This Code has already been Redeemed")]
    [InlineData("{\"Success\":false,\"Error\":\"WRONG_CODE\"}", "WRONG_CODE", "WRONG CODE, PLEASE TRY AGAIN")]
    [InlineData("{\"Success\":false,\"Error\":\"OTHER\"}", "")]
    [InlineData("{\"Success\":\"true\"}", "SERVICE_NOT_WORK", "SERVICE UNAVAILABLE, PLEASE TRY AGAIN LATER")]
    [InlineData("<html>Please log in</html>", "SERVICE_NOT_WORK", "SERVICE UNAVAILABLE, PLEASE TRY AGAIN LATER")]
    [InlineData("cut", "SERVICE_NOT_WORK", "SERVICE UNAVAILABLE, PLEASE TRY AGAIN LATER")]
    [InlineData("endless", "SERVICE_NOT_WORK", "SERVICE UNAVAILABLE, PLEASE TRY AGAIN LATER")]
    [InlineData("moved", "SERVICE_NOT_WORK", "SERVICE UNAVAILABLE, PLEASE TRY AGAIN LATER")]
    [InlineData(null, "SERVICE_NOT_WORK", "SERVICE UNAVAILABLE, PLEASE TRY AGAIN LATER")]
    public void TheServiceDecides(string? answer, string expected, string? told = null)
    {
        BreaksOff = true;
        if (answer == "cut") Files["codes/send"] = new byte[1000];
        else if (answer == "endless") Pages["codes/send"] = "{\"Success\":true,\"Rewards\":{\"coins\":1}}".PadRight(2 << 20);
        else if (answer == "moved") Moved["codes/send"] = "http://example.com/";
        else if (answer is not null) Pages["codes/send"] = answer;
        Start("PM_REWARD_URL", Address + "codes", "PM_REWARD_PRIVKEY", "k3y");
        Host.Click(World.Find<InputField>()!.SceneObject);
        Host.Step();
        Host.Type(Code);
        Host.Step();
        Host.Click(World.FindObject("OK")!);
        Host.Step(10);
        // One request is made even when it fails, so a code is not sent twice.
        Assert.Equal((expected, 1), (string.Join('|', news), AskedCount));
        Assert.Equal(told is not null, World.FindObject("NativeDialog") != null);
        if (told is not null) Assert.Contains(World.FindAll<Text>(), text => text.Content == told);
        Assert.DoesNotContain(Host.LogLines, static line => line.Contains("S3CRET") || line.Contains("k3y") || line.Contains("codes/send"));
    }

    /// <summary>
    /// Each case gives only one of the two settings that a request needs. The failure is still
    /// announced, but no server is asked, and the setting FALSE keeps the dialog away.
    /// </summary>
    [Theory]
    [InlineData("PM_REWARD_URL", "~codes")]
    [InlineData("PM_REWARD_PRIVKEY", "k3y")]
    public void WithoutAnAddressOrAKeyNobodyIsAsked(string key, string value)
    {
        Start(key, value.Replace("~", Address), "PM_REWARD_SHOW_FAIL", "FALSE");
        Assert.Equal(("SERVICE_NOT_WORK", 0), (Assert.Single(news), AskedCount));
        Assert.Null(World.FindObject("NativeDialog"));
    }

    /// <summary>
    /// The time is written without leading zeros and ends with the hour, so 9:05 on the third of
    /// March becomes 2024-3-3-9. The code is escaped. With a fixed key and time the signature is
    /// always the same.
    /// </summary>
    [Fact]
    public void TheQuestionIsSigned() =>
        Assert.Equal("/send?code=a%20b%26&t=2024-3-3-9&r=4cac68d7e9d3d838257b22bc3e52eb48", PMRewardForCode.MakeQuery("a b&", "key", new(2024, 3, 3, 9, 5, 0)));

    /// <summary>
    /// `settings` alternates between keys and values, so their number must be even. The values go
    /// into the XML as they are and must not contain characters with a meaning there.
    /// </summary>
    private void Start(params ReadOnlySpan<string> settings)
    {
        var entries = new StringBuilder("<key>debug</key><true/><key>xmlUpdateInterval_hours</key><real>1</real>"
            + "<key>appId</key><string>a</string><key>xmlUrl</key><string/>");
        for (var i = 0; i < settings.Length; i += 2) entries.Append($"<key>{settings[i]}</key><string>{settings[i + 1]}</string>");
        // The parameters must be registered before the manager starts, because it reads them then.
        Resources.Register("PluginManager/Android/LocalParameters",
            new TextFile("LocalParameters", Encoding.UTF8.GetBytes($"<plist><dict>{entries}</dict></plist>")));
        PluginManager.StartPluginManager<AndroidPluginManager>();
        Host.Step(3);
        PluginManager.GetRewardSuccessEvent += (key, amount) => news.Add($"{key} {amount}");
        PluginManager.FailToGetRewardEvent += news.Add;

        PluginManager.GetRewardForCode();
        Host.Step();
    }
}
