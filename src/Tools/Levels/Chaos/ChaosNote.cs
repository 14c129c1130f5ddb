/*
 * Assembles a note from a tilted ellipsoid as head, a cylinder as stem and a flat board as flag,
 * in one paint. The inner part carries the scale, so callers can place and turn the returned
 * object freely.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>An eighth note, 10 units high, which faces the player.</summary>
internal static class ChaosNote
{
    /// <summary>The outline of a flat note between -1 and 1.</summary>
    public const string Outline = "0.1,-0.62 0.1,0.3 0.42,0.02 0.48,-0.3 0.62,0.05 0.42,0.42 0.12,0.72 0.08,1 -0.04,1 -0.04,-0.46 -0.2,-0.42 -0.42,-0.5 -0.58,-0.7 "
        + "-0.52,-0.9 -0.3,-0.98 -0.06,-0.9 0.08,-0.74";

    private const string Flag = "0,0 0.5,-1.5 2,-2.8 2.9,-4.6 2.6,-6.6 2.2,-4.8 1.2,-3.6 0,-3";

    public static SceneObject Build(float size, Material paint)
    {
        var note = new SceneObject("Note");
        // The offset is multiplied by `size` because a part's own scale does not affect its
        // position.
        var shape = note.Part("Shape", new Vector3(-0.6f, -4, 0) * size);
        shape.Transform.LocalScale = new(size);
        shape.Solid("Sphere 20", default, new(4.4f, 3.1f, 2), paint, new(0, 0, 20));
        shape.Solid("Cylinder 10", new(1.8f, 4.4f, 0), new(0.7f, 8.4f, 0.7f), paint);
        // The flag starts at the top of the stem: 4.4 + 8.4 / 2 = 8.6.
        shape.Board(Flag, new(1.8f, 8.6f, 0), 1, 1, 0.7f, paint);
        return note;
    }
}
