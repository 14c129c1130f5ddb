namespace Segno.Game;

// The repeated runs of the preview line, and the camera that follows it.
public sealed partial class LinePreviewCharacter
{
    // A run ends at the latest `TimeToEnd` seconds after its last tap. Without any taps, it usually ends at the song time `TimeWithoutTaps`.
    private const float TimeToEnd = 1;
    private const float TimeWithoutTaps = 4;

    private PreviewCameraSettings? usualCamera;
    private Routine? runs;
    private float[] clickTime = [];
    private double startTime;

    // The position in the song, in seconds, from which runs count their time if no music plays.
    private float quietStart;
    private float clock;
    private float lastTime;
    private int nextTap;

    /// <summary>
    /// The camera that shows the preview. <see cref="previewCameraRot"/> rotates it around the head, and <see cref="previewCamera"/> follows the
    /// line.
    /// </summary>
    [Authored] public Transform cameraTrans = null!;
    [Authored] public Transform previewCameraRot = null!;
    [Authored] public Transform previewCamera = null!;

    /// <summary>
    /// The maximum speed in units a second at which the camera follows the line. <see cref="CamRotSpeed"/> is the rotation of the view in degrees a frame.
    /// </summary>
    [Authored] public float CamSpeed;
    [Authored] public float CamRotSpeed;

    /// <summary>The delay of all taps in seconds.</summary>
    [Authored] public float TapTimeOffset;

    [Authored] public Signal OnPreveivCharacterStarted { get; set; } = new();

    public bool IsPlaying { get; private set; }

    /// <summary>The time until the next planned turn in seconds; null if no turn is planned.</summary>
    public float? TimeToTurn => Started && canChangeDirection && nextTap < clickTime.Length ? Math.Max(clickTime[nextTap] + TapTimeOffset - clock, 0) : null;

    /// <summary>The expected position of the head at the next planned turn; its current position if no turn is planned.</summary>
    public Vector3 NextCorner => HeroObject.Transform.Position + moveVector * Hero.SPEED * (TimeToTurn ?? 0);

    /// <summary>Returns the expected positions of the next planned turns, at most `count`.</summary>
    internal IEnumerable<Vector3> NextCorners(int count)
    {
        if (TimeToTurn is null) yield break;
        var (place, way, time) = (HeroObject.Transform.Position, mDirection, clock - TapTimeOffset);
        for (var tap = nextTap; tap < Math.Min(nextTap + count, clickTime.Length); tap++)
        {
            place += LineTail.WayOf(way) * Hero.SPEED * Math.Max(clickTime[tap] - time, 0);
            yield return place;
            time = Math.Max(clickTime[tap], time);
            way = way == GameCharacter.DIRECTION.RIGHT ? GameCharacter.DIRECTION.LEFT : GameCharacter.DIRECTION.RIGHT;
        }
    }

    /// <summary>A copy of the default camera settings. Callers may change the copy.</summary>
    public PreviewCameraSettings DefaultCameraSettings => UsualCamera with { };

    // The camera settings as the scene defines them.
    private PreviewCameraSettings UsualCamera => usualCamera ??= new()
    {
        startCameraPos = cameraTrans.LocalPosition, startCameraRot = cameraTrans.LocalEulerAngles,
        cameraSpeed = CamSpeed, cameraRotateSpeed = CamRotSpeed, cameraScale = previewCamera.LocalScale.X,
    };

    private static LevelBase? Level => LevelsController.Focus;

    private static LevelSoundtrack? Soundtrack => Level.OrNull()?.LevelSoundtrackObject;

    private static bool IsComingSoon => Soundtrack.OrNull() is { isCoomingSoonTrack: true };

    // The position in the song in seconds. If no music plays, the time since the start of the run determines it.
    private float PreviewTime
    {
        get
        {
            var present = Soundtrack.OrNull() is { IsPlayingMenuMusic: true } music
                ? music.MenuMusicTime
                : quietStart + (float)(Clock.RealTime - startTime);
            return Level.OrNull() is not { } level ? present
                : (present + level.SoundtrackPlayDelay + level.TimeOffset) * (level.changeSoundrackPitch ? level.LevelSpeed : 1);
        }
    }

    /// <summary>
    /// Prepares a preview, and starts it if `startCharacter` is set. If `settings` is null, the camera stands where the scene has placed it.
    /// </summary>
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

    /// <summary>Stops the line. Unless <paramref name="onlyStop"/> is set, also removes the tail and the traces of the head's effects.</summary>
    public void StopPreviewAnim(bool onlyStop)
    {
        if (!IsPlaying) return;
        Surroundings.Instance.Downloaded.Remove(LevelDownloaded);
        runs?.Stop();
        StopHaracter();
        if (onlyStop) return;
        IsPlaying = false;
        ClearHaracter();
        cmHead.OrNull()?.Clear();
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
        if (Level.OrNull() is not { } level) return;
        var isThere = Surroundings.Instance.IsDownloaded(level.LevelInAppName);
        if (!isThere) Surroundings.Instance.Downloaded.Add(LevelDownloaded);
        quietStart = isThere ? LineCustomizationController.MenuPart(level.LevelInAppName)?.MenuStartTime ?? 0 : 0;
        if (LineCustomizationController.LevelClickTimes(level.LevelInAppName, !isThere) is { } times) clickTime = times;
        else Log.Error($"The preview line does not know when to turn: {level.LevelInAppName} has no taps in its score.");
    }

    private void LevelDownloaded(string name)
    {
        Surroundings.Instance.Downloaded.Remove(LevelDownloaded);
        if (Level.OrNull()?.LevelInAppName.ToString().ToLowerInvariant() == name) GetClickTimes();
    }

    private void ResetAnim()
    {
        cmHead.OrNull()?.Clear();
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

    // Starts a run. If the song is already past some taps, the line usually begins by repeating the last of them.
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
        // The run ends when the music starts again, or some time after all taps.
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

    public sealed record PreviewCameraSettings
    {
        public Vector3 startCameraPos;
        public Vector3 startCameraRot;
        public float cameraSpeed;
        public float cameraRotateSpeed;
        public float cameraScale = 1;
    }
}
