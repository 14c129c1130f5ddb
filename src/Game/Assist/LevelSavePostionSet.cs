namespace Segno.Game;

/// <summary>Gives a run that goes on from a mark the colours and the fog of the level's trial point or, without one, of its rescue point.</summary>
[ForLevels]
public sealed class LevelSavePostionSet : Component
{
    protected override void Start() => Listen(LevelBase.LevelStartFromSavePosition, ApplySavePointSettings);

    private void ApplySavePointSettings(LevelBase level, float soundtrackTime)
    {
        if (level.SavePoints.OrNone() is not { } marks) return;
        var point = marks.trialPoint == null ? marks.rescuePoint : marks.trialPoint;
        point.OrNone()?.SetSaveSetting();
    }
}
