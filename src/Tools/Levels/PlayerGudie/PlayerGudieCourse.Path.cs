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

    // The path as a flat strip on the paper, like a road on a map.
    private readonly SceneObject plan = new("Plan");

    private double SpanFrom => course.Bar(12) + 1.25 * beat;
    private double SpanTo => SpanFrom + beat;

    // Shows a straight part of the path as an outline, which is filled in ahead of the line.
    private void FillIn(SceneObject leg, double comes, double goes)
    {
        var (place, parent) = (leg.Transform, leg.Parent!);
        var (length, width, thickness) = (place.LocalScale.Z, place.LocalScale.X, place.LocalScale.Y);
        var start = place.LocalPosition - place.Forward * length / 2;
        parent.Solid("Edges Cube", place.LocalPosition, place.LocalScale, paints.Chalk, place.LocalEulerAngles);
        plan.Solid("Plane", place.LocalPosition with { Y = 0.086f - PathHeight }, new(width, 1, length), paints.Plan, place.LocalEulerAngles);
        leg.Get<MeshRenderer>()!.RemoveNow();

        var stretch = parent.Part("Stretch", default);
        var pieces = stretch.Part("Pieces", default);
        var span = new SceneObject("Span");
        var count = (int)Math.Ceiling(length / Hero.SPEED / MaxPiece);
        for (var i = 0; i < count; i++)
        {
            var from = start + place.Forward * length * i / count;
            var isSpan = from.Z > CourseWay.Ahead(SpanFrom) && from.Z < CourseWay.Ahead(SpanTo);
            var piece = (isSpan ? span : pieces).Part("Piece", from, new(0, place.LocalEulerAngles.Y - 90, 0));
            piece.Transform.LocalScale = new(length / count, thickness, width);
            piece.Solid("Cube", new(0.5f, 0, 0), Vector3.One, paints.Path);
            // The first pieces would have to grow before the song begins, so they are visible from the start.
            if (!isSpan && from.Z > CourseWay.Ahead(Foresight))
                piece.Add<ScaleAnimator>(static grow => (grow.DisableRendB4Anim, grow.ease) = (true, Ease.OutCubic));
        }

        stretch.Add<ScalePathController>(grow => grow.triggerOffset = -Foresight).ApplyPathScales();
        if (span.Children.Count > 0) Close(parent.Take(span).Child("Span")!);
    }

    // Closes the gap in the path over the river just before the line arrives.
    private void Close(SceneObject span)
    {
        span.Add<ResetMesh>();
        var hidden = span.Add<HiddenDridgeSpan>();
        span.Add<TimeAnimator>(close => close.TriggerTime = (float)SpanFrom - 0.5f).OnTriggered.Wire(hidden, nameof(hidden.EnableMeshes));
    }

    // Adds the pencil, whose tip runs along the path ahead of the line.
    private void AddPencil()
    {
        const double lead = Foresight - 0.1;
        var piece = new SceneObject("Drawing hand");
        var path = course.TraceWay(piece);
        // The pencil starts beside the path and then moves onto it.
        var tip = piece.Part("Tip", new(-6, 0, 4)).Take(Pencil.Build(beat, 7, paints.Accent, paints.Pale, paints.Dark, paints.Roof));
        var drawing = tip.Add<BezierLookAtPath>(hand =>
        {
            hand.path = path;
            hand.playMode = true;
            hand.timeOffset = (float)lead;
            hand.goToPathSpeed = 60;
        });
        var reset = piece.Add<TimeAnimator>();
        reset.OnReseted.Wire(drawing, nameof(drawing.Reset));
        reset.OnReseted.Wire(drawing, nameof(drawing.Play));
        course.Put(piece, course.On(0).Straight with { Place = default });
    }
}
