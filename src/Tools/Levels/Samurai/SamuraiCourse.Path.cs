using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The path, which a brush paints ahead of the line.
internal sealed partial class SamuraiCourse
{
    // Widths of the path: normally (`Broad`), near taps in quick succession (`Narrow`), and near such taps in phrase 5 (`Wider`).
    private const float Broad = 3, Narrow = 2.2f, Wider = 2.5f;

    // The height of the bridge over the pond, and the distance from the white paper down to the red one.
    private const float Arch = 6.5f, Drop = 15;

    // The bridge over the pond, and the stairs that lead up again from the red paper. Both begin at a tap. They end between two taps, so that the square at the
    // last corner carries a line that turns late.
    private (double From, double To, (double Time, float Height)[] Heights)[] Ascents =>
    [
        (course.Bar(10), course.Bar(11.8), [(course.Bar(10.8), Arch), (course.Bar(11.6), 0), (course.Bar(11.8), 0)]),
        (Climbs, Arrives + 0.43, [(Arrives - 0.1, Drop), (Arrives + 0.43, Drop)]),
    ];

    private void LayPath()
    {
        const double same = 0.01;
        var corners = course.Way.Corners;
        course.Floor(0, thickness: Depth, motion: Paint);
        for (var leg = 0; leg < corners.Count - 1; leg++)
        {
            var time = corners[leg];
            if (Ascents.Any(way => time > way.From + same && time < way.To)) continue;
            var width = WidthOf(leg);
            var drop = Math.Abs(time - Breaks) < same ? Drop : 0;
            if (drop > 0 || width != course.FloorAt(time).Width) course.Floor(time, width, drop);
            foreach (var way in Ascents)
                if (Math.Abs(way.From - time) < same) course.Raise(way.From, way.To, way.Heights);
        }

        course.Jump(Leaps, 0.95, 5);
    }

    // Returns the width of a straight part of the path, which is narrower where taps follow quickly.
    private float WidthOf(int leg)
    {
        const double quick = 0.4;
        var corners = course.Way.Corners;
        var isQuick = Enumerable.Range(leg - 1, 3).Any(near => near >= 0 && near < corners.Count - 1 && corners[near + 1] - corners[near] < quick);
        if (!isQuick) return Broad;
        return corners[leg] > course.Phrase(5) && corners[leg] < course.Phrase(6) ? Wider : Narrow;
    }

    // Lets the brush paint a piece of the path, or builds the piece from planks.
    private void Paint(SceneObject leg, double comes, double goes)
    {
        var place = leg.Transform;
        var parent = leg.Parent!;
        var length = place.LocalScale.Z;
        var start = place.LocalPosition - place.Forward * place.LocalScale.Z / 2;
        var time = place.LocalPosition.Z / CourseWay.Ahead(1);
        if (time > course.Phrase(3) && time < course.Phrase(4))
        {
            Twist(leg);
            return;
        }

        var stroke = parent.Part("Stroke", start, place.LocalEulerAngles);
        leg.SetParent(stroke, keepWorldPose: false);
        place.LocalPosition = new(0, 0, length / 2);
        place.LocalEulerAngles = default;
        // Wide strokes have streaks of thinner ink, where the hairs of the brush part.
        foreach (var (i, aside) in (place.LocalScale.X > Narrow ? new[] { -1.14f, 1.23f } : []).Index())
        {
            var from = Any((int)(time * 10), i);
            var share = 0.3f + 0.4f * Any((int)(time * 10), i + 2);
            stroke.Solid("Plane", new(aside, place.LocalScale.Y / 2 + 0.012f, length * (share / 2 + from * (1 - share))),
                new(0.06f, 1, length * share), paints.Dry);
        }

        stroke.Flows(start.Z / CourseWay.Ahead(1) - Lead, length / Hero.SPEED);
    }

    // Builds a straight part of the path from twisted planks, which turn flat before the line arrives.
    private void Twist(SceneObject leg)
    {
        const float length = 1.1f, apart = 0.12f;
        var place = leg.Transform;
        var parent = leg.Parent!;
        var count = Math.Max((int)MathF.Round(place.LocalScale.Z / length), 1);
        var step = place.LocalScale.Z / count;
        for (var i = 0; i < count; i++)
        {
            var spot = place.LocalPosition + place.Forward * ((i + 0.5f) * step - place.LocalScale.Z / 2);
            var time = spot.Z / CourseWay.Ahead(1);
            var roll = 140 * MathF.Sin((float)time * 2.4f);
            var plank = parent.Part("Plank", spot, place.LocalEulerAngles).Part("Turn", default);
            plank.Solid("Cube", default, new(place.LocalScale.X, place.LocalScale.Y, step - apart), paints.Path);
            // The planks lie flat a bar and a half before the line arrives, so that its way is clear.
            plank.Unfolds(time - 1.5 * course.Song.BarLength, new(0, 0, roll), 0.6f);
        }

        leg.Get<MeshRenderer>()!.RemoveNow();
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
