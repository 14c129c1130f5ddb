using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures from the night on.
internal sealed partial class DespacitoCourse
{
    // The pelican rocks the loudspeaker in its pouch like a baby. It falls asleep, and wakes up again.
    private void RockTheLoudspeaker(SceneObject page)
    {
        const double sleeps = 16.5, wakes = 17.75;
        AddLoud(page, 15, sleeps, new(1.2f, 2, 0), 1.4f, picture =>
        {
            picture.AddCableToBeak(0, paints.Coral, new(3.2f, 7));
            AddCradle(picture, 0.86f, isAsleep: false);
        });
        AddQuiet(page, sleeps, wakes, picture =>
        {
            picture.AddCableToBeak(0, paints.Coral, new(4.2f, 7));
            AddCradle(picture, 1, isAsleep: true);
            picture.Part("Cable", new(0, 0, -2.2f)).AddCable(paints, 0, paints.Coral, new(4.2f, 7), new(4.2f, 4.4f));
        });
        AddLoud(page, wakes, 19, new(0.6f, 2.6f, 0), 1.8f, AddFullPouch);
    }

    // Adds a pelican whose pouch swings from side to side with the loudspeaker in it.
    private void AddCradle(SceneObject page, float size, bool isAsleep)
    {
        var near = new Vector3(1, 5, 0);
        var picture = page.Part("Near", near + new Vector3(0, -0.6f, 0)).Sized(size).Part("Picture", -near);
        var swing = picture.Part("Pouch", new(1.1f, 7, -0.5f)).Sways(course.Bar(14.75), (float)course.Song.BarLength / 2, 4, new(0, 0, 22)).Sized(0.88f);
        swing.Draw(0, paints.Coral, Blob(1,
            (-1.3f, 0.4f), (-1.5f, -1.8f), (-3, -4.8f), (-2.9f, -8), (0, -9.8f), (2.9f, -8), (3, -4.8f), (1.5f, -1.8f), (1.3f, 0.4f)));
        var loudspeaker = swing.Part("Loudspeaker", new(0, -6.4f, -0.2f));
        loudspeaker.AddLoudspeaker(paints, 0, 2.4f, Groove(15, 18));
        if (isAsleep) loudspeaker.AddLid(paints, 9, 2.1f);
        pelican.AddNeck(picture, 24, new(-20, -34, 7), new(-12, -15, 5), new(-9.4f, -6, 4.2f), new(-8, 0, 3.4f), new(-6.6f, 4.4f, 2.6f),
            new(-5, 7.6f, 2.3f), new(-3.2f, 8, 2.4f));
        pelican.AddHead(picture.Part("Head", new(-3, 8, -1.4f)), 0, 8, 1.9f, isAsleep);
    }

    // Adds a pouch that is as large as the page. Only the rings of sound in it are visible.
    private void AddFullPouch(SceneObject page)
    {
        var middle = new Vector3(0.6f, 2.6f, 0);
        page.Draw(0, paints.Coral, Blob(1,
            (-3, 8), (-4.8f, 5.4f), (-5.1f, 2.4f), (-3.4f, -1.6f), (0.6f, -3.2f), (4.6f, -1.6f), (6.3f, 2.4f), (6, 5.4f), (4.4f, 8)));
        var rings = page.Part("Rings in the pouch", middle).Answers(Groove(17, 19), static beat => (beat.stretch, beat.release) = (new(1.12f, 1.12f, 1), 0.4f));
        for (var i = 0; i < 3; i++) rings.AddRing(1, i == 0 ? paints.Cream : paints.Peach, 0.9f + 1.6f * i, 1.7f + 1.6f * i);
        pelican.AddNeck(page, 8, new(-26, -20, 12), new(-14, -8, 7), new(-9, 0, 5), new(-7, 5, 3.4f), new(-4, 7.6f, 3));
        pelican.AddHead(page.Part("Head", new(-3, 7.4f, -0.8f)).Sized(1.2f), 0, 7, 0.4f);
    }

    // The loudspeaker sinks in the sea like the sun. The pelican sleeps, until the sound lifts the sea.
    private void SinkTheLoudspeaker(SceneObject page)
    {
        const float horizon = 2.2f, water = 0.2f;
        const double sinks = 20, returns = 21;
        var sun = new Vector3(0, horizon, 0);
        AddLoud(page, 19, sinks, sun, 5.3f, picture =>
        {
            picture.Part("Loudspeaker", sun + new Vector3(0, 0, -0.3f)).AddLoudspeaker(paints, 0, 5.3f, Groove(19, sinks));
            picture.Part("Cable", new(0, 0, -0.3f)).AddCableInto(paints.Ink, sun, 5.3f, 112, new Vector2(-2.8f, 14));
            AddSea(picture, horizon);
            AddSwimmer(picture.Part("Bird", new(-1.6f, 0.6f, -1.4f)).Sized(0.4f));
        });
        AddQuiet(page, sinks, returns, picture =>
        {
            AddSea(picture, water - 0.8f);
            picture.AddCableToBeak(0, paints.Ink, new(-3.6f, 7));
            AddSleepingSwimmer(picture.Part("Bird", new(0.4f, water + 1.4f, -1)).Sized(0.62f));
            picture.Part("Cable", new(0, 0, -2)).AddCable(paints, 0, paints.Ink, new(-3.6f, 6.6f), new(-3.6f, 5.7f));
        });
        AddLoud(page, returns, 22, new(0, -4, 0), 0.5f, picture =>
        {
            AddSea(picture, water - 2);
            var hill = picture.Part("Hill", new(0, -4, -0.9f));
            for (var i = 8; i > 0; i--) hill.Draw(8 - i, i % 2 == 0 ? paints.Sea : paints.Mint, Oval(0, 0, 2.2f * i, 2 * i));
            AddSwimmer(picture.Part("Bird", new(-1.2f, 4, -1.4f)).Sized(0.38f));
        });
    }

    // Adds the sea. Its waves are straight lines, and nearer ones are wider apart.
    private void AddSea(SceneObject page, float water)
    {
        AddGround(page, 12, paints.Sea, new(-40, water, 0), new(40, water, 0));
        for (var i = 1; i < 6; i++) page.Draw(13, paints.Mint, Box(-40, 40, water - 0.42f * i * (i + 0.6f), water - 0.42f * i * (i + 0.6f) + 0.12f * i));
    }

    // Adds a whole pelican that swims. It is 18 units long.
    private void AddSwimmer(SceneObject bird)
    {
        pelican.AddNeck(bird, 0, new(4, 1, 4), new(6.6f, 3.4f, 2.8f), new(5.6f, 6.6f, 2.2f), new(6.4f, 9, 2.3f));
        pelican.AddBody(bird, 4);
        pelican.AddHead(bird.Part("Head", new(7, 9.2f, -0.5f), new(0, 0, -16)), 0, 8, 2.4f);
    }

    // Adds a pelican that swims with its beak on its back.
    private void AddSleepingSwimmer(SceneObject bird)
    {
        pelican.AddBody(bird, 0);
        pelican.AddNeck(bird, 8, new(5, 0.6f, 4.4f), new(7, 3.4f, 3.4f), new(6.6f, 7, 2.6f), new(4, 8.2f, 2.4f));
        pelican.AddHead(bird.Part("Head", new(3.4f, 8, -0.6f)).Sized(-1.1f, default, 4), 0, 9, 1.4f, isAsleep: true);
    }

    // The sea has pushed the loudspeaker over the pelican's head, like a swim ring.
    private void WearTheLoudspeaker(SceneObject page)
    {
        var middle = new Vector3(0, 3.8f, 0);
        AddLoud(page, 22, 23, middle, 5.2f, picture =>
        {
            pelican.AddBreast(picture, 6);
            picture.Part("Loudspeaker", middle + new Vector3(0, 0, -0.5f)).AddLoudspeaker(paints, 0, 5.2f, Groove(22, 23));
            picture.Part("Cable", new(0, 0, -0.5f)).AddCableInto(paints.Ink, middle, 5.2f, 50, new Vector2(4.8f, 14));
            pelican.AddFace(picture.Part("Face", middle + new Vector3(0, 0.8f, -0.9f)).Sized(0.8f), 0);
            AddSea(picture.Part("Sea", new(0, 0, -1.6f)), -0.4f);
        });
    }

    // The pelican ties its neck around the loudspeaker.
    private void TieTheNeck(SceneObject page)
    {
        var middle = new Vector3(-0.2f, 5.2f, 0);
        AddLoud(page, 23, 25, middle, 6, picture =>
        {
            picture.Part("Loudspeaker", middle).AddLoudspeaker(paints, 1, 4.9f, Groove(23, 25));
            var knot = new Knot(1.42f, 1.6f);
            var start = middle + knot.Start;
            pelican.AddNeck(picture, 10, new(-24, -8, 8), new(-12, -3, 4), new(-5, 0.2f, 2), start);
            knot.Draw(picture.Part("Knot", middle), 13, paints.Cream, paints.Ink);
            picture.AddTube(21, [start, new(0.6f, 0.7f, 1.7f), new(1.2f, 0.6f, 1.8f)], paints.Cream);
            pelican.AddHead(picture.Part("Head", new(1.2f, 0.4f, -1.3f)), 0, 6, 2);
        });
    }

    // The pelican pulls the cable out of the back of the loudspeaker.
    private void PullTheCable(SceneObject page)
    {
        var middle = new Vector3(-2, 5.4f, 0);
        AddLoud(page, 25, 26, middle, 4, picture =>
        {
            picture.Part("Loudspeaker", middle).AddBackOfLoudspeaker(paints, 0, 4.2f);
            picture.Part("Cable", new(0, 0, -0.5f)).AddCableInto(paints.Coral, middle, 0.3f, -65, new Vector2(-0.2f, 1.4f));
            pelican.AddNeck(picture, 12, new(32, -16, 8), new(14, -7, 4.4f), new(7.6f, -4.4f, 3.6f), new(3, -1.6f, 3));
            pelican.AddHead(picture.Part("Head", new(2.5f, -0.8f, -0.9f)).Sized(-1.1f, default, -38), 0, 4.4f, 1.6f);
        });
    }

    // The pelican holds the plug again. It must not sleep, but its eye closes, and the plug slips.
    private void HoldThePlug(SceneObject page) => AddQuiet(page, 26, 27, picture =>
    {
        var plug = new Vector2(3.2f, 4.6f);
        picture.AddCableToBeak(0, paints.Ink, plug);
        picture.Part("Loudspeaker", new(plug.X, -0.2f, 0)).AddLoudspeaker(paints, 0, 2.2f, []);
        pelican.AddNeck(picture, 8, new(-24, -14, 9), new(-10, -6, 7), new(-5.8f, 0, 5), new(-4.8f, 4, 4.2f), new(-3.2f, 6.4f, 4));
        var head = picture.Part("Head", new(-2.4f, 5.9f, -0.7f)).Sized(2.1f);
        pelican.AddHead(head, 0, 4.7f, 1.2f);
        AddHeavyLid(head.Part("Lid", new(0.1f, 0.25f, -0.6f)));
        picture.Part("Cable", new(0, 0, -1.6f)).Steps(new(0, -0.25f, 0), course.Bar(26.5), course.Bar(26.75))
            .AddCable(paints, 0, paints.Ink, plug + new Vector2(0, 0.3f), plug - new Vector2(0, 0.5f));
    });

    // Adds a lid that covers the upper half of an eye.
    private void AddHeavyLid(SceneObject lid)
    {
        lid.Draw(0, paints.Peach, Ink.Shape([.. Enumerable.Range(0, 19).Select(static i => Around(10 * i, 1)), new(0, -0.14f, 0)]));
        lid.Draw(1, paints.Ink, Ink.Stroke(Curve(new(-0.98f, 0.12f, 0.06f), new(-0.5f, -0.08f, 0.16f), new(0, -0.14f, 0.18f), new(0.5f, -0.08f, 0.16f),
            new(0.98f, 0.12f, 0.06f))));
    }

    // The pelican embraces the loudspeaker and pulls its plug. The loudspeaker falls asleep, too.
    private void PullThePlug(SceneObject page)
    {
        var ends = 1 + course.Song.End / course.Song.BarLength;
        AddLoud(page, 27, ends, new(0.4f, 4, 0), 3.2f, picture =>
        {
            AddEmbrace(picture, Groove(27, ends), isAsleep: false);
            picture.Part("Cable", new(0, 0, -1.4f)).AddCableInto(paints.Coral, new(0.4f, 4, 0), 3.2f, -90, new Vector2(0.4f, -2.6f));
        });
        AddQuiet(page, ends, double.MaxValue, picture =>
        {
            AddEmbrace(picture, [], isAsleep: true).AddLid(paints, 9, 2.8f);
            picture.Part("Plug", new(0.35f, -2.5f, -1.4f)).AddPlug(paints, 0, paints.Coral);
        });
    }

    // Adds a pelican that bends its neck around the loudspeaker, and returns the loudspeaker.
    private SceneObject AddEmbrace(SceneObject page, PlayedNote[] groove, bool isAsleep)
    {
        pelican.AddBody(page.Part("Body", new(10, -5.4f, -1.3f)).Sized(-1), 0);
        var loudspeaker = page.Part("Loudspeaker", new(0.4f, 4, -0.5f));
        loudspeaker.AddLoudspeaker(paints, 0, 3.2f, groove);
        pelican.AddNeck(page, 24, new(4, -4, 4), new(5, 0, 3), new(5, 4.4f, 2.4f), new(3, 7.6f, 2.2f), new(-0.6f, 8.2f, 2.2f), new(-3, 7, 2.3f));
        pelican.AddHead(page.Part("Head", new(-3.6f, 6, -1.5f), new(0, 0, -78)), 0, 8, 1.6f);
        if (isAsleep) page.Part("Eye", new(-3.3f, 6, -2.2f)).AddLid(paints, 0, 1);
        return loudspeaker;
    }
}
