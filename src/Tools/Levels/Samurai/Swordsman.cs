using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A swordsman in a wide hat, who lifts his sword over his head and strikes. He faces to the right.</summary>
internal static class Swordsman
{
    // Seconds in which he lifts the sword and strikes.
    private const float Lift = 1.5f;

    private const float Sheet = 0.01f, Layer = 0.2f;

    // Height of the drawing in its own units.
    private const float Drawn = 10;

    private static readonly string Trousers = Ink.Shape([
        .. Curve(new(-1, 4.7f), new(-1.7f, 3.3f), new(-2.7f, 1.6f), new(-4.2f, 0.1f)),
        .. Curve(new(-1.8f, -0.1f), new(-0.9f, 1.1f), new(0.1f, 2.5f), new(0.9f, 1.2f), new(1.5f, -0.1f)),
        .. Curve(new(4, 0.2f), new(3.1f, 1.8f), new(2, 3.5f), new(1.3f, 4.7f))]);

    private static readonly string Coat = Ink.Shape([
        .. Curve(new(-1.3f, 4.4f), new(-1.55f, 5.3f), new(-2, 6.3f), new(-2.15f, 7), new(-1.6f, 7.5f), new(-0.8f, 7.9f), new(-0.3f, 8.3f)),
        .. Curve(new(0.7f, 8.3f), new(1.2f, 7.9f), new(1.9f, 7.5f), new(2.3f, 7), new(2, 6.2f), new(1.6f, 5.3f), new(1.4f, 4.4f))]);

    private static readonly string Hat = Ink.Shape([
        .. Curve(new(-3.1f, 7.7f), new(-1.7f, 8.5f), new(-0.5f, 9.45f), new(0.3f, 9.85f)), .. Curve(new(0.7f, 9.75f), new(1.6f, 8.9f), new(3.4f, 7.65f)),
        .. Curve(new(2, 7.85f), new(0.2f, 8), new(-1.6f, 7.9f))]);

    private static readonly string Sleeve = Ink.Shape([
        .. Curve(new(-0.5f, 0.7f), new(1.2f, 0.7f), new(3, 0.34f)), .. Curve(new(3, -0.24f), new(2.7f, -0.6f), new(2.4f, -1.15f)),
        .. Curve(new(1, -1), new(-0.4f, -0.8f))]);

    private static readonly string Grip = Ink.Stroke(new(2.6f, 0.02f, 0.3f), new(4.8f, 0.12f, 0.3f)), Guard = Ink.Stroke(new(4.8f, -0.35f, 0.16f), new(4.8f, 0.6f, 0.16f));
    private static readonly string Blade = Ink.Stroke(Ink.Round(new(4.8f, 0.12f, 0.34f), new(7.5f, 0.35f, 0.36f), new(10.2f, 0.85f, 0.34f), new(12.4f, 1.55f, 0.02f)));
    private static readonly string Scabbard = Ink.Stroke(Ink.Round(new(1.2f, 5, 0.34f), new(-1.4f, 4.7f, 0.36f), new(-3.2f, 4.25f, 0.34f), new(-4.8f, 3.7f, 0.3f)));

    // Folds in the clothes, which the light draws.
    private static readonly string[] Folds =
    [
        Ink.Stroke(new(-1.25f, 4.65f, 0.12f), new(0.2f, 4.5f, 0.18f), new(1.5f, 4.65f, 0.12f)),
        Ink.Stroke(Ink.Round(new(0.5f, 4.3f, 0.02f), new(1.2f, 2.8f, 0.12f), new(2.5f, 0.8f, 0.02f))),
        Ink.Stroke(Ink.Round(new(-0.4f, 4.3f, 0.02f), new(-1.2f, 2.8f, 0.12f), new(-2.6f, 0.8f, 0.02f))),
    ];

    /// <param name="appears">Time in seconds at which he becomes visible, just after a blow.</param>
    /// <param name="blows">Times in seconds at which his blows land.</param>
    public static SceneObject Build(double appears, double[] blows, float height, Material ink, Material fold, Material steel)
    {
        const float raised = 60, low = -24;
        var piece = new SceneObject("Swordsman");
        var figure = piece.Part("Size", default);
        figure.Transform.LocalScale = new(height / Drawn);
        Add(figure, Scabbard, 0, ink);
        Add(figure, Trousers, 1, ink);
        Add(figure, Coat, 2, ink);
        foreach (var line in Folds) Add(figure, line, 3, fold);
        Add(figure, Hat, 6, ink);
        var arm = figure.Part("Arm", new(1.1f, 6.7f, 0), new(0, 0, low));
        foreach (var blow in blows.Where(blow => blow > appears))
            arm = arm.Part("Lifts", default).Ticks(blow - Lift, Lift - 0.14f, 1, new(0, 0, raised - low), Ease.InOutCubic)
                .Part("Strikes", default).Ticks(blow - 0.14, 0.14f, 1, new(0, 0, low - raised), Ease.InCubic);
        Add(arm, Grip, 4, ink);
        Add(arm, Guard, 4, ink);
        Add(arm, Blade, 4, steel);
        Add(arm, Sleeve, 5, ink);
        return piece;

        static void Add(SceneObject part, string outline, int layer, Material paint) => part.Board(outline, new(0, 0, -Layer * layer), 1, 1, Sheet, paint);
    }

    private static Vector3[] Curve(params ReadOnlySpan<Vector2> places)
    {
        var points = new Vector3[places.Length];
        for (var i = 0; i < places.Length; i++) points[i] = new(places[i], 0);
        return Ink.Round(points);
    }
}
