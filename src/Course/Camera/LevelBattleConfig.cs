namespace Segno.Game;

/// <summary>Sets how closely the camera follows the line in its level.</summary>
[ForLevels]
public sealed class LevelBattleConfig : Component
{
    /// <summary>
    /// The rate at which the camera approaches its target on each axis, per second: its speed is this number times the remaining distance.
    /// </summary>
    [Authored] public Vector3 lerpVec;

    [SceneCallable]
    public void init()
    {
        if (CameraFollower.Instance is { } follower) follower.LerpSpeed = lerpVec;
    }

    protected override void Start() => Listen(LevelBase.LevelLoadedEvent, levelLoad);

    private void levelLoad(LevelBase level) => init();
}
