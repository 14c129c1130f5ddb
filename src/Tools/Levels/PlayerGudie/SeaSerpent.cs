/*
 * Builds the parts of a sea serpent as separate scene objects: loops of its body, and a neck with
 * its head. They share only the paints and the beat, which sets the pace of each movement. The
 * head looks towards negative z.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A sea serpent, as on old maps, that comes out of the water in loops. It has all its teeth.</summary>
internal sealed class SeaSerpent(PlayerGudiePaints paints, float beat)
{
    private const string Neck = "Hull 1.6,-3 1.7,1.7 1.5,0 1.6,1.6 0.8,2.6 1.4,1.4 0.2,5 1.2,1.2 0,7 1.15,1.15";
    private const string Skull = "Hull 1.3,7.3 1.3,1.2 0.2,7.9 2,1.7 -1.4,7.8 1.9,1.3 -3,7.5 1.6,0.9 -4.2,7.5 1.3,0.75";
    private const string Jaw = "Hull 0.2,6.9 1.4,0.8 -1.4,6.3 1.5,0.5 -3,6 1.3,0.4 -3.9,6.1 0.9,0.3";

    /// <summary>Builds a loop of the body, which moves up and down.</summary>
    public SceneObject Loop(int number, float size, bool hasFins)
    {
        var piece = new SceneObject("Loop");
        // Each loop starts half a beat after the one before, and a movement takes two beats, so a
        // wave seems to run through the body. Loop 4 is in step with loop 0 again.
        var loop = piece.Part("Swim", default).Floats(number * beat / 2, beat * 2, -1, new(0, -0.12f * size, 0));
        loop.Solid("Torus 24", default, new(size, size * 1.9f, size), paints.Leaf, new(0, 0, 90));
        // Without fins, the condition fails at once. Otherwise, five fins stand at -52, -26, 0, 26
        // and 52 degrees from the top, each tilted by its own angle so that it points outwards.
        for (var i = -2; hasFins && i <= 2; i++)
        {
            var around = i * 26 * MathF.PI / 180;
            loop.Solid("Cone 6", new Vector3(0, 0.57f * MathF.Cos(around), 0.52f * MathF.Sin(around)) * size,
                new Vector3(0.1f, 0.24f, 0.24f) * size, paints.Sun, new(i * 26, 0, 0));
        }

        return piece;
    }

    public SceneObject Head()
    {
        var piece = new SceneObject("Serpent");
        var neck = piece.Part("Neck", default).Sways(0, beat * 2, -1, new(0, 6, 4));
        // This enlarges all that is added to the neck, so the numbers below are sizes before
        // scaling. Neck, skull and jaw share one origin and only fit together while their
        // positions stay equal.
        neck.Transform.LocalScale = new(1.8f);
        neck.Solid(Neck, default, Vector3.One, paints.Leaf);
        for (var i = 0; i < 4; i++) neck.Solid("Cone 6", new(0, 1.6f + 1.7f * i, 2.1f - 0.3f * i), new(0.4f, 1.3f, 1.1f), paints.Sun, new(62, 0, 0));
        neck.Solid(Skull, default, Vector3.One, paints.Leaf);
        neck.Solid(Jaw, default, Vector3.One, paints.Meadow);
        AddTeeth(neck);
        foreach (var side in new[] { -1, 1 })
        {
            DrawnAnimals.Look(neck, new(side * 1.15f, 9.2f, -0.9f), 1.7f, paints);
            neck.Solid("Cone 8", new(side * 1.1f, 10.4f, 0.6f), new(0.6f, 1.8f, 0.6f), paints.Roof, new(20, 0, side * -18));
            neck.Solid("Sphere 8", new(side * 0.6f, 8.05f, -4.5f), new(0.4f), paints.Dark);
        }

        return piece;
    }

    // A row of white teeth around the front of the mouth.
    private void AddTeeth(SceneObject head)
    {
        const int teeth = 10;
        for (var i = 0; i < teeth; i++)
        {
            // Subtracting 4.5 centres the row: the ten teeth run from -85.5 to 85.5 degrees, with
            // a gap in the middle.
            var (sin, cos) = MathF.SinCos((i - (teeth - 1) / 2f) * 19 * Maths.Radians);
            head.Solid("Cone 6", new(1.45f * sin, 6.65f, -2.9f - 1.9f * cos), new(0.5f, 0.85f, 0.5f), paints.Ivory, new(180, 0, 0));
        }
    }
}
