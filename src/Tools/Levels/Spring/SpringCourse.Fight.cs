/*
 * Draws the verse as flat pictures, one method for each page. A method lays the land, hangs parts
 * from `page.Root`, and lets them pulse or answer the taps of the page. A part inherits the
 * movement of the part it hangs from, so the choice of parent decides what moves together. Higher
 * layers cover lower ones. The helpers for the broom, the food and the ice use more than one
 * layer, so callers must leave gaps between their numbers.
 */
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The verse: the snowman fights the spring.
internal sealed partial class SpringCourse
{
    // The snowman sweeps the snowdrop away, with its bulb. In the third bar, he stands among tulips, and one grows on his hat.
    private void SweepTheFlowers(Page page)
    {
        AddLand(page, Season.Bare);
        // The first picture ends at this time and the second one begins, so both can use the same
        // layers, such as 8 for the trunk and 12 for the head.
        var again = After(page, 2);
        var sweeps = page.Root.Shown(0, again);
        sweeps.DrawAll(4, paints.Tone, DryBrush.Sweep(new(2.4f, -1.6f, 1), new(5, 1, 1.7f), new(4.9f, 5, 2), new(2.8f, 8.4f, 1.6f)));
        var body = Pulses(sweeps.Sized(0.72f, new(-2.6f, -2, 0), -5), page);
        man.AddTrunk(body, 8);
        AddHead(body.Sized(0.96f, new(0.4f, 9, 0), -10), 12, new(new(4, 1.2f), -0.6f, 1, -0.6f, new(1, 0)), page);
        // The broom rests at 58 degrees, and each tap adds 16 degrees for a moment. It fills
        // layers 36 and 37, so the arm on layer 38 covers it.
        AddBroom(sweeps.Part("Broom", new(1.7f, 0.3f, 0), new(0, 0, 58)).Answers(PlayedNote.At(page.Taps), static sweep =>
            (sweep.turn, sweep.release) = (new(0, 0, 16), 0.4f)), 36);
        man.AddArm(sweeps, 38, new(-4.1f, 2.2f), new(-3, 0.2f), new(0, 1));
        // The negative size mirrors the shoot. The bulb hangs from the same part, so both come up
        // together from 6 units below.
        var flung = sweeps.Sized(-1.24f, new(4, 4.6f, 0), 8).Rises(After(page, 0.5), new(0, -6, 0), 0.3f);
        meadow.AddShoot(flung, 44);
        meadow.AddBulb(flung.Sized(0.34f, new(0, -1.6f, 0)), 56, paints.Snow, paints.Shade);

        var stays = page.Root.Shown(again);
        body = Pulses(stays.Sized(0.76f, new(0, -2, 0)), page);
        man.AddTrunk(body, 8);
        var head = body.Sized(0.96f, new(0, 8.8f, 0));
        AddHead(head, 12, new(new(-4, -2), 0.6f, 0.6f, -0.6f, new(-1, -1)), page);
        meadow.AddTulip(head.Sized(0.62f, new(1.2f, 3.5f, 0), -28), 32, paints.Yellow);
        // The tulips grow from left to right, 0.06 seconds apart, so the last one starts 0.42
        // seconds after the change of pictures. The gap between -4.1 and 4.2 leaves room for the
        // snowman.
        foreach (var (i, x) in new[] { -15.4f, -11.6f, -8, -4.1f, 4.2f, 8.1f, 11.8f, 15.6f }.Index())
            meadow.AddTulip(stays.Sized(1.34f, new(x, -2.4f, 0), 6 - 12 * (i % 2)).Grows(again + 0.06 * i, 0.2f), 40, i % 3 == 1 ? paints.Yellow : paints.Pink,
                4.4f + 1.4f * (i % 2));
    }

    // Adds a broom that hangs from the middle of its stick. It covers two layers.
    private void AddBroom(SceneObject part, int layer)
    {
        part.Draw(layer, paints.Coal, Ink.Stroke(new(0, 4, 0.4f), new(0, -2.4f, 0.4f)));
        part.DrawAll(layer, paints.Coal, Enumerable.Range(-3, 7).Select(static i => Thin(Ink.Stroke(Curve(new(0.12f * i, -2, 0.34f),
            new(0.4f * i, -3.2f, 0.42f), new(0.66f * i, -4.8f, 0.1f))))));
        part.Draw(layer + 1, paints.Pink, Box(-0.7f, 0.7f, -2.8f, -2.3f));
    }

    // The snowman sits in an open fridge, and pulls its door.
    private void SitInTheFridge(Page page)
    {
        AddLand(page, Season.Bare);
        var fridge = page.Root.Part("Fridge", new(-1, -2, 0));
        fridge.DrawAll(4, paints.Water, [Box(-4.3f, 4, -0.3f, 11.2f)]);
        fridge.Draw(5, paints.Ice, Box(-3.8f, 3.5f, 0.3f, 10.7f));
        // The shelves are 0.28 thick, with their upper sides at 3.84 and 7.14. `AddFood` has
        // matching heights of its own, so both must change together.
        fridge.DrawAll(7, paints.Water, new[] { 3.7f, 7 }.Select(static height => Box(-3.8f, 3.5f, height - 0.14f, height + 0.14f)));
        fridge.Draw(7, paints.Yellow, Oval(-0.1f, 10.6f, 1.9f, 0.8f));
        AddFood(fridge);

        var body = Pulses(fridge.Part("Man", new(-0.2f, 0.3f, 0)), page);
        man.AddSnow(body, 18, Closed(new(-3, 0), new(0, -0.2f), new(3, 0), new(3.1f, 1.2f), new(1.9f, 2), new(-1.9f, 2), new(-3.1f, 1.3f)));
        AddHead(body.Sized(0.74f, new(0, 3.7f, 0)), 22, new(new(-3.6f, -1.6f), 0.6f, 0.5f, 0.6f, new(1, 0)), page);

        // The part starts at the right side of the fridge, and a stretch keeps that edge in place
        // like a hinge. A tap narrows the door to 0.8 of its width, so its free edge moves from
        // 2.6 to 2.08 and the door seems to swing.
        var door = fridge.Part("Door", new(4, 0, 0)).Answers(PlayedNote.At(page.Taps), static pull => (pull.stretch, pull.release) = (new(0.8f, 1, 1), 0.4f));
        door.Draw(44, paints.Water, new(0, -0.3f), new(2.6f, -1.3f), new(2.6f, 12), new(0, 11.2f));
        door.Draw(45, paints.Ice, new(0.3f, 0.3f), new(2.1f, -0.4f), new(2.1f, 11.2f), new(0.3f, 10.6f));
        // The arm hangs from the body, so the stretch of the door doesn't distort it. Its layer is
        // above the door, where the hand ends.
        man.AddArm(body, 50, new(2.2f, 1.6f), new(3.4f, 1.2f), new(4.7f, 2.6f));
    }

    // Adds a bottle of milk, a cheese and a jar on the shelves of the fridge. They cover three layers.
    private void AddFood(SceneObject fridge)
    {
        fridge.DrawCurved(9, paints.Snow, Blob(1, (-3.5f, 7.2f), (-3.5f, 8.7f), (-3.1f, 9.3f), (-3.1f, 10), (-2.5f, 10), (-2.5f, 9.3f), (-2.1f, 8.7f),
            (-2.1f, 7.2f)));
        fridge.DrawAll(10, paints.Pink, [Box(-3.2f, -2.4f, 9.8f, 10.2f), Box(2, 3.2f, 5.3f, 5.7f)]);
        fridge.Draw(9, paints.Yellow, new(1.5f, 7.1f), new(3.3f, 7.1f), new(3.3f, 8.6f));
        fridge.DrawAll(9, paints.Green, [Box(2, 3.2f, 3.8f, 5.3f)]);
    }

    // The snowman is as thin as the tree in whose shade he stands. His nose is in the sun, and the cuckoo sits on it.
    private void HideInTheShadow(Page page)
    {
        AddLand(page, Season.Leaves);
        var thin = Pulses(page.Root.Part("Man", new(2.4f, -2, 0)), page);
        man.AddSnow(thin, 8, Closed(new(0, 0), new(2, 0.5f), new(1.9f, 2.4f), new(1.2f, 3.6f), new(1.6f, 4.8f), new(1.1f, 6), new(1.6f, 7.6f), new(1, 9),
            new(-0.9f, 9), new(-1.3f, 7.8f), new(-0.9f, 6.2f), new(-1.4f, 5), new(-1, 3.6f), new(-1.6f, 2.6f), new(-1.9f, 0.5f)), 0.5f);
        man.AddHat(thin.Sized(0.56f, new(0, 9.1f, 0)), 12);
        man.AddEye(thin.Sized(0.8f, new(0.1f, 6.9f, 0)), 16, new(default, Gaze: new(-1, 0)));
        thin.DrawCurved(18, paints.Coal, Ink.Stroke(Curve(new(-1.3f, 7.4f, 0.2f), new(0, 7.9f, 0.42f), new(1.4f, 8.3f, 0.16f))));
        // The trunk hangs from the page, so it stays still while the snowman pulses. It stands in
        // front of his body, and the nose on layer 24 crosses in front of the trunk.
        page.Root.DrawCurved(20, paints.Wing, Ink.Stroke(Curve(new(-0.3f, -2.1f, 4.2f), new(-0.1f, 0, 2.4f), new(0, 5, 2), new(-0.1f, 12, 2))));
        // The nose turns around its root in the face. The cuckoo hangs from it, 4.3 units out, so
        // a nod of 6 degrees moves the bird by about 0.45 units.
        var nose = thin.Part("Nose", new(-0.9f, 5.3f, 0)).Answers(PlayedNote.At(page.Taps), static nod => (nod.turn, nod.release) = (new(0, 0, 6), 0.4f));
        man.AddNose(nose, 24, default, new(-3.2f, 0.2f), new(-7, -0.8f), 1.5f);
        cuckoo.AddSitting(nose.Sized(0.62f, new(-4.3f, 0.4f, 0)), 30, sings: true, tail: 50);
    }

    // The snowman sits in a pail of ice. The cuckoo looks at his arm.
    private void SitInThePail(Page page)
    {
        AddLand(page, Season.Leaves);
        var pail = Pulses(page.Root.Sized(0.82f, new(-0.2f, -2.1f, 0)), page);
        // The layers run from back to front: the handle, the opening, two cubes, the head, four
        // cubes, and then the front wall. The wall hides what is below the rim, so the snowman
        // seems to sit inside.
        pail.DrawCurved(4, paints.Pink, Ink.Stroke(Curve(new(-5, 4.6f, 0.4f), new(-5.6f, 9, 0.4f), new(0, 12.4f, 0.4f), new(5.6f, 9, 0.4f),
            new(5, 4.6f, 0.4f))));
        pail.Draw(5, paints.Wing, Oval(0, 4.6f, 10.4f, 2.4f));
        foreach (var (i, (x, y)) in new[] { (-2.8f, 6), (2.8f, 6) }.Index()) AddIce(pail, 6 + 3 * i, x, y, 30 - 50 * i);
        AddHead(pail.Sized(0.9f, new(0, 7.6f, 0), 4), 14, new(new(-4.4f, 1.4f), -0.6f, 0, 0.6f, Sleeps: true), page);
        // Neighbors overlap, so they alternate between layers 34 and 37. Cubes that share a layer
        // are at least 4.5 units apart and don't touch.
        foreach (var (i, x) in new[] { -3.5f, -1.2f, 1.2f, 3.3f }.Index()) AddIce(pail, 34 + 3 * (i % 2), x, 4 - 0.2f * (i % 2), 38 * (i % 3) - 24);
        pail.AddBrushed(44, paints.Pink, paints.CarrotRing, [.. Soft(new(-5.2f, 4.6f), new(0, 3.4f), new(5.2f, 4.6f)), .. Soft(new(5.2f, 4.6f), new(4.4f, 2),
            new(3.8f, 0)), .. Soft(new(3.8f, 0), new(0, -0.5f), new(-3.8f, 0)), .. Soft(new(-3.8f, 0), new(-4.4f, 2), new(-5.2f, 4.6f))], 0.26f);
        pail.DrawAll(46, paints.Pink, [Thin(Ink.Stroke(Curve(new(-5.3f, 4.5f, 0.4f), new(-2.6f, 3.9f, 0.4f), new(2.6f, 3.9f, 0.4f), new(5.3f, 4.5f, 0.4f))))]);
        man.AddArm(pail, 48, new(-2.6f, 5.2f), new(-4.2f, 5.4f), new(-4.8f, 2.8f));
        man.AddArm(pail, 48, new(2.6f, 5.2f), new(3.9f, 5.1f), new(3.6f, 2.2f));
        cuckoo.AddSitting(Hops(pail, page, 0, 0.3f).Sized(-0.6f, new(4.6f, 4.9f, 0), 20), 50, tail: 90);
    }

    // Adds a cube of ice. It covers three layers.
    private void AddIce(SceneObject part, int layer, float x, float y, float turn)
    {
        var cube = part.Sized(1.25f, new(x, y, 0), turn);
        // This shape is the whole outline. The front and the top cover only a part of it, and the
        // rest remains visible as the edges and the side.
        cube.Draw(layer, paints.Water, new(-1, -1), new(0.5f, -1.2f), new(1.2f, -0.5f), new(1.2f, 0.9f), new(-0.3f, 1.2f), new(-1, 0.5f));
        cube.Draw(layer + 1, paints.Ice, new(-0.9f, -0.9f), new(0.45f, -1.05f), new(0.5f, 0.4f), new(-0.9f, 0.5f));
        cube.Draw(layer + 2, paints.Snow, new(-0.9f, 0.62f), new(0.5f, 0.52f), new(1.1f, 0.9f), new(-0.3f, 1.08f));
    }

    // The snowman and the cuckoo pull at the same arm.
    private void FightForTheArm(Page page)
    {
        AddLand(page, Season.Leaves);
        // The arm and the cuckoo share this part, so they move as one, while the body pulses on
        // its own.
        var pull = Hops(page.Root, page, 0.5f, 0);
        var body = Pulses(page.Root.Sized(0.72f, new(-1.6f, -2, 0), 10), page);
        man.AddTrunk(body, 8, hasButtons: false);
        AddHead(body.Sized(0.96f, new(0.4f, 8.8f, 0), -4), 12, new(new(4.2f, 1.6f), -0.8f, 1, -0.6f, new(1, 0)), page);
        man.AddArm(pull, 6, new(-2.4f, 2), new(-0.8f, 1.9f), new(1.2f, 2.6f));
        cuckoo.AddSitting(pull.Sized(-0.68f, new(2.5f, -1.5f, 0), -32), 40, tail: 110);
    }
}
