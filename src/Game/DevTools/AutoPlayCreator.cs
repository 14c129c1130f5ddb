namespace Segno.Game;

/// <summary>Notes of an author on how the turns of a course are timed. Their recordings come from the course scripts.</summary>
public sealed class AutoPlayCreator : Component
{
    /// <summary>Sources of a turn's time.</summary>
    public enum TimeCalculateType { ByZPos = 0, ByDistance = 1 }

    [Authored] public SceneObject? TrackContainer;
    [Authored] public TimeCalculateType timeCalculateType;
    [Authored] public LevelBase? level;

    /// <summary>Does nothing.</summary>
    public void CreateAutoPlay() { }
}
