namespace Segno.Game;

/// <summary>The crowns that a panel counts.</summary>
public enum StarPanelMode
{
    CURRENTRUNSTARS = 0,
    HIGHSCORESTARS = 1,
}
