namespace Segno.Game;

/// <summary>The permanent counters of energy, coins and hearts.</summary>
public static class CounterObjects
{
    public static void Build(MainScene scene) { }
}
