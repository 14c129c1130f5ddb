/*
 * Builds small ornaments by hanging solids below parts that carry motion components. Motions are
 * combined by nesting: a part takes over the movement of its parent and adds its own, so its place
 * in the tree decides how it moves. Places and sizes are multiples of `size`. Repeated solids take
 * their materials in turn, and such a list needs at least one material, since the index is taken
 * modulo its length.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Small objects, most of which rotate or move. The origin of each object is on the ground.</summary>
public static class Whirls
{
    /// <summary>
    /// Made once and appended to "Plate " as the shape of both rings of the gyroscope.
    /// </summary>
    private static readonly string Hoop = Motifs.Ring(0.84f);

    /// <summary>Builds a die inside two nested rings, which all rotate, and two lights that circle around them.</summary>
    public static SceneObject Gyroscope(float size, Material stand, Material outer, Material middle, Material inner, Material light, Color glow)
    {
        var piece = new SceneObject("Gyroscope");
        piece.Solid("Cone 8", new Vector3(0, 0.3f, 0) * size, new Vector3(0.9f, 0.6f, 0.9f) * size, stand);
        var rings = piece.Part("Rings", new Vector3(0, 2, 0) * size);
        var first = rings.Part("Outer", default);
        first.Add<Rotation>(static turn => turn.rotationSpeed = 40);
        first.Solid("Plate " + Hoop, default, new Vector3(1.7f, 0.3f, 1.7f) * size, outer, new(90, 0, 0));
        // Each ring is the parent of what it encloses, so the turns add up: the outer ring carries
        // the middle one, and that carries the die.
        var second = first.Part("Middle", default);
        second.Add<RotatingCogs>(static turn => (turn.speedX, turn.speedZ) = (70, 30));
        second.Solid("Plate " + Hoop, default, new Vector3(1.3f, 0.3f, 1.3f) * size, middle);
        var third = second.Part("Inner", default);
        third.Add<FreePathPiece>(static turn => (turn.rotVec, turn.Speed) = (new(0, 0.6f, 1), 2));
        third.Solid("Cube", default, new(0.6f * size), inner);
        // The lights hang on `rings`, beside the outer ring and not inside it, so they don't take
        // over its turning.
        var lights = rings.Part("Lights", default);
        lights.Add<RotateFlareHolder>();
        foreach (var side in new[] { -1, 1 }) lights.Glow(new(2.1f * side * size, 0, 0), 1.4f * size, light, glow);
        return piece;
    }

    /// <summary>Builds a rotating swarm of dice. Each die spins as well.</summary>
    public static SceneObject Swarm(int count, float size, params ReadOnlySpan<Material> dice)
    {
        var piece = new SceneObject("Swarm");
        var group = piece.Part("Group", new Vector3(0, 2.2f, 0) * size);
        for (var i = 0; i < count; i++)
        {
            // The dice are spaced evenly round the circle, so die 2 of 8 is at a quarter turn.
            // Their heights vary: a value of 0.75 from `Any` gives 0.5.
            var (around, up) = (MathF.Tau * i / count, Parts.Any(i, 1) * 2 - 1);
            group.Solid("Cube", new Vector3(1.5f * MathF.Cos(around), up, 1.5f * MathF.Sin(around)) * size, new((0.4f + 0.4f * Parts.Any(i, 2)) * size),
                dice[i % dice.Length]);
        }

        group.Add<RotationController>(static turns => (turns.ParentSpeed, turns.ChildSpeed) = (50, 90));
        return piece;
    }

    /// <summary>Builds a cairn whose stones get a random rotation each time the cairn is enabled.</summary>
    public static SceneObject Cairn(int stones, float size, params ReadOnlySpan<Material> kinds)
    {
        var piece = new SceneObject("Cairn");
        var height = 0f;
        for (var i = 0; i < stones; i++)
        {
            // The widths fall from 1.6 towards 0.5 times `size`, which the last stone doesn't
            // reach: four stones get 1.6, 1.325, 1.05 and 0.775.
            var width = (1.6f - 1.1f * i / stones) * size;
            piece.Solid("Prism 5", new(0.1f * width, height + 0.2f * width, 0), new(width, 0.4f * width, 0.8f * width), kinds[i % kinds.Length])
                .Add<RndStartRot>();
            // A stone is 0.4 of its width high, and its centre lies half of that above the pile,
            // so the sum may grow only after the stone is placed.
            height += 0.4f * width;
        }

        return piece;
    }

    /// <summary>Builds a moth that circles a lamp about `rounds` times and leaves a little dust.</summary>
    public static SceneObject Moth(int rounds, float size, Material post, Material lamp, Material wings, Material light, Color glow)
    {
        const int points = 5;
        var piece = new SceneObject("Moth");
        piece.Solid("Prism 6", new Vector3(0, 1.2f, 0) * size, new Vector3(0.2f, 2.4f, 0.2f) * size, post);
        piece.Solid("Crystal 8", new Vector3(0, 2.8f, 0) * size, new Vector3(0.7f, 0.9f, 0.7f) * size, lamp);
        piece.Glow(new Vector3(0, 2.8f, -0.2f) * size, 4 * size, light, glow);
        // Five points make a round, 72 degrees apart. Two rounds give points 0 to 9, so the path
        // ends a fifth short of the second round. The factor 1.3 makes the height differ from
        // round to round.
        var way = CourseBuilder.Trace(piece.Part("Way", new Vector3(0, 2.8f, 0) * size),
            [.. Enumerable.Range(0, rounds * points).Select(static i => (double)i)], at =>
        {
            var around = MathF.Tau * (float)at / points;
            return new Vector3(1.5f * MathF.Cos(around), 0.5f * MathF.Sin(around * 1.3f), 1.5f * MathF.Sin(around)) * size;
        });
        // The path and its points must both use their own space, so that the flight goes along
        // with the piece wherever it is placed.
        way.PointsSpace = BezierPath.CoordinateSpace.Self;
        foreach (var point in way.points) point.PointSpace = BezierPath.CoordinateSpace.Self;
        var moth = piece.Part("Flight", default);
        moth.Add<BezierController>(flight => (flight.path, flight.speed, flight.playMode) = (way, 4, true));
        foreach (var side in new[] { -1, 1 })
            moth.Solid("Leaf", new Vector3(0.2f * side, 0, 0) * size, new(0.6f * size), wings, new(0, 90 * side, 30));
        moth.Part("Dust", default).Add<ParticleSystem>(dust =>
        {
            dust.SetLook(Mesh.Shape("Crystal 4"), lamp);
            dust.SetEmitter(EmitterShape.Sphere, new(0.1f * size));
            dust.SetFlow(rate: 0, max: 60);
            dust.RateOverDistance = 0.4f;
            dust.SetStart(lifetime: new(0.4f, 0.8f), speed: new(0, 0.3f), size: new(0.08f * size, 0.16f * size));
        });
        moth.Find<ParticleSystem>()!.SceneObject.Add<ParticlesRateOverDistanceHelper>(static bursts => bursts.distanceOffset = 2);
        return piece;
    }

    /// <summary>Builds a jetty whose planks rise one by one just before the line's head passes them.</summary>
    public static SceneObject Jetty(int planks, float size, params ReadOnlySpan<Material> woods)
    {
        var piece = new SceneObject("Jetty");
        var row = piece.Part("Planks", default);
        for (var i = 0; i < planks; i++)
            row.Solid("Cube", new Vector3(0, 0.5f, 0.7f * (i - planks / 2f)) * size, new Vector3(3, 0.16f, 0.56f) * size, woods[i % woods.Length])
                .Rises(1, new(0, -2 * size, 0));
        // The planks were all given the same time 1 above. This controller on their parent
        // provides the times that make them rise one after the other.
        row.Add<PathController>(static times => times.triggerOffset = -0.9f);
        return piece;
    }

    /// <summary>Builds two strings of pearls, and a third one halfway between them.</summary>
    public static SceneObject Strings(int pearls, float size, params ReadOnlySpan<Material> kinds)
    {
        var piece = new SceneObject("Strings");
        foreach (var side in new[] { -1, 1 })
        {
            var line = piece.Part("String", default);
            // The strings are centred on x, so 5 pearls run from -2 to 2. In the material index,
            // the added 1 cancels the side -1 and keeps the index from going below zero. The other
            // string is two materials ahead.
            for (var i = 0; i < pearls; i++)
                line.Solid("Sphere 10", new Vector3(i - (pearls - 1) / 2f, 1.6f + side * (0.5f + 0.7f * MathF.Sin(i * 0.8f + side)), 0.8f * side) * size,
                    new(0.5f * size),
                    kinds[(i + side + 1) % kinds.Length]);
        }

        // The loop builds just two strings. The third one is left to this component, which is
        // added once both exist.
        piece.Add<TrackAnalyzer>();
        return piece;
    }
}
