using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A roller coaster whose track swings over the path from side to side. The elephant rides ahead of the line. The rails sag below him, and the track breaks up
/// behind him.
/// </summary>
internal sealed class ParkCoaster(CourseBuilder course, ParkPaints paints, ParkHero hero, double from, double to)
{
    // How far the track swings to each side of the path, and the heights above the ground between which it rises and falls.
    private const float Aside = 12, Low = 7, High = 21;

    // The length of a piece of the track in seconds.
    private const double Step = 0.085;

    // The seconds by which the car is ahead of the line (`Lead`), how far the rails sag below the car in world units (`Sag`), and the seconds in which the
    // rails sag (`Bend`).
    private const float Lead = 2.2f, Sag = 4, Bend = 0.5f;

    public void Build()
    {
        var track = new SceneObject("Track");
        for (var time = from; time < to; time += Step) AddPiece(track, time);
        for (var time = from; time < to + 0.1; time += course.Song.BarLength) AddDrum(track, time);
        course.Put(track, new(from, default, 0));
        AddCar();
    }

    // Adds a drum on which the track rests where the track is low.
    private void AddDrum(SceneObject track, double time)
    {
        var place = At(time) - new Vector3(0, Low, 0);
        track.Solid("Cylinder 20", place + new Vector3(0, Low / 2, 0), new(5, Low, 5), paints.Cherry);
        track.Solid("Cylinder 20", place + new Vector3(0, Low - 0.1f, 0), new(5.5f, 0.3f, 5.5f), paints.Canvas);
        course.KeepFree(place, 3, time);
    }

    // Adds the car, which is ahead of the line, so that the player sees how the car crosses the path.
    private void AddCar()
    {
        var way = CourseBuilder.Trace(new SceneObject("Way of the car", course.Root),
            [.. Enumerable.Range(0, (int)((to - from) / Step) + 1).Select(i => from + i * Step)], At);
        var rail = new SceneObject("Rail");
        rail.Add<ScissorsController>(ride => (ride.path, ride.TriggerTime, ride.timeOffset) = (way, (float)from - Lead, Lead));
        course.Put(rail, new(from, At(from), 0));
        // The car follows only the position, so that the elephant always faces the player.
        var car = new SceneObject("Car");
        car.Add<ParentChanger>(ride => (ride.OnStartTransformParent, ride.TrackParentPosition) = (rail.Transform, true));
        // At the end of the track, the car jumps ahead and away.
        var seat = car.Part("Seat", new(0, -Sag, 0)).Leaves(to + 0.25, new(0, 60, 0), 0.8f)
            .Part("Jump", default).Floats(to - 0.8, 1, 1, new(-7, 4, 17), Ease.OutQuad);
        seat.Solid("Cube", new(0, 1.4f, 0), new(8, 2.8f, 5.4f), paints.Cherry);
        seat.Solid("Cube", new(0, 2.7f, 0), new(8.6f, 0.5f, 6), paints.Canvas);
        var rider = seat.Part("Rider", new(0, 1.6f, 0)).Lands(from - Lead + 0.6, 50, 0.7f);
        rider.Transform.LocalScale = new(0.85f);
        rider.Take(hero.Ride(paints.Near, from, to, course.Bar(4.75), course.Bar(8.75)));
        course.Put(car, new(from, At(from), 0));
    }

    // Adds a piece of the track: two rails on a flat board. The piece sags below the car, and then springs off.
    private void AddPiece(SceneObject track, double time)
    {
        var (here, next) = (At(time), At(time + Step));
        var way = next - here;
        var (yaw, pitch) = (MathF.Atan2(way.X, way.Z), -MathF.Asin(way.Y / way.Length()));
        var away = new Vector3(18 * (Parts.Any((int)(time / Step), 5) - 0.5f), 45, 6);
        var piece = track.Part("Springs off", (here + next) / 2).Leaves(time - Lead + Bend, away, 0.8f)
            .Part("Sags", default).Floats(time - Lead - Bend, Bend, 2, new(0, -Sag, 0))
            .Part("Piece", default, new(pitch * Maths.Degrees, yaw * Maths.Degrees, 0));
        foreach (var side in new[] { -1, 1 }) piece.Solid("Cube", new(1.3f * side, 0, 0), new(0.6f, 0.8f, way.Length() + 0.3f), paints.Cherry);
        piece.Solid("Cube", new(0, -0.3f, 0), new(3.6f, 0.3f, 0.8f), paints.Canvas);
    }

    // Returns the position of the track above the place that the line passes at this time.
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
