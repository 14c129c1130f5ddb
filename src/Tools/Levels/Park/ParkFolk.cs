using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The visitors of the fair, with their arms in the air.</summary>
internal static class ParkFolk
{
    private const string Body = "-0.32,0 -0.1,0 0,0.36 0.1,0 0.32,0 0.25,0.6 0.62,1.02 0.46,1.16 0.16,0.86 -0.16,0.86 -0.46,1.16 -0.62,1.02 -0.25,0.6";

    /// <summary>Builds a group of `count` visitors who take turns hopping on the given notes.</summary>
    public static SceneObject Crowd(IReadOnlyList<double> notes, int count, Material heads, IReadOnlyList<Material> clothes) =>
        Fair.Crowd(notes, count, 3.4f, (hop, place, i) => Add(hop, place, 1.25f, heads, clothes[i % clothes.Count]));

    private static void Add(SceneObject part, Vector3 place, float size, Material head, Material clothes)
    {
        part.Board(Body, place, size, size, 0.34f * size, clothes);
        part.Solid("Sphere 8", place + new Vector3(0, 1.1f * size, 0), new(0.5f * size), head);
    }
}
