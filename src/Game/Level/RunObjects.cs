namespace Segno.Game;

/// <summary>The permanent objects of a run: the line with its skins, and the levels.</summary>
public static class RunObjects
{
    public static void Build(MainScene scene) { }
}
