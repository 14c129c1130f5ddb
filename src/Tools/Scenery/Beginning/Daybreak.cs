using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The sky over the paper hills. Its heights are those at which the eye looks: the land ends in the mist below the true horizon.</summary>
internal static class Daybreak
{
    private const float Distance = 104;
    private const float MistHeight = -0.3f;

    public static Material Sky(string name, float high) => Melting(name, MistHeight, high);

    /// <summary>A colour that rises out of the mist.</summary>
    public static Material Melting(string name, float low, float high)
    {
        var material = new Material(Shaders.Sky, name);
        material.SetColor("_TopColor", Color.White);
        material.SetFloat("_Low", low);
        material.SetFloat("_High", high);
        return material;
    }

    /// <summary>Sky, sun and far mountains. The sun rises from the first moment on, the mountains pop up one after another.</summary>
    public static SceneObject Build(Material sky, Material sun, Material ray, Material mountain, IReadOnlyList<double> mountains, double rays, double end)
    {
        var piece = new SceneObject("Sky");
        piece.Add<Backdrop>();
        piece.Solid("Quad", new(0, -10, Distance + 8), new(360, 90, 1), sky);

        var disc = piece.Part("Sun", At(0, -34)).Floats(0, (float)end, 1, At(0, -7) - At(0, -34));
        disc.Solid("Cylinder 48", default, new(37, 0.1f, 37), sun, new(-90, 0, 0));
        var crown = disc.Part("Rays", new(0, 0, 4));
        const int count = 16;
        for (var i = 0; i < count; i++)
        {
            var angle = 360f * (i + 0.5f) / count - 180;
            crown.Part("Ray", default, new(0, 0, -angle)).Grows(rays + Math.Abs(i - count / 2 + 0.5) * 0.075, 0.6f).Wedge(120, 20, ray);
        }

        foreach (var (i, time) in mountains.Index())
        {
            // From the middle outwards.
            var place = (i % 2 == 0 ? 1 : -1) * ((i + 1) / 2) * 13f + 5;
            var height = 10 + 9 * MathF.Abs(MathF.Sin(i * 2.1f + 1));
            piece.Part("Mountain", At(place, -21) - new Vector3(0, 0, 3 + i % 3)).Pops(time, 0.8f).Wedge(height + 4, height * 2.6f, mountain, isTipOut: true);
        }

        return piece;
    }

    private static Vector3 At(float right, float elevation) => new(right, Distance * MathF.Tan(elevation * Maths.Radians), Distance);
}
