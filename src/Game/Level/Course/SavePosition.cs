namespace Segno.Game;

/// <summary>A mark on the course from which a failed run can go on. It remembers how everything looked when the line came by.</summary>
public class SavePosition : PlayerPosition, IVolumeListener
{
    // A mark that the line comes back to has no time before it has been there.
    private const float UnknownTime = 999;

    private protected LevelBase? currentLevel;

    // Once the line has been there.
    private FogParams? fogParams;
    private FogDistParams fogDistTweenParams;
    private FogColorParams fogColorTweenParams = new(false);
    private bool needToSetCamRot;

    /// <summary>Reacts to the line.</summary>
    private protected bool isEnabled;

    /// <summary>Turn and scale that the camera eases to after a start from here.</summary>
    [Authored] public Transform? AfterStartCameraSettings;
    [Authored] public float AfterStartCameraTweenDuration;

    /// <summary>The line runs back through this mark: its time is taken when it is reached, and a start from it turns the line about.</summary>
    [Authored] public bool goBack;

    /// <summary>The song time follows from the place.</summary>
    [Authored] public bool autoSetTime = true;
    [Authored] public bool autoSetCamRot;
    [Authored] public SavePointsType currentSavePostion = SavePointsType.Crown;

    /// <summary>Takes colours and fog distances as they are when it is reached.</summary>
    [Authored] public bool isUseAutoSaveColorAndFogDis;

    /// <summary>Brings its own colours, or fog distances, instead of those it was reached with.</summary>
    [Authored] public bool isUseSelfColorSet;
    [Authored] public bool isUseSelfFogDist;
    [Authored] public float fogDistanceStart;
    [Authored] public float fogDistanceEnd;
    [Authored] public ColorSet colorSet = new();

    /// <summary>Once each time the mark is armed.</summary>
    public Signal<SavePosition> OnPositionReached = new();

    /// <summary>Place in the level's row of marks.</summary>
    public int ID { get; private set; }

    /// <summary>Whole percent of the song.</summary>
    public float Percent { get; private set; }

    public virtual void InitSavePostion(LevelBase level)
    {
        currentLevel = level;
        if (autoSetTime) SoundtrackTime = goBack ? UnknownTime : level.TimeAtDepth(PlayerPositions[0].Position.Z) ?? SoundtrackTime;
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

    /// <summary>The next run begins here.</summary>
    public void StartsFromThisPoint()
    {
        if (goBack) GameCharacter.Instance?.SetOffsetVecRot(Maths.FromEuler(new(0, 180, 0)));
        if (fogParams is { } fog) FogEffects.INSTANCE.fogParams = fog;
        if (currentLevel != null) Listen(currentLevel.OnStart, SavePointUsed);
    }

    /// <summary>Shows the mark's own colours and fog, a frame later.</summary>
    public void SetSaveSetting()
    {
        if (isUseSelfColorSet || isUseSelfFogDist) MethodInvoker.Instance.CallAfterFrames(ShowOwnLook, 1);
    }

    /// <summary>Takes over the look of the present moment.</summary>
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
        OfferStartPoint();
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
        if (LevelsController.IsScoreMode) ScoreModeController.Instance.SaveCounters();
    }

    protected override void OnDisable() => currentLevel.OrNone()?.OnStart.Remove(SavePointUsed);

    private static void Record(ColorSet.CameraColors colors, EnvColorEffect effect)
    {
        (colors.AmbientIntensity, colors.AmbientColor) = (SceneLook.AmbientIntensity, SceneLook.AmbientColor);
        if (GameUtils.GetMainCamera().OrNone() is { } camera) colors.CameraColor = camera.Background;
        colors.FogColor = FogEffects.INSTANCE.fogColor;
        if (effect.MainLight.OrNone() is { } light)
        {
            colors.LightIntensity = light.Intensity;
            colors.LightColor = light.Color;
            colors.ShadowStrength = light.ShadowStrength;
        }

        if (effect.initShadowDistance > 0) colors.ShadowDistance = effect.colorManager.shadowDistance / effect.initShadowDistance;
    }

    private void FindPercent() => Percent = currentLevel.OrNone()?.LevelSoundtrackObject.OrNone()?.GetPercentForTime(SoundtrackTime) ?? 0;

    private void OfferStartPoint()
    {
        if (ActivityController.IsBeginner || currentSavePostion != SavePointsType.Crown) return;
        var level = LevelsController.INSTANCE.CurrentLevel;
        if (level == null) return;
        ResurrectionPointPlane.IsInStarPoint = true;
        ResurrectionPointsModel.Instance.SaveIsSavePoint(ResurrectionPointsModel.KeyOf(level));
    }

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

    // Camera and fog go on with what they were doing when the mark was reached.
    private void SavePointUsed()
    {
        if (AfterStartCameraSettings != null && CameraHolder.INSTANCE is { } rig)
        {
            rig.AnimateRotation(AfterStartCameraSettings.EulerAngles, AfterStartCameraTweenDuration, RotateMode.Fast, Ease.InOutSine);
            rig.AnimateScale(AfterStartCameraSettings.LocalScale, AfterStartCameraTweenDuration, Ease.InOutSine);
        }

        FogEffects.INSTANCE.AnimateFog(fogDistTweenParams, null);
        FogEffects.INSTANCE.AnimateFogColor(fogColorTweenParams);
        currentLevel.OrNone()?.OnStart.Remove(SavePointUsed);
    }
}
