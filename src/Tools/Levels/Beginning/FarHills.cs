using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The red hill on the horizon, and the hills around it. All of them move with the camera.</summary>
internal sealed class FarHills(BeginningColors colors, RedHill redHill, float beat)
{
    // The distance of the hills as a share of the distance of the sky. The hills hide the end of the visible path, which would otherwise cross the
    // face of the red hill.
    private const float Nearness = 0.7f;

    /// <summary>The red hill sleeps among blue hills, in front of the moon.</summary>
    /// <param name="leaps">The time at which the red hill leaps away.</param>
    public SceneObject Asleep(double wakes, double leaps)
    {
        const float foot = -26;
        var piece = new SceneObject("Sleeping hill");
        piece.Add<Backdrop>();
        // The camera first looks to the side.
        var hills = piece.Part("Comes along", default).Rises(1, new(5.5f, 0, 0), 2.6f, Ease.InOutSine);
        hills.Part("Leaps", At(12.5f, foot)).Leaves(leaps, new(-10, 50, -20), 0.8f, Ease.InOutSine).Take(redHill.Build(22, redHill.Eyes with { Wakes = wakes }, steepness: 0.95f, face: 0.54f));
        (float Aside, float Width)[] others = [(1, 10), (25, 12), (36, 22), (-13, 19), (-32, 25), (57, 25), (-53, 22), (78, 23)];
        foreach (var (i, (aside, width)) in others.Index())
            // The first two hills stand in front of the red one.
            hills.Part("Blue hill", At(aside, foot) - new Vector3(0, 0.04f * width, i < 2 ? 10 : 0)).Leaves(leaps + 2, new(0, -30, 0), 0.1f)
                .Solid("Star 8", new(0, 0.36f * width, 0), new(width, 0.72f * width, width), colors.Range, new(0, 22.5f, 0));
        return piece;
    }

    /// <summary>The red hill stands beside the rising sun until it leaps away.</summary>
    /// <param name="runs">The time at which the hill runs to the direction `sunward`, in degrees to the right.</param>
    /// <param name="returns">The time at which sun and hill move back to the middle.</param>
    /// <param name="lowers">The time at which the camera moves down, so that the horizon rises.</param>
    public SceneObject Watching(double comes, double runs, double returns, double lowers, double leaps, float sunward)
    {
        const float foot = -26;
        // The direction in which the camera looks before the sunrise, in degrees to the right.
        const float before = -24;
        var piece = new SceneObject("Watching hill");
        piece.Add<Backdrop>();
        piece.Part("Returns", At(-7, foot)).Rises(returns, Towards(sunward), 2.6f, Ease.InOutSine)
            .Part("Runs", default).Rises(runs, Towards(before) - Towards(sunward), 2.8f, Ease.InOutSine)
            .Part("Stays on the horizon", default).Floats(lowers, 2.4f, 1, At(-2, -16.5f) - At(0, foot))
            .Part("Leaps", default).Leaves(leaps, new(-40, 34, -20), 0.9f, Ease.InOutSine)
            .Part("Comes", default).Comes(comes, new(0, -18, 0), 0.6f).Take(redHill.Build(19, steepness: 0.95f, face: 0.56f));
        return piece;

        static Vector3 Towards(float angle) => new(Nearness * Daybreak.Distance * MathF.Tan(angle * Maths.Radians), 0, 0);
    }

    /// <summary>The red hill sails along the horizon in a paper boat, and comes nearer.</summary>
    public SceneObject Sailing(double time, double ends)
    {
        const float growth = 1.3f;
        var piece = new SceneObject("Sailing hill");
        piece.Add<Backdrop>();
        piece.Part("Comes", At(2, -17.5f)).Comes(time, new(23, -4.5f, 13), 2.4f, Ease.InOutSine)
            .Part("Leaves", default).Leaves(ends - beat, new(0, -20, 0), 1)
            .Part("Nears", default).Swells(time + 4, (float)(ends - time) - 5, 1, new(growth)).Take(redHill.BuildShip(23, time, beat, 24));
        return piece;
    }

    /// <summary>The red hill dances, and with each bar two more hills join in.</summary>
    public SceneObject Dancing(double time, double ends, double bar)
    {
        const float foot = -19.5f;
        var piece = new SceneObject("Dance");
        piece.Add<Backdrop>();
        var hills = piece.Part("Ends", default).Leaves(ends, new(0, -30, 0), 0.6f);
        Add(time, At(0, foot) - new Vector3(0, 0, 1), redHill.Build(21));
        for (var i = 0; i < 4; i++)
            foreach (var side in new[] { 0, 1 })
            {
                var paper = colors.Dancers[(2 * i + side) % colors.Dancers.Count];
                Add(time + i * bar, At((2 * side - 1) * (15 + 15 * i), foot), redHill.Build(11 + 3 * Any(i, side + 85), paper: paper));
            }

        return piece;

        void Add(double comes, Vector3 place, SceneObject hill) => hills.Part("Place", place).Comes(comes, new(0, -20, 0), 0.5f).Take(hill);
    }

    private static Vector3 At(float right, float elevation) => Nearness * Daybreak.At(right, elevation);
}
