using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>White paper on which a brush paints the path ahead of the line. Sword cuts split the screen.</summary>
internal sealed partial class SamuraiCourse
{
    private const float Depth = 0.4f;

    // Seconds by which the brush is ahead of the line.
    private const float Lead = 2.1f;

    // Widths of the path: normally (`Broad`), near taps in quick succession (`Narrow`), and near such taps in phrase 5 (`Wider`).
    private const float Broad = 3, Narrow = 2.2f, Wider = 2.5f;

    private readonly CourseBuilder course;
    private readonly SamuraiPaints paints = new();
    private readonly float beat;

    private readonly Views views;

    private SamuraiCourse(CourseBuilder course)
    {
        this.course = course;
        beat = course.Beat;
        views = new(2.4f,
            (0, new(-18, 12, 0), 1.4f), (course.Song.Taps[0], new(-26, 0, 0), 1.3f), (course.Bar(5.75), new(-19, 8, 0), 1.5f), (Swings, new(-15, -26, 0), 1.7f),
            (course.Phrase(3), new(9, 0, 0), 1.6f), (Rises, new(-23, 0, 0), 1.4f),
            (Leaps, new(-20, -38, 0), 1.5f), (course.Bar(18.5), new(-23, 0, 0), 1.4f), (course.Bar(21), new(9, 0, 0), 1.7f),
            (course.Phrase(6) - 2 * beat, new(-18, 0, 0), 1.6f), (Opens - 1, new(22, 0, 0), 1.7f),
            (course.Bar(27.25), new(-22, 0, 0), 2.1f), (course.Bar(30), new(-23, 0, 0), 1.5f));
    }

    public static void Build(CourseBuilder course) => new SamuraiCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        course.HasGoldenGate = false;
        course.GemLead = Lead - 0.3;
        LayPath();
        course.SideMotion = Paint;
        WearThePaper();
        LayThePages();
        course.Pattern(Motifs.Drift, paints.Motif, 0, Opens - 5, 8, every: 3, height: 0.11f);
        course.Pattern(Motifs.Drift, paints.Motif, Lands, course.Song.End + 4, 8, every: 3, height: 0.11f);
        views.Set(course);
        course.CrossCorners(_ => Motifs.Leaf(paints.Shade, paints.Red), course.Bar(3), course.Song.End);
        AddBrush();
        AddSky();
        RaiseTheWave();
        Splash();
        SpillInk();
        PaintCircles();
        PaintGates();
        PlantMaples();
        DropLeaves(Swings, course.Phrase(3) - 1);
        // The line leaves to the right here, so that most of the paper is free.
        DropLeaf(0, course.Phrase(3) - beat, 4.4f, course.On(course.Phrase(3)).Straight.Moved(2.4f, -14.5f).Up(-Depth));
        DropLeaves(course.Phrase(7) + 3 * beat, course.Bar(30), isLeft: true);
        PaintTheLand();
        PlantBesideTheCut();
        PaintTheGarden();
        PaintThePond();
        SweepThePaper(course.Phrase(2), course.Phrase(3) - 1);
        SweepThePaper(course.Phrase(5), course.Bar(19) - 2);
        PaintTheFireBird(course.Bar(20), course.Phrase(6));
        SweepThePaper(course.Phrase(7) - 2 * beat, course.Song.End);
        OpenTheGash();
        CrossTheSwords();
        CutThePicture();
        StrikeTheLastBlow();
    }

    // Sets the colours for each phrase. The red begins with the single note of the blade, before its phrase.
    private void WearThePaper()
    {
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, i == 6 ? Blow : course.Phrase(i + 1));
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
            var drop = Math.Abs(corners[leg] - Breaks) < 0.01 ? Drop : 0;
            if (drop > 0 || width != course.FloorAt(corners[leg]).Width) course.Floor(corners[leg], width, drop);
        }

        course.Jump(Leaps, 0.95, 5);
    }

    // Times in seconds at which the camera begins to look from the right (`Swings`), and to rise from the pond to the horizon (`Rises`).
    private double Swings => course.Bar(6.25);
    private double Rises => course.Phrase(4) - 2.2;

    // Lets the brush paint a piece of the path, or builds the piece from planks.
    private void Paint(SceneObject leg, double comes, double goes)
    {
        var (place, parent) = (leg.Transform, leg.Parent!);
        var (length, start) = (place.LocalScale.Z, place.LocalPosition - place.Forward * place.LocalScale.Z / 2);
        var time = place.LocalPosition.Z / CourseWay.Ahead(1);
        if (time > course.Phrase(3) && time < course.Phrase(4))
        {
            Twist(leg);
            return;
        }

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

    // Builds a straight part of the path from twisted planks, which turn flat before the line arrives.
    private void Twist(SceneObject leg)
    {
        const float length = 1.1f, apart = 0.12f;
        var (place, parent) = (leg.Transform, leg.Parent!);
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

    // Paints upright circles around the path, through which the line runs.
    private void PaintCircles()
    {
        const float radius = 8.4f;
        const int strokes = 14;
        foreach (var (i, time) in course.Beats(course.Bar(4.75), course.Bar(6.5), every: 4).Index())
        {
            var circle = new SceneObject("Circle in the air", course.Root);
            circle.Transform.LocalPosition = new(MiddleAt(time), 0.7f * radius, CourseWay.Ahead(time));
            var ring = circle.Part("Splashes", default).Bursts(time + 0.08, 5, 0.45f);
            for (var n = 0; n < strokes; n++)
            {
                Vector3[] spine = [.. Enumerable.Range(0, 5).Select(step => PointAt(n + step * 1.08f / 4))];
                ring.Part("Stroke", default).Grows(time - 5 * beat + 0.05 * n, 0.1f, Ease.OutQuad)
                    .Board(Ink.Stroke(spine), default, 1, 1, 0.05f, i % 2 == 1 ? paints.Dry : paints.Strong);
            }
        }

        // The stroke begins wide and ends thin. The circle is open at the bottom, where the path runs through.
        static Vector3 PointAt(float stroke)
        {
            var (share, angle) = (stroke / strokes, (222 - 264 * stroke / strokes) * Maths.Radians);
            return new(radius * MathF.Cos(angle), radius * MathF.Sin(angle), 1.5f - 1.1f * share + 0.16f * MathF.Sin(9 * share));
        }
    }

    private float MiddleAt(double time) => course.Way.MeanX(course.Beats(time - 3, time + 3));

    // Paints large gates over the path.
    private void PaintGates()
    {
        const float width = 30, height = 25;
        foreach (var (i, time) in course.Beats(course.Phrase(7) + 6 * beat, course.Bar(32), every: 4).Index())
        {
            var comes = Math.Max(time - 8 * beat, course.Phrase(7) + 0.5 * i * beat);
            var spot = course.On(time).Straight.Up(-Depth);
            spot = spot with { Place = spot.Place with { X = MiddleAt(time) } };
            foreach (var side in new[] { -1, 1 }) course.TryTake(spot.Moved(0.38f * side * width, 0).Place, 1, 2, time);
            var gate = new SceneObject("Great gate");
            var stand = gate.Part("Stand", default).Leaves(Math.Min(time + 2 * beat, course.Bar(31) - 0.6), new(0, 3 * height, 0), 0.5f);
            stand.Take(Ink.Torii(comes, width, height, paints.Flat));
            // The black bases of the posts.
            foreach (var side in new[] { -1, 1 })
                stand.Part("Shoe", new(0.39f * side * width, 0, 0)).Flows(comes, 0.3f, isUpwards: true)
                    .Solid("Cube", new(0, 0.05f * height, 0), new(0.09f * width, 0.1f * height, 0.09f * width), paints.Strong);
            course.Put(gate, spot);
        }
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
