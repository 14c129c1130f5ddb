namespace Segno.Game.TaskSystem;

/// <summary>Aims of score tasks. It keeps a namespace of its own: the language has a type of this name.</summary>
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
