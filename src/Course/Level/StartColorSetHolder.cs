namespace Segno.Game;

/// <summary>Holds the colours that a level has at its start.</summary>
public sealed class StartColorSetHolder
{
    public ColorSet colorSet = new();
}
