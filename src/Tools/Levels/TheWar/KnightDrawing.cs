using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>
/// A flat knight with a long neck, a mane like battlements, and a broad flat foot. He looks to the right. The middle of his foot is the origin.
/// </summary>
internal sealed class KnightDrawing(Material body, Material cut)
{
    // Outlines are written this many times as large as the knight, because their corners are rounded to a hundredth.
    private const float Detail = 10;

    private static readonly Vector2[][] Foot =
    [
        [new(-2.3f, 0), new(2.3f, 0), new(2.3f, 0.66f), new(-2.3f, 0.66f)],
        [new(-1.8f, 0.8f), new(1.8f, 0.8f), new(1.3f, 1.5f), new(-1.3f, 1.5f)],
    ];

    /// <summary>Adds the knight, who takes up three layers of the page. If `size` is negative, he looks to the left.</summary>
    public void Add(SceneObject part, float size, KnightPose pose, KnightMood mood)
    {
        var neck = pose.IsFolded ? pose.Neck : Curve(pose.Neck);
        var face = KnightFace.Of(mood);
        var head = Matrix3x2.CreateRotation(pose.Look * Maths.Radians) * Matrix3x2.CreateTranslation(neck[^1].X, neck[^1].Y);
        var drawing = part.Sized(size / Detail);
        drawing.DrawAll(0, body,
        [
            .. (pose.HasFoot ? Foot : []).Concat(pose.IsFolded ? [] : Mane(neck)).Select(Shape), Stroke(neck),
            .. face.Solids.Select(shape => Shape(Moved(shape, head))), Stroke(Moved(KnightFace.Forelock, head)),
        ]);
        drawing.DrawAll(1, cut, [.. face.Holes.Select(shape => Shape(Moved(shape, head))), .. face.Lines.Select(line => Stroke(Moved(line, head)))]);
        if (face.Pupil is { } pupil) drawing.Draw(2, body, Shape(Moved(Circle(pupil, KnightFace.PupilWidth / 2), head)));
    }

    /// <summary>Adds a knight who changes his pose and his face at some times. He holds the last pose.</summary>
    public void Act(SceneObject part, float size, params IReadOnlyList<(double Time, KnightPose Pose, KnightMood Mood)> acts)
    {
        foreach (var (i, (time, pose, mood)) in acts.Index())
            Add(part.Shown(time, i + 1 < acts.Count ? acts[i + 1].Time : double.MaxValue), size, pose, mood);
    }

    // Returns the blocks of hair along the back of a neck.
    private static IEnumerable<Vector2[]> Mane(Vector3[] neck)
    {
        const float height = 0.85f, slant = 0.25f, block = 0.9f, narrowest = 0.3f;
        // The lowest part of the neck has no hair.
        var first = neck.Length / 5;
        var steps = neck.Length - first;
        var length = neck[first..].Zip(neck[(first + 1)..]).Sum(static pair => Vector2.Distance(pair.First.AsVector2(), pair.Second.AsVector2()));
        var blocks = (int)(length / block);
        for (var i = 0; i < blocks; i++)
        {
            var (from, to) = (first + steps * i / blocks, first + steps * (i + 1) / blocks - steps / blocks / 4);
            var (low, high) = (Back(from, height) - slant * Along(from), Back(to, height) - slant * Along(to));
            // Where the neck bends backwards, there is no room for some of the blocks.
            if (Vector2.Dot(high - low, Along(from)) > narrowest) yield return [Back(from, -0.2f), low, high, Back(to, -0.2f)];
        }

        Vector2 Along(int i) => Vector2.Normalize((neck[Math.Min(i + 1, neck.Length - 1)] - neck[Math.Max(i - 1, 0)]).AsVector2());

        Vector2 Back(int i, float away)
        {
            var along = Along(i);
            return neck[i].AsVector2() + (neck[i].Z / 2 + away) * new Vector2(-along.Y, along.X);
        }
    }

    private static Vector2[] Moved(Vector2[] shape, Matrix3x2 to) => [.. shape.Select(corner => Vector2.Transform(corner, to))];

    private static Vector3[] Moved(Vector3[] line, Matrix3x2 to) => [.. line.Select(point => new Vector3(Vector2.Transform(point.AsVector2(), to), point.Z))];

    private static string Shape(Vector2[] corners) => Ink.Shape(corners.Select(static corner => Detail * corner));

    private static string Stroke(Vector3[] line) => Thin(Ink.Stroke([.. line.Select(static point => Detail * point)]));
}
