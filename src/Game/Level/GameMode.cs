namespace Segno.Game;

/// <summary>What a run counts.</summary>
public enum GameMode
{
    GameMode_Normal = 0,
    GameMode_Score = 1,
}
