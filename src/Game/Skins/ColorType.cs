namespace Segno.Game;

/// <summary>The roles of the additional colours in a <see cref="ColorSet"/>.</summary>
public enum ColorType
{
    BACKGROUND = 0,
    HEAD = 1,
    SHADOW = 2,
}
