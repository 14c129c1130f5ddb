namespace Segno.Game;

/// <summary>The row of offers below the result.</summary>
public sealed class EndpanelPackages : Component
{
    [Authored] public SceneObject? BG1;

    /// <summary>Visible in the guided level, where the row has no offers.</summary>
    [Authored] public SceneObject? BG3;
    [Authored] public RotaryUIItem rotaryUIItem = null!;
    [Authored] public GetNativeAdsPos? getPushTheResultAdvertisingPos;

    public void Refresh(bool isShown)
    {
        if (SceneObject == null) return;
        var isGuide = NewbieGuideController.IsInGuideLevel;
        if (isGuide) rotaryUIItem.HideThie();
        else rotaryUIItem.ShowThis();
        if (BG3 != null) BG3.IsActive = isGuide;
        if (BG1 != null) BG1.IsActive = false;
        HideAds();
    }

    public void HideAds() => getPushTheResultAdvertisingPos.OrNull()?.Close();
}
