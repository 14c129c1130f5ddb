using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A manta ray with a loudspeaker on its back. It is flat, so that it can glide below the path.</summary>
internal static class Ray
{
    // The right half of the outline, from the head to the tail.
    private const string Wing = "0,0.5 0.1,0.62 0.17,0.56 0.2,0.44 0.55,0.24 1,-0.16 0.62,-0.16 0.3,-0.34 0.1,-0.48 0,-0.5";
    private const string Tail = "0.05,0 0.03,-0.6 0.06,-1.2 0,-1.5 0.01,-1.2 -0.03,-0.6 -0.05,0";

    /// <summary>Builds a ray that points ahead and beats its wings from `time` on.</summary>
    /// <param name="size">The length of a wing in world units.</param>
    /// <param name="strokes">The number of beats during which the wings move.</param>
    public static SceneObject Build(float size, double time, float beat, int strokes, IReadOnlyList<PlayedNote> bass, Material skin,
        DespacitoPaint paint)
    {
        var piece = new SceneObject("Ray");
        piece.Part("Tail", new(0, 0, -0.4f * size)).Sways(time, beat, strokes, new(0, 9, 0))
            .Solid("Sheet " + Tail, default, new(size, 0.01f, size), skin);
        foreach (var side in new[] { -1, 1 })
            piece.Part("Wing", default).Swells(time, beat, strokes, new(0.8f, 1, 1.06f))
                .Solid("Sheet " + Wing, default, new(side * size, 0.01f, size), skin);
        var cone = piece.Part("Speaker", new(0, 0.01f, 0.06f * size))
            .Throbs(bass, new(1.2f, 1, 1.2f));
        foreach (var (i, (share, material)) in new[] { (0.42f, paint.Cream), (0.31f, paint.Coral), (0.14f, paint.Cream) }.Index())
            cone.Solid("Cylinder 20", new(0, 0.015f * i, 0), new(share * size, 0.01f, share * size), material);
        return piece;
    }
}
