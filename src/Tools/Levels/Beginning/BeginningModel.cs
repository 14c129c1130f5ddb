using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The menu model: daybreak over paper hills.</summary>
internal static class BeginningModel
{
    private const int Rays = 9;
    private const float RayAngle = 22;

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#6B3FA0", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.Add("Cube", "#43286F", new(0, -0.75f, 0), new(4.6f, 0.3f, 4.6f));

        var sun = new SceneObject("Sun", model.Parts);
        (sun.Transform.LocalPosition, sun.Transform.LocalEulerAngles) = (new(-1.85f, 1.15f, 1.85f), new(24, -45, 0));
        Shine("Cylinder 48", "#FFDF96", default, new(3, 0.1f, 3), new(-90, 0, 0));
        for (var i = 0; i < Rays; i++)
        {
            var angle = (i - Rays / 2) * RayAngle;
            var (right, up) = MathF.SinCos(angle * Maths.Radians);
            Shine("Cone 4", "#FFAE70", new Vector3(right, up, 0.03f) * 2.1f, new(0.5f, 0.7f, 0.1f), new(0, 0, -angle));
        }

        model.Add("Star 7", "#E8607F", new(-2, 0.95f, -0.2f), new(2.2f, 1.9f, 2.2f));
        model.Add("Star 7", "#F58E7C", new(0.5f, 1.1f, 1.9f), new(2.3f, 2.2f, 2.3f), new(0, 20, 0));
        model.Add("Star 6", "#B84C93", new(2, 0.6f, 1.3f), new(1.6f, 1.2f, 1.6f), new(0, 10, 0));
        model.Add("Star 6", "#B84C93", new(-1.7f, 0.45f, -1.9f), new(1.3f, 0.9f, 1.3f), new(0, 30, 0));
        model.AddWay("#F2A541", new(2, 0, -1.8f), new(0.3f, 0, -1.8f), new(0.3f, 0, 0.2f), new(-0.9f, 0, 0.2f));

        // Adds an unlit part of the sun, so that the sun is equally bright from every side.
        void Shine(string shape, string color, Vector3 place, Vector3 size, Vector3 angles) =>
            model.Add(shape, model.Paint(color, Shaders.Unlit), place, size, angles).SetParent(sun, keepWorldPose: false);
    }
}
