using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The cat from the lake swims along with the line. The path leads through the arches of its tail and over its back.</summary>
internal sealed class CrystalSwimmer(CourseBuilder course, CrystalPaints paints)
{
    // How high the back carries the path, in world units.
    private const float BackHeight = 5.5f;

    private readonly CatCoat coat = paints.Swimmer;

    /// <summary>Lifts the path over the back of the cat. Call this before the first search for a free position.</summary>
    public static void LiftThePath(CourseBuilder course)
    {
        var (from, to) = Ride(course);
        course.Raise(from, to, (from + 1.1, BackHeight), (to - 1.05, BackHeight), (to, 0));
    }

    public void Swim()
    {
        ShowHead();
        foreach (var passes in new[] { 47.4, 50, 54.9, 57.3 }) Arch(passes);
        ShowBack();
    }

    // Returns the times at which the line climbs onto the back and leaves it.
    private static (double From, double To) Ride(CourseBuilder course) => (course.Bar(19.1), course.Bar(20.2));

    // The head looks out of the water, at the same distance from the line, first on the left of the path and later on the right.
    private void ShowHead()
    {
        const float size = 15, away = 32, aside = 29, sunk = 0.02f;
        var (comes, crosses, goes) = (CrystalCourse.Shore(course) + 0.9, course.Phrase(7) + 0.4, course.Phrase(8) - 1.1);
        var companion = new SceneObject("Swimming cat", course.Root);
        companion.Add<LineCompanion>(static follower => follower.StayConst = true);
        var view = companion.Part("View", new(0, -0.5f - course.Depth, 0), new(0, CrystalCourse.LakeView.Y, 0));
        var swims = view.Part("Swims", new(-aside, 0, away)).Floats(crosses, 3.2f, 1, new(2 * aside, 0, 0))
            .Part("Dives", default).Leaves(goes, new(0, -2.4f * size, 0), 0.8f)
            .Part("Comes up", default).Comes(comes, new(0, -2 * size, 0), 1, Ease.OutCubic);
        swims.Part("Bobs", new(0, sunk * size, 0)).Floats(comes, 2 * course.Beat, 12, new(0, 0.05f * size, 0))
            .Take(new CrystalListener(course, paints, size, coat, comes).Head(hasSlept: false));
        swims.Part("Wave", new(0, 0.1f, 0)).Beats(comes, 2 * course.Beat, 12, new(0.86f, 1, 0.7f), Ease.OutSine)
            .Solid("Ripple 40", default, new(2.7f * size, 1, 0.4f * size), paints.Gleam);
    }

    // An arch of the tail rises ahead of the line and dives as soon as the head of the line is through.
    private void Arch(double passes)
    {
        const float thickness = 3.4f, half = 11.5f;
        var taps = course.Song.Taps.Where(tap => tap > passes - 3 && tap < passes).Select(static tap => new PlayedNote(tap, 60, 1));
        var arch = new Hoop(half, 2.5f, thickness).Build(passes - 2.6, passes + 0.15, 0.55f, taps, (link, number) =>
            link.Solid("Cylinder 18", default, new(thickness, 0.75f * thickness, thickness), number % 3 == 0 ? coat.Stripe : coat.Fur));
        var rings = arch.Part("Rings", new(0, 0.08f, 0)).Leaves(passes + 0.3, default, 0.3f).Part("Spread", default).Grows(passes - 2.4, 0.8f);
        foreach (var side in new[] { -1, 1 }) rings.Solid("Ripple 28", new(side * half, 0, 0), new(2 * thickness, 1, 2 * thickness), paints.Gleam);
        var spot = course.On(passes).Straight.Up(-course.Depth);
        course.Put(arch, spot with { Place = spot.Place with { X = course.Way.MeanX(passes, 8, 0.1) }, Yaw = CrystalCourse.LakeView.Y / 2 });
    }

    // The path climbs over the striped back, which comes up below the planks.
    private void ShowBack()
    {
        const float length = 14, width = 11;
        var (from, to) = Ride(course);
        var planks = course.LayPlanks(from, to, course.FloorAt(from).Material, motion: static (plank, comes, _) => plank.Rises(comes, new(0, -1.4f, 0)), lead: 2.4);
        var top = (from + to) / 2;
        var height = 2 * (course.Depth + BackHeight - planks[0].Transform.LocalScale.Y - 0.2f);
        var back = new SceneObject("Back of the cat");
        var body = back.Part("Dives", default).Leaves(to + 0.6, new(0, -height, 0), 0.9f).Part("Comes up", default).Rises(from - 3, new(0, -height, 0), 1.4f, Ease.OutBack);
        body.Solid("Sphere 32", default, new(length, height, width), coat.Fur);
        foreach (var stripe in new[] { -2, -1, 0, 1, 2 })
        {
            var place = 0.16f * stripe;
            var share = MathF.Sqrt(1 - 4 * place * place) * 1.012f;
            body.Solid("Sphere 24", new(place * length, 0, 0), new(1.3f, share * height, share * width), coat.Stripe);
        }

        body.Solid("Ripple 40", new(0, 0.1f, 0), new(1.16f * length, 1, 1.2f * width), paints.Gleam);
        var spot = course.On(top).Straight.Up(-course.Depth);
        course.Put(back, spot with { Yaw = 30 });
    }
}
