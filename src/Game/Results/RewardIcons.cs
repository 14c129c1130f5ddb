namespace Segno.Game;

/// <summary>The pictures of rewards, as tables of rewards name them by path.</summary>
public static class RewardIcons
{
    private const float Size = 96;

    [Template("LuckyBoxPrefabs/Coins")]
    public static SceneObject Coins() => Make(Icon.Coin, Style.Coin);

    [Template("LuckyBoxPrefabs/HeartCubes")]
    public static SceneObject Hearts() => Make(Icon.Heart, Style.Heart);

    [Template("LuckyBoxPrefabs/Cubes")]
    public static SceneObject Cubes() => Make(Icon.Cube, Style.Cube);

    private static SceneObject Make(Icon icon, Color color)
    {
        var root = SceneObject.Rect(icon.ToString());
        root.AddIcon(icon, Size, color);
        return root;
    }
}
