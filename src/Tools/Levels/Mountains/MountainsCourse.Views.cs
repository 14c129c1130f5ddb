using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The views of the camera, and the parts that the pictures ahead of the line share.
internal sealed partial class MountainsCourse
{
    // Height by which the horizon is raised where the camera is low.
    private const float Low = 9;

    private void LeadTheCamera()
    {
        course.Fly(
            new(0, new(0, 9.6f, -22), new(0, 9.4f, 8)),
            // The mountain of scarf.
            new(course.Bar(9.5), new(0, 9, -20), new(0, 6.5f, 8), 1),
            // The full cheeks.
            new(course.Bar(12.8), new(0, 9.6f, -22), new(0, 9.4f, 8), 0.8f),
            // The elk in the air.
            new(course.Bar(17.8), new(0, 8.6f, -23), new(0, 9.4f, 8), 0.8f),
            new(course.Bar(20.7), new(0, 11, -21), new(0, 8, 12), 1),
            // The sneeze.
            new(course.Bar(25), new(0, 16, -23), new(0, 7, 13), 1.7f),
            new(course.Bar(29.5), new(0, 14, -29), new(0, 13, 13), 1),
            new(course.Bar(32) + 0.2, new(-2, 13, -31), new(3, 7, 8), 2),
            // The moon.
            new(course.Bar(35.6), new(0, 11.5f, -30), new(2.6f, 8.4f, 8), 2.4f),
            new(course.Bar(38.4), new(0, 10, -28), new(0.6f, 8.8f, 8), 1.4f),
            new(course.Bar(42), new(0, 8.6f, -23), new(0, 7.6f, 8), 2.4f),
            new(skates + 0.8, new(-2, 10, -19), new(4, 4, 14), 3),
            // The view along the path, with the elk behind the finish in the middle.
            new(course.Bar(46), new(-3, 12, -22), new(3.2f, 8.5f, 12), 2.2f),
            new(course.Song.End - 0.9, new(0, 14, -36), new(0, 13, 16), 2.4f));
        course.Put(Moods.Fog(course.Bar(30.7), 84, 190, 2.6f), course.On(course.Bar(30.7)));
    }

    // Returns a parent that rises when the camera goes down, so that the horizon stays in view.
    private SceneObject KeepTheHorizon(SceneObject sky)
    {
        var land = sky.Part("Horizon", new(0, Low, 0));
        foreach (var (time, by) in new[] { (course.Bar(25), -Low), (course.Bar(35.6), Low), (course.Song.End, -Low) })
            land = land.Part("Horizon", default).Floats(time, 2.6f, 1, new(0, by, 0));
        return land;
    }

    // Returns a part on the ground in the middle of the view, `ahead` units ahead of the line. It is only visible between two times.
    private SceneObject GoAhead(double from, double to, float ahead)
    {
        var place = MoveWithTheLine(from, to, ahead / CourseWay.Ahead(1));
        place.Add<Landmark>();
        return place.Part("Leaves", default).Leaves(to, new(0, -60, 0), 0.02f).Part("Enters", default).Comes(from, default, 0.02f);
    }

    // Returns a part that moves over the ground, `ahead` seconds before the line. Scenery keeps away from it.
    private SceneObject MoveWithTheLine(double from, double to, float ahead)
    {
        // The part faces a point that is `view` units ahead of it.
        const float room = 13.4f, view = 9;
        foreach (var time in course.Beats(from - 1.6, to + 2, 0.25)) course.KeepFree(Ground(time), room, time);
        var picture = new SceneObject("Picture", course.Root);
        double[] times = [.. course.Beats(from - 2, to + ahead + 1, 0.5)];
        var way = CourseBuilder.Trace(picture.Part("Way", default), times, Ground);
        var faced = CourseBuilder.Trace(picture.Part("View", default), times, time => Ground(time) + new Vector3(0, 0, view));
        var place = picture.Part("Place", Ground(from));
        place.Add<BezierLookAtPath>(follow =>
        {
            follow.path = way;
            follow.playMode = true;
            follow.timeOffset = ahead;
            follow.lookAtPath = faced;
            follow.goToPathSpeed = 2000;
            follow.lookAtRotSpeed = 8;
        });
        return place;

        // Returns a place on the ground in the middle of the path's turns.
        Vector3 Ground(double time) =>
            course.On(Math.Max(time, 0)).Up(-Depth).Place with { X = course.Way.MeanX(time - 0.9 * ahead, 14, 0.1), Z = CourseWay.Ahead(time) };
    }

    // Puts lit huts into the antlers.
    private void HangHuts(SceneObject head)
    {
        foreach (var (place, width) in GreatElk.Perches) AddHut(head.Child("Antlers")!.Part("Hut", place), width);
    }

    // Adds a hut whose windows shine to the front and to the back.
    private SceneObject AddHut(SceneObject hut, float width)
    {
        hut.Board("-0.6,0 0.6,0 0.6,0.6 0,1.12 -0.6,0.6", default, width, width, 1.1f * width, paints.Wood);
        hut.Board("-0.88,0.44 0,1.14 0.88,0.44 0.88,0.68 0,1.42 -0.88,0.68", default, width, width, 1.4f * width, paints.Cap);
        Vector3[] roof = [new(-0.84f, 0.59f, -0.71f), new(0, 1.28f, -0.71f), new(0.84f, 0.59f, -0.71f)];
        Vector3[] wall = [new(-0.52f, 0.56f, -0.56f), new(-0.52f, 0.08f, -0.56f), new(0.52f, 0.08f, -0.56f), new(0.52f, 0.56f, -0.56f)];
        hut.Scaled(width).Sew([.. Sewing.Running(0.24f, roof), .. Sewing.Running(0.2f, wall)], 0.04f, paints.Yarn);
        foreach (var side in Pages.Sides)
            hut.Solid("Cube", new Vector3(0.27f * side, 0.36f, 0) * width, new Vector3(0.3f, 0.36f, 1.16f) * width, paints.Window);
        hut.Glow(new(0, 0.5f * width, -width), 2.6f * width, paints.Lamp, tilt: 0);
        return hut;
    }
}
