using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>White paper on which a brush paints the path ahead of the line, and a swordsman who cuts this paper.</summary>
internal sealed partial class SamuraiCourse
{
    private const float Depth = 0.4f;

    // Seconds by which the brush is ahead of the line.
    private const float Lead = 2.1f;

    // Widths of the path: normally (`Broad`), near taps in quick succession (`Narrow`), and near such taps in phrase 5 (`Wider`).
    private const float Broad = 3, Narrow = 2.2f, Wider = 2.5f;

    // Seconds in which the camera turns to a new view. The camera is halfway when the page changes.
    private const float ViewTurn = 0.8f;

    // Seconds in which the colours change.
    private const float Change = 0.04f;

    private readonly CourseBuilder course;
    private readonly SamuraiPaints paints = new();
    private readonly float beat;

    private SamuraiCourse(CourseBuilder course) => (this.course, beat) = (course, course.Beat);

    public static void Build(CourseBuilder course) => new SamuraiCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        (course.Zoom, course.View) = (1.5f, new(-26, 12, 0));
        course.HasGoldenGate = false;
        course.GemLead = Lead - 0.3;
        LayPath();
        course.SideMotion = Paint;
        course.Wear(paints.Phrases, Change);
        course.Land(paints.Ground);
        AddBrush();
        RaiseTheWave();
        LiftTheHat();
        StrikeFaster(course.Phrase(3), course.Phrase(4));
        CutThePage();
        LayTheSword();
        PaintTheFireBird();
        course.Wear(paints.WhiteCuts, course.Bar(21), Change);
        StrikeFaster(course.Bar(21), course.Phrase(6));
        LeapOverThePage();
        PaintThePageRed();
        ComeNearer();
        StrikeTheLastBlow();
    }

    // Sets the width of the path, which is narrower where taps follow quickly.
    private void LayPath()
    {
        const double quick = 0.4;
        var corners = course.Way.Corners;
        course.Floor(0, thickness: Depth, motion: Paint);
        for (var leg = 0; leg < corners.Count - 1; leg++)
        {
            var width = Enumerable.Range(leg - 1, 3).Any(near => near >= 0 && near < corners.Count - 1 && corners[near + 1] - corners[near] < quick)
                ? corners[leg] > course.Phrase(5) && corners[leg] < course.Phrase(6) ? Wider : Narrow
                : Broad;
            if (width != course.FloorAt(corners[leg]).Width) course.Floor(corners[leg], width);
        }
    }

    // Lets the brush paint a piece of the path.
    private void Paint(SceneObject leg, double comes, double goes)
    {
        var (place, parent) = (leg.Transform, leg.Parent!);
        var (length, start) = (place.LocalScale.Z, leg.StartOfLeg());
        var time = place.LocalPosition.Z / CourseWay.Ahead(1);
        var stroke = parent.Part("Stroke", start, place.LocalEulerAngles);
        leg.SetParent(stroke, keepWorldPose: false);
        (place.LocalPosition, place.LocalEulerAngles) = (new(0, 0, length / 2), default);
        // Wide strokes have streaks of thinner ink, where the hairs of the brush part.
        foreach (var (i, aside) in (place.LocalScale.X > Narrow ? new[] { -1.14f, 1.23f } : []).Index())
        {
            var (from, share) = (Any((int)(time * 10), i), 0.3f + 0.4f * Any((int)(time * 10), i + 2));
            stroke.Solid("Plane", new(aside, place.LocalScale.Y / 2 + 0.012f, length * (share / 2 + from * (1 - share))),
                new(0.06f, 1, length * share), paints.Dry);
        }

        stroke.Flows(start.Z / CourseWay.Ahead(1) - Lead, length / Hero.SPEED);
    }

    private void AddBrush()
    {
        var piece = new SceneObject("Painting hand");
        var path = course.TraceWay(piece);
        var tip = piece.Part("Tip", new(8, -Depth, 14)).Take(Ink.Brush(beat, 8, paints.Wash, paints.Mist, paints.Strong));
        tip.Add<BezierLookAtPath>(static hand =>
        {
            hand.playMode = true;
            hand.timeOffset = Lead;
            hand.goToPathSpeed = 2000;
        }).path = path;
        course.Put(piece, course.On(0).Straight with { Place = default });
    }
}
