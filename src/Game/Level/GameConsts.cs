namespace Segno.Game;

/// <summary>Default values for all levels.</summary>
public sealed class GameConsts : Singleton<GameConsts>
{
    public const float IDLE_FOG_MAX_DIST = 100;

    /// <summary>Whether the game runs on a television without touch input.</summary>
    public static bool BuildForTvOs => false;

    public void OnStartCall() { }
}
