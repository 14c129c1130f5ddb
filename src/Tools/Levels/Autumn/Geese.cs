using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Wild geese far away in the sky.</summary>
internal static class Geese
{
    private const string Body = "-2.3,0.55 -1.9,0.72 -1.5,0.5 -0.6,0.2 0.8,0.25 1.9,0.05 1.3,-0.2 0.2,-0.45 -0.7,-0.3 -1.6,0.3";
    private const string Wing = "-0.5,0 0.7,0 1.3,1.3 1.1,2.5 0.2,1.5";

    /// <summary>Builds a flock in a V formation that flies from right to left. At `time`, the flock is at the position of its object.</summary>
    public static SceneObject Flock(double time, int count, float size, float beat, Material feathers)
    {
        const float before = 8, after = 34;
        var (piece, start) = (new SceneObject("Geese"), Math.Max(time - before, 0));
        var wedge = piece.Part("Way", default).Passes(time, new(-3.4f, 0.12f, 0), before, after);
        for (var i = 0; i < count; i++)
        {
            var row = (i + 1) / 2;
            var place = new Vector3(row * 3.6f, (i % 2 == 0 ? 1.5f : -1.2f) * row + 0.5f * Any(i, 61), -0.2f * i) * size;
            var goose = wedge.Part("Goose", place).Floats(start, beat * (2 + Any(i, 62)), 12, new(0, 0.5f * size, 0));
            goose.Board(Body, default, size, size, 0.05f, feathers);
            goose.Part("Wing", new(0, 0.1f * size, -0.1f)).Swells(start + 0.07 * i, beat / 2, 90, new(1, -0.6f, 1)).Board(Wing, default, size, size, 0.05f, feathers);
        }

        return piece;
    }
}
