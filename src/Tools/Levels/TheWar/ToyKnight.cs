using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The black knight, and what the toys make of him. He looks to the right. The middle of his foot is the origin unless a method says otherwise.
/// </summary>
/// <param name="lent">The toys whose wheels, limbs and other parts he borrows.</param>
/// <param name="wool">The toys whose wool he borrows.</param>
internal sealed class ToyKnight(Wood wood, ChessToys lent, ChessToys wool)
{
    private readonly ChessToys own = new(wood);

    /// <summary>Adds the knight with a line around him. He is 6 times as high as `size`.</summary>
    public void Add(SceneObject part, float size)
    {
        PrintedPiece.Draw(part, size, 0, wood.Cut, PrintedPiece.Knight.Rim);
        PrintedPiece.Knight.Print(part, size, wood, 1);
    }

    /// <summary>Adds the knight on wheels. The ground below him is the origin.</summary>
    public void AddOnWheels(SceneObject part, float size)
    {
        const float radius = 0.95f;
        var cart = part.Sized(size);
        Add(cart.Part("Knight", new(0, 1.4f * radius, 0)), 1);
        lent.AddWheels(cart.Part("Wheels", new(0, 0, -0.2f)), 1.5f, radius);
    }

    /// <summary>Adds a humming top with the head of the knight. Its tip is the origin.</summary>
    /// <param name="turns">The times at which he looks to the other side.</param>
    public void AddTop(SceneObject part, float size, double[] turns)
    {
        var top = part.Sized(size);
        PrintedPiece.PrintHead(top.Part("Head", new(0, 4.4f, 0)).Flips(turns), 1.7f, wood);
        lent.AddTop(top.Part("Body", new(0, 0, -0.3f)));
    }

    /// <summary>Adds the knight with a neck that is twisted like a screw.</summary>
    /// <param name="turns">The times at which the neck gets another turn.</param>
    public void AddTwisted(SceneObject part, float size, double[] turns)
    {
        const float rise = 0.86f, first = 1.35f;
        var screw = part.Sized(size);
        PrintedPiece.PrintHead(screw.Part("Head", new(-0.3f, first - 2.5f, -0.1f)).Steps(new(0, rise, 0), turns), 1, wood);
        foreach (var (i, time) in turns.Index())
        {
            var turn = screw.Part("Turn", new(-1.25f, first + rise * i, -0.1f * (turns.Length - i))).Shown(time);
            own.AddBar(turn.Part("Leans", default, new(0, 0, 107)), 0, 2.6f, 1.05f);
        }

        PrintedPiece.PrintFoot(screw.Part("Foot", new(0, 0, -0.8f)), 1, wood);
    }

    /// <summary>Adds the knight in a white fleece. The middle of the fleece is the origin.</summary>
    public void AddSheep(SceneObject part)
    {
        wool.AddFleece(part, wood.Body);
        PrintedPiece.PrintHead(part.Part("Head", new(1.7f, -2.2f, -0.3f), new(0, 0, -10)), 1.6f, wood);
        var tufts = part.Part("Wool", new(0, 0, -0.5f));
        foreach (var (x, y, radius) in new[] { (1.5f, 0.8f, 2.9f), (0.6f, 3.4f, 2.1f), (2.3f, 5.2f, 1.7f) })
            wool.AddTuft(tufts.Part("Tuft", new(x, y, 0)), radius);
        // The ear hangs down.
        tufts.Draw(3, wood.Body, Outlines.Blob(1, (2.7f, 5), (1.9f, 5.1f), (0.7f, 4.1f), (0.5f, 3.1f), (1.3f, 3.2f), (2.4f, 4)));
    }

    /// <summary>Adds the knight, shorn like a poodle.</summary>
    public void AddPoodle(SceneObject part, float size)
    {
        var dog = part.Sized(size);
        dog.Draw(0, wood.Body, Ink.Stroke(Outlines.Curve(new(-1.4f, 1.6f, 0.3f), new(-2.4f, 2, 0.26f), new(-3, 3.2f, 0.2f))));
        Add(dog.Part("Knight", new(0, 0, -0.1f)), 1);
        var tufts = dog.Part("Wool", new(0, 0, -0.4f));
        foreach (var (x, y, radius) in new[] { (-0.1f, 5.7f, 1), (-0.35f, 2.3f, 1.75f), (-1.75f, 0.5f, 0.8f), (1.75f, 0.5f, 0.8f), (-3, 3.5f, 0.8f) })
            wool.AddTuft(tufts.Part("Tuft", new(x, y, 0)), radius);
    }

    /// <summary>Adds the knight with the limbs of a jumping jack. The ground below him is the origin.</summary>
    /// <param name="pulls">The times at which his limbs go down and up in turns.</param>
    public void AddJack(SceneObject part, float size, double[] pulls)
    {
        var jack = part.Sized(size).Part("Jack", new(0, 3.5f, 0));
        lent.AddLimbs(jack, shoulders: 2.3f, pulls);
        Add(jack.Part("Body", new(0, 0, -1)), 1);
    }
}
