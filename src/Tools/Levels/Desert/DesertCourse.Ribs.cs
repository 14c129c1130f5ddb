/*
 * Builds pairs of ribs over the path, a spine below it and a skull after it. The outlines are
 * static strings made once, and the one-sided ones are mirrored by giving a board a negative
 * width. RunThroughTheRibs places the ribs and takes the room at their feet, then calls LaySpine
 * and ShowSkull. The skull comes last because it searches for free room, which the ribs must have
 * claimed by then.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The bones of a huge animal.
internal sealed partial class DesertCourse
{
    /// <summary>
    /// The third number of each point is the width of the stroke. The rib starts below the ground
    /// at y -1.2 and thins out to 0.06 at the top.
    /// </summary>
    private static readonly string Rib = Ink.Stroke(Ink.Round(new(4.1f, -1.2f, 0.35f), new(5.2f, 1.4f, 0.55f), new(5.3f, 3.2f, 0.58f),
        new(4.4f, 4.8f, 0.46f), new(3, 5.8f, 0.3f), new(1.6f, 6.2f, 0.06f)));

    /// <summary>
    /// Only the right half is written. It begins and ends at x 0, so that the mirrored half joins
    /// it without a gap.
    /// </summary>
    private static readonly string Skull = Ink.Shape(Ink.Mirror(new(0, -0.5f, 0), new(0.17f, -0.48f, 0), new(0.23f, -0.3f, 0), new(0.2f, 0, 0), new(0.27f, 0.3f, 0),
        new(0.45f, 0.5f, 0), new(0.47f, 0.72f, 0), new(0.34f, 0.92f, 0), new(0, 1, 0)));

    /// <summary>
    /// The horn starts inside the outline of the skull, as the stump does, so the skull covers the
    /// joint.
    /// </summary>
    private static readonly string Horn = Ink.Stroke(Ink.Round(new(0.26f, 0.82f, 0.2f), new(0.7f, 0.84f, 0.2f), new(1.06f, 0.98f, 0.15f), new(1.26f, 1.28f, 0.09f),
        new(1.22f, 1.62f, 0.01f)));

    // The outline of a broken horn. The skull has this horn on the side of the path, where a whole horn would hide the path.
    private static readonly string Stump = Ink.Stroke(new(0.26f, 0.82f, 0.2f), new(0.5f, 0.82f, 0.2f), new(0.68f, 0.84f, 0.19f), new(0.78f, 0.9f, 0.1f));

    /// <summary>
    /// The last point repeats the first to close the curve. The eye in ShowSkull, at (0.31, 0.59),
    /// is centred in this hole, so move them together.
    /// </summary>
    private static readonly string Socket = Ink.Shape(Ink.Round(new(0.2f, 0.56f, 0), new(0.26f, 0.45f, 0), new(0.4f, 0.54f, 0), new(0.41f, 0.7f, 0), new(0.3f, 0.71f, 0),
        new(0.2f, 0.56f, 0)));

    // The ribs of a huge animal arch over the path.
    private void RunThroughTheRibs()
    {
        double[] times = [.. course.Beats(ribs.From, ribs.To, every: 2.8)];
        foreach (var (i, time) in times.Index())
        {
            // The pairs swell towards the middle. With 8 pairs the first has size 24, the fifth 27
            // and the last about 25.1.
            var size = 24 + 3 * MathF.Sin(MathF.PI * i / times.Length);
            // The pair is centred between the outermost x positions of the path from 0.9 seconds
            // before to 0.9 seconds after. If the path runs between x 2 and x 6 there, the middle
            // is 4, even if the line is at 2 at that moment.
            float[] way = [.. Enumerable.Range(-9, 19).Select(near => course.On(time + 0.1 * near).Place.X)];
            var place = course.On(time).Up(-course.Depth).Place with { X = (way.Min() + way.Max()) / 2 };
            var bones = course.Root.Part("Ribs", place);
            foreach (var side in new[] { -1, 1 })
            {
                // The place of the foot follows from the size: at size 24 it is 11.28 to the side.
                // The ribs are built whatever this call returns.
                course.TryTake(place + new Vector3(0.47f * size * side, 0, 0), 1.6f, 0, time);
                bones.Board(Rib, default, side * size / Unit, size / Unit, 0.5f, paints.Bone);
                // The shaded side of the bones. Its front is close to the front of the lit side, so that both fade together near the camera.
                bones.Board(Rib, new(0.01f * side * size, 0, 0.3f), side * size / Unit, size / Unit, 1, paints.Marrow);
                bones.Bury(2 * i + side, new(0.475f * side * size, 0, 0.3f), new(6.4f, 1.9f, 5), paints.Slope);
            }
        }

        LaySpine();
        ShowSkull(ribs.To + 1.6);
    }

    // The vertebrae below the path rattle as the line runs over them.
    private void LaySpine()
    {
        const double apart = 0.2;
        // Both ends of the stretch stay free. A span of 4.1 seconds gives 20 - 2 = 18, so the
        // bones lie from 0.2 to 3.4 seconds after its start; a span under 0.8 seconds gets none.
        var count = (int)((Spine.To - Spine.From) / apart) - 2;
        for (var i = 1; i < count; i++)
        {
            var time = Spine.From + i * apart;
            var bone = new SceneObject("Vertebra");
            // Each bone answers a single note of its own, at the time when the line passes. The
            // movement is on an inner part, so it leaves the place of the bone alone.
            var rattles = bone.Part("Rattles", default).Answers([new(time, 0, 1)], static bone =>
            {
                bone.move = new(0, -0.5f, 0);
                bone.turn = new(0, 0, 9);
                bone.swings = 3;
                bone.release = 0.7f;
            });
            rattles.Solid("Hull -0.1,0 0.5,0.5 0,0 0.9,0.7 0.1,0 0.5,0.5", default, new(2.1f, 0.9f, 0.9f), paints.Marrow);
            foreach (var side in new[] { -1, 1 })
                rattles.Solid("Hull 0,0 0.34,0.3 0.1,1.3 0.24,0.2 0.3,2.6 0.32,0.28", new(0.6f * side, 0, 0), Vector3.One, paints.Bone, new(0, 0, -84 * side));
            course.Put(bone, course.OnRaised(time).Up(-1));
        }
    }

    // A skull beside the path opens its eyes as the line comes near.
    private void ShowSkull(double time)
    {
        const float size = 6;
        // Without free room on the left there is no skull at all.
        if (course.FindRoom(time, true, 0.8f * size, 1.2f * size, 1, 28) is not { } spot) return;
        var piece = new SceneObject("Skull");
        // The yaw of the view at this time turns the face to the camera. At 0.42 of the size,
        // 2.52, the chin reaches about half a unit below the ground.
        var skull = piece.Part("Face", new(0, 0.42f * size, 0), new(0, course.ViewAt(time).Y, -8));
        skull.Board(Skull, default, size, size, 0.3f, paints.Bone);
        skull.Board(Skull, new(0.05f * size, -0.02f * size, 0.3f), size, size, 0.5f, paints.Marrow);
        foreach (var side in new[] { -1, 1 })
        {
            var horn = side < 0 ? Horn : Stump;
            skull.Board(horn, new(0, 0, 0.2f), side * size, size, 0.4f, paints.Marrow);
            skull.Board(horn, new(0, 0.04f * size, 0), side * size, size, 0.2f, paints.Bone);
            // A smaller z is nearer to the viewer: the shaded bone lies at 0.3, the lit bone at 0,
            // the holes at -0.2 and the eyes at -0.3.
            skull.Board(Socket, new(0, 0, -0.2f), side * size, size, 0.1f, paints.Dark);
            skull.Board("0.04,-0.34 0.11,-0.28 0.11,-0.1 0.06,-0.04", new(0, 0, -0.2f), side * size, size, 0.1f, paints.Dark);
            // The caller passes 1.6 seconds after the end of the ribs, so the eyes begin to open
            // just as the ribs end.
            skull.Part("Eye", new(0.31f * side * size, 0.59f * size, -0.3f)).Grows(time - 1.6, 0.3f)
                .Solid("Cylinder 16", default, new(0.12f * size, 0.05f, 0.12f * size), paints.Accent, new(-90, 0, 0));
        }

        piece.Bury(1, default, new(1.1f * size, 0.16f * size, 0.8f * size), paints.Slope);
        course.Put(piece, spot);
    }
}
