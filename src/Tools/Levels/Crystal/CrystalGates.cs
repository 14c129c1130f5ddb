/*
 * Builds three gates in the cave, each a mirrored pair of leaning crystals that comes out of the
 * ground ahead of the line and sinks around the time `passes`. `Raise` supplies times and heights,
 * and `AddGate` builds, animates and places one gate.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Giant crystals that lean together above the path, and sink when the line has passed.</summary>
internal static class CrystalGates
{
    public static void Raise(CourseBuilder course, CrystalPaints paints)
    {
        // The index makes each gate taller than the last: 19, 20 and 21.
        foreach (var (i, passes) in new[] { 27.1, 31, 32.9 }.Index()) AddGate(course, paints, passes, 19 + i);
    }

    private static void AddGate(CourseBuilder course, CrystalPaints paints, double passes, float height)
    {
        // The lean of a crystal in degrees, at which both tips meet.
        const float lean = 37, width = 3.8f;
        // The foot stands as far out as the lean carries the tip inwards: about 11.4 for a height
        // of 19.
        var aside = height * MathF.Sin(lean * Maths.Radians);
        var gate = new SceneObject("Gate of crystal");
        var body = gate.Part("Sinks", default).Leaves(passes - 0.08, new(0, -1.2f * height, 0), 0.4f);
        foreach (var side in new[] { -1, 1 })
        {
            // The left crystal starts 0.4 seconds before the right one.
            var crystal = body.Part("Crystal", new(side * aside, 0, 0), new(0, 0, side * lean))
                .Comes(passes - 3.6 + 0.2 * side, new(side * 0.7f * height, -1.2f * height, 0), 0.6f, Ease.OutBack);
            crystal.AddGem(width, height, paints.Gate);
            crystal.AddGem(1.12f * width, 1.03f * height, paints.Flash);
            crystal.Part("Shoot", new(side * 1.8f, 0, -0.8f), new(0, 0, -22 * side)).AddGem(0.45f * width, 0.36f * height, paints.Gate);
        }

        var spot = course.On(passes).Straight.Up(-course.Depth);
        spot = spot with { Place = spot.Place with { X = course.Way.MeanX(passes, 6, 0.1) }, Yaw = CrystalCourse.OrganView.Y };
        course.KeepFree(spot.Place, aside, passes);
        course.Put(gate, spot);
    }
}
