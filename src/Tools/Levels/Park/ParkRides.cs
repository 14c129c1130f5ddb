using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Large rides, with their origin on the ground.</summary>
internal static class ParkRides
{
    /// <summary>Builds a swinging ship, whose frame stands behind it. The origin of the part "Swing" is at the axle.</summary>
    public static SceneObject Ship(float beat, float height, Material light, Material dark)
    {
        const float deep = 0.78f;
        var piece = new SceneObject("Ship swing");
        foreach (var side in new[] { -1, 1 })
            piece.Solid("Cube", new Vector3(side * 0.26f, 0.5f, 0.2f) * height, new Vector3(0.05f, 1.12f, 0.05f) * height, light, new(0, 0, side * 27));
        piece.Solid("Prism 8", new(0, height, 0), new Vector3(0.1f, 0.5f, 0.1f) * height, dark, new(90, 0, 0));
        var ship = piece.Part("Swing", new(0, height, 0)).Sways(0, beat * 2, -1, new(0, 0, 42));
        foreach (var side in new[] { -1, 1 })
            ship.Solid("Cube", new Vector3(side * 0.17f, -0.36f, 0) * height, new Vector3(0.03f, 0.8f, 0.03f) * height, light, new(0, 0, side * 26));
        ship.Board("-0.52,0.32 -0.44,0.04 -0.24,-0.1 0.24,-0.1 0.44,0.04 0.52,0.32 0.37,0.12 -0.37,0.12",
            new(0, -deep * height, 0), height, height, 0.26f * height, dark);
        ship.Board("-0.44,0.1 -0.41,0.03 -0.23,-0.05 0.23,-0.05 0.41,0.03 0.44,0.1", new(0, -deep * height, 0), height, height, 0.28f * height, light);
        return piece;
    }

    /// <summary>Builds the round tent of a circus, whose roof turns with the beat.</summary>
    public static SceneObject BigTop(float beat, float radius, Material light, Material dark, Material top)
    {
        var piece = new SceneObject("Big top");
        piece.Solid("Cylinder 24", new Vector3(0, 0.18f, 0) * radius, new Vector3(1.7f, 0.36f, 1.7f) * radius, light);
        var roof = piece.Part("Roof", new(0, 0.36f * radius, 0)).Ticks(0, beat, -1, new(0, 30, 0), Ease.OutBack);
        roof.Canopy(radius, 0.5f * radius, light, dark);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            roof.Solid("Sphere 8", new Vector3(1.02f * sin, 0, 1.02f * cos) * radius, new(0.17f * radius), light);
        }

        piece.Solid("Cone 12", new Vector3(0, 0.94f, 0) * radius, new Vector3(0.34f, 0.32f, 0.34f) * radius, top);
        return piece;
    }

    /// <summary>Adds a striped tower with a pointed roof, around which a slide winds.</summary>
    public static void AddTower(SceneObject place, float height, Material light, Material dark, Material slide)
    {
        const int stripes = 7, steps = 44;
        for (var i = 0; i < stripes; i++)
            place.Solid("Cylinder 20", new(0, (i + 0.5f) * height / stripes, 0), new(9 - 0.5f * i, height / stripes, 9 - 0.5f * i), i % 2 == 0 ? light : dark);
        place.Part("Roof", new(0, height, 0)).Canopy(6, 8, light, dark);
        for (var i = 0; i < steps; i++)
        {
            var (share, angle) = ((float)i / steps, i * 360f * 2.5f / steps);
            place.Part("Turn", new(0, 0.92f * height * (1 - share), 0), new(0, angle, 0))
                .Solid("Cube", new(0, 0, 5.4f - 1.2f * (1 - share)), new(3, 1, 2.6f), slide, new(0, 0, -12));
        }
    }
}
