namespace Segno.Game;

/// <summary>Shows the title of the focused level.</summary>
public sealed class LevelNameHolder : Component
{
    [Authored] public Text? textObj;
    [Authored] public Text? diamondText;

    public void Refresh() => throw new NotImplementedException();
}
