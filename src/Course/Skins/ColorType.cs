namespace Segno.Game;

/// <summary>The kinds of colour that <see cref="ColorSet.GetHeadColor"/> returns.</summary>
public enum ColorType
{
    BACKGROUND = 0,
    HEAD = 1,
    SHADOW = 2,
}
