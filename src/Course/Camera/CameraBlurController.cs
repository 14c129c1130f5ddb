namespace Segno.Game;

/// <summary>Blurs the level behind some screens, depending on the quality setting.</summary>
public sealed class CameraBlurController : Component
{
    private const float SharpenForQuality = 0.5f;

    private int currentQuality;
    private bool isInLevelFlow;
    private Routine? pendingBlur;

    /// <summary>The effect that blurs the level; if null, the effect on the main camera.</summary>
    [Authored] public BlurEffect? blurEffect3D;

    /// <summary>The blur settings by quality level. On a quality level without an entry, no blur starts.</summary>
    [Authored] public BlurParam[] blurParams = [];
    [Authored] public float showDuration = 0.5f;
    [Authored] public float hideDuration = 0.25f;

    /// <summary>The game states during a run that blur the level, such as the pause.</summary>
    [Authored] public List<GameState> showOnStatesInGameplay = [];

    public static CameraBlurController? Instance => SceneSingleton<CameraBlurController>.Instance;

    /// <summary>Whether the settings for `currentQuality` enable the blur.</summary>
    private bool IsSoft => currentQuality >= 0 && currentQuality < blurParams.Length && blurParams[currentQuality].enabled;

    public void SetBlur(bool show, float duration)
    {
        if (!IsSoft) return;
        pendingBlur?.Stop();
        pendingBlur = show ? Run(BlurNextFrame(duration)) : null;
        if (!show) blurEffect3D!.Sharpen(duration);
    }

    protected override void Awake()
    {
        blurEffect3D = blurEffect3D.OrNull() ?? Camera.Main?.SceneObject.Get<BlurEffect>();
        if (blurEffect3D == null)
        {
            SceneObject.Destroy();
            return;
        }

        Listen(QualitySettingsButton.OnQualityLevelChanged, QualityChanged);
        QualityChanged(Quality.Level);
        GameController.Instance.SubscribeStateChanged(StateChanged);
    }

    protected override void OnDestroy() => GameController.Instance.UnsubscribeStateChanged(StateChanged);

    private void QualityChanged(int level)
    {
        currentQuality = level;
        if (level < 0 || level >= blurParams.Length) return;
        (blurEffect3D!.Passes, blurEffect3D.Scale) = (blurParams[level].passes, blurParams[level].scale);
        if (!blurParams[level].enabled) blurEffect3D.Sharpen(SharpenForQuality);
    }

    private void StateChanged(GameState state, object[] args)
    {
        if (state is GameState.LEVEL_PICK or GameState.TAP_TO_PLAY) isInLevelFlow = true;
        if (state is GameState.MENU or GameState.SCORE_PANEL)
        {
            isInLevelFlow = false;
            SetBlur(false, hideDuration);
        }

        if (!isInLevelFlow) return;
        var show = showOnStatesInGameplay.Contains(state);
        SetBlur(show, show ? showDuration : hideDuration);
    }

    private IEnumerator BlurNextFrame(float duration)
    {
        yield return null;
        blurEffect3D!.Blur(duration);
    }
}

/// <summary>The blur settings for one quality level.</summary>
public record struct BlurParam(bool enabled, float scale, int passes);
