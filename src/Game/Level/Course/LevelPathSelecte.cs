namespace Segno.Game;

/// <summary>Tells which road of a forked course the line has taken.</summary>
[ForLevels]
public sealed class LevelPathSelecte : Component
{
    /// <summary>The road.</summary>
    [Authored] public short pathNum;

    /// <summary>Which fork of the level it belongs to, counted from 1.</summary>
    [Authored] public short Num;

    [SceneCallable] public void OnTrigger() => LevelsController.INSTANCE.CurrentLevel.OrNone()?.SendLevelPathSelection(Num, pathNum);
}
