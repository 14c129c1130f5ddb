namespace Segno.Game;

/// <summary>Shows how to switch the hint path on: a mark moves to the switch, then the guide closes. The game does not use this component.</summary>
public sealed class HintGuidePanel : Component
{
    /// <summary>Raised to start the movement of the mark. At the end of the movement, the listener must call <see cref="OnMoveComplete"/>.</summary>
    [Authored] public Signal moveUI { get; set; } = new();

    /// <summary>The mark that moves to the switch of the hint path.</summary>
    [Authored] public SceneObject? needMove;
    [Authored] public Vector3 needMovePostion;
    [Authored] public Button? onClickButton;

    public void OnClickButton()
    {
        moveUI.Raise();
        if (onClickButton != null) onClickButton.IsInteractable = false;
    }

    [SceneCallable]
    public void OnMoveComplete()
    {
        if (needMove != null)
        {
            needMove.IsActive = false;
            needMove.Transform.Position = needMovePostion;
        }

        if (onClickButton != null) onClickButton.IsInteractable = true;
        SceneObject.IsActive = false;
    }
}

/// <summary>Counts requests for hint paths that are not free, and can give the path for free. The game only resets the count.</summary>
public sealed class HintGuilBuyPanel : Component
{
    private const string hintGuilBuyPanelOpenCount = "VZ_HINTGUILBUYPANELOPENCOUNT";

    [Authored] public int maxTime = 6;

    public bool isShowThis() => !VideoAdManager.Instance.AreAdsOff() && isCountReat();

    /// <summary>Counts a request for a hint path that is not free. Returns true at request number `maxTime`, and then starts again.</summary>
    public bool isCountReat()
    {
        if (HintPathSettingController.Instance is not { IsShowAdsByOpenHint: true }) return false;
        var count = PlayerDataStore.Instance.GetInt(hintGuilBuyPanelOpenCount, 0) + 1;
        PlayerDataStore.Instance.SetInt(hintGuilBuyPanelOpenCount, count < maxTime ? count : 0);
        return count >= maxTime;
    }

    public void Reset() => PlayerDataStore.Instance.SetInt(hintGuilBuyPanelOpenCount, 0);

    [SceneCallable]
    public void OpenHintPathGuideFree()
    {
        HintPathSettingController.Instance?.OpenHintPathFree();
        EventsSender.EventResurrecPointAllReport(EventsDataNames.Actions.ButtonClicked, EventsDataNames.ResurrePoint.GuideBuyHintPointButton);
    }
}
