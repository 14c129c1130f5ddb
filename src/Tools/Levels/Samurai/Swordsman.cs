using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.InkFigure;

namespace Segno.Tools;

/// <summary>A swordsman in a straw hat, drawn in a few broad brush strokes. The swordsman looks to the right and is about 10 units tall.</summary>
internal static class Swordsman
{
    // Position of the hands relative to the shoulder.
    private static readonly Vector3 Hands = new(2.5f, -0.5f, 0);

    // The arc that a blow leaves in the air.
    private static readonly string Sweep = Ink.Stroke([.. Enumerable.Range(0, 17).Select(static i =>
    {
        var (sin, cos) = MathF.SinCos((118 - 10 * i) * Maths.Radians);
        return new Vector3(9 * cos, 9 * sin, 0.04f + 1.3f * MathF.Sin(MathF.PI * i / 16) * i / 16);
    })]);

    // Angles in degrees of the lowered sword, of the lifted one and of the sword after a blow.
    private const float Low = -24, High = 104, Struck = -46;

    /// <summary>Builds the swordsman.</summary>
    /// <param name="blows">Times in seconds at which the blows land.</param>
    /// <param name="lifts">Seconds in which the swordsman lifts the sword and strikes.</param>
    /// <param name="ink">The paint of the clothes.</param>
    /// <param name="light">The paint of the hat and of the folds in the clothes.</param>
    public static SceneObject Build(IReadOnlyList<double> blows, float lifts, Material ink, Material light, Material sash, Material blade)
    {
        var piece = new SceneObject("Swordsman");
        var body = piece.Part("Body", default);
        AddClothes(body, ink, light, sash);
        AddHead(body, ink, light);
        var arm = body.Part("Arm", new(0.5f, 6.7f, -8 * Layer), new(0, 0, Low));
        AddSword(arm, ink, light, blade);

        piece.Add<Animator>(figure => figure.States = Clips.States(
            Play("Stand", 1, [(0, Low)], [(0, 0)]),
            ("blow", 1, Play("Strike", lifts, [(0, Low), (0.5f * lifts, 0.8f * High), (0.8f * lifts, High), (lifts - 0.07f, High), (lifts, Struck)],
                [(0, 0), (0.8f * lifts, 5), (lifts, -7)])),
            ("blow", 2, Play("Stay", 0.8f, [(0, Struck), (0.1f, Struck - 8), (0.45f, Struck - 6), (0.8f, Low)], [(0, -7), (0.1f, -9), (0.45f, -8), (0.8f, 0)]))));
        foreach (var blow in blows)
        {
            piece.Add<TimeVireoAnimator>(play => (play.TriggerTime, play.animParams) = ((float)blow - lifts, [new() { animName = "Strike" }, new() { animName = "Stay" }]));
            piece.Part("Gone", new(0.5f, 6.7f, Layer)).Bursts(blow + lifts / 1.5 - 0.3, 1.2f, 0.3f)
                .Part("Sweep", default).Grows(blow - 0.08, 0.12f, Ease.OutCubic).Board(Sweep, default, 1, 1, Sheet, ink);
        }

        return piece;
    }

    // Adds wide trousers in a long stance, a coat, a sash and the sheath.
    private static void AddClothes(SceneObject body, Material ink, Material light, Material sash)
    {
        Draw(body, 1, ink, new(1.7f, 4.9f, 0.1f), new(0.2f, 4.7f, 0.34f), new(-2, 4.1f, 0.34f), new(-4.6f, 3, 0.24f));
        // Each leg ends in points, where the brush runs dry.
        Fill(body, 2, ink, new(-1, 5, 0), new(-2.2f, 3, 0), new(-4.4f, 0.5f, 0), new(-3.6f, 0.7f, 0), new(-3.3f, 0.1f, 0), new(-2.6f, 0.6f, 0),
            new(-2, 0.2f, 0), new(-1.2f, 1.6f, 0), new(0.2f, 3.2f, 0), new(1.3f, 1.7f, 0), new(1.5f, 0.2f, 0), new(2.1f, 0.6f, 0), new(2.8f, 0, 0), new(3.2f, 0.5f, 0), new(3.9f, 0.2f, 0), new(3, 2.6f, 0), new(1.5f, 5, 0));
        Draw(body, 2, ink, new(2, 0.2f, 0.3f), new(3, 0.1f, 0.5f), new(4.2f, 0.05f, 0.1f));
        Draw(body, 2, ink, new(-4, 0.3f, 0.3f), new(-3.4f, 0.1f, 0.5f), new(-2.4f, 0.05f, 0.1f));
        // The tail of the coat flies behind the swordsman.
        Fill(body, 3, ink, new(0.9f, 7.5f, 0), new(1.4f, 6, 0), new(1.2f, 4.5f, 0), new(-1, 4.4f, 0), new(-2.4f, 3.6f, 0),
            new(-2.1f, 4.3f, 0), new(-3.4f, 4, 0), new(-1.9f, 5.4f, 0), new(-1.1f, 7, 0), new(-0.2f, 7.6f, 0));
        Draw(body, 4, light, new(-1.6f, 3.4f, 0.02f), new(-2.3f, 2.2f, 0.13f), new(-3.1f, 1.2f, 0.02f));
        Draw(body, 4, light, new(1.2f, 4.1f, 0.02f), new(2, 2.9f, 0.15f), new(2.5f, 1.2f, 0.02f));
        Draw(body, 4, light, new(0.7f, 7.2f, 0.02f), new(0.3f, 6, 0.14f), new(-0.3f, 5.1f, 0.03f));
        Draw(body, 5, sash, new(-1.3f, 4.75f, 0.34f), new(0.1f, 4.6f, 0.46f), new(1.5f, 4.85f, 0.34f));
    }

    // Adds the head below a wide cone of straw.
    private static void AddHead(SceneObject body, Material ink, Material light)
    {
        Draw(body, 4, ink, new(0.2f, 7.2f, 1), new(0.5f, 7.9f, 1.2f), new(0.7f, 8.6f, 1));
        Fill(body, 6, ink, new(-2.3f, 7.8f, 0), new(-0.8f, 9.3f, 0), new(0.5f, 10.2f, 0), new(2, 9, 0), new(3.4f, 7.3f, 0), new(0.6f, 7.9f, 0));
        Fill(body, 7, light, new(-1.8f, 7.95f, 0), new(-0.6f, 9.2f, 0), new(0.5f, 9.95f, 0), new(1.8f, 8.9f, 0), new(2.8f, 7.65f, 0), new(0.6f, 8.15f, 0));
        foreach (var (x, y) in new[] { (-0.9f, 8.1f), (0.2f, 8.2f), (1.2f, 8.1f), (2.1f, 7.9f) })
            Draw(body, 8, ink, new(0.5f, 9.8f, 0.05f), new((0.5f + x) / 2 + 0.05f, (9.8f + y) / 2, 0.13f), new(x, y, 0.02f));
    }

    private static void AddSword(SceneObject arm, Material ink, Material light, Material blade)
    {
        Fill(arm, 1, ink, new(-0.9f, 0.6f, 0), new(0.7f, 0.75f, 0), new(2.5f, 0, 0), new(2.3f, -0.7f, 0), new(1.9f, -1.9f, 0),
            new(1.5f, -1.3f, 0), new(0.8f, -2.2f, 0), new(0.5f, -1.3f, 0), new(-0.7f, -1, 0));
        Draw(arm, 2, light, new(0.4f, 0.2f, 0.02f), new(1.2f, -0.3f, 0.13f), new(1.5f, -1, 0.02f));
        Draw(arm, 3, ink, Hands + new Vector3(-0.6f, -0.1f, 0.3f), Hands + new Vector3(1.1f, 0.14f, 0.32f));
        Draw(arm, 4, ink, Hands + new Vector3(1.1f, -0.4f, 0.24f), Hands + new Vector3(1.06f, 0.7f, 0.24f));
        Draw(arm, 3, blade, Hands + new Vector3(1.1f, 0.14f, 0.42f), Hands + new Vector3(3.4f, 0.4f, 0.4f),
            Hands + new Vector3(5.6f, 0.95f, 0.34f), Hands + new Vector3(7.2f, 1.6f, 0.04f));
    }

    private static AnimationClip Play(string name, float length, (float, float)[] arm, (float, float)[] body) =>
        Clips.Once(name, length, ("Body/Arm", "LocalEulerAngles.Z", arm), ("Body", "LocalEulerAngles.Z", body));
}
