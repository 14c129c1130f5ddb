using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The room bursts when the line falls for the first time. After the line has reversed, the burst runs backwards.
internal sealed partial class ChaosCourse
{
    private const float Burst = 1.35f;

    // Returns the parent of objects that fly away from the corner at which the line first reverses, and then come back.
    private SceneObject BurstingPart()
    {
        var middle = course.On(turn).Place;
        var part = course.PartOfStorey(turn).Part("Burst", middle)
            .Swells(fall, (float)(turn - fall), 2, new(Burst), Ease.OutCubic);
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
