using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of a whale. `Ring` is the colour between the pale rings of its loudspeakers.</summary>
internal sealed record WhaleSkin(Material Back, Material Belly, Material Ring, Material Pupil);

/// <summary>Builds a smooth whale with loudspeakers on its back, which pulse with the bass. Its head points to +z.</summary>
/// <param name="bend">How far the whale bends its head and tail down, in world units at a distance of 10 units from its middle.</param>
internal sealed class Whale(WhaleSkin skin, float bend = 0)
{
    // The highest point of a bent whale, along its body.
    private const float Top = 2;

    // The ellipses of the body: the position along the body, half the width and half the height.
    private static readonly Vector3[] Body =
    [
        new(-12.6f, 0.5f, 0.6f), new(-9.5f, 0.95f, 1.2f), new(-5, 2.3f, 2.2f), new(0, 3.7f, 3), new(5, 4.3f, 3.3f), new(9.6f, 3.9f, 2.8f),
        new(12.4f, 2.6f, 1.8f),
    ];

    private static readonly Vector3[] Jaw =
        [new(-7.5f, 1.1f, 1), new(-3, 2.7f, 1.9f), new(2, 4, 2.5f), new(6.5f, 4.4f, 2.5f), new(10.4f, 3.9f, 2), new(13, 2.6f, 1.2f)];

    /// <param name="bass">The notes with which the loudspeakers pulse.</param>
    /// <param name="blinks">The times in seconds at which the whale closes its eyes for a moment.</param>
    public SceneObject Build(IReadOnlyList<PlayedNote> bass, float beat, params ReadOnlySpan<double> blinks)
    {
        var piece = new SceneObject("Whale");
        piece.Solid(Hull(Body, 0), default, Vector3.One, skin.Back);
        piece.Solid(Hull(Jaw, -1.3f), default, Vector3.One, skin.Belly);
        foreach (var side in new[] { -1, 1 })
        {
            AddEye(piece.Part("Eye", new(3.5f * side, HeightAt(9.4f) + 1.4f, 9.4f), new(-18, 54 * side, 0)), blinks);
            var flipper = piece.Part("Flipper", new(3.5f * side, HeightAt(5) - 1.2f, 5.4f), new(0, 0, -14 * side))
                .Sways(0, 2 * beat, -1, new(0, 8 * side, 9 * side));
            AddFin(flipper, side, "0,0,0.45,1.3 3,-0.7,0.4,1.5 6.4,-2.6,0.26,1 8.8,-5,0.1,0.3", skin.Back);
        }

        foreach (var (i, size) in new[] { 3.2f, 4, 3 }[..(bass.Count > 0 ? 3 : 0)].Index()) AddSpeaker(piece, 6 - 4.6f * i, size, bass);
        AddTail(piece.Part("Tail", new(0, HeightAt(-12), -12), new(-SlopeAt(-12), 0, 0)).Sways(0, 2 * beat, -1, new(9, 0, 0)), skin.Back);
        return piece;
    }

    /// <summary>Adds the two halves of a tail fin, which extend to the sides and backwards.</summary>
    public static void AddTail(SceneObject tail, Material skin)
    {
        foreach (var side in new[] { -1, 1 })
            AddFin(tail, side, "0,0.4,0.5,1.3 2.4,-0.5,0.44,1.8 5,-1.7,0.3,1.4 7.4,-3.8,0.1,0.3", skin);
    }

    // Adds a flat fin. The ellipses of its hull run from the body outwards; their second value is the distance ahead.
    private static void AddFin(SceneObject body, int side, string hull, Material skin)
    {
        var half = body.Part("Half", default);
        half.Transform.LocalScale = new(side, 1, 1);
        // Rotates the length of the hull to the x axis, and its height to the z axis.
        half.Solid("Hull " + hull, default, Vector3.One, skin).Transform.LocalRotation = new(0.5f, 0.5f, 0.5f, 0.5f);
    }

    private void AddEye(SceneObject eye, ReadOnlySpan<double> blinks)
    {
        eye = eye.Part("Lid", default);
        foreach (var time in blinks) eye.Swells(time, 0.1f, 2, new(1, 0.08f, 1));
        eye.Solid("Sphere 12", default, new(2.3f, 2.5f, 1.5f), skin.Belly);
        eye.Solid("Sphere 10", new(0, 0.2f, 0.42f), new(1.5f, 1.7f, 0.9f), skin.Pupil);
        eye.Solid("Sphere 6", new(0.3f, 0.6f, 0.82f), new(0.46f), skin.Belly);
    }

    private void AddSpeaker(SceneObject piece, float along, float size, IReadOnlyList<PlayedNote> bass)
    {
        var cone = piece.Part("Speaker", new(0, HeightAt(along) + 0.97f * HalfAt(along), along), new(-SlopeAt(along), 0, 0))
            .Throbs(bass, new(1.22f, 1.5f, 1.22f));
        cone.Solid("Cylinder 20", default, new(size, 0.7f, size), skin.Belly);
        cone.Solid("Cylinder 20", new(0, 0.1f, 0), new(0.76f * size, 0.7f, 0.76f * size), skin.Ring);
        cone.Solid("Cylinder 16", new(0, 0.2f, 0), new(0.34f * size, 0.7f, 0.34f * size), skin.Belly);
    }

    private string Hull(Vector3[] rings, float height) => "Hull " + string.Join(' ',
        rings.Select(ring => FormattableString.Invariant($"{ring.X:0.##},{height + HeightAt(ring.X):0.##},{ring.Y:0.##},{ring.Z:0.##}")));

    // Returns the height of the middle of the body.
    private float HeightAt(float along) => -bend * (along - Top) * (along - Top) / 100;

    // Returns the slope of the body in degrees.
    private float SlopeAt(float along) => MathF.Atan(-2 * bend * (along - Top) / 100) * Maths.Degrees;

    // Returns half the height of the body.
    private static float HalfAt(float along)
    {
        var next = Array.FindIndex(Body, 1, ring => ring.X >= along);
        return float.Lerp(Body[next - 1].Z, Body[next].Z, (along - Body[next - 1].X) / (Body[next].X - Body[next - 1].X));
    }
}
