namespace Segno.Game;

/// <summary>Constants that all levels start from.</summary>
public sealed class GameConsts : Singleton<GameConsts>
{
    public const float IDLE_FOG_MAX_DIST = 100;

    /// <summary>Whether the game runs on a television, which is not touched.</summary>
    public static bool BuildForTvOs => false;

    public void OnStartCall() { }
}
