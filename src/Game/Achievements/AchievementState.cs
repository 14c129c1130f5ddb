namespace Segno.Game;

/// <summary>How far the achievement of a level has come; stored by number.</summary>
public enum AchievementState
{
    None = 0,
    Unfinished = 1,
    CompletedNotReceive = 2,
    HaveToReceive = 3,
}
