namespace Segno.Game;

/// <summary>The ways to play a level: normally or for points.</summary>
public enum GameMode
{
    GameMode_Normal = 0,
    GameMode_Score = 1,
}
