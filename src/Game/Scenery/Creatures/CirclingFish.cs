namespace Segno.Game;

/// <summary>Rotates endlessly about its own axis, like a fish that hangs from an arm.</summary>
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
