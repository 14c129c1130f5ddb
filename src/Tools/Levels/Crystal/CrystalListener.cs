/*
 * Builds a huge cat from spheres, cones, cylinders and flat faces. The stones, the body, the paws
 * and the head come out as separate scene objects, and the caller places them, as `CrystalMeadow`
 * does with the height constants times the size. Nearly all measures are multiples of `size`, and
 * a smaller z is nearer to the viewer. All movement is scheduled while the parts are built, from
 * the times of the song in `course`. Each public method makes a new object and changes no shared
 * state, so they can be called in any order.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A huge cat. The great cat sleeps until phrase 8; another one can be awake from an earlier time on, and have another coat.</summary>
internal sealed class CrystalListener(CourseBuilder course, CrystalPaints paints, float size, CatCoat? coat = null, double? awakeFrom = null)
{
    /// <summary>
    /// In this initializer, `coat` is the constructor's parameter; in the methods it is this field,
    /// which has the default filled in. Only the head reads it. The body and the paws take their
    /// colours from `paints`, so another coat does not change them.
    /// </summary>
    private readonly CatCoat coat = coat ?? paints.Coat;

    /// <summary>The heights of the cat's parts above the ground, in multiples of the cat's size.</summary>
    public const float HeadHeight = 0.57f, PawHeight = 0.35f, BackHeight = 0.67f;

    // The outline of a half-open eye.
    private static readonly string Slit = Ink.Shape(Ink.Round(new(-0.25f, 0.2f, 0), new(-0.2f, 0.07f, 0), new(0, 0, 0), new(0.2f, 0.07f, 0), new(0.25f, 0.2f, 0),
        new(0.14f, 0.3f, 0), new(0, 0.33f, 0), new(-0.14f, 0.3f, 0), new(-0.25f, 0.2f, 0)));

    /// <summary>
    /// The z values are widths, which taper from 0.085 in the middle to 0.02 at the ends. The
    /// stroke runs just above the upper edge of `Slit` (0.345 against 0.33 in the middle), so a
    /// change to one curve needs a change to the other.
    /// </summary>
    private static readonly string Brow = Ink.Stroke(Ink.Round(new(-0.34f, 0.15f, 0.02f), new(-0.25f, 0.24f, 0.06f), new(-0.13f, 0.32f, 0.08f),
        new(0, 0.345f, 0.085f), new(0.13f, 0.32f, 0.08f), new(0.25f, 0.24f, 0.06f), new(0.34f, 0.15f, 0.02f)));

    /// <summary>
    /// This is the right wing, with its root at x = 0. `SendAMoth` gives it a negative width for
    /// the left side, which mirrors it about the root.
    /// </summary>
    private static readonly string Wing = Ink.Shape(Ink.Round(new(0, 0.05f, 0), new(0.3f, 0.42f, 0), new(0.66f, 0.6f, 0), new(0.86f, 0.42f, 0), new(0.76f, 0.12f, 0),
        new(0.46f, 0, 0), new(0.62f, -0.2f, 0), new(0.52f, -0.46f, 0), new(0.28f, -0.46f, 0), new(0, -0.08f, 0)));

    /// <summary>
    /// The ears, the eyes, the mouth and the end of the bubble depend on this time. The peeps and
    /// the visit of the moth are tied to fixed phrases and bars, so they do not shift with
    /// `awakeFrom`.
    /// </summary>
    private readonly double wakes = awakeFrom ?? course.Phrase(8);

    // The times in seconds at which a moth sits down on the cat's nose, and at which it flies on.
    private readonly (double From, double To) visit = (course.Phrase(8) + 3.2, course.Phrase(8) + 5.6);

    /// <summary>Builds the stones on which the head and the paws lie, or those below the back.</summary>
    public SceneObject Bed(bool isBack)
    {
        var piece = new SceneObject("Bed");
        ReadOnlySpan<(float X, float Width, float Top, float Near)> stones = isBack
            ? [(1.9f, 1.5f, -0.5f, 0.06f), (2.7f, 1.7f, -0.56f, 0), (3.5f, 1.1f, -0.66f, 0.08f)]
            : [(-1.5f, 1.1f, -0.56f, 0.06f), (-0.82f, 1.5f, -0.4f, 0), (0.06f, 1.4f, -0.48f, 0.05f),
                (0.92f, 1.6f, -0.4f, 0.01f), (1.6f, 1, -0.54f, 0.07f)];
        // Each stone is 1.2 high, so its middle lies 0.6 below `Top`: a top of -0.4 puts the
        // middle at -1.
        foreach (var (x, width, top, near) in stones) AddRound(piece, new(x, top - 0.6f, near), new(width, 1.2f, 0.24f), paints.Bed, sides: 20);
        return piece;
    }

    /// <summary>Builds the back, the hind leg and the tail of the cat, with kittens on the back.</summary>
    public SceneObject Body()
    {
        var piece = new SceneObject("Body");
        // Whatever hangs on `back` rises and sinks with the breath, including the stripes and the
        // kittens. The hind paw and the tail hang on `piece` instead, so the breath does not
        // stretch them.
        var back = piece.Part("Breath", default).Swells(0, (float)course.Song.BarLength, 40, new(1, 1.07f, 1));
        AddRound(back, new(1.75f, 0.06f, 0.1f), new(3.5f, 1.66f, 0.3f), paints.Fur);
        AddRound(back, new(2.62f, -0.1f, 0.04f), new(1.5f, 1.24f, 0.2f), paints.Fur);
        foreach (var (x, y, length) in new[] { (1.28f, 0.6f, 0.36f), (1.74f, 0.62f, 0.42f), (2.2f, 0.6f, 0.36f) })
            AddRound(back, new(x, y, 0), new(0.13f, length, 0.09f), paints.Sleeve, sides: 12);
        AddRound(piece, new(2.3f, -0.62f, 0), new(0.95f, 0.34f, 0.1f), paints.Paw);
        // The part's origin is the root of the tail, so the whole tail turns about that point. It
        // answers the taps to both sides.
        var tail = piece.Part("Tail", new Vector3(2.95f, 0.02f, 0.16f) * size)
            .Answers(Taps(0), static tail => (tail.turn, tail.release) = (new(0, 0, -14), 0.8f));
        const int pieces = 14;
        // The loop runs once more than there are pieces. The last turn only closes the tip with a
        // round as wide as the tail is there: 0.34 - 0.009 * 14 = 0.214.
        for (var i = 0; i <= pieces; i++)
        {
            var ((x, y), (nextX, nextY), width) = (Bend(i), Bend(i + 1), 0.34f - 0.009f * i);
            if (i == pieces)
            {
                AddRound(tail, new(x, y, 0), new(width, width, 0.05f), paints.Fur);
                break;
            }

            // A cylinder stands along the y axis, so the angle is measured from straight up: 0 if
            // the next point is right above, 90 degrees if it is straight to the left.
            var (middle, turn) = (new Vector3((x + nextX) / 2, (y + nextY) / 2, 0), MathF.Atan2(x - nextX, nextY - y) / Maths.Radians);
            // Each piece is 1.3 times as long as the distance it spans, so neighbours overlap and
            // the bends show no gaps.
            tail.Solid("Cylinder 20", middle * size, new Vector3(width, 1.3f * MathF.Sqrt((nextX - x) * (nextX - x) + (nextY - y) * (nextY - y)), 0.05f) * size,
                paints.Fur, new(0, 0, turn));
        }

        // The number picks both a height in `AddRider` and a voice of the round. There are five
        // heights, so a sixth kitten would throw an exception.
        for (var i = 0; i < 5; i++) AddRider(back, i);
        return piece;
    }

    // Returns a point of the tail, which rises and bends back at its tip.
    private static (float X, float Y) Bend(int piece)
    {
        // The angle in radians runs from -0.9 at piece 0 to 2.46 at piece 14, and the last term
        // lifts each piece a little more, so the arc does not close into a circle. The tail goes
        // from about (0.51, 0.09) to about (-0.19, 1.25).
        var (sin, cos) = MathF.SinCos(-0.9f + 0.24f * piece);
        return (0.2f + 0.5f * cos, 0.5f + 0.52f * sin + 0.03f * piece);
    }

    // Adds a kitten that hops on the back of the cat with the notes of a voice.
    private void AddRider(SceneObject back, int number)
    {
        var (x, y) = (1.05f + 0.46f * number, new[] { 0.76f, 0.84f, 0.84f, 0.76f, 0.6f }[number]);
        var one = back.Part("Rider", new Vector3(x, y, 0.03f) * size).Answers(course.Song.Played(CrystalRound.Voices[number]),
            hop => (hop.move, hop.release) = (new(0, 0.22f * size, 0), 0.5f));
        AddYoung(one, 0.17f);
    }

    // Adds a small kitten, of which mostly the head is visible.
    private void AddYoung(SceneObject part, float share)
    {
        // The division cancels the later multiplication by `share`, so the middle of the head is
        // 0.006 of the cat's size in front of the body's, however small the kitten is.
        var head = new Vector3(0, 0.9f, -0.006f / share) * share;
        AddRound(part, new Vector3(0, 0.2f, 0) * share, new Vector3(1.4f, 1.3f, 0.1f) * share, paints.Rider, sides: 12);
        AddRound(part, head, new Vector3(2.1f, 1.6f, 0.14f) * share, paints.Rider, sides: 12);
        foreach (var side in new[] { -1, 1 })
        {
            part.Solid("Cone 12", (head + new Vector3(0.66f * side, 0.84f, 0) * share) * size, new Vector3(0.76f, 0.9f, 0.1f) * share * size, paints.Rider,
                new(0, 0, -16 * side));
            AddDisc(part, head + new Vector3(0.4f * side, 0.08f, -0.08f) * share, 0.5f * share, 0.54f * share, paints.Gleam);
            AddDisc(part, head + new Vector3(0.36f * side, 0.06f, -0.11f) * share, 0.32f * share, 0.38f * share, paints.Pupil);
        }
    }

    /// <summary>
    /// Builds both paws with the same numbers, mirrored by `side`. They are not part of the head,
    /// so they lie still while it dances.
    /// </summary>
    public SceneObject Paws()
    {
        var piece = new SceneObject("Paws");
        foreach (var side in new[] { -1, 1 })
        {
            var paw = piece.Part("Paw", new Vector3(0.86f * side, -0.1f, 0) * size);
            AddRound(paw, new(0.05f * side, 0.03f, 0.05f), new(0.78f, 0.52f, 0.1f), paints.Paw);
            // The toes reach forwards.
            foreach (var toe in new[] { -1, 0, 1 })
                AddRound(paw, new(0.22f * toe, -0.13f, toe == 0 ? -0.02f : 0), new(0.3f, 0.32f, 0.08f), paints.Paw, sides: 16);
        }

        return piece;
    }

    /// <param name="hasSlept">Whether the cat sleeps at first, with a bubble at its nose, and whether a moth visits it later.</param>
    public SceneObject Head(bool hasSlept = true)
    {
        var (dances, beat) = (course.Phrase(9), course.Beat);
        // The cast drops a started beat. A sway takes two beats, so it gets half as many turns and
        // ends at about the same time as the bobbing: 33 beats give 16 sways.
        var beats = (int)((course.Song.End + 6 - dances) / beat);
        var piece = new SceneObject("Listener");
        var head = piece.Part("Dance", default).Floats(dances, beat, beats, new(0, 0.07f * size, 0)).Part("Sway", default)
            .Sways(dances, 2 * beat, beats / 2, new(0, 0, 3));
        foreach (var side in new[] { -1, 1 })
        {
            // The right ear unfolds at `wakes` and the left one a second later. The twitch is a
            // part of its own that starts at phrase 2 whatever `wakes` is, so an ear can answer
            // taps while the cat is still asleep.
            var ear = head.Part("Ear", new Vector3(0.66f * side, 0.6f, 0.02f) * size, new(0, 0, -14 * side))
                .Unfolds(wakes + (side > 0 ? 0 : 1), new(0, 0, -34 * side), 0.9f)
                .Part("Twitch", default).Answers(Taps(course.Phrase(2)), answer => (answer.turn, answer.release) = (new(0, 0, -16 * side), 0.5f));
            ear.Solid("Cone 24", new Vector3(0, 0.3f, 0.06f) * size, new Vector3(0.86f, 1.3f, 0.1f) * size, coat.Fur);
            Cut(ear, CrystalCat.Ear, new(0, 0.02f, -0.01f), 0.5f, coat.Belly);
            AddEye(head, side);
            // Two whiskers on each side fan out, at -4 and 8 degrees on the right and mirrored on
            // the left.
            foreach (var i in new[] { 0, 1 })
                head.Solid("Cube", new Vector3(0.74f * side, -0.02f + 0.1f * i, -0.03f) * size, new Vector3(0.5f, 0.016f, 0.005f) * size, paints.Rim,
                    new(0, 0, (12 * i - 4) * side));
        }

        AddRound(head, new(0, 0.1f, 0.12f), new(2.4f, 1.52f, 0.2f), coat.Fur);
        foreach (var side in new[] { -1, 1 })
        {
            AddRound(head, new(0.6f * side, -0.16f, 0.1f), new(1.3f, 0.94f, 0.19f), coat.Fur);
            AddRound(head, new(0.2f * side, -0.12f, 0.015f), new(0.56f, 0.5f, 0.04f), coat.Belly);
        }

        // The outer stripes are shorter and lower than the middle one: 0.26 high at 0.61, against
        // 0.34 at 0.64.
        foreach (var stripe in new[] { -1, 0, 1 })
            AddRound(head, new(0.2f * stripe, 0.64f - 0.03f * Math.Abs(stripe), 0.05f), new(0.1f, 0.34f - 0.08f * Math.Abs(stripe), 0.07f), coat.Stripe, sides: 12);
        AddRound(head, new(0, -0.34f, 0.02f), new(0.44f, 0.3f, 0.04f), coat.Belly);
        if (hasSlept)
        {
            // The sleeping cat half opens its eyes now and then.
            Peep(head, -1, course.Song.Taps[0], course.Bar(4));
            Peep(head, 1, course.Phrase(3) - 0.4, course.Phrase(4));
            Peep(head, -1, course.Phrase(7) - 1, course.Bar(21));
            Peep(head, 1, course.Bar(20), course.Bar(21));
            BlowBubble(head);
            SendAMoth(head);
        }

        head.Part("Nose", new Vector3(0, 0.13f, -0.03f) * size)
            .Face("-0.1,0.05 0.1,0.05 0.06,-0.04 0,-0.08 -0.06,-0.04", default, size, size, paints.Pupil);
        // The mouth moves with the call.
        head.Part("Mouth", new Vector3(0, 0.02f, -0.03f) * size).Grows(wakes, 0.6f).Part("Song", default)
            .Answers(CrystalRound.Call(course).Where(note => note.Time > wakes),
                static answer => (answer.stretch, answer.release) = (new(0.8f, 2.2f, 1), 0.7f))
            .Face("-0.3,0.04 -0.16,0 0,-0.02 0.16,0 0.3,0.04 0.18,-0.09 0,-0.13 -0.18,-0.09", default, size, size, paints.Pupil);
        return piece;
    }

    /// <summary>
    /// Multiplies by `size` itself, so callers pass plain shares. Direct calls of `Solid` and
    /// `Face` must do that multiplication themselves.
    /// </summary>
    private void AddRound(SceneObject part, Vector3 place, Vector3 width, Material paint, int sides = 24) =>
        part.Solid($"Sphere {sides}", place * size, width * size, paint);

    // Adds a flat part.
    private void Cut(SceneObject part, string outline, Vector3 place, float share, Material paint) =>
        part.Face(outline, place * size, size * share, size * share, paint);

    // A moth rests on the nose of the cat, which squints at it.
    private void SendAMoth(SceneObject head)
    {
        const float seconds = 2.2f, flap = 0.16f;
        // Three nested parts add up their movements. Counted from phrase 8, the moth sets out at 1
        // second, flutters until 2.8, lands at 3.2 and leaves at 5.6. The offsets of 50 and 80 are
        // not multiplied by `size`, so the way is equally long for a cat of any size.
        var moth = head.Part("Moth", new Vector3(0, 0.24f, -0.08f) * size).Floats(visit.To, seconds, 1, new(-50, 80, 0), Ease.InSine)
            .Part("Comes", default).Rises(visit.From - seconds, new(50, 80, 0), seconds, Ease.OutSine)
            .Part("Flutters", default).Floats(visit.From - seconds, 0.3f, 6, new(0, 0.16f * size, 0));
        foreach (var side in new[] { -1, 1 })
        {
            // The wings beat through the approach, the rest and the departure: 6.8 seconds / 0.16
            // gives 42 whole beats.
            var wing = moth.Part("Wing", default, new(0, 30 * side, 0))
                .Sways(visit.From - seconds, flap, (int)((visit.To - visit.From + 2 * seconds) / flap), new(0, 26, 0));
            wing.Board(Wing, default, 0.4f * side * size, 0.4f * size, 0.05f, paints.Gleam);
            AddDisc(wing, new(0.22f * side, 0.13f, -0.01f), 0.1f, 0.1f, paints.Rider);
            AddDisc(wing, new(0.16f * side, -0.11f, -0.01f), 0.07f, 0.07f, paints.Rider);
        }

        AddDisc(moth, new(0, 0, -0.02f), 0.06f, 0.32f, paints.Pupil);
    }

    private void BlowBubble(SceneObject head)
    {
        // The breaths stop two beats before `wakes`, when the bubble leaves. `Answers` takes
        // notes, so each time is wrapped in one.
        double[] breaths = [.. course.Beats(course.Bar(1.6), wakes - 2 * course.Beat, 5)];
        var bubble = head.Part("Nostril", new Vector3(0.05f, 0.1f, -0.05f) * size).Leaves(wakes, new(0, 2, 0), 0.08f)
            .Part("Bubble", default).Answers(breaths.Select(static time => new PlayedNote(time, 60, 1)),
                static breath => (breath.stretch, breath.attack, breath.release) = (new(3.2f, 3.2f, 1), 1.3f, 2));
        // Both values already include `size`, so they go straight to `Solid`. The kitten's head is
        // about 0.097 wide and fits into the bubble's 0.17.
        var (middle, width) = (new Vector3(0.07f, -0.03f, 0) * size, 0.17f * size);
        bubble.Solid("Cylinder 32", middle, new(width, 0.01f, width), paints.Shaft, new(-90, 0, 0));
        // A kitten travels in the bubble.
        AddYoung(bubble.Part("Traveller", middle + new Vector3(0, -0.055f, 0.012f) * size), 0.046f);
        bubble.Solid("Ripple 32", middle - new Vector3(0, 0, 0.1f), new(width, 1, width), paints.Breath, new(-90, 0, 0));
        bubble.Solid("Cylinder 12", middle + new Vector3(-0.03f, 0.04f, -0.01f) * size, new(0.16f * width, 0.01f, 0.22f * width), paints.Gleam, new(-90, 0, 0));
    }

    // Half opens an eye and closes it again.
    private void Peep(SceneObject head, int side, double opens, double closes)
    {
        // Closes the eye quickly, because a nearly closed one looks like a smear.
        const float falls = 0.2f;
        // The eye opens, is pressed almost flat and is then removed, so that no thin line stays
        // behind. If it closes at second 10, it is flat at 10.2 and leaves from then on.
        var eye = head.Part("Peep", new Vector3(0.46f * side, 0.16f, -0.03f) * size).Flows(opens, 0.7f, isUpwards: true, Ease.OutBack)
            .Part("Heavy", default).Swells(closes, falls, 1, new(1, 0.02f, 1)).Part("Sleeps", default).Leaves(closes + falls, default, 0.05f);
        // A larger dark copy behind the eye serves as its outline. The slit reaches from 0 to
        // 0.33; enlarged and lowered, the copy reaches from -0.02 to about 0.35, which leaves an
        // even rim below and above.
        eye.Face(Slit, new(0, -0.02f * size, 0.01f * size), 1.14f * size, 1.12f * size, paints.Pupil);
        eye.Face(Slit, default, size, size, paints.Eye);
        eye.Face(Brow, new Vector3(0, 0, -0.03f) * size, size, size, paints.Pupil);
        var pupil = Follow(eye.Part("Look", new Vector3(0, 0, -0.01f) * size), opens);
        AddDisc(pupil, new(0, 0.18f, 0), 0.24f, 0.29f, paints.Pupil);
        AddDisc(pupil, new(0.05f, 0.24f, -0.01f), 0.07f, 0.07f, paints.Gleam);
    }

    // Adds an eye, whose pupil moves to the side to which the line turns.
    private void AddEye(SceneObject face, int side)
    {
        var place = face.Part("Eye", new Vector3(0.46f * side, 0.3f, -0.02f) * size);
        place.Face(CrystalCat.Lid, new(0, -0.02f * size, 0), size, size, paints.Rim);
        // The first blink comes four beats after the eye starts to open, so that the two movements
        // stay apart.
        var blinks = course.Beats(wakes + 6 * course.Beat, course.Song.End + 4, 7).Select(static time => new PlayedNote(time, 60, 1));
        var eye = place.Part("Open", new(0, 0, -0.01f * size)).Flows(wakes + 2 * course.Beat, 0.8f, isUpwards: true, Ease.OutBack)
            .Part("Blink", default).Answers(blinks, static answer => (answer.stretch, answer.release) = (new(1, 0.06f, 1), 0.3f));
        AddDisc(eye, default, 0.54f, 0.54f, paints.Pupil);
        AddDisc(eye, new(0, 0, -0.01f), 0.47f, 0.47f, coat.Eye);
        // The pupils turn to the moth on the nose.
        var squint = new Vector3(-0.06f * side, -0.03f, 0) * size;
        // The first movement turns the pupil inwards and down before the moth lands, and the
        // second adds the exact opposite after it has left, so the pupil ends where it began. The
        // answers to taps are added on top.
        var pupil = Follow(eye.Part("Look", new Vector3(0, -0.03f, -0.02f) * size).Floats(visit.From - 0.5, 0.4f, 1, squint)
            .Part("Looks up", default).Floats(visit.To + 0.2, 0.5f, 1, -squint), wakes);
        AddDisc(pupil, default, 0.25f, 0.28f, paints.Pupil);
        AddDisc(pupil, new(0.05f, 0.07f, -0.01f), 0.08f, 0.08f, paints.Gleam);
    }

    /// <summary>
    /// The turn by -90 degrees makes the flat end of the cylinder face the viewer. The cylinder's z
    /// axis then stands upright, which is why `height` is the third value of the scale.
    /// </summary>
    private void AddDisc(SceneObject part, Vector3 place, float width, float height, Material paint) =>
        part.Solid("Cylinder 24", place * size, new Vector3(width, 0.005f, height) * size, paint, new(-90, 0, 0));

    /// <summary>
    /// Nests one part for each side, and each answers only the taps that lead its way. If the line
    /// turns back before the 1.4 of release is over, the two shifts add up. The pupil must hang on
    /// the returned innermost part to get both.
    /// </summary>
    private SceneObject Follow(SceneObject pupil, double from)
    {
        foreach (var way in new[] { -1, 1 })
            pupil = pupil.Part("Look", default).Answers(Taps(from, way), answer => (answer.move, answer.release) = (new(0.09f * way * size, 0, 0), 1.4f));
        return pupil;
    }

    // Returns the taps after `from`. If `way` is not 0, only those that lead to this side: 1 is right, -1 is left.
    private IEnumerable<PlayedNote> Taps(double from, int way = 0) =>
        course.Song.Taps.Where(tap => tap > from && (way == 0 || course.Way.Heading(course.Way.LegAt(tap)).X * way > 0))
            .Select(static tap => new PlayedNote(tap, 60, 1));
}
