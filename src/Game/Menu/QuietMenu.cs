namespace Segno.Game;

/// <summary>The red dot of the menu's task button.</summary>
public sealed class RedAniScoreMode : Component
{
    public static RedAniScoreMode? Instance => SceneSingleton<RedAniScoreMode>.Instance;
}
