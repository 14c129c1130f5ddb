namespace Segno.Game;

/// <summary>
/// Paints strokes on the ground. There are only a few of them: each stays where it was painted until the line has left it behind, and then serves
/// again.
/// </summary>
public sealed partial class PaintBrush : CustomizedHead
{
    private const string brushStateName = "State";

    // A fresh stroke is not seen before it is drawn.
    private const float FreshTime = 0.5f;

    private readonly List<Transform> usedTrails = [];

    // Lifetimes of the strokes as authored, in seconds.
    private float[] trailTimes = [];
    private int currentTrial = -1;
    private double timeToClear;
    private float trailTimeFactore;
    private int trailTimeFactoreSign = 1;
    private Quaternion prevRot;
    private Quaternion localRot;
    private bool isBackgroundTouched;
    private bool isStarted;

    /// <summary>Actions of the brush, as its animator numbers them.</summary>
    public enum AnimState { None = 0, Walk = 1, Death = 2, JumpTrick = 3, LENGTH = 4 }

    [Authored] public Animator? brushAnim;

    /// <summary>Play while it paints, and when it falls.</summary>
    [Authored] public AnimContainer? myAnim;
    [Authored] public AnimContainer? myDeadAnim;
    [Authored] public ParticlesController? particlesController;

    /// <summary>Where a stroke hangs while it is painted or waits.</summary>
    [Authored] public Transform trailsParent = null!;
    [Authored] public TrailRenderer[] trails = [];

    /// <summary>Strokes grow longer and shorter between these times, so often a second; at 0 they keep their length.</summary>
    [Authored] public float trailTimeFrom = 0.4f;
    [Authored] public float trailTimeTo = 0.7f;
    [Authored] public float trailTimeSpeed = 1;

    /// <summary>Swings after each turn.</summary>
    [Authored] public Transform rotateTrans = null!;
    [Authored] public float rotateSpeed = 10;

    public override void Init()
    {
        Rest();
        isBackgroundTouched = true;
        base.Init();
    }

    public override void Clear()
    {
        Rest();
        ClearTrials();
        base.Clear();
    }

    public override void HeroStarted()
    {
        ClearTrials();
        EnableTrial();
        isStarted = true;
        prevRot = rotateTrans.Rotation;
        particlesController.OrNone()?.PlayParticles();
        Show(AnimState.Walk);
        myAnim.OrNone()?.StartAnim();
        base.HeroStarted();
    }

    public override void HeroStopped(bool clear)
    {
        DisableTrial();
        base.HeroStopped(clear);
    }

    public override void Died()
    {
        isStarted = false;
        DisableTrial();
        particlesController.OrNone()?.StopParticles(false);
        Show(AnimState.Death);
        myAnim.OrNone()?.StopAnim(false);
        if (isBackgroundTouched) myDeadAnim.OrNone()?.StartAnim();
        base.Died();
    }

    public override void ChangedDirection(GameCharacter.DIRECTION dir)
    {
        // The line has turned at once, the brush swings after it.
        if (isStarted) rotateTrans.Rotation = prevRot;
        base.ChangedDirection(dir);
    }

    public override void BackgroundLeaved(SceneObject? ground)
    {
        if (isBackgroundTouched)
        {
            isBackgroundTouched = false;
            particlesController.OrNone()?.StopParticles(false);
            DisableTrial();
        }

        base.BackgroundLeaved(ground);
    }

    public override void BackgroundTouched(Contact? contact)
    {
        if (!isBackgroundTouched)
        {
            isBackgroundTouched = true;
            particlesController.OrNone()?.PlayParticles();
            EnableTrial();
        }

        base.BackgroundTouched(contact);
    }

    protected override void Awake()
    {
        localRot = rotateTrans.LocalRotation;
        trailTimes = [.. trails.Select(static trail => trail.Lifetime)];
        ClearTrials();
    }

    protected override void Update()
    {
        GrowTrial();
        if (Clock.RealTime > timeToClear)
            for (var i = 0; i < trails.Length; i++)
                if (trails[i].OrNone() is { IsEnabled: true, IsVisible: false }) ClearTrial(i);
        if (isStarted)
        {
            var target = rotateTrans.SceneObject.Parent!.Transform.Rotation * localRot;
            rotateTrans.Rotation = prevRot = Maths.Lerp(rotateTrans.Rotation, target, rotateSpeed * Clock.FrameTime);
        }

        base.Update();
    }

    private void Rest()
    {
        isStarted = false;
        rotateTrans.LocalRotation = Quaternion.Identity;
        particlesController.OrNone()?.StopParticles(true);
        Show(AnimState.None);
        myAnim.OrNone()?.StopAnim(true);
        myDeadAnim.OrNone()?.StopAnim(true);
    }

    private void Show(AnimState state)
    {
        if (brushAnim != null) brushAnim.SetInt(brushStateName, (int)state);
    }
}
