namespace Segno.Game;

public sealed class GameConsts : Singleton<GameConsts>
{
    public const float IDLE_FOG_MAX_DIST = 100;

    /// <summary>Always false, because there is no version for televisions.</summary>
    public static bool BuildForTvOs => false;

    public void OnStartCall() { }
}
