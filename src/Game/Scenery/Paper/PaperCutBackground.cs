namespace Segno.Game;

/// <summary>Folds the parts of a cut-paper background over, each from its own moment of the song on. It rests once the first one lies.</summary>
public sealed class PaperCutBackground : TimeAnimator
{
    // Where parts are at once when a run begins behind their moments.
    private const float CatchUpShare = 0.9f;
    private const float RestAngle = 1;

    private LevelBase? currentLevel;

    /// <summary>Share of the way that is left, a second.</summary>
    [Authored] public float RotationPartSpeed;

    /// <summary>Seconds by which the parts are early.</summary>
    [Authored] public float timeOffset;
    [Authored] public PaperCutPart[] paperParts = [];

    public bool isPlaying { get; private set; }

    public void Play() => Switch(currentLevel != null && paperParts.Length > 0);

    [SceneCallable] public void Stop() => Switch(false);

    /// <summary>Turns each part whose time has come on by a share of its way.</summary>
    public void SetPaperParts(float currentTime, float lerpTime)
    {
        foreach (var part in paperParts)
            if (timeOffset + currentTime > part.triggerTime) part.transform.Rotation = Maths.Lerp(part.transform.Rotation, part.endRotation, lerpTime);
        if (paperParts is [var first, ..] && Maths.Angle(first.transform.Rotation, first.endRotation) <= RestAngle) Stop();
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Stop();
        foreach (var part in paperParts) part.transform.Rotation = part.startQuaternion;
    }

    protected override void Awake()
    {
        currentLevel = LevelsController.FocusedOrCurrentLevel;
        Listen(OnTriggered, Play);
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        if (initTrigger) SetPaperParts(TriggerTime + TriggeredTimeDelay, CatchUpShare);
    }

    protected override void Update()
    {
        if (isPlaying) SetPaperParts(currentLevel!.CurrentTime, Clock.FrameTime * RotationPartSpeed);
    }

    private void Switch(bool plays) => IsEnabled = isPlaying = plays;

    /// <summary>A part and its two poses in the world.</summary>
    public record struct PaperCutPart(Transform transform, float triggerTime, Quaternion endRotation, Quaternion startQuaternion);
}
