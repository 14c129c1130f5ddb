using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages on which the car cheats. The snail only creeps on.
internal sealed partial class RaceCourse
{
    // The car eats the road away under the snail, and then it lies in the hole.
    private void EatTheRoad(SceneObject page)
    {
        const float ground = 3.8f, floor = -0.4f, size = 0.64f, bite = 0.7f;
        var crosses = course.Bar(19);
        page.Draw(0, paints.Yellow, Strip(-14, 14));
        page.Draw(1, paints.White, Strip(-14, floor));
        CrossTheHole(page.Shown(crosses), (floor, ground), crosses);
        var eats = page.Shown(0, crosses);
        Snail(paints.Yellow).AddSide(eats.Part("Snail", new(-2.9f, ground, 0)).Sized(0.5f));
        // With each bite, the edge of the road and the car come closer to the snail.
        var bites = eats.Part("Bites", new(3 * bite, 0, 0)).Steps(new(-bite, 0, 0), course.Bar(17.5), course.Bar(18), course.Bar(18.5));
        Vector2[] road =
            [new(-40, floor - 1), new(-40, ground), new(-0.6f, ground), .. Bitten(new(-0.9f, ground - 0.5f), new(-3, floor), 3), new(-3, floor - 1)];
        bites.Draw(1, paints.White, Ink.Shape(road));
        Car(paints.Yellow).AddSide(bites.Part("Car", new(3.1f, floor, -0.2f), new(0, 0, -10)).Sized(-size), isMirrored: true, open: 34, bend: CarBends.Crush)
            .Sways(course.Bar(17), course.Beat / 2, 16, new(0, 0, 8));
        AddCrumbs(bites, (0.9f, 4.3f, 0.8f), (2.4f, 4.9f, 1), (1.2f, 6.1f, 0.7f), (4.2f, 4.2f, 0.6f), (3.6f, 6.6f, 0.8f));
    }

    // The snail creeps across the hole on her own trail.
    private void CrossTheHole(SceneObject hole, (float Floor, float Ground) heights, double crosses)
    {
        const float edge = 4.7f;
        var (floor, ground) = heights;
        Vector2[] cliff = [new(-40, floor - 1), new(-40, ground), .. Bitten(new(-edge, ground), new(-edge, floor), 3), new(-edge, floor - 1)];
        foreach (var side in Pages.Sides) hole.Draw(1, paints.White, Ink.Shape(cliff.Select(corner => corner with { X = side * corner.X })));
        AddTrack(hole, -6.6f, ground);
        // The trail.
        hole.Draw(1, paints.White, Box(-6, 6, ground - 0.5f, ground));
        Car(paints.Yellow).AddSide(hole.Part("Car", new(0, 2, 0), new(0, 0, 170)).Sways(crosses, course.Beat, 16, new(0, 0, 4)).Sized(-0.46f),
            isMirrored: true, open: 36);
        Snail(paints.Yellow).AddSide(hole.Part("Snail", new(-1, ground, 0)).Floats(crosses, 2 * Bar, 1, new(2, 0, 0), Ease.Linear).Sized(0.86f));
    }

    // Returns the corners of an edge with round bites. The road is on the right of the way along the edge.
    private static IEnumerable<Vector2> Bitten(Vector2 from, Vector2 to, int bites)
    {
        const int corners = 10;
        var bite = (to - from) / bites;
        Vector2 into = new(bite.Y / 2, -bite.X / 2);
        for (var i = 0; i <= bites * corners; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (i % corners) / corners);
            yield return from + bite * (i / corners + (1 - cos) / 2) + sin * into;
        }
    }

    // Adds pieces of the road that fly around the mouth of the car.
    private void AddCrumbs(SceneObject part, params (float X, float Y, float Size)[] crumbs)
    {
        foreach (var (i, (x, y, size)) in crumbs.Index())
            part.Part("Crumb", new(x, y, 0)).Ticks(course.Bar(17), course.Beat, 8, new(0, 0, i % 2 == 0 ? 70 : -50))
                .Sized(size).Draw(1, paints.White, new(-1, -0.4f), new(-0.3f, -0.1f), new(0.1f, -0.7f), new(0.9f, -0.3f), new(0.2f, 0.8f));
    }

    // The car opens its mouth wider and wider, until the snail on the path is between its teeth. Then it snaps.
    private void OpenTheJaws(SceneObject page)
    {
        var (opens, snaps) = (course.Bar(22), course.Bar(24.5));
        var jaw = HollowCar(paints.Paper).AddSide(Head(page.Shown(0, snaps)), open: 34);
        jaw.Ticks(opens, 0.25f, 2, new(0, 0, -14));
        Car().AddSide(Head(page.Shown(snaps)), open: Shut);

        SceneObject Head(SceneObject part) => part.Part("Head", new(-5, -1.6f, 0), new(0, 0, 12)).Ticks(opens, 0.25f, 2, new(0, 0, 6)).Sized(2.3f)
            .Part("Car", new(-RacingCar.Joint, 0));
    }

    // The shell gets stuck in the mouth of the car. Then the snail looks out of the cockpit and drives, and the car has her number.
    private void BiteTheShell(SceneObject page)
    {
        const float ground = 0.2f;
        var drives = course.Bar(27);
        var stuck = page.Shown(0, drives).Part("Car", new(0, 1.9f, 0)).Sways(course.Bar(25), course.Beat / 2, 16, new(0, 0, 3)).Sized(0.92f);
        Car().AddWheels(stuck);
        Snail().AddShell(Car().AddFullFace(stuck).Sized(2.45f), 0);
        var ride = page.Shown(drives);
        ride.Draw(0, paints.Yellow, Strip(ground, 14));
        AddTrack(ride, -7, ground);
        var car = ride.Part("Car", new(-0.7f, ground, -0.3f)).Sways(drives, course.Beat, 16, new(0, 0, 3)).Sized(0.7f);
        new RacingCar(paints, paints.Yellow, 2) { Beat = course.Beat }.AddSide(car);
        Snail(paints.Yellow).AddNeck(car.Part("Driver", new(-7.4f, 1.4f, 0.2f)).Rises(drives, new(0, -6, 0), 0.3f).Sized(1.6f));
        // Only a wide window shows the number that the car has lost. It rolls away.
        var lost = ride.Part("Number", new(11.4f, ground + 2.9f, 0), new(0, 0, 30)).Ticks(drives, course.Beat, 8, new(0, 0, -8));
        lost.Draw(1, paints.Black, Disc(default, 2.9f));
        Car().AddDisc(lost, 2, 2.4f);
    }

    // The car races round and round a hill, seen from above, and its tyres print a spiral. From the side, the hill is the shell of the snail.
    private void WakeTheHill(SceneObject page)
    {
        const float radius = 4.2f;
        const int turns = 8;
        var (climbs, wakes) = (course.Bar(29), course.Bar(31));
        var middle = page.Shown(0, wakes).Part("Middle", new(0, 4.5f, 0));
        var hill = middle.Sized(1.27f);
        AddHill(hill);
        var races = hill.Part("Races", default, new(0, 0, 40)).Ticks(climbs, 2 * Bar / turns, turns, new(0, 0, -100), Ease.Linear);
        AddSpiral(races);
        Car(paints.White).AddTop(races.Part("Car", new(0, 2.95f, -0.3f), new(0, 0, -90)).Sized(0.27f));
        // Only a wide window shows the outer rounds.
        foreach (var away in new[] { 7.6f, 10.2f, 12.8f })
            foreach (var from in new[] { -35, 145 }) AddPrint(middle, Spiral(new(from, from + 70), new(away), new(1.1f)));

        var side = page.Shown(wakes);
        side.Draw(0, paints.White, Strip(0, 14));
        AddTrack(side, -6, 0);
        // The ground hides the lower part of the shell.
        side.Part("Ground", new(0, 0, -1.2f)).Draw(0, paints.Paper, Strip(-14, 0));
        var snail = side.Part("Snail", new(-1, 0.2f, 0));
        new Snail(paints, paints.White) { RightEye = new(4.6f, 6.6f) }.AddBody(
            snail.Part("Neck", new(0, -0.8f, 0)).Rises(wakes, new(0, -4.5f, 0), 0.3f).Sized(1.3f));
        var shell = snail.Part("Shell", new(-0.6f, 2.9f, 0));
        AddHill(shell);
        AddSpiral(shell);
        Car(paints.White).AddSide(shell.Part("Car", new(0.3f, radius - 0.45f, -0.5f)).Sways(wakes, course.Beat, 8, new(0, 0, 6)).Sized(0.33f));

        void AddHill(SceneObject part)
        {
            part.Draw(3, paints.Black, Disc(default, radius));
            new RacingCar(paints, paints.White, 2).AddDisc(part, 5, 1.45f);
        }

        void AddSpiral(SceneObject part) =>
            part.Draw(4, paints.White, Tread.Arrows(Spiral(new(585, 100), new(2, 3.65f), new(0.66f)), 0.52f, 0.66f));
    }
}
