namespace Segno.Game;

/// <summary>Ways to count a run.</summary>
public enum GameMode
{
    GameMode_Normal = 0,
    GameMode_Score = 1,
}
