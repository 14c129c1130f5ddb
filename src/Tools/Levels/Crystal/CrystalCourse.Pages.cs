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

    // Distance of the last page. The end of the path lies before it, at the bell of the cat.
    private const float LastPage = 92;

    private static readonly int[] Sides = [-1, 1];

    private SceneObject Page(int phrase, float distance = Pages.Distance) =>
        course.AddPage(Appears(phrase), course.PageEnd(phrase), paints.Page, default, distance);

    // Returns the start of a bar of a phrase. Each phrase has three bars.
    private double Bar(int phrase, int bar) => course.Phrase(phrase) + (bar - 1) * course.Song.BarLength;

    // The cat sleeps in the dark with one eye open. Then both eyes open.
    private void OpenTheEyes()
    {
        var page = Page(1, FarPage);
        foreach (var side in Sides)
        {
            var eye = page.Part("Eye", new(2.95f * side, 4.9f, 0)).Sized(0.68f);
            eye.Draw(0, paints.Light, Blob(side, Almond));
            Watch(eye.Part("Pupil", new(0.2f * side, 0.4f, 0)), 0.7f).Draw(1, paints.Page, Lens(1.7f, 3.8f));
            // The lid has the colour of the page, so only its edge is visible.
            eye.Part("Lid", new(0, side < 0 ? 5.4f : 2.6f, 0)).Steps(new(0, side < 0 ? 0.4f : 3.2f, 0), Bar(1, 2)).Steps(new(0, 1.4f, 0), Bar(1, 3))
                .Draw(2, paints.Page, Blob(side, (-5.6f, 4), (5.6f, 4), (5.6f, -2), (2.7f, -3.5f), (0.2f, -4.4f), (-2.2f, -4.4f), (-5.6f, -3)));
        }
    }

    // An eye wider than the screen blinks at the start of each bar, and its pupil becomes narrower.
    private void NarrowThePupil()
    {
        // Half the width of the eye, and the height of its upper lid above the middle.
        const float half = 15, high = 8;
        var eye = Page(2, FarPage).Part("Eye", new(0, 1.6f, 0), new(0, 0, -10));
        eye.Draw(0, paints.Iris, Oval(0, 0, 13.6f, 13.6f));
        eye.Part("Pupil", default).Scales(new(0.55f, 1, 1), Bar(2, 2), Bar(2, 3)).Draw(1, paints.Light, Lens(7, 13.2f));
        eye.Draw(2, paints.Shine, Oval(-3, 4, 1.8f, 1.8f));
        var blinks = Played([Bar(2, 2), Bar(2, 3)]);
        foreach (var side in Sides)
            eye.Part("Lid", default).Answers(blinks, blink => (blink.move, blink.attack, blink.release) = (new(0, -high * side, 0), 0.08f, 0.3f))
                .Draw(3, paints.Light, Ink.Shape([new(-30, 30 * side, 0), new(-30, 0, 0), .. Enumerable.Range(0, 61).Select(i => i / 30f - 1)
                    .Select(share => new Vector3(half * share, high * side * (1 - share * share), 0)), new(30, 0, 0), new(30, 30 * side, 0)]));
    }

    // The top of the head, with two large ears. Each ear turns to the line when the line turns to its side. For a bar, the ears make room for
    // a kitten.
    private void PrickTheEars()
    {
        const float flat = 20;
        var page = Page(3);
        page.Draw(0, paints.Light, Box(-60, 60, -30, 30));
        Vector3 tip = new(4.5f, 9.3f, 0), middle = new(3.5f, 3.2f, 0);
        Vector3[] edge = [new(0.6f, -1, 0), .. Curve(new(0.8f, 1.6f, 0), new(2, 5.4f, 0), tip),
            .. Curve(tip, new(6, 5, 0), new(6.5f, 0.6f, 0), new(6.2f, -3, 0))];
        foreach (var side in Sides)
        {
            Vector3 root = new(3.4f * side, 0, 0);
            var ear = page.Part("Root", root).Part("Flat", default).Ticks(Bar(3, 2), 0.3f, 1, new(0, 0, -flat * side), Ease.OutBack)
                .Part("Pricked", default).Ticks(Bar(3, 3), 0.3f, 1, new(0, 0, flat * side), Ease.OutBack)
                .Part("Turns", default)
                .Answers(Turns(side), turn => (turn.turn, turn.stretch, turn.release) = (new(0, 0, -9 * side), new(0.7f, 1.04f, 1), 0.9f))
                .Part("Ear", -root);
            ear.Draw(2, paints.Page, Side(edge));
            ear.Draw(3, paints.Ink, Side([.. edge.Select(corner => middle + (corner - middle) * 0.72f)]));
            foreach (var (i, (x, height)) in new[] { (1.6f, 3.6f), (2.7f, 4.6f), (3.9f, 3.4f) }.Index())
                ear.Draw(4, paints.Page, Side([new(x - 0.6f, 0, 0), .. Curve(new(x - 0.4f, 1.4f, 0), new(x + 0.2f, 2.6f, 0), new(x + 1, height, 0)),
                    new(x + 0.9f, 0, 0)]));

            string Side(Vector3[] shape) => Ink.Shape([.. shape.Select(corner => corner with { X = corner.X * side })]);
        }

        page.Part("Kitten", new(-0.3f, 1.2f, 0)).Flows(Bar(3, 2), 0.3f, isUpwards: true, Ease.OutBack)
            .Part("Hops", default).Answers(Taps(3), static hop => (hop.move, hop.release) = (new(0, 0.7f, 0), 0.4f))
            .Sized(1.5f).Draw(1, paints.Ink, CrystalKitten.Shape);
        page.Draw(5, paints.Page, Ink.Shape(Twofold([new(0, -14, 0), new(7.4f, -14, 0), .. Curve(new(8.4f, -8, 0), new(7.8f, -3.4f, 0), new(5.6f, -0.2f, 0),
            new(2.6f, 1.3f, 0), new(0, 1.6f, 0))])));
    }

    // The nose and the whiskers twitch at each tap. In the second bar, the cat sticks out its tongue. In the third one, it licks its lips.
    private void SniffAtTheLine()
    {
        var face = Page(4).Sized(0.92f, new(0, 6.6f, 0));
        face.Part("Nose", default).Answers(Taps(4), static sniff => (sniff.move, sniff.release) = (new(0, 0.9f, 0), 0.45f)).Draw(4, paints.Light,
            Blob(1, (-3.6f, 2.2f), (0, 2.7f), (3.6f, 2.2f), (3.9f, 0.7f), (1.4f, -1.8f), (0, -2.5f), (-1.4f, -1.8f), (-3.9f, 0.7f)));
        face.Draw(3, paints.Ink, Box(-0.2f, 0.2f, -4.3f, 0));
        var tongue = face.Part("Tongue", new(0, -4.4f, 0)).Flows(Bar(4, 2), 0.3f, isUpwards: true, Ease.OutBack)
            .Part("Licks", default).Ticks(Bar(4, 3), 0.3f, 1, new(0, 0, 34), Ease.OutBack);
        tongue.Draw(1, paints.Light, Blob(1, (-1.3f, 0.3f), (1.3f, 0.3f), (1.5f, -1.4f), (0.9f, -2.7f), (0, -3), (-0.9f, -2.7f), (-1.5f, -1.4f)));
        tongue.Draw(2, paints.Ink, Ink.Stroke(new(0, 0, 0.16f), new(0, -1.8f, 0.04f)));
        foreach (var side in Sides)
        {
            face.Draw(3, paints.Ink, Ink.Stroke(Curve(new(0, -4.2f, 0.4f), new(1.4f * side, -5, 0.42f), new(2.8f * side, -4.8f, 0.36f),
                new(3.8f * side, -3.6f, 0.06f))));
            foreach (var (i, end) in new[] { 3.4f, 0.4f, -2.6f }.Index())
                face.Part("Whisker", new(3.3f * side, -1.4f - 0.6f * i, 0))
                    .Answers(Taps(4), twitch => (twitch.turn, twitch.release) = (new(0, 0, 6 * side), 0.6f + 0.1f * i))
                    .Draw(0, paints.Ink, Ink.Stroke(Curve(new(0, 0, 0.06f), new(1.6f * side, 0.2f * end + 0.2f, 0.3f),
                        new(5 * side, 0.5f * end + 0.5f, 0.24f), new(13 * side, end, 0.03f))));
        }
    }

    // A paw pats at the line with each tap. It shows its claws, and then scratches the page.
    private void PatAtTheLine()
    {
        var (page, scratches) = (Page(5), Bar(5, 3));
        foreach (var (i, length) in new[] { 13f, 16, 15.4f, 12 }.Index())
        {
            var x = 2.5f * i - 3.6f;
            page.Part("Scratch", new(x, 9.4f - 0.5f * i, 0), new(0, 0, -6)).Flows(scratches + 0.03 * i, 0.2f, isUpwards: true, Ease.OutQuad)
                .Draw(0, paints.Light, Ink.Stroke(Curve(new(0, 0, 0.1f), new(-0.3f, -0.25f * length, 1), new(-0.2f, -0.6f * length, 0.8f),
                    new(0.2f, -length, 0.02f))));
        }

        var paw = page.Part("Paw", new(0, 2.7f, 0)).Leaves(scratches, new(-2, -34, 0), 0.3f)
            .Part("Pats", default).Answers(Taps(5), static pat => (pat.move, pat.release) = (new(0, -1.3f, 0), 0.4f)).Sized(0.74f);
        paw.Draw(2, paints.Shade, "-4.4,6 4.4,6 5,80 -5,80");
        paw.Draw(2, paints.Shade, Oval(0, 6.4f, 12.6f, 11));
        paw.Draw(3, paints.Light, Blob(1, (-3.6f, 8.4f), (-3.4f, 6.2f), (-1.4f, 4.5f), (0, 4.9f), (1.4f, 4.5f), (3.4f, 6.2f), (3.6f, 8.4f), (1.6f, 9),
            (0, 8.5f), (-1.6f, 9)));
        foreach (var (x, y, turn) in new[] { (-5f, 3.5f, -30f), (-1.9f, 1.2f, -9f), (1.9f, 1.2f, 9f), (5f, 3.5f, 30f) })
        {
            var toe = paw.Part("Toe", new(x, y, 0), new(0, 0, turn));
            toe.Draw(2, paints.Shade, Oval(0, 0, 4.1f, 5.4f));
            toe.Draw(3, paints.Light, Oval(0, 0.1f, 2.2f, 3));
            toe.Part("Claw", default).Steps(new(0, -2.1f, 0), Bar(5, 2)).Draw(1, paints.Light, Ink.Shape([
                .. Curve(new(-0.7f, 0, 0), new(-0.4f, -1.2f, 0), new(0.2f, -2.2f, 0)), .. Curve(new(0.2f, -2.2f, 0), new(0.6f, -1, 0), new(0.7f, 0, 0))]));
        }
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

    // The cat from behind. Its tail with dark rings lies on its back, and lashes to the side to which the line turns. With each bar, it changes sides.
    private void SwayTheTail()
    {
        var page = Page(7);
        Vector3 ear = new(3.2f, 9.4f, 0);
        page.Draw(0, paints.Shade, Ink.Shape(Twofold([new(0, -14, 0), new(7.4f, -14, 0),
            .. Curve(new(7.6f, -9, 0), new(6.4f, -3.4f, 0), new(4, 1, 0), new(2.7f, 2.6f, 0)),
            .. Curve(new(2.7f, 2.6f, 0), new(3.5f, 4, 0), new(3.5f, 6, 0), ear), .. Curve(ear, new(2, 8, 0), new(1, 7.4f, 0), new(0, 7.3f, 0))])));
        var tail = page.Part("Tail", new(0, -10, 0)).Scales(new(-1, 1, 1), Bar(7, 2), Bar(7, 3)).Sized(0.9f);
        foreach (var side in Sides)
            tail = tail.Part("Lashes", default).Answers(Turns(side), lash => (lash.turn, lash.release) = (new(0, 0, -7 * side), 0.8f));
        var spine = Curve(new(-1.4f, -3, 3.4f), new(2.6f, 1.6f, 3.2f), new(4, 6.4f, 3), new(2.4f, 10.4f, 2.8f), new(2, 14, 2.6f),
            new(4, 16.2f, 2.4f), new(6, 15, 2));
        tail.Draw(1, paints.Light, Ink.Stroke(spine));
        tail.Draw(1, paints.Light, Oval(spine[^1].X, spine[^1].Y, spine[^1].Z, spine[^1].Z));
        for (var i = 30; i < spine.Length - 20; i += 18)
            tail.Draw(2, paints.Page, Ink.Stroke([.. spine.Skip(i).Take(7).Select(static place => place with { Z = 1.1f * place.Z })]));
    }

    // The head of the cat looks in from the right edge and comes nearer. At the end, it fills an upright window.
    private void LookIn()
    {
        var head = Page(8).Part("Head", new(18.1f, 3.6f, 0)).Steps(new(-8, 0, 0), Bar(8, 1)).Steps(new(-3.6f, 0, 0), Bar(8, 2), Bar(8, 3));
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

    // The cat is a shadow behind a hill. It comes nearer in two steps and then opens its eyes.
    private void CastTheShadow()
    {
        const float size = 0.6f, nearer = 1.5f;
        var shadow = Page(9).Part("Shadow", new(0, -1.2f, 0)).Steps(new(0, -4.6f, 0), Bar(9, 2), Bar(9, 3))
            .Scales(new(nearer, nearer, 1), Bar(9, 2), Bar(9, 3)).Sized(size);
        shadow.Draw(0, paints.Shade, Box(-60, 60, -24, -1.9f));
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

    // The whole cat sits in daylight. It wears a collar, and the path is its leash.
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
        cat.Draw(2, paints.Ink, Ink.Stroke(Curve(new(-3.2f, -0.2f, 0.8f), new(-1.8f, -1, 0.8f), new(0, -1.3f, 0.8f), new(1.8f, -1, 0.8f),
            new(3.2f, -0.2f, 0.8f))));
        cat.Draw(3, paints.Eye, Oval(-0.2f, -2, 1.2f, 1.2f));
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
        foreach (var side in Sides)
            eye = eye.Part("Look", default).Answers(Turns(side), look => (look.move, look.release) = (new(by * side, 0, 0), 1.4f));
        return eye;
    }

    // Returns the taps at which the line turns to the left (-1) or to the right (1).
    private IEnumerable<PlayedNote> Turns(int side) => Played(course.Song.Taps.Where(tap => course.Way.Heading(course.Way.LegAt(tap)).X * side > 0));

    // Returns the taps of a phrase.
    private IEnumerable<PlayedNote> Taps(int phrase) => Played(course.Song.Taps.Where(tap => course.PhraseAt(tap) == phrase));

    private static IEnumerable<PlayedNote> Played(IEnumerable<double> taps) => taps.Select(static tap => new PlayedNote(tap, 60, 1));
}
