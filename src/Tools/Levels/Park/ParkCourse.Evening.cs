/*
 * Fills the pages of the elephant and the mouse from bar 17 on: trampoline, flight, carousel and
 * striker. Each ride is first shown as it should be and then, from the bar at which that scene
 * ends, as it goes wrong for the elephant. The ride itself is drawn again in the later scenes with
 * a new place, size or tilt, and so turns into something that he wears or that hits him. AddPouch
 * adds the front of the mat for the deep scene, where the elephant must be seen inside it.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The rides of the afternoon.
internal sealed partial class ParkCourse
{
    // The mat of the trampoline becomes longer than the page below the elephant.
    private void SinkIntoTheTrampoline(SceneObject page)
    {
        AddFloor(page, -3.4f, 2);
        var still = Scene(page, 17, 18);
        rides.AddTrampoline(still.Part("Trampoline", new(0, -1, 0)), 0, 4);
        elephant.AddSide(still.Sized(0.7f, new(-0.8f, -1.2f, -0.3f)), ParkMood.Glad, ParkElephant.High);
        AddMouse(still, -2, 5.8f, 1.2f);

        // Depth makes the elephant sit inside the mat: the trampoline is at z 0, his face at -0.4
        // and the pouch at -1.1, nearest to the viewer. Trampoline and pouch both have their
        // origin at (0, 0.2), which keeps their rings in line.
        var deep = Scene(page, 18);
        rides.AddTrampoline(deep.Part("Trampoline", new(0, 0.2f, 0)), 0, 14);
        elephant.AddFace(deep.Sized(0.96f, new(0, 1.4f, -0.4f)), ParkMood.Shocked, [new(0, 1.2f, 1.6f), new(-0.2f, 3.6f, 1.4f), new(0.9f, 5.2f, 1.2f)], 16);
        AddPouch(deep.Part("Pouch", new(0, 0.2f, -1.1f)));
        AddMouse(deep, 0.9f, 6.6f, 0.9f);
    }

    // Draws the front of the mat, which the elephant pulls down. The origin is in the middle of its ring.
    private void AddPouch(SceneObject pouch)
    {
        const int springs = 10;
        // These 21 points run along the lower half of a unit circle from left to right: i = 0
        // gives (-1, 0), i = 10 gives (0, -1) and i = 20 gives (1, 0). Scaled to an ellipse, they
        // are the near half of the ring.
        Vector2[] edge = [.. Enumerable.Range(0, 2 * springs + 1).Select(static i => MathF.SinCos(MathF.PI * i / (2 * springs)))
            .Select(static at => new Vector2(-at.Cos, -at.Sin))];
        var side = Soft(new(5.2f, 0), new(5, -1.2f), new(3.7f, -4), new(3.4f, -8), new(4.2f, -14));
        // The outline goes once around: along the ring to the right, down the right side, then up
        // the mirrored left side. The mirrored side must be reversed, or the outline would cross
        // itself.
        pouch.Draw(0, paints.Cut, [.. edge.Select(static at => new Vector2(5.2f, 1.5f) * at), .. side,
            .. side.Reverse().Select(static corner => corner with { X = -corner.X })]);
        pouch.CarveBoth(1, paints.Paper, 4, 0.3f, [new(4.1f, -2), new(3.2f, -4), new(3, -7)], [new(1.6f, -2.4f), new(1.4f, -4), new(1.4f, -6)]);
        pouch.Draw(2, paints.Rail, Ink.Stroke([.. edge.Select(static at => new Vector3(5.4f * at.X, 1.7f * at.Y, 0.4f))]));
        // Odd steps from 1 to 19 give ten springs, none of them at the two ends of the half ring.
        // Each runs from the rail down onto the cloth.
        for (var i = 1; i < 2 * springs; i += 2) rides.AddLine(pouch, 2, new Vector2(5.3f, 1.6f) * edge[i], new Vector2(4.7f, 2.3f) * edge[i]);
    }

    // The trampoline throws the elephant into the sky. When he lands, it is his collar.
    private void FlyFromTheTrampoline(SceneObject page)
    {
        AddFloor(page, -7.4f, 2);
        var sky = Scene(page, 19, 20.25f);
        elephant.AddSide(sky.Sized(0.78f, new(0, -1, 0), 22), ParkMood.Glad, ParkElephant.High, 50);
        // The scale of 0.36 and the low place make the trampoline look far below the elephant.
        rides.AddTrampoline(sky.Sized(0.36f, new(-3.4f, -6.4f, 0)), 0, 3);
        AddMouse(sky, 3.7f, -0.6f, -1.1f, -30);

        var collar = Scene(page, 20.25f);
        // The body is added apart from the face so that the trampoline fits between them: body at
        // z 0, collar at -0.3, face at -0.5.
        elephant.AddSittingBody(collar.Part("Body", new(0, -8, 0)));
        rides.AddTrampoline(collar.Part("Trampoline", new(0, 0, -0.3f)), 0, 1.4f);
        elephant.AddFace(collar.Sized(0.9f, new(0, 3, -0.5f)), ParkMood.Sad, ParkElephant.Hanging);
        AddMouse(collar, 4.6f, 0.4f, -1.1f);
    }

    // The roof of the carousel falls on the elephant. In the end, it is his hat.
    private void RideTheCarousel(SceneObject page)
    {
        AddFloor(page, -3.4f, 1);
        var still = Scene(page, 21, 22);
        rides.AddPlank(still, 0, new(0, -2), new(0, 6));
        // The roof is on layer 14 in all three scenes and so lies over the elephant once it comes
        // down to him.
        rides.AddRoof(still.Part("Roof", new(0, 4, 0)), 14);
        rides.AddPlank(still, 0, new(-5.4f, -2), new(5.4f, -2));
        rides.AddHorse(still.Sized(0.78f, new(3.5f, 0.8f, 0)), 10, 4.2f, 3.5f);
        elephant.AddSide(still.Sized(0.48f, new(-3f, -1.7f, 0)), ParkMood.Glad, ParkElephant.High);
        AddMouse(still, 0, 7.4f, 0.7f);

        var fallen = Scene(page, 22, 24);
        // The horses are thrown to both sides at x -11.5 and 11.5, almost twice as large as the
        // one on the ride and turned by 30 and -100.
        rides.AddHorse(fallen.Sized(1.5f, new(-11.5f, 3.4f, 0), 30), 0, 4, 3);
        rides.AddHorse(fallen.Sized(1.5f, new(11.5f, -3, 0), -100), 0, 4, 3);
        elephant.AddSitting(fallen.Sized(0.8f, new(0, -6.4f, 0)), ParkMood.Shocked, ParkElephant.Hanging);
        rides.AddRoof(fallen.Part("Roof", new(0, 3.2f, 0), new(0, 0, 6)), 14);
        AddMouse(fallen, -0.4f, 6.6f, 0.9f);

        var hat = Scene(page, 24);
        elephant.AddSide(hat.Sized(1.6f, new(-7.6f, -10.6f, 0)), ParkMood.Sad, ParkElephant.Low);
        rides.AddRoof(hat.Part("Roof", new(0.2f, 4, 0), new(0, 0, -8)), 14);
        AddMouse(hat, 0.8f, 7.2f, 0.8f, -8);
    }

    // The elephant hits the striker with a hammer, and its tower bends until the bell hits him.
    private void HitTheStriker(SceneObject page)
    {
        AddFloor(page, -3.4f);
        var still = Scene(page, 25, 27);
        rides.AddPlank(still, 0, new(4, -3.4f), new(4, 7));
        // The marks cross the tower at x 4, 0.8 to each side. They belong to the straight tower
        // only.
        foreach (var y in new[] { -1, 1, 3, 5 }) rides.AddLine(still, 0, new(3.2f, y), new(4.8f, y));
        rides.AddBell(still.Sized(0.7f, new(4, 6.8f, 0)), 1);
        elephant.AddSide(still.Sized(0.7f, new(-5.2f, -3.4f, 0)), ParkMood.Hopeful, ParkElephant.High);
        rides.AddHammer(still.Part("Hammer", new(1.6f, 3, 0), new(0, 0, 20)), 14);
        AddMouse(still, 4, -3.4f, -1.1f);

        var bent = Scene(page, 27);
        // The tower keeps its foot on the floor, rises to (2, 8.6) and comes down on the left at
        // (-0.4, 7.6). The bell hangs below that end at x -0.6, so the two must move together. Its
        // layer goes from 1 to 14, in front of the elephant.
        rides.AddPlank(bent, 0, new(4.6f, -3.4f), new(4.9f, 2), new(4.2f, 6.4f), new(2, 8.6f), new(-0.4f, 7.6f));
        rides.AddBell(bent.Sized(1.1f, new(-0.6f, 4.4f, 0), 8), 14);
        elephant.AddSide(bent.Sized(0.86f, new(-5, -3.4f, 0)), ParkMood.Shocked, ParkElephant.Low);
        AddMouse(bent, 4, -3.4f, -1.1f);
    }
}
