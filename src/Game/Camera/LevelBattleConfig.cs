namespace Segno.Game;

/// <summary>Lets the camera follow the line as closely, or as softly, as its level wants.</summary>
[ForLevels]
public sealed class LevelBattleConfig : Component
{
    /// <summary>The share of the way on each axis that the camera makes up in a second.</summary>
    [Authored] public Vector3 lerpVec;

    [SceneCallable]
    public void init()
    {
        if (CameraFollower.Instance is { } follower) follower.LerpSpeed = lerpVec;
    }

    protected override void Start() => Listen(LevelBase.LevelLoadedEvent, levelLoad);

    private void levelLoad(LevelBase level) => init();
}
