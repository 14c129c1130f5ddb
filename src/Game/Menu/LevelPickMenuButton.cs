namespace Segno.Game;

/// <summary>The way back from the view before a run.</summary>
public sealed class LevelPickMenuButton : Component
{
    public void BackToMenuOrShowCharacter() => throw new NotImplementedException();
    public void BackToMenu() => throw new NotImplementedException();
}
