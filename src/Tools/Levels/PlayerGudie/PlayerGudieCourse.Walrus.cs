using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The walrus without a tooth. The player meets it again and again, each time larger, with something else in the gap.
internal sealed partial class PlayerGudieCourse
{
    // The size of the walrus at the end, and how far its feet lie below the paper, in world units.
    private const float GiantSize = 4.2f, GiantDepth = 17;

    // The times of the dull knocks in place of the missing note.
    private IEnumerable<double> Knocks => course.Song.Notes("block");

    private void BringWalrus()
    {
        WelcomeWithWalrus();
        LiftWalrus();
        FloatWalrus();
        ThrowWithWalrus();
        EndWithWalrus();
    }

    // At the first turn, the walrus becomes real. Later it waits beside the path, still without its tusk.
    private void WelcomeWithWalrus()
    {
        Meet(course.On(0).Straight.Moved(25, 29), 1.6f, -12, course.Bar(2), course.Bar(3) + 2 * beat, paints.Near).AddDashes(paints.Line);
        Meet(course.On(8.9).Straight.Moved(-15.5f, 1), 1.8f, course.Bar(2) + beat, course.Bar(4), course.Bar(6) + beat, paints.Near).AddDashes(paints.Line);
    }

    // The walrus tries a rocket as its tusk, which takes off with it.
    private void LiftWalrus()
    {
        const float height = 7;
        var start = course.Bar(9);
        var walrus = Meet(course.On(19.4).Straight.Moved(21, 0), 2.3f, course.Bar(6), course.Bar(7), start + 4.6, paints.Near, body => body
            .Part("Climbs", default).Floats(start, 1.3f, 1, new(0, 11, 0), Ease.InQuad)
            .Part("Falls", default).Floats(start + 1.6, 0.75f, 1, new(0, -11, 0), Ease.InQuad)
            .Part("Shakes", default).Sways(start - beat, 0.06f, 44, new(0, 0, 1.2f)));
        walrus.Gap.Part("Rocket", new(0, 0.2f - height, 0)).Take(new Rocket(paints, beat, height).TakeOff(start, start + 1.35));
        course.Put(Moods.Quake(start + 2.35, 0.3f, 0.4f), course.On(start));
    }

    // The walrus swims on its back beside the last gap in the path.
    private void FloatWalrus()
    {
        var walrus = Meet(course.On(29.3).Straight.Moved(-11, 8), 1.3f, course.Bar(12), course.Bar(13), course.Bar(16) + beat, paints.Near, isOnBack: true);
        walrus.AddDashes(paints.Line);
    }

    // The walrus has borrowed the lighthouse. It strikes a ruler with it, which throws the line up to the books.
    private void ThrowWithWalrus()
    {
        const float size = 2.4f, lean = 12;
        var place = course.On(BooksFrom).Straight.Moved(-22, 8).Up(-BooksHeight);
        var walrus = Meet(place, size, course.Bar(21), course.Bar(22) + 2 * beat, course.Bar(26) + 2 * beat, paints.Near, body => body.Part("Leans", default, new(-lean, 0, 0)), nods: [Throw]);
        var tower = walrus.Gap.Part("Lighthouse", new(0, 0.4f, 0), new(180 + lean, 0, 0));
        tower.Transform.LocalScale = new(0.33f);
        BuildTower(tower);
    }

    // The walrus looks over the edge of the last sheet. The path ends between its tusks, and the last note is the missing one.
    private void EndWithWalrus()
    {
        var end = course.Song.End;
        var walrus = Meet(course.On(end).Straight.Moved(0, 42).Up(-GiantDepth), GiantSize, course.Bar(26), course.Bar(27) + 2 * beat, end + 60, paints.Distant);
        walrus.Piece.Add<Landmark>();
        var dashes = walrus.AddDashes(paints.Line);
        dashes.Leaves(end - 0.03, default, 0.01f);
        walrus.AddTusk(walrus.Gap.Part("New tusk", default).Grows(end - 0.03, 0.8f, Ease.OutElastic));
    }

    /// <summary>Draws the walrus from the time `from` on. At the time `real`, it becomes real, and at the time `gone` it has dived.</summary>
    /// <param name="move">Adds parts that move the walrus, and returns the innermost one.</param>
    private Walrus Meet(Spot spot, float size, double from, double real, double gone, WalrusLook look, Func<SceneObject, SceneObject>? move = null,
        bool isOnBack = false, double[]? nods = null)
    {
        const double blink = 3.3;
        const float dive = 0.7f;
        var walrus = new Walrus(look, beat, size, Knocks, Enumerable.Range(0, 4).Select(i => real + 1.1 + i * blink), nods ?? []);
        var piece = new SceneObject("Walrus");
        if (isOnBack) piece.Transform.LocalEulerAngles = new(90, 0, 0);
        piece.Take(WalrusDrawing.Build(from, real, size, paints.Line, Crayon(from, real, 4, paints.Accent)));
        var body = piece.Part("Real", default);
        var pops = body.Part("Dives", default).Leaves(gone - dive, new(0, isOnBack ? 0 : -14 * size, isOnBack ? 14 * size : 0), dive, Ease.InBack).Part("Pops", default).Beats(real, 0.8f, 1, new(0.7f), Ease.OutElastic);
        (move is null ? pops : move(pops)).Take(walrus.Piece);
        piece.SwitchesOn(body, real, gone, hasMotions: true);
        course.KeepFree(spot.Place, 5 * size, 0);
        course.Put(piece, spot.Up(-PathHeight) with { Time = Math.Max(from, 0) });
        return walrus;
    }
}
