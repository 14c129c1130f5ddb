namespace Segno.Game;

/// <summary>Applies the colours and fog of the checkpoint, or of the end of a trial, from which the next run starts.</summary>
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
