/*
 * Moves its object after the line's head in Update, while tweens move the spark relative to that
 * object, so the visible path is the sum of both. LevelStarted begins the chase and a hop of the
 * spark; when the hop completes, AnimateSpirit takes over and starts itself again after each leg.
 * LevelRestarted ends both motions and puts the object back. Separately, OnEnable saves and may
 * replace the main light's rotation, which OnDisable restores.
 */
namespace Segno.Game;

/// <summary>A spark that chases the line's head on a wandering path. While enabled, it can also set the rotation of the main light.</summary>
[ForLevels]
public sealed class LightSpirit : Component
{
    private const int Targets = 10;

    private readonly Vector3[] randomVectors = new Vector3[Targets];
    /// <summary>
    /// The main light's own transform, found by tag in Awake. LightTransform, with a capital, only
    /// supplies the rotation to copy.
    /// </summary>
    private Transform? lightTransform;
    private Quaternion startLightRot;
    private Vector3 starPos;
    private Tween? startTween;
    private Tween? spiritTween;
    private float _speed;
    private int randomVectorsCounter;
    private bool canUpdate;

    [Authored] public ParticleSystem spirit = null!;

    /// <summary>The main light takes the rotation of this object when the component is enabled.</summary>
    [Authored] public Transform? LightTransform;

    /// <summary>Full speed in units a second. The spark reaches this speed two seconds after the start of the level.</summary>
    [Authored] public float speed;
    [Authored] public Vector3 EndPosOffset;

    public void LevelStarted(LevelBase level)
    {
        (_speed, canUpdate) = (0, true);
        // Ends the tweens of an earlier run first; otherwise two chains would move the spark at
        // once.
        StopTweens();
        startTween = Tween.Value(this, () => _speed, value => _speed = value, speed, 2);
        spirit.Transform.LocalPosition = Vector3.Zero;
        spiritTween = Tween.LocalPosition(this, spirit.Transform, new(0, 5, 0), 1).SetEase(Ease.OutSine).SetLoops(2, LoopKind.Yoyo).OnComplete(AnimateSpirit);
    }

    public void LevelRestarted(LevelBase? level)
    {
        // A null level, which GameStateChanged passes for the menu, gets past this filter and
        // returns the object to starPos.
        if (level != null && level.LevelInAppName != LevelInAppName.Crystal) return;
        canUpdate = false;
        var start = level.OrNull() is { StartingFromCheckpoint: true } ? level!.InitStartPosition.OrNull() : null;
        Transform.Position = start == null ? starPos : start.HeadPosition + Vector3.UnitY;
        StopTweens();
        spirit.Transform.LocalPosition = Vector3.Zero;
    }

    public void GameStateChanged(GameState state, object[] args)
    {
        if (state == GameState.MENU) LevelRestarted(null);
    }

    public void AnimateSpirit()
    {
        var target = randomVectors[randomVectorsCounter];
        randomVectorsCounter = (randomVectorsCounter + 1) % Targets;
        // The distance serves as the duration, so the spark covers one unit a second: a leg of 3
        // units takes 3 seconds.
        spiritTween = Tween.LocalPosition(this, spirit.Transform, target, Vector3.Distance(spirit.Transform.LocalPosition, target))
            .SetEase(Ease.Linear)
            .OnComplete(AnimateSpirit);
    }

    public void StopTweens()
    {
        startTween?.Kill();
        spiritTween?.Kill();
    }

    protected override void Awake() => lightTransform = World.FindByTag("MainLight").OrNull()?.Transform;

    protected override void OnEnable()
    {
        if (lightTransform == null) return;
        // Must be read before the next line overwrites it.
        startLightRot = lightTransform.Rotation;
        if (LightTransform != null) lightTransform.Rotation = LightTransform.Rotation;
    }

    protected override void Start()
    {
        starPos = Transform.Position;
        Listen(LevelBase.LevelResetedEvent, LevelRestarted);
        Listen(LevelBase.LevelStarted, LevelStarted);
        // The absolute value keeps Y at zero or above, so no target lies below the object's origin
        // in local space.
        for (var i = 0; i < Targets; i++) randomVectors[i] = new(Chance.Range(-3f, 3f), MathF.Abs(Chance.Range(-3f, 3f)), Chance.Range(-3f, 3f));
    }

    protected override void OnDisable()
    {
        if (lightTransform != null) lightTransform.Rotation = startLightRot;
        StopTweens();
    }

    protected override void Update()
    {
        if (canUpdate && GameCharacter.Instance is { } line)
            Transform.Position = Maths.MoveTowards(Transform.Position, line.HeroObject.Transform.Position + EndPosOffset, _speed * Clock.FrameTime);
    }
}
