namespace Segno.Game;

/// <summary>
/// Applies the colours and fog of a checkpoint when a run starts from it. If the run has reached the end of a trial, applies those of the trial's end
/// instead.
/// </summary>
[ForLevels]
public sealed class LevelSavePostionSet : Component
{
    protected override void Start() => Listen(LevelBase.LevelStartFromSavePosition, ApplySavePointSettings);

    private void ApplySavePointSettings(LevelBase level, float soundtrackTime)
    {
        if (level.SavePoints.OrNull() is not { } marks) return;
        var point = marks.trialPoint == null ? marks.rescuePoint : marks.trialPoint;
        point.OrNull()?.SetSaveSetting();
    }
}
