using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Shapes near the camera. They make speed and depth visible in the lower part of the screen.
public sealed partial class CourseBuilder
{
    // The vertical distance between flat shapes that overlap, in world units. Without it they would flicker.
    private const float Layer = 0.006f;

    // The position and the target of a camera that flies by itself; null if the camera follows the line.
    private (Func<double, Vector3> Eye, Func<double, Vector3> Target)? seenAlong;

    /// <summary>
    /// Draws large flat shapes on the ground at regular beats, alternately on the left and on the right. They lie below the path and may extend under
    /// it.
    /// </summary>
    /// <param name="outline">One of <see cref="Motifs"/>, or the corners as "x,y x,y ..." from -1 to 1.</param>
    /// <param name="size">Half the width of a shape in world units. The size varies slightly.</param>
    /// <param name="every">The number of beats between two shapes.</param>
    /// <param name="away">The maximum distance from the edge of the path to the middle of a shape.</param>
    /// <param name="turn">The maximum rotation of a shape to either side, in degrees.</param>
    /// <param name="height">The height above the ground. Raise it where other flat shapes lie.</param>
    public void Pattern(string outline, Material paint, double from, double to, float size, double every = 1, float away = 12, float turn = 14, float height = 0.02f)
    {
        foreach (var (i, time) in Beats(from, to, every).Index())
        {
            if (Slopes.Any(slope => time > slope.From - 1 && time < slope.To + 1)) continue;
            var shape = new SceneObject("Pattern");
            var scale = size * (0.8f + 0.4f * Any(i, 301));
            shape.Solid("Plate " + outline, default, new(i % 4 < 2 ? scale : -scale, 0.004f, scale), paint);
            Put(shape, OnGround(time, i % 2 == 0, away * Any(i, 302)).Up(height + Layer * (i % 4)).Turned(turn * (2 * Any(i, 303) - 1)));
        }
    }

    /// <summary>
    /// Makes a big shape fly through a lower corner of the screen, close to the camera. Uses a corner without any path in it; returns false and adds
    /// nothing if there is none.
    /// </summary>
    /// <param name="shape">A shape about two units wide, which shows its front.</param>
    public bool CrossCorner(SceneObject shape, double time, float seconds = 0.8f)
    {
        const float distance = 8;
        if (new[] { true, false }.Where(isLeft => IsCornerFree(time, seconds, isLeft)).Take(1).ToArray() is not [var side]) return false;
        var sign = side ? 1 : -1;
        var corner = new SceneObject("Corner");
        corner.Add<Foreground>(near => near.Corner = new(-sign, -1, distance));
        // The shape enters at the side, is in the middle of the corner at `time`, and leaves at the bottom.
        corner.Part("Crosses", new(sign * 0.9f, 1.5f, 0)).Passes(time, new Vector3(sign * 3.6f, -4.4f, 0) / seconds, seconds, seconds)
            .Part("Turned", default, new(0, 0, -sign * 34)).Take(shape);
        // The shape is not drawn before and after its movement, because that would only cost time.
        var way = corner.Find<LocalPosAnimator>()!;
        (way.DisableRendB4Anim, way.DisableRendAftAnim) = (true, true);
        if (sign < 0) shape.Transform.LocalScale *= new Vector3(-1, 1, 1);
        // The corner stays hidden far below until the camera carries it along.
        corner.Transform.LocalPosition = new(0, -200, 0);
        corner.SetParent(Root, keepWorldPose: false);
        return true;
    }

    /// <summary>Makes shapes fly through the lower corners repeatedly, at regular beats between two times.</summary>
    public void CrossCorners(Func<int, SceneObject> shape, double from, double to, double every = 8)
    {
        foreach (var (i, time) in Beats(from, to, every).Index())
            foreach (var beat in Beats(time, time + 0.75 * every * Beat))
                if (CrossCorner(shape(i), beat)) break;
    }

    // Returns whether the path stays out of this lower corner. The check uses the aspect ratio of a phone, where the corners are closest to the path.
    private bool IsCornerFree(double time, float seconds, bool isLeft)
    {
        const float aspect = 9f / 16, width = 0.75f, height = 0.6f;
        for (var now = time - seconds / 2; now <= time + seconds / 2; now += 0.1)
            for (var there = Math.Max(now - 4, 0); there < now + 1.5; there += 0.1)
            {
                var (x, y) = Seen(now, there);
                // Distances from the lower corner: 0 is the corner, 1 is the full size of the screen.
                var (aside, up) = ((isLeft ? 1 + x / aspect : 1 - x / aspect) / 2, (1 + y) / 2);
                if (up > -0.1f && aside / width + up / height < 1) return false;
            }

        return true;
    }

    // Returns where a point of the path appears on the screen at the time `now`, from -1 to 1 vertically and in the same unit horizontally.
    private (float X, float Y) Seen(double now, double there)
    {
        var (eye, turn) = ViewOf(now);
        var seen = Vector3.Transform(Way.At(there) with { Y = FloorAt(there).Height } - eye, Quaternion.Inverse(turn));
        var slope = MathF.Tan(30 * Maths.Radians) * Math.Max(seen.Z, 0.1f);
        return (seen.X / slope, seen.Y / slope);
    }

    private (Vector3 Eye, Quaternion Turn) ViewOf(double time)
    {
        if (seenAlong is var (eyeAt, targetAt))
        {
            var (eye, way) = (eyeAt(time), targetAt(time) - eyeAt(time));
            var (pitch, yaw) = (MathF.Atan2(-way.Y, (way with { Y = 0 }).Length()), MathF.Atan2(way.X, way.Z));
            return (eye, Maths.FromEuler(new Vector3(pitch, yaw, 0) * Maths.Degrees));
        }

        var view = Maths.FromEuler(ComeTo(time, View, turns));
        var rig = Way.At(time) with { Y = FloorAt(time).Height } + Head + StageObjects.CameraOffset;
        return (rig + Vector3.Transform(StageObjects.CameraPlace, view) * ComeTo(time, new(Zoom), steps), view * Maths.FromEuler(StageObjects.CameraAngles));
    }
}
