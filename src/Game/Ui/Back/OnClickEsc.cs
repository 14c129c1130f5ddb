namespace Segno.Game;

/// <summary>The same under the name that some screens know.</summary>
public sealed class OnClickEsc : BackButtonNew
{
    public Signal OnClickBack => backEvent;
}
