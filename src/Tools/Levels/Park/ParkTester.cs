/*
 * Stacks a striped tower with a brass bell and gives the moving pieces, two cogs and a gauge with
 * a clown's head, to one DiamontFillar component. Build makes the cogs first because the
 * component's setup needs their transforms. AddHead hangs the whole face on the gauge, so it
 * travels along when the gauge moves.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A strength tester as tall as a tent. The clown's head on its rail rises with each precise tap of the player.</summary>
internal static class ParkTester
{
    /// <param name="taps">The taps that count, in seconds of the song. If all are precise, the head reaches the bell.</param>
    public static SceneObject Build(IReadOnlyList<double> taps, float height, ParkPaints paints)
    {
        // The odd count gives the lowest and the highest stripe the same paint, since even indexes
        // take Canvas.
        const int stripes = 9;
        const float foot = 1.6f, head = 2.6f;
        var tester = new SceneObject("Strength tester");
        tester.Solid("Cylinder 20", new(0, 0.5f, 0), new(5.4f, 1, 5.4f), paints.Cherry);
        tester.Solid("Cylinder 20", new(0, 1.1f, 0), new(4.4f, 0.3f, 4.4f), paints.Canvas);
        for (var i = 0; i < stripes; i++)
            tester.Solid("Cube", new(0, foot + (i + 0.5f) * (height - foot) / stripes, 0.6f), new(1.7f, (height - foot) / stripes, 0.5f), i % 2 == 0 ? paints.Canvas : paints.Cherry);
        tester.Solid("Sphere 16", new(0, height + 1, 0.5f), new(3.4f, 3, 2.4f), paints.Brass);
        tester.Solid("Cylinder 16", new(0, height - 0.3f, 0.5f), new(3.9f, 0.5f, 2.9f), paints.Brass);

        var cogs = new Transform[2];
        for (var i = 0; i < cogs.Length; i++)
        {
            var cog = tester.Part("Cog", new((2 * i - 1) * 1.25f, 1.9f, -0.9f), new(0, 45, 0));
            // Each bar passes through the middle of the cog, so four bars at 0, 45, 90 and 135
            // degrees show eight teeth.
            for (var tooth = 0; tooth < 4; tooth++) cog.Solid("Cube", default, new(2, 0.5f, 0.4f), paints.Mint, new(0, 0, 45 * tooth));
            cogs[i] = cog.Transform;
        }

        var gauge = tester.Part("Gauge", new(0, foot + head / 2, -0.5f));
        AddHead(gauge, head, paints);
        gauge.Add<DiamontFillar>(rise =>
        {
            rise.TapTimes = [.. taps.Select(static tap => (float)tap)];
            rise.tapOffset = 0.08f;
            rise.cog1 = cogs[0];
            rise.cog2 = cogs[1];
            rise.moveSpeed = 9;
            // The free rail is shared out evenly, so the list must hold at least one tap. With a
            // height of 20 and 4 taps, a step is (20 - 1.6 - 2.6) / 4 = 3.95, and four steps bring
            // the top of the head from 4.2 to 20.
            rise.moveVector = new(0, (height - foot - head) / taps.Count, 0);
        });
        return tester;
    }

    private static void AddHead(SceneObject gauge, float size, ParkPaints paints)
    {
        // Offsets and sizes are shares of the head's size: at 2.6, the nose is 0.26 * 2.6 = 0.676
        // wide.
        gauge.Solid("Sphere 16", default, new(size), paints.Canvas);
        gauge.Solid("Sphere 10", new Vector3(0, -0.04f, -0.52f) * size, new(0.26f * size), paints.Cherry);
        gauge.Solid("Cone 12", new Vector3(0, 0.66f, 0) * size, new Vector3(0.5f, 0.6f, 0.5f) * size, paints.Curl);
        foreach (var side in new[] { -1, 1 })
        {
            gauge.Solid("Sphere 10", new Vector3(0.52f * side, 0.1f, 0) * size, new(0.46f * size), paints.Curl);
            gauge.Solid("Sphere 8", new Vector3(0.2f * side, 0.14f, -0.43f) * size, new Vector3(0.15f, 0.22f, 0.1f) * size, paints.Night);
        }
    }
}
