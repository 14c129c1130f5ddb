using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The forks of the path, at which the player chooses a road by tapping.
internal sealed partial class ParkCourse
{
    // Gives each road of a fork its own colour.
    private void MarkRoads(Fork fork)
    {
        var (width, length) = (course.FloorAt(fork.Leave).Width, (float)(fork.Meet - fork.Leave) * Hero.SPEED);
        for (var road = 0; road < fork.Roads; road++)
        {
            var surface = new SceneObject("Road");
            surface.Solid("Cube", new(0, -0.02f, 0), new(width, 0.06f, length - width), paints.Surfaces[fork.First + road]);
            course.Put(surface, course.OnRung(fork, road, 0.5f));
            surface.Grows(fork.Leave - Lead + 0.3, 0.3f);
        }
    }
}
