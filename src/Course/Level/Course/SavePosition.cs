namespace Segno.Game;

/// <summary>A checkpoint on the course from which a failed run can continue.</summary>
public class SavePosition : PlayerPosition, IVolumeListener
{
    // The song time of a checkpoint whose time is not known until the line arrives.
    private const float UnknownTime = 999;

    /// <summary>Raised when the line has reached any checkpoint.</summary>
    internal static Signal<SavePosition> Reached = new();

    private protected LevelBase? currentLevel;

    // The fog when the line reached the checkpoint; null if it was not stored.
    private FogParams? fogParams;
    private FogDistParams fogDistTweenParams;
    private FogColorParams fogColorTweenParams = new(false);
    private bool needToSetCamRot;

    /// <summary>Whether the checkpoint reacts to the line.</summary>
    private protected bool isEnabled;

    /// <summary>The rotation and scale to which the camera moves after a start from this checkpoint.</summary>
    [Authored] public Transform? AfterStartCameraSettings;
    [Authored] public float AfterStartCameraTweenDuration;

    /// <summary>Whether the line passes this checkpoint on its way back. A start from it rotates the directions by 180 degrees.</summary>
    [Authored] public bool goBack;

    /// <summary>Whether `SoundtrackTime` is set automatically: from the position or, with `goBack`, when the line arrives.</summary>
    [Authored] public bool autoSetTime = true;
    [Authored] public bool autoSetCamRot;
    [Authored] public SavePointsType currentSavePostion = SavePointsType.Crown;

    /// <summary>Whether to store the colours and fog distances that are active when the checkpoint is reached.</summary>
    [Authored] public bool isUseAutoSaveColorAndFogDis;

    /// <summary>Whether <see cref="SetSaveSetting"/> applies the checkpoint's own colours (`colorSet`).</summary>
    [Authored] public bool isUseSelfColorSet;
    [Authored] public bool isUseSelfFogDist;
    [Authored] public float fogDistanceStart;
    [Authored] public float fogDistanceEnd;
    [Authored] public ColorSet colorSet = new();

    /// <summary>Raised when the line reaches the checkpoint.</summary>
    public Signal<SavePosition> OnPositionReached = new();

    /// <summary>The index of this checkpoint in its level.</summary>
    public int ID { get; private set; }

    /// <summary>The progress of a run at this checkpoint, in whole percent. With `goBack`, it can be wrong until the line arrives.</summary>
    public float Percent { get; private set; }

    /// <summary>Whether this is the end of a trial instead of a checkpoint for everybody.</summary>
    public virtual bool IsTrial => false;

    /// <summary>Removes the wall that ends a trial.</summary>
    public virtual void HideTrailWall() { }

    public virtual void InitSavePostion(LevelBase level)
    {
        currentLevel = level;
        if (autoSetTime) SoundtrackTime = goBack ? UnknownTime : level.TimeAtDepth(HeadPosition.Z) ?? SoundtrackTime;
        FindPercent();
        needToSetCamRot |= autoSetCamRot;
    }

    public void SetID(int id)
    {
        ID = id;
        SceneObject.IsActive = currentLevel == null || CheckpointConfig.Instance.IsCheckpointAvailable(currentLevel.LevelInAppName, id);
    }

    public void ResetCheckpoint() => isEnabled = true;

    public void ReInit() { }

    /// <summary>Prepares a run that starts from this checkpoint.</summary>
    public void StartsFromThisPoint()
    {
        if (goBack) GameCharacter.Instance?.SetOffsetVecRot(Maths.FromEuler(new(0, 180, 0)));
        if (fogParams is { } fog) FogEffects.INSTANCE.fogParams = fog;
        if (currentLevel != null) Listen(currentLevel.OnStart, SavePointUsed);
    }

    /// <summary>If the checkpoint has its own colours or fog distances, applies them within the next two frames.</summary>
    public void SetSaveSetting()
    {
        if (isUseSelfColorSet || isUseSelfFogDist) MethodInvoker.Instance.CallAfterFrames(ShowOwnLook, 1);
    }

    /// <summary>Stores the current colours and fog distances in the checkpoint.</summary>
    public void SaveSetColor()
    {
        if (EnvColorEffect.INSTANCE is { CurrentColorSet: { } shown } effect)
        {
            colorSet = shown;
            colorSet.LevelFirstColorSet = false;
            if (colorSet.GetCameraColors is { } colors) Record(colors, effect);
        }

        fogDistanceStart = FogEffects.INSTANCE.fogStart;
        fogDistanceEnd = FogEffects.INSTANCE.fogEnd;
    }

    public virtual void VolumeEntered(Collider other)
    {
        if (!isEnabled || other.SceneObject.Get<Hero>() is null) return;
        if (!isUseSelfColorSet)
        {
            fogParams = FogEffects.INSTANCE.fogParams;
            fogDistTweenParams = FogEffects.INSTANCE.LastFogDistParams;
            fogColorTweenParams = FogEffects.INSTANCE.LastFogColorParams;
        }

        if (autoSetTime && goBack && currentLevel != null)
        {
            SoundtrackTime = currentLevel.CurrentTime;
            FindPercent();
        }

        TakeCamera();
        isEnabled = false;
        OnPositionReached.Raise(this);
        if (isUseAutoSaveColorAndFogDis) SaveSetColor();
        Reached.Raise(this);
    }

    protected override void OnDisable() => currentLevel.OrNull()?.OnStart.Remove(SavePointUsed);

    private static void Record(ColorSet.CameraColors colors, EnvColorEffect effect)
    {
        (colors.AmbientIntensity, colors.AmbientColor) = (SceneLook.AmbientIntensity, SceneLook.AmbientColor);
        if (GameUtils.GetMainCamera().OrNull() is { } camera) colors.CameraColor = camera.Background;
        colors.FogColor = FogEffects.INSTANCE.fogColor;
        if (effect.MainLight.OrNull() is { } light)
        {
            colors.LightIntensity = light.Intensity;
            colors.LightColor = light.Color;
            colors.ShadowStrength = light.ShadowStrength;
        }

        if (effect.initShadowDistance > 0) colors.ShadowDistance = effect.colorManager.shadowDistance / effect.initShadowDistance;
    }

    private void FindPercent() => Percent = currentLevel.OrNull()?.LevelSoundtrackObject.OrNull()?.GetPercentForTime(SoundtrackTime) ?? 0;

    private void TakeCamera()
    {
        if (!needToSetCamRot) return;
        needToSetCamRot = false;
        if (CameraHolder.INSTANCE is not { } rig || CameraTransform == null) return;
        CameraTransform.Rotation = rig.CameraContainer.Transform.Rotation;
        CameraTransform.LocalScale = rig.ScaleContainer.Transform.LocalScale;
    }

    private void ShowOwnLook(object[] args)
    {
        if (this == null) return;
        if (isUseSelfColorSet) EnvColorEffect.INSTANCE?.Show(colorSet, 0, 0);
        if (!isUseSelfFogDist) return;
        FogEffects.INSTANCE.fogStart = fogDistanceStart;
        FogEffects.INSTANCE.fogEnd = fogDistanceEnd;
        var level = LevelsController.INSTANCE.CurrentLevel;
        var camera = GameUtils.GetMainCamera();
        if (level == null || camera == null) return;
        var far = fogDistanceEnd * level.getCameraFarClipMultipler();
        if (far > camera.Near && far > FogEffects.INSTANCE.minCamClipPlane) camera.Far = far;
    }

    // Rotates and scales the camera to `AfterStartCameraSettings`, and continues the stored fog animations.
    private void SavePointUsed()
    {
        if (AfterStartCameraSettings != null && CameraHolder.INSTANCE is { } rig)
        {
            rig.AnimateRotation(AfterStartCameraSettings.EulerAngles, AfterStartCameraTweenDuration, RotateMode.Fast, Ease.InOutSine);
            rig.AnimateScale(AfterStartCameraSettings.LocalScale, AfterStartCameraTweenDuration, Ease.InOutSine);
        }

        FogEffects.INSTANCE.AnimateFog(fogDistTweenParams, null);
        FogEffects.INSTANCE.AnimateFogColor(fogColorTweenParams);
        currentLevel.OrNull()?.OnStart.Remove(SavePointUsed);
    }
}
