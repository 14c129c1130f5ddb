namespace Segno.Game;

/// <summary>Which buttons before a run are meant.</summary>
public enum OpenButtonType
{
    All = 0,
    Skie = 1,
    Guide = 2,
}
