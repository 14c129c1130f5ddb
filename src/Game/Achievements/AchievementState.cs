namespace Segno.Game;

/// <summary>The progress of a level's achievement; stored by number.</summary>
public enum AchievementState
{
    None = 0,
    Unfinished = 1,
    CompletedNotReceive = 2,
    HaveToReceive = 3,
}
