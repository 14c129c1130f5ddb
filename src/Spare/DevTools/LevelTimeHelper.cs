namespace Segno.Game;

/// <summary>An authoring tool for levels. In the game, it destroys its object.</summary>
[ForLevels]
[IgnoredMembers("CurrentPercent", "ABTimeDistance", "APoint", "BPoint", "TimeTarget")]
public sealed class LevelTimeHelper : Component
{
    [Authored] public float CurrentTime;

    public float Time => CurrentTime;

    protected override void Start() => SceneObject.Destroy();
}
