namespace Segno.Game;

/// <summary>A part of a menu page for the developers' own advertisements. On the player's page, this part can request an interstitial.</summary>
public sealed class GetPushTheAdvertisingPos : Component
{
    private const int Scene = 25;

    private bool isSettingPanelShowAds;

    /// <summary>The state of the page to which the part belongs.</summary>
    [Authored] public GameState gameState { get; set; } = GameState.MENU;

    private bool CanAsk =>
        isSettingPanelShowAds && gameState == GameState.PERSONAL_CENTER
        && (!AdsPlaybackController.Instance.IsChannelCn() || VideoAdManager.Instance.InterstitialReadyAtStart);

    /// <summary>Returns the colour in the form "#AARRGGBB".</summary>
    public static string ColorToHex(Color color)
    {
        return $"#{Byte(color.A):X2}{Byte(color.R):X2}{Byte(color.G):X2}{Byte(color.B):X2}";

        static int Byte(float share) => (int)MathF.Round(share * 255);
    }

    public void Show(bool isClicked)
    {
        if (!isClicked && !VideoAdManager.Instance.AreAdsOff()) Ask();
    }

    public void Hide() { }

    protected override void Start()
    {
        isSettingPanelShowAds = QVXSDKBindings.getCloudBooleanValue(CloudStringKey.adSession, CloudStringKey.ShowSettingPanelShowAds, true);
        if (AdsGameHelper.Instance.isClickedFromPersonalCenter) isSettingPanelShowAds = AdsGameHelper.Instance.isClickedFromPersonalCenter = false;
        Ask();
    }

    private void Ask()
    {
        if (CanAsk) VideoAdManager.Instance.TryShowInterstitialFor(AdsType.SettingPanelAds, Scene, 0);
    }
}

/// <summary>A part of the result screen for the developers' own advertisements. It always stays empty.</summary>
public sealed class GetPushTheResultAdvertisingPos : Component
{
    /// <inheritdoc cref="GetPushTheAdvertisingPos.ColorToHex"/>
    public static string ColorToHex(Color color) => GetPushTheAdvertisingPos.ColorToHex(color);

    public bool Show() => false;

    public void Hide() { }
}
