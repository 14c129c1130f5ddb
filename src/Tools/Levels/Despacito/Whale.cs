using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A whale with loudspeakers on its back, which pulse with the bass.</summary>
internal sealed class Whale(DespacitoPaint paint)
{
    private const string Fluke = "0,0.8 1.4,-0.8 5.4,-3.4 3.4,-3.7 0,-2.6 -3.4,-3.7 -5.4,-3.4 -1.4,-0.8";

    /// <summary>Builds the whale as it swims ahead.</summary>
    /// <param name="isLit">Whether the whale has a pale rim and larger eyes, so that it stands out against deep water.</param>
    public SceneObject Swimming(IReadOnlyList<PlayedNote> bass, float beat, float height = 2.6f, bool isLit = false)
    {
        var piece = new SceneObject("Whale");
        if (isLit) piece.Solid("Facets 14", new(0, -0.24f * height, 3.9f), new(9.6f, 0.55f * height, 20), paint.Cream);
        Fill(piece, height, bass, isLit ? 2 : 1);
        var tail = piece.Part("Tail", new(0, 0, -2)).Sways(0, beat * 2, -1, new(0, 7, 0));
        var fluke = AddTail(tail, height).Sways(beat / 2, beat * 2, -1, new(0, 14, 0));
        if (!isLit) return piece;
        tail.Solid("Facets 10", new(0, -0.24f * height, -3), new(6.2f, 0.4f * height, 14.6f), paint.Cream);
        fluke.Solid("Plate " + Fluke, new(0, -0.4f, 0.3f), new(1.2f, 0.3f, 1.24f), paint.Cream);
        return piece;
    }

    private void Fill(SceneObject piece, float height, IReadOnlyList<PlayedNote> bass, float eyeSize)
    {
        var eye = 2.95f + 0.06f * height;
        piece.Solid("Facets 14", new(0, 0, 4), new(8.6f, height, 19), paint.Dark);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Part("Flipper", new(side * 3.6f, -0.08f * height, 6.5f), new(0, side * 24, 0)).Sways(0, 1.6f, -1, new(0, side * 12, 0))
                .Solid("Facets 8", new(side * 3.2f, 0, -0.8f), new(7, 0.5f, 2.4f), paint.Dark);
            piece.Solid("Facets 8", new(side * eye, 0.2f * height, 9.4f), new(0.9f * eyeSize), paint.Cream);
            piece.Solid("Facets 8", new(side * (eye + 0.2f * eyeSize), 0.2f * height + 0.2f * eyeSize, 9.4f + 0.1f * eyeSize), new(0.6f * eyeSize), paint.Dark);
        }

        foreach (var (i, size) in new[] { 3.4f, 4.4f, 3.2f }.Index())
        {
            var cone = piece.Part("Speaker", new(0, height * (i == 1 ? 0.47f : 0.42f), 8.4f - 4.6f * i));
            cone.Answers(bass, cone => (cone.stretch, cone.attack, cone.release) = (new(1.2f, 1, 1.2f), 0.05f, 0.35f));
            cone.Solid("Cylinder 20", default, new(size, 0.1f * height, size), paint.Cream);
            cone.Solid("Cylinder 20", new(0, 0.05f * height, 0), new(size * 0.74f, 0.2f, size * 0.74f), paint.Coral);
            cone.Solid("Cylinder 16", new(0, 0.05f * height + 0.08f, 0), new(size * 0.34f, 0.2f, size * 0.34f), paint.Cream);
        }
    }

    // Adds the tail. Returns the fluke, the fin at its end.
    private SceneObject AddTail(SceneObject tail, float height)
    {
        tail.Solid("Facets 10", new(0, -0.1f, -3), new(5.4f, height * 0.7f, 14), paint.Dark);
        var fluke = tail.Part("Fluke", new(0, 0, -9));
        fluke.Solid("Plate " + Fluke, default, new(1.1f, 0.6f, 1.1f), paint.Dark);
        return fluke;
    }
}
