namespace Segno.Game;

/// <summary>Holds the initial colours of a level that were read from the game's tables.</summary>
public sealed class StartColorSetHolder
{
    public ColorSet colorSet = new();
}
