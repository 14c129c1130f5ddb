namespace Segno.Game.TaskSystem;

/// <summary>The goals of score tasks. The enumeration has a namespace of its own, because .NET has a type of the same name.</summary>
public enum Task
{
    Unknown = 0,
    LevelPass = 1,
    LevelPassToday = 2,
    LevelPrefect = 3,
    LevelPrefectToday = 4,
    Play = 5,
    PlayToday = 6,
    Revive = 7,
    ReviveToday = 8,
    DiamondToday = 9,
    CrownToday = 10,
    Login = 11,
}
