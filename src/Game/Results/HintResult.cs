namespace Segno.Game;

/// <summary>How precisely a tap hit a mark of the song.</summary>
public enum HintResult
{
    Hint_None = 0,
    Hint_MissOrEnd = 1,
    Hint_Great = 2,
    Hint_Perfect = 3,
}
