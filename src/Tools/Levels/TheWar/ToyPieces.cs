using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Chess pieces that are toys.</summary>
internal sealed class ToyPieces(PrintPaint paint)
{
    private readonly ChessToys toys = new(paint);

    /// <summary>Adds a pawn with a bill and wheels. It looks to the right. The ground below it is the origin. It is 5.9 times as high as `size`.</summary>
    public void AddDuck(SceneObject part, float size)
    {
        const float radius = 0.75f;
        var duck = part.Sized(size);
        AddBilledPawn(duck.Part("Pawn", new(0, 1.4f * radius, 0)), 1);
        toys.AddWheels(duck.Part("Wheels", new(0, 0, -0.2f)), 1.2f, radius);
    }

    /// <summary>Adds a pawn with a bill. It looks to the right. It is 4.8 times as high as `size`.</summary>
    /// <param name="quacks">The times at which it opens its bill.</param>
    public void AddBilledPawn(SceneObject part, float size, params double[] quacks)
    {
        var pawn = part.Sized(size);
        PrintedPiece.Pawn.Print(pawn, 1, paint);
        toys.AddBill(pawn.Part("Bill", new(0.75f, 3.8f, -0.1f)).Sized(0.8f), quacks);
        pawn.Draw(3, paint.Cut, Oval(0.36f, 4.2f, 0.34f, 0.34f));
    }

    /// <summary>Adds a rook from which the head of a jester springs. The toy is 11 times as high as `size`.</summary>
    public void AddJester(SceneObject part, float size)
    {
        var box = part.Sized(size);
        toys.AddSpring(box.Part("Spring", new(0, 5, 0)), 3, 1.5f, 0.6f, 0.22f);
        PrintedPiece.Rook.Print(box.Part("Rook", new(0, 0, -0.5f)), 1, paint);
        toys.AddJester(box.Part("Jester", new(0, 7, -0.5f)).Sized(0.7f));
    }

    /// <summary>Adds a piece with the limbs of a jumping jack. The ground below it is the origin.</summary>
    /// <param name="shoulders">The height of the shoulders above the foot.</param>
    /// <param name="pulls">The times at which the limbs go down and up in turns.</param>
    public void AddJack(SceneObject part, PrintedPiece piece, float shoulders, float size, double[] pulls)
    {
        const float legs = 3.5f;
        var jack = part.Sized(size).Part("Jack", new(0, legs, 0));
        toys.AddLimbs(jack, shoulders, pulls);
        piece.Print(jack.Part("Body", new(0, 0, -1)), 1, paint);
    }
}
