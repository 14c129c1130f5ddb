using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The knight's head from the front. The middle of the forehead is the origin. The head is 3.6 units wide and reaches 4.6 units down.</summary>
/// <param name="Ears">The angle of the right ear, in degrees from upright. Both ears are alike.</param>
/// <param name="Eye">The right eye. Both eyes are alike.</param>
/// <param name="Pupil">The middle of the right pupil.</param>
internal sealed record KnightFront(float Ears, Vector2[] Eye, Vector2 Pupil)
{
    /// <summary>He looks at something in front of him that he does not like.</summary>
    public static readonly KnightFront Angry = new(-78,
        Closed(new(0.32f, -0.72f), new(1, -0.42f), new(1.55f, 0.12f), new(1.5f, -0.6f), new(1.02f, -1.02f), new(0.5f, -1)), new(0.86f, -0.7f));

    /// <summary>He has given up.</summary>
    public static readonly KnightFront Beaten = new(-128,
        Closed(new(0.35f, -0.2f), new(0.8f, -0.12f), new(1.6f, -0.75f), new(1.4f, -1.1f), new(0.95f, -1.28f), new(0.45f, -1.05f)), new(0.86f, -0.86f));

    /// <summary>The dark shape of the head without its ears.</summary>
    public static readonly Vector2[] Skull = Closed(new(0, 1.1f), new(1.1f, 0.95f), new(1.8f, 0.1f), new(1.75f, -0.9f), new(1.3f, -2), new(1.25f, -2.7f),
        new(1.5f, -3.4f), new(1.25f, -4.2f), new(0, -4.6f), new(-1.25f, -4.2f), new(-1.5f, -3.4f), new(-1.25f, -2.7f), new(-1.3f, -2), new(-1.75f, -0.9f),
        new(-1.8f, 0.1f), new(-1.1f, 0.95f));

    /// <summary>The light shapes.</summary>
    public IEnumerable<Vector2[]> Holes => Both(Eye);

    /// <summary>
    /// The light lines: the mouth, the edges of the forelock, the nostrils, and the edge of the chin in front of the neck. The z value of a point is the width
    /// there.
    /// </summary>
    public IEnumerable<Vector3[]> Lines =>
    [
        Curve(new(-0.8f, -3.95f, 0.03f), new(-0.4f, -3.68f, 0.2f), new(0, -3.6f, 0.22f), new(0.4f, -3.68f, 0.2f), new(0.8f, -3.95f, 0.03f)),
        Curve(new(-0.75f, 0.95f, 0.03f), new(-0.5f, 0, 0.16f), new(0.05f, -0.9f, 0.05f)),
        Curve(new(0.45f, 0.95f, 0.03f), new(0.36f, 0, 0.16f), new(0.05f, -0.9f, 0.05f)),
        .. Pages.Sides.Select(static side => Curve(new(0.95f * side, -2.75f, 0.03f), new(0.75f * side, -3, 0.3f), new(0.5f * side, -3.1f, 0.03f))),
        Curve(new(-0.95f, -4.58f, 0.03f), new(0, -4.74f, 0.2f), new(0.95f, -4.58f, 0.03f)),
    ];

    /// <summary>Returns the ears of a head that has another width and height. The ears keep their size.</summary>
    public IEnumerable<Vector2[]> EarsOf(Vector2 stretch) =>
        Both([.. KnightFace.Ear(1.4f * stretch.X, Ears).Select(corner => corner with { Y = corner.Y + 0.8f * (stretch.Y - 1) })]);

    private static IEnumerable<Vector2[]> Both(Vector2[] shape) => Pages.Sides.Select(side => shape.Select(corner => corner with { X = side * corner.X }).ToArray());
}
