using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the phrases.
internal sealed partial class DespacitoCourse
{
    // The pouch with the loudspeaker fills the page. The pelican opens an eye when the crowd answers.
    private void WakeUp(SceneObject page)
    {
        AddWaves(page, -5.4f);
        pelican.AddBody(page.Part("Body", new(-13, -4.4f, -1.2f)).Sized(1.1f), 0);
        pelican.AddNeck(page, 20, new(-8.4f, -3.4f, 4.4f), new(-5.8f, -0.6f, 3.4f), new(-6, 2.6f, 2.6f), new(-5.4f, 5.2f, 2.3f), new(-3.8f, 6.9f, 2.4f));
        var head = page.Part("Head", new(-3.6f, 6.9f, 0));
        var pouch = pelican.AddHead(head, 24, 8.3f, 14, course.Bar(2.5));
        pouch.Part("Loudspeaker", new(0, -4.6f, -2)).AddLoudspeaker(paints, 0, 3, Groove(1));
    }

    // Adds curved bands of water below a height.
    private void AddWaves(SceneObject page, float top)
    {
        for (var i = 0; i < 4; i++)
        {
            Vector3[] edge = [.. Enumerable.Range(-40, 81).Select(x => new Vector3(x / 2f, top - 1.6f * i + 0.4f * MathF.Sin(0.55f * x + 2 * i), 0))];
            page.Draw(i, i % 2 == 0 ? paints.PageBand : paints.Page, Ink.Shape([new(-20, -14, 0), .. edge, new(20, -14, 0)]));
        }
    }

    // The pelican sits on the loudspeaker like on an egg, until chicks hatch.
    private void BroodOnTheLoudspeaker(SceneObject page)
    {
        var groove = Groove(2);
        double[] grows = [course.Bar(4), course.Bar(5)];
        var middle = new Vector3(0, -3.4f, 0);
        AddRings(page, middle, 6);
        page.Part("Place", middle + new Vector3(0, 0, -0.5f)).Scales(new(1.12f, 1.12f, 1), grows).AddLoudspeaker(paints, 1, 4.5f, groove);
        var bird = page.Part("Bird", new(0, 2.4f, 0)).Steps(new(0, 0.7f, 0), grows).Answers(groove, jump => (jump.move, jump.release) = (new(0, 0.5f, 0), 0.4f));
        pelican.AddBody(bird.Part("Body", new(0, 0, -1.2f)).Sized(0.62f), 0);
        pelican.AddNeck(bird, 20, new(2.8f, 0.4f, 2.4f), new(4.2f, 2.2f, 1.7f), new(3.8f, 4, 1.4f), new(2.4f, 4.6f, 1.5f));
        pelican.AddHead(bird.Part("Head", new(2.2f, 4.5f, -1.6f)).Sized(-0.68f, default, 12), 0, 9, 1.6f, course.Bar(5));
        foreach (var (i, (x, y)) in new[] { (-3.9f, -6.9f), (3.9f, -7.2f), (-8.6f, -6.6f), (9, -7), (-13.4f, -7), (14, -6.6f) }.Index())
            AddChick(page, new(x, y, -1.2f), course.Bar(4.5 + 0.5 * (i % 2)), groove);
    }

    // Adds a chick that hatches at a time. Its body is a loudspeaker.
    private void AddChick(SceneObject page, Vector3 place, double hatches, IReadOnlyList<PlayedNote> notes)
    {
        var side = place.X < 0 ? 1 : -1;
        var chick = page.Part("Chick", place).Rises(hatches, new(0, -9, 0), 0.4f).Part("Hops", default)
            .Answers(notes, hop => (hop.move, hop.release) = (new(0, 0.5f, 0), 0.3f)).Sized(0.8f * side);
        foreach (var x in new[] { -0.5f, 0.5f })
        {
            chick.Draw(0, paints.Beak, Box(x - 0.1f, x + 0.1f, -2.2f, 0));
            chick.Draw(0, paints.Beak, Ink.Shape([new Vector2(x, -1.9f), new Vector2(x - 0.45f, -2.3f), new Vector2(x + 0.55f, -2.3f)]));
        }

        pelican.AddNeck(chick, 1, new(-0.2f, 0.6f, 0.8f), new(-0.5f, 1.6f, 0.7f), new(0, 2.4f, 0.7f));
        chick.Part("Body", new(0, 0, -0.3f)).AddLoudspeaker(paints, 0, 1.5f, notes);
        pelican.AddHead(chick.Part("Head", new(0, 2.6f, -0.8f)).Sized(0.46f), 0, 5, 1.8f, 0);
    }

    // Adds wide rings around a point of the page.
    private void AddRings(SceneObject page, Vector3 middle, float width)
    {
        var rings = page.Part("Rings", middle);
        for (var i = 1; i < 6; i += 2) rings.AddRing(0, paints.PageBand, i * width, (i + 1) * width);
    }

    // The pelican stands on a clam to keep it closed, but the clam opens. The pelican sleeps in the clam, until the loudspeaker beside it wakes up.
    private void CloseTheClam(SceneObject page)
    {
        var sleeps = course.Bar(9);
        double[] opens = [course.Bar(8)];
        var stand = page.Shown(0, sleeps);
        foreach (var x in new[] { 0, -12.4f, 12.4f }) AddClam(stand.Part("Clam", new(x, -0.6f, 0)), opens);
        var legs = Opens(stand.Part("Legs", new(0, 10.5f, -0.8f)), opens);
        foreach (var side in Pages.Sides) pelican.AddLeg(legs.Part("Leg", new(2.2f * side, 0, 0)), 0);
        stand.Part("Belly", new(0, 8.6f, -1)).Draw(0, paints.Cream, Blob(1, (-5, 5), (-6, 2), (-3.6f, 0), (0, -0.7f), (3.6f, 0), (6, 2), (5, 5)));
        pelican.AddFace(Opens(stand.Part("Face", new(0, 11, -1.2f)), opens), 0);

        var wakes = course.Bar(10.5);
        var bed = page.Shown(sleeps).Sized(1.14f, new(0, 0.9f, 0));
        AddBed(bed, wakes);
        // Only wide windows show the other beds.
        foreach (var side in Pages.Sides) AddClam(bed.Part("Clam", new(12.6f * side, 0, 0)), [wakes]);
    }

    // Adds a clam in which the pelican sleeps. It opens at a time.
    private void AddBed(SceneObject bed, double opens)
    {
        bed.Scales(new(1, 1.8f, 1), opens).Draw(0, paints.Ink, Oval(0, 0.6f, 9.6f, 6));
        bed.Part("Loudspeaker", new(2.4f, 2.4f, 0)).Grows(opens, 0.2f).AddLoudspeaker(paints, 1, 2.2f, Groove(3));
        AddShell(bed, 1, -1);
        // The closed lid hides the eyes.
        pelican.AddFace(bed.Part("Face", new(-2.15f, 1.58f, 0)).Steps(new(0, 0.82f, 0), opens).Sized(0.74f), 4, opens + 0.3);
        AddShell(bed.Steps(new(0, 4.2f, 0), opens), 15, 1);
    }

    // Lifts a part at some times.
    private static SceneObject Opens(SceneObject part, double[] times) => part.Steps(new(0, 3.2f, 0), times);

    // Adds a clam, 11 units wide, with a loudspeaker in its mouth. The shells meet at the origin.
    private void AddClam(SceneObject clam, double[] opens)
    {
        clam.Draw(0, paints.Ink, Oval(0, 1.3f, 9.4f, 4.8f));
        clam.Part("Loudspeaker", new(0, 1.4f, 0)).AddLoudspeaker(paints, 1, 2.3f, Groove(3));
        AddShell(clam, 8, -1);
        AddShell(Opens(clam, opens), 12, 1);
    }

    // Adds the upper (1) or the lower (-1) shell of a clam. Its edge is wavy.
    private void AddShell(SceneObject part, int layer, int side)
    {
        const float half = 5.4f, high = 4.3f;
        // The upper shell overlaps the lower one a little, so that a closed clam has no gap.
        var shell = part.Part("Shell", new(0, side > 0 ? -0.2f : 0, 0));
        foreach (var (i, (less, paint)) in new[] { (0, paints.Sea), (0.5f, paints.Cream) }.Index())
            shell.Draw(layer + i, paint, Ink.Shape([.. Enumerable.Range(0, 49).Select(corner =>
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * corner / 48);
                return new Vector2((half - 0.5f * less) * cos, side * (less + (high - 1.2f * less) * MathF.Pow(MathF.Max(sin, 0), 0.8f)));
            }), .. Enumerable.Range(1, 63).Select(corner => Edge(2 * corner / 64f - 1, half - 0.5f * less, side * less))]));
        // The folds of the shell end at the waves of its edge.
        foreach (var x in side > 0 ? new[] { -8 / 9f, -4 / 9f, 0, 4 / 9f, 8 / 9f } : [-6 / 9f, -2 / 9f, 2 / 9f, 6 / 9f])
            shell.Draw(layer + 2, paints.Peach, Ink.Stroke([.. Enumerable.Range(0, 17).Select(step =>
            {
                var up = 0.26f + 0.66f * step / 16;
                return new Vector3(half * x * MathF.Sqrt(1 - up * up), side * high * up, 0.42f - 0.36f * step / 16);
            })]));

        // Returns a point of a wavy line that is 2 * `width` wide. `x` is -1 at its left end and 1 at its right end.
        static Vector2 Edge(float x, float width, float y) =>
            new(width * x, y + 0.5f * MathF.Cos(4.5f * MathF.PI * x * width / half) * (1 - x * x * x * x));
    }

    // An octopus covers the pelican's ears and eyes, but its suckers are loudspeakers. The pelican puts it into its pouch like flowers into a vase.
    private void CoverTheEars(SceneObject page)
    {
        var (groove, vase) = (Groove(4), course.Bar(13));
        WearTheOctopus(page.Shown(0, vase), groove);
        FillTheVase(page.Shown(vase), groove);
    }

    private void WearTheOctopus(SceneObject page, PlayedNote[] groove)
    {
        page.Draw(0, paints.Cream, Ink.Shape(Twofold([.. Curve(new(0, -14, 0), new(9, -14, 0), new(7.4f, -8, 0), new(3.4f, -3, 0), new(2, 1, 0),
            new(1.8f, 4, 0), new(0, 4, 0))])));
        // Two more arms cover the eyes.
        var covers = course.Bar(12);
        foreach (var side in Pages.Sides)
        {
            // Upright windows show the arms that hang down. Wide ones show all.
            foreach (var (i, arm) in new Vector3[][]
            {
                [new(1.2f, 6.2f, 1.5f), new(4.2f, 7.4f, 1.5f), new(5.2f, 4, 1.4f), new(4.9f, 0, 1.2f), new(4.1f, -2.6f, 1)],
                [new(1.4f, 6.4f, 1.6f), new(6, 8.8f, 1.6f), new(8.6f, 6, 1.5f), new(8.6f, 1, 1.3f), new(10.4f, -2.4f, 1.1f), new(12.6f, -2, 0.9f)],
                [new(1.4f, 6.8f, 1.6f), new(7, 9.8f, 1.6f), new(12, 8.8f, 1.4f), new(15, 5.4f, 1.1f), new(14.6f, 3, 0.9f)],
            }.Index())
            {
                AddArm(page, 2 + 3 * i, side, arm);
                page.Part("Sucker", new(side * arm[^1].X, arm[^1].Y, -0.8f)).AddLoudspeaker(paints, 0, 1.5f, groove);
            }

            AddArm(page, 34, side, new(1, 5.9f, 1.5f), new(3.1f, 6.6f, 1.5f), new(4.3f, 5.5f, 1.4f), new(3.9f, 3.8f, 1.2f));
            page.Part("Ear", new(3.7f * side, 2.6f, -1.9f)).AddLoudspeaker(paints, 0, 1.7f, groove);
            var eye = page.Part("Eye", new(1.45f * side, 3.5f, -2)).Comes(covers, new(0, 5, 0), 0.25f);
            eye.AddTube(0, [new(-0.5f * side, 4, 1), new(0, 0, 1)], (1, paints.Coral), (0.56f, paints.Peach), (0.3f, paints.Coral));
            eye.Part("Sucker", new(0, 0, -0.15f)).AddLoudspeaker(paints, 0, 1.4f, groove);
        }

        pelican.AddFace(page.Part("Face", new(0, 2.9f, 0)).Sized(0.9f), 18, course.Bar(11.5));
        AddOctopusHead(page.Part("Octopus", new(0, 6.5f, -2.3f)).Sized(0.95f), groove);
    }

    // The arms stand in the pouch like stems, and the loudspeakers open like blossoms.
    private void FillTheVase(SceneObject page, PlayedNote[] groove)
    {
        var blooms = course.Bar(14);
        var root = new Vector3(0.8f, -1.2f, 0);
        foreach (var (i, (x, y, size)) in new[]
        {
            (0, 8.1f, 1.5f), (3.5f, 7.4f, 1.8f), (1.3f, 4.7f, 1.5f), (4.2f, 3.3f, 1.3f), (-1.3f, 3.6f, 1.1f), (8.6f, 6.4f, 1.9f),
            (8, 2, 1.4f), (-7, 6.4f, 1.8f),
        }.Index())
        {
            page.AddTube(1, Curve(root with { Z = 1.2f }, new(0.8f + 0.15f * (x - 0.8f), 0.35f * y, 1.1f), new(0.7f * x, 0.7f * y, 0.9f), new(x, y, 0.8f)),
                (1, paints.Coral), (0.56f, paints.Peach), (0.3f, paints.Coral));
            page.Draw(4, paints.Coral, Oval(x, y, 1.5f, 1.9f));
            page.Part("Blossom", new(x, y, 0)).Grows(blooms + course.Beat / 4 * (i % 4), 0.2f).AddLoudspeaker(paints, 5, size, groove);
        }

        AddOctopusHead(page.Part("Octopus", root + new Vector3(0, 1.3f, -0.2f)).Sized(1.05f), groove);
        pelican.AddNeck(page, 11, new(-14, -16, 6), new(-10.4f, -8, 5), new(-7, -3.6f, 3.6f), new(-3.4f, -1.3f, 2.6f));
        pelican.AddShoutingHead(page.Part("Head", new(-3, -0.9f, -0.7f), new(0, 0, 40)), 0, 7.8f, 7.5f, (46, -40));
    }

    // Adds the head of the octopus, about 5 units wide. Its eyes are loudspeakers.
    private void AddOctopusHead(SceneObject part, PlayedNote[] groove)
    {
        var head = part.Answers(groove, nod => (nod.stretch, nod.release) = (new(1.06f, 0.94f, 1), 0.4f));
        foreach (var (i, (size, paint)) in new[] { (1, paints.Coral), (0.86f, paints.Peach), (0.77f, paints.Coral) }.Index())
            head.Sized(size, new(0, 1, 0)).Draw(i, paint, Blob(1, (0, 2.4f), (2.2f, 1.6f), (2.6f, -0.2f), (1.9f, -1.9f), (0, -2.3f), (-1.9f, -1.9f),
                (-2.6f, -0.2f), (-2.2f, 1.6f)));
        foreach (var side in Pages.Sides) head.Part("Eye", new(0.95f * side, 0.5f, -0.2f)).AddLoudspeaker(paints, 0, 0.8f, groove);
    }

    private void AddArm(SceneObject page, int layer, int side, params ReadOnlySpan<Vector3> arm) =>
        page.AddTube(layer, [.. Curve(arm).Select(point => point with { X = side * point.X })], (1, paints.Coral), (0.56f, paints.Peach), (0.3f, paints.Coral));

    // The pelican rocks the loudspeaker in its pouch.
    private void RockTheLoudspeaker(SceneObject page)
    {
        AddRings(page, new(1.1f, 6.4f, 0), 3.6f);
        var swing = page.Part("Swing", new(1.1f, 6.4f, -0.5f)).Scales(new(1.2f, 1.2f, 1), course.Bar(17))
            .Sways(course.Phrase(5) - course.Song.BarLength / 4, (float)course.Song.BarLength / 2, 10, new(0, 0, 22)).Sized(0.84f);
        swing.Draw(0, paints.Coral, Drop(0));
        swing.Draw(1, paints.Peach, Drop(0.35f));
        swing.Draw(2, paints.Coral, Drop(0.6f));
        swing.Part("Loudspeaker", new(0, -6.6f, -0.2f)).AddLoudspeaker(paints, 0, 2.3f, Groove(5));
        pelican.AddNeck(page, 14, new(-12, -15, 5), new(-9.4f, -6, 4.2f), new(-8, 0, 3.4f), new(-6.6f, 4.4f, 2.6f),
            new(-5, 7.2f, 2.3f), new(-3.2f, 7.6f, 2.4f));
        pelican.AddHead(page.Part("Head", new(-3, 7.6f, -0.8f)), 0, 8, 1.9f, course.Bar(15.5), course.Bar(17), course.Bar(18.5));

        static string Drop(float less) => Blob(1, (-1.3f + less, 0.4f), (-1.5f + less, -1.8f), (-3 + less, -4.8f), (-2.9f + less, -8), (0, -9.8f + less),
            (2.9f - less, -8), (3 - less, -4.8f), (1.5f - less, -1.8f), (1.3f - less, 0.4f));
    }

    // The pelican has found a quiet sea. A whale rises below it, and its mouth is a loudspeaker.
    private void MeetTheWhale(SceneObject page)
    {
        const float water = 4.8f;
        page.Draw(0, paints.Mint, Box(-40, 40, water, 20));
        var (groove, booms) = (Groove(6), course.Bar(21));
        AddWhale(page.Part("Whale", new(0, -4.8f, -0.5f)).Steps(new(0, 2.6f, 0), course.Bar(20)).Steps(new(0, 3.4f, 0), booms), groove);
        // The first boom throws the pelican over.
        var bird = page.Part("Bird", new(0.4f, water + 0.7f, -1.2f)).Floats(course.Phrase(6), (float)course.Song.BarLength / 2, 3, new(0, -0.2f, 0))
            .Steps(new(0, 2.2f, 0), booms).Ticks(booms, 0.4f, 1, new(0, 0, 150));
        AddWholePelican(bird.Sized(0.25f), booms);
        page.Part("Water", new(0, 0, -2)).Draw(0, paints.PageBand, Ink.Shape([new(40, water, 0), new(-40, water, 0),
            .. Enumerable.Range(-80, 161).Select(x => new Vector3(x / 2f, water - 1.3f + 0.3f * MathF.Sin(0.5f * x), 0))]));
    }

    // Adds an upright whale that shows its throat. The origin is the middle of its mouth, which is a loudspeaker.
    private void AddWhale(SceneObject whale, PlayedNote[] groove)
    {
        foreach (var side in Pages.Sides)
            whale.Draw(1, paints.Ink, Blob(side, (4, -5), (7, -3.4f), (11, -4.4f), (15, -8.6f), (10, -8), (5, -9)));
        whale.Draw(2, paints.Ink, Ink.Shape(Twofold([new(0, -24, 0), .. Curve(new(7, -24, 0), new(6.8f, -10, 0), new(5.6f, -4, 0), new(4.6f, 0, 0)),
            new(0, 0, 0)])));
        // The grooves of the throat run towards the mouth.
        whale.Draw(3, paints.Cream, Ink.Shape([.. Line(-1), .. Line(1).Reverse()]));
        for (var i = -5; i <= 5; i += 2) whale.Draw(4, paints.Peach, Ink.Shape([.. Line((i - 0.5f) / 7), .. Line((i + 0.5f) / 7).Reverse()]));
        foreach (var side in Pages.Sides)
        {
            whale.Draw(5, paints.Cream, Blob(side, (4.35f, -3.2f), (4.7f, -2.7f), (5.2f, -3.1f), (4.8f, -3.5f)));
            whale.Draw(6, paints.Ink, Oval(4.75f * side, -3.05f, 0.42f, 0.5f));
        }

        var mouth = whale.Part("Mouth", new(0, 0, -0.6f)).Answers(groove, gape => (gape.stretch, gape.release) = (new(1.03f, 1.1f, 1), 0.4f)).Part("Flat", default);
        mouth.Transform.LocalScale = new(1, 0.42f, 1);
        mouth.AddLoudspeaker(paints, 0, 4.9f, groove);

        // Returns a line along the throat, from the bottom to the mouth. `share` is -1 at the left edge of the throat and 1 at the right edge.
        static Vector3[] Line(float share) => Curve(new(4.8f * share, -24, 0), new(4.6f * share, -10, 0), new(3.9f * share, -4, 0), new(3.6f * share, 0, 0));
    }

    // Adds a pelican that sits on the origin. It is 18 units long.
    private void AddWholePelican(SceneObject part, params ReadOnlySpan<double> opens)
    {
        pelican.AddNeck(part, 0, new(4, 1, 4), new(6.6f, 3.4f, 2.8f), new(5.6f, 6.6f, 2.2f), new(6.4f, 9, 2.3f));
        pelican.AddBody(part, 4);
        pelican.AddHead(part.Part("Head", new(7, 9.2f, -0.5f), new(0, 0, -16)), 0, 8, 2.4f, opens);
    }

    // The pelican shouts at the music, and is the loudest of all.
    private void Shout(SceneObject page)
    {
        var (groove, throat) = (Groove(7), new Vector3(1.4f, 3.8f, 0));
        // The sound leaves the throat in rings.
        for (var i = 0; i < 6; i++)
            page.Part("Sound", throat).Answers(groove, wave => (wave.stretch, wave.release) = (new(1.04f, 1.04f, 1), 0.4f))
                .AddRing(0, paints.Mint, 3.6f * i + 1.4f, 3.6f * i + 3.2f);
        double[] louder = [course.Bar(24.5), course.Bar(25)];
        pelican.AddNeck(page, 14, new(16, -16, 9), new(12, -8, 7), new(9, -2, 5), new(7.4f, 2, 3.8f), new(4.6f, 4.6f, 3.6f));
        pelican.AddShoutingHead(page.Part("Head", new(3.4f, 4.6f, -1)).Sized(-1.25f), 0, 9, 8, (20, -24), louder);
        page.Part("Loudspeaker", throat + new Vector3(-1.6f, 0, -0.9f)).Scales(new(1.12f, 1.12f, 1), louder).AddLoudspeaker(paints, 0, 1.9f, groove);
    }

    // The pelican has spat out the loudspeaker, stands against it, and pulls the cable.
    private void PullTheCable(SceneObject page)
    {
        var groove = Groove(7);
        // The picture comes closer in its middle.
        var near = new Vector3(-2.6f, 1, 0);
        page = page.Part("Near", near).Scales(new(1.4f, 1.4f, 1), course.Bar(26)).Part("Picture", -near);
        AddRings(page, new(-4.2f, 5.4f, 0), 5);
        page.Part("Loudspeaker", new(-4.2f, 5.4f, -0.5f)).AddLoudspeaker(paints, 0, 3.2f, groove);
        // The cable is taut between the loudspeaker and the beak.
        var cable = page.Part("Cable", new(0, 0, -0.9f));
        cable.Draw(0, paints.Ink, Oval(-3.7f, 2.75f, 1.2f, 1.2f));
        cable.AddTube(1, [new(-3.7f, 2.75f, 0.6f), new(-1.6f, 1.9f, 0.6f)], (1, paints.CoralShade));
        var bird = page.Part("Bird", new(-2, 1, -1)).Answers(groove, pull => (pull.move, pull.release) = (new(0.5f, -0.3f, 0), 0.4f));
        foreach (var y in new[] { 4.6f, 6.4f })
        {
            bird.AddTube(0, [new(5, 7, 0.5f), new(0.9f, y, 0.5f)], (1, paints.BeakShade));
            bird.Draw(1, paints.Beak, Ink.Shape([new Vector2(1.5f, y), new Vector2(0.6f, y + 1), new Vector2(0.35f, y + 0.4f),
                new Vector2(0.5f, y), new Vector2(0.35f, y - 0.4f), new Vector2(0.6f, y - 1)]));
        }

        pelican.AddNeck(bird, 2, new(6, 6, 3.4f), new(4.4f, 4.6f, 2.2f), new(3.4f, 3.4f, 1.7f), new(3.6f, 2.2f, 1.7f));
        pelican.AddBody(bird.Part("Body", new(8, 8, -0.3f)).Sized(-0.6f, default, -24), 0);
        pelican.AddHead(bird.Part("Head", new(3.6f, 1.9f, -0.8f)).Sized(-0.75f, default, 10), 0, 6, 1.2f, 0);
    }

    // The pelican embraces the loudspeaker and pulls its plug.
    private void PullThePlug(SceneObject page)
    {
        var ends = course.Song.End;
        pelican.AddBody(page.Part("Body", new(9.6f, -5.4f, -1.3f)).Sized(-1), 0);
        page.Part("Loudspeaker", new(0.4f, 4, -0.5f)).AddLoudspeaker(paints, 0, 3.1f, [.. Groove(8).Where(note => note.Time < ends)]);
        pelican.AddNeck(page, 20, new(4, -4, 4), new(5, 0, 3), new(5, 4.4f, 2.4f), new(3, 7.6f, 2.2f), new(-0.6f, 8.2f, 2.2f), new(-3, 7, 2.3f));
        pelican.AddHead(page.Part("Head", new(-3.6f, 6, -1.3f), new(0, 0, -78)), 0, 8, 1.6f, 0, ends);
        var plug = page.Part("Plug", new(-0.35f, -1.4f, -2)).Comes(ends, default, 0.01f);
        foreach (var side in Pages.Sides) plug.Draw(0, paints.Cream, Box(0.25f * side - 0.09f, 0.25f * side + 0.09f, 0.8f, 1.7f));
        plug.Draw(1, paints.Coral, "-0.3,-0.2 0.3,-0.2 0.6,0.4 0.6,1.1 -0.6,1.1 -0.6,0.4");
    }
}
