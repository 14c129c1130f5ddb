using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The picture of the last phrase, and the picture behind the finish.
internal sealed partial class AutumnCourse
{
    // The cow has a coat again, but the wool of its last sock is too short. After the last note, the line completes the sock.
    private void KnitTheLastSock(SceneObject page)
    {
        var kicks = course.Song.End + course.Beat;
        AddLand(page, 1);
        var before = page.Shown(0, kicks);
        AddNeighbour(before, -1);
        cow.AddSide(before.Part("Cow", new(0.3f, 4.3f, 0)).Sized(0.68f), 4, Taps(9), new() { HasCap = true, HasYellowSock = true }, legs: 9);
        DanceInTheSock(page.Shown(kicks), kicks + course.Beat);
    }

    // The cow stands upright and kicks up the leg with the yellow sock. The line becomes the last thread of the sock, and its white hem.
    private void DanceInTheSock(SceneObject page, double arrives)
    {
        cow.AddTail(page.Part("Tail", new(-1.6f, 1, 0)), 3, new(), (0, 0), (-2.4f, -1), (-4.4f, 0.6f), (-6.4f, 3.4f), (-9, 3.6f), (-12, 1),
            (-15, 0.6f), (-19, 2.4f));
        AddHoof(page, 5, new(-1.5f, -2, 0), 0);
        new Knitting(5, 2, new(-1.3f, 1, 2.5f), new(-1.5f, -0.8f, 2), new(-1.5f, -1.9f, 2.2f)).Draw(page, 6, paints.Rust, paints.Ivory, 3);
        new Knitting(9, 6, new(-0.5f, 5.5f, 3.2f), new(-0.6f, 3.6f, 4.8f), new(-0.5f, 1.6f, 5.6f), new(-0.3f, 0, 4.9f))
            .Draw(page, 8, paints.Rust, paints.Ivory, 6);

        var leg = page.Part("Leg", new(0.8f, 1, 0)).Unfolds(arrives - course.Beat, new(0, 0, -100), 0.22f);
        AddHoof(leg, 10, new(3, 6.2f, 0), 176);
        var sock = new Knitting(13, 2, new(-0.6f, 0.3f, 2.6f), new(1.2f, 0.1f, 2.7f), new(2.6f, 1.3f, 2.3f), new(3, 3.4f, 1.9f), new(3, 6.2f, 2));
        sock.DrawRows(leg, 12, paints.Yellow, 0, 11);
        sock.DrawRows(leg.Shown(arrives + 0.16), 12, paints.White, 11, 13);

        AddSleeve(page, 16, new(-1.9f, 4.6f, 1.5f), new(-3.7f, 4.2f, 1.5f), new(-4.2f, 2.8f, 1.5f), new(-2.9f, 1.9f, 1.3f));
        AddSleeve(page, 16, new(0.8f, 4.4f, 1.5f), new(2, 4.1f, 1.5f), new(3, 4.3f, 1.3f));
        var head = page.Part("Head", new(-0.7f, 7.3f, 0), new(0, 0, 5)).Sized(0.5f);
        cow.AddHead(head, 20, [], CowCoat.Naked, CowMood.Proud);
        new Knitting(4, 5, new(0, 1.5f, 2.4f), new(0, 0.4f, 4), new(0, -1, 4.5f)).Draw(head, 44, paints.Rust, paints.Ivory, 3);
        page.Part("Line", new(-0.5f, -3.6f, 0)).Flows(arrives, 0.16f, isUpwards: true).Draw(18, paints.Line,
            Ink.Stroke(Curve(new(0, 0, 0.34f), new(0.6f, 0.8f, 0.34f), new(3.4f, 1.4f, 0.34f), new(5, 3.6f, 0.34f), new(5.3f, 7, 0.34f), new(5.2f, 9.2f, 0.34f),
                new(4.4f, 10, 0.34f))));
    }

    // Adds a hoof below `place`, rotated by `turn` degrees.
    private void AddHoof(SceneObject part, int layer, Vector3 place, float turn) =>
        cow.Body.AddHoof(part.Part("Hoof", place, new(0, 0, turn)).Sized(1.3f), layer, new(0, 0.2f), -Vector2.UnitY);

    // Adds a front leg in its knitted sleeve.
    private void AddSleeve(SceneObject part, int layer, params Vector3[] joints)
    {
        var (wrist, elbow) = (new Vector2(joints[^1].X, joints[^1].Y), new Vector2(joints[^2].X, joints[^2].Y));
        cow.Body.AddHoof(part, layer, wrist, Vector2.Normalize(wrist - elbow));
        new Knitting(6, 2, joints).Draw(part, layer + 1, paints.Rust, paints.Ivory, 5);
    }
}
