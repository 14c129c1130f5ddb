using Segno.Engine;

namespace Segno.Tools;

/// <summary>Builds the king's golden cup. A lock of his beard holds it.</summary>
internal sealed class DesertCup(DesertPaints paints, CombedHair beard)
{
    private static readonly string bowl = DesertKing.Both("0,3.4 | 1.9,3.4 1.85,2.1 1.2,1 0.3,0.5 | 0.28,-1 | 1.3,-1.4 1.4,-1.9 | 0,-1.9");

    /// <summary>Builds the cup. It is 5.7 units high, and the lock holds it at its origin.</summary>
    /// <param name="drink">The material of its contents, or null if it is empty.</param>
    public SceneObject Build(Material? drink = null)
    {
        var cup = new SceneObject("Cup");
        cup.Draw(0, paints.Gold, bowl);
        cup.Draw(1, paints.Gold, Outlines.Oval(0, 3.4f, 4.2f, 1.5f));
        cup.Draw(2, drink ?? paints.Ink, Outlines.Oval(0, 3.4f, 3.3f, 0.9f));
        beard.Lock(cup, 3, 3, "-1,-0.9,0.5 -0.5,-0.3,1 0.3,-0.1,0.9 1,0.3,0.2");
        return cup;
    }
}
