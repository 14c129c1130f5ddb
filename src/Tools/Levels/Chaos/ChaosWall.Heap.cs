using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// A heap of cubes and furniture joins the floor to the wall behind the singing clock.
internal sealed partial class ChaosWall
{
    // The rows of cubes from the wall to the floor: their distance from the camera, the approximate height of their tops in the middle of the
    // heap, and their size. Heights are relative to the camera.
    private static readonly (float Away, float Top, float Size)[] Rows =
        [(82.5f, -11.5f, 5.6f), (79, -15.5f, 6.2f), (75, -20, 7), (70.5f, -25.5f, 8), (65, -32, 9)];

    // The angle in degrees to both sides up to which the heap reaches.
    private const float Half = 72;

    private void HeapUp(SceneObject home)
    {
        var heap = home.Part("Heap", default);
        heap.Add<StaticObjectsContainer>();
        foreach (var (row, (away, top, size)) in Rows.Index())
        {
            var count = (int)(2 * Half * Maths.Radians * away / (0.9f * size));
            for (var i = 0; i < count; i++)
            {
                var (key, angle) = (100 * row + i, Half * (2 * (i + 0.5f) / count - 1));
                var turn = new Vector3(16 * Any(key, 91) - 8, 70 * Any(key, 92), 16 * Any(key, 93) - 8);
                Place(heap, angle, away, top + Rise(angle) + 2.4f * Any(key, 94) - size / 2)
                    .Solid("Cube", default, new(size * (0.9f + 0.3f * Any(key, 95))), paints.Heap[(i + row) % 2], turn);
            }
        }

        var furniture = new ChaosFurniture(paints, 2.5f);
        foreach (var (i, angle) in new[] { -54f, -46, -38, -27, 27, 36, 46, 55 }.Index())
        {
            var thing = furniture.Any(i + 1);
            foreach (var part in thing.FindAll<MeshRenderer>(includeInactive: true)) part.SharedMaterial = Distant(part.SharedMaterial);
            var place = Place(heap, angle, 78.5f, -12 + Rise(angle)).Part("Leans", default, new(0, 50 * Any(i, 96) - 25, 12 * Any(i, 97) - 6));
            place.Take(thing);
            place.Solid("Cube", new(0, -3.5f, 0), new(7.4f, 7, 7.4f), paints.Heap[i % 2]);
        }

        // Returns a part at this angle in degrees, which faces the camera.
        static SceneObject Place(SceneObject heap, float angle, float away, float height) =>
            heap.Part("Side", default, new(0, angle, 0)).Part("Thing", new(0, height, away));

        // The heap is lower in the middle, where the head of the clock rises, and slopes down to both ends.
        static float Rise(float angle) => 9 * float.Clamp((MathF.Abs(angle) - 13) / 40, 0, 1) - 34 * float.Clamp((MathF.Abs(angle) - 56) / 20, 0, 1);

        // Returns a similar material that ignores the fog. The fog would hide objects so far away.
        Material Distant(Material paint) =>
            paint == paints.Oak ? paints.Wood : paint == paints.Accent ? paints.Glass : paint == paints.Far ? paints.Cog : paint;
    }
}
