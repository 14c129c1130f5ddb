/*
 * Draws the stored state of the hint path as a number from 0 (off) to 1 (on), and flips that state
 * on a press. A press changes only the setting in HintPathSettingController; the signal that this
 * raises then moves the switch, so changes from elsewhere are drawn in the same way. Separately,
 * the switch hides itself in levels without a path, a few frames after the plugins are ready.
 */
namespace Segno.Game;

/// <summary>Shows whether the hint path is on, and switches it.</summary>
public sealed class HintPathsToggle : Component
{
    private const float SlideSeconds = 0.25f;

    private Button? button;
    private Vector3 onPosition;
    private Vector3 offPosition;
    private Tween? tweener;
    /// <summary>
    /// The share drawn last. A new slide starts from here, so a slide that is cut short continues
    /// without a jump.
    /// </summary>
    private float currentPercent;

    /// <summary>The part of the switch that is hidden in levels without a hint path.</summary>
    [Authored] public SceneObject content = null!;

    /// <summary>The knob that slides from side to side; null if there is none.</summary>
    [Authored] public Transform? tickTrans;
    [Authored] public CanvasGroup panelON = null!;
    [Authored] public CanvasGroup panelOFF = null!;

    /// <summary>The offer that sells the path in the edition "cn" while no interstitial is available.</summary>
    [Authored] public SceneObject? hintPathBuyPanel;

    /// <summary>The view that handles a press of the switch. If null, the switch handles the press.</summary>
    [Authored] public OnLevelStartSelect? onLevelStartSelect;

    private Button mButton
    {
        get
        {
            if (button == null) button = SceneObject.Get<Button>()!;
            return button;
        }
    }

    /// <summary>
    /// The two panels cross-fade: at 0.25, the panel for on has an alpha of 0.25 and the other
    /// 0.75.
    /// </summary>
    public void SetPercent(float percent)
    {
        currentPercent = percent;
        (panelON.Alpha, panelOFF.Alpha) = (percent, 1 - percent);
        if (tickTrans != null) tickTrans.LocalPosition = Vector3.Lerp(offPosition, onPosition, percent);
    }

    /// <summary>
    /// Reads the target from the controller, not from `isOn`. Without a knob, or while hidden, the
    /// switch takes its new state at once.
    /// </summary>
    public void SetShowOrNotShowHint(bool isOn)
    {
        tweener?.Kill();
        var target = HintPathSettingController.Instance is { UseHintsPaths: true } ? 1 : 0;
        var canSlide = tickTrans != null && SceneObject.IsActiveInTree;
        if (canSlide) tweener = Tween.Value(this, () => currentPercent, SetPercent, target, SlideSeconds).SetEase(Ease.InOutSine);
        else SetPercent(target);
    }

    public void ButtonClicked()
    {
        if (onLevelStartSelect != null)
        {
            onLevelStartSelect.OpenHint();
        }
        else if (HintPathSettingController.Instance is { } settings)
        {
            if (settings.IsShowAdsByOpenHint && !GameUtils.IsInternetReachable)
            {
                settings.ShowAdsNoNet();
            }
            else if (settings.isBuyHintPathSetting() && !settings.UseHintsPaths && hintPathBuyPanel != null)
            {
                // The path is off in this branch, so the later flip by the callback switches it
                // on. Until the purchase succeeds, nothing changes.
                settings.ShowBuyHintPanel(OpenHintPaths);
                hintPathBuyPanel.IsActive = true;
            }
            else
            {
                OpenHintPaths();
            }
        }
    }

    public void OpenHintPaths()
    {
        // Stops a running slide; if the setting changes, its signal starts the next one.
        tweener?.Kill();
        if (HintPathSettingController.Instance is { } settings) settings.UseHintsPaths = !settings.UseHintsPaths;
    }

    protected override void OnEnable()
    {
        SetPercent(HintPathSettingController.Instance is { UseHintsPaths: true } ? 1 : 0);
        PluginManager.WhenReady(ShowBotton);
    }

    protected override void Start()
    {
        if (tickTrans != null) (onPosition, offPosition) = (tickTrans.LocalPosition, tickTrans.LocalPosition with { X = -tickTrans.LocalPosition.X });
        if (HintPathSettingController.Instance is { } settings) Listen(settings.OnHintPathVisibilityChanged, SetShowOrNotShowHint);
        Listen(GameStateInfoController.Instance.Raised, OnGameStateChanage);
    }

    protected override void OnDisable() => PluginManager.PluginManagerIsReadyEvent -= ShowBotton;

    private void OnGameStateChanage(GameStateInfo info)
    {
        if (info == GameStateInfo.OnGamePlayPillarsReadyStartDown) PluginManager.WhenReady(ShowBotton);
    }

    private void ShowBotton() => MethodInvoker.Instance.CallAfterFrames(ShowThis, 3);

    private void ShowThis(object[] args)
    {
        // This call comes frames after its request, when the component may already be destroyed.
        if (this == null) return;
        // Without a controller, the content is hidden and the button blocked too.
        content.IsActive = mButton.IsInteractable = HintPathSettingController.Instance is { IsAvailableForCurrentLevel: true };
    }
}
