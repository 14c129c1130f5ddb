namespace Segno.Game;

/// <summary>An ad, identified by its name.</summary>
public sealed class Ad(string adName)
{
    public string Name => adName;
}
