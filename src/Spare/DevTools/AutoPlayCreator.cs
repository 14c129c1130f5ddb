namespace Segno.Game;

/// <summary>Tells level authors how the turns of a course are timed. The game does not read these values.</summary>
public sealed class AutoPlayCreator : Component
{
    /// <summary>How the time of a turn is calculated: from the z position or from the distance.</summary>
    public enum TimeCalculateType { ByZPos = 0, ByDistance = 1 }

    [Authored] public SceneObject? TrackContainer;
    [Authored] public TimeCalculateType timeCalculateType;
    [Authored] public LevelBase? level;

    /// <summary>Does nothing. The `courses` tool creates the recorded turns.</summary>
    public void CreateAutoPlay() { }
}
