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
        var (sleeps, wakes) = (course.Bar(16.5), course.Bar(17.75));
        AddNoise(page, new(1.1f, 2.4f, 0), wakes, 3);
        // The picture comes closer when the loudspeaker falls asleep.
        var near = new Vector3(1, 5, 0);
        var picture = page.Part("Near", near + new Vector3(0, -0.6f, 0)).Scales(new(1.6f, 1.6f, 1), sleeps).Sized(1 / 1.6f).Part("Picture", -near);
        var pouch = picture.Part("Pouch", new(1.1f, 7, -0.5f));
        AddCradle(pouch.Shown(0, wakes), sleeps);
        AddFullPouch(pouch.Shown(wakes), wakes);
        pelican.AddNeck(picture, 24, new(-20, -34, 7), new(-12, -15, 5), new(-9.4f, -6, 4.2f), new(-8, 0, 3.4f), new(-6.6f, 4.4f, 2.6f),
            new(-5, 7.6f, 2.3f), new(-3.2f, 8, 2.4f));
        pelican.AddHead(picture.Part("Head", new(-3, 8, -1.4f)), 0, 8, 1.9f, 0, sleeps, wakes);
    }

    // Adds a pouch that swings from side to side. The loudspeaker in it falls asleep.
    private void AddCradle(SceneObject pouch, double sleeps)
    {
        var swing = pouch.Part("Swing", default).Sways(course.Bar(14.75), (float)course.Song.BarLength / 2, 4, new(0, 0, 22)).Sized(0.88f);
        foreach (var (i, (less, paint)) in new[] { (0, paints.Coral), (0.35f, paints.Peach), (0.6f, paints.Coral) }.Index())
            swing.Draw(i, paint, Blob(1, (-1.3f + less, 0.4f), (-1.5f + less, -1.8f), (-3 + less, -4.8f), (-2.9f + less, -8), (0, -9.8f + less),
                (2.9f - less, -8), (3 - less, -4.8f), (1.5f - less, -1.8f), (1.3f - less, 0.4f)));
        var loudspeaker = swing.Part("Loudspeaker", new(0, -6.4f, -0.2f));
        loudspeaker.AddLoudspeaker(paints, 0, 2.4f, Groove(15, 18));
        loudspeaker.AddLid(paints, 9, 2.1f, sleeps);
    }

    // Adds a pouch that the loudspeaker stretches.
    private void AddFullPouch(SceneObject pouch, double wakes)
    {
        var full = pouch.Part("Full", default).Stretches(wakes, new(0.6f, 0.9f, 1), 0.25f, Ease.OutBack);
        full.Draw(0, paints.Coral, Blob(1, (-2.4f, 0.4f), (-4.4f, -2), (-4.9f, -5), (-3.4f, -8.2f), (0, -9.4f), (3.4f, -8.2f), (4.9f, -5), (4.4f, -2),
            (2.4f, 0.4f)));
        full.Part("Loudspeaker", new(0, -4.8f, -0.2f)).AddLoudspeaker(paints, 0, 4, Groove(17, 19));
    }

    // The loudspeaker sinks in the sea like the sun. The pelican sleeps, until a wave brings the loudspeaker back.
    private void SinkTheLoudspeaker(SceneObject page)
    {
        const float water = 0.6f;
        var (groove, sinks, returns) = (Groove(19, 22), course.Bar(20), course.Bar(21));
        var sun = page.Part("Sun", new(0, water, 0)).Steps(new(0, -26, 0), sinks);
        AddNoise(sun, default);
        sun.Part("Loudspeaker", new(0, 0, -0.3f)).AddLoudspeaker(paints, 0, 5.3f, groove);
        AddGround(page, 16, paints.Sea, new(-40, water, 0), new(40, water, 0));
        // The sea reflects the rings of sound.
        var reflection = page.Shown(0, sinks).Part("Reflection", new(0, water, 0), new(0, 0, -90));
        for (var i = 1; i * RingWidth < 22; i += 2) reflection.AddHalfRing(17, paints.Mint, i * RingWidth, (i + 1) * RingWidth, 1);
        AddSwimmer(page.Part("Bird", new(-0.4f, water + 0.3f, -1)).Sized(0.2f), 0, sinks, returns);
        AddWave(page.Part("Wave", new(0, 0, -0.9f)).Comes(returns, new(-12, -16, 0), 0.28f), groove);
    }

    // Adds a whole pelican that swims. It is 18 units long.
    private void AddSwimmer(SceneObject bird, params ReadOnlySpan<double> opens)
    {
        pelican.AddNeck(bird, 0, new(4, 1, 4), new(6.6f, 3.4f, 2.8f), new(5.6f, 6.6f, 2.2f), new(6.4f, 9, 2.3f));
        pelican.AddBody(bird, 4);
        pelican.AddHead(bird.Part("Head", new(7, 9.2f, -0.5f), new(0, 0, -16)), 0, 8, 2.4f, opens);
    }

    // Adds a wave that breaks to the right, with the loudspeaker in its crest.
    private void AddWave(SceneObject wave, PlayedNote[] groove)
    {
        Vector3[] hollow = Curve(new(5, 5.4f, 0.1f), new(3.4f, 7.6f, 0.8f), new(0.4f, 7.6f, 1), new(-2.2f, 5.4f, 1), new(-3, 2.4f, 0.9f), new(-1.8f, 0, 0.7f),
            new(2, -1.3f, 0.4f), new(8, -1.4f, 0));
        wave.Draw(0, paints.Sea, Ink.Shape([new(-40, -14, 0), .. Curve(new(-40, -2, 0), new(-20, 1, 0), new(-10, 5, 0), new(-4, 9, 0), new(1, 10.4f, 0),
            new(4.6f, 8.8f, 0), new(5, 5.4f, 0)), .. hollow, new(40, -1.4f, 0), new(40, -14, 0)]));
        foreach (var x in new[] { 1.4f, 2.7f, 4 })
            wave.Draw(1, paints.Mint, Ink.Stroke(Curve(new(1.6f, 7.6f + 0.6f * x, 0.1f), new(-0.6f - 0.5f * x, 7 + 0.3f * x, 0.5f), new(-2.6f - x, 4.4f, 0.5f),
                new(-3 - x, 1.4f - 0.3f * x, 0.5f), new(-2 - x, -1.6f - 0.7f * x, 0.1f))));
        wave.Draw(2, paints.Cream, Ink.Stroke(hollow));
        wave.Part("Loudspeaker", new(1.6f, 5.2f, -0.2f)).AddLoudspeaker(paints, 0, 2.1f, groove);
    }

    // The wave has pushed the loudspeaker over the pelican's head. It is a collar.
    private void WearTheLoudspeaker(SceneObject page)
    {
        var groove = Groove(22, 23);
        var middle = new Vector3(0, 3.8f, 0);
        AddNoise(page, middle, width: 4);
        pelican.AddBreast(page, 6);
        page.Part("Loudspeaker", middle + new Vector3(0, 0, -0.4f)).AddLoudspeaker(paints, 0, 5.2f, groove);
        var face = page.Part("Face", middle + new Vector3(0, 0.8f, -0.9f)).Answers(groove, nod => (nod.move, nod.release) = (new(0, 0.5f, 0), 0.4f));
        pelican.AddFace(face.Sized(0.72f), 0, 0);
    }

    // The pelican ties its neck around the loudspeaker. The loudspeaker swells.
    private void TieTheNeck(SceneObject page)
    {
        var (groove, swells) = (Groove(23, 25), course.Bar(24));
        var middle = new Vector3(-0.2f, 5.2f, 0);
        AddNoise(page, middle, swells, 3);
        page.Part("Loudspeaker", middle).Scales(new(1.25f, 1.25f, 1), swells).AddLoudspeaker(paints, 1, 4.5f, groove);
        var knot = new Knot(1.42f, 1.6f);
        var start = middle + knot.Start;
        pelican.AddNeck(page, 10, new(-24, -8, 8), new(-12, -3, 4), new(-5, 0.2f, 2), start);
        knot.Draw(page.Part("Knot", middle), 13, paints.Cream, paints.Ink);
        page.AddTube(21, [start, new(1.2f, 0.9f, 1.7f), new(2.4f, 1, 1.8f)], (1, paints.Cream));
        pelican.AddHead(page.Part("Head", new(4.2f, 1, -0.5f)), 0, 8, 2, 0);
    }

    // The pelican pulls the cable out of the loudspeaker.
    private void PullTheCable(SceneObject page)
    {
        var groove = Groove(25, 26);
        var middle = new Vector3(-3.4f, 6.4f, 0);
        page.Part("Loudspeaker", middle + new Vector3(0, 0, -0.5f)).AddLoudspeaker(paints, 0, 4.4f, groove);
        // The cable is taut between the loudspeaker and the beak.
        page.Part("Cable", new(0, 0, -1)).AddTube(0, [new(-3.4f, 6.4f, 0.9f), new(0.6f, 1.4f, 0.9f)], (1, paints.CoralShade));
        var bird = page.Part("Bird", new(-0.6f, 1, -1)).Answers(groove, pull => (pull.move, pull.release) = (new(0.6f, -0.5f, 0), 0.4f));
        pelican.AddNeck(bird, 2, new(32, -16, 8), new(14, -5, 4.4f), new(9, -2.6f, 3.6f), new(4.6f, -0.8f, 3));
        pelican.AddHead(bird.Part("Head", new(4, -0.8f, -0.8f)).Sized(-1.25f, default, -34), 0, 4, 1.6f, 0);
    }

    // The beak pulls at the plug, very close.
    private void FindThePlug(SceneObject page)
    {
        var groove = Groove(26, 27);
        page.Draw(0, paints.Cream, Oval(0, 25, 40, 40));
        foreach (var side in Pages.Sides) page.Draw(1, paints.Ink, Box(side - 0.5f, side + 0.5f, 5.6f, 8));
        var pull = page.Part("Pull", default).Answers(groove, pull => (pull.move, pull.release) = (new(0, -0.8f, 0), 0.4f));
        AddPlug(pull.Part("Plug", new(0, 0.2f, -1.02f)).Sized(3.6f));
        pelican.AddNeck(pull, 14, new(24, -8, 8), new(14, -3, 5), new(8, 1, 4), new(5, 2.6f, 3.6f));
        pelican.AddHead(pull.Part("Head", new(4.6f, 2.6f, -0.8f)).Sized(-1.7f, default, 6), 0, 5.4f, 0.5f, 0);
    }

    // The pelican embraces the loudspeaker and pulls its plug. The loudspeaker falls asleep, too.
    private void PullThePlug(SceneObject page)
    {
        var ends = course.Song.End;
        var middle = new Vector3(0.4f, 4, 0);
        AddNoise(page.Shown(0, ends), middle);
        pelican.AddBody(page.Part("Body", new(10, -5.4f, -1.3f)).Sized(-1), 0);
        var loudspeaker = page.Part("Loudspeaker", middle + new Vector3(0, 0, -0.5f));
        loudspeaker.AddLoudspeaker(paints, 0, 3.2f, [.. Groove(27, 29).Where(note => note.Time < ends)]);
        loudspeaker.AddLid(paints, 9, 2.8f, ends);
        pelican.AddNeck(page, 24, new(4, -4, 4), new(5, 0, 3), new(5, 4.4f, 2.4f), new(3, 7.6f, 2.2f), new(-0.6f, 8.2f, 2.2f), new(-3, 7, 2.3f));
        pelican.AddHead(page.Part("Head", new(-3.6f, 6, -1.5f), new(0, 0, -78)), 0, 8, 1.6f, 0);
        page.Part("Eye", new(-3.3f, 6, -2.2f)).AddLid(paints, 0, 1, ends);
        AddPlug(page.Part("Plug", new(0.35f, -2.5f, -1.4f)).Comes(ends, default, 0.01f));
    }

    // Adds a plug that points upwards.
    private void AddPlug(SceneObject plug)
    {
        foreach (var side in Pages.Sides) plug.Draw(0, paints.Cream, Box(0.25f * side - 0.09f, 0.25f * side + 0.09f, 0.8f, 1.7f));
        plug.Draw(1, paints.Coral, "-0.3,-0.2 0.3,-0.2 0.6,0.4 0.6,1.1 -0.6,1.1 -0.6,0.4");
    }
}
