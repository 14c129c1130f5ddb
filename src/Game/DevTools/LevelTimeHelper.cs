namespace Segno.Game;

/// <summary>An authoring tool for levels. It destroys its object when the level has been loaded.</summary>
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
