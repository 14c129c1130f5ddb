using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A whale with loudspeakers on its back, which pulse with the bass.</summary>
internal sealed class Whale(DespacitoPaint paint)
{
    private const string Aside = "7.6,0.2 6.4,1.8 3.6,2.9 0,2.7 -3.4,1.6 -6,0.7 -8,2.4 -9.4,2.7 -8.4,0.5 -9.2,-1.5 -7.6,-1 -5.8,-0.4 -2.4,-1.2 2,-2.2 5.6,-1.6 7.4,-0.6";
    private const string Belly = "7.4,-0.6 5.6,-1.6 2,-2.2 -2.4,-1.2 1,-0.7 4.6,-0.7";

    private const string Fluke = "0,0.8 1.4,-0.8 5.4,-3.4 3.4,-3.7 0,-2.6 -3.4,-3.7 -5.4,-3.4 -1.4,-0.8";

    /// <summary>The outline of the tail as it stands upright on the water.</summary>
    public const string Upright = "0,0 2.6,0 1.7,5 3,8.2 6.6,10 10.8,9.6 7,12.8 2.6,12.9 0,11 -2.6,12.9 -7,12.8 -10.8,9.6 -6.6,10 -3,8.2 -1.7,5 -2.6,0";

    /// <summary>Builds the whale as it swims ahead.</summary>
    /// <param name="isLit">Whether the whale has a pale rim, so that it stands out against deep water.</param>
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

    /// <summary>Builds the whale as it leaps from left to right.</summary>
    /// <param name="roll">The angle in degrees by which the whale turns its back to the player.</param>
    public SceneObject Bow(double time, float seconds, float radius, IReadOnlyList<PlayedNote> bass, float roll)
    {
        const float turn = 182, height = 7.4f;
        var piece = new SceneObject("Bow");
        // The whale moves more slowly at the top of its arc.
        var whale = piece.Part("Arc", new(0, -0.56f * radius, 0), new(0, 0, turn / 2)).Ticks(time, seconds, 1, new(0, 0, -turn / 2), Ease.Linear)
            .Part("Up", default).Ticks(time, seconds / 2, 1, new(0, 0, -turn / 4), Ease.OutSine)
            .Part("Down", default).Ticks(time + seconds / 2, seconds / 2, 1, new(0, 0, -turn / 4), Ease.InSine)
            .Part("Whale", new(0, radius, 0), new(0, 90, 0)).Part("Roll", default, new(0, 0, -roll));
        Fill(whale, height, bass, 1);
        whale.Solid("Facets 14", new(0, -0.15f * height, 4.4f), new(8.2f, 0.84f * height, 18), paint.Cream);
        AddTail(whale.Part("Tail", new(0, 0, -2), new(-16, 0, 0)), height).Transform.LocalEulerAngles = new(-20, 0, 0);
        return piece;
    }

    private void Fill(SceneObject piece, float height, IReadOnlyList<PlayedNote> bass, float eyes)
    {
        var eye = 2.95f + 0.06f * height;
        piece.Solid("Facets 14", new(0, 0, 4), new(8.6f, height, 19), paint.Dark);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Part("Flipper", new(side * 3.6f, -0.08f * height, 6.5f), new(0, side * 24, 0)).Sways(0, 1.6f, -1, new(0, side * 12, 0))
                .Solid("Facets 8", new(side * 3.2f, 0, -0.8f), new(7, 0.5f, 2.4f), paint.Dark);
            piece.Solid("Facets 8", new(side * eye, 0.2f * height, 9.4f), new(0.9f * eyes), paint.Cream);
            piece.Solid("Facets 8", new(side * (eye + 0.2f * eyes), 0.2f * height + 0.2f * eyes, 9.4f + 0.1f * eyes), new(0.6f * eyes), paint.Dark);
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

    /// <summary>Builds the whale as it leaps out of the sea, far away.</summary>
    /// <param name="side">1 for a leap from left to right, -1 for the opposite direction.</param>
    public SceneObject Leap(double time, float seconds, float side, float radius, IReadOnlyList<PlayedNote> bass)
    {
        const float turn = 172;
        var piece = new SceneObject("Leap");
        var seen = piece.Part("Seen", default).Comes(time, new(0, -40, 0), 0.1f).Part("Gone", default).Leaves(time + seconds, new(0, -40, 0), 0.1f);
        var arc = seen.Part("Arc", default, new(0, 0, side * turn / 2)).Ticks(time, seconds, 1, new(0, 0, -side * turn), Ease.InOutSine);
        var whale = arc.Part("Whale", new(0, radius, 0));
        whale.Board(Aside, default, side, 1, 0.1f, paint.FarWhale);
        whale.Board(Belly, new(0, 0, -0.15f), side, 1, 0.1f, paint.FarBelly);
        whale.Board("0,0 1.5,-0.2 0.2,-2.2 -1.4,-3.2 -1,-1.6", new(side * 2.4f, -0.8f, -0.3f), side, 1, 0.1f, paint.FarWhale);
        whale.Solid("Cylinder 12", new(side * 5.3f, 0.5f, -0.3f), new(0.55f, 0.1f, 0.55f), paint.FarBelly, new(-90, 0, 0));

        foreach (var (i, size) in new[] { 2, 2.5f, 2 }.Index())
        {
            var cone = whale.Part("Speaker", new(side * (3.5f - 2.7f * i), 1.5f - 0.3f * i, -0.35f));
            cone.Answers(bass, static cone => (cone.stretch, cone.attack, cone.release) = (new(1.25f, 1.25f, 1), 0.05f, 0.35f));
            foreach (var (ring, share) in new[] { 1, 0.72f, 0.34f }.Index())
                cone.Solid("Cylinder 16", new(0, 0, -0.1f * ring), new(size * share, 0.05f, size * share), ring == 1 ? paint.Ring : paint.FarBelly, new(-90, 0, 0));
        }

        foreach (var (start, place) in new[] { (time + seconds * 0.2, -side), (time + seconds * 0.76, side) })
            for (var i = 0; i < 7; i++)
            {
                var size = 0.6f + 0.9f * Parts.Any(i, 80);
                seen.Part("Drop", new(place * radius * 0.94f + (i - 3) * 0.7f, radius * 0.1f, -0.5f))
                    .Floats(start + 0.03 * i, 0.45f, 2, new((i - 3) * 1.3f, 12 + 6 * Parts.Any(i, 81), 0), Ease.OutQuad)
                    .Solid("Cylinder 10", default, new(size, 0.1f, size), paint.FarBelly, new(-90, 0, 0));
            }

        return piece;
    }
}
