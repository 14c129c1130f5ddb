/*
 * Assembles a clown from fixed solids and a bell, the one part that gets the notes. The model is
 * built about four units high, and the scale of the root brings it to the wanted height. The
 * bell's swelling scales along with it.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A clown who plays the tuba. The bell of the tuba swells with each note.</summary>
internal static class ParkTuba
{
    /// <param name="height">The height of the clown in world units.</param>
    public static SceneObject Build(IReadOnlyList<PlayedNote> notes, float height, ParkPaints paints)
    {
        var clown = new SceneObject("Tuba player");
        clown.Transform.LocalScale = new(height / 4);
        clown.Solid("Cone 14", new(0, 1.1f, 0), new(2.4f, 2.6f, 2), paints.Mint);
        clown.Solid("Sphere 14", new(0, 2.7f, 0), new(1.5f), paints.Canvas);
        clown.Solid("Sphere 10", new(0, 2.7f, -0.78f), new(0.44f), paints.Cherry);
        clown.Solid("Cone 12", new(0, 3.7f, 0), new(0.8f, 1, 0.8f), paints.Cherry);
        foreach (var side in new[] { -1, 1 })
        {
            clown.Solid("Sphere 10", new(0.82f * side, 2.85f, 0.1f), new(0.8f), paints.Curl);
            clown.Solid("Sphere 8", new(0.28f * side, 2.9f, -0.66f), new(0.2f, 0.32f, 0.12f), paints.Night);
            clown.Solid("Sphere 8", new(0.6f * side, 0.15f, -0.5f), new(0.8f, 0.4f, 1.2f), paints.Cherry);
        }

        clown.Solid("Torus 20", new(0.5f, 1.3f, -0.9f), new(2.2f, 1.4f, 2.2f), paints.Brass, new(90, 0, 0));
        var bell = clown.Part("Bell", new(1.5f, 1.6f, -0.8f), new(0, 0, -12))
            .Answers(notes, static blow => (blow.stretch, blow.release) = (new(1.3f, 1.16f, 1.3f), 0.35f));
        // The pairs are radius and height, up the outside and back down the inside to 1.5, which
        // leaves the mouth hollow. The narrow end lies at the part's origin, so it stays in place
        // while the rim rises from 2.1 to 2.1 * 1.16 = 2.44.
        bell.Solid("Turned 0,0 0.2,0 0.26,0.9 0.45,1.5 1.05,2.1 0.95,2.1 0.3,1.6 0,1.5", default, Vector3.One, paints.Brass);
        return clown;
    }
}
