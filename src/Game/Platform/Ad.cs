namespace Segno.Game;

/// <summary>An ad by its name.</summary>
public sealed class Ad(string adName)
{
    public string Name => adName;
}
