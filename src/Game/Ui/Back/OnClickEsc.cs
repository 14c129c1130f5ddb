namespace Segno.Game;

/// <summary>The component <see cref="BackButtonNew"/> under another name, which some screens use.</summary>
public sealed class OnClickEsc : BackButtonNew
{
    public Signal OnClickBack => backEvent;
}
