namespace Segno.Game;

/// <summary>How far a score task has come.</summary>
public enum TaskState
{
    Unknown = 0,
    Unfinish = 1,
    Finish = 2,
    HaveReward = 3,
}
