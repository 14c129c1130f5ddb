using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the king's golden cup, which a lock of his beard holds, or in which the oasis runs away.</summary>
internal sealed class DesertCup(DesertPaints paints, CombedHair beard, DesertPalm palm)
{
    private static readonly string bowl = DesertKing.Both("0,3.4 | 1.9,3.4 1.85,2.1 1.2,1 0.3,0.5 | 0.28,-1 | 1.3,-1.4 1.4,-1.9 | 0,-1.9");

    /// <summary>Builds the cup. It is 5.7 units high, and the lock holds it at its origin.</summary>
    /// <param name="drink">The material of its contents, or null if it is empty.</param>
    public SceneObject Build(Material? drink = null)
    {
        var cup = Goblet(drink ?? paints.Ink);
        beard.Lock(cup, 3, 3, "-1,-0.9,0.5 -0.5,-0.3,1 0.3,-0.1,0.9 1,0.3,0.2");
        return cup;
    }

    /// <summary>Builds the cup with the palm and the legs of the oasis. It stands at its origin, and is 15 units high if `size` is 1.</summary>
    /// <param name="lean">Degrees by which the palm leans back.</param>
    public SceneObject Running(float size, float lean = 0)
    {
        var runner = palm.Legs(0.42f * size, 1.3f);
        var cup = runner.Part("Cup", new(0, 5.6f * size, -0.04f)).Sized(size);
        cup.Take(Goblet(paints.Lake));
        cup.Part("Palm", new(0, 3.3f, -0.12f), new(0, 0, lean)).Sized(-1).Take(palm.Palm(6.6f));
        return runner;
    }

    private SceneObject Goblet(Material drink)
    {
        var cup = new SceneObject("Cup");
        cup.Draw(0, paints.Gold, bowl);
        cup.Draw(1, paints.Gold, Outlines.Oval(0, 3.4f, 4.2f, 1.5f));
        cup.Draw(2, drink, Outlines.Oval(0, 3.4f, 3.3f, 0.9f));
        return cup;
    }
}
