using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A pelican with loudspeakers on its throat pouch. The origin lies on the water, below the breast.</summary>
internal static class Pelican
{
    // The place where the beak begins.
    private static readonly Vector3 Face = new(8, 20, 0);

    /// <summary>Builds the pelican as it sits on the water and looks to the right.</summary>
    /// <param name="sung">The notes at which the pelican opens its beak.</param>
    /// <param name="lifted">The angle in degrees between the two halves of the beak while the pelican is silent.</param>
    /// <param name="isWinged">Whether the pelican spreads its wings.</param>
    public static SceneObject Build(IReadOnlyList<PlayedNote> sung, float beat, PelicanPaints paints, float lifted = 3, bool isWinged = false)
    {
        var piece = new SceneObject("Pelican");
        var bird = piece.Part("Rocks", default).Sways(0, 2 * beat, -1, new(0, 0, 1.6f));
        AddBody(bird, sung, paints, isWinged);
        var neck = bird.Part("Neck", default).Answers(sung, static neck =>
            (neck.move, neck.turn, neck.attack, neck.release) = (new(0.6f, 0.9f, 0), new(0, 0, 7), 0.08f, 0.6f));
        AddHead(neck, paints);
        AddBeak(neck, sung, paints, lifted);
        return piece;
    }

    private static void AddBody(SceneObject bird, IReadOnlyList<PlayedNote> sung, PelicanPaints paints, bool isWinged)
    {
        var body = bird.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        body.Solid("Sphere 16", new(-5, 4.4f, 0), new(22, 13, 12), paints.Plumes, new(0, 0, -7));
        body.Solid("Sphere 16", new(2.6f, 5, 0), new(12, 13, 10.6f), paints.Plumes);
        body.Solid("Cone 8", new(-17, 7, 0), new(6, 8, 5), paints.Wing, new(0, 0, 66));
        foreach (var side in new[] { -1, 1 })
            if (isWinged) Spread(bird.Part("Wing", new(-4, 8, 4.4f * side), new(24 * side, 0, 0)), sung, paints);
            else Fold(body, side, paints);
    }

    // Adds the head with its long neck.
    private static void AddHead(SceneObject neck, PelicanPaints paints)
    {
        var head = neck.Part("Head", default);
        head.Add<StaticObjectsContainer>();
        const int joints = 12;
        for (var i = 0; i <= joints; i++)
        {
            var share = (float)i / joints;
            var width = 5 + 4 * (1 - share) * (1 - share);
            head.Solid("Sphere 12", new(4.2f + 2.4f * MathF.Sin(MathF.PI * share), 7 + 12.4f * share, 0), new(width, 1.9f * width, width), paints.Plumes,
                new(0, 0, -22 * MathF.Cos(MathF.PI * share)));
        }

        head.Solid("Sphere 16", new(5.8f, 20.6f, 0), new(7.6f, 6.2f, 6), paints.Plumes);
        foreach (var (i, angle) in new[] { 96, 72, 48 }.Index())
            head.Solid("Cone 6", new(1.6f + 0.7f * i, 21.2f + 1.2f * i, 0), new(1.2f, 4.4f, 1.2f), paints.Wing, new(0, 0, angle));
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Sphere 10", new(7.2f, 20.9f, 2 * side), new(3.8f, 3.4f, 2), paints.Beak);
            head.Solid("Sphere 10", new(7.3f, 21.1f, 2.7f * side), new(2.4f, 2.4f, 1.2f), paints.Plumes);
            head.Solid("Sphere 10", new(7.7f, 21.1f, 3.2f * side), new(1.2f, 1.3f, 0.7f), paints.Ink);
        }
    }

    // Adds both halves of the beak. The throat pouch with its loudspeakers hangs from the lower half.
    private static void AddBeak(SceneObject neck, IReadOnlyList<PlayedNote> sung, PelicanPaints paints, float lifted)
    {
        var upper = neck.Part("Upper beak", Face, new(0, 0, lifted - 8));
        upper.Answers(sung, static beak => (beak.turn, beak.attack, beak.release) = (new(0, 0, 13), 0.08f, 0.5f));
        upper.Add<StaticObjectsContainer>();
        upper.Solid("Cone 12", new(8.6f, 0.3f, 0), new(2.8f, 18.6f, 3.6f), paints.Beak, new(0, 0, -90));
        upper.Solid("Sphere 10", new(17.4f, -0.2f, 0), new(1.3f, 1.9f, 1.3f), paints.Pouch);

        var lower = neck.Part("Lower beak", Face - new Vector3(0, 1, 0), new(0, 0, -9));
        lower.Answers(sung, static beak => (beak.turn, beak.stretch, beak.attack, beak.release) = (new(0, 0, -17), new(1, 1.16f, 1.16f), 0.08f, 0.5f));
        lower.Add<StaticObjectsContainer>();
        lower.Solid("Cone 12", new(8, 0, 0), new(1.6f, 17, 4), paints.Beak, new(0, 0, -90));
        lower.Solid("Sphere 16", new(6.6f, -1.9f, 0), new(14.4f, 6.8f, 5), paints.Pouch, new(0, 0, 8));
        foreach (var side in new[] { -1, 1 })
            foreach (var (i, size) in new[] { 5, 3.5f, 1.6f }.Index())
                lower.Solid("Cylinder 20", new(5.8f, -2.1f, side * (2.36f + 0.14f * i)), new(size, 0.3f, size), i == 1 ? paints.Ink : paints.Plumes,
                    new(-90, 0, 0));
    }

    /// <summary>Puts shells into the pouch of a pelican, in a row along its lower beak.</summary>
    public static SceneObject Carries(this SceneObject pelican, params SceneObject[] shells)
    {
        var beak = pelican.Child("Rocks")!.Child("Neck")!.Child("Lower beak")!;
        foreach (var (i, shell) in shells.Index()) beak.Part("Seat", new(2.6f + 4.3f * i, 0.6f, -1), new(0, 0, 9)).Take(shell);
        return pelican;
    }

    // Adds a wing that lies against the body.
    private static void Fold(SceneObject body, int side, PelicanPaints paints)
    {
        foreach (var (i, (x, y, length, height)) in new[] { (-9.6f, 6.2f, 18f, 5f), (-7, 7.4f, 16, 6), (-4.4f, 8.4f, 13, 6.4f) }.Index())
            body.Solid("Sphere 12", new(x, y, side * (4.6f + 0.5f * i)), new(length, height, 3), i == 1 ? paints.Plumes : paints.Wing, new(0, 0, -14));
    }

    // Adds the feathers of a raised wing, which waves at each note.
    private static void Spread(SceneObject wing, IReadOnlyList<PlayedNote> sung, PelicanPaints paints)
    {
        wing.Answers(sung, static wing => (wing.turn, wing.attack, wing.release) = (new(0, 0, -22), 0.1f, 0.7f));
        wing.Add<StaticObjectsContainer>();
        for (var i = 0; i < 5; i++)
        {
            var (length, angle) = (17 - 1.6f * i, 22 + 17 * i);
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            wing.Solid("Sphere 10", new(-sin * length * 0.46f, cos * length * 0.46f, 0.3f * i), new(4.6f, length, 1.6f),
                i % 2 == 0 ? paints.Wing : paints.Plumes, new(0, 0, angle));
        }
    }
}
