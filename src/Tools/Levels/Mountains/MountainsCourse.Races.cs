using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Elks that run beside the line and the sledge.
internal sealed partial class MountainsCourse
{
    // Height of an elk's shadow above the snow, so that the curved slope does not cover it.
    private const float ShadowRoom = 0.33f;

    // Two elk calves run beside the line, to the left of all its corners. The smaller one stumbles when the tune slips.
    private void RaceTheCalves()
    {
        var from = course.Bar(17);
        var to = slides - 0.4;
        var middle = (from + to) / 2;
        var start = course.On(from).Place with { Y = 0 };
        var pace = (course.On(to).Place with { Y = 0 } - start) / (float)(to - from);
        var edge = course.Beats(from, to, 0.125).Min(time => (course.On(time).Place - start - pace * (float)(time - from)).X);
        foreach (var (i, (aside, ahead, size)) in new[] { (4.5f, 2f, 0.32f), (6.5f, 14, 0.26f) }.Index())
        {
            var calf = new GreatElk(paints.Fur, isFar: true, antlers: 0.3f).Walks(course.Beat / 2, 28, from - 2, to).Blinks(from + 1 + i, from + 3.3 + i);
            calf.Piece.Transform.LocalScale = new(size);
            for (var time = from - 6; time < to + 1; time += 0.4) course.TryTake(Lane(time), 2.4f, 0, time);
            var runs = course.Root.Part("Calf", Lane(middle)).Part("Run", default).Passes(middle, pace, (float)(middle - from) + 2, (float)(to - middle))
                // The calves catch up from behind, and at the end they run off to the left.
                .Part("Catches up", default).Comes(from - 1.4, pace * -4, 2.6f, Ease.OutSine)
                .Part("Away", default).Floats(to - 2.2, 2.2f, 1, new(-16, 0, 0), Ease.InQuad).Part("Ahead", default, new(0, 188, 0));
            if (i == 0) runs.Take(calf.Piece);
            else runs.Take(Tumble(calf.Piece, 14.5f * size, course.Bar(19), course.Bar(20.5)));

            Vector3 Lane(double time) => start + new Vector3(edge - aside, course.On(time).Place.Y - Depth, ahead) + pace * (float)(time - from);
        }
    }

    // Rolls an elk in a growing snowball between two times. Its legs and its head stick out of the ball.
    private SceneObject Tumble(SceneObject elk, float middle, double from, double to)
    {
        const int turns = 3;
        var piece = new SceneObject("Tumbling");
        var every = (float)(to - from) / (4 * turns);
        var rolls = piece.Part("Rolls", new(0, middle, 0)).Ticks(from, every, 4 * turns, new(-90, 0, 0), Ease.Linear);
        rolls.Part("Elk", new(0, -middle, -1)).Take(elk);
        rolls.Part("Bursts", default).Bursts(to, 1.3f, 0.2f).Part("Snowball", default).Grows(from, (float)(to - from), Ease.OutSine)
            .Solid("Sphere 14", default, new(1.5f * middle), paints.Cap);
        return piece;
    }

    // Three elks gallop beside the sledge, in front of the sun.
    private void RaceTheHerd()
    {
        const float size = 0.38f;
        const int leaps = 14;
        var from = course.Bar(25.4);
        var to = course.Bar(28.2);
        foreach (var (i, (aside, ahead)) in new[] { (13f, -0.75), (17, 0), (11.5f, 0.7) }.Index())
        {
            var elk = new GreatElk(paints.Fur, isFar: true).Walks(course.Beat / 2, 34, from, to + 1);
            elk.Piece.Transform.LocalScale = new(size * (1 - 0.08f * i));
            for (var time = from - 1; time < to + 1; time += 0.3) course.KeepFree(Lane(time), 3, time);
            RunAlong("Galloping elk", from, to, ahead, Lane, 0.25)
                .Part("Turns off", default).Leaves(to, new(-40, 0, 4), 1.4f).Part("Joins", default).Comes(from, new(-34, 0, -12), 1.2f, Ease.OutCubic)
                .Part("Leaps", default).Floats(from + 0.3 * i, course.Beat, leaps, new(0, 1.1f, 0), Ease.OutQuad)
                .Part("Ahead", default, new(0, 180, 0)).Take(elk.Piece);

            Vector3 Lane(double time) => course.On(time).Up(-Depth).Place with { X = course.Way.MeanX(time, 10, 0.2) - aside };
        }
    }

    // Elks walk towards the track from the right, and their long shadows lie across the track.
    private void CastTheElks()
    {
        const float away = 10, pace = 2, light = -34, before = 6, after = 0.5f;
        var (sin, cos) = MathF.SinCos(light * Maths.Radians);
        foreach (var (bar, size) in new[] { (29.6, 0.4f), (30.7, 0.32f) })
        {
            var time = course.Bar(bar);
            var spot = course.On(time).Straight.Up(-Depth);
            spot = spot with { Place = spot.Place with { X = course.Way.MeanX(time, 12, 0.2) + away } };
            // Keep the shadow and the elk's way free of other objects.
            for (var along = -4; along <= 40 * size; along += 4)
            {
                course.KeepFree(spot.Place + along * new Vector3(sin, 0, cos), 11 * size, time);
                course.KeepFree(spot.Place + along * new Vector3(cos, 0, -sin), 11 * size, time);
            }

            var herd = new SceneObject("Elk and shadow");
            var walk = herd.Part("Ahead", default, new(0, 180 + light, 0)).Part("Walk", default).Passes(time, new(pace, 0, 0), before, after);
            var elk = new GreatElk(paints.Fur, isFar: true).Walks(2 * course.Beat, 16, time - before, time + after).Blinks(time - 2, time - 0.6).Piece;
            var shadow = new GreatElk(paints.Shadow, isFar: true).Walks(2 * course.Beat, 16, time - before, time + after).Piece;
            elk.Transform.LocalScale = new(size);
            // The shadow is an elk squeezed flat, so that its parts merge.
            shadow.Transform.LocalScale = new(size, 1.7f * size, 0.01f);
            // The lower edge of the screen would cut off an elk that the sledge has passed.
            var off = walk.Part("Behind the sledge", default).Leaves(time + 0.5, new(0, 0, 40), 0.7f, Ease.InQuad).Take(elk);
            off.Part("Lying", new(0, ShadowRoom, 0), new(-90, 0, 0)).Take(shadow);
            Lay(herd, spot);
        }
    }

    // Lays an object on the ground and tilts it like the ground.
    private void Lay(SceneObject flat, Spot spot)
    {
        var fall = course.FloorAt(spot.Time - 0.5).Height - course.FloorAt(spot.Time + 0.5).Height;
        var isSteep = spot.Time > slides && spot.Time < stands;
        flat.Transform.LocalEulerAngles = new(0, spot.Yaw, 0);
        var piece = new SceneObject("On the land");
        piece.Part("Slope", default, new(isSteep ? MathF.Atan2(fall, CourseWay.Ahead(1)) * Maths.Degrees : 0, 0, 0)).Take(flat);
        course.Put(piece, course.OnSlope(spot.Straight).Up(isSteep ? spot.Place.Y + Depth - course.On(spot.Time).Place.Y : 0));
    }

    // Returns a part that moves along a lane, `ahead` seconds before the line, and looks at the path `view`. Without `view`, it looks along the lane.
    private SceneObject RunAlong(string name, double from, double to, double ahead, Func<double, Vector3> lane, double step, Func<double, Vector3>? view = null)
    {
        const float glance = 0.08f;
        var ride = new SceneObject(name, course.Root);
        double[] times = [.. Enumerable.Range(0, (int)((to - from + 6 + ahead) / step)).Select(i => from - 2 + i * step)];
        var way = CourseBuilder.Trace(ride.Part("Way", default), times, lane);
        var sight = view is null ? null : CourseBuilder.Trace(ride.Part("View", default), times, view);
        var runner = ride.Part("Runner", lane(from + ahead));
        runner.Add<BezierLookAtPath>(run =>
        {
            run.path = way;
            run.playMode = true;
            run.timeOffset = (float)ahead;
            run.lookAtPath = sight;
            run.lookAtPathTimeOffset = glance;
            run.goToPathSpeed = 2000;
            run.lookAtRotSpeed = 8;
        });
        return runner;
    }
}
