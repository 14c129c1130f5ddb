using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The clown's big wheel without its hub: two striped rims with coloured gondolas between them. The path stays visible through the middle. The wheel
/// stands upright, and the x axis is its axle.
/// </summary>
internal static class ParkWheel
{
    /// <summary>The radius of the inner rim, as a share of the whole radius.</summary>
    public const float Inner = 0.73f;

    // The size in which the parts are built. A smaller model would get coarser rims.
    private const float Radius = 10;
    private const int Stripes = 12, Gondolas = 12;

    private static readonly string OuterRim = Rim(0.945f * Radius, 0.6f, 0.55f), InnerRim = Rim(Inner * Radius, 0.5f, 0.4f);

    /// <param name="depth">The thickness of the wheel along its axle, as a multiple of its natural thickness.</param>
    public static SceneObject Build(float radius, Material dark, Material light, Material lamp, IReadOnlyList<Material> gondolas, float depth = 1)
    {
        const float middle = 0.835f * Radius;
        var wheel = new SceneObject("Runaway wheel");
        wheel.Transform.LocalScale = new Vector3(depth, 1, 1) * radius / Radius;
        for (var i = 0; i < Stripes; i++)
        {
            var turn = new Vector3(360f * i / Stripes, 0, 0);
            wheel.Solid(OuterRim, default, Vector3.One, i % 2 == 0 ? dark : light, turn);
            wheel.Solid(InnerRim, default, Vector3.One, i % 2 == 0 ? light : dark, turn);
        }

        for (var i = 0; i < Gondolas; i++)
        {
            wheel.Solid("Sphere 10", At(i, middle), new(2.5f, 2.2f, 2.2f), gondolas[i % gondolas.Count]);
            wheel.Solid("Crystal 6", At(i + 0.5f, middle), new(1, 0.7f, 0.7f), lamp);
        }

        return wheel;
    }

    /// <summary>Lets the game draw the wheel as a few large meshes.</summary>
    public static SceneObject Joined(this SceneObject wheel)
    {
        wheel.Add<StaticObjectsContainer>();
        return wheel;
    }

    // Returns a position between the rims. Gondolas count from the top.
    private static Vector3 At(float gondola, float radius)
    {
        var (sin, cos) = MathF.SinCos(gondola * MathF.Tau / Gondolas);
        return new(0, radius * cos, radius * sin);
    }

    // Returns the shape of a single stripe of a rim: a bent tube, `wide` along the axle and `high` away from it.
    private static string Rim(float radius, float wide, float high) => "Hull " + string.Join(' ', new[] { -0.5f, 0, 0.5f }.Select(place =>
    {
        var (sin, cos) = MathF.SinCos(place * MathF.Tau / Stripes);
        return FormattableString.Invariant($"{radius * sin:0.###},{radius * cos:0.###} {wide:0.##},{high:0.##}");
    }));
}
