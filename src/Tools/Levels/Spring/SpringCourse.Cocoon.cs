using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The inside of the cocoon, which the path crosses, and the wings that become the ground when the cocoon breaks.
internal sealed partial class SpringCourse
{
    // The time at which the walls of the cocoon close around the path.
    private double Closes => course.Bar(33);

    // Half the width and the height of the room between the walls of the cocoon, in world units.
    private const float RoomHalf = 14.5f, RoomHeight = 21.5f;

    // Frames of silk stand around the path as the walls of the cocoon. Each frame has two halves. With each bar from bar 37 on, the halves move
    // farther apart, so that light enters between them.
    private void SpinWalls()
    {
        // The upper half of each frame stands on posts. Its lower end is `foot`, because the ground has a step.
        const float apart = 5.5f, away = 46, foot = -3, post = 5;
        var first = CourseWay.Ahead(Closes) + 3;
        var count = (int)((CourseWay.Ahead(Breaks) + 70 - first) / apart);
        var ground = course.FloorAt(Breaks).Height - course.Depth;
        foreach (var side in new[] { -1, 1 })
        {
            var wall = new SceneObject("Wall");
            wall.Add<Landmark>();
            var halves = wall.Part("Breaks", default).Leaves(Breaks - 0.1, new(side * away, 0, 0), 0.5f);
            for (var bar = 37; bar < 41; bar++) halves = halves.Part("Opens", default).Floats(course.Bar(bar), 0.35f, 1, new(0.55f * side * (bar - 35), 0, 0), Ease.OutBack);
            for (var i = 0; i < count; i++)
            {
                var ahead = first + i * apart;
                var passes = ahead / CourseWay.Ahead(1);
                // The camera follows the line at a distance, and not every frame is wide enough for it.
                var half = halves.Part("Half", new(MiddleAt(passes), ground, ahead)).Leaves(passes + 0.3, new(side * away, 0, 0), 0.9f, Ease.InQuad).Part("Closes", default)
                    .Comes(Closes - beat + 0.03 * Math.Min(i, 14), new(side * away, 0, 0), beat, Ease.OutCubic);
                half.Board(Frame(i % 3, 60, 44), default, side, 1, 0.5f, i % 2 == 0 ? colors.Row : colors.OtherRow);
                half.Board(Frame(i % 3, 0.7f, 0.5f), new(0, 0, -0.3f), side, 1, 0.3f, colors.Heart);
                half.Solid("Cube", new(side * (RoomHalf + 30), (foot + post) / 2, 0), new(60, post - foot, 0.5f), i % 2 == 0 ? colors.Row : colors.OtherRow);
                half.Solid("Cube", new(side * (RoomHalf + 0.35f), (foot + post) / 2, -0.3f), new(0.7f, post - foot, 0.3f), colors.Heart);
            }

            course.Put(wall, new(Closes, default, 0));
        }

        // Returns the outline of the right half of a frame above its post. The frame extends from the room by `aside` and `up` units.
        static string Frame(int kind, float aside, float up)
        {
            const int steps = 16;
            var inside = Enumerable.Range(0, steps + 1).Select(i => At(i, 0, 0));
            IEnumerable<Vector2> outside = up > 1
                ? [new(RoomHalf + aside, post), new(RoomHalf + aside, RoomHeight + up), new(0, RoomHeight + up)]
                : Enumerable.Range(0, steps + 1).Reverse().Select(i => At(i, aside, up));
            return Ink.Shape(inside.Concat(outside));

            Vector2 At(int step, float aside, float up)
            {
                var (high, wide) = MathF.SinCos(MathF.PI / 2 * (1 - step / (float)steps));
                var wave = 1 + 0.03f * MathF.Sin(step * MathF.PI / steps) * MathF.Sin(step * 0.7f + kind * 2.1f);
                return new(step == 0 ? 0 : (RoomHalf + aside) * wave * MathF.Pow(wide, 0.8f), post + (RoomHeight + up - post) * wave * MathF.Pow(Math.Max(high, 0), 0.8f));
            }
        }
    }

    // Lays the light that falls on the ground through the gap between the halves of the frames. With each bar, the light becomes wider.
    private void ShineThroughGap()
    {
        var ground = course.FloorAt(Breaks).Height - course.Depth;
        for (var bar = 37; bar < 41; bar++)
        {
            var (width, starts) = (1.2f * MathF.Pow(1.7f, bar - 37), course.Bar(37) + 0.3);
            var times = Enumerable.Range(0, 28).Select(i => starts + 0.5 * i).ToArray();
            var edges = times.Select(time => (Time: time, Side: 1)).Concat(times.Reverse().Select(static time => (Time: time, Side: -1)));
            var light = new SceneObject("Light");
            light.Part("Sinks", new(0, 0.0305f + 0.0065f * (bar - 37), 0)).Leaves(Breaks - 0.1, new(0, -1, 0), 0.2f).Part("Shines", default).Flows(course.Bar(bar), 0.3f)
                .Solid("Plate " + Ink.Shape(edges.Select(edge =>
                    new Vector2(MiddleAt(edge.Time) - MiddleAt(starts) + edge.Side * width, CourseWay.Ahead(edge.Time - starts)))), default, new(1, 0.004f, 1), colors.Light);
            course.Put(light, new(course.Bar(bar), new(MiddleAt(starts), ground, CourseWay.Ahead(starts)), 0));
        }
    }

    // The wings stand beside the path like walls, and fall open. The path then lies on the back of the butterfly.
    private void SpreadWings()
    {
        const float half = 6.2f, ahead = 34, length = 56;
        var time = Breaks + ahead / CourseWay.Ahead(1);
        // The body lies along the path, which leads slightly to one side.
        var (start, end) = (MiddleAt(Breaks), MiddleAt(course.Bar(45)));
        var slope = (end - start) / CourseWay.Ahead(course.Bar(45) - Breaks);
        var middle = new Vector3(start + slope * ahead, course.FloorAt(Breaks).Height - course.Depth, CourseWay.Ahead(time));
        for (var i = -3; i <= 3; i++) course.KeepFree(middle + new Vector3(0, 0, 16 * i), 36, time);
        var butterfly = new SceneObject("Landscape");
        butterfly.Add<Landmark>();
        var body = butterfly.Part("Sinks", new(0, 0.15f, 0)).Leaves(course.Bar(45) + 2 * beat - 0.05, new(0, -5, 0), 0.3f);
        foreach (var side in new[] { -1, 1 })
        {
            var wing = body.Part("Wing", new(side * half, 0, 0)).Comes(Breaks - beat, new(0, -length, 0), 1.5f * beat, Ease.OutCubic)
                .Part("Falls open", default).Unfolds(Breaks + beat / 2, new(0, 0, side * 62), 2.5f * beat, Ease.OutBounce);
            colors.Butterfly.AddField(wing, side, length);
        }

        for (var i = -6; i <= 6; i++)
            body.Part("Ring", new(0, 0, 7.6f * i)).Rises(Breaks + 0.05 * (i + 6), new(0, -4, 0), 0.5f)
                .Solid("Sphere 20", default, new(2.1f * half * MathF.Sqrt(1 - i * i / 50f), 2.8f, 10), i % 2 == 0 ? colors.Skin : colors.Stripe);

        course.Put(butterfly, new(Breaks, middle, MathF.Atan(slope) * Maths.Degrees));
    }
}
