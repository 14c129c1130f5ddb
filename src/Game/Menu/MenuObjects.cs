namespace Segno.Game;

/// <summary>The permanent screens of the menu, the loading page and the fade.</summary>
public static class MenuObjects
{
    public static void Build(MainScene scene) { }
}
