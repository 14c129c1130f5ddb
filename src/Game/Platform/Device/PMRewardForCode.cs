/*
 * Redeems a code in one pass: a prompt asks for it, a coroutine sends it with a keyed hash, and
 * the JSON reply ends in reward or failure events. InitIfDoesntExist must have run first, because
 * the static entry point works through the scene's single instance. The prompt listeners live only
 * from the moment the prompt is shown until it is answered or cancelled. Failures meet in
 * OnGetRewardFail, which shows a popup and raises the event.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Segno.Game;

/// <summary>
/// Asks the player for a code and requests its reward from a service. The address and the key of this service come from the settings; without them no
/// code works.
/// </summary>
public sealed class PMRewardForCode : Component
{
    private const string NoService = "SERVICE_NOT_WORK";

    /// <summary>Raised after a known failure, with its reason, such as "WRONG_CODE".</summary>
    public static Signal<string> FailToGetRewardEvent = new();

    /// <summary>Raised with the name and the amount of a reward that the player gets for a code.</summary>
    public static Signal<string, int> GetRewardSuccessEvent = new();

    public static PMRewardForCode? instance => SceneSingleton<PMRewardForCode>.Instance;

    public static void InitIfDoesntExist(SceneObject? parent)
    {
        // An existing instance stays where it is, and the parent is then ignored.
        if (instance != null) return;
        var made = World.Add(new("RewardForCode"));
        made.Add<PMRewardForCode>();
        if (parent != null) made.SetParent(parent);
    }

    public static void GetRewardForCode()
    {
        // Without an instance nothing happens, not even a failure event.
        if (instance is { } service) service.ShowRewardPrompt();
    }

    /// <summary>
    /// The hash covers key, raw code and hour, joined by underscores in that order; only the URL
    /// gets the escaped code. The service must build the same text, so any change here has to be
    /// made on both sides.
    /// </summary>
    internal static string MakeQuery(string code, string prvkey, DateTime now)
    {
        // Parts are not padded with zeros: 5 March at 09:30 gives a text that ends in "-3-5-9".
        // The hash for a code therefore changes each hour.
        var t = string.Create(CultureInfo.InvariantCulture, $"{now.Year}-{now.Month}-{now.Day}-{now.Hour}");
        var r = Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes($"{prvkey}_{code}_{t}")));
        return $"/send?code={Uri.EscapeDataString(code)}&t={t}&r={r}";
    }

    private static string Service => Setting("PM_REWARD_URL", "");
    private static string prvkey => Setting("PM_REWARD_PRIVKEY", "");

    /// <summary>
    /// An empty setting counts as missing, so it cannot blank out a default text.
    /// </summary>
    private static string Setting(string key, string usual) => PluginManager.GetParameter(key) is { Length: > 0 } text ? text : usual;

    /// <summary>
    /// Also decides which reasons from the service are known: Read drops a reason whose message is
    /// empty, without popup or event.
    /// </summary>
    private static string MessageFor(string reason) => reason switch
    {
        NoService or "AUTHORIZATION_FAILED" or "CAMPAIGN_DISABLED" => "SERVICE UNAVAILABLE, PLEASE TRY AGAIN LATER",
        "WRONG_CODE" => "WRONG CODE, PLEASE TRY AGAIN",
        "CODE_USED" => "This Code has already been Redeemed",
        _ => "",
    };

    private void ShowRewardPrompt()
    {
        PMLogger.Log("PMRewardForCode : getRewardForCode");
        // Checked before the prompt, so that the player does not type a code that cannot be sent.
        if (Service.Length == 0 || prvkey.Length == 0)
        {
            OnGetRewardFail(NoService);
            return;
        }

        Listen(PluginManager.PromptCancelledEvent, OnPromptCancelled);
        Listen(PluginManager.PromptWithOneFieldFinishedEvent, OnPromptFinished);
        PluginManager.ShowPrompt(Setting("PM_REWARD_TITLE", "Redeem Code"), Setting("PM_REWARD_MESSAGE", "Enter the code to get your reward"), "", false);
    }

    private void OnPromptCancelled()
    {
        StopListening();
        PMLogger.Log("PMRewardForCode : PromptCancelledEvent");
    }

    private void OnPromptFinished(string code)
    {
        StopListening();
        PMLogger.Log("PMRewardForCode : PromptWithOneFieldFinishedEvent");
        Run(GetRewardFromServer(code));
    }

    /// <summary>
    /// PluginManager's prompt events are shared, so a listener left behind would take the answer to
    /// a later prompt for a code.
    /// </summary>
    private void StopListening()
    {
        PluginManager.PromptCancelledEvent.Remove(OnPromptCancelled);
        PluginManager.PromptWithOneFieldFinishedEvent.Remove(OnPromptFinished);
    }

    // Never log codes, complete replies or the key: they are private.
    private IEnumerator GetRewardFromServer(string code)
    {
        PMLogger.Log("PMRewardForCode : GetRewardFromServer");
        WebAnswer? answer = null;
        yield return Web.Get(Service + MakeQuery(code, prvkey, Clock.Now), result => answer = result);
        // A missing answer, a failed request and a body above the size limit all count as service
        // failure. The size is tested before the text is parsed.
        if (answer is { IsGood: true, Body.Length: <= XmlLoader.MaxDocument }) Read(answer.Text);
        else OnGetRewardFail(NoService);
    }

    private void Read(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            var answer = document.RootElement;
            if (answer.GetProperty("Success").GetBoolean())
            {
                // Each reward is raised separately. A value may be a number or a string: 50 and
                // "50" both give 50, while 1.5 or "many" is skipped and the others still count.
                foreach (var reward in answer.GetProperty("Rewards").EnumerateObject())
                    if (int.TryParse(reward.Value.ToString(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var amount))
                        OnGetRewardSuccess(reward.Name, amount);
            }
            else if (answer.GetProperty("Error").GetString() is { } reason && MessageFor(reason).Length > 0)
            {
                OnGetRewardFail(reason);
            }
        }
        catch (Exception exception) when (exception is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            Log.Info("GetRewardFromServer ERROR while parsing application " + exception.Message);
            OnGetRewardFail(NoService);
        }
    }

    private static void OnGetRewardFail(string reason)
    {
        Log.Warning("WARNING problem with connections to get REWARD ");
        // Only the exact text "FALSE" hides the popup; the event is raised either way.
        if (Setting("PM_REWARD_SHOW_FAIL", "") != "FALSE") PluginManager.ShowPopup("REDEEM ERROR", MessageFor(reason), "OK");
        FailToGetRewardEvent.Raise(reason);
    }

    private static void OnGetRewardSuccess(string key, int amount)
    {
        PMLogger.Log($"PMRewardForCode : OnGetRewardSuccess : {key} : {amount}");
        GetRewardSuccessEvent.Raise(key, amount);
    }
}
