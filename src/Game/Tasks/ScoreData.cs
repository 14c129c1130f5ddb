namespace Segno.Game;

/// <summary>A step on the road of rewards, with the points that it needs and its rewards.</summary>
public sealed record ScoreData(int id, int score, IReadOnlyList<ScoreDataOne> one);

/// <summary>One reward of a step, and its replacement if the player already has the level or the skin.</summary>
public sealed record ScoreDataOne(TaskReward type, int amount, TaskReward backType, int backAmount)
{
    /// <summary>The reward to show and to give now: the replacement, if the player got the level or the skin somewhere else.</summary>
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
