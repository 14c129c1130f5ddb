namespace Segno.Game;

/// <summary>Another name of <see cref="BackButtonNew"/>.</summary>
public sealed class OnClickEsc : BackButtonNew
{
    public Signal OnClickBack => backEvent;
}
