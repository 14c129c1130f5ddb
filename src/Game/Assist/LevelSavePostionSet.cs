namespace Segno.Game;

/// <summary>
/// Applies the stored colours and fog when a run starts from a checkpoint. They come from the end of the trial if the run has reached it, otherwise
/// from the last reached checkpoint.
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
