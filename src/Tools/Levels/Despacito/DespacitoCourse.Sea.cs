using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures at the sea.
internal sealed partial class DespacitoCourse
{
    // The pelican swims away from the loudspeaker and sleeps on its back. The sound returns and lifts the sea.
    private void SwimAway(SceneObject page)
    {
        const float horizon = 1.6f, water = 0.4f;
        const double rests = 20, returns = 21;
        var sun = new Vector3(0, horizon, 0);
        AddLoud(page, 19, rests, sun, 5.3f, picture =>
        {
            picture.Part("Loudspeaker", sun + new Vector3(0, 0, -0.3f)).AddLoudspeaker(paints, 0, 5.3f, Groove(19, rests));
            picture.Part("Cable", new(0, 0, -0.3f)).AddCableInto(paints.Ink, sun, 5.3f, 112, new Vector2(-2.8f, 14));
            AddSea(picture, horizon);
            AddSwimmer(picture.Part("Bird", new(-1.2f, 0.2f, -1.4f)).Sized(0.42f));
        });
        AddQuiet(page, rests, returns, picture =>
        {
            AddFloater(picture, water);
            AddSea(picture.Part("Sea", new(0, 0, -2)), water);
        });
        AddLoud(page, returns, 22, new(0, -4.6f, 0), 0.5f, picture =>
        {
            AddSea(picture, -1.8f);
            var hill = picture.Part("Hill", new(0, -4.6f, -0.9f));
            for (var i = 8; i > 0; i--) hill.Draw(8 - i, i % 2 == 0 ? paints.Sea : paints.Mint, Oval(0, 0, 2.2f * i, 2 * i));
            AddSwimmer(picture.Part("Bird", new(-1, 3.1f, -1.4f)).Sized(0.4f));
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

    // Adds a pelican that floats on its back, with the sleeping loudspeaker on its belly and the plug in its beak.
    private void AddFloater(SceneObject page, float water)
    {
        var bird = page.Part("Bird", new(0, water, 0));
        Vector3[] body = Curve(new(-3.4f, 0, 2.4f), new(-1.4f, 0.6f, 3.8f), new(1.4f, 0.8f, 4.4f), new(4, 0.4f, 3.4f), new(6.4f, 0.8f, 0.6f));
        foreach (var x in new[] { 3.5f, 4.6f }) pelican.AddLeg(bird.Part("Leg", new(x, 0.4f, 0), new(0, 0, 176)).Sized(0.56f), 0);
        bird.AddTube(3, body, paints.Cream);
        bird.AddFeathers(4, paints.Ink, body);
        bird.Part("Loudspeaker", new(1.2f, 4.9f, -0.3f)).AddSleepingLoudspeaker(paints, 0, 2.1f, 100);
        pelican.AddHead(bird.Part("Head", new(-3, 1.8f, -0.8f), new(0, 0, 92)).Sized(0.9f), 0, 6.4f, 0.8f, isAsleep: true);
        bird.Part("Cable", new(0, 0, -1.8f)).AddCable(paints, 0, paints.Ink, new(-30, 8), new(-9, 7.8f), new(-3, 7.5f), new(-1.2f, 7.2f));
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
            pelican.AddFace(picture.Part("Face", middle + new Vector3(0, 0.4f, -0.9f)).Sized(-0.74f), 0);
            AddSea(picture.Part("Sea", new(0, 0, -1.6f)), -0.4f);
        });
    }

    // The pelican ties its neck around the loudspeaker, and tugs at the knot.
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
            picture.AddTube(21, [start, new(0.8f, 0.5f, 1.6f), new(1.6f, 0.2f, 1.7f)], paints.Cream);
            var head = picture.Part("Head", new(1.8f, 0.2f, -1.3f), new(0, 0, 18)).Sways(course.Bar(23), (float)course.Song.BarLength / 4, 8, new(0, 0, 8));
            pelican.AddHead(head.Sized(0.8f), 0, 6, 2);
        });
    }

    // The pelican pulls at the plug with all its strength.
    private void PullTheCable(SceneObject page)
    {
        var middle = new Vector3(-2.2f, 6.2f, 0);
        AddLoud(page, 25, 26, middle, 4.4f, picture =>
        {
            picture.Part("Loudspeaker", middle).AddLoudspeaker(paints, 0, 3.2f, Groove(25, 26));
            picture.Part("Cable", new(0, 0, -0.5f)).AddCableInto(paints.Coral, middle, 3.2f, -52, new Vector2(2, 0.8f));
            pelican.AddNeck(picture, 12, new(32, -16, 8), new(14, -7, 4.4f), new(8, -4, 3.4f), new(3.8f, -1.2f, 2.4f));
            pelican.AddHead(picture.Part("Head", new(3, -0.6f, -0.9f)).Sized(-0.8f, default, -54), 0, 3.2f, 1.2f);
        });
    }

    // The pelican sleeps under water, where it hears nothing. Its feet hold the plug in the air, until they let it slip.
    private void Dive(SceneObject page) => AddQuiet(page, 26, 27, picture =>
    {
        const float water = 4.2f;
        AddSea(picture, water);
        var bird = picture.Part("Bird", new(0, 0, -1));
        foreach (var x in new[] { -0.2f, 2 }) pelican.AddLeg(bird.Part("Leg", new(x, 4, 0), new(0, 0, 180)).Sized(0.6f), 0);
        pelican.AddNeck(bird, 3, new(1, 4.2f, 4), new(1, 3, 5.2f), new(0.8f, 1.4f, 4), new(0, 0.2f, 2.6f), new(-1.6f, -0.2f, 2.2f));
        pelican.AddHead(bird.Part("Head", new(-1.6f, 0.2f, -0.6f)), 0, 5.8f, 1.6f, isAsleep: true);
        picture.Part("Loudspeaker", new(-3.2f, 4.9f, 0)).AddSleepingLoudspeaker(paints, 0, 2, 70);
        picture.Part("Cable", new(0, 0, -1.6f)).AddCable(paints, 0, paints.Ink, new(24, 8.6f), new(8, 8.4f), new(2, 8.2f), new(-0.8f, 7.9f));
    });
}
