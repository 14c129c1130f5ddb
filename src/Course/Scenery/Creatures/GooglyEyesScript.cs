namespace Segno.Game;

/// <summary>Eyes that look in the direction in which the line runs.</summary>
[ForLevels]
public sealed class GooglyEyesScript : Component
{
    private const float Aside = 60;

    private int lookingDirection;
    private bool started;

    /// <summary>The share of the remaining rotation that the eyes make in each update.</summary>
    [Authored] public float speed = 0.01f;

    public void ChangeLookingDirection(GameCharacter.DIRECTION dir) => lookingDirection = dir switch
    {
        GameCharacter.DIRECTION.RIGHT => 1,
        GameCharacter.DIRECTION.LEFT => -1,
        _ => 0,
    };

    [SceneCallable] public void InitGooglyEyeMode() => started = true;

    [SceneCallable]
    public void DisableGooglyEyeMode()
    {
        started = false;
        TurnTo(0);
    }

    protected override void Start()
    {
        if (GameCharacter.Instance is { } line) Listen(line.OnDirectionChanged, ChangeLookingDirection);
    }

    protected override void Update()
    {
        if (started) TurnTo(-Aside * lookingDirection);
    }

    private void TurnTo(float yaw) => Transform.LocalRotation = Quaternion.Slerp(Transform.LocalRotation, Maths.FromEuler(new(0, yaw, 0)), speed);
}
