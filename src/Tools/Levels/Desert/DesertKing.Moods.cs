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

    /// <summary>Builds the king, who walks to the right. Each step takes `step` seconds. He is 29 units tall if `size` is 1.</summary>
    /// <param name="swing">The angle of the legs at each step in degrees.</param>
    public SceneObject Walking(float size, float step, float swing = 24)
    {
        var piece = new SceneObject("King");
        var hip = piece.Part("Hip", new(0, 5.4f * size, 0));
        foreach (var side in Pages.Sides)
        {
            var leg = hip.Part("Leg", new(1.2f * side * size, 0, layer)).Sways(0, step, -1, new(0, 0, swing * side));
            Cut(leg, "-0.65,2 0.65,2 0.55,-4.2 -0.55,-4.2", size, 0, skin);
            Cut(leg, Boot, size, 1, gold);
        }

        var body = hip.Part("Body", default).Sways(0, step, -1, new(0, 0, 2)).Part("Head", new(0, 13.4f * size, 0));
        body.Take(Profile(size));
        Cut(body, Coat, size, 2, beard);
        foreach (var line in Strands) Cut(body, line, size, 3, strand);
        return piece;
    }
}
