namespace Segno.Game;

/// <summary>The way from the menu to the lucky box.</summary>
public sealed class LuckyBoxEntrance : Component
{
    public void setTipsState(bool show) { }
}
