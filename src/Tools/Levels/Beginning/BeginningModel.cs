/*
 * Builds a small menu scene from simple shapes: a stepped base, hills, a path and a sun. Build
 * places the plain pieces itself and leaves the sun and the red hill with its eyes to two helpers,
 * which share only the given model. Both face a viewer at the corner of positive X and negative Z.
 */
using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The menu model: daybreak over paper hills, one of which is red and awake.</summary>
internal static class BeginningModel
{
    /// <summary>
    /// An odd count keeps one ray upright in the middle, because half the count is rounded down.
    /// </summary>
    private const int Rays = 9;
    private const float RayAngle = 22;

    // The model is seen from this corner.
    private static readonly Vector3 TowardsPlayer = Vector3.Normalize(new(1, 0, -1));

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#6B3FA0", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.Add("Cube", "#43286F", new(0, -0.75f, 0), new(4.6f, 0.3f, 4.6f));
        AddSun(model);
        AddRedHill(model);
        model.Add("Star 8", "#6C66D8", new(1.5f, 0.6f, 1.7f), new(1.7f, 1.2f, 1.7f), new(0, 10, 0));
        model.Add("Star 8", "#3FB8AC", new(-1.9f, 0.5f, -1.4f), new(1.5f, 1, 1.5f), new(0, 30, 0));
        model.AddWay("#F2A541", new(2, 0, -1.8f), new(0.6f, 0, -1.8f), new(0.6f, 0, -0.6f));
    }

    private static void AddRedHill(MenuModel model)
    {
        var foot = new Vector3(-0.5f, 0, 0.5f);
        model.Add("Star 8", "#FF5A6C", foot + new Vector3(0, 1.35f, 0), new(3, 2.7f, 3), new(0, 22.5f, 0));
        var right = new Vector3(TowardsPlayer.Z, 0, -TowardsPlayer.X);
        foreach (var side in new[] { -1, 1 })
        {
            // Eye, pupil and glint lie ever further towards the viewer, or the larger spheres
            // would hide the smaller ones.
            var eye = foot + new Vector3(0, 1.3f, 0) + 0.62f * TowardsPlayer + side * 0.36f * right;
            model.Add("Sphere", "#FFFFFF", eye, new(0.64f));
            model.Add("Sphere", "#241638", eye + 0.2f * TowardsPlayer, new(0.38f));
            model.Add("Sphere", "#FFFFFF", eye + 0.38f * TowardsPlayer + new Vector3(0, 0.08f, 0), new(0.1f));
        }
    }

    private static void AddSun(MenuModel model)
    {
        // Shine attaches parts without keeping their world pose, so their places and angles are
        // relative to this object.
        var sun = new SceneObject("Sun", model.Parts);
        sun.Transform.LocalPosition = new(-1.85f, 1.45f, 1.85f);
        sun.Transform.LocalEulerAngles = new(24, -45, 0);
        Shine("Cylinder 48", "#FFDF96", default, new(3.3f, 0.1f, 3.3f), new(-90, 0, 0));
        for (var i = 0; i < Rays; i++)
        {
            // With 9 rays, the angle runs from -88 to 88 degrees, so the rays fan over the upper
            // half.
            var angle = (i - Rays / 2) * RayAngle;
            var (right, up) = MathF.SinCos(angle * Maths.Radians);
            Shine("Cone 4", "#FFAE70", new Vector3(right, up, 0.03f) * 2.25f, new(0.5f, 0.7f, 0.1f), new(0, 0, -angle));
        }

        // Adds an unlit part of the sun, so that the sun is equally bright from every side.
        void Shine(string shape, string color, Vector3 place, Vector3 size, Vector3 angles) =>
            model.Add(shape, model.Paint(color, Shaders.Unlit), place, size, angles).SetParent(sun, keepWorldPose: false);
    }
}
