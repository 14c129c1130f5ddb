using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Shapes on the ground and close to the camera. They make speed and depth visible.
public sealed partial class CourseBuilder
{
    // The vertical distance between flat shapes that overlap, in world units. Without it they would flicker.
    private const float Layer = 0.006f;

    // A shape near the camera: its distance from the camera, its scale, and half the time of its flight in seconds.
    private const float NearDistance = 8, NearScale = 0.4f, NearTime = 0.6f;

    // The position of the shape in the middle of its flight, relative to the lower left corner of the screen, and its velocity. Both are in world units.
    private static readonly Vector3 NearPlace = new(0.95f, 1.15f, 0), NearSpeed = new(0.5f, -0.9f, 0);

    // The calls of `CrossCorners`. They run after the script, because they depend on all views of the course.
    private readonly List<Action> crossings = [];

    // The position and the target of a camera that flies by itself; null if the camera follows the line.
    private (Func<double, Vector3> Eye, Func<double, Vector3> Target)? seenAlong;

    /// <summary>
    /// Draws large flat shapes on the ground at regular beats, except near slopes, alternately on the left and on the right. They lie below the path
    /// and may extend under it.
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
            if (Slopes.Any(slope => time > slope.From - 1 && time < slope.To + 1) || IsInGorge(Way.At(Math.Max(time, 0)).Z, size)) continue;
            var shape = new SceneObject("Pattern");
            var scale = size * (0.8f + 0.4f * Any(i, 301));
            shape.Solid("Plate " + outline, default, new(i % 4 < 2 ? scale : -scale, 0.004f, scale), paint);
            Put(shape, OnGround(time, i % 2 == 0, away * Any(i, 302)).Up(height + Layer * (i % 4)).Turned(turn * (2 * Any(i, 303) - 1)));
        }
    }

    /// <summary>
    /// Makes a small shape fly through a lower corner of the screen, close to the camera, every `every` beats. If both lower corners show
    /// the path, the shape waits for some beats. It is left out if no corner becomes free.
    /// </summary>
    /// <param name="shape">Builds a shape that is about two and a half units wide and faces the camera. The parameter counts the shapes.</param>
    public void CrossCorners(Func<int, SceneObject> shape, double from, double to, double every = 16) => crossings.Add(() =>
    {
        foreach (var (i, time) in Beats(from, to, every).Index())
            foreach (var beat in Beats(time, time + 0.75 * every * Beat))
                if (CrossCorner(shape(i), beat)) break;
    });

    // Makes the shape fly through a lower corner of the screen that does not show the path. Returns false and adds nothing if both corners show it.
    private bool CrossCorner(SceneObject shape, double time)
    {
        if (new[] { true, false }.Where(isLeft => IsCornerFree(time, isLeft)).Take(1).ToArray() is not [var side]) return false;
        var sign = side ? 1 : -1;
        var corner = new SceneObject("Corner");
        corner.Add<Foreground>(near => near.Corner = new(-sign, -1, NearDistance));
        // The shape grows into view and shrinks again, because a shape that the edge of the screen cuts off looks like a mistake.
        var toSide = new Vector3(sign, 1, 1);
        var crosses = corner.Part("Crosses", toSide * NearPlace).Passes(time, toSide * NearSpeed, NearTime, NearTime);
        const float hidden = 0.01f;
        crosses.Transform.LocalScale = toSide * NearScale * hidden;
        crosses.Swells(time - NearTime, NearTime, 2, new(1 / hidden), Ease.OutCubic);
        crosses.Part("Turned", default, new(0, 0, -20)).Take(shape);
        // The shape is not drawn before and after its movement, because that would only cost time.
        var way = corner.Find<LocalPosAnimator>()!;
        (way.DisableRendB4Anim, way.DisableRendAftAnim) = (true, true);
        // The corner stays hidden far below until the camera carries it along.
        corner.Transform.LocalPosition = new(0, -200, 0);
        corner.SetParent(Root, keepWorldPose: false);
        return true;
    }

    // Returns whether the path stays away from a shape in this lower corner. The check uses the aspect ratio of a phone, where the corners are
    // closest to the path.
    private bool IsCornerFree(double time, bool isLeft)
    {
        const float aspect = 9f / 16, radius = 1.4f * NearScale, pathRadius = 2.4f, margin = 0.06f;
        var slope = MathF.Tan(30 * Maths.Radians);
        for (var now = time - NearTime; now <= time + NearTime; now += 0.1)
        {
            var place = (NearPlace + NearSpeed * (float)(now - time)) / (NearDistance * slope);
            var (x, y) = ((isLeft ? 1 : -1) * (place.X - aspect), place.Y - 1);
            for (var there = Math.Max(now - 4, 0); there < now + 1.5; there += 0.05)
            {
                var seen = Seen(now, there);
                if (seen.Z < 1) continue;
                var room = margin + radius / (NearDistance * slope) + pathRadius / (seen.Z * slope);
                if (new Vector2(seen.X - x, seen.Y - y).LengthSquared() < room * room) return false;
            }
        }

        return true;
    }

    // Returns where the camera shows, at the time `now`, the point that the line reaches at the time `there`. X and Y are measured from the middle of
    // the screen in halves of its height. Z is the distance from the camera in world units.
    private Vector3 Seen(double now, double there)
    {
        var (eye, turn) = ViewOf(now);
        var seen = Vector3.Transform(Way.At(there) with { Y = FloorAt(there).Height } - eye, Quaternion.Inverse(turn));
        var slope = MathF.Tan(30 * Maths.Radians) * Math.Max(seen.Z, 0.1f);
        return new(seen.X / slope, seen.Y / slope, seen.Z);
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
