namespace Segno.Game;

/// <summary>The part of the game that grants a skin.</summary>
public enum UnlockLineSource
{
    Coins = 0,
    LuckyBox = 2,
    ActivityWorldCup = 3,
    NewFaded = 4,
    NewDespacito = 5,
    ChestCollect = 6,
    LevelAchievement = 7,
    Tower = 8,
    TaskSystem = 9,
}
