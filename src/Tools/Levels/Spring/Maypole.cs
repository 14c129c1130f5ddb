using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A maypole with a flower on top. Bees hold its ribbons and fly around it.</summary>
internal sealed record Maypole(Material Pole, Material Bands, Material Fur, Material Ink, Material Wing, IReadOnlyList<Material> Ribbons)
{
    /// <summary>The height of the pole in world units.</summary>
    public const float Height = 13;

    /// <summary>The distance of the bees from the pole in world units.</summary>
    public const float Radius = 5.8f;

    /// <summary>Adds the pole, which grows at `grows`, and the ribbons, which spread from the pole at `spreads`.</summary>
    public void Draw(SceneObject place, double grows, double spreads, float beat, int beats)
    {
        const int ribbons = 10;
        // Angle in degrees between the pole and each ribbon, and the length of each ribbon.
        const float tilt = 34, length = Radius / 0.559f;
        var pole = place.Part("Pole", default).Grows(grows, 2 * beat);
        pole.Solid("Cylinder 10", new(0, Height / 2, 0), new(0.8f, Height, 0.8f), Pole);
        for (var height = 1.2f; height < Height; height += 2.4f)
            pole.Solid("Cylinder 10", new(0, height, 0), new(0.9f, 0.9f, 0.9f), Bands);

        var top = pole.Part("Top", new(0, Height, 0), new(-52, 0, 0));
        top.Solid("Petals 12", new(0, 0.3f, 0), new(3.8f, 0.9f, 3.8f), Bands).Ticks(spreads, beat, beats, new(0, 30, 0));
        top.Solid("Sphere 10", new(0, 0.3f, 0), new(1.8f, 0.8f, 1.8f), Fur);
        var round = pole.Part("Round", new(0, Height - 0.3f, 0)).Ticks(spreads, beat, beats, new(0, -24, 0), Ease.InOutSine);
        for (var i = 0; i < ribbons; i++)
        {
            var ribbon = round.Part("Turn", default, new(0, 360f * i / ribbons, 0)).Part("Ribbon", default, new(-tilt, 0, 0))
                .Unfolds(spreads, new(tilt - 4, 0, 0), 2 * beat).Part("Dance", default).Sways(spreads + 2 * beat, beat, beats, new(i % 2 == 0 ? 4 : -4, 0, 0));
            ribbon.Solid("Cube", new(0, -length / 2, 0), new(0.6f, length, 0.06f), Ribbons[i % Ribbons.Count]);
            // The bees face the direction in which they fly around the pole.
            AddBee(ribbon.Part("Bee", new(0, -length, 0), new(tilt, 0, 0)).Part("Ahead", default, new(0, -90, 0)), spreads, beat, beats);
        }
    }

    private void AddBee(SceneObject bee, double from, float beat, int beats)
    {
        bee.Solid("Sphere 10", default, new(1.5f, 1.4f, 2.1f), Fur);
        bee.Solid("Cylinder 10", new(0, 0, -0.25f), new(1.5f, 0.4f, 1.42f), Ink, new(90, 0, 0));
        bee.Solid("Sphere 8", new(0, 0.05f, 0.85f), new(0.95f, 0.9f, 0.7f), Ink);
        foreach (var side in new[] { -1, 1 })
            bee.Part("Wing", new(side * 0.3f, 0.6f, 0), new(0, 0, side * 28)).Sways(from, beat / 4, 4 * beats, new(0, 0, side * 26))
                .Solid("Sphere 8", new(side * 0.8f, 0, -0.1f), new(1.6f, 0.1f, 1), Wing);
    }
}
