/*
 * Builds winter pieces from basic solids that overlap on purpose, so that no gaps show where they
 * meet. Most numbers are fractions of a size or height, and those of neighbouring solids depend on
 * each other, so moving one usually means moving others. The front of the hut and of the snowman
 * is towards negative z. The hut and the slalom gate take a time from the caller for their
 * animations. The runners of the sledge are flat outlines that `SetSide` turns into place after
 * they are built.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// Scenery in the snow, and a sledge. The origin of each piece is on the ground. The parameter `number` selects a variant.
/// </summary>
public static class Winter
{
    /// <summary>Builds a fir with snow on each layer of branches.</summary>
    public static SceneObject Fir(int number, float height, Material trunk, Material needles, Material snow, int layers = 3)
    {
        var piece = new SceneObject("Snowy fir");
        piece.Solid("Prism 5", new(0, height * 0.1f, 0), new(height * 0.09f, height * 0.22f, height * 0.09f), trunk);
        for (var i = 0; i < layers; i++)
        {
            // `layers` must not be 1, as the division would be 0 / 0 and give NaN. For 3 layers
            // and a height of 10, the sizes are 5, 3.7 and 2.4 before the variation, and the
            // bottoms are at 1.4, 4.2 and 7.
            var size = height * (0.5f - 0.26f * i / (layers - 1)) * (0.92f + 0.16f * Any(number, i));
            var (bottom, turn) = (height * (0.14f + 0.56f * i / (layers - 1)), new Vector3(0, 50 * Any(number, i + 3), 0));
            piece.Solid("Cone 7", new(0, bottom + height * 0.17f, 0), new(size, height * 0.34f, size), needles, turn);
            // The snow shares the turn, so that its faces line up with those of the needles. Its
            // foot is 0.62 of `size` wide where the needles have narrowed to about 0.56, so it
            // lies just outside them.
            piece.Solid("Cone 7", new(0, bottom + height * 0.25f, 0), new(size * 0.62f, height * 0.2f, size * 0.62f), snow, turn);
        }

        return piece;
    }

    /// <summary>
    /// Builds a log hut below a thick roof of snow. Its door appears at `time`, and its windows shortly after. If `smoke` is set, smoke rises from the
    /// chimney.
    /// </summary>
    public static SceneObject Hut(double time, float size, Material logs, Material snow, Material windows, Material? smoke = null)
    {
        var piece = new SceneObject("Hut");
        piece.Solid("Cube", new Vector3(0, 0.3f, 0) * size, new Vector3(1.24f, 0.6f, 1.1f) * size, logs);
        // The gable rises 0.56 over half its width of 0.62, a slope of about 42 degrees. The two
        // roof parts are turned by the same angle, so both must change together.
        piece.Board("-0.5,0 0.5,0 0,1", new(0, 0.6f * size, 0), 1.24f * size, 0.56f * size, 1.08f * size, logs);
        foreach (var side in new[] { -1, 1 })
        {
            var roof = piece.Part("Roof", new Vector3(side * 0.37f, 0.92f, 0) * size, new(0, 0, side * -42));
            roof.Solid("Cube", default, new Vector3(1.04f, 0.17f, 1.4f) * size, snow);
            roof.Solid("Cube", new Vector3(0, 0.08f, -0.2f) * size, new Vector3(0.4f, 0.06f, 0.44f) * size, windows).Grows(time + 0.3, 0.2f);
        }

        piece.Solid("Cube", new Vector3(0, 1.3f, 0) * size, new Vector3(0.15f, 0.15f, 1.48f) * size, logs);
        piece.Solid("Cube", new Vector3(0.36f, 1.16f, 0.24f) * size, new Vector3(0.2f, 0.56f, 0.2f) * size, logs);
        piece.Solid("Cube", new Vector3(0.36f, 1.47f, 0.24f) * size, new Vector3(0.26f, 0.1f, 0.26f) * size, snow);
        piece.Solid("Cube", new Vector3(0, 0.2f, -0.55f) * size, new Vector3(0.24f, 0.4f, 0.06f) * size, windows).Grows(time, 0.2f);
        foreach (var side in new[] { -1, 1 })
            piece.Solid("Cube", new Vector3(side * 0.36f, 0.32f, -0.55f) * size, new Vector3(0.2f, 0.22f, 0.06f) * size, windows).Grows(time + 0.15, 0.2f);
        if (smoke is not null)
            piece.Part("Smoke", new Vector3(0.36f, 1.5f, 0.24f) * size).Add<ParticleSystem>(rises =>
            {
                rises.SetLook(Mesh.Shape("Sphere 6"), smoke);
                rises.SetEmitter(EmitterShape.Circle, new(0.05f));
                rises.SetFlow(rate: 2.2f, max: 9);
                rises.SetStart(lifetime: new(2.6f, 3.6f), speed: new(0, 0.1f), size: new(0.3f * size, 0.4f * size));
                rises.Velocity = new(0.4f, 1.3f, 0);
                // A puff starts at 0.4 of its size, is full after 70 percent of its life and then
                // shrinks to zero, so that it doesn't vanish abruptly.
                rises.SizeOverLife = new([new(0, 0.4f, 0, 1), new(0.7f, 1, 0, 0), new(1, 0, -3, 0)]);
            });
        return piece;
    }

    /// <summary>Builds a slalom gate, a cloth between two poles, which begins to shake at `time`.</summary>
    public static SceneObject SlalomGate(double time, float size, Material cloth)
    {
        var piece = new SceneObject("Slalom gate");
        var gate = piece.Part("Shake", default).Sways(time, 0.09f, 6, new(10, 0, 6));
        foreach (var side in new[] { -0.5f, 0.5f }) gate.Solid("Prism 5", new Vector3(side, 0.7f, 0) * size, new Vector3(0.13f, 1.4f, 0.13f) * size, cloth);
        gate.Solid("Cube", new Vector3(0, 0.95f, 0) * size, new Vector3(1, 0.62f, 0.05f) * size, cloth);
        return piece;
    }

    /// <summary>Builds a sledge on curved runners. It points along its z axis.</summary>
    public static SceneObject Sledge(float size, Material wood, Material runners)
    {
        var piece = new SceneObject("Sledge");
        foreach (var side in new[] { -0.56f, 0.56f })
        {
            // The x axis of the outline becomes the length of the sledge. `SetSide` replaces the
            // place and the rotation afterwards, so no place is passed here.
            piece.Board("-1.1,0 0.9,0 1.25,0.16 1.42,0.5 1.3,0.72 1.2,0.66 1.26,0.5 1.14,0.26 0.86,0.13 -1.1,0.13", default, size, size, 0.14f * size, runners)
                .SetSide(side * size);
            foreach (var leg in new[] { -0.75f, 0.1f, 0.8f })
                piece.Solid("Cube", new Vector3(side, 0.2f, leg) * size, new Vector3(0.1f, 0.24f, 0.12f) * size, runners);
        }

        // The planks reach from -1.1 to 0.9, just like the straight part of the runners. The legs
        // end at 0.32, inside the wood, which begins at 0.295.
        foreach (var plank in new[] { -0.42f, 0, 0.42f })
            piece.Solid("Cube", new Vector3(plank, 0.34f, -0.1f) * size, new Vector3(0.36f, 0.09f, 2) * size, wood);
        piece.Solid("Cube", new Vector3(0, 0.5f, 1.25f) * size, new Vector3(1.3f, 0.1f, 0.1f) * size, wood);
        return piece;
    }

    /// <summary>Builds a lantern on a post, with soft light around it.</summary>
    public static SceneObject Lantern(float height, Material post, Material glass, Material glow)
    {
        var piece = new SceneObject("Lantern");
        piece.Solid("Prism 5", new(0, height / 2, 0), new(0.16f, height, 0.16f), post);
        piece.Solid("Crystal 6", new(0, height + 0.25f, 0), new(0.5f, 0.7f, 0.5f), glass);
        piece.Glow(new(0, height + 0.2f, -0.2f), 3.4f, glow);
        return piece;
    }

    /// <summary>
    /// Builds a snowman that looks towards negative z, turned a little according to `number`. Its
    /// solids hang on one part, so that face, hat and arms turn together: a value of 0.75 from
    /// `Any` gives 10 degrees.
    /// </summary>
    public static SceneObject Snowman(int number, float size, Material snow, Material dark, Material nose)
    {
        var piece = new SceneObject("Snowman");
        var turn = piece.Part("Turn", default, new(0, 40 * Any(number, 1) - 20, 0));
        foreach (var (height, width) in new[] { (0.32f, 0.78f), (0.86f, 0.58f), (1.28f, 0.42f) })
            turn.Solid("Sphere 8", new(0, height * size, 0), new(width * size), snow);
        turn.Solid("Cylinder 10", new Vector3(0, 1.46f, 0) * size, new Vector3(0.5f, 0.05f, 0.5f) * size, dark);
        turn.Solid("Cylinder 10", new Vector3(0, 1.6f, 0) * size, new Vector3(0.32f, 0.26f, 0.32f) * size, dark);
        // The rotation lays the height of the cone along z. It is 0.26 long and centred at -0.3,
        // so it starts at -0.17, inside the head with its radius of 0.21.
        turn.Solid("Cone 5", new Vector3(0, 1.27f, -0.3f) * size, new Vector3(0.08f, 0.26f, 0.08f) * size, nose, new(-90, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            turn.Solid("Cube", new Vector3(side * 0.09f, 1.36f, -0.19f) * size, new(0.05f * size), dark);
            turn.Solid("Cube", new Vector3(side * 0.44f, 0.96f, 0) * size, new Vector3(0.5f, 0.05f, 0.05f) * size, dark, new(0, 0, side * 28));
        }

        return piece;
    }

    // Moves a runner to its side of the sledge, and turns it to point along the sledge. Without the turn, it would face the player.
    private static void SetSide(this SceneObject runner, float aside)
    {
        // Both values are set outright, not added, so this must run after the board is built, and
        // `aside` must already be scaled by the size.
        runner.Transform.LocalEulerAngles = new(-90, -90, 0);
        runner.Transform.LocalPosition = new(aside, 0, 0);
    }
}
