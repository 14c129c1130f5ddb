namespace Segno.Game;

/// <summary>An authoring tool for levels. In the game, it destroys its object.</summary>
[ForLevels]
public sealed class LevelTimeHelper : Component
{
    [Authored] public float CurrentPercent;
    [Authored] public float CurrentTime;
    [Authored] public float ABTimeDistance;
    [Authored] public Transform? APoint;
    [Authored] public Transform? BPoint;
    [Authored] public TimeAnimator? TimeTarget;

    public float Time => CurrentTime;

    protected override void Start() => SceneObject.Destroy();
}
