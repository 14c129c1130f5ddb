/*
 * Fills a world through Fill, then times its frames and counts their allocations, at single and at
 * double size. The single size goes on to add a camera and then pictures between frames, each on
 * top of the scene before, so the order of these steps matters. A last measurement opens a fresh
 * host and turns plain boxes only.
 */
namespace Segno.Bench;

/// <summary>
/// Measures frames with the objects of a busy level, and with twice as many. Also measures how long it takes to rotate 5,000 objects.
/// </summary>
internal static class SceneFrame
{
    public static IEnumerable<Figure> Measure()
    {
        foreach (var size in new[] { 1, 2 })
        {
            using var host = BenchHost.Open();
            Fill(size);
            // Runs ten frames first, so that work done only at the beginning stays out of the
            // figures.
            host.Step(10);
            var what = $"frame: {5000 * size} objects, {1000 * size} updating, {300 * size} tweens, {100 * size} particle systems";
            yield return Figure.Time(what, () => host.Step(), size == 1 ? 1 : null);
            // With a limit of 0, one byte on average counts as missed. Figure.Memory divides whole
            // numbers, so 599 bytes in 600 runs still give 0.
            yield return Figure.Memory("  allocated in it", () => host.Step(), 0);
            if (size > 1) continue;
            BenchHost.AddCamera(new(0, 30, -60), new(25, 0, 0));
            yield return Figure.Time("  with its picture put together for a camera", () => host.Step());
            yield return Figure.Memory("  allocated in it", () => host.Step(), 0);
            host.DrawsBetween = true;
            yield return Figure.Time("  with that picture kept for a screen of another rate", () => host.Step());
            yield return Figure.Time("  a picture on the way there", () => host.Draw(Chance.Value));
            yield return Figure.Memory("  allocated in both", () =>
            {
                host.Step();
                host.Draw(0.5f);
            }, 0);
        }

        using (BenchHost.Open())
        {
            var level = World.Add(new SceneObject("Level"));
            var boxes = Enumerable.Range(0, 5000).Select(i => BenchHost.Box(level, new(i, 0, 0))).ToArray();
            var turn = Quaternion.CreateFromYawPitchRoll(0.1f, 0, 0);
            yield return Figure.Time("frame: places of 5000 objects that turn", () => Turn(boxes, turn));
        }
    }

    private static void Turn(SceneObject[] boxes, Quaternion by)
    {
        foreach (var box in boxes) box.Transform.LocalRotation *= by;
        // A second pass reads each matrix after all turns, so the time includes working it out
        // even if that happens only on reading.
        foreach (var box in boxes) _ = box.Transform.LocalToWorld;
    }

    private static void Fill(int size)
    {
        var level = new SceneObject("Level");
        for (var i = 0; i < 5000 * size; i++)
        {
            // Rows of 100 boxes, 2 apart: i = 205 lies at x = -90, z = 4.
            var box = BenchHost.Box(level, new(i % 100 * 2 - 100, 0, i / 100 * 2));
            box.Add<BoxCollider>();
            if (i % 5 == 0) box.Add<Rider>();
        }

        World.Add(level);
        for (var i = 0; i < 300 * size; i++)
        {
            // Index i * 5 + 1 is never a multiple of 5, so no tween moves a box whose Rider also
            // writes its position.
            var target = level.Children[i * 5 + 1].Transform;
            if (i % 2 == 0) Tween.LocalPosition(target, target, target.LocalPosition + Vector3.UnitY, 1 + i % 7).SetLoops(-1, LoopKind.Yoyo);
            else Tween.LocalRotation(target, target, new Vector3(0, 90, 0), 1 + i % 7).SetLoops(-1, LoopKind.Yoyo);
        }

        for (var i = 0; i < 100 * size; i++) World.Add(new SceneObject("Sparks")).Add<ParticleSystem>();
    }

    private sealed class Rider : Component
    {
        protected override void Update() => Transform.LocalPosition += new Vector3(0, MathF.Sin((float)Clock.Time) * Clock.FrameTime, 0);
    }
}
