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

        var deep = Scene(page, 18);
        rides.AddTrampoline(deep.Part("Trampoline", new(0, 0.4f, 0)), 0, 14);
        deep.Draw(8, paints.Cut, Blob(1, (-4.2f, 0.4f), (-3.3f, -3), (-3.2f, -7), (-4, -12), (0, -15), (4, -12), (3.2f, -7), (3.3f, -3), (4.2f, 0.4f), (0, 1.4f)));
        deep.CarveBoth(9, paints.Paper, 4, 0.3f, [new(3.9f, -0.4f), new(3, -3), new(2.9f, -6)], [new(1.6f, -0.8f), new(1.4f, -3), new(1.4f, -5)]);
        elephant.AddFace(deep.Sized(0.84f, new(0, 4.4f, -0.5f)), ParkMood.Shocked, ParkElephant.Hanging);
        AddMouse(deep, 4.6f, 0.8f, -1.1f);
    }

    // The trampoline throws the elephant into the sky. When he lands, it is his collar.
    private void FlyFromTheTrampoline(SceneObject page)
    {
        var sky = Scene(page, 19, 20.25f);
        elephant.AddSide(sky.Sized(0.78f, new(0, -1, 0), 22), ParkMood.Glad, ParkElephant.High, 50);
        rides.AddTrampoline(sky.Sized(0.36f, new(-3.4f, -6.4f, 0)), 0, 3);
        AddMouse(sky, 3.7f, -0.6f, -1.1f, -30);

        var collar = Scene(page, 20.25f);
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
        rides.AddRoof(still.Part("Roof", new(0, 4.8f, 0)), 14);
        rides.AddPlank(still, 0, new(-5.4f, -2), new(5.4f, -2));
        foreach (var x in new[] { -10.4f, 3.9f }) rides.AddHorse(still.Sized(0.72f, new(x, 0.9f, 0)), 10, 5.4f, 4);
        elephant.AddSide(still.Sized(0.52f, new(-2.4f, -1.7f, 0)), ParkMood.Glad, ParkElephant.High);
        AddMouse(still, 0, 8.2f, 0.9f);

        var fallen = Scene(page, 22, 24);
        foreach (var side in Pages.Sides) rides.AddHorse(fallen.Sized(1.3f * side, new(10 * side, 1.4f, 0), 30 * side), 0, 4, 3);
        elephant.AddSitting(fallen.Sized(0.8f, new(0, -6.4f, 0)), ParkMood.Shocked, ParkElephant.Hanging);
        rides.AddRoof(fallen.Part("Roof", new(0, 3.6f, 0), new(0, 0, 6)), 14);
        AddMouse(fallen, -0.4f, 7.2f, 1.1f);

        var hat = Scene(page, 24);
        elephant.AddSide(hat.Sized(1.6f, new(-7.6f, -10.6f, 0)), ParkMood.Sad, ParkElephant.Low);
        rides.AddRoof(hat.Part("Roof", new(0.2f, 4.2f, 0), new(0, 0, -8)), 14);
        AddMouse(hat, 1, 7.7f, 1.1f, -12);
    }

    // The elephant hits the striker with a hammer, and its tower bends until the bell hits him.
    private void HitTheStriker(SceneObject page)
    {
        AddFloor(page, -3.4f);
        var still = Scene(page, 25, 27);
        rides.AddPlank(still, 0, new(4, -3.4f), new(4, 7));
        foreach (var y in new[] { -1, 1, 3, 5 }) rides.AddLine(still, 0, new(3.2f, y), new(4.8f, y));
        rides.AddBell(still.Sized(0.7f, new(4, 6.8f, 0)), 1);
        elephant.AddSide(still.Sized(0.7f, new(-5.2f, -3.4f, 0)), ParkMood.Hopeful, ParkElephant.High);
        rides.AddHammer(still.Part("Hammer", new(1.6f, 3, 0), new(0, 0, 20)), 14);
        AddMouse(still, 4, -3.4f, -1.1f);

        var bent = Scene(page, 27);
        rides.AddPlank(bent, 0, new(4.6f, -3.4f), new(4.9f, 2), new(4.2f, 6.4f), new(2, 8.6f), new(-0.4f, 7.6f));
        rides.AddBell(bent.Sized(1.1f, new(-0.6f, 4.4f, 0), 8), 14);
        elephant.AddSide(bent.Sized(0.86f, new(-5, -3.4f, 0)), ParkMood.Shocked, ParkElephant.Low);
        AddMouse(bent, 4, -3.4f, -1.1f);
    }
}
