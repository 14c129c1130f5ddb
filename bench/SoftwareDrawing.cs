using Segno.Desktop;

namespace Segno.Bench;

/// <summary>Measures how long it takes to draw boxes with light and fog. This is meant for machines without a graphics card.</summary>
internal static class SoftwareDrawing
{
    private const int Boxes = 3000;

    public static IEnumerable<Figure> Measure() => BenchHost.Draw("draw", Measure);

    private static IEnumerable<Figure> Measure(HiddenGraphics graphics)
    {
        graphics.IsWatched = true;
        using var host = BenchHost.Open();
        host.DrawWith(graphics);
        SceneLook.IsFogOn = true;
        SceneLook.FogColor = new(0.4f, 0.4f, 0.5f);
        SceneLook.FogStart = 20;
        SceneLook.FogEnd = 120;
        World.Add(new SceneObject("Sun")).Add<Light>(light => light.Transform.EulerAngles = new(50, 30, 0));
        for (var i = 0; i < Boxes; i++) World.Add(BenchHost.Box(null, new(i % 30 * 1.5f - 22, 0, i / 30 * 1.5f)));
        BenchHost.AddCamera(new(0, 14, -16), new(30, 0, 0));

        // The driver draws in the background. Reading the pixels into this buffer waits until the frame is drawn.
        var picture = new byte[720 * 1280 * 4];
        yield return Figure.Time($"draw: {Boxes} boxes at 720 x 1280, picture read back", () =>
        {
            host.Step();
            graphics.Read(null, picture);
        }, 1000 / 60.0, 60);
    }
}
