using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Parts of giant snowmen. Their sizes are multiples of the width of the snowman's foot.</summary>
internal static class GreatSnowman
{
    /// <summary>The outline of an arm, which is a twig with its origin at the shoulder.</summary>
    private const string Twig = "-0.03,0 0.03,0 0.02,0.3 0.12,0.44 0.02,0.38 0,0.54 -0.03,0.38 -0.13,0.46 -0.02,0.3";

    /// <summary>Builds a head with a scarf. Its origin is at the neck.</summary>
    public static SceneObject Head(float size, Material scarf, MountainsPaints paints)
    {
        var head = new SceneObject("Head of a snowman");
        head.Solid("Cylinder 16", new Vector3(0, 0.05f, 0) * size, new Vector3(0.56f, 0.12f, 0.56f) * size, scarf);
        head.Solid("Sphere 16", new Vector3(0, 0.26f, 0) * size, new(0.5f * size), paints.Cap);
        head.Solid("Cone 8", new Vector3(0, 0.25f, -0.38f) * size, new Vector3(0.1f, 0.34f, 0.1f) * size, paints.Red, new(-90, 0, 0));
        foreach (var side in new[] { -1, 1 }) head.Solid("Sphere 8", new Vector3(0.1f * side, 0.34f, -0.22f) * size, new(0.065f * size), paints.Dark);
        return head;
    }

    public static SceneObject Hat(float size, Material felt, Material band)
    {
        var hat = new SceneObject("Hat");
        hat.Solid("Cylinder 16", default, new Vector3(0.6f, 0.05f, 0.6f) * size, felt);
        hat.Solid("Cylinder 16", new Vector3(0, 0.16f, 0) * size, new Vector3(0.38f, 0.32f, 0.38f) * size, felt);
        hat.Solid("Cylinder 16", new Vector3(0, 0.06f, 0) * size, new Vector3(0.4f, 0.08f, 0.4f) * size, band);
        return hat;
    }

    /// <summary>Adds an arm that waves. `side` is -1 for the left and 1 for the right.</summary>
    public static void AddArm(this SceneObject body, Vector3 shoulder, int side, float size, double from, float beat, int times, Material wood) =>
        body.Part("Arm", shoulder * size, new(0, 0, -60 * side)).Sways(from, beat, times, new(0, 0, 15)).Board(Twig, default, size, size, 0.04f * size, wood);
}
