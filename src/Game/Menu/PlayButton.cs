namespace Segno.Game;

/// <summary>Lowers the pillars before the start, then starts the run.</summary>
public sealed class PlayButton : Component
{
    public void OnClicked() => throw new NotImplementedException();
}
