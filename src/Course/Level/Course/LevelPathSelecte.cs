namespace Segno.Game;

/// <summary>Reports which path of a forked course the line has taken.</summary>
[ForLevels]
public sealed class LevelPathSelecte : Component
{
    [Authored] public short pathNum;

    /// <summary>The number of the fork in the level, from 1.</summary>
    [Authored] public short Num;

    [SceneCallable] public void OnTrigger() => LevelsController.INSTANCE.CurrentLevel.OrNull()?.SendLevelPathSelection(Num, pathNum);
}
