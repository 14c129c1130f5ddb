namespace Segno.Game;

/// <summary>Turns about its own axis without end, as a fish does that hangs on an arm.</summary>
[ForLevels]
public sealed class CirclingFish : Component
{
    private Quaternion startLocalRotation;

    /// <summary>Degrees a second.</summary>
    [Authored] public float speed = 10;

    protected override void Awake() => startLocalRotation = Transform.LocalRotation;

    protected override void OnEnable() => Transform.LocalRotation = startLocalRotation;

    protected override void Start() => Listen(LevelBase.LevelResetedEvent, OnLevelReset);

    protected override void Update() => Transform.Rotate(new(0, speed * Clock.FrameTime, 0));

    private void OnLevelReset(LevelBase level) => Transform.LocalRotation = startLocalRotation;
}
