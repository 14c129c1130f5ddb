namespace Segno.Game;

/// <summary>Works like <see cref="BackButtonNew"/>.</summary>
public sealed class OnClickEsc : BackButtonNew
{
    public Signal OnClickBack => backEvent;
}
