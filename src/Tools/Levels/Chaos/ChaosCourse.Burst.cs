using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The room bursts at midnight, when the line first reverses. It is back before the hours return.
internal sealed partial class ChaosCourse
{
    private const float Burst = 1.35f;

    // Returns the parent of objects that fly away from the corner at which the line first reverses, and then come back.
    private SceneObject BurstingPart()
    {
        var middle = course.On(turn).Place;
        var part = course.PartOfStorey(turn).Part("Burst", middle)
            .Swells(turn, (float)(back - turn) / 2, 2, new(Burst), Ease.OutCubic);
        ChaosFurniture.Move(part);
        return part.Part("Around", -middle);
    }

    // Rings on the floor contract around the corner at which the line reverses, until the tap.
    private void CloseIn(double time)
    {
        var corner = course.PartOfStorey(time).Part("Rings", course.On(time).Place + new Vector3(0, 0.05f, 0));
        var begin = course.StoreyBegin(course.StoreyAt(time));
        foreach (var size in new[] { 6, 10, 14 })
        {
            ChaosFurniture.Move(corner.Solid("Ripple 40", default, new(2.4f, 1, 2.4f), paints.Dial)
                .Beats(begin, (float)(time - begin), 1, new(size, 1, size), Ease.InSine));
        }
    }
}
