using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>As long as a bus. It waits beside the path, sets off when the line comes, and looks back at it while it crawls.</summary>
internal static class Caterpillar
{
    private const string Smile = "-0.62,0 -0.4,-0.3 0,-0.42 0.4,-0.3 0.62,0 0,-0.12";

    /// <param name="speed">By which it moves in a second.</param>
    public static SceneObject Build(double leaves, float seconds, Vector3 speed, float size, float beat, Material skin, Material stripe, Material cheeks, Material white, Material ink)
    {
        const int rings = 8;
        var piece = new SceneObject("Caterpillar");
        var (beats, turn) = ((int)(seconds / beat) + 2, MathF.Atan2(speed.X, speed.Z) * Maths.Degrees);
        var body = piece.Part("Way", default).Passes(leaves, speed, 0, seconds).Part("Turn", default, new(0, turn, 0));
        for (var i = 0; i < rings; i++)
        {
            var ring = body.Part("Ring", new Vector3(0, 1.15f, (i - rings) * 1.65f) * size).Floats(leaves + i * beat / 2, beat, beats, new(0, 0.9f * size, 0));
            ring.Solid("Sphere 14", default, new Vector3(2.5f, 2.3f, 2.2f) * size, i % 2 == 0 ? skin : stripe);
            foreach (var side in new[] { -1, 1 }) ring.Solid("Cone 6", new Vector3(side * 0.8f, -1.05f, 0) * size, new Vector3(0.5f, 0.7f, 0.5f) * size, cheeks, new(180, 0, 0));
        }

        var head = body.Part("Head", new Vector3(0, 2.5f, 0.1f) * size, new(0, -turn, 0)).Sways(leaves, beat, beats, new(0, 0, 9));
        head.Solid("Sphere 16", default, new Vector3(3.1f, 2.9f, 2.8f) * size, skin);
        // Up to where one looks from.
        var face = head.Part("Face", default, new(34, 0, 0));
        face.Board(Smile, new Vector3(0, -0.25f, -1.42f) * size, size, size, 0.1f, ink);
        foreach (var side in new[] { -1, 1 })
        {
            face.Solid("Sphere 10", new Vector3(side * 0.6f, 0.42f, -1.12f) * size, new Vector3(0.85f, 1, 0.6f) * size, white);
            face.Solid("Sphere 8", new Vector3(side * 0.55f, 0.4f, -1.34f) * size, new Vector3(0.4f, 0.55f, 0.3f) * size, ink);
            face.Solid("Sphere 8", new Vector3(side * 1.1f, -0.22f, -0.95f) * size, new Vector3(0.5f, 0.4f, 0.3f) * size, cheeks);
            var feeler = head.Part("Feeler", new Vector3(side * 0.6f, 1.2f, 0) * size, new(0, 0, side * -24)).Sways(leaves, beat / 2, beats * 2, new(0, 0, 10));
            feeler.Solid("Prism 5", new Vector3(0, 0.6f, 0) * size, new Vector3(0.14f, 1.3f, 0.14f) * size, ink);
            feeler.Solid("Sphere 8", new Vector3(0, 1.35f, 0) * size, new Vector3(0.5f) * size, cheeks);
        }

        return piece;
    }
}
