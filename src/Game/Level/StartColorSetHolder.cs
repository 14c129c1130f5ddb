namespace Segno.Game;

/// <summary>Carries the start colours of a level that come from the tables.</summary>
public sealed class StartColorSetHolder
{
    public ColorSet colorSet = new();
}
