/*
 * Builds a maple in three layers: a bare tree that bows and shakes, four tufts of foliage that
 * blow off it, and a particle shower of leaves. All of them are timed around `strips`. The tufts
 * hang on the bowing tree, while the shower hangs on the unmoving piece. `number` varies the tree
 * and picks its main colour, rust when even and amber when odd.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Trees that the storm strips of their leaves before the whirlwind comes.</summary>
internal sealed class StormDamage(AutumnPaints paints, float beat)
{
    /// <summary>Builds a maple that bows and loses all its leaves at about the time `strips`.</summary>
    public SceneObject Maple(int number, float height, double strips)
    {
        const float bow = -16, lean = 5;
        var piece = new SceneObject("Storm maple");
        // The bow starts before the leaves go and ends at `strips` + 0.2, just when the shaking
        // begins inside it. Twelve sways of a quarter beat last three beats.
        var tree = piece.Part("Bows", default).Ticks(strips - 0.25, 0.45f, 1, new(0, 0, bow), Ease.OutQuad)
            .Part("Shakes", default).Sways(strips + 0.2, beat / 4, 12, new(0, 0, lean));
        tree.Take(Woods.Bare(number, 0, 1.05f * height, paints.Dark));
        // Position and, in W, size are fractions of `height`: at a height of 10 the first tuft
        // sits at y = 7 and is 5.6 wide.
        Vector4[] tufts =
        [
            new(0, 0.7f, 0, 0.56f), new(-0.27f, 0.48f, 0.05f, 0.42f), new(0.28f, 0.51f, -0.02f, 0.44f), new(0.02f, 0.42f, -0.26f, 0.36f),
        ];
        foreach (var (i, tuft) in tufts.Index())
            tree.Part("Blown", tuft.AsVector3() * height).Floats(strips + 0.07 * i, 0.7f, 1, new(0.7f * height, 0.1f * height, 0), Ease.InQuad)
                .Part("Stripped", default).Bursts(strips + 0.07 * i, 0.05f, 0.7f)
                .Solid("Crystal 7", default, new Vector3(1, 0.8f, 1) * tuft.W * height,
                    i == 3 ? paints.Gold : number % 2 == 0 ? paints.Rust : paints.Amber, new(0, 360 * Any(number + i, 4), 0));

        var shower = piece.Part("Shower", new(0, 0.6f * height, 0)).Add<ParticleSystem>(leaves =>
        {
            leaves.SetLook(Mesh.Shape("Flake"), number % 2 == 0 ? paints.Rust : paints.Amber);
            leaves.SetEmitter(EmitterShape.Sphere, new Vector3(0.7f, 0.4f, 0.7f) * height);
            leaves.PlaysOnAwake = false;
            leaves.IsLooping = false;
            leaves.Duration = 0.7f;
            // In 0.7 seconds the flow gives 42 leaves, and the burst adds 24. These 66 stay below
            // the limit of 70, which a longer duration or a higher rate would reach.
            leaves.SetFlow(rate: 60, max: 70);
            leaves.Bursts = [new(0, 24)];
            leaves.SetStart(lifetime: new(1, 1.8f), speed: new(1, 4), size: new(0.5f, 1));
            leaves.StartRotation = new(0, 360);
            leaves.Velocity = new(15, 2, 3);
            leaves.Flutter = 0.6f;
            leaves.RotationSpeed = 300;
        });
        // The shower neither plays on awake nor loops, so this call is what starts it.
        piece.Calls(strips, shower, nameof(shower.Play), nameof(shower.Clear));
        return piece;
    }
}
