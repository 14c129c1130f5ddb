/*
 * Draws the pages of the day, on which the pelican and the loudspeaker go from sleep to a
 * headstand in the sea. Each method fills the page it is given: it builds a pose from the shared
 * `pelican` and `paints`, and most poses change abruptly at one bar. Groove takes the bars during
 * which a loudspeaker plays. These stretches join up from bar 1 to bar 13, the dive comes at bar
 * 13 without a loudspeaker, and the last stretch runs from 14 to 15. A change to one stretch
 * therefore also concerns its neighbours.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the day.
internal sealed partial class DespacitoCourse
{
    // The pelican sleeps with the loudspeaker in its pouch. The loudspeaker throws its beak open.
    private void WakeUp(SceneObject page)
    {
        var wakes = course.Bar(2);
        // Two separate pictures meet at bar 2: one is shown until then, the other from then on.
        // Their loudspeakers divide the groove at the same bar, so all three must move together.
        var asleep = page.Shown(0, wakes);
        pelican.AddBody(asleep.Part("Body", new(-13, -4.4f, -1.2f)).Sized(1.1f), 0);
        pelican.AddNeck(asleep, 20, new(-8.4f, -3.4f, 4.4f), new(-5.8f, -0.6f, 3.4f), new(-6, 2.6f, 2.6f), new(-5.4f, 5.2f, 2.3f), new(-3.8f, 6.9f, 2.4f));
        pelican.AddHead(asleep.Part("Head", new(-3.6f, 6.9f, 0)), 24, 8.3f, 14)
            .Part("Loudspeaker", new(0, -4.6f, -2)).AddLoudspeaker(paints, 0, 3, Groove(1, 2));

        var awake = page.Shown(wakes);
        AddNoise(awake, default, wakes, 3);
        pelican.AddBreast(awake.Sized(1.7f), 6);
        pelican.AddForehead(awake.Part("Head", new(0, 5.4f, -0.4f)).Sized(2.3f), 0, 0);
        // The beak starts almost flat, at 0.05 of its height, and springs open in a quarter of a
        // second. The easing carries it a little past its full height before it settles.
        AddOpenBeak(awake.Part("Beak", new(0, 1.8f, -1.2f)).Stretches(wakes, new(1, 0.05f, 1), 0.25f, Ease.OutBack));
    }

    // Adds a wide open beak that is seen from the front, with the loudspeaker in it.
    private void AddOpenBeak(SceneObject beak)
    {
        // The second pass draws the inside of the mouth over the beak. With `less` at 0.8, the
        // corner moves from 5.5 to 4.46, the top from 6.2 to 5.08 and the bottom from -10.4 to
        // -9.6, which leaves a rim of about 1 unit.
        foreach (var (i, (less, upper, lower)) in new[] { (0, paints.Beak, paints.BeakShade), (0.8f, paints.CoralShade, paints.Coral) }.Index())
        {
            var corner = new Vector3(5.5f - 1.3f * less, 0, 0);
            beak.Draw(i, upper, Ink.Shape(corner, new(0, 6.2f - 1.4f * less, 0), -corner));
            // The points describe only the right half, from the bottom to the corner and back to
            // the middle. Twofold makes the whole outline from them.
            beak.Draw(i, lower, Ink.Shape(Twofold([.. Curve(new(0, -10.4f + less, 0), new(1.4f - 0.3f * less, -9.8f + less, 0),
                new(4.1f - less, -5.4f, 0), corner), default])));
        }

        // Keep the name of this part: PullThePlug has to avoid it for a loudspeaker that is to
        // lose its round shape, and this one sits in a beak that is stretched.
        beak.Part("Loudspeaker", new(0, -0.2f, -0.2f)).AddLoudspeaker(paints, 0, 3, Groove(2, 3));
    }

    // The pelican sits on the loudspeaker like on an egg, and is thrown up.
    private void SitOnTheLoudspeaker(SceneObject page)
    {
        var (groove, throws) = (Groove(3, 5), course.Bar(4));
        var middle = new Vector3(0, -0.2f, 0);
        AddNoise(page, middle, throws, 3);
        // At bar 4, in the middle of its groove, the loudspeaker swells from a radius of 3.5 to
        // 3.5 * 1.7 = 5.95. In the same instant the bird jumps up and shrinks to half its size.
        page.Part("Egg", middle + new Vector3(0, 0, -0.6f)).Scales(new(1.7f, 1.7f, 1), throws).AddLoudspeaker(paints, 0, 3.5f, groove);
        AddGround(page, 26, paints.Coral, Curve(new(-40, -6, 0), new(-12, -4, 0), new(0, -2.6f, 0), new(12, -4, 0), new(40, -6, 0)));
        // The tumbling has an inner part of its own, so the bird turns around itself and not
        // around a point on the page.
        var bird = page.Part("Bird", new(0, 4.4f, 0)).Steps(new(1, 3, 0), throws).Scales(new(0.5f, 0.5f, 1), throws)
            .Part("Tumbles", default).Ticks(throws, 0.28f, 1, new(0, 0, 160));
        foreach (var side in Pages.Sides) pelican.AddLeg(bird.Part("Leg", new(1.2f * side, -0.8f, 0), new(0, 0, 14 * side)).Sized(0.56f), 2);
        pelican.AddBody(bird.Part("Body", new(0, 0, -1.2f)).Sized(0.5f), 0);
        pelican.AddNeck(bird, 34, new(2.4f, 0.4f, 2), new(3.4f, 1.8f, 1.5f), new(3, 3, 1.2f), new(2, 3.4f, 1.3f));
        // A negative size mirrors the head, so that it looks the other way.
        pelican.AddHead(bird.Part("Head", new(1.8f, 3.3f, -1.9f)).Sized(-0.56f, default, 12), 0, 9, 1.6f, throws);
    }

    // The pelican closes its eye, very close. It opens again, and the loudspeaker is in it.
    private void CloseTheEye(SceneObject page)
    {
        var middle = new Vector3(-0.2f, 2.8f, 0);
        // Only wide windows show the neck.
        pelican.AddNeck(page, 0, new(-24, -22, 18), new(-14, -9, 15), new(-5, 0, 12));
        page.Draw(3, paints.Cream, Oval(middle.X - 0.75f, middle.Y - 0.7f, 18, 18));
        pelican.AddHead(page.Part("Head", middle + new Vector3(-0.75f, -1.1f, -0.2f), new(0, 0, -12)).Sized(5), 0, 8, 3, 0);
        var eye = page.Part("Eye", middle + new Vector3(0, 0, -0.7f));
        eye.Draw(0, paints.Peach, Oval(0, 0, 10.4f, 10.4f));
        eye.AddLoudspeaker(paints, 1, 4.3f, Groove(5, 7));
        // The loudspeaker plays from bar 5 but stays hidden until bar 6.5. The lid has a radius of
        // 4.6 and so covers the loudspeaker's 4.3. The lashes of the open eye grow at the moment
        // the lid opens.
        var opens = course.Bar(6.5);
        eye.AddLid(paints, 10, 4.6f, 0, opens);
        AddLashes(eye.Part("Lashes", default).Grows(opens, 0.25f));
    }

    // Adds the upper edge of an open eye, with three lashes.
    private void AddLashes(SceneObject lashes)
    {
        // The third number of each point is the thickness of the stroke and not a depth. The edge
        // swells from 0.1 at the corners to 0.8 in the middle.
        lashes.Draw(1, paints.Ink, Ink.Stroke(Curve(new(-4.2f, 2.4f, 0.1f), new(-2.6f, 4.2f, 0.6f), new(0, 5, 0.8f), new(2.6f, 4.2f, 0.6f),
            new(4.2f, 2.4f, 0.1f))));
        // The squares make the lashes follow the curve of the edge, and the factor 1.4 spreads
        // them. The middle one goes straight up from 4.9 to 6.4, and the right one from (2.3,
        // 4.37) to (3.22, 5.66).
        foreach (var x in new[] { -2.3f, 0, 2.3f })
            lashes.Draw(1, paints.Ink, Ink.Stroke(new(x, 4.9f - 0.1f * x * x, 0.6f), new(1.4f * x, 6.4f - 0.14f * x * x, 0.4f)));
    }

    // The pelican swallows the loudspeaker, which gets stuck in its neck.
    private void SwallowTheLoudspeaker(SceneObject page)
    {
        var (groove, gulps) = (Groove(7, 9), course.Bar(8));
        var bird = page.Part("Bird", default).Steps(new(0, 5.4f, 0), gulps);
        pelican.AddNeck(bird, 0, new(0, -24, 4.6f), new(0, -6, 4.8f), new(-0.2f, -2, 4.9f), new(0, 1.4f, 3));
        // Before the gulp, the widest point measures 10.2 * 0.44 = 4.5, which is less than the
        // neck's thickness of about 4.8, so the lump does not stand out.
        bird.Part("Lump", default).Stretches(gulps, new(0.44f, 1, 1), 0.25f, Ease.OutBack).Draw(4, paints.Cream, Ink.Stroke(Curve(
            new(0, -11, 3.2f), new(0, -8.4f, 5.4f), new(0, -5.8f, 9), new(0, -3.4f, 10.2f), new(0, -1, 9), new(0, 1, 5), new(0, 2.4f, 2.2f))));
        pelican.AddOpenHead(bird.Part("Head", new(0, 1.8f, -0.3f), new(0, 0, 88)), 0, 8.4f, 2.4f, (26, -26), closes: gulps);
        // The step down of 10.4 takes the loudspeaker from 7 to -3.4, exactly the height at which
        // the lump is widest. Its diameter becomes 2 * 2.7 * 1.45 = 7.8, which fits into 10.2. The
        // bird rises by 5.4 meanwhile, so the loudspeaker sinks by only 5 on the page.
        bird.Part("Loudspeaker", new(0, 7, -1)).Steps(new(0, -10.4f, 0), gulps).Scales(new(1.45f, 1.45f, 1), gulps).AddLoudspeaker(paints, 0, 2.7f, groove);
    }

    // The belly of the pelican plays, and all its feathers stand off.
    private void BecomeTheLoudspeaker(SceneObject page)
    {
        const int feathers = 26;
        var (groove, bristles) = (Groove(9, 11), course.Bar(10));
        var middle = new Vector3(0, 3, 0);
        // The picture is small until the feathers bristle.
        var bird = page.Part("Bird", middle).Scales(new(1.8f, 1.8f, 1), bristles).Sized(0.62f);
        foreach (var side in Pages.Sides) pelican.AddLeg(bird.Part("Leg", new(2.4f * side, -3.4f, 0)).Sized(0.76f), 3);
        // At 0.3 of their size, even feathers that reach out to 15 end at 4.5, the radius of the
        // loudspeaker, and so stay behind it until they bristle.
        bird.Part("Feathers", default).Stretches(bristles, new(0.3f, 0.3f, 1), 0.25f, Ease.OutCubic).Draw(2, paints.Cream,
            Ink.Shape(Enumerable.Range(0, 2 * feathers).Select(i =>
            {
                // The 52 points go once around the circle, from the top clockwise. Even points lie
                // at 4.6, just outside the loudspeaker, and odd points are the uneven tips.
                var (sin, cos) = MathF.SinCos(MathF.PI * i / feathers);
                return (i % 2 == 0 ? 4.6f : 10 + 5 * Parts.Any(i, 1)) * new Vector2(sin, cos);
            })));
        bird.AddLoudspeaker(paints, 6, 4.5f, groove);
        var head = bird.Part("Head", new(0.4f, 6, 0)).Steps(new(0, -1.2f, 0), bristles);
        pelican.AddNeck(head, 3, new(1.2f, -2.4f, 2.2f), new(1.2f, -1.2f, 1.6f), new(0, 0, 1.5f));
        pelican.AddOpenHead(head.Sized(-0.64f), 14, 7, 2, (28, -24), bristles);
    }

    // The pelican flies away, but the loudspeaker hangs from its feet.
    private void FlyAway(SceneObject page)
    {
        var (groove, follows) = (Groove(11, 13), course.Bar(12));
        var middle = new Vector3(0, 0.4f, 0);
        AddNoise(page, middle, follows);
        // In this lambda and the one for the wings, `beat` is the parameter and hides the field of
        // that name. The bird dips with the groove, and the wings, which are parts of it, also
        // turn in opposite directions.
        var bird = page.Part("Bird", new(0, 5.8f, -0.5f)).Answers(groove, beat => (beat.move, beat.release) = (new(0, -0.5f, 0), 0.5f));
        foreach (var side in Pages.Sides)
        {
            var wing = bird.Part("Wing", default).Answers(groove, beat => (beat.turn, beat.release) = (new(0, 0, -8 * side), 0.5f));
            foreach (var (i, paint) in new[] { paints.Ink, paints.Coral, paints.Beak, paints.Cream }.Index())
                wing.AddTube(i, Curve(new(0, -0.6f + 0.6f * i, 2), new(5 * side, 0.2f + i, 2), new(10 * side, -0.2f + i, 1.8f),
                    new((17 - i) * side, -4 + 1.2f * i, 0.4f)), (1, paint));
            pelican.AddLeg(bird.Part("Leg", new(0.8f * side, -1, 0)).Sized(0.4f), 0);
        }

        bird.Draw(8, paints.Cream, Oval(0, 0.4f, 4.4f, 5));
        pelican.AddFace(bird.Part("Face", new(0, 1.4f, -0.6f)).Sized(0.6f), 0, follows);
        // The loudspeaker comes up from 14 units below at bar 12. It belongs to the page and not
        // to the bird, so it does not dip along.
        page.Part("Loudspeaker", middle + new Vector3(0, 0, -0.3f)).Rises(follows, new(0, -14, 0), 0.25f).AddLoudspeaker(paints, 0, 2.9f, groove);
    }

    // The pelican puts its head into the sea. Only the feet are visible.
    private void Dive(SceneObject page)
    {
        // The bird starts 5 units higher and drops into place at bar 13, faster and faster. Its
        // legs are turned by almost 180 degrees, so the feet point up.
        var bird = page.Part("Bird", new(0, 1.6f, 0)).Rises(course.Bar(13), new(0, 5, 0), 0.25f, Ease.InQuad);
        foreach (var side in Pages.Sides) pelican.AddLeg(bird.Part("Leg", new(1.3f * side, 0, 0), new(0, 0, 180 - 8 * side)).Sized(0.8f), 0);
        bird.Draw(4, paints.Cream, Blob(1, (-2.6f, -3), (-1.6f, 0.6f), (0, 3), (1.6f, 0.6f), (2.6f, -3)));
        // The 161 points run from -40 to 40 in steps of 0.5, and the waves lie between 1.15 and
        // 1.65, around the bird's place at 1.6. The division needs `2f`, because whole numbers
        // would put points on top of each other.
        AddGround(page, 8, paints.Sea, [.. Enumerable.Range(-80, 161).Select(static x => new Vector3(x / 2f, 1.4f + 0.25f * MathF.Sin(0.9f * x), 0))]);
    }

    // The pelican stands on its head in the sea. The loudspeaker still plays in its pouch.
    private void StandOnTheHead(SceneObject page)
    {
        var groove = Groove(14, 15);
        AddNoise(page, new(-0.9f, 5, 0));
        pelican.AddNeck(page, 1, new(12, 18, 6), new(8, 10, 4), new(6.4f, 4.6f, 2.8f), new(5, 1.6f, 2.3f), new(3.4f, 0.6f, 2.3f));
        // The head is upside down, so the offset of -4.4 points up on the page: 0.6 + 4.4 = 5, the
        // height around which the noise is drawn. Change both together.
        pelican.AddHead(page.Part("Head", new(3.4f, 0.6f, -0.3f), new(0, 0, 180)), 0, 8.2f, 8.6f, 0)
            .Part("Loudspeaker", new(0, -4.4f, -0.7f)).AddLoudspeaker(paints, 0, 3, groove);
    }
}
