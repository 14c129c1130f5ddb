namespace Segno.Game;

/// <summary>The way into the skin shop, with its red dot.</summary>
public sealed class HeadShopButtonImage : Component
{
    public static HeadShopButtonImage? Instance => SceneSingleton<HeadShopButtonImage>.Instance;

    public static void ShowRedDotAnimationTillClicked() { }
}

/// <summary>The red dot of the menu's task button.</summary>
public sealed class RedAniScoreMode : Component
{
    public static RedAniScoreMode? Instance => SceneSingleton<RedAniScoreMode>.Instance;
}
