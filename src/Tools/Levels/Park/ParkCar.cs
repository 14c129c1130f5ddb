using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Cars of the roller coaster. They face +z and stand on the track.</summary>
internal static class ParkCar
{
    /// <summary>Builds a car with two visitors who throw up their arms.</summary>
    public static SceneObject Full(Material body, Material light, Material skin, Material left, Material right)
    {
        var car = new SceneObject("Car");
        car.Solid("Hull -1.1,0.75 0.95,0.62 0,0.7 1.1,0.66 1.15,0.6 0.85,0.5", default, Vector3.One, body);
        car.Solid("Hull -1.05,1.2 1,0.2 0,1.2 1.12,0.2 0.9,1.08 0.9,0.2", default, Vector3.One, light);
        foreach (var side in new[] { -1, 1 })
        {
            car.Solid("Cone 8", new(0.5f * side, 1.7f, -0.2f), new(0.85f, 1.3f, 0.8f), side < 0 ? left : right);
            car.Solid("Sphere 10", new(0.5f * side, 2.45f, -0.2f), new(0.72f), skin);
            foreach (var arm in new[] { -1, 1 })
                car.Solid("Prism 5", new(0.5f * side + 0.34f * arm, 2.5f, -0.2f), new(0.17f, 1.3f, 0.17f), skin, new(0, 0, -16 * arm));
        }

        car.Add<StaticObjectsContainer>();
        return car;
    }

    /// <summary>Builds an open car around the head of the line. Its sides are low, so that the player sees the head.</summary>
    public static SceneObject Open(Material body, Material trim)
    {
        var car = new SceneObject("Open car");
        foreach (var side in new[] { -1, 1 })
        {
            car.Solid("Hull -1.1,0.3 0.16,0.26 0,0.26 0.18,0.28 1.2,0.3 0.16,0.26", new(1.1f * side, 0, 0), Vector3.One, body);
            car.Solid("Sphere 10", new(1.1f * side, 0.55f, 1.3f), new(0.4f), trim);
        }

        car.Solid("Cube", new(0, 0.22f, 1.35f), new(2.2f, 0.4f, 0.3f), body);
        return car;
    }
}
