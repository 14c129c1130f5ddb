namespace Segno.Game;

/// <summary>Decides on which screens the icon for advertisements is shown.</summary>
public sealed class AdsIconShowController : Singleton<AdsIconShowController>
{
    private readonly Dictionary<GameState, IconPositionInfo> places = [];
    private bool isBusy;

    public void Init() { }

    public void OnStartCall() => GameController.Instance.StateChanged += OnGameStateChangedEvent;

    /// <summary>Sets the position of the icon on a screen. Screens without a position have no icon.</summary>
    public static void RegisterGameState(GameState state, IconPositionInfo info) => Instance.places[state] = info;

    /// <summary>With true, prevents the icon from appearing until the next call with false. An icon that is already visible stays.</summary>
    public static void SetGameStateInit(bool isShow) => Instance.isBusy = isShow;

    public static void HideIcon() => Instance.Hide();

    public void Show()
    {
        if (PopupWindowController.Instance.OpenPopupCount == 0) Show(GameController.Instance.CurrentState);
    }

    public void Show(GameState state)
    {
        if (isBusy || !places.ContainsKey(GameController.Instance.CurrentState) || !places.TryGetValue(state, out var place)) return;
        if (state is GameState.MENU or GameState.GAME_OVER or GameState.RESCUE)
            AdsPlaybackController.Instance.ShowAdIcon(place.x, place.y, place.width, place.height, state == GameState.MENU ? 0 : 1);
    }

    public void Hide() => AdsPlaybackController.Instance.HideAdIcon();

    protected override void Created() => FadeAnimator.Covering += Hide;

    // Hides the icon on screens without a position for it. In the menu, `PopupWindowController` decides whether the icon appears.
    private void OnGameStateChangedEvent(GameState state, object[] args)
    {
        if (!places.ContainsKey(state)) Hide();
        else if (state != GameState.MENU) MethodInvoker.Instance.CallAfterFrames(_ => Show(), 2);
    }
}
