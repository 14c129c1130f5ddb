using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The finish, at which the path runs into the robot's mouth.
internal sealed partial class AllAboutUsCourse
{
    // The position and the size of the robot's head. The face is `FaceAhead` units beyond the finish.
    private const float FaceAhead = 6.2f, HeadDepth = 6, HeadHalf = 9.5f, HeadHeight = 17;

    // Half the width of the throat, and its height.
    private const float Throat = 2.1f, ThroatTop = 5.2f;

    private void KeepTheMouthFree()
    {
        var end = course.On(course.Song.End).Place with { Y = -Depth };
        for (var x = -12; x <= 12; x += 4)
            for (var z = 7; z <= 15; z += 4) course.TryTake(end + new Vector3(x, 0, z), 3, 0);
    }

    private void OpenTheMouth()
    {
        var (comes, opens, cheers) = (course.Bar(46), course.Bar(46.2), course.Bar(47));
        var mouth = new SceneObject("Mouth", course.Root);
        mouth.Transform.LocalPosition = course.On(course.Song.End).Place + new Vector3(0, -Depth, FaceAhead);
        // The head rises out of the ground.
        var head = mouth.Part("Comes up", default).Rises(comes, new(0, -HeadHeight - 8, 0), 0.6f);
        var body = head.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        AddArch(body, HeadHalf, HeadHeight, Throat, ThroatTop, 0, HeadDepth, paints.Parts.Case, isSquare: true);
        body.Solid("Quad", new(0, ThroatTop / 2, -0.02f), new(2 * Throat + 0.4f, ThroatTop + 0.4f, 1), paints.Parts.Fire);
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
        var (inner, top) = (Throat, ThroatTop);
        foreach (var (i, band) in bands.Index())
        {
            var lip = head.Part("Lip", default).Grows(opens + i * course.Beat / 2, 0.3f);
            AddArch(lip, band.Half, band.Top, inner, top, -0.06f * (i + 1), 0.1f, band.Paint);
            (inner, top) = (band.Half, band.Top);
        }

        AddEyes(head, opens, cheers);
        RaiseTheFists(head, cheers);
        head.Part("Light", default).Grows(opens, 0.5f).Glow(new(0, 0.2f, -5), 30, paints.Parts.Light, paints.Parts.Glow with { A = 0.55f }, tilt: 90);
    }

    // The fists rise behind the head and swing with the beat.
    private void RaiseTheFists(SceneObject head, double time)
    {
        foreach (var side in new[] { -1, 1 })
        {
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
        part.Board(Ink.Shape([new(half, 0), .. outside, new(-half, 0), new(-innerHalf, 0), .. Arch(innerHalf, innerTop).Reverse(), new(innerHalf, 0)]),
            new(0, 0, ahead + depth / 2), 1, 1, depth, paint);

        static IEnumerable<Vector2> Arch(float half, float top)
        {
            const int steps = 12;
            var round = Math.Min(half, 0.6f * top);
            return Enumerable.Range(0, steps + 1).Select(step => MathF.PI * step / steps)
                .Select(angle => new Vector2(half * MathF.Cos(angle), top - round + round * MathF.Sin(angle)));
        }
    }
}
