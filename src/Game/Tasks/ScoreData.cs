namespace Segno.Game;

/// <summary>A step of the score: the points that reach it, and its rewards.</summary>
public sealed record ScoreData(int id, int score, IReadOnlyList<ScoreDataOne> one);

/// <summary>One reward of a step, with what comes instead of a level or skin that the player has already.</summary>
public sealed record ScoreDataOne(TaskReward type, int amount, TaskReward backType, int backAmount)
{
    /// <summary>What it shows and gives now. What a step itself has given goes on being shown.</summary>
    public (TaskReward Type, int Amount) Due
    {
        get
        {
            var tasks = TaskController.Instance;
            var isReplaced = type switch
            {
                TaskReward.LevelCoin or TaskReward.LevelInApp =>
                    LevelUnlockController.Instance.IsUnlockedPermanently((LevelInAppName)amount) && !tasks.IsAddTaskLevelUnlock(amount),
                TaskReward.Line =>
                    LineCustomizationController.Instance?.IsPermanentUnlocked((LineCustomizationNames)amount) == true && !tasks.IsAddTaskSkinUnlock(amount),
                _ => false,
            };
            return isReplaced ? (backType, backAmount) : (type, amount);
        }
    }
}
