using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// A sandcastle on the beach. The path leads over its walls.
internal sealed partial class DespacitoCourse
{
    // How high the path lies on the walls.
    private const float WallHeight = 3.4f;

    // The times in seconds at which the path begins to climb, and at which it is back on the beach.
    private (double From, double To) Castle => (course.Phrase(2) + 0.25, course.Phrase(2) + 4.25);

    private void RaiseTheWalls() => course.Raise(Castle.From, Castle.To, (Castle.From + 1.1, WallHeight), (Castle.To - 1.1, WallHeight), (Castle.To, 0));

    private void BuildTheCastle()
    {
        const float length = 1.5f, width = 5.4f, merlon = 0.8f;
        var walls = course.Root.Part("Walls", default);
        walls.Add<StaticObjectsContainer>();
        foreach (var (i, plank) in course.LayPlanks(Castle.From, Castle.To, paint.Path, length).Index())
        {
            var (place, yaw) = (plank.Transform.LocalPosition, plank.Transform.LocalEulerAngles.Y);
            var top = place.Y - 0.12f;
            if (top + Depth < 0.3f) continue;
            var wall = walls.Part("Wall", place with { Y = -Depth }, new(0, yaw, 0));
            wall.Solid("Cube", new(0, (top + Depth) / 2, 0), new(width, top + Depth, length + 0.5f), paint.Wall);
            if (i % 2 == 0 || top < 1) continue;
            foreach (var side in new[] { -1, 1 })
                wall.Solid("Cube", new(side * (width - merlon) / 2, top + Depth + 0.3f, 0), new(merlon, 0.6f, merlon), paint.Wall);
        }

        foreach (var (i, tap) in course.Song.Taps.Where(tap => tap > Castle.From && tap < Castle.To).Index())
            AddTurret(course.Beyond(tap, 3.4f).Straight.Up(-Depth), 1, i);
        // The turrets behind the walls are low, because higher ones would hide the next corner.
        foreach (var (i, (time, size)) in new[] { (Castle.From + 0.5, 0.8f), (Castle.To - 0.4, 0.5f) }.Index())
            foreach (var isLeft in new[] { true, false }) AddTurret(course.Side(time, isLeft, 3.2f).Straight.Up(-Depth), size, i);
    }

    // Adds a tower in the shape of a bucket, with a flag that waves on the beat.
    private void AddTurret(Spot spot, float size, int number)
    {
        course.KeepFree(spot.Place, 3 * size, spot.Time);
        var tower = new SceneObject("Turret");
        tower.Transform.LocalScale = new(size);
        tower.Solid("Turned 0,0 2.6,0 2.1,5.6 2.5,5.7 2.5,6.5 0,6.5", default, Vector3.One, paint.Wall);
        for (var i = 0; i < 6; i++)
            tower.Part("Merlon", default, new(0, 60 * i, 0)).Solid("Cube", new(0, 6.8f, 2), new(1, 0.8f, 0.7f), paint.Wall);
        tower.Solid("Sphere 10", new(0, 3.2f, -2.05f), new(0.9f, 1.5f, 0.5f), paint.Dark);
        tower.Solid("Cylinder 8", new(0, 8.4f, 0), new(0.16f, 4, 0.16f), paint.Cream);
        tower.Part("Flag", new(0, 9.4f, 0)).Sways(0, beat, 24, new(0, 16, 0))
            .Board("0,0.9 2.6,0.1 0,-0.7", default, 1, 1, 0.08f, number % 2 == 0 ? paint.Coral : paint.Teal);
        course.Put(tower, spot);
    }
}
