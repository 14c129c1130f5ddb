using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A roller coaster whose track swings over the path from side to side. Its train runs ahead of the line.</summary>
internal sealed class ParkCoaster(CourseBuilder course, ParkPaints paints, double from, double to)
{
    private const float Aside = 17, Low = 2, High = 19;
    private const double Step = 0.085;
    private const int Cars = 6;

    public void Build()
    {
        var track = new SceneObject("Track");
        // The last arch lifts off behind the line, because the rising camera would fly into it.
        var bar = course.Song.BarLength;
        var last = track.Part("Last arch", default).Floats(to - bar / 2 + 2.3, 1.3f, 1, new(0, 36, 0), Ease.InQuad);
        for (var time = from; time < to; time += Step) AddPiece(time < to - bar ? track : last, time);
        course.Put(track, new(from, default, 0));
        // The track rests on a drum wherever it is low.
        for (var time = from; time < to + bar / 2; time += bar)
        {
            var (drum, place) = (new SceneObject("Drum"), At(time) - new Vector3(0, Low, 0));
            drum.Solid("Cylinder 20", new(0, Low / 2, 0), new(5, Low, 5), paints.Mint);
            drum.Solid("Cylinder 20", new(0, Low - 0.1f, 0), new(5.5f, 0.3f, 5.5f), paints.Canvas);
            course.KeepFree(place, 3, time);
            course.Put(drum, new(time, place, 0));
        }

        // The train is `lead` seconds ahead of the line, so that the player sees it cross the path. Its cars follow each other by `apart` seconds.
        const float lead = 2.3f, apart = 0.2f;
        var way = CourseBuilder.Trace(new SceneObject("Way of the train", course.Root),
            [.. Enumerable.Range(0, (int)((to - from) / Step) + 1).Select(i => from + i * Step)], At);
        for (var i = 0; i < Cars; i++)
        {
            var car = ParkCar.Full(paints.Roads[i], paints.Canvas, paints.Skin, paints.Roads[(i + 2) % 7], paints.Roads[(i + 4) % 7]);
            car.Transform.LocalScale = new(1.6f);
            car.Add<ScissorsController>(ride =>
            {
                ride.path = way;
                ride.TriggerTime = (float)from - lead;
                ride.timeOffset = lead - apart * i;
                ride.lookAtRotSpeed = 14;
            });
            course.Put(car, new(from, At(from), 0));
        }
    }

    // Adds a piece of the track: two rails on a flat board.
    private void AddPiece(SceneObject track, double time)
    {
        var (here, next) = (At(time), At(time + Step));
        var way = next - here;
        var (yaw, pitch) = (MathF.Atan2(way.X, way.Z), -MathF.Asin(way.Y / way.Length()));
        var piece = track.Part("Piece", (here + next) / 2, new(pitch * Maths.Degrees, yaw * Maths.Degrees, 0));
        foreach (var side in new[] { -1, 1 }) piece.Solid("Cube", new(0.9f * side, 0, 0), new(0.4f, 0.4f, way.Length() + 0.2f), paints.Rail);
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
