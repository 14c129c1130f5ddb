namespace Segno.Game;

/// <summary>The part of a skin preview that uses a colour.</summary>
public enum ColorType
{
    BACKGROUND = 0,
    HEAD = 1,
    SHADOW = 2,
}
