using System.Globalization;
using static Segno.Game.SocialFollowController;

namespace Segno.Game;

/// <summary>Invites the player to follow the game on a social network, and can give a reward when the player returns.</summary>
public sealed partial class SocialPopupPanel : UiAnimation
{
    private const float VisitSeconds = 3;
    private const float LeaveSeconds = 0.5f;

    private ApplicationType pendingApp = ApplicationType.NONE;
    private ApplicationType shownReminderApp = ApplicationType.NONE;
    private ApplicationType rewardPopupApp = ApplicationType.NONE;
    private DelayedCall? launchCheck;
    private double visitStartTime;
    private bool leftGame;

    /// <summary>Raised after the player got a reward. The arguments are the network and the number of coins.</summary>
    public Signal<ApplicationType, int> RewardAddedEvent = new();

    /// <summary>The web page of the game on each social network. The settings can replace it.</summary>
    [Authored] public string[] webUrls = ["", "", "", "", "", ""];

    /// <summary>For each social network, the link that opens its app.</summary>
    [Authored] public string[] appUrlsForAndroid = ["", "", "", "", "", ""];
    [Authored] public UiAnimation rewardPopup = null!;
    [Authored] public Transform rewardCoinTrans = null!;
    [Authored] public UiAnimation?[] popups = [];
    [Authored] public Text[] rewardTextWithPlus = [];
    [Authored] public Text[] rewardText = [];

    public static SocialPopupPanel? Instance => SceneSingleton<SocialPopupPanel>.Instance;

    private static int[] Rewards => SocialFollowController.Instance.rewards;

    public bool CanShowApp(ApplicationType app) => SocialFollowController.Instance.IsRewardAvailable(app);

    [SceneCallable]
    public void OpenAppOrUrlFromCurrentPopup()
    {
        if (shownReminderApp != ApplicationType.NONE) OpenAppOrUrl(shownReminderApp);
    }

    /// <summary>Opens the app of the network, or its web page if there is no app. Does nothing while the player is already visiting a network.</summary>
    public void OpenAppOrUrl(ApplicationType app)
    {
        if (pendingApp != ApplicationType.NONE) return;
        launchCheck?.Cancel();
        if (GetUrl(app, "_APP_URL", appUrlsForAndroid) is not { Length: > 0 } link)
        {
            OpenWebPage(app);
            return;
        }

        BeginVisit(app, link);
        launchCheck = After(LeaveSeconds, () =>
        {
            if (leftGame) return;
            pendingApp = ApplicationType.NONE;
            OpenWebPage(app);
        });
    }

    [SceneCallable]
    public void HideRewardPopUp()
    {
        if (rewardPopupApp == ApplicationType.NONE) return;
        if (Rewards[(int)rewardPopupApp] > 0) RewardAnimController.Instance.ShowCoinsAnim(rewardCoinTrans.Position, Rewards[(int)rewardPopupApp]);
        CoinsController.Instance.RefreshCounter();
        rewardPopup.Hide(0.5f);
        Close();
    }

    public void HideRemindPopUp()
    {
        if (shownReminderApp == ApplicationType.NONE) return;
        popups[(int)shownReminderApp]!.Hide();
        shownReminderApp = ApplicationType.NONE;
    }

    /// <summary>Closes the reminder and the panel; does nothing if no reminder is open.</summary>
    [SceneCallable]
    public void HidePanel()
    {
        if (shownReminderApp == ApplicationType.NONE) return;
        HideRemindPopUp();
        Close();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Listen(GameController.Instance.Paused, OnGamePaused);
        ShowReminder(SocialFollowController.Instance.currentReminderApp);
    }

    private static void Close() => GameController.Instance.CloseState(GameState.SOCIALBUTTON_PANEL, true);

    private static string GetUrl(ApplicationType app, string suffix, string[] usual) =>
        PluginManager.GetParameter($"VZ_{app}{suffix}") is { Length: > 0 } address ? address : usual[(int)app];

    private static void Write(Text[] texts, ApplicationType app, string before)
    {
        foreach (var text in texts)
        {
            text.Content = before + Rewards[(int)app].ToString("N0", CultureInfo.CurrentCulture);
            text.SceneObject.Parent!.IsActive = Rewards[(int)app] > 0;
        }
    }

    private void ShowReminder(ApplicationType app)
    {
        if (AdsPlaybackController.Instance.IsChannelCn() || popups.ElementAtOrDefault((int)app).OrNull() is not { } popup)
        {
            // There is no popup to show, so close the panel.
            After(0, Close);
            return;
        }

        shownReminderApp = app;
        Write(rewardTextWithPlus, app, "+");
        SocialFollowController.Instance.reminderShown = true;
        popup.Show();
    }

    private void OpenWebPage(ApplicationType app)
    {
        if (pendingApp == ApplicationType.NONE && GetUrl(app, "_WEB_URL", webUrls) is { Length: > 0 } page) BeginVisit(app, page);
    }

    private void BeginVisit(ApplicationType app, string address)
    {
        pendingApp = app;
        leftGame = false;
        visitStartTime = Clock.RealTime;
        Log.Error($"Visiting {address}");
        App.OpenAddress(address);
    }

    private void OnGamePaused(bool paused)
    {
        if (paused)
        {
            leftGame = true;
            launchCheck?.Cancel();
            return;
        }

        var app = pendingApp;
        (pendingApp, leftGame) = (ApplicationType.NONE, false);
        if (app == ApplicationType.NONE || Clock.RealTime < visitStartTime + VisitSeconds) return;
        Log.Info($"The player is back from {app}");
        if (!SocialFollowController.Instance.PayVisit(app)) return;
        HideRemindPopUp();
        ShowRewardPopup(app);
        RewardAddedEvent.Raise(app, Rewards[(int)app]);
    }

    private void ShowRewardPopup(ApplicationType app)
    {
        if (rewardPopupApp != ApplicationType.NONE) return;
        rewardPopupApp = app;
        Write(rewardText, app, "");
        rewardPopup.Show();
    }
}
