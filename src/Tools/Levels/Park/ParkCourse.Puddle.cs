/*
 * Draws the pages on which the pig hangs, wakes, spins and flies above the mud, with scenes that
 * start from bar 13 to bar 27. A page method puts the backdrop straight on the page, and the pig
 * in the part that `Scene` returns for a starting bar. These bars are plain numbers that rise from
 * method to method, and motions repeat them, so change both together. `AddBent` prepares the two
 * pages with a leaning pole, and its callers add only the pig.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pig above the puddle.
internal sealed partial class ParkCourse
{
    private void SleepAboveTheMud(SceneObject page)
    {
        mud.Add(page, Surface);
        fair.AddFlowers(page, Surface);
        fair.AddMoon(page.Part("Moon", new(-4.1f, 8.4f, 0)));
        mud.AddMoonlight(page.Part("Moonlight", new(-3.3f, -5.8f, 0)), 2);
        // Bar 14.5 stands here and again as the start of the second scene, where the close view of
        // the head takes over.
        var first = Scene(page, 13, 14.5f);
        pole.Add(first, 2, true, new(-0.4f, Surface - 1), new(-0.4f, 4), new(-0.4f, 9));
        pig.AddSide(first.Sized(0.72f, new(-0.4f, 4.9f, -0.4f), -22), PigLegs.Limp, PigLook.Closed, default, -44, 70);
        var second = Scene(page, 14.5f);
        pig.AddHead(second.Sized(1.5f, new(0, 7.2f, -0.4f), -68), PigLook.Closed, default, 60);
        mud.AddBubble(second.Part("Bubble", new(3, -0.7f, -2)), 2, 1.9f);
    }

    private void WakeUp(SceneObject page)
    {
        mud.Add(page, Surface);
        fair.AddFlowers(page, Surface);
        var scene = Scene(page, 16.5f);
        pig.AddFace(scene.Sized(0.94f, new(0, 4, -0.4f)), PigLook.Wide, new(0, -0.4f), -10);
        // The splash starts to grow at the bar at which the scene starts. The first number of each
        // pair is an angle that rises from 2 to 335, the second a distance, longest near 0 and 180
        // and shortest at 270.
        mud.AddSplash(scene.Part("Splash", new(0, 3.4f, 0)).Grows(course.Bar(16.5), 0.3f), 2, (2, 9.6f), (25, 7.4f), (48, 8.4f), (70, 6.8f), (92, 7),
            (114, 6.8f), (136, 8.2f), (158, 7.2f), (180, 9.8f), (205, 7), (230, 6), (270, 5), (310, 6), (335, 7.2f));
    }

    private void KissTheReflection(SceneObject page)
    {
        const float water = 3.3f, away = 4.6f, size = 0.86f;
        mud.Add(page, water);
        fair.AddFlowers(page, water - 0.2f, 0.68f);
        foreach (var (side, paint) in new[] { (1, paints.Flower), (-1, paints.MudLight) })
        {
            // Each y is multiplied by `side`, which mirrors the lower heart at the waterline. The
            // tips lie at 5.2 - 1.2 = 4 and 1.4 + 1.2 = 2.6, both 0.7 from the water at 3.3.
            var heart = page.Part("Heart", new(-3.2f, water + 1.9f * side, 0));
            heart.DrawCurved(3, paint, Ink.Shape([.. Soft(new(0, -1.2f * side), new(0.9f, -0.3f * side), new(1.1f, 0.5f * side), new(0.55f, 0.95f * side),
                new(0, 0.5f * side)),
                .. Soft(new(0, 0.5f * side), new(-0.55f, 0.95f * side), new(-1.1f, 0.5f * side), new(-0.9f, -0.3f * side), new(0, -1.2f * side))]));
        }

        var scene = Scene(page, 17);
        // A mirror image at the waterline turns -80 degrees into 80. The negative size flips left
        // and right instead of up and down, which takes another half turn: 80 + 180 = 260. The
        // shifts of 0.12 and -0.12 share their bars, so the two heads move in step.
        reflection.AddHead(Moved(scene, 0.12f, 17.5f, 18, 18.5f).Sized(-size, new(0.9f, water - away, -0.4f), 260), PigLook.Closed, default, 40);
        pig.AddHead(Moved(scene, -0.12f, 17.5f, 18, 18.5f).Sized(size, new(0.9f, water + away, -1.6f), -80), PigLook.Closed, default, 40);
    }

    private void SpinAroundThePole(SceneObject page)
    {
        page.Draw(0, paints.Mud, Box(-22, 22, -12, 12));
        var whirl = page.Part("Whirl", new(0, 4, 0));
        // A stroke spans 38 of every 60 degrees. Each ring starts 25 degrees after the one inside
        // it, so the strokes form spirals. The outermost starts at 75 and has five strokes, the
        // others six.
        foreach (var (ring, away) in new[] { 6.2f, 9, 12.2f, 15.6f }.Index())
            for (var angle = 25 * ring; angle < 360; angle += 60)
                whirl.Dab(1, paints.MudLight, 0.9f, Commas.At(angle, away), Commas.At(angle - 12, away + 0.3f), Commas.At(angle - 26, away + 0.2f),
                    Commas.At(angle - 38, away - 0.4f));

        // The shadow of the pig lies in the mud, at the distance `fall` from the pig.
        var (fall, body) = (new Vector3(0.9f, -1.1f, 0), new Vector3(-0.4f, 5.1f, 0));
        var scene = Scene(page, 19);
        shadow.AddTop(Spun(scene, body + fall));
        var top = Spun(Before(scene), body);
        pig.AddTop(top);
        // The oval is centred on the point round which the pig turns, so it seems to stand still,
        // while the gleam beside the centre goes round.
        top.Draw(14, paints.Gold, Oval(0, 0, 1.9f, 1.9f));
        top.Dab(15, paints.Gleam, 0.4f, new(-0.55f, -0.2f), new(-0.4f, 0.5f), new(0.4f, 0.65f));

        // Pig and shadow share this size and these eight steps of -30 degrees. Only their places
        // differ, so the shadow keeps its distance during the spin.
        SceneObject Spun(SceneObject part, Vector3 place) =>
            part.Sized(0.76f, place, 130).Ticks(course.Bar(19), (float)course.Beat, 8, new(0, 0, -30));
    }

    private void LeanToTheRight(SceneObject page) =>
        pig.AddFront(AddBent(page, 21, 1, 24, new(0.4f, 4.8f), 0.78f), PigLegs.Spread, new(0, 0.8f), PigLook.Longing, new(0.7f, -0.6f));

    private void LeanToTheLeft(SceneObject page) =>
        pig.AddSide(AddBent(page, 22.5f, -1, 55, new(0, 5), 0.84f), PigLegs.Hanging, PigLook.Longing, new(0.9f, 0.2f), -34, 50);

    // The pig leans towards the viewer, so that its snout is very near.
    private void LeanToTheMud(SceneObject page)
    {
        mud.Add(page, Surface, Calm);
        fair.AddFlowers(page, Surface);
        var scene = Scene(page, 24);
        pole.Add(scene, 2, false, new(-4.9f, Surface - 1), new(-4.9f, 4), new(-3.6f, 8), new(0, 9.6f));
        mud.AddFoot(scene.Part("Foot", new(-4.9f, Surface - 1, 0)), 5);
        var near = Moved(scene, -0.15f, 24.5f).Sized(0.85f, new(0.2f, 6.7f, -0.4f));
        pig.AddFront(near, PigLegs.Spread, new(0, -1.6f), PigLook.Longing, new(0, -1));
        // The snout is a part of `near` and so follows the pig's motion and size. Its height on
        // the page is about 6.7 - 0.85 * 5.3 = 2.2.
        pig.AddNearSnout(near.Part("Snout", new(0, -5.3f, 0)));
    }

    // Draws the pole, which leans to one side by an angle in degrees. Returns the place of the pig on it.
    private SceneObject AddBent(SceneObject page, float from, int side, float lean, Vector2 place, float size)
    {
        mud.Add(page, Surface, Calm);
        fair.AddFlowers(page, Surface);
        var way = new Vector2(MathF.Sin(lean * Maths.Radians), MathF.Cos(lean * Maths.Radians));
        // A `side` of -1 mirrors pole, foot and pig together, so callers give `place` and `lean`
        // as if for the right.
        var scene = Scene(page, from).Sized(side);
        // The last two points lie on a line through `place`, so the pig sits on the pole at any
        // lean. For 24 degrees at (0.4, 4.8) they are about (-0.6, 2.6) and (1.9, 8.3).
        pole.Add(scene, 2, true, new(-4.2f, Surface - 1), new(-4, 1), place - 2.4f * way, place + 3.8f * way);
        mud.AddFoot(scene.Part("Foot", new(-4.2f, Surface - 1, 0)), 5);
        return scene.Sized(size, new(place, -0.4f), -lean);
    }

    // Only the ears reach the mud.
    private void HangFromThePole(SceneObject page)
    {
        mud.Add(page, -0.3f, Calm);
        fair.AddFlowers(page, -0.4f);
        var scene = Scene(page, 25);
        pole.Add(scene, 2, false, new(-5, Surface - 1), new(-5, 4), new(-2.4f, 8.6f), new(3, 9.4f));
        // The half turn puts the pig upside down, so a look of (0, 1) points down to the mud.
        pig.AddFront(Moved(scene, -0.15f, 25.5f, 26, 26.5f).Sized(1.08f, new(0, 7.9f, -0.4f), 180), PigLegs.Dangling, new(0, 3.5f), PigLook.Wide, new(0, 1),
            10);
        foreach (var side in Pages.Sides)
        {
            var ear = Before(scene).Part("Ear", new(2.7f * side, -0.7f, 0));
            mud.AddHollow(ear, 0, 1.2f);
            mud.AddRings(ear, 1, 1.3f, 2.2f);
        }
    }

    private void FlyThroughTheAir(SceneObject page)
    {
        // Mud, carousel and flowers share the height -7.4, so change all three together.
        mud.Add(page, -7.4f);
        fair.AddCarousel(page.Sized(0.24f, new(-3.3f, -7.4f, 0)));
        fair.AddFlowers(page, -7.4f, 0.5f);
        fair.AddMoon(page.Sized(1.3f, new(4.2f, -2.8f, 0)));
        foreach (var (x, y, radius) in new[] { (-8.4f, 5.2f, 1.6f), (-13.6f, 1.4f, 2.2f), (9.2f, 2.6f, 2.2f), (14.6f, 6.4f, 1.6f), (-4.4f, -2.2f, 0.7f) })
            page.Part("Star", new(x, y, 0)).DrawAll(1, paints.Scroll, Commas.Petals(8, radius, 0.48f * radius));
        var scene = Scene(page, 27).Sized(0.72f, new(-0.7f, 4.4f, -0.4f), 28);
        pole.AddLoose(scene, isMuddy: true);
        pig.AddSide(scene.Part("Pig", new(0, 0, -0.2f)), PigLegs.Flying, PigLook.Wide, new(0.6f, -0.6f), 10, 70);
    }
}
