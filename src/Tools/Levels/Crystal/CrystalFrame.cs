using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Dark rock in the corners of the screen.</summary>
internal static class CrystalFrame
{
    // The distance of the rock from the camera in world units.
    private const float Distance = 8;

    // The outline of rock in the upper left corner of the screen.
    private static readonly string Rock = Ink.Shape([new(-3, 3, 0), new(3, 3, 0), .. Ink.Round(new(2.7f, 0.5f, 0), new(2.3f, 0.12f, 0), new(2.05f, -0.5f, 0)),
        .. Ink.Round(new(1.95f, -0.1f, 0), new(1.62f, -0.06f, 0), new(1.42f, -0.5f, 0), new(1.3f, -1.5f, 0)),
        .. Ink.Round(new(1.12f, -0.6f, 0), new(0.8f, -0.5f, 0), new(0.6f, -1.1f, 0), new(0.46f, -2.6f, 0)),
        .. Ink.Round(new(0.24f, -1.2f, 0), new(0, -1.1f, 0), new(-0.2f, -2, 0), new(-0.4f, -3.4f, 0)), new(-3, -3.4f, 0)]);

    // The outline of an eyelid, which hangs down from the middle of the upper edge of the screen.
    private static readonly string Lid = Ink.Shape([new(-22, 9, 0), new(22, 9, 0), .. Ink.Round(new(22, -0.5f, 0), new(9, -2.4f, 0), new(3, -3.45f, 0), new(0, -3.6f, 0),
        new(-3, -3.45f, 0), new(-9, -2.4f, 0), new(-22, -0.5f, 0))]);

    public static void Hang(CourseBuilder course, CrystalPaints paints)
    {
        // The last lid also hides the stones below the great cat.
        // The lid opens early at the end of the lake, where the line turns soon.
        foreach (var view in CrystalCourse.Blinks(course))
            Blink(course, paints, view - 0.5, view == CrystalCourse.Dawn(course) ? 0.5f : -0.7f, view == CrystalCourse.Shore(course) ? 0.24f : 0.54f);
        // At the start there is rock in all corners.
        foreach (var side in new[] { -1, 1 })
        {
            Add(course, paints, new(side, 1), 3 + side, -1, course.Phrase(2) - 0.6);
            Add(course, paints, new(side, -1), 7 + side, -1, course.Song.Taps[0] - 0.6);
        }

        foreach (var (number, (from, to)) in new[] { (course.Phrase(3), course.Phrase(4)), (course.Phrase(4), course.Phrase(5)),
            (CrystalCourse.Shore(course), course.Phrase(8)), (course.Phrase(8), CrystalCourse.Dawn(course)) }.Index())
            Add(course, paints, new(number % 2 == 0 ? 1 : -1, 1), 20 + number, from, to - 0.6);
    }

    // Closes an eyelid over the upper part of the screen for `rests` seconds, `lower` units farther than usual. The backdrop changes behind the lid.
    private static void Blink(CourseBuilder course, CrystalPaints paints, double time, float lower, float rests)
    {
        const float falls = 0.28f, opens = 0.5f;
        var (piece, away) = (new SceneObject("Eyelid"), new Vector3(0, 9, 0));
        piece.Add<Foreground>(static near => near.Corner = new(0, 1, Distance));
        // The lid lies in front of the rock in the corners.
        var lid = piece.Part("Falls", new(0, away.Y - lower, -0.8f)).Floats(time, falls, 1, -away, Ease.InQuad)
            .Part("Opens", default).Floats(time + falls + rests, opens, 1, away);
        lid.Board(Lid, default, 1, 1, 0.02f, paints.Fur);
        lid.Board(Lid, new(0, -0.16f, 0.06f), 1, 1, 0.02f, paints.Pupil);
        lid.Board(Lid, new(0, -0.24f, 0.12f), 1, 1, 0.02f, paints.Belly);
        lid.Solid("Sphere 40", new(0, -1.1f, 0), new(6.4f, 5, 0.04f), paints.Fur);
        // The lid has the face of the great cat: the stripes of its forehead, its eyes, which look down at the line, and its nose.
        foreach (var i in new[] { -1, 0, 1 })
            lid.Solid("Sphere 16", new(0.5f * i, -0.6f + 0.1f * Math.Abs(i), -0.02f), new(0.24f, 1.5f - 0.3f * Math.Abs(i), 0.02f), paints.Sleeve);
        foreach (var side in new[] { -1, 1 })
        {
            AddDisc(new(1.12f * side, -2.05f, -0.03f), 1.56f, paints.Pupil);
            AddDisc(new(1.12f * side, -2.05f, -0.06f), 1.36f, paints.Eye);
            AddDisc(new(1.04f * side, -2.3f, -0.09f), 0.78f, paints.Pupil);
            AddDisc(new(1.04f * side + 0.16f, -2.1f, -0.12f), 0.22f, paints.Gleam);
        }

        // The muzzle and the whiskers.
        foreach (var side in new[] { -1, 1 })
        {
            lid.Solid("Sphere 24", new(0.42f * side, -3.02f, -0.04f), new(0.96f, 0.74f, 0.04f), paints.Belly);
            foreach (var i in new[] { -1, 0, 1 })
                lid.Solid("Cube", new(1.5f * side, -3.02f + 0.14f * i, -0.06f), new(1.1f, 0.035f, 0.01f), paints.Gleam, new(0, 0, 8 * i * side));
        }

        lid.Face("-0.3,0.14 0.3,0.14 0.18,-0.12 0,-0.24 -0.18,-0.12", new(0, -2.8f, -0.09f), 1, 1, paints.Pupil);
        // Keeps the lid out of view until the camera carries it along.
        piece.Transform.LocalPosition = new(0, -200, 0);
        piece.SetParent(course.Root, keepWorldPose: false);

        void AddDisc(Vector3 place, float width, Material paint) => lid.Solid("Cylinder 24", place, new(width, 0.005f, width), paint, new(-90, 0, 0));
    }

    // Adds rock to a corner of the screen between two times.
    private static void Add(CourseBuilder course, CrystalPaints paints, Vector2 corner, int number, double from, double to)
    {
        const float seconds = 1.1f;
        var piece = new SceneObject("Frame");
        piece.Add<Foreground>(near => near.Corner = new(corner, Distance));
        var away = new Vector3(1.6f * corner.X, 4.4f * corner.Y, 0);
        var rock = piece.Part("Rock", from > 0 ? away : default);
        if (from > 0) rock.Floats(from, seconds, 1, -away);
        rock = rock.Part("Goes", default).Floats(to, seconds, 1, away);
        var size = new Vector2(0.85f + 0.4f * Any(number, 121), (corner.Y > 0 ? 0.28f : 0.5f) + (corner.Y > 0 ? 0.1f : 0.2f) * Any(number, 122));
        rock.Transform.LocalScale = new(-corner.X * size.X, corner.Y * size.Y, 1);
        rock.Board(Rock, default, 1, 1, 0.02f, paints.Deep);
        rock.Board(Rock, new(0.05f, -0.05f, 0.06f), 1, 1, 0.02f, paints.Edge);
        // Keeps the rock out of view until the camera carries it along.
        piece.Transform.LocalPosition = new(0, -200, 0);
        piece.SetParent(course.Root, keepWorldPose: false);
    }
}
