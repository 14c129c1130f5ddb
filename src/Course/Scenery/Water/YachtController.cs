using static Segno.Game.GameCharacter;

namespace Segno.Game;

/// <summary>
/// A boat that takes the place of the line. The head moves on invisibly, and the boat follows it and swings at each turn. The parent object must face
/// in the direction in which the line runs after a right turn.
/// </summary>
[ForLevels]
[IgnoredMembers("rotationOffset")]
public sealed class YachtController : Component
{
    private SceneObject? heroObject;
    private Renderer[] heroRenderers = [];
    private Animator? animator;
    private Vector3 mooring;
    private Quaternion mooringTurn;
    private bool isFollowing;

    // Offset from the line's head to the boat, in units.
    private float offsetX, offsetZ;

    [SceneCallable]
    public void StartAnimation()
    {
        if (Instance is not { } line) return;
        Listen(line.OnDirectionChanged, OnLineTurned);
        heroObject = line.HeroObject.SceneObject;
        var way = Transform.Position - heroObject.Transform.Position;
        (offsetX, offsetZ) = (way.X, way.Z);
        heroRenderers = [.. heroRenderers, .. heroObject.FindAll<Renderer>().Where(static renderer => renderer.IsEnabled)];
        foreach (var renderer in heroRenderers) renderer.IsEnabled = false;
        line.HeroStartedFloating(heroObject.Transform.Position.Y);
        if (isFollowing) return;
        isFollowing = true;
        Run(Follow());
    }

    /// <summary>The boat no longer follows the line, which continues invisibly.</summary>
    [SceneCallable] public void StopAnimation() => isFollowing = false;

    protected override void Awake()
    {
        animator = SceneObject.Find<Animator>();
        (mooring, mooringTurn) = (Transform.LocalPosition, Transform.LocalRotation);
    }

    protected override void Start() => Listen(LevelBase.LevelResetedEvent, LevelReseted);

    protected override void OnDisable() => Return();

    private IEnumerator Follow()
    {
        while (isFollowing && heroObject != null)
        {
            var place = heroObject.Transform.Position;
            Transform.Position = Transform.Position with { X = place.X + offsetX, Z = place.Z + offsetZ };
            if (Instance is { } line) Head(line.direction);
            yield return Wait.EndOfFrame;
        }
    }

    private void Head(DIRECTION direction)
    {
        if (direction != DIRECTION.STRAIGHT) Transform.LocalEulerAngles = Transform.EulerAngles with { Y = direction == DIRECTION.LEFT ? -90 : 0 };
    }

    private void OnLineTurned(DIRECTION direction)
    {
        // Rotate the boat before its turning animation starts, or the animation would begin in the old direction.
        if (isFollowing) Head(direction);
        if (animator == null || direction == DIRECTION.STRAIGHT) return;
        var isRight = direction == DIRECTION.RIGHT;
        Log.Info(isRight ? "Turning right" : "Turning left");
        animator.SetInt("animVal", isRight ? 2 : 1);
    }

    private void LevelReseted(LevelBase level) => Return();

    private void Return()
    {
        isFollowing = false;
        Instance?.OnDirectionChanged.Remove(OnLineTurned);
        foreach (var renderer in heroRenderers)
            if (renderer != null) renderer.IsEnabled = true;
        heroRenderers = [];
        (Transform.LocalPosition, Transform.LocalRotation) = (mooring, mooringTurn);
    }
}
