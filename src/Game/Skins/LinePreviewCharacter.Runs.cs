namespace Segno.Game;

// Its runs, one after the other, and the camera that goes along.
public sealed partial class LinePreviewCharacter
{
    // After the last tap, or without any.
    private const float TimeToEnd = 1;
    private const float TimeWithoutTaps = 4;

    private PreviewCameraSettings? usualCamera;
    private Routine? runs;
    private float[] clickTime = [];
    private double startTime;
    private float clock;
    private float lastTime;
    private int nextTap;

    /// <summary>The camera, the pivot that turns it around the head, and the rig that follows.</summary>
    [Authored] public Transform cameraTrans = null!;
    [Authored] public Transform previewCameraRot = null!;
    [Authored] public Transform previewCamera = null!;

    /// <summary>Units a second by which the rig follows, and degrees a frame by which the view turns.</summary>
    [Authored] public float CamSpeed;
    [Authored] public float CamRotSpeed;

    /// <summary>Seconds by which all taps are late.</summary>
    [Authored] public float TapTimeOffset;

    [Authored] public Signal OnPreveivCharacterStarted { get; set; } = new();

    public bool IsPlaying { get; private set; }

    /// <summary>A copy, for callers who want some of it otherwise.</summary>
    public PreviewCameraSettings DefaultCameraSettings => UsualCamera with { };

    // As the scene has placed it.
    private PreviewCameraSettings UsualCamera => usualCamera ??= new()
    {
        startCameraPos = cameraTrans.LocalPosition, startCameraRot = cameraTrans.LocalEulerAngles,
        cameraSpeed = CamSpeed, cameraRotateSpeed = CamRotSpeed, cameraScale = previewCamera.LocalScale.X,
    };

    private static LevelBase? Level => LevelsButtonsController.FocusedLevel;

    private static LevelSoundtrack? Soundtrack => Level.OrNone()?.LevelSoundtrackObject;

    private static bool IsComingSoon => Soundtrack.OrNone() is { isCoomingSoonTrack: true };

    // Seconds of the song, or of this run where there is no music.
    private float PreviewTime
    {
        get
        {
            var present = Soundtrack.OrNone() is { IsPlayingMenuMusic: true } music ? music.MenuMusicTime : (float)(Clock.RealTime - startTime);
            return Level.OrNone() is not { } level ? present
                : (present + level.SoundtrackPlayDelay + level.TimeOffset) * (level.changeSoundrackPitch ? level.LevelSpeed : 1);
        }
    }

    /// <summary>Prepares a preview and lets it run. Without settings the camera stands where the scene has placed it.</summary>
    public void StartPreviewAnim(PreviewCameraSettings? settings, bool startCharacter)
    {
        if (Layers.Named(LayerMaskName) is >= 0 and var layer) HeroObject.SceneObject.SetLayer(layer);
        SetCameraSettings(settings ?? UsualCamera);
        canChangeDirection = true;
        GetClickTimes();
        StopPreviewAnim(false);
        cmHead = HeroObject.Head.Find<CustomizedHead>();
        IsPlaying = true;
        previewCameraRot.LocalRotation = Quaternion.Identity;
        Init(startDirection);
        if (startCharacter) StartCharacter();
    }

    /// <summary>Stops the line; unless <paramref name="onlyStop"/> is set, tail and head are cleared, too.</summary>
    public void StopPreviewAnim(bool onlyStop)
    {
        if (!IsPlaying) return;
        VZ_AssetBundleController.DownloadCompleteEvent -= LevelDownloaded;
        runs?.Stop();
        StopHaracter();
        if (onlyStop) return;
        IsPlaying = false;
        ClearHaracter();
        cmHead.OrNone()?.Clear();
    }

    public void StartCharacter() => runs = Run(AnimCoro());

    public void SetCameraSettings(PreviewCameraSettings settings)
    {
        _ = UsualCamera;
        (cameraTrans.LocalPosition, cameraTrans.LocalEulerAngles) = (settings.startCameraPos, settings.startCameraRot);
        (CamSpeed, CamRotSpeed) = (settings.cameraSpeed, settings.cameraRotateSpeed);
        previewCamera.LocalScale = new(settings.cameraScale);
    }

    public void ResetCameraSettingsToDefault() => SetCameraSettings(UsualCamera);

    private void GetClickTimes()
    {
        if (Level.OrNone() is not { } level) return;
        var isThere = VZ_AssetBundleController.IsLevelDownloaded(level.LevelInAppName);
        if (!isThere) VZ_AssetBundleController.DownloadCompleteEvent += LevelDownloaded;
        if (LineCustomizationController.LevelClickTimes(level.LevelInAppName, !isThere) is { } times) clickTime = times;
        else Log.Error($"The preview line does not know when to turn: {level.LevelInAppName} has no taps in its score.");
    }

    private void LevelDownloaded(string name)
    {
        VZ_AssetBundleController.DownloadCompleteEvent -= LevelDownloaded;
        if (Level.OrNone()?.LevelInAppName.ToString().ToLowerInvariant() == name) GetClickTimes();
    }

    private void ResetAnim()
    {
        cmHead.OrNone()?.Clear();
        StopHaracter();
        Transform.LocalPosition = startPos;
        HeroObject.ResetRigidBody();
        HeroObject.Transform.LocalPosition = Vector3.Zero;
        Init(startDirection);
    }

    private IEnumerator AnimCoro()
    {
        ResetAnim();
        while (IsPlaying)
        {
            yield return Wait.NextFrame;
            ResetAnim();
            yield return Wait.NextFrame;
            BeginRun();
            while (GoOn()) yield return Wait.NextFrame;
            if (canChangeDirection) StopHaracter();
        }
    }

    // In the middle of the song it begins with the turn before.
    private void BeginRun()
    {
        StartHaracter();
        previewCamera.Position = HeroObject.Transform.Position;
        OnPreveivCharacterStarted.Raise();
        startTime = Clock.RealTime;
        lastTime = IsComingSoon ? TapTimeOffset : PreviewTime;
        var passed = clickTime.Count(tap => lastTime > tap + TapTimeOffset);
        if (IsComingSoon) clock = clickTime.ElementAtOrDefault(nextTap = passed < clickTime.Length ? passed : 0);
        else nextTap = Math.Max(passed - 1, 0);
    }

    private bool GoOn()
    {
        clock = IsComingSoon ? clock + TapTimeOffset : PreviewTime;
        // The music has begun anew, or the taps are over.
        if (clock < lastTime || nextTap >= clickTime.Length && clock > (clickTime is [.., var last] ? last + TimeToEnd : TimeWithoutTaps)) return false;
        if (nextTap < clickTime.Length && clock > clickTime[nextTap] + TapTimeOffset)
        {
            ChangeDirection();
            nextTap++;
        }

        lastTime = clock;
        if (CamRotSpeed != 0) previewCameraRot.Rotate(new(0, CamRotSpeed, 0));
        previewCamera.Position = Maths.MoveTowards(previewCamera.Position, HeroObject.Transform.Position, Clock.FrameTime * CamSpeed);
        return true;
    }

    /// <summary>How the preview is filmed.</summary>
    public sealed record PreviewCameraSettings
    {
        public Vector3 startCameraPos;
        public Vector3 startCameraRot;
        public float cameraSpeed;
        public float cameraRotateSpeed;
        public float cameraScale = 1;
    }
}
