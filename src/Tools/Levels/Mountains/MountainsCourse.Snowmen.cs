using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Snowmen: some rise beside the path, one is on skis.
internal sealed partial class MountainsCourse
{
    // Distance from a skier to the point ahead at which the skis point, in world units.
    private const float Look = 9;

    // A snowball rolls ahead of the line, grows, and becomes the foot of a giant snowman.
    private void RollSnowball()
    {
        const float size = 8.8f, ahead = 20, room = 7;
        var from = course.Bar(5);
        var stands = course.Bar(6.5);
        var passes = stands + 3.2;
        var edge = course.Beats(from, passes + 0.6, 0.1).Max(time => course.On(time).Place.X);
        var place = course.On(passes).Up(-Depth).Place with { X = edge + room };
        var way = place.Z - course.On(from).Place.Z - ahead;
        // Keep the way of the ball free of scenery, and also the ground in front of it, so that nothing hides the ball.
        for (var z = -way - 16; z < 6; z += 3) course.KeepFree(place + new Vector3(0, 0, z), 0.6f * size, passes);
        course.Root.Part("Place of the snowball", place).Take(GreatSnowball.Build(from, stands, course.Beat, way, size, paints));
    }

    // Hopping snowmen stand in a row on the left, each larger than the one before.
    private void LineUpSnowmen()
    {
        const float away = 4.2f;
        var from = course.Bar(7);
        var to = Gorge.From - 0.6;
        var edge = course.Beats(from - 1, to + 1, 0.1).Min(time => course.On(time).Place.X);
        foreach (var (i, time) in course.Beats(from, to, every: 2).Index())
        {
            var size = 1.5f + 0.25f * i;
            var place = course.On(time).Up(-Depth).Place with { X = edge - away };
            course.KeepFree(place, size, time);
            var snowman = Winter.Snowman(i, size, paints.Cap, paints.Dark, paints.Red);
            snowman.Solid("Cylinder 10", new Vector3(0, 1.09f, 0) * size, new Vector3(0.5f, 0.13f, 0.5f) * size, i % 2 == 0 ? paints.Red : paints.Blue);
            var spot = course.Root.Part("Place of a snowman", place).Casts(0.8f * size, 1.2f * size, paints.Deep);
            spot.Part("Hop", default).Floats(i % 2 * course.Beat, course.Beat / 2, -1, new(0, 0.3f * size, 0), Ease.OutQuad).Take(snowman)
                .Within(time - 5, time + 3);
        }
    }

    // A colossal snowman rises from the snow beside the path and lifts its hat. The line passes the snowman at `time`.
    private void RaiseTheSnowman(double time, float aside, float size, float yaw, Material scarf, Material hatFelt)
    {
        // A snowman on the right slides farther to the right before the camera reaches it.
        const float away = 30;
        var bar = course.Song.BarLength;
        var place = course.OnGround(time, aside < 0, MathF.Abs(aside)).Straight.Place;
        for (var x = 0f; x <= (aside > 0 ? away : 0); x += 5) course.KeepFree(place + new Vector3(x, 0, 0), 0.5f * size, time);
        var spot = course.Root.Part("Place of the snowman", place);
        if (aside > 0) spot = spot.Part("Away", default).Floats(time - 1.2 * bar, 2, 1, new(away, 0, 0), Ease.InOutSine);
        spot.Part("Rise", default, new(0, yaw, 0)).Rises(time - 3 * bar, new(0, -2 * size, 0), 0.9f, Ease.OutCubic)
            .Take(GreetingSnowman(time - 2.5 * bar, size, scarf, hatFelt).Within(time - 3 * bar, time + 3));
    }

    private SceneObject GreetingSnowman(double greets, float size, Material scarf, Material hatFelt)
    {
        var snowman = new SceneObject("Great snowman");
        foreach (var (height, width) in new[] { (0.3f, 0.84f), (0.86f, 0.62f) })
            snowman.Solid("Sphere 16", new(0, height * size, 0), new(width * size), paints.Cap);
        foreach (var (height, front) in new[] { (0.94f, 0.3f), (0.8f, 0.31f), (0.42f, 0.41f) })
            snowman.Solid("Sphere 8", new Vector3(0, height, -front) * size, new(0.07f * size), paints.Dark);
        snowman.Board("-0.07,0 0.07,0 0.1,-0.42 0.05,-0.38 0,-0.44 -0.05,-0.38 -0.1,-0.42", new Vector3(0.13f, 1.1f, -0.3f) * size,
            size, size, 0.04f * size, scarf);
        snowman.AddArm(new(-0.27f, 0.94f, 0), -1, size, 0, course.Beat * 2, -1, paints.Wood);
        snowman.Part("Head", new(0, 1.05f * size, 0)).Take(GreatSnowman.Head(size, scarf, paints));
        // The hat and the arm that lifts it move together.
        var lifts = snowman.Part("Lifts", new(0, 1.5f * size, 0)).Floats(greets, 2 * course.Beat, 4, new Vector3(0.03f, 0.24f, 0) * size);
        lifts.Take(GreatSnowman.Hat(size, hatFelt, scarf));
        lifts.Board("0.17,-0.7 0.22,-0.76 0.5,-0.38 0.38,-0.04 0.44,0.06 0.34,0.02 0.3,0.1 0.27,-0.02 0.33,-0.04 0.43,-0.36",
            default, size, size, 0.04f * size, paints.Wood);
        return snowman;
    }

    // A snowman on skis rides down the slope beside the sledge. He looks back at the player, leaps over the crevasse, too, and then turns off.
    private void RaceTheSnowman()
    {
        const float size = 3, aside = 9;
        const double ahead = 0.75;
        var from = slides - 1.8;
        var to = course.Bar(24.7);
        // The skis lie along the slope, also during the leap.
        SkiAlong(from, to, size, ahead, Lane, time => course.On(time + Look / CourseWay.Ahead(1)).Place.Y - course.On(time).Place.Y)
            .Part("Turns off", default).Leaves(to, new(34, 0, 6), 1.6f).Part("Joins", default).Comes(from, new(26, 0, -8), 1.4f, Ease.OutCubic)
            // In the air, the snowman keeps away from the sledge.
            .Part("Keeps away", default).Floats(Leaps - 0.6, 1.2f, 2, new(3, 0, 0))
            .Part("Carves", default).Sways(slides, 2 * course.Beat, 10, new(0, 0, 13))
            .Take(SkiingSnowman(size).Within(from, to + 2)).Part("Shadow", default).Grows(ComesDown, 0.2f).Casts(0.8f * size, 1.2f * size, paints.Deep);

        // The snowman is on the snow before the sledge is.
        Vector3 Lane(double time) => (time < slides + 0.6 ? course.On(time).Up(0.06f - Depth).Place : OnSnow(time)) with
        {
            X = course.Way.MeanX(time, 4, 0.2) + aside + MathF.Sin((float)(time / course.Beat) * MathF.PI / 2),
        };
    }

    // The snowman skis through the village, too, in the open snow to the left of the path.
    private void SkiThroughTheVillage()
    {
        const float size = 2.8f, aside = 9;
        const double behind = 0.3;
        var from = course.Bar(33);
        var to = course.Bar(36.1);
        SkiAlong(from, to, size, -behind, Lane, static _ => 0)
            .Part("Turns off", default).Leaves(to, new(-24, 0, -6), 1.2f).Part("Out of the snow", default).Grows(from)
            .Casts(0.8f * size, 1.2f * size, paints.Deep)
            .Part("Carves", default).Sways(from, 2 * course.Beat, 16, new(0, 0, 11)).Take(SkiingSnowman(size).Within(from, to + 1));

        Vector3 Lane(double time) => course.On(time).Up(-Depth).Place with { X = course.Way.MeanX(time, 5, 0.2) - aside };
    }

    // Returns a part that moves along a lane beside the line, `ahead` seconds before the line. `fall` is the difference in height between the
    // lane at a time and the lane `Look` units farther on.
    private SceneObject SkiAlong(double from, double to, float size, double ahead, Func<double, Vector3> lane, Func<double, float> fall)
    {
        foreach (var time in course.Beats(from - 1.6, to + 2, 0.25)) course.KeepFree(lane(time), 0.67f * size, time);
        return RunAlong("Skiing snowman", from, to, ahead, lane, 0.5 * course.Beat, time => lane(time) + new Vector3(0, fall(time), Look));
    }

    private SceneObject SkiingSnowman(float size)
    {
        var body = Winter.Snowman(3, size, paints.Cap, paints.Dark, paints.Red);
        body.Solid("Cylinder 12", new(0, 1.08f * size, 0), new Vector3(0.5f, 0.13f, 0.5f) * size, paints.Red);
        body.Part("Scarf", new Vector3(0.1f, 1.08f, 0.2f) * size).Sways(0, 0.5f * course.Beat, -1, new(0, 14, 0))
            .Solid("Cube", new Vector3(0, 0, 0.4f) * size, new Vector3(0.05f, 0.15f, 0.8f) * size, paints.Red);
        foreach (var side in new[] { -0.24f, 0.24f })
            body.Solid("Cube", new Vector3(side, 0.02f, 0.1f) * size, new Vector3(0.16f, 0.04f, 2.3f) * size, paints.Blue);
        return body;
    }
}
