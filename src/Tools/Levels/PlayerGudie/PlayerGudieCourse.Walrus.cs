using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The walrus without a tooth. The player meets it again and again, with something else in the gap.
internal sealed partial class PlayerGudieCourse
{
    // The size of the walrus at the end, and how far its feet lie below the paper, in world units.
    private const float GiantSize = 3.8f, GiantDepth = 11.5f;

    private Spot SwimmingWalrus => course.On(course.Bar(15)).Straight.Moved(-13, 4);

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
        WalrusVisit[] visits =
        [
            // Most of the first drawing is there before the run.
            new(course.On(0).Straight.Moved(17, 32), 1.7f, -12, course.Bar(2), course.Bar(3) + beat / 2),
            new(course.On(course.Bar(6)).Straight.Moved(9, 12), 2, course.Bar(2), course.Bar(3), course.Bar(6) + beat),
        ];
        foreach (var visit in visits)
        {
            AddRipples(visit);
            Meet(visit).AddDashes(paints.Line);
        }
    }

    // The walrus tries a rocket as its tusk, which takes off with it.
    private void LiftWalrus()
    {
        const float rocket = 7, height = 7, climb = 1.3f, fall = 0.75f, shake = 0.06f;
        const int shakes = 44;
        var (start, drops) = (course.Bar(9), course.Bar(9) + 1.6);
        var visit = new WalrusVisit(course.On(course.Bar(10.5)).Straight.Moved(21, 0), 2.3f, course.Bar(6), course.Bar(7), course.Bar(10) + 2 * beat)
        {
            Move = body => body.Part("Climbs", default).Floats(start, climb, 1, new(0, height, 0), Ease.InQuad)
                .Part("Falls", default).Floats(drops, fall, 1, new(0, -height, 0), Ease.InQuad)
                .Part("Shakes", default).Sways(start - beat, shake, shakes, new(0, 0, 1.2f)),
        };
        AddRipples(visit);
        Meet(visit).Gap.Part("Rocket", new(0, 0.2f - rocket, 0)).Take(new Rocket(paints, beat, rocket).TakeOff(start, start + climb));
        course.Put(Moods.Quake(drops + fall, 0.3f), course.On(start));
    }

    // The walrus swims on its back beside the last gap in the path, and throws the missing piece.
    private void FloatWalrus()
    {
        // The drawing lies slightly above the water, so that it does not flicker.
        var visit = new WalrusVisit(SwimmingWalrus.Up(0.15f), 1.8f, course.Bar(12), course.Bar(13), course.Bar(16) + beat)
        {
            IsOnBack = true,
            Nods = [Gaps[^1].Note - PieceFlight],
        };
        Meet(visit).AddDashes(paints.Line);
    }

    // The walrus looks over the edge of the last sheet. The path ends between its tusks, and the last note is the missing one.
    private void EndWithWalrus()
    {
        const float lean = -10, ahead = 42, rim = 28;
        const double before = 0.03;
        var end = course.Song.End;
        var walrus = Meet(new(course.On(end).Straight.Moved(0, ahead).Up(-GiantDepth), GiantSize, course.Bar(26), course.Bar(27) + beat, end + 60)
        {
            Move = static body => body.Part("Leans", default, new(lean, 0, 0)),
        });
        walrus.AddHands(GiantDepth / GiantSize);
        RollRim(course.On(end).Straight.Moved(0, rim), 2.4f);
        walrus.AddDashes(paints.Line).Leaves(end - before, default, 0.01f);
        walrus.AddTusk(walrus.Gap.Part("New tusk", default).Grows(end - before, 0.8f, Ease.OutElastic));
        walrus.Cheers(end);
    }

    private Walrus Meet(WalrusVisit visit)
    {
        const int blinks = 4;
        const double blink = 3.3;
        const float dive = 0.7f, depth = 14;
        var (size, real) = (visit.Size, visit.Real);
        // The walrus starts at the dull knocks in place of the missing note.
        var walrus = new Walrus(visit.IsOnBack ? paints.Swimmer : paints.Walrus, beat, size, course.Song.Notes("block"),
            Enumerable.Range(0, blinks).Select(i => real + 1.1 + i * blink), visit.Nods);
        var piece = new SceneObject("Walrus");
        piece.Add<Landmark>();
        if (visit.IsOnBack) piece.Transform.LocalEulerAngles = new(90, 0, 0);
        piece.Take(WalrusDrawing.Build(visit.Drawn, real, size, paints.Line));
        var body = piece.Part("Real", default);
        visit.Move(body.Part("Dives", default).Leaves(visit.Gone - dive, (visit.IsOnBack ? Vector3.UnitZ : -Vector3.UnitY) * depth * size, dive, Ease.InBack)
            .Part("Pops", default).Beats(real, 0.8f, 1, new(0.7f), Ease.OutElastic)).Take(walrus.Piece);
        piece.Add<SongSpan>(span => (span.part, span.from, span.to) = (body, (float)real, (float)visit.Gone));
        course.KeepFree(visit.Spot.Place + new Vector3(0, 0, visit.IsOnBack ? 5.5f * size : 0), 6 * size, 0);
        var spot = visit.Spot.Up(-PathHeight) with { Time = Math.Max(visit.Drawn, 0) };
        course.Put(piece, spot);
        course.Put(WalrusDrawing.Hand(visit.Drawn, real, piece.Transform.ToWorld, Crayon(visit.Drawn, real, 4 * size, paints.Accent)), spot with { Place = default });
        return walrus;
    }

    // Rings around a walrus in the water, which widen with the beat.
    private void AddRipples(WalrusVisit visit)
    {
        const int rings = 2;
        var piece = new SceneObject("Ripples");
        for (var i = 0; i < rings; i++)
            piece.Part("Comes", new(0, 0.12f + 0.01f * i, 0)).Grows(visit.Real, 0.4f)
                .Part("Goes", default).Shrinks(visit.Gone - 0.5, new(0.01f, 1, 0.01f))
                .Part("Ripple", default).Beats(i * beat, rings * beat, -1, new(0.7f))
                .Solid("Ripple 24", default, new(visit.Size * (10 + 3 * i), 1, visit.Size * (9 + 3 * i)), paints.Doodle);
        course.Put(piece, visit.Spot.Up(-PathHeight) with { Time = visit.Real });
    }
}
