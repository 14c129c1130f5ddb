using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The outlines of the cats in the cave, for all sizes. The cats are flat, with a rim of light.</summary>
internal static class CrystalCat
{
    /// <summary>A head with ears.</summary>
    public static readonly string Head = Ink.Shape(Ink.Mirror(new(0, -0.74f, 0), new(0.6f, -0.68f, 0), new(0.98f, -0.36f, 0), new(1.07f, 0.06f, 0),
        new(0.98f, 0.4f, 0), new(1.04f, 0.9f, 0), new(0.98f, 1.32f, 0), new(0.74f, 1.12f, 0), new(0.42f, 0.78f, 0), new(0, 0.72f, 0)));

    public static readonly string Ear = Ink.Shape(Ink.Round(new(-0.3f, -0.2f, 0), new(-0.33f, 0.3f, 0), new(-0.06f, 1.02f, 0), new(0.06f, 1.02f, 0),
        new(0.33f, 0.3f, 0), new(0.3f, -0.2f, 0)));

    public static readonly string Muzzle = Ink.Shape(Ink.Mirror(new(0, -0.46f, 0), new(0.3f, -0.42f, 0), new(0.46f, -0.18f, 0), new(0.32f, 0.1f, 0),
        new(0, 0.2f, 0)));

    public static readonly string Toes = Ink.Shape(Ink.Mirror(new(0, -0.3f, 0), new(0.28f, -0.25f, 0), new(0.38f, -0.06f, 0), new(0.24f, 0.12f, 0),
        new(0, 0.16f, 0)));

    /// <summary>A closed eye.</summary>
    public static readonly string Lid = Ink.Stroke(Ink.Round(new(-0.22f, 0.05f, 0.02f), new(-0.12f, -0.03f, 0.05f), new(0, -0.06f, 0.06f),
        new(0.12f, -0.03f, 0.05f), new(0.22f, 0.05f, 0.02f)));

    /// <summary>Returns the outline of a stroke through some points, and the outline of the rim of light around it.</summary>
    public static (string Inside, string Around) Limb(params ReadOnlySpan<Vector3> places)
    {
        const float light = 0.1f;
        var way = Ink.Round(places);
        return (Ink.Stroke(way), Ink.Stroke([.. way.Select(static place => place with { Z = place.Z + light })]));
    }
}
