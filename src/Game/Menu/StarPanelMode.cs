namespace Segno.Game;

/// <summary>Which crowns a panel counts.</summary>
public enum StarPanelMode
{
    CURRENTRUNSTARS = 0,
    HIGHSCORESTARS = 1,
}
