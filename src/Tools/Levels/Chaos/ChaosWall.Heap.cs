using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// A heap of cubes, furniture and clocks joins the floor to the wall with the great clock.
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
        foreach (var (i, angle) in new[] { -54f, -46, -38, -27, -18.5f, 18, 27, 36, 46, 55 }.Index())
        {
            var thing = furniture.Any(i + 1);
            foreach (var part in thing.FindAll<MeshRenderer>(includeInactive: true)) part.SharedMaterial = Distant(part.SharedMaterial);
            var place = Place(heap, angle, 78.5f, -12 + Rise(angle)).Part("Leans", default, new(0, 50 * Any(i, 96) - 25, 12 * Any(i, 97) - 6));
            place.Take(thing);
            place.Solid("Cube", new(0, -3.5f, 0), new(7.4f, 7, 7.4f), paints.Heap[i % 2]);
        }

        foreach (var (i, (angle, down, radius)) in new[]
            { (-43f, 5f, 4.4f), (-23, 6.5f, 3.6f), (-13, 8.5f, 2.8f), (14, 8, 3.2f), (31, 6, 4.6f), (52, 6, 4) }.Index())
        {
            var clock = Place(home, angle, 70, -9 - down + Rise(angle)).Part("Clock", default, new(0, 0, 60 * Any(i, 98) - 30));
            clock.Solid("Cylinder 32", new(0, 0, 0.3f), new(2.3f * radius, 0.6f, 2.3f * radius), paints.Rim, new(-90, 0, 0));
            clock.Solid("Cylinder 32", new(0, 0, -0.1f), new(2 * radius, 0.1f, 2 * radius), paints.Dial, new(-90, 0, 0));
            for (var hour = 0; hour < 12; hour += 3)
                clock.Part("Hour", new(0, 0, -0.3f), new(0, 0, 30 * hour))
                    .Solid("Cube", new(0, 0.78f * radius, 0), new Vector3(0.1f, 0.26f, 0.01f) * radius, paints.Ink);
            AddHands(clock, radius, (secondTurn, course.Bar(53), -1), (course.Bar(53), course.Song.End + 6, 1));
        }

        // Returns a part at this angle in degrees, which faces the camera.
        static SceneObject Place(SceneObject heap, float angle, float away, float height) =>
            heap.Part("Side", default, new(0, angle, 0)).Part("Thing", new(0, height, away));

        // The heap is lower in the middle, where the great clock rises, and slopes down to both ends.
        static float Rise(float angle) => 9 * float.Clamp((MathF.Abs(angle) - 13) / 40, 0, 1) - 34 * float.Clamp((MathF.Abs(angle) - 56) / 20, 0, 1);

        // Returns a similar material that ignores the fog. The fog would hide objects so far away.
        Material Distant(Material paint) =>
            paint == paints.Oak ? paints.Wood : paint == paints.Accent ? paints.Glass : paint == paints.Far ? paints.Cog : paint;
    }
}
