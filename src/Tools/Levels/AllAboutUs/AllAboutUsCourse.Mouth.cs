/*
 * Builds the robot's head around the end of the path and times its show from bar 44.7 until after
 * the last note. KeepTheMouthFree claims the ground, so it has to run before other scenery looks
 * for room there. OpenTheMouth then builds the head and calls the helpers for throat, eyes, tongue
 * and fists. Most parts hang below the head and inherit its scale and movement, but the tongue
 * hangs below the course root, because it must lie still along the path.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The finish, at which the path runs into the robot's mouth.
internal sealed partial class AllAboutUsCourse
{
    // The position and the size of the robot's head. The face is `FaceAhead` units beyond the finish.
    private const float FaceAhead = 6.2f, HeadDepth = 6, HeadHalf = 9.5f, HeadHeight = 17;

    // The direction in which the line approaches the mouth, in degrees to the left.
    private const float MouthSide = 13;

    // Half the width of the throat, and its height.
    private const float Throat = 2.1f, ThroatTop = 5.2f;

    private void KeepTheMouthFree()
    {
        var end = course.On(course.Song.End).Place with { Y = -Depth };
        // The grid around the head uses steps of 5 with radius 3, so neighbours overlap along the
        // rows.
        for (var x = -20; x <= 20; x += 5)
            for (var z = -6; z <= 16; z += 5) course.KeepFree(end + new Vector3(x, 0, z), 3, course.Song.End);
        // A lane with radius 8 continues the claim back along the approach, from 52 units before
        // the finish, so that nothing blocks the view of the mouth.
        for (var z = -52; z < -6; z += 5) course.KeepFree(end + new Vector3(0, 0, z), 8, course.Song.End);
    }

    private void OpenTheMouth()
    {
        const float size = 1.33f, near = 13;
        // The head needs 0.6 to come up, and only then backs away. The retreat lasts 1.2 less than
        // the time from `comes` to the end, so it stops 0.6 before the line arrives. The song must
        // therefore end more than 1.2 after `comes`.
        var (comes, opens, cheers) = (course.Bar(44.7), course.Bar(45.1), course.Bar(47));
        var mouth = new SceneObject("Mouth", course.Root);
        mouth.Add<Landmark>();
        mouth.Transform.LocalPosition = course.On(course.Song.End).Place + new Vector3(0.3f, -Depth, FaceAhead);
        mouth.Transform.LocalEulerAngles = new(0, -MouthSide, 0);
        // The head rises out of the ground and backs away until the line arrives.
        var place = mouth.Part("Backs away", default).Rises(comes + 0.6, new(0, 0, -near), (float)(course.Song.End - comes) - 1.2f, Ease.InOutSine);
        place.Transform.LocalScale = new(size);
        double[] gulps = [course.Song.End + 0.7, course.Song.End + 1.2];
        // Answers reacts to notes, so the two gulps after the end are passed as made-up notes.
        // Each makes the head wider and lower for a moment.
        var head = place.Part("Swallows", default).Answers(gulps.Select(static time => new PlayedNote(time, 60, 1)),
                static gulp => (gulp.stretch, gulp.attack, gulp.release) = (new(1.07f, 0.9f, 1.05f), 0.12f, 0.4f))
            .Part("Comes up", default).Rises(comes, new(0, -HeadHeight - 8, 0), 0.6f);
        var body = head.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        AddArch(body, HeadHalf, HeadHeight, Throat, ThroatTop, 0, HeadDepth, paints.Parts.Case, isSquare: true);
        AddArch(body, HeadHalf - 1.1f, HeadHeight - 1.1f, Throat, ThroatTop, -0.04f, 0.06f, paints.Parts.Ink, isSquare: true);
        // The quad is 0.2 wider than the opening on either side and lies just in front of the dark
        // face at -0.04. The bands, which start at -0.06, cover its edges.
        body.Solid("Quad", new(0, ThroatTop / 2, -0.05f), new(2 * Throat + 0.4f, ThroatTop + 0.4f, 1), LightTheThroat(opens));
        body.Solid("Cube", new(0, HeadHeight + 0.5f, HeadDepth / 2), new(2 * HeadHalf + 2.4f, 1.6f, 2.4f), paints.Parts.Alarm);
        foreach (var side in new[] { -1, 1 })
        {
            var ear = head.Part("Ear", new((HeadHalf + 0.9f) * side, 9.4f, HeadDepth / 2)).Answers(course.Song.Played("bass").Where(note => note.Time > comes),
                static ear => (ear.stretch, ear.attack, ear.release) = (new(1.2f, 1.16f, 1.16f), 0.05f, 0.3f));
            ear.Solid("Cylinder 24", default, new(9, 2.2f, 9), paints.Parts.Alarm, new(0, 0, 90));
        }

        // The glowing bands around the throat appear one after another.
        (float Half, float Top, Material Paint)[] bands =
        [
            (3, 6.2f, paints.Parts.Fire), (4, 7.2f, paints.Embers[2]), (5, 8.1f, paints.Embers[1]), (5.9f, 8.9f, paints.Embers[0]), (6.4f, 9.4f, paints.Parts.Heart),
        ];
        // Each band takes the outline of the previous one as its opening, so the bands nest
        // without gaps. The first runs from half width 2.1 to 3, the last from 5.9 to 6.4. The
        // list must stay sorted from small to large.
        var (inner, top) = (Throat, ThroatTop);
        foreach (var (i, band) in bands.Index())
        {
            var lip = head.Part("Lip", default).Grows(opens + i * course.Beat / 2, 0.3f);
            // Each band lies 0.06 nearer to the player than the one before, so that overlapping
            // faces do not flicker.
            AddArch(lip, band.Half, band.Top, inner, top, -0.06f * (i + 1), 0.1f, band.Paint);
            (inner, top) = (band.Half, band.Top);
        }

        AddEyes(head, opens, cheers);
        PutOutTheTongue(opens + 1.5 * course.Beat);
        RaiseTheFists(head, cheers);
        head.Part("Light", default).Grows(opens, 0.5f).Glow(new(0, 0.2f, -5), 30, paints.Parts.Light, paints.Parts.Glow with { A = 0.55f }, tilt: 90);
    }

    // The tongue unrolls on the ground towards the player. The last part of the path lies on it.
    private void PutOutTheTongue(double time)
    {
        const float width = 10.5f, thick = 0.55f;
        const double seconds = 3.6, step = 0.3;
        var origin = course.On(course.Song.End).Place + new Vector3(0, -Depth, FaceAhead);
        List<Vector3> spine = [];
        for (var back = 0.0; back <= seconds; back += step)
        {
            var there = course.Song.End - back;
            // The tip is round.
            var narrow = MathF.Sqrt(Math.Max(1 - MathF.Pow((float)Math.Max(back - seconds + 0.6, 0) / 0.62f, 2), 0));
            // X and Y are the place relative to the origin, and Z is the width of the stroke. Up
            // to 3 seconds back the width is full; at 3.3 it is 0.88 of that and at 3.6 about
            // 0.25. Dividing by 0.62 instead of 0.6 keeps the tip from shrinking to nothing.
            spine.Add(new(course.Way.MeanX(there, 8, 0.15) - origin.X, CourseWay.Ahead(there) - origin.Z, width * narrow));
        }

        // Extends the root one unit past the face, so that the tongue starts inside the mouth and
        // not at the finish.
        spine.Insert(0, new(spine[0].X, 1, width));
        var tongue = course.Root.Part("Tongue", origin + new Vector3(0, 0.1f, 0)).Flows(time, 1.1f, ease: Ease.OutBack);
        tongue.Sheet(Ink.Stroke([.. spine]), default, 1, thick, paints.Tongue);
        // The groove lies on top of the tongue, at the height `thick`, and leaves out the last two
        // points so that it ends before the tip.
        tongue.Sheet(Ink.Stroke([.. spine.SkipLast(2).Select(static place => place with { Z = 0.5f })]), new(0, thick, 0), 1, 0.03f, paints.Wine);
    }

    // Returns the material of the throat, which glows and fades with the beat.
    private Material LightTheThroat(double time)
    {
        var material = new Material(Shaders.Unlit, "Throat") { Color = Palette.Read("#FFD23C") };
        var pulse = course.Root.Part("Pulse", default).Add<HeartbeatBackground>(pulse =>
        {
            pulse.bgMat = material;
            pulse.targetColor = Palette.Read("#FF7A1C");
            pulse.animTime = course.Beat;
        });
        // The pulse recolours the same material object that is returned, so the quad in the throat
        // changes with it. A copy of the material would stay yellow.
        course.Root.Calls(time, pulse, nameof(pulse.AnimateColor), nameof(pulse.ResetColor));
        return material;
    }

    // The fists rise behind the head and swing with the beat.
    private void RaiseTheFists(SceneObject head, double time)
    {
        foreach (var side in new[] { -1, 1 })
        {
            // Rising and swinging use separate nested parts. The arm is 11 long and centred at
            // 5.5, so it swings around its lower end.
            var arm = head.Part("Fist", new(7.8f * side, 10, HeadDepth + 2)).Rises(time, new(0, -12, 0), 0.4f)
                .Part("Swings", default, new(0, 0, -6 * side)).Sways(time, course.Beat, 12, new(0, 0, -8 * side));
            arm.Solid("Cylinder 10", new(0, 5.5f, 0), new(2.2f, 11, 2.2f), paints.Parts.Metal);
            arm.Solid("Sphere 12", new(0, 12.4f, 0), new(4.2f), paints.Parts.Alarm);
        }
    }

    // The eyes blink until the robot laughs at the time `laughs`.
    private void AddEyes(SceneObject head, double opens, double laughs)
    {
        const string open = "-0.8,-1 -0.5,-1.7 0.5,-1.7 0.8,-1 0.8,1 0.5,1.7 -0.5,1.7 -0.8,1";
        var glad = Ink.Stroke(Ink.Round(new(-1.5f, -0.7f, 0.8f), new(-0.9f, 0.7f, 0.8f), new(0, 1.2f, 0.8f), new(0.9f, 0.7f, 0.8f), new(1.5f, -0.7f, 0.8f)));
        foreach (var side in new[] { -1, 1 })
        {
            var eye = head.Part("Eye", new(3.9f * side, 12.8f, -0.1f));
            eye.Part("Blinks", default).Beats(opens, 2 * course.Beat, 1, new(1, 0.3f, 1)).Board(open, default, 1.1f, 1.1f, 0.1f, paints.Parts.Heart);
            // Both eyes share one place and switch at `laughs`, so one replaces the other without
            // a gap or an overlap.
            head.SwitchesOn(eye, 0, laughs);
            var smile = head.Part("Glad eye", new(3.9f * side, 12.8f, -0.1f));
            smile.Board(glad, default, 1.5f, 1.5f, 0.1f, paints.Parts.Heart);
            head.SwitchesOn(smile, laughs, course.Song.End + 60);
        }
    }

    private static void AddArch(SceneObject part, float half, float top, float innerHalf, float innerTop, float ahead, float depth, Material paint, bool isSquare = false)
    {
        IEnumerable<Vector2> outside = isSquare
            ? [new(half, 0.8f), new(half, top - 1), new(half - 1, top), new(1 - half, top), new(-half, top - 1), new(-half, 0.8f)]
            : Arch(half, top);
        // One closed outline runs over the outside from right to left and back along the opening
        // from left to right. Without Reverse the edges would cross. Adding half the depth puts
        // the front face at `ahead`.
        part.Board(Ink.Shape([new(half, 0), .. outside, new(-half, 0), new(-innerHalf, 0), .. Arch(innerHalf, innerTop).Reverse(), new(innerHalf, 0)]),
            new(0, 0, ahead + depth / 2), 1, 1, depth, paint);

        static IEnumerable<Vector2> Arch(float half, float top)
        {
            const int steps = 12;
            // Limits the height of the curve to 0.6 of the arch. The throat, with 2.1 and 5.2,
            // gets a true half circle above straight sides; a band with 6.4 and 9.4 gets a flatter
            // curve 5.64 high.
            var round = Math.Min(half, 0.6f * top);
            return Enumerable.Range(0, steps + 1).Select(step => MathF.PI * step / steps)
                .Select(angle => new Vector2(half * MathF.Cos(angle), top - round + round * MathF.Sin(angle)));
        }
    }
}
