using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Objects that the storm tears apart before the whirlwind comes.</summary>
internal sealed class StormDamage(AutumnPaints paints, float beat)
{
    /// <summary>Builds a maple that bows at the time `strips` and loses all its leaves.</summary>
    public SceneObject Maple(int number, float height, double strips)
    {
        const float bow = -16, lean = 5;
        var piece = new SceneObject("Storm maple");
        var tree = piece.Part("Bows", default).Ticks(strips - 0.25, 0.45f, 1, new(0, 0, bow), Ease.OutQuad)
            .Part("Shakes", default).Sways(strips + 0.2, beat / 4, 12, new(0, 0, lean));
        tree.Take(Woods.Bare(number, 0, 1.05f * height, paints.Dark));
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
            leaves.SetFlow(rate: 60, max: 70);
            leaves.Bursts = [new(0, 24)];
            leaves.SetStart(lifetime: new(1, 1.8f), speed: new(1, 4), size: new(0.5f, 1));
            leaves.StartRotation = new(0, 360);
            leaves.Velocity = new(15, 2, 3);
            leaves.Flutter = 0.6f;
            leaves.RotationSpeed = 300;
        });
        piece.Calls(strips, shower, nameof(shower.Play), nameof(shower.Clear));
        return piece;
    }

    /// <summary>Builds a house whose roof the storm lifts off at the time `opens`. The cow inside flies after it.</summary>
    public SceneObject House(float size, double opens)
    {
        const float wall = 0.55f, thick = 0.06f;
        var piece = new SceneObject("Open house");
        Blown(0, default).Casts(0.8f * size, 0.8f * size, paints.Deep);
        // The walls fly away before they would fill the lower edge of the screen.
        Blown(0, new(-3, 2, 2)).Solid("Cube", new(0, 0.02f * size, 0), new Vector3(0.96f, 0.04f, 0.96f) * size, paints.Dark);
        foreach (var side in new[] { -1, 1 })
        {
            Blown(1 + side, new(-3 + side, 3, 3))
                .Solid("Cube", new Vector3(side * 0.5f, wall / 2, 0) * size, new Vector3(thick, wall, 1 + thick) * size, paints.Pale);
            var end = Blown(2 + side, new(-4, 2 + side, 3));
            end.Solid("Cube", new Vector3(0, wall / 2, side * 0.5f) * size, new Vector3(1, wall, thick) * size, paints.Pale);
            if (side > 0) continue;
            end.Solid("Cube", new Vector3(0, 0.2f, -0.53f) * size, new Vector3(0.2f, 0.4f, 0.03f) * size, paints.Dark);
            foreach (var window in new[] { -0.28f, 0.28f })
                end.Solid("Cube", new Vector3(window, 0.32f, -0.53f) * size, new Vector3(0.2f, 0.2f, 0.03f) * size, paints.Gold);
        }

        piece.Part("Cow", new Vector3(0.05f, 0.04f, 0) * size).Leaves(opens + 0.7, new(1.2f * size, 4 * size, 7 * size), 3.2f)
            .Part("Turns", default).Ticks(opens + 0.7, 0.8f, 4, new(10, 60, 20), Ease.Linear)
            .Take(Cow.Build(0.26f * size, paints.Pale, paints.Dark, paints.Muzzle));

        // The roof rattles, opens like a lid and then flies to the storm.
        var roof = piece.Part("Rattles", new(0, wall * size, 0)).Floats(opens - 1.5 * beat, beat / 6, 8, new(0, 0.06f * size, 0))
            .Part("Flies", default).Leaves(opens + 0.3, new(1.4f * size, 4 * size, 7 * size), 2.6f)
            .Part("Spins", default).Ticks(opens + 0.3, 0.7f, 4, new(30, 70, -40), Ease.Linear)
            .Part("Lifts", new(0.55f * size, 0, 0)).Ticks(opens, 0.5f, 1, new(0, 0, -38), Ease.OutQuad).Part("Roof", new(-0.55f * size, 0, 0));
        roof.Board("-0.5,0 0.5,0 0,0.46", default, size, size, 0.96f * size, paints.Pale);
        roof.Solid("Cube", default, new Vector3(0.96f, 0.04f, 0.94f) * size, paints.Dark);
        roof.Board("-0.66,-0.1 -0.58,-0.14 0,0.42 0.58,-0.14 0.66,-0.1 0,0.54", default, size, size, 1.2f * size, paints.Rust);
        roof.Solid("Cube", new Vector3(0.28f, 0.4f, 0.2f) * size, new Vector3(0.13f, 0.34f, 0.13f) * size, paints.Dark);
        return piece;

        // Returns a part that the storm carries off by `to` times the size of the house.
        SceneObject Blown(int number, Vector3 to)
        {
            var time = opens + 2.9 + 0.12 * number;
            return piece.Part("Blown", default).Leaves(time, to * size, 1.4f).Part("Shrinks", default).Swells(time, 1.4f, 1, new(0.02f), Ease.InQuad)
                .Part("Spins", default).Ticks(time, 0.6f, 2, new(40, 20, 60), Ease.Linear);
        }
    }
}
