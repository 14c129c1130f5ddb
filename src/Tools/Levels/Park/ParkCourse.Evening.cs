using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The small hiding places, and the end of the game.
internal sealed partial class ParkCourse
{
    // He looks through the holes of a cheese, which the mouse eats.
    private void HideBehindTheCheese(SceneObject page)
    {
        const float top = 5.8f, gnawed = 5.2f;
        var whole = Scene(page, 17, 18.5f);
        AddEyesInCheese(whole, ParkMood.Hidden);
        AddCheese(whole, top, 0);
        AddMouse(whole, -3, top);

        var hole = Scene(page, 18.5f, 20);
        AddEyesInCheese(hole, ParkMood.Peeking);
        places.AddHole(AddCheese(hole, gnawed, 0.6f), new(0, 0.3f), 3.2f);
        mouse.AddFront(Hopping(hole.Part("Front", new(0, 0, -0.6f)), 0, -1, 0.8f), 0);
    }

    private void AddEyesInCheese(SceneObject scene, ParkMood mood)
    {
        TieBalloon(scene, new(3.6f, 6.3f), new(3.6f, 4));
        elephant.AddEyes(scene.Sized(1.3f, new(0, 3.2f, -1.5f)), mood, new(-0.2f, -0.3f));
    }

    // Adds the cheese below the height `top`, and returns it.
    private SceneObject AddCheese(SceneObject scene, float top, float bite)
    {
        var cheese = scene.Part("Cheese", new(0, 0, -0.5f));
        places.AddCheese(cheese, top, bite);
        places.AddHoles(cheese, top - 2 * bite);
        return cheese;
    }

    // He holds his breath and floats as one of many balloons. When he breathes out, he flies away upside down.
    private void HideAmongBalloons(SceneObject page)
    {
        var far = page.Part("Far", new(0, 0, 0.6f));
        foreach (var (x, y) in new[] { (-8.8f, 1f), (9, -1.6f), (-13.6f, -5), (13.8f, 2.4f) }) AddTiedBalloon(far, x, y, 1.8f, isYellow: true);

        var hidden = Scene(page, 20, 21.5f);
        AddTiedBalloon(hidden, -3.9f, -6.4f, 1.4f, isYellow: true);
        AddTiedBalloon(hidden, 4, -7.4f, 1.4f, isYellow: false);
        elephant.AddBalloon(hidden.Sized(0.96f, new(0.2f, -0.7f, 0)), ParkMood.Hidden);
        AddMouse(hidden.Part("Front", new(0, 0, -1)), -3.8f, -2.3f, -1);

        var near = Scene(page, 21.5f, 23);
        elephant.AddBalloon(near.Sized(2, new(0.2f, -6.2f, 0)), ParkMood.Peeking, new(-0.3f, -0.3f));
        var front = near.Part("Front", new(0, 0, -1));
        AddTiedBalloon(front, -4, -7, 2, isYellow: true);
        AddTiedBalloon(front, 4.2f, -8.4f, 1.4f, isYellow: false);
        AddMouse(front, -3.8f, -1.2f, 1.3f);

        var flies = Scene(page, 23);
        elephant.AddSneaking(flies.Sized(0.62f, new(0.8f, 5.7f, 0), 190), ParkMood.Shocked);
        AddTiedBalloon(flies, 4, -6.4f, 1.4f, isYellow: false);
        AddMouse(flies.Part("Front", new(0, 0, -1)), 0.7f, 4, 0.9f);
        flies.Part("Breath", new(-3.9f, -1.1f, -0.4f)).DrawAll(0, paints.White, new[] { 235, 262, 289 }.Select(static angle =>
            Ink.Stroke(Outlines.Around(angle, 0.9f) with { Z = 0.14f }, Outlines.Around(angle, 2.6f) with { Z = 0.44f })));
    }

    // Adds a balloon whose string leads down to the lower edge of the page.
    private void AddTiedBalloon(SceneObject scene, float x, float y, float size, bool isYellow)
    {
        scene.Part("String", new(0, 0, InFront)).Draw(0, paints.White, Outlines.Box(x - 0.08f, x + 0.08f, -12, y - 0.2f * size));
        AddBalloon(scene, new(x, y), size, isYellow);
    }

    // The balloon itself hides his face, until it rises.
    private void HideBehindTheBalloon(SceneObject page)
    {
        AddTent(page);
        var hidden = Scene(page, 25, 26.25f);
        elephant.AddStanding(hidden.Sized(-Giant, new(0, Eyes, 0)), ParkMood.Hidden, Holding);
        AddBalloon(hidden, new(0.1f, -1), 2.3f);
        AddMouse(hidden, 2.7f, -1.2f, -1.1f, 0, 2.2f);

        var near = Scene(page, 26.25f, 27.25f);
        elephant.AddFace(near.Sized(1.6f, new(0, 4, 0)), ParkMood.Peeking, Down, new(-0.3f, -0.3f));
        AddBalloon(near, new(-1.6f, -0.2f), 2.8f);
        AddMouse(near, 2.6f, -1.2f, -1.2f, 0, 2.4f);

        var open = Scene(page, 27.25f);
        elephant.AddStanding(open.Sized(-Giant, new(0, 1.6f, 0)), ParkMood.Shocked, Raised, new(0, 0.3f), 12);
        AddString(open, new(-0.2f, 5.7f), new(0.2f, 6), new(-0.2f, 6.4f));
        AddBalloon(open, new(-0.2f, 6.4f), 0.9f);
        AddMouse(open, -2.7f, -1.2f, 1.1f, 0, 2.4f);
    }

    // He hides behind the mouse, and follows it on tiptoe. Then the mouse looks for him from his head.
    private void HideBehindTheMouse(SceneObject page)
    {
        AddFloor(page);
        var idea = Scene(page, 28.5f, 29.5f);
        elephant.AddFace(idea.Sized(1.7f, new(0, 4.6f, 0)), ParkMood.Curious, Down, new(0, -0.36f));
        mouse.AddFront(Hopping(idea, 0, -1.4f, 0.9f), -1, 1.5f);

        var hidden = Scene(page, 29.5f, 31);
        AddGiant(hidden, ParkMood.Hidden);
        mouse.AddFront(Hopping(hidden, 0, -1.4f, 1.7f), 1, 1.5f);

        var follows = Scene(page, 31, 32.5f);
        elephant.AddSneaking(follows.Sized(-0.63f, new(1.6f, -1.3f, 0)), ParkMood.Curious);
        AddString(follows, new(-4.4f, 4.9f), new(-4.4f, 5.6f), new(-3.7f, 6.2f));
        AddBalloon(follows, new(-3.7f, 6.2f), 1);
        AddMouse(follows, -3.4f, -1.2f, -1.2f, 0, 2.2f);

        var near = Scene(page, 32.5f);
        elephant.AddHill(near.Sized(2, new(-9.8f, -13.4f, 0)), ParkMood.Shocked, ParkElephant.Curled, new(0, 0.3f));
        AddString(near, new(6, 1), new(5, 3.4f), new(3.8f, 6));
        AddBalloon(near, new(3.8f, 6), 1);
        AddMouse(near, 0, 6.1f, 1.2f, 0, 2.2f);
    }

    // He hides behind nothing. The line touches his trunk, and he opens his eyes.
    private void BeFound(SceneObject page)
    {
        AddHills(page);
        var waits = Scene(page, 35, 36.5f);
        elephant.AddStanding(waits.Sized(Giant, new(0.2f, 1.7f, 0)), ParkMood.Hidden, [new(0, -2.8f, 2.3f), new(0, -3.8f, 1.9f)]);
        mouse.AddFront(Hopping(waits, 0.2f, 4.6f, 0.8f), -1, 1.5f);
        AddString(waits, new(3, 4), new(3.4f, 5.2f), new(3.4f, 6.3f));
        AddBalloon(waits, new(3.4f, 6.3f), 1);

        const float x = 0.5f, tip = -3.2f, top = 5.2f;
        var glad = Scene(page, 36.5f);
        elephant.AddStanding(glad.Sized(0.84f, new(x, 1.2f, 0)), ParkMood.Glad, [new(0, 1, 1.5f), new(0, 2.6f, 1.5f), new(0, 3.8f, 1.5f)], default, 30);
        mouse.AddFront(Hopping(glad, x, top, 0.8f), 0, 1.5f);
        AddString(glad, new(2.4f, 5.8f), new(3.4f, 5.2f), new(3.7f, 6.2f));
        AddBalloon(glad, new(3.7f, 6.2f), 1);
        glad.Part("Line", new(x, tip, -1)).Flows(course.Bar(36.5f), 0.2f, isUpwards: true, Ease.OutQuad)
            .Draw(0, paints.White, new(-0.3f, 0), new(0.3f, 0), new(0.3f, top - tip), new(-0.3f, top - tip));
    }
}
