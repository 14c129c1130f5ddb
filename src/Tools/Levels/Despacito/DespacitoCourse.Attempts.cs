using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the day.
internal sealed partial class DespacitoCourse
{
    // The pelican sleeps with the loudspeaker in its pouch and the plug in its beak. The beak drops the plug, and the sound throws it open.
    private void WakeUp(SceneObject page)
    {
        const double wakes = 2;
        AddQuiet(page, 1, wakes, DrawSleeper);
        AddLoud(page, wakes, 3, new(0, 1.6f, 0), 3.2f, awake =>
        {
            pelican.AddBreast(awake.Sized(1.7f), 6);
            pelican.AddForehead(awake.Part("Head", new(0, 5.4f, -0.4f)).Sized(2), 0);
            AddOpenBeak(awake.Part("Beak", new(0, 1.8f, -1.2f)));
            awake.Part("Cable", new(0, 0, -1.8f)).AddCableInto(paints.Ink, new(0, 1.6f, 0), 3, -34, new(20, -6), new(7, -3.4f));
        });
    }

    private void DrawSleeper(SceneObject page)
    {
        const double falls = 1.94;
        page.AddCableToBeak(0, paints.Ink, new(1.5f, 7));
        pelican.AddBody(page.Part("Body", new(-13, -4.4f, -1.2f)).Sized(1.1f), 0);
        pelican.AddNeck(page, 20, new(-8, -3.6f, 4.4f), new(-4.9f, -1, 3.4f), new(-4.5f, 2.4f, 2.7f), new(-4.2f, 5.2f, 2.4f), new(-2.6f, 6.9f, 2.4f));
        var pouch = pelican.AddHead(page.Part("Head", new(-2.4f, 6.9f, 0)), 24, 7.1f, 9.8f, isAsleep: true);
        pouch.Part("Loudspeaker", new(0, -5.6f, -2)).AddLoudspeaker(paints, 0, 2.7f, []);
        pouch.Part("Plug", new(0, 0, -2.3f)).Steps(new(0, -1, 0), course.Bar(falls)).AddCable(paints, 0, paints.Ink, new(0, 0.6f), new(0, -0.5f));
    }

    // Adds a wide open beak that is seen from the front, with the loudspeaker in it.
    private void AddOpenBeak(SceneObject beak)
    {
        foreach (var (i, (less, upper, lower)) in new[] { (0, paints.Beak, paints.BeakShade), (0.8f, paints.CoralShade, paints.Coral) }.Index())
        {
            var corner = new Vector3(5.3f - 1.3f * less, 0, 0);
            beak.Draw(i, upper, Ink.Shape(corner, new(0, 6.2f - 1.4f * less, 0), -corner));
            beak.Draw(i, lower, Ink.Shape(Twofold([.. Curve(new(0, -10.4f + less, 0), new(1.4f - 0.3f * less, -9.8f + less, 0),
                new(4.1f - less, -5.4f, 0), corner), default])));
        }

        beak.Part("Loudspeaker", new(0, -0.2f, -0.2f)).AddLoudspeaker(paints, 0, 3, Groove(2, 3));
    }

    // The pelican swallows the loudspeaker, which gets stuck in its neck.
    private void SwallowTheLoudspeaker(SceneObject page)
    {
        const double gulps = 4;
        AddLoud(page, 3, gulps, new(0.4f, 5.9f, 0), 2.7f, picture =>
        {
            var bird = picture.Part("Bird", new(0, 0.7f, 0)).Sized(0.9f);
            pelican.AddNeck(bird, 0, new(24, -8, 7), new(12, -4.4f, 5.6f), new(7, -2, 4.6f), new(3.6f, 0, 3.8f), new(1.4f, 1.4f, 3.2f), new(0.7f, 2.2f, 3));
            pelican.AddOpenHead(bird.Part("Head", new(0.7f, 1.9f, -0.3f), new(0, 0, 92)), 0, 8, 2.4f, (30, -30));
            bird.Part("Loudspeaker", new(0.4f, 5.8f, -1)).AddLoudspeaker(paints, 0, 2.5f, Groove(3, gulps));
            bird.Part("Cable", new(0, 0, -1)).AddCableInto(paints.Coral, new(0.4f, 5.8f, 0), 2.5f, 90, new Vector2(0.4f, 14));
        });
        AddLoud(page, gulps, 5, new(0, 2.8f, 0), 1, bird =>
        {
            bird.AddCableToBeak(0, paints.Coral, new(2.6f, 7.4f));
            pelican.AddNeck(bird, 1, new(24, -8, 7), new(12, -3.4f, 5), new(7, -0.6f, 4), new(3, 1.6f, 4));
            bird.DrawCurved(3, paints.Cream, Ink.Stroke(Curve(new(-0.2f, -1, 2.4f), new(-0.2f, -0.2f, 6), new(-0.1f, 1.2f, 8.2f), new(0, 3.1f, 9),
                new(0, 5, 7.2f), new(0, 6.4f, 4), new(0, 7.6f, 2.6f))));
            var lump = bird.Part("Lump", new(0, 3.1f, -0.25f)).Answers(Groove(gulps, 5), beat => (beat.stretch, beat.release) = (new(1.08f, 1.08f, 1), 0.4f));
            lump.AddFeatherRings(0, paints.Ink, 3, 1.5f, 3.7f);
            lump.Draw(0, paints.Ink, Oval(0, 0, 1.6f, 1.6f));
            pelican.AddHead(bird.Part("Head", new(-0.3f, 7.6f, -0.4f)).Sized(0.9f), 0, 6, 1.6f);
        });
    }

    // The loudspeaker has reached the belly. The pelican is content, until the belly plays so loudly that its feathers fly off.
    private void FeelTheBelly(SceneObject page)
    {
        const double bursts = 6;
        AddQuiet(page, 5, bursts, bird =>
        {
            AddLegs(bird, -2.4f);
            bird.DrawCurved(2, paints.Cream, Ink.Shape(Twofold(Curve(new(0, -3.6f, 0), new(3.4f, -2.8f, 0), new(4.8f, 0, 0), new(3.8f, 3.2f, 0),
                new(2, 5.6f, 0), new(1.5f, 8, 0), new(0, 9, 0)))));
            bird.Part("Belly", new(0, 0.4f, 0)).AddFeatherRings(3, paints.Ink, 3, 1, 3.6f);
            pelican.AddFace(bird.Part("Face", new(0, 7.6f, -0.3f)).Sized(0.7f), 0, isAsleep: true);
        });
        AddLoud(page, bursts, 7, new(0, 1.4f, 0), 4.4f, bird =>
        {
            AddLegs(bird, -1.6f);
            AddFlyingFeathers(bird);
            bird.Part("Loudspeaker", new(0, 1.4f, -0.1f)).AddLoudspeaker(paints, 0, 4.4f, Groove(bursts, 7));
            bird.Part("Cable", new(0, 0, -0.5f)).AddCableInto(paints.Ink, new(0, 1.4f, 0), 4.4f, 48, new(4.6f, 14), new(4.7f, 8));
            pelican.AddFace(bird.Part("Face", new(0, 7.6f, -0.6f)).Sized(0.7f), 0);
        });
    }

    // Adds feathers that fly off the belly to all sides.
    private void AddFlyingFeathers(SceneObject bird)
    {
        // The golden angle spreads the feathers evenly.
        const float goldenAngle = 137.5f, size = 4.6f, nearest = 5;
        const int count = 180;
        bird.DrawAll(1, paints.Cream, Enumerable.Range(0, count).Select(static i =>
        {
            var way = Around(goldenAngle * i, 1);
            return Plumage.Feather((nearest + MathF.Sqrt(i)) * new Vector2(way.X, way.Y), Vector2.Normalize(new(way.X + way.Y, way.Y - way.X)), size);
        }));
    }

    private void AddLegs(SceneObject bird, float height)
    {
        foreach (var side in Pages.Sides) pelican.AddLeg(bird.Part("Leg", new(2 * side, height, 0)).Sized(0.9f), 0);
    }

    // The pelican has laid the loudspeaker like an egg, and sits on it. It pulls the plug out, and the egg falls asleep, too.
    private void SitOnTheEgg(SceneObject page)
    {
        const double pulls = 8;
        AddLoud(page, 7, pulls, default, 3.4f, bird =>
        {
            bird.Part("Loudspeaker", default).AddLoudspeaker(paints, 0, 3.4f, Groove(7, pulls));
            bird.Part("Cable", new(0, 0, -0.1f)).AddCableInto(paints.Ink, default, 3.4f, -4, new(20, 1), new(7, -0.8f));
            AddNest(bird);
            AddHen(bird, 10.6f, 7.4f, isAsleep: false);
        });
        AddQuiet(page, pulls, 9, picture =>
        {
            AddNest(picture);
            var bird = picture.Part("Bird", new(0, 0.4f, 0));
            bird.Part("Loudspeaker", default).AddLoudspeaker(paints, 0, 3.4f, []);
            bird.Part("Lid", new(0, 0, -0.3f)).AddLid(paints, 0, 2.9f);
            AddHen(bird, 8.2f, 2.8f, isAsleep: true).AddCable(paints, 3, paints.Ink, new(-24, -2), new(-8, -3.2f), new(-4, -3.4f), new(4.6f, -3.4f));
        });
    }

    // Adds a pelican that sits on something round, and returns its face. It has feathers up to the height `feathers`.
    private SceneObject AddHen(SceneObject bird, float width, float feathers, bool isAsleep)
    {
        bird.DrawCurved(12, paints.Cream, Oval(0, 4.4f, width, 6.6f));
        bird.AddFeathers(13, paints.Ink, Curve(new(0, 1.4f, 0.66f * width), new(0, 0.5f * feathers, 0.9f * width), new(0, feathers, 0.7f * width)));
        foreach (var side in Pages.Sides) pelican.AddLeg(bird.Part("Leg", new(0.32f * width * side, 2, -0.45f)).Sized(0.5f), 0);
        var face = bird.Part("Face", new(0, 7.4f, -0.7f)).Sized(0.8f);
        pelican.AddFace(face, 0, isAsleep);
        return face;
    }

    private void AddNest(SceneObject page) =>
        AddGround(page, 8, paints.Coral, Curve(new(-40, -6, 0), new(-12, -4, 0), new(0, -2.4f, 0), new(12, -4, 0), new(40, -6, 0)));

    // The pelican shuts its eye, very close. It opens again, and the loudspeaker is in it.
    private void CloseTheEye(SceneObject page)
    {
        const double opens = 10.5;
        var middle = new Vector3(-0.2f, 2.8f, 0);
        AddQuiet(page, 9, opens, picture => AddNearEye(picture, middle).AddLid(paints, 1, 4.7f));
        AddLoud(page, opens, 11, middle, 4.4f, picture =>
        {
            var eye = AddNearEye(picture, middle);
            eye.AddLoudspeaker(paints, 1, 4.3f, Groove(opens, 11));
            AddLashes(eye.Part("Lashes", default).Grows(course.Bar(opens), 0.25f));
            picture.Part("Cable", new(0, 0, -1)).AddCableInto(paints.Ink, middle, 4.3f, -46, new(20, -9), new(7, -4.6f));
        });
    }

    // Adds a head that is larger than the screen, and returns its empty eye.
    private SceneObject AddNearEye(SceneObject picture, Vector3 middle)
    {
        // Only wide windows show the neck.
        Vector3[] neck = [new(-24, -22, 18), new(-14, -9, 15), new(-7, -2, 14)];
        picture.AddTube(0, neck, paints.Cream);
        picture.AddFeathers(12, paints.Ink, neck);
        picture.Draw(3, paints.Cream, Oval(middle.X - 0.75f, middle.Y - 0.7f, 18, 18));
        pelican.AddHead(picture.Part("Head", middle + new Vector3(-0.75f, -1.1f, -0.2f), new(0, 0, -12)).Sized(5), 0, 8, 3);
        picture.AddFeathers(12, paints.Ink, Curve([.. Enumerable.Range(0, 6).Select(i => middle + Around(30 + 26 * i, 7.7f) with { Z = 2.6f })]));
        var eye = picture.Part("Eye", middle + new Vector3(0, 0, -0.7f));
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
        var bird = page.Part("Bird", new(0, 5.8f, -0.5f)).Answers(groove, static beat => (beat.move, beat.release) = (new(0, -0.5f, 0), 0.5f));
        foreach (var side in Pages.Sides)
        {
            var wing = bird.Part("Wing", default).Answers(groove, beat => (beat.turn, beat.release) = (new(0, 0, -8 * side), 0.5f));
            foreach (var (i, paint) in new[] { paints.Ink, paints.Coral, paints.Beak, paints.Cream }.Index()) wing.AddTube(i, Band(i, side), paint);
            wing.AddFeathers(4, paints.Ink, [.. Band(3, side).Reverse()]);
            pelican.AddLeg(bird.Part("Leg", new(1.2f * side, -1.4f, 0)).Sized(0.44f), 0);
        }

        bird.Draw(8, paints.Cream, Oval(0, 0.4f, 5.6f, 6));
        pelican.AddFace(bird.Part("Face", new(0, 1.9f, -0.6f)).Sized(0.74f), 0, isAsleep);

        // Returns a band of feathers along a wing.
        static Vector3[] Band(int i, int side) => Curve(new(0, -0.6f + 0.6f * i, 2), new(5 * side, 0.2f + i, 2), new(10 * side, -0.2f + i, 1.8f),
            new((17 - i) * side, -4 + 1.2f * i, 0.4f));
    }

    // The pelican turns the loudspeaker to the wall, and sleeps with the plug in its beak.
    private void TurnTheLoudspeaker(SceneObject page) => AddQuiet(page, 13, 14, picture =>
    {
        picture.AddCableToBeak(0, paints.Ink, new(4.2f, 7));
        picture.Part("Loudspeaker", new(-1, 1.7f, 0)).AddBackOfLoudspeaker(paints, 0, 4.2f);
        pelican.AddNeck(picture, 8, new(-30, -16, 9), new(-12, -6, 6), new(-7, 0, 4), new(-6, 4, 3), new(-4.4f, 6.6f, 2.4f), new(-2.6f, 7.4f, 2.2f));
        pelican.AddHead(picture.Part("Head", new(-2.4f, 7.4f, -0.7f)), 0, 7.6f, 1.6f, isAsleep: true);
        picture.Part("Cable", new(0, 0, -1.4f)).AddCable(paints, 0, paints.Ink, new(4.2f, 6.9f), new(4.2f, 4.9f));
    });

    // The plug has dropped into the loudspeaker. The pelican snaps at the loudspeaker, to put it back into its pouch.
    private void SnapAtTheLoudspeaker(SceneObject page)
    {
        var middle = new Vector3(-1.2f, 4, 0);
        AddLoud(page, 14, 15, middle, 3, picture =>
        {
            pelican.AddNeck(picture, 0, new(30, -14, 9), new(14, -4, 7), new(9, 0.6f, 5), new(6, 3, 4), new(4, 4, 3.4f));
            pelican.AddOpenHead(picture.Part("Head", new(3.5f, 4, -0.3f)).Sized(-1.05f), 0, 7.8f, 2.2f, (33, -33));
            picture.Part("Loudspeaker", middle + new Vector3(0, 0, -1)).AddLoudspeaker(paints, 0, 2.5f, Groove(14, 15));
            picture.Part("Cable", new(0, 0, -1)).AddCableInto(paints.Ink, middle, 2.5f, 180, new Vector2(-20, 4));
        });
    }
}
