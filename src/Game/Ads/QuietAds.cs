namespace Segno.Game;

/// <summary>Decides when an ad is shown; there are none, and nobody has to wait for one.</summary>
public sealed class VideoAdManager : Singleton<VideoAdManager>
{
    /// <summary>Seconds between two ads.</summary>
    public float interstitialInterval;

    public Stack<bool> PendingInterstitials { get; } = new();

    public bool RewardVideoReadyAtStart => false;
    public bool InterstitialReadyAtStart => false;
    public bool AreAdsOff() => false;
    public bool IsVideoPlaying() => false;

    public void Initialize() { }

    /// <summary>True when the caller need not wait for anything.</summary>
    public bool TryShowInterstitialFor(AdsType situation, int scene, int extra) => true;

    public void ShowNoConnectionMessage(Action onOk) => DelayedCall.Start(0, onOk);
}

/// <summary>A button that pays for watching a video; there is no video, so each try fails a moment later.</summary>
public sealed class WatchVideoBtn : Component
{
    [Authored] public Signal OnVideoWatchSucces { get; set; } = new();
    [Authored] public Signal OnVideoWatchFailed { get; set; } = new();

    [SceneCallable] public void WatchVideo() => After(0, OnVideoWatchFailed.Raise);
}

/// <summary>The button that unlocks a level for a video.</summary>
public sealed class UnLockLevelButon : Component
{
    public void RefreshView() { }
}

/// <summary>Opens at most one popup when the player comes to the menu; none waits.</summary>
public sealed class PopupWindowController : Singleton<PopupWindowController>
{
    public void Initialize() { }
    public void OnStart() { }
    public void Shutdown() { }
    public void AddPending(PopupWindowType type) { }
    public void SetBlocked() { }
    public void ClearBlocked() { }

    public static void RegisterHandler(PopupWindowType type, PopupShowHandler? handler, object[] args) { }
    public static void SetReturnFlag() { }
    public static void PopOpenPopup() { }
}

/// <summary>Shows the icon that leads to an ad.</summary>
public sealed class AdsIconShowController : Singleton<AdsIconShowController>
{
    public void Init() { }
    public void OnStartCall() { }
    public void Show() { }
    public void Show(GameState state) { }
    public void Hide() { }

    public static void HideIcon() { }
    public static void RegisterGameState(GameState state, IconPositionInfo info) { }
    public static void SetGameStateInit(bool isShow) { }
}

/// <summary>Waits for the ads of a campaign.</summary>
public sealed class AdsGameHelper : Singleton<AdsGameHelper>
{
    public void Init() { }
}

/// <summary>Switches for the developers of the ads.</summary>
public sealed class AdsControllerSettings : Singleton<AdsControllerSettings>
{
    public void Init() { }
}

/// <summary>The network that ads come from. There is none, but the player's word about it is kept.</summary>
public sealed class Advertisements : Singleton<Advertisements>
{
    public void SetUserConsent(bool consent) => Preferences.SetInt("UserConsent", consent ? 1 : 2);
    public void StartSdk() { }
}
