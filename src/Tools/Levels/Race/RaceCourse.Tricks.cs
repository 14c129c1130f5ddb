using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages on which the car cheats. The snail only creeps on.
internal sealed partial class RaceCourse
{
    // The car eats the road in front of the snail. She crosses the hole on her own trail, and the car falls into it.
    private void EatTheRoad(SceneObject page)
    {
        const float ground = 3.8f;
        var crosses = course.Bar(19);
        page.Draw(0, paints.Yellow, Strip(-14, 14));
        var eats = page.Shown(0, crosses);
        eats.Draw(1, paints.White, BittenRoad(new(2.6f, ground), 4.4f));
        Snail(paints.Yellow).AddSide(eats.Part("Snail", new(-3.5f, ground, 0)).Sized(0.56f));
        var bites = eats.Part("Car", new(4.2f, ground + 0.9f, -0.2f), new(0, 0, 32)).Sways(course.Bar(17), course.Beat / 2, 16, new(0, 0, 8));
        Car(paints.Yellow).AddSide(bites.Sized(-0.8f).Part("Car", new(-RacingCar.Joint, 0)), isMirrored: true, open: 44);
        var hole = page.Shown(crosses);
        foreach (var side in Pages.Sides) hole.Draw(1, paints.White, Cliff(side, ground));
        // The trail.
        hole.Draw(1, paints.White, Box(-6, 6, ground - 0.5f, ground));
        Car(paints.Yellow).AddSide(hole.Part("Car", new(0, -0.4f, 0), new(0, 0, 14)).Sized(0.44f), open: 40);
        Snail(paints.Yellow).AddSide(hole.Part("Snail", new(-1, ground, 0)).Floats(crosses, 2 * Bar, 1, new(2, 0, 0), Ease.Linear).Sized(0.86f));
    }

    // Returns the outline of a road with a hole. Its edge shows the marks of teeth.
    private static string BittenRoad(Vector2 middle, float radius)
    {
        const int teeth = 7, steps = 12;
        return Ink.Shape([new Vector2(-40, -14), new Vector2(-40, middle.Y), .. Enumerable.Range(0, teeth * steps + 1).Select(i =>
        {
            var deeper = 1 + 0.13f * MathF.Sin(MathF.PI * (i % steps) / steps);
            return middle + Around(180 + 180f * i / teeth / steps, radius * deeper).AsVector2();
        }), new Vector2(40, middle.Y), new Vector2(40, -14)]);
    }

    // Returns the outline of one side of a deep hole. Its edge shows the marks of teeth.
    private static string Cliff(int side, float top)
    {
        const float tooth = 1.8f, deep = -14;
        const int steps = 12;
        return Ink.Shape([new Vector2(40 * side, deep), new Vector2(40 * side, top), .. Enumerable.Range(0, (int)((top - deep) / tooth) * steps + 1)
            .Select(i => new Vector2(side * (4.3f + 0.5f * MathF.Sin(MathF.PI * (i % steps) / steps)), top - tooth * i / steps))]);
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
    }

    // The road winds up a mountain. Two eyes look at the car from behind the ground, and then the mountain rises: it is the snail's shell.
    private void WakeTheMountain(SceneObject page)
    {
        const float radius = 4.2f;
        var (climbs, wakes) = (course.Bar(29), course.Bar(31));
        page.Draw(0, paints.White, Strip(0, 14));
        AddTrack(page, -6, 0);
        // The ground hides the lower part of the mountain.
        page.Draw(9, paints.Paper, Strip(-14, 0));
        var snail = page.Part("Snail", new(-1, -1.1f, 0)).Steps(new(0, 1.6f, 0), wakes);
        new Snail(paints, paints.White) { RightEye = new(4.6f, 6.6f) }.AddBody(
            snail.Part("Neck", new(0, -0.8f, 0)).Rises(wakes, new(0, -4.5f, 0), 0.3f).Sized(1.3f));
        var mountain = snail.Part("Mountain", new(-0.6f, 2.9f, 0));
        mountain.Draw(3, paints.Black, Disc(default, radius));
        mountain.Draw(4, paints.White, Ink.Stroke(Spiral(new(-200, 635), new(0.3f, 3.9f), new(0.5f))));
        Car(paints.White).AddSide(mountain.Part("Climbs", default, new(0, 0, 4)).Ticks(climbs, 4 * Bar, 1, new(0, 0, -26), Ease.Linear)
            .Part("Car", new(0, radius - 0.25f, -0.5f)).Sized(0.26f));
    }
}
