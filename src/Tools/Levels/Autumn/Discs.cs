using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Suns and moons.</summary>
internal static class Discs
{
    /// <summary>Adds an upright disc that faces the player.</summary>
    public static SceneObject Disc(this SceneObject part, float width, Material light) =>
        part.Solid("Cylinder 64", default, new(width, 0.1f, width), light, new(-90, 0, 0));
}
