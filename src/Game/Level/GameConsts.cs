namespace Segno.Game;

/// <summary>Constants that all levels start from.</summary>
public sealed class GameConsts : Singleton<GameConsts>
{
    public const float IDLE_FOG_MAX_DIST = 100;

    public void OnStartCall() { }
}
