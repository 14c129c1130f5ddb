namespace Segno.Game;

/// <summary>Whether the reward of a medal was taken; stored by name.</summary>
public enum LevelAchTaskType
{
    None = 0,
    Complete = 1,
    Unfinished = 2,
}
