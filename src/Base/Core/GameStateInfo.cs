namespace Segno.Game;

/// <summary>The moments around the start of a run.</summary>
public enum GameStateInfo
{
    Nono = -1,
    OnEnterLevel = 0,
    OnGamePlayPillarsReadyStartDown = 1,
    OnGamePlayPillarsDownCompleted = 2,
    OnGamePlayStart = 3,
    OnGamePlayPillarsStartUp = 4,
    OnGamePlayPillarsUpCompleted = 5,
}
