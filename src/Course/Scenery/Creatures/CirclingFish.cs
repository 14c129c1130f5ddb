namespace Segno.Game;

/// <summary>An object, such as a circling fish, that rotates endlessly about its own y axis.</summary>
[ForLevels]
public sealed class CirclingFish : Component
{
    private Quaternion startLocalRotation;

    /// <summary>Rotation speed in degrees a second.</summary>
    [Authored] public float speed = 10;

    protected override void Awake() => startLocalRotation = Transform.LocalRotation;

    protected override void OnEnable() => Transform.LocalRotation = startLocalRotation;

    protected override void Start() => Listen(LevelBase.LevelResetedEvent, OnLevelReset);

    protected override void Update() => Transform.Rotate(new(0, speed * Clock.FrameTime, 0));

    private void OnLevelReset(LevelBase level) => Transform.LocalRotation = startLocalRotation;
}
