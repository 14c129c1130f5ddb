using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The room explodes around the corner at which the line first reverses.
internal sealed partial class ChaosCourse
{
    // Covers the floor with rays around the corner. Stars in the colours of the explosion spread there at midnight.
    private void LayTheBlast()
    {
        const int rays = 11;
        const float reach = 330;
        var floor = course.PartOfStorey(turn).Part("Blast", course.On(turn).Place + new Vector3(0, ChaosRoom.Top - 0.2f, 0));
        floor.Solid("Plane", default, new(2 * reach, 0.001f, 2 * reach), paints.Ground);
        for (var i = 0; i < rays; i++)
            floor.Part("Ray", default, new(0, 360f * i / rays, 0)).Sheet("0,0 -0.14,1 0.14,1", default, reach, 0.06f, paints.Rise);
        foreach (var (i, (size, paint)) in paints.Blast.Index())
            floor.Part("Star", new(0, 0.1f + 0.08f * i, 0)).Grows(turn - 0.3 + 0.05 * (3 - i), 0.45f)
                .Part("Contracts", default).Shrinks(course.Bar(35) + 0.2 * (3 - i), new(0.02f, 1, 0.02f), 0.8f)
                .Sheet(ChaosWall.Spikes(i), default, 0.8f * size, 0.06f, paint);
        ChaosFurniture.KeepMotions(floor);
    }

    // Rings on the floor contract around the corner at which the line reverses, until the tap.
    private void CloseIn(double time)
    {
        var corner = course.PartOfStorey(time).Part("Rings", course.On(time).Place + new Vector3(0, 0.05f, 0));
        var begin = course.StoreyBegin(course.StoreyAt(time));
        foreach (var size in new[] { 6, 10, 14 })
            ChaosFurniture.KeepMotions(corner.Solid("Ripple 40", default, new(2.4f, 1, 2.4f), paints.Dial)
                .Beats(begin, (float)(time - begin), 1, new(size, 1, size), Ease.InSine));
    }
}
