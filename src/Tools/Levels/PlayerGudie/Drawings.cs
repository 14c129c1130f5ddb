/*
 * Builds four animated props out of primitive solids and returns each as a new scene object that
 * the caller places. The methods share no state and don't call each other. Every dimension is a
 * fraction of the length or size argument, so a prop scales as a whole, except that the balloon's
 * height is separate. The origin is the pencil's tip, or the ground at the middle of the castle,
 * the windmill and the space under the balloon.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>What only this sheet has on it.</summary>
internal static class Drawings
{
    /// <summary>Stands on its tip, leaning away from whoever looks, and never quite still.</summary>
    public static SceneObject Pencil(float beat, float length, Material paint, Material wood, Material lead, Material rubber)
    {
        var piece = new SceneObject("Pencil");
        // The solids hang on this part, whose origin is the tip, so leaning and swaying leave the
        // tip in place.
        var lean = piece.Part("Lean", default, new(34, 0, -38)).Sways(0, beat / 3, -1, new(3, 0, 5));
        var width = length * 0.13f;
        // Where the lead ends, at 0.07 of the length, the wood cone is 0.35 of the width across.
        // The lead has 0.36 there and so covers the wood.
        lean.Solid("Cone 6", new(0, length * 0.035f, 0), new(width * 0.36f, length * 0.07f, width * 0.36f), lead, new(180, 0, 0));
        lean.Solid("Cone 6", new(0, length * 0.1f, 0), new(width, length * 0.2f, width), wood, new(180, 0, 0));
        lean.Solid("Prism 6", new(0, length * 0.54f, 0), new(width, length * 0.68f, width), paint);
        lean.Solid("Prism 6", new(0, length * 0.9f, 0), new(width * 1.06f, length * 0.05f, width * 1.06f), wood);
        lean.Solid("Cylinder 12", new(0, length * 0.96f, 0), new(width, length * 0.08f, width), rubber);
        return piece;
    }

    /// <summary>Four towers, a wall between them and a keep.</summary>
    public static SceneObject Castle(float beat, float size, Material walls, Material roof, Material flag)
    {
        var piece = new SceneObject("Castle");
        foreach (var x in new[] { -1, 1 })
        {
            foreach (var z in new[] { -1, 1 })
                piece.Part("Corner", new Vector3(x * 0.5f, 0, z * 0.4f) * size).Take(Town.Tower(beat, size * 0.24f, size * (z > 0 ? 1.1f : 0.9f), walls, roof, flag));
            // The side walls are 0.8 long, which is the distance between the tower centres at z
            // -0.4 and 0.4, so their ends are hidden in the towers.
            piece.Solid("Cube", new Vector3(x * 0.5f, 0.17f, 0) * size, new Vector3(0.1f, 0.34f, 0.8f) * size, walls);
        }

        foreach (var z in new[] { -0.4f, 0.4f }) piece.Solid("Cube", new Vector3(0, 0.17f, z) * size, new Vector3(1, 0.34f, 0.1f) * size, walls);
        piece.Part("Keep", default).Take(Town.Tower(beat, size * 0.36f, size * 1.6f, walls, roof, flag));
        return piece;
    }

    /// <summary>Hangs in the air and rocks.</summary>
    public static SceneObject Balloon(float beat, float size, float height, Material silk, Material stripe, Material basket)
    {
        var piece = new SceneObject("Balloon");
        // The height is that of the basket's centre, since the basket sits at this origin.
        var balloon = piece.Part("Rock", new(0, height, 0)).Floats(0, beat * 3, -1, new(0, size * 0.2f, 0));
        balloon.Solid("Sphere 12", new(0, size * 1.3f, 0), new(size * 1.4f, size * 1.5f, size * 1.4f), silk);
        balloon.Solid("Cylinder 12", new(0, size * 1.3f, 0), new(size * 1.43f, size * 0.22f, size * 1.43f), stripe);
        // The cone's wide end, at 0.95 of the size, lies inside the sphere, which starts at 0.55.
        balloon.Solid("Cone 12", new(0, size * 0.62f, 0), new(size * 0.84f, size * 0.66f, size * 0.84f), stripe, new(180, 0, 0));
        balloon.Solid("Cube", default, new(size * 0.36f, size * 0.3f, size * 0.36f), basket);
        return piece;
    }

    /// <summary>Its sails turn on by a quarter with each bar.</summary>
    public static SceneObject Windmill(double time, float bar, int bars, float size, Material walls, Material roof, Material sails)
    {
        var piece = new SceneObject("Windmill");
        piece.Solid("Prism 8", new Vector3(0, 0.45f, 0) * size, new Vector3(0.5f, 0.9f, 0.5f) * size, walls);
        piece.Solid("Cone 8", new Vector3(0, 1.05f, 0) * size, new Vector3(0.62f, 0.3f, 0.62f) * size, roof);
        // The outer part holds the tilt and the inner one turns, so the sails stay in one tilted
        // plane. With four sails 90 degrees apart, each bar ends in the same X.
        var wheel = piece.Part("Wheel", new Vector3(0, 0.86f, -0.32f) * size, new(12, 0, 0)).Part("Turn", default).Ticks(time, bar, bars, new(0, 0, -90), Ease.InOutSine);
        for (var i = 0; i < 4; i++)
        {
            var sail = wheel.Part("Sail", default, new(0, 0, 45 + i * 90));
            sail.Solid("Cube", new Vector3(0, 0.36f, 0) * size, new Vector3(0.04f, 0.72f, 0.04f) * size, roof);
            sail.Solid("Cube", new Vector3(0.08f, 0.44f, 0) * size, new Vector3(0.16f, 0.5f, 0.02f) * size, sails);
        }

        return piece;
    }
}
