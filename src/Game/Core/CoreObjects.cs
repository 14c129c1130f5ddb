namespace Segno.Game;

/// <summary>The permanent objects of the app itself: its controller, the start-up splash.</summary>
public static class CoreObjects
{
    public static void Build(MainScene scene) { }
}
