namespace Segno.Game;

/// <summary>Folds over the parts of a paper background. Each part has its own start time in the song.</summary>
public sealed class PaperCutBackground : TimeAnimator
{
    // In a run from a checkpoint, parts that have already started begin with this share of their rotation.
    private const float CatchUpShare = 0.9f;
    private const float RestAngle = 1;

    private LevelBase? currentLevel;

    /// <summary>The speed of the parts: the rate per second at which their remaining rotation shrinks.</summary>
    [Authored] public float RotationPartSpeed;

    /// <summary>Seconds by which the parts start early.</summary>
    [Authored] public float timeOffset;
    [Authored] public PaperCutPart[] paperParts = [];

    public bool isPlaying { get; private set; }

    public void Play() => Switch(currentLevel != null && paperParts.Length > 0);

    [SceneCallable] public void Stop() => Switch(false);

    /// <summary>Rotates the parts whose time has come. `lerpTime` is the share of the remaining rotation, from 0 to 1.</summary>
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

    /// <summary>A part with its start and end rotation in the world.</summary>
    public record struct PaperCutPart(Transform transform, float triggerTime, Quaternion endRotation, Quaternion startQuaternion);
}
