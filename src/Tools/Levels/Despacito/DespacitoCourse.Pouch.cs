using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures in which the pelican flees, and then rocks the loudspeaker to sleep.
internal sealed partial class DespacitoCourse
{
    // The position of the loudspeaker over which the pelican hangs.
    private static readonly Vector3 Pillow = new(0.7f, 2.2f, 0);

    // The time in which the wings move down, in seconds.
    private const float WingBeat = 0.16f;

    // The pelican shuts its eye, very close. It opens again, and the loudspeaker is in it.
    private void CloseTheEye(SceneObject page)
    {
        const double opens = 10.5;
        var middle = new Vector3(-0.2f, 2.8f, 0);
        AddQuiet(page, 9, opens, picture => AddNearEye(picture, middle, isAsleep: true).AddLid(paints, 1, 4.7f));
        AddLoud(page, opens, 11, middle, 4.4f, picture =>
        {
            var eye = AddNearEye(picture, middle, isAsleep: false);
            eye.AddLoudspeaker(paints, 1, 4.3f, Groove(opens, 11));
            AddLashes(eye.Part("Lashes", default).Grows(course.Bar(opens), 0.25f));
            picture.Part("Cable", new(0, 0, -1)).AddCableInto(paints.Ink, middle, 4.3f, -46, new(20, -9), new(7, -4.6f));
        });
    }

    // Adds a head that is larger than the screen, and returns its empty eye. The nightcap covers the upper edge of a sleeping eye.
    private SceneObject AddNearEye(SceneObject picture, Vector3 middle, bool isAsleep)
    {
        // Only wide windows show the neck.
        Vector3[] neck = [new(-24, -22, 18), new(-14, -9, 15), new(-7, -2, 14)];
        picture.AddTube(0, neck, paints.Cream);
        picture.AddFeathers(12, paints.Ink, neck);
        picture.Draw(3, paints.Cream, Oval(middle.X - 0.75f, middle.Y - 0.7f, 18, 18));
        pelican.AddHead(picture.Part("Head", middle + new Vector3(-0.75f, -1.1f, -0.2f), new(0, 0, -12)).Sized(5), 0, 8, 3);
        var eye = picture.Part("Eye", middle + new Vector3(0, 0, isAsleep ? -0.7f : -1.1f));
        eye.Draw(0, paints.Peach, Oval(0, 0, 10.4f, 10.4f));
        return eye;
    }

    // Adds the upper edge of an open eye, with three lashes.
    private void AddLashes(SceneObject lashes)
    {
        lashes.Draw(1, paints.Ink, Ink.Stroke(Curve(new(-4.2f, 2.4f, 0.1f), new(-2.6f, 4.2f, 0.6f), new(0, 5, 0.8f), new(2.6f, 4.2f, 0.6f),
            new(4.2f, 2.4f, 0.1f))));
        foreach (var x in new[] { -2.3f, 0, 2.3f })
            lashes.Draw(1, paints.Ink, Ink.Stroke(new(x, 4.9f - 0.1f * x * x, 0.6f), new(1.4f * x, 6.4f - 0.14f * x * x, 0.4f)));
    }

    // The pelican flies away in silence, but the loudspeaker catches its feet.
    private void FlyAway(SceneObject page)
    {
        const double follows = 12;
        AddQuiet(page, 11, follows, picture => AddFlyer(picture, isAsleep: true));
        AddLoud(page, follows, 13, new(0, -0.2f, 0), 3.2f, picture =>
        {
            AddFlyer(picture, isAsleep: false);
            picture.Part("Loudspeaker", new(0, -0.2f, -0.3f)).AddLoudspeaker(paints, 0, 3.2f, Groove(follows, 13));
            picture.Part("Cable", new(0, 0, -0.3f)).AddCableInto(paints.Ink, new(0, -0.2f, 0), 3.2f, 4, new(20, -3), new(7, 0.6f));
        });
    }

    private void AddFlyer(SceneObject page, bool isAsleep)
    {
        var groove = Groove(11, 13);
        var bird = page.Part("Bird", new(0, 4.5f, -0.5f))
            .Answers(groove, static beat => (beat.move, beat.attack, beat.release) = (new(0, -0.5f, 0), WingBeat, 0.5f));
        foreach (var side in Pages.Sides)
        {
            var wing = bird.Part("Wing", default).Answers(groove, beat => (beat.turn, beat.attack, beat.release) = (new(0, 0, -8 * side), WingBeat, 0.5f));
            foreach (var (i, paint) in new[] { paints.Ink, paints.Coral, paints.Beak, paints.Cream }.Index()) wing.AddTube(i, Band(i, side), paint);
            wing.AddFeathers(4, paints.Ink, [.. Band(3, side).Reverse()]);
            pelican.AddLeg(bird.Part("Leg", new(1.2f * side, -1.4f, 0)).Sized(0.44f), 0);
        }

        bird.Draw(8, paints.Cream, Oval(0, 0.4f, 5.6f, 6));
        pelican.AddFace(bird.Part("Face", new(0, 1.5f, -0.6f)).Sized(0.62f), 0, isAsleep);

        // Returns a band of feathers along a wing.
        static Vector3[] Band(int i, int side) => Curve(new(0, -0.6f + 0.6f * i, 2), new(5 * side, 0.2f + i, 2), new(10 * side, -0.2f + i, 1.8f),
            new((17 - i) * side, -4 + 1.2f * i, 0.4f));
    }

    // The pelican hangs over the sleeping loudspeaker like a wet towel, with the plug in its beak.
    private void HangOverTheLoudspeaker(SceneObject page) => AddQuiet(page, 13, 14, picture =>
    {
        picture.Part("Loudspeaker", Pillow).AddSleepingLoudspeaker(paints, 0, 3.1f, 215);
        AddTowel(picture, isAsleep: true);
        picture.Part("Cable", new(0, 0, -2.4f)).AddCable(paints, 0, paints.Ink, new(-24, 2), new(-8, 0.6f), new(-5, 0.2f), new(-3.6f, 0.2f));
    });

    // The plug has dropped into the loudspeaker, whose sound shakes the neck.
    private void ShakeTheNeck(SceneObject page) => AddLoud(page, 14, 15, Pillow, 2.6f, picture =>
    {
        picture.Part("Loudspeaker", Pillow).AddLoudspeaker(paints, 0, 3.1f, Groove(14, 15));
        AddTowel(picture, isAsleep: false);
        picture.AddCableInto(paints.Ink, Pillow, 3.1f, 215, new(-24, -2), new(-8, -1));
    });

    // Adds a pelican whose neck hangs over the loudspeaker.
    private void AddTowel(SceneObject picture, bool isAsleep)
    {
        pelican.AddBody(picture.Part("Body", new(11, -5.4f, -1.3f)).Sized(-1), 0);
        pelican.AddNeck(picture, 24, new(5, -4, 4.4f), new(4.7f, 0, 3.2f), new(4.6f, 3.4f, 2.5f), new(2.6f, 6.4f, 2.3f), new(-0.6f, 7, 2.2f), new(-3, 6, 2.3f));
        pelican.AddHead(picture.Part("Head", new(-3.6f, 5, -1.5f), new(0, 0, -86)).Sized(0.9f), 0, 5.6f, 1.8f, isAsleep);
    }

    // The pelican catches the loudspeaker in its pouch and rocks it like a baby. It falls asleep, and wakes up again.
    private void RockTheLoudspeaker(SceneObject page)
    {
        const double sleeps = 16.5, wakes = 17.75;
        var caught = new Vector3(-2, 4, 0);
        AddLoud(page, 15, sleeps, caught, 3, picture =>
        {
            pelican.AddNeck(picture, 0, new(30, -14, 9), new(14, -6, 7), new(9, -1, 5), new(6.4f, 2, 3.6f), new(4.4f, 3.8f, 3));
            pelican.AddOpenHead(picture.Part("Head", new(4, 4, -0.3f)).Sized(-1), 0, 8.6f, 2.2f, (36, -36));
            picture.Part("Loudspeaker", caught).AddLoudspeaker(paints, 0, 2.2f, Groove(15, sleeps));
            picture.AddCableInto(paints.Coral, caught, 2.2f, 180, new Vector2(-20, 4));
        });
        AddQuiet(page, sleeps, wakes, picture =>
        {
            var plug = new Vector2(-4.2f, 4.4f);
            picture.AddCableToBeak(0, paints.Coral, plug);
            pelican.AddNeck(picture, 20, new(20, -30, 7), new(12, -13, 5), new(8, -5, 4.2f), new(6.4f, 0, 3.4f), new(5.6f, 4.4f, 2.6f), new(4, 7, 2.4f),
                new(2.4f, 6.6f, 2.4f));
            var head = picture.Part("Head", new(2.4f, 6.4f, -1.3f), new(0, 0, 14)).Sized(-1);
            AddCradle(head.Part("Pouch", new(3.2f, -0.5f, 0.2f), new(0, 0, 14)));
            pelican.AddHead(head, 0, 7.2f, 1.2f, isAsleep: true);
            picture.Part("Cable", new(0, 0, -2.2f)).AddCable(paints, 0, paints.Coral, plug, plug - new Vector2(0, 1.4f));
        });
        AddLoud(page, wakes, 19, new(-0.4f, 2.6f, 0), 4.6f, AddBalloon);
    }

    // Adds a pouch that swings from side to side with the sleeping loudspeaker in it.
    private void AddCradle(SceneObject pouch)
    {
        var swing = pouch.Sways(course.Bar(16.25), (float)course.Song.BarLength / 2, 4, new(0, 0, 12));
        swing.Draw(0, paints.Coral, Blob(1,
            (-1.5f, 0.4f), (-1.5f, -1.4f), (-2.8f, -3.8f), (-2.6f, -6.4f), (0, -7.8f), (2.6f, -6.4f), (2.8f, -3.8f), (1.5f, -1.4f), (1.5f, 0.4f)));
        swing.Part("Loudspeaker", new(0, -5, -0.1f)).AddSleepingLoudspeaker(paints, 0, 2.1f, 90);
    }

    // Adds a pouch that the sound has blown up like a balloon.
    private void AddBalloon(SceneObject page)
    {
        var middle = new Vector3(-0.6f, 2.2f, 0);
        var balloon = page.Part("Balloon", middle).Answers(Groove(17, 19), static beat => (beat.stretch, beat.release) = (new(1.06f, 1.06f, 1), 0.4f));
        balloon.DrawCurved(0, paints.Coral, Oval(0, 0, 9.6f, 9.4f));
        balloon.Draw(1, paints.Peach, Ink.Stroke(Spiral(new(125, 165), new(4), new(0.2f, 0.6f))));
        balloon.Part("Loudspeaker", new(0, -0.4f, -0.2f)).AddLoudspeaker(paints, 0, 2.4f, Groove(17, 19));
        pelican.AddNeck(page, 12, new(26, -20, 12), new(14, -8, 7), new(8.6f, 0, 4.6f), new(6.6f, 4, 3.2f), new(4.4f, 6.8f, 2.6f));
        pelican.AddHead(page.Part("Head", new(4, 7, -0.8f)).Sized(-1), 0, 8.4f, 0.4f);
    }
}
