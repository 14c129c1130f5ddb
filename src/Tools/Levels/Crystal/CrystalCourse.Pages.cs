using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.CrystalPage;

namespace Segno.Tools;

// The pictures of the ten phrases.
internal sealed partial class CrystalCourse
{
    private static readonly (float X, float Y)[] Almond = [(-3.7f, -1.5f), (-2, 1.3f), (0.4f, 2.6f), (2.8f, 2.2f), (4.4f, 1.1f), (2.7f, -1.5f), (0.2f, -2.6f), (-2.2f, -2.4f)];

    private SceneObject Page(int phrase, Vector2 corner = default) => Turn(course, phrase == 1 ? 0 : Cut(phrase),
        phrase == course.Song.Phrases.Length ? course.Song.End + 60 : Cut(phrase + 1), paints.Page, corner);

    // Returns the start of a bar of a phrase. Each phrase has three bars.
    private double Bar(int phrase, double bar) => course.Phrase(phrase) + (bar - 1) * course.Song.BarLength;

    // Two eyes in the dark open bar by bar.
    private void OpenTheEyes()
    {
        var page = Page(1);
        foreach (var side in new[] { -1, 1 })
        {
            var eye = page.Part("Eye", new(4.3f * side, 5.6f, 0));
            eye.Draw(0, paints.Light, Blob(side, Almond));
            Watch(eye.Part("Pupil", new(0.2f * side, 0.4f, 0)), 0.7f).Draw(1, paints.Page, Slit(1.7f, 3.8f));
            eye.Part("Lid", new(0, 2.4f, 0)).Steps(new(0, 3.2f, 0), Bar(1, 2)).Steps(new(0, 1.6f, 0), Bar(1, 3))
                .Draw(2, paints.Page, Blob(side, (-5.6f, 4), (5.6f, 4), (5.6f, -2), (2.7f, -3.5f), (0.2f, -4.4f), (-2.2f, -4.4f), (-5.6f, -3)));
        }
    }

    // A pupil as high as the page becomes narrower bar by bar.
    private void NarrowThePupil() =>
        Page(2).Part("Pupil", default, new(0, 0, -13)).Scales(new(0.55f, 1, 1), Bar(2, 2), Bar(2, 3)).Draw(0, paints.Light, Slit(9.6f, 27));

    // A pricked ear twitches at each tap.
    private void PrickTheEar()
    {
        var page = Page(3);
        Ear(page.Part("Ear", new(-1, -12, 0)));
        // Only wide windows show the other ear.
        var other = page.Part("Other ear", new(-21, -12, 0));
        other.Transform.LocalScale = new(-1, 1, 1);
        Ear(other);
    }

    private void Ear(SceneObject ear)
    {
        ear = ear.Part("Twitches", default).Answers(Taps(3), static twitch => (twitch.turn, twitch.release) = (new(0, 0, 5), 0.5f));
        var (left, right) = (Curve(new(-10.4f, -2, 0), new(-7.4f, 7, 0), new(-2.6f, 15, 0), new(4.6f, 21.4f, 0)), Curve(new(4.6f, 21.4f, 0), new(6.4f, 14, 0), new(7, 6, 0), new(6.4f, -2, 0)));
        ear.Draw(0, paints.Light, Ink.Shape([.. left, .. right]));
        ear.Draw(1, paints.Page, Ink.Shape([.. left.Concat(right).Select(static corner => Inner(corner, 0.9f))]));
        ear.Draw(2, paints.Light, Ink.Shape([.. left.Concat(right).Select(static corner => Inner(corner, 0.78f))]));
        foreach (var (i, (x, y, lean)) in new[] { (-6.4f, 8f, 4.4f), (-4.4f, 11.6f, 4.6f), (-2.2f, 10, 4.6f), (0, 7, 4) }.Index())
            ear.Draw(3 + i, paints.Page, Ink.Shape([.. Curve(new(x - 1.4f, -2, 0), new(x - 0.6f, 0.5f * y, 0), new(x + lean, y, 0)), .. Curve(new(x + lean, y, 0), new(x + 1.6f, 0.4f * y, 0), new(x + 1.8f, -2, 0))]));

        static Vector3 Inner(Vector3 corner, float share) => new Vector3(0.4f, 0, 0) + (corner - new Vector3(0.4f, 0, 0)) * share;
    }

    // A nose, a mouth and whiskers.
    private void SniffAtTheLine()
    {
        var face = Page(4).Part("Muzzle", new(-4, 6, 0));
        face.Part("Nose", default).Answers(Taps(4), static sniff => (sniff.move, sniff.release) = (new(0, 0.9f, 0), 0.45f))
            .Draw(2, paints.Light, Blob(1, (-3.6f, 2.2f), (0, 2.7f), (3.6f, 2.2f), (3.9f, 0.7f), (1.4f, -1.8f), (0, -2.5f), (-1.4f, -1.8f), (-3.9f, 0.7f)));
        face.Draw(1, paints.Light, Ink.Stroke(new(0, -2, 0.4f), new(0, -4.3f, 0.4f)));
        foreach (var side in new[] { -1, 1 })
        {
            face.Draw(1, paints.Light, Ink.Stroke(Curve(new(0, -4.2f, 0.4f), new(1.4f * side, -5.4f, 0.42f), new(3.3f * side, -5.3f, 0.36f), new(4.6f * side, -3.8f, 0.06f))));
            foreach (var (i, (y, end)) in new[] { (-0.6f, 4.4f), (-1.6f, 1), (-2.6f, -2.6f), (-3.6f, -6.6f) }.Index())
                face.Part("Whisker", new(4.9f * side, y, 0)).Answers(Taps(4), twitch => (twitch.turn, twitch.release) = (new(0, 0, 4 * side), 0.6f + 0.1f * i))
                    .Draw(0, paints.Light, Ink.Stroke(Curve(new(0, 0, 0.34f), new(4 * side, 0.42f * end + 0.5f, 0.26f), new(13 * side, end, 0.03f))));
        }
    }

    // A paw comes down from the upper edge and stretches its claws.
    private void PutDownThePaw()
    {
        var paw = Page(5).Part("Paw", new(0.6f, 0, 0), new(0, 0, -10)).Part("Press", default).Scales(new(0.86f, 0.86f, 1), Bar(5, 1) + 0.05);
        paw.Draw(0, paints.Light, Blob(1, (-5, 11), (-4.6f, 7.4f), (-1.8f, 5), (0, 5.6f), (1.8f, 5), (4.6f, 7.4f), (5, 11), (0, 13)));
        foreach (var (x, y, turn) in new[] { (-6.1f, 3.6f, -32f), (-2.3f, 0.6f, -10), (2.3f, 0.6f, 10), (6.1f, 3.6f, 32) })
        {
            var toe = paw.Part("Toe", new(x, y, 0), new(0, 0, turn));
            toe.Draw(1, paints.Light, Oval(0, 0, 3.5f, 4.8f));
            toe.Part("Claw", new(0, -3, 0), new(0, 0, 180)).Flows(Bar(5, 2), 0.2f, isUpwards: true, Ease.OutBack)
                .Draw(0, paints.Light, Ink.Shape(new(-0.7f, 0, 0), new(-0.5f, 1.4f, 0), new(0, 3.4f, 0), new(0.5f, 1.4f, 0), new(0.7f, 0, 0)));
        }
    }

    // The line runs into the open mouth.
    private void OpenTheMouth()
    {
        var page = Page(6);
        foreach (var isUpper in new[] { true, false })
        {
            var jaw = page.Part("Jaw", new(0, isUpper ? 10 : -10, 0), new(0, 0, isUpper ? 0 : 180)).Part("Opens", new(0, -6, 0)).Steps(new(0, 3, 0), Bar(6, 1) + 0.1, Bar(6, 2));
            jaw.Draw(1, paints.Ink, Ink.Shape([new(-20, 10, 0), new(-20, -9, 0), .. Enumerable.Range(-18, 37).Select(static x => new Vector3(x, Gum(x), 0)), new(20, -9, 0), new(20, 10, 0)]));
            foreach (var side in new[] { -1, 1 })
            {
                Tooth(jaw, side * (isUpper ? 3.7f : 4.6f), 1.7f, isUpper ? 8.4f : 6.4f);
                Tooth(jaw, side * 0.75f, 0.62f, 2);
                foreach (var (x, length) in new[] { (8f, 3.6f), (11.2f, 3), (14, 2.2f) }) Tooth(jaw, side * x, 1.4f, length);
            }
        }

        // The gums bend towards the corners of the mouth.
        static float Gum(float x) => 0.6f - 0.028f * x * x;

        void Tooth(SceneObject jaw, float x, float half, float length) => jaw.Part("Tooth", new(x, Gum(x), 0)).Draw(0, paints.Light, Ink.Shape([new(-half, 2, 0),
            .. Curve(new(-half, 0.5f, 0), new(-0.86f * half, -0.4f * length, 0), new(0, -length, 0), new(0.86f * half, -0.4f * length, 0), new(half, 0.5f, 0)), new(half, 2, 0)]));
    }

    // A striped tail hangs down from the upper edge and swings.
    private void SwingTheTail()
    {
        var tail = Page(7).Part("Tail", new(2.6f, 12, 0)).Sways(course.Phrase(7), 2.5f * course.Beat, 6, new(0, 0, 6));
        var spine = Curve(new(0, 2, 3.6f), new(0.6f, -3, 3.6f), new(-0.6f, -8, 3.6f), new(-3.8f, -12, 3.5f), new(-5.2f, -16, 3.3f), new(-3.2f, -19.4f, 3), new(0.2f, -19, 2.6f), new(1.6f, -16.4f, 2.2f));
        tail.Draw(0, paints.Light, Ink.Stroke(spine));
        tail.Draw(0, paints.Light, Oval(spine[^1].X, spine[^1].Y, 2.2f, 2.2f));
        for (var i = 60; i < spine.Length - 20; i += 20)
            tail.Draw(1, paints.Page, Ink.Stroke([.. spine.Skip(i).Take(8).Select(static (place, n) => place with { Z = 1.1f * place.Z })]));
    }

    // The head of the cat looks in from the right edge.
    private void PeepIn()
    {
        var head = Page(8, new(1, 0)).Part("Head", new(8, 2, 0)).Steps(new(-7.6f, 0, 0), Bar(8, 1) + 0.05).Steps(new(-1.6f, 0, 0), Bar(8, 2), Bar(8, 3));
        head.Draw(0, paints.Light, Ink.Shape([new(14, 8, 0), new(3, 7, 0), .. Curve(new(0.4f, 6.3f, 0), new(-1.6f, 8.6f, 0), new(-4, 10.8f, 0)), .. Curve(new(-4, 10.8f, 0), new(-4.8f, 7, 0), new(-4.9f, 3, 0)),
            .. Curve(new(-5.6f, 0, 0), new(-5.2f, -3.2f, 0), new(-3, -5.8f, 0), new(1, -7.2f, 0), new(6, -7.4f, 0)), new(14, -7, 0)]));
        var eye = head.Part("Eye", new(-1.4f, 1, 0));
        eye.Draw(1, paints.Page, Oval(0, 0, 4.4f, 4.4f));
        Watch(eye, 0.7f).Draw(2, paints.Light, Slit(1.9f, 4));
    }

    // The shadow of a great cat grows bar by bar and opens its eyes.
    private void CastTheShadow()
    {
        var shadow = Page(9).Part("Shadow", new(0, -11, 0)).Scales(new(1.14f, 1.14f, 1), Bar(9, 2), Bar(9, 3)).Part("Size", default);
        shadow.Transform.LocalScale = new(1.37f, 1.37f, 1);
        shadow.Draw(0, paints.Shade, Twofold([new(9, -2, 0), .. Curve(new(7, 0, 0), new(4.4f, 3, 0), new(3.1f, 5, 0), new(3.4f, 7, 0), new(3.5f, 8.6f, 0)), new(3.2f, 12.4f, 0), .. Curve(new(1.4f, 10.9f, 0), new(0.7f, 10.7f, 0), new(0, 10.7f, 0))]));
        foreach (var side in new[] { -1, 1 })
        {
            var eye = shadow.Part("Opens", new(1.6f * side, 8.9f, 0)).Flows(Bar(9, 3), 0.25f, isUpwards: true, Ease.OutBack).Part("Eye", default);
            eye.Transform.LocalScale = new(0.3f, 0.3f, 1);
            eye.Draw(1, paints.Light, Blob(side, Almond));
            eye.Draw(2, paints.Shade, Slit(1.6f, 4));
        }
    }

    // The whole cat sits in daylight. It closes its eyes when the line arrives.
    private void SitInDaylight()
    {
        var cat = Page(10).Part("Cat", default);
        cat.Part("Tail", new(4, 2, 0)).Sways(course.Phrase(10), 2.5f * course.Beat, 6, new(0, 0, 5))
            .Draw(0, paints.Light, Ink.Stroke(Curve(new(-1, -1, 1.2f), new(0.6f, 0.4f, 1.2f), new(0.9f, 2.6f, 1.2f), new(0.2f, 4.6f, 1.1f), new(0.5f, 6.4f, 1), new(1.1f, 7, 0.5f))));
        // The back, and the paws on both sides of the path.
        cat.Draw(0, paints.Light, Twofold([new(0, -0.6f, 0), .. Curve(new(2, -0.4f, 0), new(2.2f, -2.4f, 0), new(3.4f, -3.4f, 0), new(4.8f, -2.8f, 0), new(4.9f, -0.6f, 0), new(5.2f, 1.6f, 0), new(4.4f, 4, 0), new(2, 5.4f, 0)), new(0, 5.6f, 0)]));
        var head = cat.Part("Head", new(0, 1.6f, 0)).Sways(course.Phrase(10), 2.5f * course.Beat, 6, new(0, 0, 2));
        head.Draw(2, paints.Light, Twofold([.. Curve(new(0, 0, 0), new(1.8f, 0.2f, 0), new(3.6f, 1.4f, 0), new(4.2f, 3, 0), new(3.8f, 4.8f, 0)), new(3.9f, 8, 0), .. Curve(new(1.9f, 6.5f, 0), new(0.9f, 6.5f, 0), new(0, 6.5f, 0))]));
        head.Draw(3, paints.Ink, Blob(1, (-0.55f, 1.9f), (0, 2), (0.55f, 1.9f), (0, 1.3f)));
        foreach (var x in new[] { -0.9f, 0, 0.9f }) head.Draw(3, paints.Ink, Ink.Stroke(new(x, 6.5f, 0.4f), new(0.8f * x, x == 0 ? 4.9f : 5.3f, 0.05f)));
        foreach (var side in new[] { -1, 1 })
        {
            var eye = head.Part("Eye", new(2 * side, 3.3f, 0));
            var open = eye.Part("Closes", default).Shrinks(course.Song.End, new(1, 0.05f, 1), 0.2f).Part("Open", default);
            open.Transform.LocalScale = new(0.36f, 0.36f, 1);
            open.Draw(3, paints.Cream, Blob(side, Almond));
            Watch(open, 0.8f).Draw(4, paints.Ink, Slit(1.7f, 4.4f));
            eye.Part("Closed", default).Grows(course.Song.End + 0.1, 0.15f).Draw(3, paints.Ink, Ink.Stroke(Curve(new(-1.3f, -0.3f, 0.05f), new(0, 0.5f, 0.3f), new(1.3f, -0.3f, 0.05f))));
            foreach (var x in new[] { 2.9f, 3.9f }) cat.Draw(1, paints.Ink, Ink.Stroke(new(x * side, -3.3f, 0.16f), new(x * side, -2.2f, 0.05f)));
        }
    }

    // Returns a part that moves to the side to which the line turns.
    private SceneObject Watch(SceneObject eye, float by)
    {
        foreach (var way in new[] { -1, 1 })
            eye = eye.Part("Look", default).Answers(course.Song.Taps.Where(tap => course.Way.Heading(course.Way.LegAt(tap)).X * way > 0).Select(static tap => new PlayedNote(tap, 60, 1)),
                look => (look.move, look.release) = (new(by * way, 0, 0), 1.4f));
        return eye;
    }

    private IEnumerable<PlayedNote> Taps(int phrase) =>
        course.Song.Taps.Where(tap => tap >= course.Phrase(phrase) - 0.01 && tap < course.PhraseEnd(phrase) - 0.01).Select(static tap => new PlayedNote(tap, 60, 1));
}
