using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The walrus without a tooth. The player meets it again and again, each time larger, with something else in the gap.
internal sealed partial class PlayerGudieCourse
{
    // The size of the walrus at the end, and how far its feet lie below the paper, in world units.
    private const float GiantSize = 3.8f, GiantDepth = 11.5f;

    // The times of the dull knocks in place of the missing note.
    private IEnumerable<double> Knocks => course.Song.Notes("block");

    // Rings around a walrus in the water, which widen with the beat.
    private void AddRipples(Spot spot, float size, double from, double to)
    {
        const int rings = 2;
        var piece = new SceneObject("Ripples");
        for (var i = 0; i < rings; i++)
            piece.Part("Comes", new(0, 0.12f + 0.01f * i, 0)).Grows(from, 0.4f)
                .Part("Goes", default).Shrinks(to - 0.5, new(0.01f, 1, 0.01f))
                .Part("Ripple", default).Beats(i * beat, rings * beat, -1, new(0.7f))
                .Solid("Ripple 24", default, new(size * (10 + 3 * i), 1, size * (9 + 3 * i)), paints.Doodle);
        course.Put(piece, spot.Up(-PathHeight) with { Time = from });
    }

    private Spot SwimmingWalrus => course.On(29.3).Straight.Moved(-13, 4);
    private Spot WalrusOnBooks => course.On(BooksFrom).Straight.Moved(-20, 8).Up(-BooksHeight);

    private void BringWalrus()
    {
        WelcomeWithWalrus();
        LiftWalrus();
        FloatWalrus();
        ThrowWithWalrus();
        EndWithWalrus();
        // An inactive walrus loses the state of its motions, so each motion begins anew.
        foreach (var span in course.Root.FindAll<SongSpan>(includeInactive: true))
            foreach (var motion in span.part.FindAll<AnimatorBase>(includeInactive: true)) motion.ReinitOnStart = true;
    }

    // At the first turn, the walrus becomes real. Later it waits beside the path, still without its tusk.
    private void WelcomeWithWalrus()
    {
        Meet(course.On(0).Straight.Moved(17, 32), 1.7f, -12, course.Bar(2), course.Bar(3) + beat / 2, isInWater: true).AddDashes(paints.Line);
        Meet(course.On(10.47).Straight.Moved(9, 12), 2, course.Bar(2), course.Bar(3), course.Bar(6) + beat, isInWater: true).AddDashes(paints.Line);
    }

    // The walrus tries a rocket as its tusk, which takes off with it.
    private void LiftWalrus()
    {
        const float height = 7;
        var start = course.Bar(9);
        var walrus = Meet(course.On(20).Straight.Moved(21, 0), 2.3f, course.Bar(6), course.Bar(7), course.Bar(10) + 2 * beat, body => body
            .Part("Climbs", default).Floats(start, 1.3f, 1, new(0, 7, 0), Ease.InQuad)
            .Part("Falls", default).Floats(start + 1.6, 0.75f, 1, new(0, -7, 0), Ease.InQuad)
            .Part("Shakes", default).Sways(start - beat, 0.06f, 44, new(0, 0, 1.2f)), isInWater: true);
        walrus.Gap.Part("Rocket", new(0, 0.2f - height, 0)).Take(new Rocket(paints, beat, height).TakeOff(start, start + 1.35));
        course.Put(Moods.Quake(start + 2.35, 0.3f, 0.4f), course.On(start));
    }

    // The walrus swims on its back beside the last gap in the path, and throws the missing piece.
    private void FloatWalrus()
    {
        var walrus = Meet(SwimmingWalrus.Up(0.15f), 1.8f, course.Bar(12), course.Bar(13), course.Bar(16) + beat, isOnBack: true, nods: [Gaps[^1].Note - PieceFlight]);
        walrus.AddDashes(paints.Line);
    }

    // The walrus has borrowed the lighthouse. It strikes a ruler with it, which throws the line up to the books.
    private void ThrowWithWalrus()
    {
        const float size = 2.4f;
        const float lean = 12;
        var borrows = course.Bar(22) + 2 * beat;
        var walrus = Meet(WalrusOnBooks, size, course.Bar(21), borrows, course.Bar(26) + 2 * beat, body => body.Part("Leans", default, new(-lean, 0, 0)), nods: [Throw]);
        var tower = walrus.Gap.Part("Lighthouse", new(0, 0.4f, 0), new(180 + lean, 0, 0)).Grows(borrows + LighthouseFlight - 0.05, 0.1f);
        var inner = tower.Part("Size", default);
        inner.Transform.LocalScale = new(0.3f);
        BuildTower(inner);
        walrus.Stares(Throw + 0.5);
        LaySeesaw();
        MarkFlight();
    }

    // A ruler on a rubber. The walrus strikes its upper end, and the lower end throws the line.
    private void LaySeesaw()
    {
        const float length = 15, width = 3.4f, slope = 14;
        var (from, to) = (course.On(Throw).Place, WalrusOnBooks.Place + new Vector3(2.4f, BooksHeight, -11));
        var way = (to - from) with { Y = 0 };
        var middle = ((from + to) / 2) with { Y = from.Y - PathHeight };
        var piece = new SceneObject("Seesaw");
        piece.Solid("Cube", new(0, 0.8f, 0), new(3, 1.6f, 2), paints.Roof);
        piece.Solid("Cube", new(0, 0.8f, 0), new(3.1f, 1.62f, 0.8f), paints.White);
        var ruler = piece.Part("Ruler", new(0, 1.9f, 0), new(-slope, 0, 0)).Ticks(Throw - 0.04, 0.16f, 1, new(2 * slope, 0, 0), Ease.OutBack);
        ruler.Solid("Cube", default, new(width, 0.4f, length), paints.Sand);
        for (var i = 1; i < length; i++)
            ruler.Solid("Cube", new(width / 2 - (i % 5 == 0 ? 0.8f : 0.4f), 0.22f, i - length / 2), new(i % 5 == 0 ? 1.6f : 0.8f, 0.04f, 0.14f), paints.Wood);
        course.KeepFree(middle, 8, 0);
        // Nothing stands below the flight.
        for (var time = Throw; time < BooksFrom; time += 0.2) course.KeepFree(course.On(time).Place, 6, 0);
        course.Put(piece, new(Throw - 3, middle, MathF.Atan2(way.X, way.Z) * Maths.Degrees));
    }

    // Chalk dots show where the line will fly. Each disappears when the line reaches it.
    private void MarkFlight()
    {
        var dots = new SceneObject("Dots");
        for (var time = Throw + 0.12; time < BooksFrom - 0.1; time += 0.12)
            dots.Part("Dot", course.On(time).Up(course.LeapAt(time) - 2.1f).Place).Grows(time - Foresight, 0.2f)
                .Part("Taken", default).Leaves(time, default, 0.02f).Solid("Sphere 8", default, new(0.7f), paints.Line);
        course.Put(dots, course.On(Throw).Straight with { Place = default });
    }

    // The walrus looks over the edge of the last sheet. The path ends between its tusks, and the last note is the missing one.
    private void EndWithWalrus()
    {
        var end = course.Song.End;
        var walrus = Meet(course.On(end).Straight.Moved(0, 42).Up(-GiantDepth), GiantSize, course.Bar(26), course.Bar(27) + beat, end + 60,
            body => body.Part("Leans", default, new(-10, 0, 0)));
        walrus.AddHands(GiantDepth / GiantSize);
        RollRim(course.On(end).Straight.Moved(0, 28), 2.4f);
        var dashes = walrus.AddDashes(paints.Line);
        dashes.Leaves(end - 0.03, default, 0.01f);
        walrus.Cheers(end);
        walrus.AddTusk(walrus.Gap.Part("New tusk", default).Grows(end - 0.03, 0.8f, Ease.OutElastic));
    }

    /// <summary>Draws the walrus from the time `from` on. At the time `real`, it becomes real, and at the time `gone` it has dived.</summary>
    /// <param name="move">Adds parts that move the walrus, and returns the innermost one.</param>
    private Walrus Meet(Spot spot, float size, double from, double real, double gone, Func<SceneObject, SceneObject>? move = null,
        bool isOnBack = false, bool isInWater = false, double[]? nods = null)
    {
        const double blink = 3.3;
        const float dive = 0.7f;
        if (isInWater) AddRipples(spot, size, real, gone);
        var walrus = new Walrus(isOnBack ? paints.Swimmer : paints.Walrus, beat, size, Knocks, Enumerable.Range(0, 4).Select(i => real + 1.1 + i * blink), nods ?? []);
        var piece = new SceneObject("Walrus");
        piece.Add<Landmark>();
        if (isOnBack) piece.Transform.LocalEulerAngles = new(90, 0, 0);
        piece.Take(WalrusDrawing.Build(from, real, size, paints.Line, Crayon(from, real, 4, paints.Accent)));
        var body = piece.Part("Real", default);
        var pops = body.Part("Dives", default).Leaves(gone - dive, new(0, isOnBack ? 0 : -14 * size, isOnBack ? 14 * size : 0), dive, Ease.InBack).Part("Pops", default).Beats(real, 0.8f, 1, new(0.7f), Ease.OutElastic);
        (move is null ? pops : move(pops)).Take(walrus.Piece);
        piece.Add<SongSpan>(span => (span.part, span.from, span.to) = (body, (float)real, (float)gone));
        course.KeepFree(spot.Place + new Vector3(0, 0, isOnBack ? 5.5f * size : 0), 6 * size, 0);
        course.Put(piece, spot.Up(-PathHeight) with { Time = Math.Max(from, 0) });
        return walrus;
    }
}
