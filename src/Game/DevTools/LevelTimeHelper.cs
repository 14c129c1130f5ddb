namespace Segno.Game;

/// <summary>Marks distances in time for whoever builds a level by hand; in a run it is gone.</summary>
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
