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

        const float bite = 0.7f;
        foreach (var (from, to, left, mood, belly) in new[]
        {
            (20f, 21.5f, 2.1f, ParkMood.Hidden, 1.2f), (21.5f, 23f, 0.5f, ParkMood.Peeking, 2f), (23f, 25f, -1.1f, ParkMood.Shocked, 2.6f),
        })
        {
            var eaten = Scene(page, from, to);
            AddGiant(eaten, mood, new(-0.3f, -0.2f));
            AddCheese(eaten, left, bite);
            mouse.AddFront(Hopping(eaten.Part("Front", new(0, 0, -0.6f)), -3.1f, left - bite, -0.8f), -1, belly);
        }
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

    // The balloon itself hides his face, until it rises.
    private void HideBehindTheBalloon(SceneObject page)
    {
        AddTent(page);
        var hidden = Scene(page, 25, 26.25f);
        elephant.AddStanding(hidden.Sized(-Giant, new(0, Eyes, 0)), ParkMood.Hidden, Holding);
        AddString(hidden, PathEnd, new(0.1f, 0.3f));
        AddBalloon(hidden, new(0.1f, 0.3f), 2);
        AddMouse(hidden, 2.7f, -1.2f, -1.1f, 0, 2.2f);

        var near = Scene(page, 26.25f, 27.25f);
        elephant.AddFace(near.Sized(1.6f, new(0, 4, 0)), ParkMood.Peeking, Down, new(-0.3f, -0.3f));
        AddString(near, PathEnd, new(-1.6f, -0.2f));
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
        elephant.AddTiptoe(follows.Sized(-0.56f, new(1.6f, -0.8f, 0)), ParkMood.Curious);
        AddString(follows, new(-3.8f, 4.6f), new(-3.4f, 5.4f), new(-3.6f, 6.3f));
        AddBalloon(follows, new(-3.6f, 6.3f), 1);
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
