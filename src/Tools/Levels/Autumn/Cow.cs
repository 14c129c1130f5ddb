/*
 * Models a cow from simple solids, in local axes where z runs from the tail to the muzzle and y is
 * the height. `Build` adds the middle pieces once and then goes over both sides, calling `AddFace`
 * for the eye, ear and horn of each; `side` mirrors x and the sideways angles. The sizes are those
 * of a cow of size 1, because the body part carries the scale. That part also turns the muzzle
 * from +z to the left.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A surprised cow that faces left. Its origin is on the ground, and it is about two units high.</summary>
internal static class Cow
{
    // The bodies are hulls: for each ellipse the z and y of its middle, and half its width and height.
    private const string Torso = "-1,1.36,0.38,0.42 -0.5,1.36,0.5,0.54 0.25,1.32,0.53,0.56 0.95,1.42,0.36,0.44";
    /// <summary>
    /// The skull starts at z = 0.95, where the torso ends, and the muzzle starts before the skull
    /// ends, so the hulls stay joined.
    /// </summary>
    private const string Skull = "0.95,1.62,0.26,0.3 1.4,1.78,0.3,0.34 1.72,1.6,0.26,0.27";
    private const string Muzzle = "1.62,1.52,0.28,0.24 1.9,1.42,0.27,0.2";

    // The middle of each patch, and its length.
    private static readonly Vector4[] Patches = [new(0.34f, 1.5f, 0.4f, 0.85f), new(0.36f, 1.42f, -0.62f, 0.66f), new(-0.34f, 1.52f, -0.15f, 0.95f), new(-0.3f, 1.5f, 0.8f, 0.5f)];

    public static SceneObject Build(float size, AutumnPaints paints)
    {
        var piece = new SceneObject("Cow");
        var cow = piece.Part("Body", default, new(0, -90, 0));
        cow.Transform.LocalScale = new(size);
        cow.Add<StaticObjectsContainer>();
        cow.Solid("Hull " + Torso, default, Vector3.One, paints.Milk);
        cow.Solid("Hull " + Skull, default, Vector3.One, paints.Milk);
        cow.Solid("Hull " + Muzzle, default, Vector3.One, paints.Muzzle);
        cow.Solid("Sphere 6", new(0, 0.88f, -0.45f), new(0.5f, 0.34f, 0.5f), paints.Muzzle);
        cow.Solid("Cone 4", new(0, 1.42f, -1.4f), new(0.14f, 0.8f, 0.14f), paints.Milk, new(-120, 0, 0));
        cow.Solid("Crystal 5", new(0, 1.3f, -1.78f), new(0.2f, 0.4f, 0.2f), paints.Cut);
        foreach (var patch in Patches) cow.Solid("Sphere 6", patch.AsVector3(), new Vector3(0.42f, 0.8f, 1) * patch.W, paints.Cut);
        foreach (var side in new[] { -1, 1 })
        {
            AddFace(cow, side, paints);
            foreach (var end in new[] { -0.78f, 0.72f })
            {
                cow.Solid("Prism 5", new(0.3f * side, 0.62f, end), new(0.24f, 1, 0.24f), paints.Milk, new(-14 * end, 0, 0));
                // The hoof follows the foot of the slanted leg: at the hind end, -0.78, the leg
                // tilts by 10.9 degrees, and the hoof lies at 1.13 * -0.78 = -0.88.
                cow.Solid("Prism 5", new(0.3f * side, 0.09f, 1.13f * end), new(0.27f, 0.2f, 0.27f), paints.Cut, new(-14 * end, 0, 0));
            }
        }

        return piece;
    }

    private static void AddFace(SceneObject cow, int side, AutumnPaints paints)
    {
        // The patch, the white and the pupil shrink but move outwards, upwards and forwards, so
        // that each one sticks out of the one before.
        cow.Solid("Sphere 6", new(0.17f * side, 1.84f, 1.46f), new(0.36f, 0.5f, 0.5f), paints.Cut);
        cow.Solid("Sphere 6", new(0.24f * side, 1.92f, 1.55f), new(0.27f), paints.Coat.White);
        cow.Solid("Sphere 6", new(0.31f * side, 1.94f, 1.64f), new(0.14f), paints.Cut);
        cow.Solid("Sphere 6", new(0.46f * side, 1.9f, 1.16f), new(0.5f, 0.12f, 0.24f), paints.Cut, new(0, 0, -14 * side));
        cow.Solid("Cone 5", new(0.2f * side, 2.2f, 1.2f), new(0.12f, 0.34f, 0.12f), paints.Horns, new(0, 0, -24 * side));
    }
}
