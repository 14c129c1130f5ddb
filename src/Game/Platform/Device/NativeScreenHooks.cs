namespace Segno.Game;

/// <summary>Controls the system bars of a phone. A computer has none, so nothing happens.</summary>
public static class NativeScreenHooks
{
    public static void SetStatusBar(bool value) { }
}
