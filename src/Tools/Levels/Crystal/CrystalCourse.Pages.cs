using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the phrases. Each one shows a part of the cat, and changes at the start of a bar.
internal sealed partial class CrystalCourse
{
    /// <summary>The corners of the right eye, which is 8 units wide.</summary>
    public static readonly (float X, float Y)[] Almond =
        [(-3.7f, -1.5f), (-2, 1.3f), (0.4f, 2.6f), (2.8f, 2.2f), (4.4f, 1.1f), (2.7f, -1.5f), (0.2f, -2.6f), (-2.2f, -2.4f)];

    // Distance of the pages on which long legs make the camera step back far.
    private const float FarPage = 110;

    // Distance of the last page. The finish ends in the mouth of the cat.
    private const float LastPage = 92;

    private static readonly int[] Sides = [-1, 1];

    private SceneObject Page(int phrase, float distance = Pages.Distance) => course.AddPage(Appears(phrase), course.PageEnd(phrase), paints.Page, default, distance);

    // Returns the start of a bar of a phrase. Each phrase has three bars.
    private double Bar(int phrase, int bar) => course.Phrase(phrase) + (bar - 1) * course.Song.BarLength;

    // Two closed eyes in the dark open in two steps.
    private void OpenTheEyes()
    {
        var page = Page(1, FarPage);
        foreach (var side in Sides)
        {
            var eye = page.Part("Eye", new(3.5f * side, 5.6f, 0)).Sized(0.8f);
            eye.Draw(0, paints.Light, Blob(side, Almond));
            Watch(eye.Part("Pupil", new(0.2f * side, 0.4f, 0)), 0.7f).Draw(1, paints.Page, Lens(1.7f, 3.8f));
            // The lid has the colour of the page, so only its edge is visible.
            eye.Part("Lid", new(0, 3, 0)).Steps(new(0, 2.8f, 0), Bar(1, 2)).Steps(new(0, 1.4f, 0), Bar(1, 3))
                .Draw(2, paints.Page, Blob(side, (-5.6f, 4), (5.6f, 4), (5.6f, -2), (2.7f, -3.5f), (0.2f, -4.4f), (-2.2f, -4.4f), (-5.6f, -3)));
        }
    }

    // An eye wider than the screen blinks at the start of each bar, and its pupil becomes narrower.
    private void NarrowThePupil()
    {
        // Half the width of the eye, and the height of its upper lid above the middle.
        const float half = 15, high = 8;
        var eye = Page(2, FarPage).Part("Eye", default, new(0, 0, -10));
        eye.Draw(0, paints.Iris, Oval(0, 0, 13.6f, 13.6f));
        eye.Part("Pupil", default).Scales(new(0.55f, 1, 1), Bar(2, 2), Bar(2, 3)).Draw(1, paints.Light, Lens(7, 13.2f));
        eye.Draw(2, paints.Shine, Oval(-3, 4, 1.8f, 1.8f));
        var blinks = Played([Bar(2, 2), Bar(2, 3)]);
        foreach (var side in Sides)
            eye.Part("Lid", default).Answers(blinks, blink => (blink.move, blink.attack, blink.release) = (new(0, -high * side, 0), 0.08f, 0.3f))
                .Draw(3, paints.Light, Ink.Shape([new(-30, 30 * side, 0), new(-30, 0, 0), .. Enumerable.Range(0, 61).Select(i => i / 30f - 1)
                    .Select(share => new Vector3(half * share, high * side * (1 - share * share), 0)), new(30, 0, 0), new(30, 30 * side, 0)]));
    }

    private void PrickTheEars()
    {
        var page = Page(3);
        // The ear turns aside for a bar, which makes it look narrower.
        const float aside = 0.6f;
        AddEar(page.Part("Ear", new(-1, -12, 0)).Scales(new(aside, 1, 1), Bar(3, 2)).Scales(new(1 / aside, 1, 1), Bar(3, 3)));
        // Only wide windows show the other ear.
        var other = page.Part("Other ear", new(-21, -12, 0));
        other.Transform.LocalScale = new(-1, 1, 1);
        AddEar(other);
    }

    // Adds an ear that twitches at each tap. Tufts of dark hair cover its lower part.
    private void AddEar(SceneObject place)
    {
        var ear = place.Part("Twitches", default).Answers(Taps(3), static twitch => (twitch.turn, twitch.release) = (new(0, 0, 5), 0.5f));
        Vector3 tip = new(4.6f, 21.4f, 0), middle = new(0.4f, 0, 0);
        Vector3[] edge = [.. Curve(new(-10.4f, -2, 0), new(-7.4f, 7, 0), new(-2.6f, 15, 0), tip), .. Curve(tip, new(6.4f, 14, 0), new(7, 6, 0), new(6.4f, -2, 0))];
        foreach (var (layer, (share, paint)) in new[] { (1, paints.Light), (0.9f, paints.Page), (0.78f, paints.Light) }.Index())
            ear.Draw(layer, paint, Ink.Shape([.. edge.Select(corner => middle + (corner - middle) * share)]));
        foreach (var (i, (x, height)) in new[] { (-6.4f, 8f), (-4.4f, 11.6f), (-2.2f, 10), (0, 7) }.Index())
        {
            Vector3 end = new(x + 4.5f, height, 0);
            ear.Draw(3 + i, paints.Page, Ink.Shape([.. Curve(new(x - 1.4f, -2, 0), new(x - 0.6f, 0.5f * height, 0), end),
                .. Curve(end, new(x + 1.6f, 0.4f * height, 0), new(x + 1.8f, -2, 0))]));
        }
    }

    // The nose and the whiskers twitch at each tap.
    private void SniffAtTheLine()
    {
        var face = Page(4).Part("Muzzle", new(-1.6f, 7.2f, 0));
        face.Part("Nose", default).Answers(Taps(4), static sniff => (sniff.move, sniff.release) = (new(0, 0.9f, 0), 0.45f)).Draw(2, paints.Light,
            Blob(1, (-3.6f, 2.2f), (0, 2.7f), (3.6f, 2.2f), (3.9f, 0.7f), (1.4f, -1.8f), (0, -2.5f), (-1.4f, -1.8f), (-3.9f, 0.7f)));
        face.Draw(1, paints.Light, Ink.Stroke(new(0, -2, 0.4f), new(0, -4.3f, 0.4f)));
        foreach (var side in Sides)
        {
            face.Draw(1, paints.Light, Ink.Stroke(Curve(new(0, -4.2f, 0.4f), new(1.4f * side, -5.4f, 0.42f), new(3.3f * side, -5.3f, 0.36f),
                new(4.6f * side, -3.8f, 0.06f))));
            foreach (var (i, end) in new[] { 4.4f, 0.8f, -3 }.Index())
                face.Part("Whisker", new(4.9f * side, -0.6f - i, 0))
                    .Answers(Taps(4), twitch => (twitch.turn, twitch.release) = (new(0, 0, 4 * side), 0.6f + 0.1f * i))
                    .Draw(0, paints.Light, Ink.Stroke(Curve(new(0, 0, 0.06f), new(1.6f * side, 0.2f * end + 0.2f, 0.36f),
                        new(5 * side, 0.5f * end + 0.5f, 0.28f), new(13 * side, end, 0.03f))));
        }
    }

    // Two paws pat at the line in turn, from the upper edge and from the lower one.
    private void PatAtTheLine()
    {
        var (page, away) = (Page(5), new Vector3(0, 18, 0));
        DrawPaw(page.Part("Upper paw", new(0.6f, 0, 0), new(0, 0, -10)).Steps(away, Bar(5, 2)).Steps(-away, Bar(5, 3)));
        DrawPaw(page.Part("Lower paw", new(-1, -1, 0), new(0, 0, 166)).Part("Away", away).Steps(-away, Bar(5, 2)).Steps(away, Bar(5, 3)));
    }

    // Draws the pads of a paw that reaches down.
    private void DrawPaw(SceneObject paw)
    {
        paw.Draw(0, paints.Light, Blob(1, (-4.3f, 9.5f), (-4, 6.4f), (-1.5f, 4.3f), (0, 4.8f), (1.5f, 4.3f), (4, 6.4f), (4.3f, 9.5f), (0, 11.2f)));
        foreach (var (x, y, turn) in new[] { (-5.2f, 3.1f, -32f), (-2, 0.5f, -10), (2, 0.5f, 10), (5.2f, 3.1f, 32) })
            paw.Part("Toe", new(x, y, 0), new(0, 0, turn)).Draw(0, paints.Light, Oval(0, 0, 3, 4.1f));
    }

    // The line runs into the mouth, which opens in two steps and then bites.
    private void OpenTheMouth()
    {
        var page = Page(6);
        foreach (var isUpper in new[] { true, false })
        {
            var jaw = page.Part("Jaw", new(0, isUpper ? 10 : -10, 0), new(0, 0, isUpper ? 0 : 180)).Part("Closed", new(0, -6, 0))
                .Steps(new(0, 3, 0), Bar(6, 1), Bar(6, 2)).Steps(new(0, -2.4f, 0), Bar(6, 3));
            jaw.Draw(1, paints.Ink, Ink.Shape([new(-20, 10, 0), new(-20, -9, 0), .. Enumerable.Range(-18, 37).Select(static x => new Vector3(x, Gum(x), 0)),
                new(20, -9, 0), new(20, 10, 0)]));
            foreach (var side in Sides)
            {
                AddTooth(jaw, side * (isUpper ? 3.7f : 4.6f), 1.7f, isUpper ? 8.4f : 6.4f);
                AddTooth(jaw, side * 0.75f, 0.62f, 2);
                foreach (var (x, length) in new[] { (8f, 3.6f), (11.2f, 3), (14, 2.2f) }) AddTooth(jaw, side * x, 1.4f, length);
            }
        }

        void AddTooth(SceneObject jaw, float x, float half, float length) =>
            jaw.Part("Tooth", new(x, Gum(x), 0)).Draw(0, paints.Light, Ink.Shape([new(-half, 2, 0), .. Curve(new(-half, 0.5f, 0),
                new(-0.86f * half, -0.4f * length, 0), new(0, -length, 0), new(0.86f * half, -0.4f * length, 0), new(half, 0.5f, 0)), new(half, 2, 0)]));

        // Returns the height of the gums, which bend towards the corners of the mouth.
        static float Gum(float x) => 0.6f - 0.028f * x * x;
    }

    // A raised tail with dark rings sways.
    private void SwayTheTail()
    {
        var tail = Page(7).Part("Tail", new(1.9f, -13, 0)).Sways(course.Phrase(7), (float)course.Song.BarLength, 3, new(0, 0, 5));
        var spine = Curve(new(-4.4f, -2, 4.8f), new(0, 3.6f, 4.2f), new(1.6f, 10, 3.7f), new(0.6f, 16.4f, 3.4f), new(-2.4f, 20.2f, 3.2f), new(-6, 20, 3),
            new(-7.4f, 16.6f, 2.6f));
        tail.Draw(0, paints.Light, Ink.Stroke(spine));
        tail.Draw(0, paints.Light, Oval(spine[^1].X, spine[^1].Y, spine[^1].Z, spine[^1].Z));
        for (var i = 62; i < spine.Length - 30; i += 20)
            tail.Draw(1, paints.Page, Ink.Stroke([.. spine.Skip(i).Take(7).Select(static place => place with { Z = 1.1f * place.Z })]));
    }

    // The head of the cat looks in from the right edge and comes nearer. An upright window shows one half of it.
    private void LookIn()
    {
        var head = Page(8).Part("Head", new(18.1f, 3.6f, 0)).Steps(new(-9.2f, 0, 0), Bar(8, 1)).Steps(new(-1.4f, 0, 0), Bar(8, 2), Bar(8, 3));
        Vector3 ear = new(8.6f, 11, 0);
        head.Draw(0, paints.Light, Ink.Shape(Twofold([.. Curve(new(0, -7.4f, 0), new(3.5f, -7.2f, 0), new(7.5f, -5.8f, 0), new(9.7f, -3.2f, 0), new(10, 0, 0),
            new(9.4f, 3, 0), new(9.2f, 7, 0), ear), .. Curve(ear, new(6.1f, 8.8f, 0), new(4.1f, 6.8f, 0), new(0, 6.4f, 0))])));
        head.Draw(1, paints.Page, Blob(1, (-1.2f, -2), (0, -1.8f), (1.2f, -2), (0, -3.2f)));
        foreach (var side in Sides)
        {
            head.Draw(1, paints.Page, Ink.Stroke(Curve(new(0, -3, 0.3f), new(0.8f * side, -4.4f, 0.3f), new(2.2f * side, -4.4f, 0.26f),
                new(3 * side, -3.5f, 0.04f))));
            var eye = head.Part("Eye", new(5.9f * side, 1, 0));
            eye.Draw(1, paints.Page, Oval(0, 0, 4.4f, 4.4f));
            Watch(eye, 0.7f).Draw(2, paints.Light, Lens(1.9f, 4));
        }
    }

    // The shadow of the cat grows in two steps and then opens its eyes.
    private void CastTheShadow()
    {
        var shadow = Page(9).Part("Shadow", new(0, -11, 0)).Scales(new(1.1f, 1.1f, 1), Bar(9, 2), Bar(9, 3)).Part("Size", default);
        shadow.Transform.LocalScale = new(1.3f, 1.3f, 1);
        shadow.Draw(0, paints.Shade, Ink.Shape(Twofold([new(9, -2, 0), .. Curve(new(7.4f, 0, 0), new(5.4f, 3.4f, 0), new(3.7f, 5.4f, 0), new(3.5f, 7, 0),
            new(3.6f, 8.8f, 0)), new(3.2f, 12.4f, 0), .. Curve(new(1.4f, 10.9f, 0), new(0.7f, 10.7f, 0), new(0, 10.7f, 0))])));
        foreach (var side in Sides)
        {
            var eye = shadow.Part("Opens", new(1.6f * side, 9.2f, 0)).Flows(Bar(9, 3), 0.25f, isUpwards: true, Ease.OutBack).Part("Eye", default);
            eye.Transform.LocalScale = new(0.3f, 0.3f, 1);
            eye.Draw(1, paints.Light, Blob(side, Almond));
            eye.Draw(2, paints.Shade, Lens(1.6f, 4));
        }
    }

    // The whole cat sits in daylight. The path is its tongue.
    private void SitInDaylight()
    {
        var (cat, sway) = (Page(10, LastPage).Part("Cat", default), 2.5f * course.Beat);
        var tail = cat.Part("Tail", new(3, -6.6f, 0)).Sways(course.Phrase(10), sway, 6, new(0, 0, 4));
        tail.Draw(1, paints.Light, Ink.Stroke(Curve(new(-1, 0.2f, 1.6f), new(2.4f, 0.1f, 1.6f), new(4.4f, 1.8f, 1.5f), new(4.2f, 4.6f, 1.4f), new(5.2f, 7, 1.2f),
            new(7, 7.6f, 0.3f))));
        var body = Twofold([new(0, -7.4f, 0), .. Curve(new(3.2f, -7.4f, 0), new(4.2f, -7.1f, 0), new(4.7f, -6, 0), new(4.4f, -3.6f, 0), new(3.2f, -0.6f, 0),
            new(2.6f, 2, 0)), new(0, 2, 0)]);
        Vector3 ear = new(4.8f, 9.7f, 0);
        var head = Twofold([.. Curve(new(0, -0.6f, 0), new(2.4f, -0.1f, 0), new(4.3f, 1.5f, 0), new(5, 3.6f, 0), new(4.9f, 6, 0), ear),
            .. Curve(ear, new(3.3f, 8.3f, 0), new(2, 7.3f, 0), new(0, 7, 0))]);
        foreach (var part in new[] { body, head }) cat.Draw(0, paints.Shade, Ink.Shape([.. part.Select(Fall)]));
        cat.Draw(1, paints.Light, Ink.Shape(body));
        foreach (var side in Sides)
        {
            cat.Draw(2, paints.Light, Oval(1.9f * side, -7.2f, 3.6f, 1.8f));
            foreach (var x in new[] { 1.4f, 2.4f }) cat.Draw(3, paints.Page, Ink.Stroke(new(x * side, -8, 0.16f), new(x * side, -7, 0.04f)));
        }

        AddHead(cat.Part("Head", default).Sways(course.Phrase(10), sway, 6, new(0, 0, 2)), Ink.Shape(head));

        // Returns where the shadow of a corner falls on the ground beside the cat.
        static Vector3 Fall(Vector3 corner)
        {
            const float ground = -7.2f;
            var height = corner.Y - ground;
            return new(corner.X + 0.9f * height, ground + 0.16f * height, 0);
        }
    }

    // Adds the head of the whole cat. Its mouth opens in two steps. It closes its eyes when the line arrives.
    private void AddHead(SceneObject head, string outline)
    {
        head.Draw(3, paints.Light, outline);
        head.Draw(4, paints.Ink, Blob(1, (-0.7f, 4), (0, 4.1f), (0.7f, 4), (0, 3.2f)));
        var mouth = head.Part("Mouth", new(0, 2.9f, 0)).Scales(new(1, 1.5f, 1), Bar(10, 2), Bar(10, 3)).Part("Closed", default);
        mouth.Transform.LocalScale = new(1, 0.44f, 1);
        mouth.Draw(4, paints.Ink, Ink.Shape(Twofold([.. Curve(new(0, -2.9f, 0), new(1.5f, -2.4f, 0), new(2.6f, -0.9f, 0), new(3.1f, 0.5f, 0)),
            .. Curve(new(3.1f, 0.5f, 0), new(2.2f, -0.2f, 0), new(1, -0.3f, 0), new(0, 0.3f, 0))])));
        foreach (var side in Sides)
        {
            mouth.Draw(5, paints.Shine, Ink.Shape([.. Curve(new(1.1f * side, -0.4f, 0), new(1.3f * side, -1.2f, 0), new(1.7f * side, -2, 0)),
                .. Curve(new(1.7f * side, -2, 0), new(2.1f * side, -1.1f, 0), new(2.2f * side, -0.2f, 0))]));
            var eye = head.Part("Eye", new(2.4f * side, 5.2f, 0));
            var open = eye.Part("Closes", default).Shrinks(course.Song.End, new(1, 0.05f, 1), 0.2f).Part("Open", default);
            open.Transform.LocalScale = new(0.48f, 0.48f, 1);
            open.Draw(4, paints.Eye, Blob(side, Almond));
            Watch(open, 0.8f).Draw(5, paints.Light, Lens(1.7f, 4.4f));
            eye.Part("Closed", default).Grows(course.Song.End + 0.1, 0.15f)
                .Draw(4, paints.Eye, Ink.Stroke(Curve(new(-1.7f, -0.4f, 0.05f), new(0, 0.7f, 0.5f), new(1.7f, -0.4f, 0.05f))));
        }
    }

    // Returns a part that moves by `by` to the side to which the line turns.
    private SceneObject Watch(SceneObject eye, float by)
    {
        foreach (var way in Sides)
            eye = eye.Part("Look", default).Answers(Played(course.Song.Taps.Where(tap => course.Way.Heading(course.Way.LegAt(tap)).X * way > 0)),
                look => (look.move, look.release) = (new(by * way, 0, 0), 1.4f));
        return eye;
    }

    // Returns the taps of a phrase.
    private IEnumerable<PlayedNote> Taps(int phrase) => Played(course.Song.Taps.Where(tap => course.PhraseAt(tap) == phrase));

    private static IEnumerable<PlayedNote> Played(IEnumerable<double> taps) => taps.Select(static tap => new PlayedNote(tap, 60, 1));
}
