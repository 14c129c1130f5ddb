namespace Segno.Game;

/// <summary>Whether a granted skin stays.</summary>
public enum UnlockLineType
{
    Temporarily = 0,
    Permanently = 1,
}
