using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The path, and the pencil that draws it.
internal sealed partial class PlayerGudieCourse
{
    // Height of the top of the path above the paper.
    private const float PathHeight = 1;

    // Seconds by which the path is filled in ahead of the line (`Foresight`), and the maximum length of each piece, also in seconds (`MaxPiece`).
    private const float Foresight = 1.2f;
    private const double MaxPiece = 0.35;

    // The time in seconds for which a missing piece of the path flies to its place.
    private const float PieceFlight = 0.45f;

    // The path as a flat strip on the paper, like a road on a map.
    private readonly SceneObject plan = new("Plan");

    // The gaps in the path, each with the note at which its piece falls into place: too early, in time and too late.
    private (double Note, double From, double To)[] Gaps =>
        [(course.Bar(11.5), 23.45, 24.05), (course.Bar(13.5), 26.66, 27.06), (course.Bar(15) + beat / 2, 29.82, 30.62)];

    // Shows a straight part of the path as an outline, which is filled in ahead of the line.
    private void FillIn(SceneObject leg, double comes, double goes)
    {
        const double hindsight = 0.4;
        var (place, parent) = (leg.Transform, leg.Parent!);
        var (length, width, thickness) = (place.LocalScale.Z, place.LocalScale.X, place.LocalScale.Y);
        var start = place.LocalPosition - place.Forward * length / 2;
        plan.Solid("Edges Cube", place.LocalPosition, place.LocalScale, paints.Chalk, place.LocalEulerAngles);
        plan.Solid("Plane", place.LocalPosition + new Vector3(0, thickness / 2 + 0.1f - PathHeight, 0), new(width, 1, length), paints.Plan, place.LocalEulerAngles);
        leg.Get<MeshRenderer>()!.RemoveNow();
        foreach (var lane in leg.Children) lane.Comes(goes - hindsight - Foresight, default, 0.01f);

        var stretch = parent.Part("Stretch", default);
        var pieces = stretch.Part("Pieces", default);
        foreach (var (from, to) in CutAtGaps(start, place.Forward * length))
        {
            var middle = (from + to).Z / 2 / CourseWay.Ahead(1);
            var gap = Array.FindIndex(Gaps, gap => middle > gap.From && middle < gap.To);
            var piece = (gap < 0 ? pieces : parent.Part("Span", default)).Part("Piece", from, new(0, place.LocalEulerAngles.Y - 90, 0));
            piece.Transform.LocalScale = new(Vector3.Distance(from, to), thickness, width);
            piece.Solid("Cube", new(0.5f, 0, 0), Vector3.One, paints.Path);
            if (gap >= 0) Close(piece.Parent!, gap);
            // The first pieces would have to grow before the song begins, so they are visible from the start.
            else if (from.Z > CourseWay.Ahead(Foresight))
                piece.Add<ScaleAnimator>(static grow => (grow.DisableRendB4Anim, grow.ease) = (true, Ease.OutCubic));
        }

        stretch.Add<ScalePathController>(grow => grow.triggerOffset = -Foresight).ApplyPathScales();
    }

    // Cuts a straight part of the path into short pieces, and where a gap begins or ends.
    private IEnumerable<(Vector3 From, Vector3 To)> CutAtGaps(Vector3 start, Vector3 way)
    {
        var count = (int)Math.Ceiling(way.Length() / Hero.SPEED / MaxPiece);
        var ends = Gaps.SelectMany(static gap => new[] { gap.From, gap.To }).Select(time => (CourseWay.Ahead(time) - start.Z) / way.Z);
        float[] cuts = [.. Enumerable.Range(0, count + 1).Select(i => (float)i / count).Concat(ends.Where(static share => share is > 0 and < 1)).Order()];
        return cuts.Zip(cuts.Skip(1), (from, to) => (start + from * way, start + to * way));
    }

    // Lets a missing piece of the path fly into its gap. The last piece lies on the belly of the swimming walrus before.
    private void Close(SceneObject span, int number)
    {
        var start = Gaps[number].Note - PieceFlight;
        var isHeld = number == Gaps.Length - 1;
        var shown = isHeld ? course.Bar(14) : start;
        var from = isHeld ? SwimmingWalrus.Place + new Vector3(0, 5.4f, 1.5f) - course.On((Gaps[number].From + Gaps[number].To) / 2).Place : new(0, 13, 0);
        span.Add<ResetMesh>();
        var hidden = span.Add<HiddenDridgeSpan>();
        span.Add<TimeAnimator>(show => show.TriggerTime = (float)shown).OnTriggered.Wire(hidden, nameof(hidden.EnableMeshes));
        span.Rises(start, from, PieceFlight, Ease.InQuad);
    }

    // Chalk dust rises where a missing piece has fallen into its gap.
    private void AddDust()
    {
        var piece = new SceneObject("Dust");
        var dust = piece.Add<ParticleForBridge>();
        dust.myParticles = [.. Gaps.Select(gap => piece.Part("Cloud", course.On((gap.From + gap.To) / 2).Place, new(-90, 0, 0)).Add<ParticleSystem>(cloud =>
        {
            cloud.SetLook(Mesh.Shape("Facets 6"), paints.White);
            cloud.SetEmitter(EmitterShape.Cone, new(1.6f));
            (cloud.PlaysOnAwake, cloud.IsLooping, cloud.Duration) = (false, false, 0.1f);
            cloud.SetFlow(rate: 260, max: 30);
            cloud.SetStart(lifetime: new(0.4f, 0.8f), speed: new(3, 9), size: new(0.3f, 0.8f));
            cloud.Gravity = 1.4f;
            cloud.SizeOverLife = new([new(0, 1, 0, 0), new(1, 0, -1.6f, 0)]);
        }))];
        foreach (var (i, gap) in Gaps.Index()) piece.CallsOnce(gap.Note, dust, nameof(dust.PlayParticle), argument: i);
        course.Put(piece, course.On(Gaps[0].Note).Straight with { Place = default });
    }

    // Adds the pencil, whose tip runs along the path ahead of the line.
    private void AddPencil()
    {
        const double lead = Foresight - 0.1;
        var piece = new SceneObject("Drawing hand");
        var path = course.TraceWay(piece);
        // The pencil starts beside the path and then moves onto it.
        piece.Part("Tip", new(-6, 0, 4)).Take(Pencil.Build(beat, 7, paints.Accent, paints.Pale, paints.Dark, paints.Roof)).DrawsAlong(path, lead, 60);
        course.Put(piece, course.On(0).Straight with { Place = default });
    }
}
