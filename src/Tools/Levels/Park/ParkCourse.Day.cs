using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The large hiding places.
internal sealed partial class ParkCourse
{
    // The mouse counts before his feet. Then he steps over it on tiptoe.
    private void Count(SceneObject page)
    {
        AddFloor(page);
        var near = Scene(page, 1, 2.5f);
        AddGiant(near, ParkMood.Curious, new(0, -0.3f));
        mouse.AddCounting(Hopping(near, 0, -1.4f, 0.9f));

        var away = Scene(page, 2.5f);
        elephant.AddSneaking(away.Sized(0.63f, new(-1.6f, -1.3f, 0)), ParkMood.Curious);
        AddString(away, new(4.4f, 4.9f), new(4.4f, 5.6f), new(3.7f, 6.2f));
        AddBalloon(away, new(3.7f, 6.2f), 1);
        mouse.AddCounting(Hopping(away, 0, -1.4f, 0.7f));
    }

    // His head is in a tree. When he sneezes, it loses its leaves.
    private void HideBehindTheTree(SceneObject page)
    {
        AddHills(page);
        var hidden = Scene(page, 4, 5.5f);
        AddGiant(hidden, ParkMood.Hidden, size: -Giant);
        places.AddBareTree(hidden.Part("Tree", new(0, -1.2f, -0.05f)), 4);
        places.AddLeaves(hidden.Part("Leaves", new(0, 3.8f, -0.05f)));
        AddMouse(hidden, 2.6f, -1.2f, -1.2f);

        var peeks = Scene(page, 5.5f, 6.5f);
        AddGiant(peeks, ParkMood.Hidden, size: -Giant);
        places.AddBareTree(peeks.Part("Tree", new(0, -1.2f, -0.05f)), 4);
        places.AddLeaves(peeks.Part("Leaves", new(0, 4.4f, -0.05f)).Sized(1.1f), hasMarks: false);
        elephant.AddEyes(peeks.Sized(1.15f, new(0, 4.6f, -1.6f)), ParkMood.Curious, new(0.2f, -0.2f));
        AddMouse(peeks, 3.2f, -1.2f, -1.2f);

        var bare = Scene(page, 6.5f);
        elephant.AddHill(bare.Sized(0.82f, new(-5.5f, -4.7f, 0)), ParkMood.Hidden, [new(8, 6.2f, 2.2f), new(9, 7.4f, 1.8f), new(9.4f, 8.8f, 1.5f)]);
        places.AddBareTree(bare.Part("Tree", new(4.3f, -2.4f, 0.3f)).Sized(0.8f), 6);
        AddString(bare, new(-4.4f, 2.6f), new(-3.6f, 4), new(-4, 5.4f));
        AddBalloon(bare, new(-4, 5.4f), 0.9f);
        var top = bare.Sized(0.56f, new(1.9f, 5.3f, -0.4f), -12);
        places.AddLeaves(top);
        AddMouse(top, -0.6f, 3.3f, -1.5f);
        var breath = new[] { 124, 96, 68 }.Select(static angle => Ink.Stroke(Around(angle, 1.1f) with { Z = 0.1f }, Around(angle, 2) with { Z = 0.34f }));
        bare.Part("Breath", new(2.2f, 2.1f, -0.4f)).DrawAll(0, paints.White, breath);
        foreach (var (x, y, turn) in new[] { (9, 6, -30), (12, 3, 0), (15, 7, 40) })
            places.AddLeaf(bare.Part("Leaf", new(x, y, -0.4f), new(0, 0, turn)).Sized(1.2f));
    }

    // He holds his breath behind a lamp, on which the mouse climbs.
    private void HideBehindTheLamp(SceneObject page)
    {
        AddStreet(page);
        var hidden = Scene(page, 8, 9.5f);
        AddGiant(hidden, ParkMood.Hidden);
        places.AddLamp(hidden.Part("Lamp", new(0, -1.2f, -0.3f)), 7.4f);
        AddMouse(hidden, -2.6f, -1.2f);

        var near = Scene(page, 9.5f);
        elephant.AddFace(near.Sized(2, new(0, 2.4f, 0)), ParkMood.Peeking, Down, new(-0.1f, 0.36f));
        places.AddLamp(near.Part("Lamp", new(0, -1.2f, -0.8f)), 14, 1);
        AddMouse(near.Part("Front", new(0, 0, -1)), 0.5f, 7, -1.2f, -90);
    }

    // The mouse lights the lamp.
    private void LightTheLamp(SceneObject page)
    {
        AddStreet(page);
        page.Draw(1, paints.Cover, new(-1, 7), new(1, 7), new(9, -12), new(-9, -12));
        var lit = Scene(page, 11.5f);
        AddGiant(lit, ParkMood.Shocked, default, 8);
        places.AddLamp(lit.Part("Lamp", new(0, -1.2f, -0.3f)), 7.4f);
        mouse.AddCounting(Hopping(lit, -2.6f, -1.4f, 0.7f));
    }

    // He lies in the meadow as a hill, with a flower before his eye, which the mouse picks.
    private void HideBehindTheFlower(SceneObject page)
    {
        Vector3[] trunk = ParkElephant.Curled;
        var hill = Scene(page, 13, 14.5f);
        elephant.AddHill(hill.Sized(1.1f, new(-6.6f, -5.4f, 0)), ParkMood.Hidden, trunk);
        places.AddFlower(hill.Part("Flower", new(-0.5f, 3.2f, -0.4f)), 1.8f, new(4.8f, -1.2f));
        AddBalloon(hill, new(3.7f, 3.2f), 1.2f);
        AddMouse(hill, -2, 5.6f);

        var near = Scene(page, 14.5f, 16);
        elephant.AddHill(near.Sized(2, new(-11, -11, 0)), ParkMood.Hidden, trunk);
        places.AddFlower(near.Part("Flower", new(0, 4.6f, -0.4f)), 3.4f, new(6, -4));
        AddMouse(near.Part("Middle", new(0, 0, -0.6f)), 0.2f, 3.6f);

        var picked = Scene(page, 16);
        elephant.AddHill(picked.Sized(-1.1f, new(6.6f, -5.4f, 0)), ParkMood.Shocked, trunk, new(0, 0.2f));
        TieBalloon(picked, new(-3.6f, 6.2f), new(-4.4f, 2));
        places.AddFlower(picked.Part("Flower", new(0.4f, 7.6f, -0.4f)), 1.4f, new(0.8f, -1.8f));
        AddMouse(picked, 2.2f, 5.3f, -1.2f);
    }
}
