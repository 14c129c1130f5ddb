namespace Segno.Game;

/// <summary>Groups of buttons that are shown before a run.</summary>
public enum OpenButtonType
{
    All = 0,
    Skie = 1,
    Guide = 2,
}
