using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What passes near the player, so that speed and depth are felt below the line as well.
public sealed partial class CourseBuilder
{
    // Flat things lie one above the other in steps of this height, so that none flickers.
    private const float Layer = 0.006f;

    // Where a camera is that flies by itself, and what it looks at.
    private (Func<double, Vector3> Eye, Func<double, Vector3> Target)? seenAlong;

    /// <summary>
    /// Draws large flat shapes on the ground, one after the other at the distance of some beats, on the left and on the right in turn. They lie
    /// below the path, and may reach under it.
    /// </summary>
    /// <param name="outline">One of <see cref="Motifs"/>, or "x,y x,y ..." from -1 to 1.</param>
    /// <param name="size">Half of the width of a shape; each is a little larger or smaller.</param>
    /// <param name="every">Beats from shape to shape.</param>
    /// <param name="away">From the edge of the path to the middle of the shapes, at most.</param>
    /// <param name="turn">Degrees by which shapes are turned at most, to either side.</param>
    /// <param name="height">Above the ground, where other flat things lie there.</param>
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
    /// Lets a big shape fly through a lower corner of the picture, close to the camera. It takes the corner in which no path is seen; where there
    /// is none, nothing flies.
    /// </summary>
    /// <param name="shape">About two units broad, and seen from its front.</param>
    public bool CrossCorner(SceneObject shape, double time, float seconds = 0.8f)
    {
        const float distance = 8;
        if (new[] { true, false }.Where(isLeft => IsCornerFree(time, seconds, isLeft)).Take(1).ToArray() is not [var side]) return false;
        var sign = side ? 1 : -1;
        var corner = new SceneObject("Corner");
        corner.Add<Foreground>(near => near.Corner = new(-sign, -1, distance));
        // In at the side and out below, in the middle of the corner at its time.
        corner.Part("Crosses", new(sign * 0.9f, 1.5f, 0)).Passes(time, new Vector3(sign * 3.6f, -4.4f, 0) / seconds, seconds, seconds)
            .Part("Turned", default, new(0, 0, -sign * 34)).Take(shape);
        // Far outside it would only cost time.
        var way = corner.Find<LocalPosAnimator>()!;
        (way.DisableRendB4Anim, way.DisableRendAftAnim) = (true, true);
        if (sign < 0) shape.Transform.LocalScale *= new Vector3(-1, 1, 1);
        // Until the camera takes it along.
        corner.Transform.LocalPosition = new(0, -200, 0);
        corner.SetParent(Root, keepWorldPose: false);
        return true;
    }

    /// <summary>The same again and again, on beats from one moment to another.</summary>
    public void CrossCorners(Func<int, SceneObject> shape, double from, double to, double every = 8)
    {
        foreach (var (i, time) in Beats(from, to, every).Index())
            foreach (var beat in Beats(time, time + 0.75 * every * Beat))
                if (CrossCorner(shape(i), beat)) break;
    }

    // As upright as a phone, where the corners are nearest to the path.
    private bool IsCornerFree(double time, float seconds, bool isLeft)
    {
        const float aspect = 9f / 16, width = 0.75f, height = 0.6f;
        for (var now = time - seconds / 2; now <= time + seconds / 2; now += 0.1)
            for (var there = Math.Max(now - 4, 0); there < now + 1.5; there += 0.1)
            {
                var (x, y) = Seen(now, there);
                // From the lower corner: 0 is there, 1 is a whole picture away.
                var (aside, up) = ((isLeft ? 1 + x / aspect : 1 - x / aspect) / 2, (1 + y) / 2);
                if (up > -0.1f && aside / width + up / height < 1) return false;
            }

        return true;
    }

    // Where a place of the path is in the picture of a moment: from -1 to 1 upwards, and as far aside.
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
