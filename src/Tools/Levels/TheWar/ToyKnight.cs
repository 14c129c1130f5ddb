using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The black knight, and what the toys make of him. He looks to the right. The middle of his foot is the origin unless a method says otherwise.
/// </summary>
/// <param name="lent">The toys whose parts he borrows.</param>
internal sealed class ToyKnight(PrintPaint paint, ChessToys lent)
{
    private readonly ChessToys own = new(paint);

    /// <summary>Adds the knight with a line around him. He is 6 times as high as `size`. If `size` is negative, he looks to the left.</summary>
    public void Add(SceneObject part, float size) => Add(part, size, PrintedPiece.Knight);

    /// <summary>Adds the knight from the front.</summary>
    public void AddFront(SceneObject part, float size) => Add(part, size, PrintedPiece.KnightFront);

    /// <summary>Adds the knight from behind.</summary>
    public void AddBack(SceneObject part, float size) => Add(part, size, PrintedPiece.KnightBack);

    private void Add(SceneObject part, float size, PrintedPiece view)
    {
        PrintedPiece.Draw(part, size, 0, paint.Cut, view.Rim);
        view.Print(part, size, paint, 1);
    }

    /// <summary>Adds the knight, who turns round by a quarter at each of the times.</summary>
    public void AddTurning(SceneObject part, float size, double[] turns)
    {
        Action<SceneObject>[] views = [view => Add(view, size), view => AddFront(view, size), view => Add(view, -size), view => AddBack(view, size)];
        views[0](part.Shown(0, turns[0]));
        foreach (var (i, time) in turns.Index())
            views[(i + 1) % views.Length](part.Shown(time, i + 1 < turns.Length ? turns[i + 1] : double.MaxValue));
    }

    /// <summary>Adds the head of the knight.</summary>
    public void AddHead(SceneObject part, float size) => PrintedPiece.PrintHead(part, size, paint);

    /// <summary>Adds the knight with a neck that is twisted like a screw.</summary>
    /// <param name="turns">The times at which the neck gets another turn.</param>
    public void AddTwisted(SceneObject part, float size, double[] turns)
    {
        const float rise = 0.86f, first = 1.35f;
        var screw = part.Sized(size);
        AddHead(screw.Part("Head", new(-0.3f, first - 2.5f, -0.1f)).Steps(new(0, rise, 0), turns), 1);
        foreach (var (i, time) in turns.Index())
        {
            var turn = screw.Part("Turn", new(-1.25f, first + rise * i, -0.1f * (turns.Length - i))).Shown(time);
            own.AddBar(turn.Part("Leans", default, new(0, 0, 107)), 0, 2.6f, 1.05f);
        }

        PrintedPiece.PrintFoot(screw.Part("Foot", new(0, 0, -0.8f)), 1, paint);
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
