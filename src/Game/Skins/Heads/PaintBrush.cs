namespace Segno.Game;

/// <summary>Paints strokes on the ground. Strokes are removed when they have left the screen.</summary>
public sealed partial class PaintBrush : CustomizedHead
{
    private const string brushStateName = "State";

    // Invisible strokes are kept for this many seconds after the start of a stroke, because a new stroke is not visible at first.
    private const float FreshTime = 0.5f;

    private readonly List<Transform> usedTrails = [];

    // Original lifetimes of the strokes in seconds.
    private float[] trailTimes = [];
    private int currentTrial = -1;
    private double timeToClear;
    private float trailTimeFactore;
    private int trailTimeFactoreSign = 1;
    private Quaternion prevRot;
    private Quaternion localRot;
    private bool isBackgroundTouched;
    private bool isStarted;

    /// <summary>Actions of the brush, with the numbers that its animator uses.</summary>
    public enum AnimState { None = 0, Walk = 1, Death = 2, JumpTrick = 3, LENGTH = 4 }

    [Authored] public Animator? brushAnim;

    /// <summary>The animation during a run. <see cref="myDeadAnim"/> plays when the line dies on the ground.</summary>
    [Authored] public AnimContainer? myAnim;
    [Authored] public AnimContainer? myDeadAnim;
    [Authored] public ParticlesController? particlesController;

    /// <summary>Parent of the stroke that is being painted and of the unused strokes.</summary>
    [Authored] public Transform trailsParent = null!;
    [Authored] public TrailRenderer[] trails = [];

    /// <summary>While a stroke is painted, its lifetime varies between this value and <see cref="trailTimeTo"/>, in seconds.</summary>
    [Authored] public float trailTimeFrom = 0.4f;
    [Authored] public float trailTimeTo = 0.7f;
    [Authored] public float trailTimeSpeed = 1;

    /// <summary>The part that follows each turn with a delay.</summary>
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
        particlesController.OrNull()?.PlayParticles();
        Show(AnimState.Walk);
        myAnim.OrNull()?.StartAnim();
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
        particlesController.OrNull()?.StopParticles(false);
        Show(AnimState.Death);
        myAnim.OrNull()?.StopAnim(false);
        if (isBackgroundTouched) myDeadAnim.OrNull()?.StartAnim();
        base.Died();
    }

    public override void ChangedDirection(GameCharacter.DIRECTION dir)
    {
        // The line rotates immediately. The brush keeps its rotation first and then follows.
        if (isStarted) rotateTrans.Rotation = prevRot;
        base.ChangedDirection(dir);
    }

    public override void BackgroundLeaved(SceneObject? ground)
    {
        if (isBackgroundTouched)
        {
            isBackgroundTouched = false;
            particlesController.OrNull()?.StopParticles(false);
            DisableTrial();
        }

        base.BackgroundLeaved(ground);
    }

    public override void BackgroundTouched(Contact? contact)
    {
        if (!isBackgroundTouched)
        {
            isBackgroundTouched = true;
            particlesController.OrNull()?.PlayParticles();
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
                if (trails[i].OrNull() is { IsEnabled: true, IsVisible: false }) ClearTrial(i);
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
        particlesController.OrNull()?.StopParticles(true);
        Show(AnimState.None);
        myAnim.OrNull()?.StopAnim(true);
        myDeadAnim.OrNull()?.StopAnim(true);
    }

    private void Show(AnimState state)
    {
        if (brushAnim != null) brushAnim.SetInt(brushStateName, (int)state);
    }
}
