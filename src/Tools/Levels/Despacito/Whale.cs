using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A whale with loudspeakers on its back, which pulse with the bass. The whale is flat, so that it fits below the path.</summary>
internal static class Whale
{
    private const string Fluke = "0,0.8 1.4,-0.8 5.4,-3.4 3.4,-3.7 0,-2.6 -3.4,-3.7 -5.4,-3.4 -1.4,-0.8";

    // The height of the whale's body.
    private const float Height = 1.8f;

    /// <summary>Builds the whale as it swims ahead.</summary>
    public static SceneObject Build(IReadOnlyList<PlayedNote> bass, float beat, DespacitoPaint paint)
    {
        var piece = new SceneObject("Whale");
        piece.Solid("Sphere 20", new(0, -0.24f * Height, 3.9f), new(9.6f, 0.55f * Height, 20), paint.Cream);
        piece.Solid("Sphere 20", new(0, 0, 4), new(8.6f, Height, 19), paint.Whale);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Part("Flipper", new(side * 3.6f, -0.08f * Height, 6.5f), new(0, side * 24, 0)).Sways(0, 2 * beat, -1, new(0, side * 12, 0))
                .Solid("Sphere 12", new(side * 3.2f, 0, -0.8f), new(7, 0.5f, 2.4f), paint.Whale);
            piece.Solid("Sphere 10", new(side * 3.1f, 0.2f * Height, 9.4f), new(1.8f), paint.Cream);
            piece.Solid("Sphere 8", new(side * 3.5f, 0.2f * Height + 0.4f, 9.6f), new(1.2f), paint.Dark);
        }

        foreach (var (i, size) in new[] { 3.4f, 4.8f, 3.4f }.Index())
        {
            var cone = piece.Part("Speaker", new(0, Height * (i == 1 ? 0.47f : 0.42f), 8.4f - 4.8f * i));
            cone.Answers(bass, static cone => (cone.stretch, cone.attack, cone.release) = (new(1.2f, 1, 1.2f), 0.05f, 0.35f));
            foreach (var (ring, (share, material)) in new[] { (1, paint.Dark), (0.78f, paint.Cream), (0.36f, paint.Dark) }.Index())
                cone.Solid("Cylinder 20", new(0, 0.06f * ring, 0), new(share * size, 0.16f, share * size), material);
        }

        var tail = piece.Part("Tail", new(0, 0, -2)).Sways(0, beat * 2, -1, new(0, 7, 0));
        tail.Solid("Sphere 16", new(0, -0.1f, -3), new(5.4f, Height * 0.7f, 14), paint.Whale);
        tail.Part("Fluke", new(0, 0, -9)).Sways(beat / 2, beat * 2, -1, new(0, 14, 0))
            .Solid("Plate " + Fluke, default, new(1.1f, 0.6f, 1.1f), paint.Whale);
        return piece;
    }
}
