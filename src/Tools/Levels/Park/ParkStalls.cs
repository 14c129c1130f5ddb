using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

internal static class ParkStalls
{
    /// <summary>Builds the round tent of a circus, whose roof turns with the beat.</summary>
    public static SceneObject BigTop(float beat, float radius, Material light, Material dark, Material flag, params ReadOnlySpan<Material> lamps)
    {
        var piece = new SceneObject("Big top");
        piece.Solid("Cylinder 24", new Vector3(0, 0.18f, 0) * radius, new Vector3(1.7f, 0.36f, 1.7f) * radius, light);
        var roof = piece.Part("Roof", new(0, 0.36f * radius, 0)).Ticks(0, beat, -1, new(0, 30, 0), Ease.OutBack);
        roof.Canopy(radius, 0.5f * radius, light, dark);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            roof.Solid("Sphere 8", new Vector3(1.02f * sin, 0, 1.02f * cos) * radius, new(0.17f * radius), lamps[i % lamps.Length]);
        }

        piece.Solid("Cone 12", new Vector3(0, 0.94f, 0) * radius, new Vector3(0.34f, 0.32f, 0.34f) * radius, flag);
        return piece;
    }
}
