using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sand falls away, and below it stand the kings who carry the path.
internal sealed partial class DesertCourse
{
    // The depth of the mist below the sand, and the distance from the path to the rocks, in world units.
    private const float Mist = 21, RockAway = 14;

    // The height of the kings in the gorge, and the angle in degrees between their arms and the vertical.
    private const float CarrierHeight = 22, CarrierSpread = 24;

    // The time at which the sand falls.
    private double GorgeOpens => course.Bar(45);

    private (double From, double To) Sand => (course.Bar(43.9), 88.3);

    private void CutTheGorge()
    {
        double[] times = [.. course.Beats(Sand.From, Sand.To, every: 0.25)];
        var left = times.Min(time => course.On(time).Place.X);
        var right = times.Max(time => course.On(time).Place.X);
        var near = course.Way.At(Sand.From).Z;
        var far = course.Way.At(Sand.To).Z;
        var ground = course.On(GorgeOpens).Place.Y - course.Depth;
        DropTheSand(left - RockAway - 8, right + RockAway + 8, near, far, ground);
        var gorge = new SceneObject("Gorge", course.Root);
        gorge.Add<StaticObjectsContainer>();
        gorge.Solid("Plane", new((left + right) / 2, ground - Mist, (near + far) / 2), new(200, 1, far - near + 60), paints.Mist);
        // The wall below the sand at the far end.
        for (var i = 0; i < 12; i++)
            AddRock(gorge, i + 40, new((left + right) / 2 + 9 * (i - 5.5f), ground, far + 4.6f), 13, -0.3f);
        foreach (var side in new[] { -1, 1 })
            for (var (i, z) = (0, near + 6); z < far; (i, z) = (i + 1, z + 9))
            {
                var width = 15 + 5 * Any(2 * i + side, 91);
                AddRock(gorge, 2 * i + side, new((side < 0 ? left : right) + side * (RockAway + width / 2), ground, z), width, 7 + 11 * Any(2 * i + side, 92));
            }

        course.Put(Moods.Quake(GorgeOpens, 0.5f, 0.9f), course.On(GorgeOpens));
        foreach (var (i, time) in Carriers.Index()) AddCarrier(time, i);
    }

    // The corners that lie above the head of a king.
    private double[] Carriers
    {
        get
        {
            const double apart = 0.9;
            var carriers = new List<double>();
            foreach (var tap in course.Song.Taps.Where(tap => tap > GorgeOpens + 0.2 && tap < course.Bar(49.4)))
                if (carriers.Count == 0 || tap - carriers[^1] >= apart) carriers.Add(tap);
            return [.. carriers];
        }
    }

    // Builds the sand over the gorge from slabs, which fall one after another, the nearest first.
    private void DropTheSand(float left, float right, float near, float far, float ground)
    {
        const int rows = 6;
        const float length = 4, thickness = 1.4f;
        var width = (right - left) / rows;
        var count = (int)MathF.Ceiling((far - near) / length);
        for (var row = 0; row < rows; row++)
        {
            var slabs = new SceneObject("Falling sand", course.Root);
            slabs.Transform.LocalPosition = new(left + (row + 0.5f) * width, ground - thickness / 2, near);
            for (var i = 0; i < count; i++)
            {
                var depth = Math.Min(length, far - near - i * length);
                slabs.Solid("Cube", new(0, 0, i * length + depth / 2), new(width, thickness, depth), paints.Ground)
                    .Leaves(GorgeOpens + 0.04 * Math.Abs(2 * row - rows + 1), new(0, -Mist - 4, 0), 0.9f);
            }

            slabs.Add<SideCubes>(static sand => sand.cubeGap = 0.045f);
        }

        // The land beside the slabs stays.
        foreach (var side in new[] { -1, 1 })
            course.Root.Part("Land beside the gorge", new((side < 0 ? left : right) + side * 90, ground, (near + far) / 2))
                .Solid("Plane", default, new(180, 0.001f, far - near), paints.Ground);
        // The shadow of the path falls together with the sand.
        double[] corners = [Sand.From, .. course.Song.Taps.Where(tap => tap > Sand.From && tap < Sand.To), Sand.To];
        var shadow = course.Root.Part("Falling shadow", new(-0.48f * course.Depth, ground + 0.06f, 0.69f * course.Depth)).Leaves(GorgeOpens, new(0, -Mist, 0), 0.9f);
        foreach (var (from, to) in corners.Zip(corners.Skip(1)))
            shadow.Solid("Plane", course.Way.At((from + to) / 2), new(2.85f, 0.001f, (float)(to - from) * Hero.SPEED + 2.85f), paints.Deep,
                new(0, course.On((from + to) / 2).Yaw, 0));
    }

    // Adds a rock that stands in the mist. `height` is its height above the sand.
    private void AddRock(SceneObject gorge, int number, Vector3 place, float width, float height)
    {
        var layers = paints.Gorge.Count;
        var thick = (Mist + height) / layers;
        for (var i = 0; i < layers; i++)
        {
            var size = width * (1.12f - 0.1f * i + 0.1f * Any(number + i, 4));
            gorge.Solid("Prism 7", place + new Vector3((Any(number + i, 5) - 0.5f) * 0.08f * width, (i + 0.5f) * thick - Mist, 0), new(size, 1.01f * thick, 0.94f * size),
                paints.Gorge[i], new(0, 360 * Any(number + i, 6), 0));
        }
    }

    // Adds a king who carries the corner at `time` on his hands and lifts it before the line arrives.
    private void AddCarrier(double time, int number)
    {
        var height = LiftAt(time);
        var hands = DesertKing.HandsAt(CarrierHeight, CarrierSpread);
        var king = new DesertKing(paints.King, CarrierHeight, nod: 38, blinks: [time - 0.9, time + 0.1]).Lifts(0, CarrierSpread);
        var piece = new SceneObject("Carrier");
        piece.Part("Lifts", default).Rises(LiftTime(time), new(0, -height, 0), LiftSeconds)
            // The arms give way as the line runs over them.
            .Part("Gives way", default).Answers([new(time, 0, 1)], static arms => (arms.move, arms.attack, arms.release) = (new(0, -0.5f, 0), 0.1f, 0.5f))
            .Take(king.Piece);
        course.Put(piece, course.OnRaised(time).Straight.Up(-hands - 3.4f));
    }
}
