/*
 * Shows the player's event gems as a progress text that follows the drops controller. The text is
 * filled when the component is enabled, and each change event then rewrites it and starts a pulse.
 * A click informs the controller and switches the game state.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>Shows the number of event gems, and pulses when it changes.</summary>
public sealed class SpecialGiftCentent : Component
{
    private const float Swell = 1.5f;
    private const float Seconds = 0.2f;

    [Authored] public RectTransform tipsDataRTran = null!;
    [Authored] public Text tipsData = null!;

    public void RefreshData() => OnCurrentCountChange();

    public void OnCurrentCountChange()
    {
        var drops = DropsWaterGameController.Instance;
        // The count is capped for display: 12 gems with a maximum of 10 appear as 10 of 10.
        tipsData.Content = string.Format(CultureInfo.CurrentCulture, Translator.GetValidatedString("FO Progress"),
            Math.Min(drops.CurrentSpecialGemsCount, drops.MaxSpecialGemsCount), drops.MaxSpecialGemsCount);
    }

    /// <summary>
    /// The second loop runs backwards, so the text returns to its old size after 0.4 seconds.
    /// </summary>
    public void PlayAnimation() => Tween.Scale(this, tipsDataRTran, Swell, Seconds).SetLoops(2, LoopKind.Yoyo).SetRealTime();

    [SceneCallable]
    public void OnClick()
    {
        DropsWaterGameController.Instance.DropWaterEndActivityClickEvents();
        GameController.Instance.ChangeState(GameState.DROP_WETER);
    }

    protected override void OnEnable()
    {
        Listen(DropsWaterGameController.Instance.OnDropsWaterCountChange, _ =>
        {
            OnCurrentCountChange();
            PlayAnimation();
        });
        OnCurrentCountChange();
    }
}
