namespace Segno.Game;

/// <summary>Lights materials inside a sphere around the line's head. The sphere can grow for a moment at each turn.</summary>
[ForLevels]
public sealed class ColorWorldMaterialsController : Component
{
    private const string _PointPos = "_PointPos";

    private Hero? hero;
    private Tween? distanceTween;
    private Tween? distanceTweenBack;
    private Vector3 lastCameraOffsetValue;

    /// <summary>Replaces the offset of the camera follower while this component is enabled.</summary>
    [Authored] public Vector3 CameraOffset;
    [Authored] public List<Material> matList = [];

    /// <summary>Determines the normal radius of the sphere, which is the square of this value.</summary>
    [Authored] public float ColorPointDistance;
    [Authored] public float MaxColorPointDistance;
    [Authored] public Vector3 heroPosOffset;

    /// <summary>Seconds in which the sphere shrinks back to its normal radius. If this is 0, the sphere never grows.</summary>
    [Authored] public float PointDistanceTweenDuration;
    [Authored] public Ease PointDistanceTweenEase;

    public float DistanceValue { get; set; }

    protected override void Awake()
    {
        hero = GameCharacter.Instance?.HeroObject;
        DistanceValue = ColorPointDistance;
    }

    protected override void OnEnable()
    {
        if (CameraFollower.Instance is { } follower) (lastCameraOffsetValue, follower.offset) = (follower.offset, CameraOffset);
        if (GameCharacter.Instance is { } line) Listen(line.OnDirectionChanged, OnDirectionChanged);
    }

    protected override void OnDisable()
    {
        if (CameraFollower.Instance is { } follower) follower.offset = lastCameraOffsetValue;
        KillAnimations();
    }

    protected override void Update()
    {
        if (hero == null) return;
        var place = new Vector4(hero.Transform.Position + heroPosOffset, DistanceValue);
        foreach (var material in matList) material.SetVector(_PointPos, place);
    }

    private void OnDirectionChanged(GameCharacter.DIRECTION direction)
    {
        if (PointDistanceTweenDuration == 0) return;
        KillAnimations();
        var swell = Math.Max(PointDistanceTweenDuration * (1 - (MaxColorPointDistance - ColorPointDistance)) / Math.Max(DistanceValue, 0.01f), 0);
        distanceTween = Blend(MaxColorPointDistance, swell);
        distanceTweenBack = Blend(ColorPointDistance, PointDistanceTweenDuration).SetDelay(swell);
    }

    private Tween Blend(float to, float seconds) =>
        Tween.Value(this, () => DistanceValue, value => DistanceValue = value, to, seconds).SetEase(PointDistanceTweenEase);

    private void KillAnimations()
    {
        distanceTween?.Kill();
        distanceTweenBack?.Kill();
    }
}
