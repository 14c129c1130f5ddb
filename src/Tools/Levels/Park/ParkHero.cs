using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The elephant's day at the fair. Whenever the band interrupts his tune, a ball or a doughnut falls into his tuba. His last note blows the ball out of the
/// tuba, and the roofs off all tents.
/// </summary>
internal sealed class ParkHero(CourseBuilder course, ParkPaints paints)
{
    // The notes of the tuba.
    private readonly PlayedNote[] tune = [.. course.Song.Played("tuba")];

    /// <summary>Adds the elephant who sits on the track and hops ahead of the line. From the last place, he jumps out of the way.</summary>
    /// <param name="places">The time at which he leaves each place, and the time at which the line passes there.</param>
    public void HopOnTrack(params ReadOnlySpan<(double Leaves, double Passed)> places)
    {
        const float flight = 0.6f;
        var here = course.On(places[0].Passed).Place;
        var rider = course.Root.Part("On the track", here);
        for (var i = 1; i < places.Length; i++)
        {
            var next = course.On(places[i].Passed).Place;
            rider = rider.Part("Hops", default).Floats(places[i - 1].Leaves, flight, 1, next - here)
                .Part("Rises", default).Floats(places[i - 1].Leaves, flight / 2, 2, new(0, 9, 0), Ease.OutQuad);
            here = next;
        }

        var leaves = places[^1].Leaves;
        var sits = rider.Part("Jumps", default).Leaves(leaves, new(0, 70, 20), 1)
            .Part("Bobs", default).Answers(tune.Where(note => note.Time < leaves), static bob => (bob.move, bob.release) = (new(0, 1.6f, 0), 0.35f));
        sits.Take(Build(paints.Near, 0, leaves, sits: true).Whole);
    }

    /// <summary>Builds a tent on which the elephant lands at `time`. The tent becomes flat and wide.</summary>
    public SceneObject SquashedTent(double time)
    {
        const float radius = 8.5f, height = 7;
        var tent = new SceneObject("Squashed tent");
        var roof = tent.Part("Squashed", default).Swells(time - 0.05, 0.2f, 1, new(1.35f, 0.4f, 1.35f), Ease.OutBack);
        roof.Solid("Cylinder 24", new(0, 0.2f * height, 0), new(1.7f * radius, 0.4f * height, 1.7f * radius), paints.Canvas);
        roof.Part("Roof", new(0, 0.4f * height, 0)).Canopy(radius, 0.6f * height, paints.Canvas, paints.Cherry);
        return tent;
    }

    /// <summary>Builds the elephant who lies on his back on the ground and looks up.</summary>
    /// <param name="size">His size as a multiple of the usual size.</param>
    public SceneObject Lie(float size, double from, double to)
    {
        const float flat = 0.4f;
        var whole = new SceneObject("Lying");
        whole.Transform.LocalScale = new(size, flat * size, size);
        whole.Part("Back", new(0, 0, -6), new(90, 0, 0)).Take(Build(paints.Near, from, to).Whole);
        return whole;
    }

    /// <summary>Builds the elephant who sits on a ride. He moves between the times `from` and `to`.</summary>
    /// <param name="stops">The times at which a ball falls into the tuba.</param>
    public SceneObject Ride(ParkElephant coat, double from, double to, params ReadOnlySpan<double> stops)
    {
        var (whole, mouth) = Build(coat, from, to, sits: true);
        for (var i = 0; i < stops.Length; i++) AddBall(mouth.Part("Ball", new(0, 4.6f * i, 0)).Lands(stops[i], 30, 0.6f), coat);
        return whole;
    }

    /// <summary>Adds the elephant's rides on the horizon, one after the other.</summary>
    public void Visit(SceneObject sky)
    {
        var (swing, wheel, tower, top) = (course.Phrase(4) + 0.8, course.Bar(21) - 0.3, course.Bar(23) - 0.3, course.Bar(26));
        Hop(Place(sky, course.Bar(15.2), swing), course.Bar(15.2), swing);
        Swing(Place(sky, swing, wheel), swing, wheel);
        Wheel(Place(sky, wheel, tower), wheel, tower);
        Tower(Place(sky, tower, top), tower, top);
        var (night, lit, last) = (course.Phrase(6) + 0.4, course.Bar(31), course.Bar(33));
        Boat(Place(sky, night, lit), night, lit);
        Ball(Place(sky, lit, last), lit, last);
        Finish(Place(sky, last, 0), last);
    }

    // Returns a place on the horizon whose ride rises at `from` and sinks at `to`, or stays if `to` is 0.
    private static SceneObject Place(SceneObject sky, double from, double to)
    {
        var place = sky.Part("Place", Daybreak.At(0, -14.5f) - new Vector3(0, 0, 6));
        if (to > 0) place.Leaves(to - 0.7, new(0, -50, 0), 0.7f);
        return place.Part("Rise", default).Comes(from - 0.3, new(0, -44, 0), 0.9f, Ease.OutBack);
    }

    // The elephant flies around a mast on two ropes. The mast leans towards him, until the ropes tear.
    private void Swing(SceneObject ride, double from, double to)
    {
        const float height = 30, away = 8.5f, lean = 13, step = 30;
        ride.Solid("Cylinder 20", new(0, 1, 0), new(11, 2, 11), paints.FarCloth);
        var mast = ride.Part("Leans", default).Sways(from, 180 / step * course.Beat, 4, new(0, 0, lean));
        mast.Solid("Cylinder 16", new(0, height / 2, 0), new(2.2f, height, 2.2f), paints.FarCanvas);
        var round = mast.Part("Round", new(0, height, 0)).Ticks(from, course.Beat, (int)((to - from) / course.Beat) + 2, new(0, step, 0), Ease.Linear);
        round.Canopy(10, 5, paints.FarCanvas, paints.FarCloth);
        round.Solid("Sphere 14", new(0, 5.4f, 0), new(2), paints.Far.Brass);
        var (top, seat) = (new Vector3(7, -1.2f, 0), new Vector3(away, -14, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var way = top - seat;
            round.Solid("Cube", (top + seat) / 2 + new Vector3(0, 0, 2.4f * side), new(0.3f, way.Length(), 0.3f), paints.Far.White,
                new(0, 0, MathF.Atan2(-way.X, way.Y) * Maths.Degrees));
        }

        var rider = ride.Part("Rider", new Vector3(0, height, 0) + seat);
        var hook = round.Part("Hook", seat);
        rider.Add<ParentChanger>(hang => (hang.OnStartTransformParent, hang.TrackParentPosition) = (hook.Transform, true));
        var sits = rider.Part("Torn off", default).Leaves(to - 1, new(50, 24, 0), 1).Part("Sits", new(0, -4, 0));
        sits.Transform.LocalScale = new(0.95f);
        sits.Take(Ride(paints.Far, from, to));
        sits.Solid("Cube", new(0, 0.2f, 0), new(10, 0.7f, 6), paints.FarCloth);
    }

    // The elephant runs in the big wheel, which at last rolls away with him.
    private void Wheel(SceneObject place, double from, double to)
    {
        const float radius = 17;
        var (step, time) = (course.Beat / 2, (float)(to - from));
        var ride = place.Part("Rolls away", default).Leaves(to - 0.9, new(-100, 0, 0), 1)
            .Part("Rolls", new(5, 0, 0)).Floats(from + 1, time - 2, 1, new(-10, 0, 0));
        ride.Take(Fair.GateWheel(from, course.Beat, (int)(time / course.Beat) + 2, radius, radius + 1, paints.FarCloth, paints.Far.White, paints.FarCanvas,
            paints.FarCloth, paints.FarCanvas, paints.FarCloth));
        var runs = ride.Part("Runs", new(-3, 3, 2)).Floats(from, step, 2 * (int)(time / step / 2), new(0, 1, 0), Ease.OutQuad);
        runs.Transform.LocalScale = new(1.1f);
        runs.Take(Run(from, to).Whole);
    }

    // The elephant runs on a big ball, which rolls to and fro below him.
    private void Ball(SceneObject ride, double from, double to)
    {
        const float radius = 7, way = 5;
        var rolls = ride.Part("Rolls", new(-way, -9.5f, 0)).Floats(from, 2 * course.Beat, 2 * (int)((to - from) / course.Beat / 4) + 2, new(2 * way, 0, 0));
        var ball = rolls.Part("Ball", new(0, radius - 1, 0)).Ticks(from, course.Beat, (int)((to - from) / course.Beat) + 2, new(0, 0, -50), Ease.Linear);
        ball.Solid("Sphere 28", default, new(2 * radius), paints.Far.Hat);
        foreach (var tilt in new[] { 0, 60, 120 })
            ball.Solid("Cylinder 32", default, new(2.02f * radius, 1.5f, 2.02f * radius), paints.Far.White, new(0, 0, tilt));
        var (whole, mouth) = Run(from, to);
        var runs = rolls.Part("Runs", new(-2, 2 * radius - 1.6f, 0));
        runs.Transform.LocalScale = new(0.9f);
        runs.Take(whole);
        AddBall(mouth.Part("Ball", default).Lands(course.Bar(32.75), 90, 0.8f), paints.Far);
    }

    // The elephant rises and falls along a tower. At last, he rises too fast and pushes the top off.
    private void Tower(SceneObject ride, double from, double to)
    {
        const float height = 36, way = 15;
        ride.Solid("Cylinder 24", new(0, 1, 0), new(16, 3, 12), paints.FarCloth);
        for (var i = 0; i < 9; i++)
            ride.Solid("Cylinder 16", new(0, (i + 0.5f) * height / 9, 0), new(5, height / 9, 5), i % 2 == 0 ? paints.FarCanvas : paints.FarCloth);
        ride.Part("Top", new(0, height + 1, 0)).Leaves(to - 1.2, new(14, 50, 0), 0.8f).Solid("Sphere 16", default, new(7), paints.Far.Brass);
        var lift = ride.Part("Shoots up", new(0, 3, -5)).Leaves(to - 1.5, new(0, 70, 0), 0.7f).Part("Lift", default)
            .Floats(from + 1, 2 * course.Beat, (int)((to - from) / course.Beat / 2) + 1, new(0, way, 0), Ease.InOutCubic);
        lift.Transform.LocalScale = new(1.1f);
        lift.Solid("Cylinder 24", new(0, -0.3f, 1), new(13, 1.6f, 10), paints.FarCloth);
        lift.Take(Ride(paints.Far, from, to));
    }

    // The elephant stands in a swinging boat.
    private void Boat(SceneObject ride, double from, double to)
    {
        const float height = 24;
        var boat = ParkRides.Ship(course.Beat, height, paints.FarCanvas, paints.FarCloth).Within(from, to + 1);
        var stands = boat.Child("Swing")!.Part("Stands", new(0, -0.82f * height, 0));
        stands.Take(Ride(paints.Far, from, to));
        ride.Part("Low", new(0, -10, 0)).Take(boat);
    }

    // The elephant stands on a drum and takes a deep breath. His last note blows the ball out of the tuba and the roofs of the tents into the sky.
    private void Finish(SceneObject ride, double from)
    {
        const float top = 6, size = 1.3f, breath = 2.4f;
        ride.Solid("Cylinder 32", new(0, top - 5.3f, 0), new(26, 10, 18), paints.FarCanvas);
        ride.Solid("Cylinder 32", new(0, top - 0.2f, 0), new(27, 1.2f, 19), paints.Far.Brass);
        var (end, full) = (course.Song.End, new Vector3(1.3f, 1.16f, 1.2f));
        var stands = ride.Part("Breathes in", new(0, top + 0.4f, 0)).Swells(end - breath, breath, 1, full, Ease.InCubic)
            .Part("Breathes out", default).Swells(end, 0.3f, 1, Vector3.One / full, Ease.OutBack).Scaled(size);
        var (whole, mouth) = Build(paints.Far, from, end + 1, apart: 2.8f);
        stands.Take(whole);
        AddBall(mouth.Part("Ball", default).Leaves(end, new(0, 60, 0), 1.2f, Ease.OutQuad), paints.Far);
        // In wide windows, further roofs are visible on both sides.
        foreach (var (i, (right, high)) in new[]
        {
            (-13f, 30f), (-16, 20), (-4, 35), (6, 32), (15, 27), (17, 15), (-32, 24), (-45, 34), (-58, 20), (30, 33), (43, 21), (57, 31),
        }.Index())
        {
            var (place, turn) = (new Vector3(right, high, 3), new Vector3(-14, 0, -0.8f * Math.Clamp(right, -30, 30)));
            var roof = ride.Part("Roof", place, turn).Comes(end + 0.1 + 0.06 * i, new(-0.3f * right, -high - 30, 0), 1.5f, Ease.OutCubic)
                .Part("Sways", default).Sways(end, 1.3f, 10, new(0, 0, 7));
            roof.Canopy(i < 6 ? 3.8f : 6, i < 6 ? 2.2f : 3.4f, paints.FarCanvas, i % 2 == 0 ? paints.FarCloth : paints.Far.Brass);
        }
    }

    // The elephant hops on a tent, and the doughnut from the path falls onto his tuba.
    private void Hop(SceneObject ride, double from, double to)
    {
        ride.Solid("Cylinder 32", new(0, -11.4f, 0), new(21, 30, 18), paints.FarCanvas);
        ride.Part("Roof", new(0, 3.6f, 0)).Beats(from, course.Beat, (int)((to - from) / course.Beat), new(1.12f, 0.5f, 1.12f))
            .Canopy(12, 4.5f, paints.FarCanvas, paints.FarCloth);
        var hops = ride.Part("Hops", new(0, 6, -1)).Floats(from, course.Beat / 2, 2 * (int)((to - from) / course.Beat), new(0, 3, 0), Ease.OutQuad);
        var (whole, mouth) = Build(paints.Far, from, to);
        hops.Take(whole);
        mouth.Part("Doughnut", new(0, -1.4f, 0)).Lands(course.Bar(16.75), 40, 0.7f).Solid("Torus 32", default, new(9, 6, 9), paints.Far.Ear);
    }

    // Adds a ball with a white stripe, which fits into the tuba.
    private static void AddBall(SceneObject ball, ParkElephant coat)
    {
        ball.Solid("Sphere 20", new(0, 0.6f, 0), new(5.2f), coat.Hat);
        ball.Solid("Cylinder 20", new(0, 0.6f, 0), new(5.3f, 0.9f, 5.3f), coat.White, new(0, 0, 50));
    }

    // Builds the elephant who runs with the beat between two times.
    private (SceneObject Whole, SceneObject Mouth) Run(double from, double to)
    {
        var step = course.Beat / 2;
        return paints.Far.Run(from, step, 2 * (int)((to - from) / step / 2), tune.Where(note => note.Time > from && note.Time < to), course.Beats(from, to));
    }

    // Builds the elephant who moves between two times. `apart` is the distance from each front leg to the middle.
    private (SceneObject Whole, SceneObject Mouth) Build(ParkElephant coat, double from, double to, bool sits = false, float apart = 2.6f) =>
        coat.Build(apart, tune.Where(note => note.Time > from && note.Time < to), course.Beats(from, to), sits);
}
