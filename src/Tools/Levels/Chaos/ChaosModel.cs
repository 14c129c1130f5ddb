using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model: the path leads to the greedy clock, whose moustache rises and falls.</summary>
internal static class ChaosModel
{
    public static void Build(MenuModel model)
    {
        const string lime = "#B4E83A", black = "#170E30";
        const float radius = 0.95f;
        model.Add("Cube", lime, new(0, -0.2f, 0), new(5.4f, 0.4f, 5.4f));
        model.AddWay(black, new(1.9f, 0, -2.1f), new(0.5f, 0, -2.1f), new(0.5f, 0, -0.6f), new(-0.6f, 0, -0.6f));
        var clock = model.Parts.Part("Clock", new(-1.1f, 3, 1.1f), new(0, -45, 0));
        var hero = new GreedyClock(new ChaosPaints(), 0.05f);
        hero.AddCase(hero.AddHead(clock, radius, [(0, ClockMood.Greedy)], static (hand, _) => hand), 0);
        model.Dance(0.4f, clock);
    }
}
