using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A hill of the roller coaster that carries the line. Cheering visitors ride ahead.</summary>
internal sealed class ParkHill(CourseBuilder course, ParkPaints paints, double from, double to, float height)
{
    // The time in seconds between two points of the track.
    private const double Step = 0.1;

    private readonly double top = (from + to) / 2;

    /// <summary>The time at which the line is highest.</summary>
    public double Top => top;

    /// <summary>Raises the path. Call this before the first search for a free position.</summary>
    public void Raise() => course.Raise(from, to, (top, height), (to, 0));

    /// <summary>Builds the track, its posts with stripes in two colours, and the train.</summary>
    public void Build(Material dark, Material light)
    {
        course.LayPlanks(from, to, paints.Path, 1.5f);
        var frame = new SceneObject("Trestle");
        var middle = course.On(top);
        var half = course.FloorAt(top).Width / 2 + 0.2f;
        LayRails(frame, middle.Place, half, dark);
        AddPosts(frame, middle.Place, half, dark, light);
        frame.Add<StaticObjectsContainer>();
        course.Put(frame, middle with { Yaw = 0 });
        SendTrain();
    }

    private void LayRails(SceneObject frame, Vector3 middle, float half, Material rail)
    {
        for (var time = from; time < to - 0.01; time += Step)
        {
            var (here, next) = (course.OnRaised(time).Place, course.OnRaised(Math.Min(time + Step, to)).Place);
            var way = next - here;
            var pitch = -MathF.Asin(way.Y / way.Length()) * Maths.Degrees;
            var piece = frame.Part("Piece", (here + next) / 2 - middle, new(pitch, course.On(top).Yaw, 0));
            foreach (var side in new[] { -1, 1 }) piece.Solid("Cube", new(half * side, -0.35f, 0), new(0.4f, 0.7f, way.Length() + 0.15f), rail);
            piece.Dissolve();
        }
    }

    // Striped posts carry the track.
    private void AddPosts(SceneObject frame, Vector3 middle, float half, Material dark, Material light)
    {
        const double apart = 0.36;
        const float stripe = 1.7f, thick = 0.55f;
        for (var time = from + apart; time < to - 0.2; time += apart)
        {
            var spot = course.On(time).Up(-course.Depth);
            var high = course.Depth + course.RaisedAt(time) - 0.6f;
            var count = Math.Max((int)MathF.Round(high / stripe), 1);
            var aside = Vector3.Transform(Vector3.UnitX, Maths.FromEuler(new(0, spot.Yaw, 0))) * half;
            foreach (var side in new[] { -1, 1 })
                for (var i = 0; i < count; i++)
                    frame.Solid("Prism 6", spot.Place - middle + side * aside + new Vector3(0, (i + 0.5f) * high / count, 0), new(thick, high / count, thick),
                        i % 2 == 0 ? light : dark);
        }
    }

    // A train leaps onto the hill ahead of the line, and at the end of the hill into the sky. The line rides in the last car.
    private void SendTrain()
    {
        const int cars = 4;
        const float ahead = 0.95f, apart = 0.27f;
        const double leap = 1.6;
        double[] times = [.. Enumerable.Range(0, (int)((to - from + 2 * leap) / Step) + 1).Select(i => from - leap + i * Step)];
        var way = CourseBuilder.Trace(new SceneObject("Way of the visitors", course.Root), times, At);
        for (var i = 0; i < cars; i++)
        {
            var car = ParkCar.Full(paints.Roads[2 * i % 7], paints.Canvas, paints.Skin, paints.Roads[(i + 3) % 7], paints.Roads[(i + 5) % 7]);
            Send(car, ahead + i * apart);
        }

        Send(ParkCar.Open(paints.Brass, paints.Cherry), 0);

        void Send(SceneObject car, float lead)
        {
            var ride = new SceneObject("Ride");
            // The car is visible only while it moves.
            ride.Part("Seen", default).Leaves(to + leap - lead - 0.3, default, 0.05f).Part("Comes", default).Comes(from - leap - lead + 0.2, default, 0.05f).Take(car);
            ride.Add<ScissorsController>(go =>
            {
                go.path = way;
                go.TriggerTime = (float)(from - leap) - lead;
                go.timeOffset = lead;
                go.lookAtRotSpeed = 16;
            });
            course.Put(ride, new(from, At(from - leap), 0));
        }
    }

    private Vector3 At(double time)
    {
        const float rise = 17;
        var near = Math.Clamp(time, from, to);
        var away = (float)(time - near);
        return course.OnRaised(near).Place + course.Way.Heading(course.Way.LegAt(top)) * away * Hero.SPEED + new Vector3(0, rise * away * away, 0);
    }
}
