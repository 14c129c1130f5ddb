namespace Segno.Game;

/// <summary>Whether a granted skin is permanent or lent.</summary>
public enum UnlockLineType
{
    Temporarily = 0,
    Permanently = 1,
}
