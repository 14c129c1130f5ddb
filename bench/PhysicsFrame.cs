/*
 * Times host frames of a fixed length in three scenes that share a floor of 5000 boxes. Each scene
 * gets its own host, which is disposed before the next one opens, so no objects carry over.
 */
namespace Segno.Bench;

/// <summary>Measures a physics step with thousands of static colliders: alone, with a moving body, and with loose cubes as well.</summary>
internal static class PhysicsFrame
{
    private const float Step = 0.02f;

    public static IEnumerable<Figure> Measure()
    {
        foreach (var (hasRider, looseCubes) in new[] { (false, 0), (true, 0), (true, 12) })
        {
            using var host = BenchHost.Open();
            // Lays 50 boxes along x and 100 along z, spaced by their own size: i = 51 lies at x =
            // 3, z = 3.
            for (var i = 0; i < 5000; i++) Add(new(i % 50 * 3, -0.5f, i / 50 * 3), new(3, 1, 3));
            for (var i = 0; i < looseCubes; i++) Add(new(30 + i * 0.1f, 1 + i * 0.2f, 30), new(0.4f)).Add<Body>();
            var rider = hasRider ? Add(new(75, 0.5f, 20), Vector3.One).Add<Body>() : null;
            var frame = 0;
            yield return Figure.Time($"physics: 5000 colliders{(hasRider ? ", a runner" : "")}{(looseCubes > 0 ? $", {looseCubes} loose cubes" : "")}", () =>
            {
                // Reverses every 500 calls. Figure.Time calls this 600 times before it measures,
                // so the timed part begins on a way back.
                rider?.Move(new(0, 0, frame++ / 500 % 2 == 0 ? 0.2f : -0.2f));
                host.Frame(Step);
            });
        }
    }

    private static SceneObject Add(Vector3 place, Vector3 size)
    {
        var thing = new SceneObject("Box");
        thing.Transform.Position = place;
        thing.Add<BoxCollider>(box => box.Size = size);
        return World.Add(thing);
    }
}
