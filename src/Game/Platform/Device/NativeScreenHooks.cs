namespace Segno.Game;

/// <summary>A phone's own bars around the game; a computer shows nothing.</summary>
public static class NativeScreenHooks
{
    public static void SetStatusBar(bool value) { }
}
