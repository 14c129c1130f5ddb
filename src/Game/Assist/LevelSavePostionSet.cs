namespace Segno.Game;

/// <summary>When a run starts from a checkpoint or from the end of a trial, applies the colours and fog stored there.</summary>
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
