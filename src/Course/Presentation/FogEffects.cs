namespace Segno.Game;

/// <summary>Changes the fog, and sets the far plane of the main camera to match it.</summary>
public sealed class FogEffects : Singleton<FogEffects>
{
    /// <summary>Minimum distance of the camera's far plane, in units.</summary>
    public float minCamClipPlane = 2;

    private readonly TweenGroup distTweens = new();
    private readonly TweenGroup colorTweens = new();
    private FogDistParams _lastFogDistParams;
    private FogColorParams _lastFogColorParams = new(false);
    private float cameraFarClipMultipler = 1;
    private Action? onCompletedCallBack;

    public static FogEffects INSTANCE => Instance;

    public float fogStart { get => SceneLook.FogStart; set => SceneLook.FogStart = value; }

    public float fogEnd
    {
        get => SceneLook.FogEnd;
        set
        {
            SceneLook.FogEnd = value;
            RefreshFarClip();
        }
    }

    public Color fogColor { get => SceneLook.FogColor; set => SceneLook.FogColor = value; }

    public FogParams fogParams
    {
        get => new(fogStart, fogEnd, fogColor);
        set
        {
            fogStart = value.fogStart;
            fogEnd = value.fogEnd;
            fogColor = value.fogColor;
        }
    }

    /// <summary>Ratio of the camera's far plane to the end of the fog.</summary>
    public float CameraFarClipMultipler
    {
        set
        {
            cameraFarClipMultipler = value;
            RefreshFarClip();
        }
    }

    /// <summary>Progress of the current change of the fog distances, 0 to 1; also 1 while no change runs.</summary>
    public float FogAnimationPercent => distTweens.Share;

    /// <summary>
    /// The current change of the fog distances and its progress, if the change was started with `saveParams`. <see
    /// cref="AnimateFog(FogDistParams, Action)"/> can continue the change later.
    /// </summary>
    public FogDistParams LastFogDistParams => _lastFogDistParams.canUse ? _lastFogDistParams with { animTimePos = distTweens.Elapsed } : default;

    /// <summary>
    /// The current change of the fog's colour and its progress, if the change was started with `saveParams`. <see
    /// cref="AnimateFogColor(FogColorParams)"/> can continue the change later.
    /// </summary>
    public FogColorParams LastFogColorParams => _lastFogColorParams.canUse ? _lastFogColorParams with { animTimePos = colorTweens.Elapsed } : new(false);

    /// <summary>Continues a stored change of the fog from the point that it had reached.</summary>
    public void AnimateFog(FogDistParams fdp, Action? onCompleted)
    {
        if (!fdp.canUse) return;
        (fogStart, fogEnd) = (fdp.fogStartFrom, fdp.fogEndFrom);
        AnimateFog(fdp.fogStartTo, fdp.fogEndTo, onCompleted, fdp.duration, fdp.ease, fdp.animTimePos, false, true);
    }

    public void AnimateFog(float startDist, float maxDist, Action? onCompleted, float duration,
        Ease ease, float animationPosition, bool startWithLevel, bool saveParams)
    {
        KillFogTween();
        onCompletedCallBack = onCompleted;
        if (duration > 0 && saveParams) _lastFogDistParams = new(true, fogStart, fogEnd, startDist, maxDist, duration, ease);
        distTweens.Add(Tween.Value(null, () => fogStart, value => fogStart = value, startDist, duration).SetEase(ease));
        distTweens.Add(Tween.Value(null, () => fogEnd, value => fogEnd = value, maxDist, duration).SetEase(ease));
        distTweens.Begin(animationPosition, startWithLevel, DistancesReached);
    }

    /// <inheritdoc cref="AnimateFog(FogDistParams, Action)"/>
    public void AnimateFogColor(FogColorParams fcp)
    {
        if (!fcp.canUse) return;
        fogColor = fcp.fogColorFrom;
        AnimateFogColor(fcp.fogColorTo, fcp.duration, fcp.ease, fcp.animTimePos, false, true);
    }

    /// <summary>Changes the fog's colour, and the main camera's background with it.</summary>
    public void AnimateFogColor(Color color, float duration, Ease ease, float animationPosition, bool startWithLevel, bool saveParams)
    {
        KillFogColorTween();
        if (duration > 0 && saveParams) _lastFogColorParams = new(true, fogColor, color, duration, ease);
        colorTweens.Add(Tween.Value(null, () => fogColor, value => fogColor = value, color, duration).SetEase(ease));
        if (MainCamera.OrNull() is { } camera) colorTweens.Add(Tween.Background(null, camera, color, duration).SetEase(ease));
        colorTweens.Begin(animationPosition, startWithLevel, KillFogColorTween);
    }

    public void PauseFogTweens() => distTweens.Pause();

    public void PlayFogTweens() => distTweens.Play();

    public void PauseFogColorTweens() => colorTweens.Pause();

    public void PlayFogColorTweens() => colorTweens.Play();

    public void KillFogTween()
    {
        _lastFogDistParams = default;
        distTweens.Kill();
    }

    public void KillFogColorTween()
    {
        _lastFogColorParams = new(false);
        colorTweens.Kill();
    }

    public void ResetAnimations()
    {
        KillFogColorTween();
        KillFogTween();
    }

    private static Camera? MainCamera => CameraHolder.INSTANCE?.MainCamera;

    private void RefreshFarClip()
    {
        var far = fogEnd * cameraFarClipMultipler;
        if (MainCamera.OrNull() is { } camera && far > camera.Near && far > minCamClipPlane) camera.Far = far;
    }

    private void DistancesReached()
    {
        KillFogTween();
        if (onCompletedCallBack is { } completed) MethodInvoker.Instance.CallAfterFrames(_ => completed(), 1);
        onCompletedCallBack = null;
    }
}
