using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>
/// Chess pieces that are toys. Wheels and bills have the wood `trim`.
/// </summary>
internal sealed class ToyPieces(Wood body, Wood trim)
{
    private readonly ChessToys bodies = new(body), trims = new(trim);

    /// <summary>Adds a pawn with a bill and wheels. It looks to the right. The ground below it is the origin. It is 5.9 times as high as `size`.</summary>
    /// <param name="quacks">The times at which it opens its bill.</param>
    public void AddDuck(SceneObject part, float size, params double[] quacks)
    {
        const float radius = 0.75f;
        var duck = part.Sized(size);
        AddBilledPawn(duck.Part("Pawn", new(0, 1.4f * radius, 0)), 1, quacks);
        trims.AddWheels(duck.Part("Wheels", new(0, 0, -0.2f)), 1.2f, radius);
    }

    /// <summary>Adds a pawn with a bill. It looks to the right. It is 4.8 times as high as `size`.</summary>
    /// <param name="quacks">The times at which it opens its bill.</param>
    public void AddBilledPawn(SceneObject part, float size, params double[] quacks)
    {
        var pawn = part.Sized(size);
        PrintedPiece.Pawn.Print(pawn, 1, body);
        trims.AddBill(pawn.Part("Bill", new(0.75f, 3.8f, -0.1f)).Sized(0.62f), quacks);
        pawn.Draw(3, body.Cut, Oval(0.42f, 4.2f, 0.24f, 0.24f));
    }

    /// <summary>Adds a rook from which the head of a jester springs. He has lost his cap. The toy is 8 units high.</summary>
    public void AddJester(SceneObject part)
    {
        PrintedPiece.Rook.Print(part, 0.85f, body);
        var jester = part.Part("Jester", new(0, 5.8f, -0.3f)).Sized(0.6f);
        trims.AddSpring(jester, 3);
        bodies.AddFace(jester);
    }

    /// <summary>Adds a humming top with the head of a bishop. Its tip is the origin. It is 13.2 times as high as `size`.</summary>
    public void AddTop(SceneObject part, float size)
    {
        var top = part.Sized(size);
        PrintedPiece.Bishop.Print(top.Part("Head", new(0, 3.8f, 0)), 1.36f, body);
        bodies.AddTop(top.Part("Body", new(0, 0, -0.3f)));
    }

    /// <summary>Adds a king with the stretched limbs of a jumping jack. The ground below him is the origin. He is 11.5 times as high as `size`.</summary>
    /// <param name="pulls">The times at which his limbs go down and up in turns.</param>
    public void AddJack(SceneObject part, float size, double[] pulls)
    {
        const float legs = 3.5f;
        var jack = part.Sized(size).Part("Jack", new(0, legs, 0));
        bodies.AddLimbs(jack, shoulders: 4.1f, pulls);
        PrintedPiece.King.Print(jack.Part("Body", new(0, 0, -1)), 1, body);
    }
}
