using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the phrases.
internal sealed partial class AutumnCourse
{
    private static readonly int[] Sides = [-1, 1];

    // The cow looks at the player and chews the string.
    private void EatTheString(SceneObject page)
    {
        page.Draw(0, paints.Fur[2], Ink.Shape(Curve(new(-24, -14, 0), new(-20, -4, 0), new(-13, 2, 0), new(-4, 4.4f, 0), new(4, 4.4f, 0), new(13, 2, 0),
            new(20, -4, 0), new(24, -14, 0))));
        // The head casts a shadow on the chest.
        page.Draw(2, paints.Fur[1], Ink.Shape([new Vector2(2.6f, 4), new Vector2(3.6f, 2),
            .. ShaggyCow.Hair(new(3.4f, 0.8f), new(-2, 0.8f), 5, new(0.8f, -2.2f)), new Vector2(-2, 4)]));
        AddLowerFur(page, -3.4f);
        cow.AddHead(page.Part("Head", new(0, 5.7f, 0)).Ticks(course.Bar(3), 0.3f, 1, new(0, 0, -7)).Sized(0.6f), 8, Taps(1));
    }

    // Adds darker fur below a height. Long hair hangs over its upper edge.
    private void AddLowerFur(SceneObject page, float y) => page.Draw(1, paints.Fur[1],
        Ink.Shape([new Vector2(-30, -14), .. ShaggyCow.Hair(new(-30, y), new(30, y), 20, new(0.4f, -2.8f)), new Vector2(30, -14)]));

    // The player looks over the cow's back. The storm comes nearer between its horns, and takes the barn.
    private void WaitForTheStorm(SceneObject page)
    {
        const float size = 0.64f;
        var near = course.Bar(11);
        page.Part("Whirl", new(-0.9f, 3.9f, 0)).Floats(course.Bar(6), 8 * beat, 1, new(1.2f, 0, 0))
            .Scales(new(1.7f, 1.7f, 1), course.Bar(7), course.Bar(8), course.Bar(9), near).Sized(0.1f).Take(Whirl());
        page.Draw(13, paints.Land, Curved(4, 0.8f));
        page.Part("Barn", new(2.9f, 3.5f, 0)).Leaves(near, new(-2, 9, 0), 2 * beat)
            .Part("Turns", default).Ticks(near, beat, 2, new(0, 0, 70)).Sized(0.27f).AddBarn(paints, 14);
        cow.AddBack(page.Part("Head", new(0, 3.2f, 0)).Sized(size), 20, Taps(2));
        page.Part("Washing", new(0, 6.7f, 0)).Sized(size).HangWashing(paints, 34, 7.7f, beat, gust: course.Bar(9));
        page.Draw(40, paints.Fur[2], Ink.Shape([.. Curve(new(-26, -14, 0), new(-20, -4, 0), new(-10, 1, 0), new(0, 2.4f, 0), new(10, 1, 0),
            new(20, -4, 0), new(26, -14, 0))]));
        AddLowerFur(page.Part("Fur", new(0, 0, -2.1f)), -2.6f);
        var tail = page.Part("Tail", new(-4.6f, -11, -2.2f)).Sways(course.Phrase(2), 2 * beat, 8, new(0, 0, 12));
        tail.Draw(0, paints.Fur[0], Ink.Stroke(Curve(new(0, 0, 1), new(0.5f, 3, 0.8f), new(0.1f, 4.8f, 0.8f), new(0, 6, 1.9f), new(0.4f, 7.6f, 1.7f),
            new(1.4f, 9.6f, 0.05f))));
    }

    // Builds a whirlwind, 15 units high, that stands on its tip.
    private SceneObject Whirl()
    {
        const int rings = 11;
        var piece = new SceneObject("Whirl");
        for (var i = 0; i < rings; i++)
        {
            var (y, width) = (0.6f + 1.35f * i, 1 + 0.7f * i + 0.09f * i * i);
            var ring = piece.Part("Ring", new(0.5f * MathF.Sin(i), y, 0)).Floats(0.1 * i + 0.01, beat, -1, new(0.3f + 0.08f * i, 0, 0));
            ring.Draw(i, paints.Storm[i % 2], Oval(0, 0, width, 2.6f));
        }

        return piece;
    }

    // The hooves leave the ground.
    private void LeaveTheGround(SceneObject page)
    {
        page.Draw(0, paints.Land, Curved(-4.4f, 1.2f));
        double[] lifts = [course.Bar(15), course.Bar(17), course.Bar(19)];
        page.Part("Shadow", new(0, -6.4f, 0)).Scales(new(0.7f, 0.8f, 1), lifts).Draw(1, paints.Shade, Oval(0, 0, 14, 1.8f));
        var body = page.Part("Cow", default).Steps(new(0, 2.6f, 0), lifts);
        foreach (var (i, x) in new[] { -2.2f, 2.5f, -4.1f, 4.3f }.Index())
            cow.AddLeg(body.Part("Leg", new(x, 7, 0)).Answers(Taps(3), kick => (kick.turn, kick.release) = (new(0, 0, i % 2 == 0 ? 7 : -7), 0.6f)),
                4 + 2 * i, i < 2 ? 12.8f : 13.8f, 2.2f, i < 2 ? 1 : 2);
        body.Draw(20, paints.Fur[1], Ink.Shape([new Vector2(11, 14), .. ShaggyCow.Hair(new(11, 4), new(-11, 4), 13, new(0.3f, -2.6f)),
            new Vector2(-11, 14)]));
        body.Draw(21, paints.Fur[2], Ink.Shape([new Vector2(11, 14), .. ShaggyCow.Hair(new(11, 5.6f), new(-11, 5.6f), 10, new(0.3f, -2.6f)),
            new Vector2(-11, 14)]));
        // Only wide windows show the head and the tail.
        cow.AddHead(body.Part("Head", new(-11.4f, 6, 0)).Sized(0.7f), 30, Taps(3));
        body.Part("Tail", new(11.4f, 7, 0), new(0, 0, 8)).Sways(course.Phrase(3), 2 * beat, 8, new(0, 0, 12))
            .Draw(19, paints.Fur[0], ShaggyCow.Lock(1.6f, 9, 0.8f));
    }

    // Returns the outline of land with a curved horizon.
    private static string Curved(float high, float bend) =>
        Ink.Shape([new(-40, -14, 0), .. Enumerable.Range(-20, 41).Select(i => new Vector3(2 * i, high - bend * i * i / 100f, 0)), new(40, -14, 0)]);

    // The player sees the cow from below. It rises higher and higher on its string.
    private void FlyOverhead(SceneObject page)
    {
        foreach (var (x, y, size) in new[] { (-10f, 5f, 1f), (12, -4, 1.3f), (-15, -7, 0.8f), (5, 9, 0.7f) })
            page.Part("Cloud", new(x, y, 0)).Floats(course.Phrase(4), 8 * beat, 2, new(-3, 0, 0)).Sized(size)
                .Draw(0, paints.Land, Blob(1, (-5, -1.4f), (-5.6f, 0), (-3.6f, 1), (-2, 2.4f), (1, 2.6f), (2.6f, 1.2f), (5, 0.9f), (5.6f, -0.6f),
                    (4, -1.5f)));
        double[] rises = [course.Bar(24), course.Bar(26)];
        var body = page.Part("Cow", new(0, -3, 0), new(0, 0, 8)).Ticks(rises[0], beat, 2, new(0, 0, -9))
            .Steps(new(0, 3.3f, 0), rises).Scales(new(0.65f, 0.65f, 1), rises);
        foreach (var x in Sides)
            foreach (var y in Sides)
            {
                var leg = body.Part("Leg", new(2.8f * x, 3.4f * y - 0.6f, 0), new(0, 0, (y > 0 ? 118 : 62) * x));
                cow.AddLeg(leg.Answers(Taps(4), step => (step.turn, step.release) = (new(0, 0, 20 * x * y), 0.7f)), 2, 3.8f, 2, 1);
            }

        body.Part("Tail", new(0, -5, 0)).Sways(course.Phrase(4), 2 * beat, 8, new(0, 0, 16)).Draw(2, paints.Fur[0], ShaggyCow.Lock(1, 5, 0.8f));
        cow.AddBelly(body, 6);
        cow.AddHead(body.Part("Head", new(0, 9.2f, 0)).Sized(0.5f), 14, Taps(4), -40);
    }

    // The cow and one thing after another circle around the whirlwind.
    private void CircleTheStorm(SceneObject page)
    {
        page.Part("Whirl", new(0, -9, -2)).Sized(1.3f).Take(Whirl());
        var gallops = page.Part("Cow", new(-0.8f, 3.6f, -3.6f)).Floats(course.Phrase(5), 4 * beat, 4, new(1.6f, 0.8f, 0))
            .Sways(course.Phrase(5), 4 * beat, 4, new(0, 0, 24));
        cow.AddSide(gallops.Part("Middle", new(0.9f, 0, 0)).Sized(0.44f), 0, Taps(5), Taps(5), 30, 60);
        Circle(page, 30, -5, 3).Sized(0.6f).AddBarn(paints, 0);
        Circle(page, 31, -1.6f, 4).Sized(0.5f).AddHouse(paints, 0);
        Circle(page, 32, -7, 2.4f).Sized(0.7f).AddBucket(paints, 0);
    }

    // Returns a part that comes at the start of a bar, and then circles around the middle of the page at a height.
    private SceneObject Circle(SceneObject page, int bar, float y, float radius)
    {
        const int quarters = 16;
        var (from, quarter) = (course.Bar(bar), 2 * beat);
        var ring = page.Part("Circle", new(0, y, -2)).Comes(from, new(0, -16, 0), 0.6f, Ease.OutCubic).Part("Flat", default);
        ring.Transform.LocalScale = new(1, 1, 0.3f);
        return ring.Part("Turns", default, new(0, 90, 0)).Ticks(from, quarter, quarters, new(0, 90, 0), Ease.Linear)
            .Part("Thing", new(radius, 0, 0), new(0, -90, 0)).Ticks(from, quarter, quarters, new(0, -90, 0), Ease.Linear);
    }

    // The cow hangs upside down, so its fringe no longer covers its eyes.
    private void OpenTheEyes(SceneObject page)
    {
        page.Draw(0, paints.Fur[0], Ink.Shape([new Vector2(21, 14), .. ShaggyCow.Hair(new(20, 6), new(-20, 6), 21, new(0.3f, -2.6f)),
            new Vector2(-21, 14)]));
        cow.AddHead(page.Part("Head", new(0, 2.6f, 0), new(0, 0, 180)).Sized(0.7f), 4, Taps(6), 180, course.Bar(40));
    }

    // The storm stretches the cow into a ring around its eye.
    private void LookIntoTheStorm(SceneObject page)
    {
        for (var i = 0; i < 5; i++) page.Draw(i, i % 2 == 0 ? paints.Land : paints.Page, Oval(0, 2, 44 - 8 * i, 36 - 7 * i));
        var turns = page.Part("Ring", new(0, 1.6f, 0), new(0, 0, 50)).Ticks(course.Phrase(7), (float)course.Song.BarLength, 8, new(0, 0, -14), Ease.InOutSine);
        cow.AddRing(turns, 10, Taps(7));
    }

    // The wind fills a shirt, which carries the cow down.
    private void FallSoftly(SceneObject page)
    {
        var opens = course.Bar(55.5);
        page.Part("Land", default).Rises(course.Bar(58), new(0, -7, 0), 4 * beat, Ease.OutSine).Draw(0, paints.Land, Curved(-5, 1.2f));
        DropHouses(page);
        const float size = 0.5f;
        var place = new Vector3(1.1f, 1.1f, 0);
        var falls = page.Part("Falls", default).Sways(course.Phrase(8), 2 * beat, 8, new(0, 0, 3));
        var shirt = falls.Part("Shirt", new(0, 4.8f, 0)).Grows(opens, beat);
        shirt.Part("Cloth", new(0, 2, 0)).Sized(0.53f).AddParachute(paints, 0);
        foreach (var side in Sides)
            shirt.Draw(8, paints.Ink, Ink.Stroke(new(2.4f * side, 1.1f, 0.12f),
                new(place.X + size * (0.62f * 7.7f * side - 5.4f), place.Y + size * 7.2f - 4.8f, 0.12f)));
        cow.AddSide(falls.Part("Cow", place).Rises(opens, new(0, 3.4f, 0), beat, Ease.OutBack).Unfolds(opens, new(0, 0, 26), beat).Sized(size),
            10, Taps(8), Taps(8), 12, 180, washes: false);
    }

    // The barn hangs from the trousers. Only wide windows show the house.
    private void DropHouses(SceneObject page)
    {
        foreach (var (i, (x, y, size)) in new[] { (3.3f, -8.2f, 0.38f), (-12, -1, 0.7f) }.Index())
        {
            var falls = page.Part("Falls", new(x, y, 0)).Rises(course.Bar(57 + i), new(x > 0 ? 8 : 0, 26, 0), 4 * beat, Ease.OutSine)
                .Part("Sways", default).Sways(course.Phrase(8) + i, 2 * beat, 8, new(0, 0, 6)).Sized(size);
            falls.Part("Trousers", new(0, 7.4f, 0)).AddTrousersParachute(paints, 4);
            foreach (var side in Sides) falls.Draw(3, paints.Ink, Ink.Stroke(new(2.4f * side, 7.4f, 0.18f), new(1.4f * side, 3.6f, 0.18f)));
            if (i == 0) falls.AddBarn(paints, 8);
            else falls.AddHouse(paints, 8);
        }
    }

    // The farm lands on the cow's back.
    private void CarryTheFarm(SceneObject page)
    {
        const float ground = -3.6f;
        page.Draw(0, paints.Land, Curved(ground + 1, 1.2f));
        PileUp(page.Part("Pile", new(0, ground, 0)));
        // The shadow of everything lies on the grass.
        var shadow = page.Part("Shadow", new(0, ground, 0));
        shadow.Transform.LocalScale = new(1, -0.8f, 0.01f);
        PileUp(shadow);
        foreach (var shape in shadow.FindAll<MeshRenderer>(includeInactive: true)) shape.SharedMaterial = paints.Shade;
    }

    // Adds the cow and what lands on it. The feet are at the origin.
    private void PileUp(SceneObject part)
    {
        cow.AddSide(part.Part("Cow", new(1.6f, 4.6f, 0)).Sized(0.66f), 12, Taps(9), [], bites: course.Song.End - 0.4);
        part.Part("Barn", new(3.1f, 6.4f, 0)).Lands(course.Bar(61.5), 12).Sized(0.6f).AddBarn(paints, 6);
        part.Part("House", new(2.7f, 9.4f, 0)).Lands(course.Bar(62), 12).Sized(0.42f).AddHouse(paints, 6);
        part.Part("Bucket", new(2.5f, 11.2f, 0)).Lands(course.Bar(62.5), 12).Sized(0.5f).AddBucket(paints, 6);
    }
}
