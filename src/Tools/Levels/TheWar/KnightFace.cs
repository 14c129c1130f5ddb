using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The shapes of the knight's head, which looks to the right. The nape is the origin. The head reaches 4 units to the right.</summary>
/// <param name="Ears">The angles of the two ears, in degrees from upright.</param>
/// <param name="Pupil">The middle of the pupil, if the eye is open.</param>
/// <param name="Holes">The light shapes: an open eye and an open mouth.</param>
/// <param name="Strokes">The light lines: a closed eye, a lid and a closed mouth. The z value of a point is the width there.</param>
internal sealed record KnightFace((float Near, float Far) Ears, Vector2? Pupil, Vector2[][] Holes, params Vector3[][] Strokes)
{
    public const float PupilWidth = 0.62f;

    private static readonly KnightFace Stern = new((-6, 16), new(1.42f, -0.2f),
        [Closed(new(0.7f, 0.42f), new(1.3f, 0.12f), new(1.95f, -0.28f), new(1.5f, -0.62f), new(0.95f, -0.46f))],
        Curve(new(3.9f, -1.5f, 0.14f), new(3.1f, -1.42f, 0.16f), new(2.4f, -1.5f, 0.16f), new(2, -1.8f, 0.03f)));

    private static readonly KnightFace Hopeful = new((-14, 12), new(1.4f, 0.14f),
        [Closed(new(1.25f, 0.62f), new(1.8f, 0.1f), new(1.5f, -0.62f), new(0.9f, -0.6f), new(0.68f, 0.06f))],
        Curve(new(3.95f, -1.35f, 0.12f), new(3.2f, -1.62f, 0.2f), new(2.5f, -1.46f, 0.2f), new(2.05f, -0.95f, 0.03f)));

    private static readonly KnightFace Frightened = new((62, 88), new(1.42f, 0.02f),
        [Circle(new(1.22f, -0.02f), 0.68f), Closed(new(3.85f, -1.62f), new(3.55f, -1.12f), new(2.9f, -0.92f), new(2.3f, -1.06f), new(2, -1.6f), new(2.9f, -1.5f))]);

    private static readonly KnightFace Loaded = new((62, 88), new(1.2f, 0.32f),
        [Circle(new(1.22f, -0.02f), 0.68f)],
        Curve(new(4, -1.3f, 0.2f), new(3.6f, -1.62f, 0.2f), new(3.2f, -1.24f, 0.2f), new(2.8f, -1.62f, 0.2f), new(2.4f, -1.2f, 0.2f), new(2, -1.5f, 0.2f)));

    private static readonly KnightFace Weary = new((62, 88), new(1.4f, -0.24f),
        [Closed(new(0.55f, 0), new(0.62f, 0.02f), new(1.2f, 0.02f), new(1.88f, 0.02f), new(1.95f, 0), new(1.7f, -0.5f), new(1.25f, -0.7f), new(0.8f, -0.5f))],
        Curve(new(3.95f, -1.5f, 0.1f), new(3.2f, -1.42f, 0.2f), new(2.5f, -1.4f, 0.2f), new(2, -1.42f, 0.03f)));

    private static readonly KnightFace Sad = new((104, 128), new(1.4f, -0.24f),
        [Closed(new(0.66f, -0.2f), new(1.25f, 0.16f), new(1.85f, 0.24f), new(1.75f, -0.4f), new(1.15f, -0.66f))],
        Curve(new(0.5f, 0.2f, 0.03f), new(1.2f, 0.52f, 0.16f), new(1.9f, 0.6f, 0.03f)),
        Curve(new(3.8f, -1.75f, 0.12f), new(3.2f, -1.35f, 0.18f), new(2.6f, -1.35f, 0.18f), new(2.2f, -1.7f, 0.03f)));

    private static readonly KnightFace Blissful = new((-26, 34), null,
        [Closed(new(3.9f, -1.2f), new(3, -1.1f), new(2, -0.75f), new(2.05f, -1.35f), new(2.6f, -1.75f), new(3.4f, -1.8f))],
        Curve(new(0.62f, -0.4f, 0.08f), new(0.8f, 0.1f, 0.27f), new(1.25f, 0.3f, 0.3f), new(1.7f, 0, 0.27f), new(1.85f, -0.5f, 0.08f)));

    /// <summary>The lock over the forehead.</summary>
    public static Vector3[] Forelock { get; } =
        Curve(new(-0.7f, 0.6f, 0.7f), new(0.2f, 1.3f, 1), new(1.2f, 1.5f, 0.8f), new(2.1f, 1.2f, 0.5f), new(2.6f, 1.5f, 0.04f));

    /// <summary>The dark shapes: the head with its strong jaw, and the ears.</summary>
    public Vector2[][] Solids => [Skull, Ear(-0.3f, Ears.Far), Ear(0.2f, Ears.Near)];

    /// <summary>The light lines.</summary>
    public Vector3[][] Lines => [.. Strokes, Curve(new(3.4f, -0.75f, 0.03f), new(3.62f, -0.86f, 0.2f), new(3.68f, -1.1f, 0.03f))];

    private static Vector2[] Skull => Closed(new(-0.3f, 1), new(0.6f, 1.1f), new(1.5f, 0.75f), new(2.6f, 0.1f), new(3.6f, -0.4f), new(4.1f, -1),
        new(3.95f, -1.7f), new(3.3f, -2.05f), new(2.5f, -1.95f), new(1.9f, -1.8f), new(1.2f, -2.2f), new(0.2f, -2), new(-0.6f, -1.2f), new(-0.9f, 0));

    public static KnightFace Of(KnightMood mood) => mood switch
    {
        KnightMood.Stern => Stern,
        KnightMood.Hopeful => Hopeful,
        KnightMood.Frightened => Frightened,
        KnightMood.Loaded => Loaded,
        KnightMood.Weary => Weary,
        KnightMood.Sad => Sad,
        _ => Blissful,
    };

    /// <summary>Returns an ear that is turned by an angle in degrees from upright.</summary>
    public static Vector2[] Ear(float x, float angle)
    {
        var turn = Matrix3x2.CreateRotation(angle * Maths.Radians) * Matrix3x2.CreateTranslation(x, 0.8f);
        var tip = new Vector2(0.05f, 2.1f);
        Vector2[] upright = [.. Smooth(new(-0.34f, -0.2f), new(-0.42f, 0.8f), tip), .. Smooth(tip, new(0.42f, 0.9f), new(0.34f, -0.2f))];
        return [.. upright.Select(corner => Vector2.Transform(corner, turn))];
    }
}
