namespace Segno.Game;

/// <summary>What a phone shows around the game; a computer shows nothing.</summary>
public static class NativeScreenHooks
{
    public static void SetStatusBar(bool value) { }
}
