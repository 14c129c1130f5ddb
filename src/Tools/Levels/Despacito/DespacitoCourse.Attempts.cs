using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures in which the pelican tries to hide the loudspeaker in itself.
internal sealed partial class DespacitoCourse
{
    // The pelican sleeps with the loudspeaker in its pouch and the plug in its beak. The beak drops the plug, and the sound throws it open.
    private void WakeUp(SceneObject page)
    {
        AddQuiet(page, 1, FirstSound, DrawSleeper);
        AddLoud(page, FirstSound, 3, new(0, 0.6f, 0), 3.2f, awake =>
        {
            pelican.AddBreast(awake.Sized(1.7f), 6);
            pelican.AddForehead(awake.Part("Head", new(0, 4.7f, -0.4f)).Sized(1.56f), 0);
            AddOpenBeak(awake.Part("Beak", new(0, 0.8f, -1.2f)).Sized(0.86f));
            awake.Part("Cable", new(0, 0, -1.8f)).AddCableInto(paints.Ink, new(0, 0.6f, 0), 2.6f, -34, new(20, -6), new(7, -3.4f));
        });
    }

    private void DrawSleeper(SceneObject page)
    {
        const double falls = 1.94;
        var plug = new Vector2(2.9f, 6);
        page.AddCableToBeak(0, paints.Ink, plug);
        pelican.AddBody(page.Part("Body", new(-13, -4.4f, -1.2f)).Sized(1.1f), 0);
        pelican.AddNeck(page, 20, new(-8, -5, 4.4f), new(-5, -2.4f, 3.6f), new(-3.4f, 1, 2.9f), new(-2.9f, 4, 2.4f), new(-1.4f, 6, 2.4f));
        var pouch = pelican.AddHead(page.Part("Head", new(-1.2f, 6, 0)), 24, 6.2f, 8.6f, isAsleep: true);
        pouch.Part("Loudspeaker", new(0, -5.2f, -2)).AddSleepingLoudspeaker(paints, 0, 2.5f, 90);
        pouch.Part("Plug", new(plug.X + 1.2f - 3.45f, 0, -2.3f)).Steps(new(0, -0.8f, 0), course.Bar(falls))
            .AddCable(paints, 0, paints.Ink, new(0, 0.6f), new(0, -0.2f));
    }

    // Adds a wide open beak that is seen from the front, with the loudspeaker in it.
    private void AddOpenBeak(SceneObject beak)
    {
        foreach (var (i, (less, upper, lower)) in new[] { (0, paints.Beak, paints.BeakShade), (0.8f, paints.CoralShade, paints.Coral) }.Index())
        {
            var corner = new Vector3(5.3f - 1.3f * less, 0, 0);
            beak.Draw(i, upper, Ink.Shape(corner, new(0, 4.9f - 1.2f * less, 0), -corner));
            beak.Draw(i, lower, Ink.Shape(Twofold([.. Curve(new(0, -10.4f + less, 0), new(1.4f - 0.3f * less, -9.8f + less, 0),
                new(4.1f - less, -5.4f, 0), corner), default])));
        }

        beak.Part("Loudspeaker", new(0, -0.2f, -0.2f)).AddLoudspeaker(paints, 0, 3, Groove(FirstSound, 3));
    }

    // The pelican swallows the loudspeaker, which gets stuck in its neck.
    private void SwallowTheLoudspeaker(SceneObject page)
    {
        const double gulps = 4;
        var thrown = new Vector3(0, 7.2f, 0);
        AddLoud(page, 3, gulps, thrown, 2.4f, bird =>
        {
            pelican.AddNeck(bird, 0, new(24, -9, 7), new(12, -5.4f, 5.6f), new(7, -3.4f, 4.6f), new(3, -1.6f, 3.6f), new(0.6f, 0, 2.8f));
            pelican.AddOpenHead(bird.Part("Head", new(0.2f, 0.9f, -0.3f), new(0, 0, 70)), 0, 8, 1.6f, (54, -14));
            bird.Part("Loudspeaker", thrown).AddLoudspeaker(paints, 0, 2.2f, Groove(3, gulps));
            bird.AddCableInto(paints.Coral, thrown, 2.2f, 90, new Vector2(0, 14));
        });
        var stuck = new Vector3(0, 2, 0);
        AddLoud(page, gulps, 5, stuck, 3.3f, bird =>
        {
            bird.AddCableToBeak(0, paints.Coral, new(3, 7));
            pelican.AddNeck(bird, 1, new(24, -10, 8), new(12, -5, 6), new(6, -3, 4.6f), new(2, -0.6f, 4));
            pelican.AddNeck(bird, 4, new(-0.2f, 4.2f, 2.8f), new(-0.4f, 6.4f, 2.4f));
            var lump = bird.Part("Loudspeaker", stuck + new Vector3(0, 0, -0.4f));
            lump.DrawCurved(0, paints.Cream, Oval(0, 0, 8.2f, 8));
            lump.AddFeatherRings(1, paints.Ink, 3, 3.4f, 3.5f);
            lump.AddLoudspeaker(paints, 2, 2.7f, Groove(gulps, 5));
            pelican.AddHead(bird.Part("Head", new(-0.3f, 6.6f, -0.8f)).Sized(0.86f), 0, 6, 1.4f);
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
                new(2, 5.2f, 0), new(1.5f, 7, 0), new(0, 8, 0)))));
            bird.Part("Belly", new(0, 0.2f, 0)).AddFeatherRings(3, paints.Ink, 3, 1, 3.6f);
            pelican.AddFace(bird.Part("Face", new(0, 6.2f, -0.3f)).Sized(0.62f), 0, isAsleep: true);
        });
        AddLoud(page, bursts, 7, new(0, 0.5f, 0), 4, bird =>
        {
            AddLegs(bird, -1.6f);
            AddFlyingFeathers(bird);
            bird.Part("Loudspeaker", new(0, 0.5f, -0.1f)).AddLoudspeaker(paints, 0, 4, Groove(bursts, 7));
            bird.Part("Cable", new(0, 0, -0.5f)).AddCableInto(paints.Ink, new(0, 0.5f, 0), 4, 48, new(4.6f, 14), new(4.7f, 8));
            pelican.AddFace(bird.Part("Face", new(0, 6, -0.6f)).Sized(0.62f), 0);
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
            AddHen(bird, 10, 6.6f, isAsleep: false);
        });
        AddQuiet(page, pulls, 9, picture =>
        {
            AddNest(picture);
            var bird = picture.Part("Bird", new(0, 0.4f, 0));
            bird.Part("Loudspeaker", default).AddSleepingLoudspeaker(paints, 0, 3.4f, -4);
            AddHen(bird, 8.2f, 2.8f, isAsleep: true).AddCable(paints, 3, paints.Ink, new(-40, -1), new(-24, -2.3f), new(-8, -3.3f), new(6.4f, -3.4f));
        });
    }

    // Adds a pelican that sits on something round, and returns its face. It has feathers up to the height `feathers`.
    private SceneObject AddHen(SceneObject bird, float width, float feathers, bool isAsleep)
    {
        bird.DrawCurved(12, paints.Cream, Oval(0, 3.9f, width, 5.8f));
        bird.AddFeathers(13, paints.Ink, Curve(new(0, 1.2f, 0.66f * width), new(0, 0.5f * feathers, 0.9f * width), new(0, feathers, 0.7f * width)));
        foreach (var side in Pages.Sides) pelican.AddLeg(bird.Part("Leg", new(0.32f * width * side, 2, -0.45f)).Sized(0.5f), 0);
        var face = bird.Part("Face", new(0, 6.2f, -0.7f)).Sized(0.62f);
        pelican.AddFace(face, 0, isAsleep);
        return face;
    }

    private void AddNest(SceneObject page) =>
        AddGround(page, 8, paints.Coral, Curve(new(-40, -6, 0), new(-12, -4, 0), new(0, -2.4f, 0), new(12, -4, 0), new(40, -6, 0)));
}
