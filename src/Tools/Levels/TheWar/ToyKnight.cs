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
    /// <param name="look">The angle by which he raises his head, in degrees.</param>
    /// <param name="nod">The angle by which he raises it farther at the first of the times `nods`. He lowers it again at the next one, and so on.</param>
    public void Add(SceneObject part, float size, float look = 0, float nod = 0, params double[] nods)
    {
        var body = part.Sized(size);
        var head = body.Part("Nape", PrintedPiece.Nape, new(0, 0, look)).Toggles(nod, nods).Part("Head", -PrintedPiece.Nape);
        foreach (var (i, (place, piece)) in new[] { (body, PrintedPiece.KnightBody), (head, PrintedPiece.KnightHead) }.Index())
        {
            PrintedPiece.Draw(place, 1, 0, paint.Cut, piece.Rim);
            piece.Print(place, 1, paint, 2 * i + 1);
        }
    }

    /// <summary>Adds the knight from the front.</summary>
    public void AddFront(SceneObject part, float size) => AddView(part, size, PrintedPiece.KnightFront);

    /// <summary>Adds the knight from behind.</summary>
    public void AddBack(SceneObject part, float size) => AddView(part, size, PrintedPiece.KnightBack);

    private void AddView(SceneObject part, float size, PrintedPiece view)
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
    public void AddHead(SceneObject part, float size) => PrintedPiece.KnightHead.Print(part, size, paint);

    /// <summary>Adds the head of the knight on a stick, which is 9 units long. The middle of the stick is the origin.</summary>
    public void AddOnStick(SceneObject part)
    {
        part.Part("Stick", new(0, 0.2f, 0), new(0, 0, -62)).Draw(0, paint.Body, Outlines.Box(-0.32f, 0.32f, -4.4f, 4.4f));
        AddHead(part.Part("Head", new(2.3f, -2.1f, -0.1f)), 1.45f);
    }

    /// <summary>Adds a neck that is twisted like a screw, with the head of the knight. It has two turns at first.</summary>
    /// <param name="turns">The times at which the neck gets another turn.</param>
    public void AddTwisted(SceneObject part, float size, double[] turns)
    {
        const float rise = 0.86f;
        const int first = 2;
        var screw = part.Sized(size);
        AddHead(screw.Part("Head", new(-0.3f, rise * first - 3, -0.1f)).Steps(new(0, rise, 0), turns), 1.1f);
        for (var i = 0; i < first + turns.Length; i++)
        {
            var turn = screw.Part("Turn", new(-1.3f, rise * i, -0.1f * (first + turns.Length - i))).Shown(i < first ? 0 : turns[i - first]);
            own.AddBar(turn.Part("Leans", default, new(0, 0, 107)), 0, 2.7f, 1.05f);
        }
    }

    /// <summary>Adds the knight with the limbs of a jumping jack. The ground below him is the origin.</summary>
    /// <param name="pulls">The times at which his limbs go down and up in turns.</param>
    public void AddJack(SceneObject part, float size, double[] pulls)
    {
        var jack = part.Sized(size).Part("Jack", new(0, 3.5f, 0));
        lent.AddLimbs(jack, shoulders: 2.3f, pulls);
        Add(jack.Part("Body", new(0, 0, -1)), 1, -14, 34, pulls);
    }
}
