using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A snowball that grows as it rolls through the snow, with firs and stones stuck to it, and becomes the foot of a giant snowman.</summary>
internal static class GreatSnowball
{
    /// <param name="from">Time in seconds at which the ball begins to roll.</param>
    /// <param name="stands">Time in seconds at which the ball stops. On the next beats, the rest of the snowman appears.</param>
    /// <param name="way">Distance that the ball rolls to its position, in world units.</param>
    /// <param name="size">Width of the ball at the end, in world units.</param>
    public static SceneObject Build(double from, double stands, float beat, float way, float size, MountainsPaints paints)
    {
        const int turns = 6;
        var piece = new SceneObject("Great snowball");
        var seconds = (float)(stands - from);
        piece.Add<Landmark>();
        // The track in the snow widens with the ball.
        piece.Part("Track", new(0, 0.07f, -way)).Flows(from, seconds)
            .Solid("Plate -0.04,0 0.04,0 0.3,0.4 0.36,1 -0.36,1 -0.3,0.4", default, new(size, 0.01f, way), paints.Lee);
        var ball = piece.Part("Roll", default).Comes(from, new(0, 0, -way), seconds, Ease.Linear).Part("Grow", default).Grows(from, seconds, Ease.OutCubic);
        ball.Casts(0.9f * size, size, paints.Deep);
        var spin = ball.Part("Spin", new(0, 0.42f * size, 0)).Ticks(from, seconds / turns, turns, new(360f / turns, 0, 0), Ease.Linear);
        spin.Solid("Sphere 16", default, new(size), paints.Cap);
        AddFinds(spin, size, paints);
        // The ball comes to rest in a heap of snow.
        piece.Part("Heap", default).Grows(stands - 0.1, 0.25f).Solid("Sphere 16", default, new Vector3(1.25f, 0.26f, 1.25f) * size, paints.Drift);
        AddUpperPart(piece.Part("Upper part", default, new(0, 24, 0)), stands, beat, size, paints);
        return piece;
    }

    // Adds things that the ball has picked up.
    private static void AddFinds(SceneObject ball, float size, MountainsPaints paints)
    {
        foreach (var (i, (ahead, aside)) in new[] { (20, 62), (30, -66), (75, 24), (130, -40) }.Index())
            Stick(ahead, aside).Take(Winter.Fir(i, 0.42f * size, paints.Wood, paints.Needles, paints.Cap));
        Stick(-62, 0).Take(Winter.Sledge(0.13f * size, paints.Red, paints.Wood));
        foreach (var (ahead, aside) in new[] { (-20, 30), (-60, -42), (180, 10), (-150, 30), (10, -20) })
            Stick(ahead, aside).Solid("Sphere 8", default, new(0.08f * size), paints.Dark);

        // Returns a parent for things that stick to the ball. Its y axis points away from the centre of the ball.
        SceneObject Stick(float ahead, float aside) =>
            ball.Part("Stuck", default, new(ahead, 0, 0)).Part("Aside", default, new(0, 0, aside)).Part("Top", new(0, 0.48f * size, 0));
    }

    private static void AddUpperPart(SceneObject upper, double stands, float beat, float size, MountainsPaints paints)
    {
        var body = upper.Part("Body", new Vector3(0, 0.82f, 0) * size).Grows(stands + beat, 0.3f);
        body.Solid("Sphere 16", new Vector3(0, 0.26f, 0) * size, new(0.7f * size), paints.Cap);
        foreach (var height in new[] { 0.2f, 0.38f }) body.Solid("Sphere 8", new Vector3(0, height, -0.34f) * size, new(0.07f * size), paints.Dark);
        foreach (var side in new[] { -1, 1 }) body.AddArm(new(0.3f * side, 0.34f, 0), side, size, stands, beat, 12, paints.Wood);
        // The head turns towards the path.
        var head = upper.Part("Head", new Vector3(0, 1.34f, 0) * size).Grows(stands + 2 * beat, 0.3f)
            .Part("Look", default).Ticks(stands + 4 * beat, 3 * beat, 1, new(0, 40, 0), Ease.InOutSine).Take(GreatSnowman.Head(size, paints.Red, paints));
        head.Part("Hat", new Vector3(0, 0.46f, 0) * size).Grows(stands + 3 * beat, 0.3f).Take(GreatSnowman.Hat(size, paints.Dark, paints.Red));
    }
}
