using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A roller coaster whose track swings over the path from side to side. The elephant rides on it, ahead of the line.</summary>
internal sealed class ParkCoaster(CourseBuilder course, ParkPaints paints, ParkHero hero, double from, double to)
{
    private const float Aside = 11.5f, Low = 2, High = 15;
    private const double Step = 0.085;

    public void Build()
    {
        var track = new SceneObject("Track");
        var bar = course.Song.BarLength;
        for (var start = from; start < to - 0.1; start += bar)
        {
            // Each arch lifts off when the line is below its top, out of the camera's way.
            var arch = track.Part("Arch", default).Leaves(start + bar / 2 + 0.2, new(0, 50, 0), 0.9f);
            for (var time = start; time < start + bar; time += Step) AddPiece(arch, time);
            AddDrum(arch, start);
        }

        AddDrum(track.Part("End", default).Leaves(to + 0.2, new(0, 50, 0), 0.9f), to);
        course.Put(track, new(from, default, 0));
        AddCar();
    }

    // The track rests on a drum wherever it is low.
    private void AddDrum(SceneObject arch, double time)
    {
        var place = At(time) - new Vector3(0, Low, 0);
        arch.Solid("Cylinder 20", place + new Vector3(0, Low / 2, 0), new(5, Low, 5), paints.Cherry);
        arch.Solid("Cylinder 20", place + new Vector3(0, Low - 0.1f, 0), new(5.5f, 0.3f, 5.5f), paints.Canvas);
        course.KeepFree(place, 3, time);
    }

    // The car is ahead of the line, so that the player sees it cross the path.
    private void AddCar()
    {
        const float lead = 3.4f;
        var way = CourseBuilder.Trace(new SceneObject("Way of the car", course.Root),
            [.. Enumerable.Range(0, (int)((to - from) / Step) + 1).Select(i => from + i * Step)], At);
        var rail = new SceneObject("Rail");
        rail.Add<ScissorsController>(ride => (ride.path, ride.TriggerTime, ride.timeOffset) = (way, (float)from - lead, lead));
        course.Put(rail, new(from, At(from), 0));
        // The car follows only the position, so that the elephant always faces the player.
        var car = new SceneObject("Car");
        car.Add<ParentChanger>(ride => (ride.OnStartTransformParent, ride.TrackParentPosition) = (rail.Transform, true));
        // At the end of the track, the car jumps ahead and away.
        var seat = car.Part("Seat", default).Leaves(to + 0.25, new(0, 60, 0), 0.8f).Part("Jump", default).Floats(to - 0.8, 1, 1, new(-7, 4, 17), Ease.OutQuad);
        seat.Solid("Cube", new(0, 1.4f, 0), new(8, 2.8f, 5.4f), paints.Cherry);
        seat.Solid("Cube", new(0, 2.7f, 0), new(8.6f, 0.5f, 6), paints.Canvas);
        var rider = seat.Part("Rider", new(0, 1.6f, 0));
        rider.Transform.LocalScale = new(0.76f);
        rider.Take(hero.Ride(paints.Near, from, to, course.Bar(4.75), course.Bar(8.75)));
        course.Put(car, new(from, At(from), 0));
    }

    // Adds a piece of the track: two rails on a flat board.
    private void AddPiece(SceneObject track, double time)
    {
        var (here, next) = (At(time), At(time + Step));
        var way = next - here;
        var (yaw, pitch) = (MathF.Atan2(way.X, way.Z), -MathF.Asin(way.Y / way.Length()));
        var piece = track.Part("Piece", (here + next) / 2, new(pitch * Maths.Degrees, yaw * Maths.Degrees, 0));
        foreach (var side in new[] { -1, 1 }) piece.Solid("Cube", new(0.9f * side, 0, 0), new(0.4f, 0.4f, way.Length() + 0.2f), paints.Cherry);
        piece.Solid("Cube", new(0, -0.2f, 0), new(2.4f, 0.2f, 0.7f), paints.Canvas);
        piece.Dissolve();
    }

    private Vector3 At(double time)
    {
        var bar = course.Song.BarLength;
        var turn = (time - from) / bar * Math.PI;
        var (sin, cos) = ((float)Math.Sin(turn), (float)Math.Cos(turn));
        var middle = course.Way.MeanX(course.Beats(time - 2 * bar, time + 2 * bar, 2).Select(near => Math.Min(near, course.Song.End)));
        // The track is steep at the sides and round at the top.
        var height = Low + (High - Low) * MathF.Pow(1 - cos * cos, 0.7f);
        return new(middle + Aside * cos, course.FloorAt(time).Height - course.Depth + height, CourseWay.Ahead(time));
    }
}
