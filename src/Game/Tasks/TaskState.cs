namespace Segno.Game;

/// <summary>The progress of a score task.</summary>
public enum TaskState
{
    Unknown = 0,
    Unfinish = 1,
    Finish = 2,
    HaveReward = 3,
}
