using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Ink;

namespace Segno.Tools;

// The whole king from the side. His beard hangs down to his knees.
internal sealed partial class DesertKing
{
    private static readonly string Coat = Curves("-2.5,1.8 -4,-1 -5,-6 -5.5,-11 -6,-15.4 | -4.5,-13.6 | -3,-16.4 | -1.5,-13.9 | 0,-17 | 1.6,-14 | 3.2,-16.6 "
        + "| 4.5,-13.8 | 6.1,-15.4 | 6.2,-10 5.8,-5 4.9,-1 3.1,2.7");

    private static readonly string[] Strands =
    [
        .. new[] { "-1.8,0.6 -3,-4 -3.7,-12.4", "-0.7,-0.6 -1.1,-6 -1.4,-12.8", "0.7,-0.6 1,-6 1.5,-12.8", "2.2,0.4 3.5,-4 4.1,-12.4" }
            .Select(static strand => Stroke(Round([.. Read(strand).Select(static place => place with { Z = 0.24f })]))),
    ];

    private const string Boot = "-1,-5.4 3,-5.4 2.7,-4.2 1,-3.4 -1,-3.4";

    /// <summary>Builds the head and the long beard. The origin is in the middle of the head, and the beard ends 17 units below it if `size` is 1.</summary>
    /// <param name="length">The length of the beard, as a multiple of the usual one.</param>
    public SceneObject Bearded(float size, float length = 1)
    {
        var piece = Profile(size);
        // The beard begins at the mouth.
        const float mouth = 2.7f;
        var coat = piece.Part("Beard", new(0, mouth * (1 - length) * size, 0));
        coat.Board(Coat, new(0, 0, -2 * layer), size, length * size, Thickness, beard);
        foreach (var line in Strands) coat.Board(line, new(0, 0, -3 * layer), size, length * size, Thickness, strand);
        return piece;
    }

    /// <summary>Builds the king, who walks to the right. Each step takes `step` seconds. He is 29 units tall if `size` is 1.</summary>
    /// <param name="swing">The angle of the legs at each step in degrees.</param>
    public SceneObject Walking(float size, float step, float swing = 24)
    {
        var piece = new SceneObject("King");
        var hip = piece.Part("Hip", new(0, 5.4f * size, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var leg = hip.Part("Leg", new(1.2f * side * size, 0, layer)).Sways(0, step, -1, new(0, 0, swing * side));
            Cut(leg, "-0.65,2 0.65,2 0.55,-4.2 -0.55,-4.2", size, 0, skin);
            Cut(leg, Boot, size, 1, gold);
        }

        hip.Part("Body", default).Sways(0, step, -1, new(0, 0, 2)).Part("Head", new(0, 13.4f * size, 0))
            .Take(Bearded(size));
        return piece;
    }

    // Adds a head that looks to the right. The head is 14 units high with its neck and its crown.
    private void AddProfile(SceneObject head, float size)
    {
        Cut(head, Face, size, 0, skin);
        Cut(head, Whiskers, size, 1, beard);
        Cut(head, "0.6,4 1.6,4.8 2.5,4.1 1.6,3.3", size, 1, ink);
        Cut(head, "0.4,5.2 2.7,5.3 2.7,5.9 0.4,5.8", size, 1, ink);
        Cut(head, "-2.9,6.2 -3.7,10 -1.9,8.5 -1.2,11 0,8.7 1.2,11 1.9,8.5 3.7,10 2.9,6.2", size, 2, gold);
    }
}
