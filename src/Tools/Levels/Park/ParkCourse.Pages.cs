using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The pictures behind the path, in the order of the song.
internal sealed partial class ParkCourse
{
    // The clown's face is so large that the page is his skin. His nose hops out of the face.
    private void LoseTheNose()
    {
        var face = course.Hang("Face", 0, course.Phrase(2), -0.3f, 0.1f);
        foreach (var side in new[] { -1, 1 })
        {
            face.Disc(4.1f * side, 5.4f, 1.7f, paints.Blue, 1, height: 1.9f);
            face.At(4.1f * side, 4.2f, 2).Floats(course.Bar(3), 6 * beat, 1, new(0.7f, 0, 0)).Disc(0, 0, 0.9f, paints.Ink);
            face.Line(3, paints.Ink, new(2.2f * side, 9.2f, 0.1f), new(4.4f * side, 10.1f, 0.7f), new(6.6f * side, 9, 0.1f));
        }

        face.Line(0, paints.Red, new(-9, 0.4f, 0.2f), new(-6.4f, -4, 2.4f), new(0, -6.4f, 3.4f), new(6.4f, -4, 2.4f), new(9, 0.4f, 0.2f));
        face.At(0, 0, 6).Floats(course.Bar(4.5), 2 * beat, 1, new(40, 6, 0), Ease.InQuad)
            .Part("Goes", default).Floats(course.Bar(3), 6 * beat, 1, new(3, 0, 0), Ease.Linear)
            .Part("Hops", default).Floats(course.Bar(3), beat / 2, 12, new(0, 2, 0), Ease.OutQuad)
            .Ball(0, 0.6f, 2.7f, paints);
    }

    // A tiny clown blows up a balloon, which grows on each bar until it fills the page.
    private void BlowUpTheBalloon()
    {
        var from = course.Phrase(2);
        var page = course.Hang("Balloon", from, course.Bar(9), 1, 0);
        page.Clown(-2.2f, 0.4f, 2.6f, paints.Cream, 12);
        var balloon = page.At(-2.2f, 2.8f, 2, turn: 24);
        for (var time = course.Bar(6); time < course.Bar(9) - 0.1; time += 2 * beat)
            balloon = balloon.Part("Grows", default).Swells(time, 0.3f, 1, new(1.22f, 1.22f, 1), Ease.OutBack);
        balloon.Blob(0, paints.Red, new(0, 0.2f), new(1.9f, 2.2f), new(2.6f, 4.4f), new(1.7f, 6.6f), new(0, 7.4f), new(-1.7f, 6.6f), new(-2.6f, 4.4f), new(-1.9f, 2.2f));
        balloon.Flat(1, paints.Red, new(-0.4f, -0.2f), new(0.4f, -0.2f), new(0, 0.6f));
        balloon.Line(2, paints.Cream, new(-1.8f, 4.4f, 0.05f), new(-1.5f, 5.6f, 0.4f), new(-0.6f, 6.4f, 0.05f));
    }

    // The ball is an apple, larger than the page. Each bar takes a bite.
    private void EatTheApple()
    {
        var page = course.Hang("Apple", course.Bar(9), course.Phrase(3), 0, 0);
        page.Blob(0, paints.Red, new(-2.4f, 5.8f), new(1, 7.4f), new(6.6f, 6.6f), new(10, 1.6f), new(9.4f, -5), new(6, -12), new(2.4f, -14), new(0, -13.2f),
            new(-2.4f, -14), new(-6, -12), new(-9.4f, -5), new(-10, 1.6f), new(-8, 6.2f), new(-5, 7.4f));
        page.Line(2, paints.Ink, new(-2.4f, 5.2f, 0.5f), new(-2.5f, 7.4f, 0.45f), new(-3.3f, 9.6f, 0.8f));
        page.Blob(3, paints.Blue, new(-2.7f, 7.4f), new(-4.1f, 9.2f), new(-7.1f, 9.4f), new(-5.9f, 7.6f));
        foreach (var (i, (side, y)) in new[] { (1, 3.4f), (-1, -1.4f), (1, -4.6f) }.Index())
        {
            var bite = page.At(6.5f * side, y, 4 + 5 * i).Grows(course.Bar(10 + i), 0.15f);
            foreach (var (n, (right, up, size)) in new[] { (0f, 2.4f, 2.2f), (-1.6f, 0, 2.2f), (0, -2.4f, 2.2f), (4, 0, 5) }.Index())
                bite.Disc(right * side, up, size, paints.Cream, n);
        }
    }

    // A huge glove points at the roads, with the ball on its finger.
    private void PointAtTheRoads()
    {
        var hand = course.Hang("Glove", course.Phrase(3), course.Phrase(4), -1, -1)
            .Part("Lifts", new(2.9f, 0, 0)).Floats(course.Phrase(3), beat, 16, new(0, 0.8f, 0));
        hand.Blob(0, paints.Cream, new(-2, 3), new(-2.2f, 5), new(-1.6f, 7), new(1, 7.2f), new(3.4f, 6.6f), new(3.6f, 4.6f), new(2.6f, 2.6f), new(0, 2));
        hand.Flat(1, paints.Cream, new(-1.7f, -4), new(2.3f, -4), new(2.2f, 3), new(-1.6f, 3));
        Finger(2, 0.8f, new(-1.2f, 5), new(-1.2f, 11.4f));
        foreach (var (i, x) in new[] { 0.5f, 1.9f, 3.1f }.Index()) Finger(4 + 2 * i, 0.72f, new(x, 5), new(x, 7.4f - 0.4f * i));
        Finger(10, 0.78f, new(-1.4f, 4), new(1.8f, 5));
        hand.Line(12, paints.Red, new(-2.3f, 1.6f, 1), new(0.3f, 1.3f, 1), new(2.9f, 1.6f, 1));
        hand.At(-1.2f, 14.2f, 13).Floats(course.Phrase(3), beat, 16, new(0, 1, 0), Ease.OutQuad).Ball(0, 0, 2, paints);

        // Draws a finger with a dark edge, which separates the finger from the others.
        void Finger(int layer, float radius, Vector2 from, Vector2 to)
        {
            const float edge = 0.14f;
            foreach (var (above, ink, size) in new[] { (0, paints.Ink, radius + edge), (1, paints.Cream, radius) })
            {
                hand.Line(layer + above, ink, new(from, 2 * size), new(to, 2 * size));
                foreach (var end in new[] { from, to }) hand.Disc(end.X, end.Y, size, ink, layer + above);
            }
        }
    }

    // An elephant, cut off by the edge of the page, throws the ball up with its trunk.
    private void LeadTheElephant()
    {
        var (from, to) = (course.Phrase(4), course.Bar(21));
        var page = course.Hang("Elephant", from, to, 1, 0);
        page.Blob(0, paints.Blue, new(12, 9), new(2, 9), new(-1, 8.2f), new(-3.4f, 8), new(-5.4f, 6.2f), new(-5.6f, 3.6f), new(-4.4f, 1.4f), new(-4.2f, -4), new(-4.4f, -12),
            new(-0.6f, -12), new(-0.4f, -4), new(2, -2), new(12, -2));
        page.Line(1, paints.Blue, new(-4, 4, 3.2f), new(-5.8f, 1, 2.5f), new(-7.8f, -0.2f, 2), new(-9.6f, 1, 1.6f), new(-9.9f, 3.4f, 1.2f), new(-9, 5, 0.9f));
        page.At(-8.8f, 6.8f, 3).Floats(from + 2 * beat, beat, 14, new(0, 2.4f, 0), Ease.OutQuad).Ball(0, 0, 1.6f, paints);
        page.Disc(-4.2f, 5.4f, 0.28f, paints.Cream, 4);
        page.At(-2.4f, 6.6f, 5).Sways(from, beat, 16, new(0, 0, 4))
            .Blob(0, paints.Ink, new(0, 0.6f), new(2.6f, 0.4f), new(4, -2.4f), new(2.4f, -5.6f), new(0.4f, -4.8f), new(-0.6f, -2));
    }

    // The ball is a lamp on a dark page. Its light turns down and finds a tiny clown, who is as dark as the page.
    private void LightTheLamp()
    {
        const float turn = 38;
        var page = course.Hang("Lamp", course.Bar(21), course.Phrase(5), -1, 1);
        var lamp = page.At(2.4f, -2, turn: turn).Ticks(course.Bar(22.5), 2 * beat, 1, new(0, 0, -turn));
        lamp.Flat(0, paints.Cream, new(-0.6f, 0), new(0.6f, 0.4f), new(39, -36), new(7.5f, -51));
        page.Ball(2.4f, -2, 2, paints, 2);
        page.Clown(8.6f, -17.4f, 2.6f, paints.Ink, 3);
    }

    // A ball as large as the page comes down on a tiny clown, one step on every second beat.
    private void DropTheBall()
    {
        var page = course.Hang("Great ball", course.Phrase(5), course.Phrase(6), 0, 0);
        page.Clown(3.4f, -9, 2.6f, paints.Blue, 3);
        var ball = page.At(0, 0, 1);
        for (var time = course.Phrase(5) + 2 * beat; time < course.Phrase(6) - 0.1; time += 2 * beat)
            ball = ball.Part("Falls", default).Floats(time, 0.3f, 1, new(0, -1.25f, 0), Ease.OutBack);
        ball.Ball(1.6f, 11, 9, paints);
    }

    // A huge cannon fires the ball. The ball is as red as the page, so that only the dark muzzle and the smoke show it.
    private void FireTheCannon()
    {
        var page = course.Hang("Cannon", course.Phrase(6), course.Bar(33), -1, 0.2f);
        var gun = page.At(-1.8f, -1, 1, turn: 28);
        gun.Flat(0, paints.Cream, new(-8, -3), new(6, -2.1f), new(6, 2.1f), new(-8, 3));
        foreach (var x in new[] { -1.6f, 1.4f, 4.2f }) gun.Flat(1, paints.Blue, new(x, -2.9f), new(x + 1.3f, -2.8f), new(x + 1.3f, 2.8f), new(x, 2.9f));
        gun.Disc(7, 0, 2.7f, paints.Cream, 2);
        gun.Disc(7.3f, 0, 1.9f, paints.Ink, 3);
        page.Disc(-0.6f, -2.6f, 3.4f, paints.Blue, 5);
        page.Disc(-0.6f, -2.6f, 2.7f, paints.Cream, 6);
        page.Disc(-0.6f, -2.6f, 0.9f, paints.Blue, 7);
        // The cloud grows with each shot.
        foreach (var (i, (x, y, size)) in new[] { (11f, 0f, 2.4f), (12.8f, 2, 2.2f), (13.4f, -1.4f, 2.6f), (10.4f, 2.8f, 1.8f), (15.6f, 1.2f, 3), (12.4f, 4.6f, 2.2f),
            (16.4f, -2.6f, 2.8f), (9.6f, 5, 1.6f), (15.6f, 5, 3) }.Index())
            gun.At(x, y, 8 + i).Grows(course.Bar(30 + i / 3), 0.3f).Disc(0, 0, size, paints.Cream);
        gun.At(7.3f, 0, 20).Floats(course.Bar(30), 0.3f, 1, new(5.3f, 0.6f, 0), Ease.OutCubic).Ball(0, 0, 1.5f, paints);
    }

    // The whole face, seen for the first time. The line runs into the mouth. On the last note, the nose lands in the face.
    private void FindTheNose()
    {
        const float size = 2.8f, behind = 9;
        var (from, end) = (course.Bar(33), course.Song.End);
        var piece = new SceneObject("Whole face");
        var page = piece.Part("Comes", default).Comes(from, default, 0.01f).Part("Face", new(0, 1.7f * size, 0));
        page.Transform.LocalScale = new(size);
        foreach (var side in new[] { -1, 1 })
        {
            foreach (var (i, (x, y, curl)) in new[] { (4.2f, 2.4f, 1.7f), (4.8f, 0.2f, 1.6f), (3.4f, 4, 1.4f) }.Index())
                page.Disc(x * side, y, curl, paints.Blue, i);
            page.Disc(1.7f * side, 2.4f, 0.7f, paints.Blue, 6, height: 1.8f);
            page.Disc(1.7f * side, 2, 0.4f, paints.Ink, 7);
        }

        page.Blob(4, paints.Cream, new(0, 5.4f), new(3, 4.2f), new(4.2f, 1), new(3.6f, -2.4f), new(0, -4.6f), new(-3.6f, -2.4f), new(-4.2f, 1), new(-3, 4.2f));
        page.Flat(5, paints.Blue, new(-1.6f, 4.8f), new(1.6f, 4.8f), new(0.6f, 7.6f));
        page.At(0, -1.8f, 8).Swells(end, 0.3f, 1, new(1.3f, 1.3f, 1), Ease.OutBack)
            .Blob(0, paints.Ink, new(-2.4f, 0.6f), new(0, 0), new(2.4f, 0.6f), new(1.7f, -2), new(0, -2.6f), new(-1.7f, -2));
        page.At(0, 0, 9).Rises(end - 2 * beat, new(0.6f, 8.6f, 0), 2 * beat, Ease.InQuad)
            .Part("Hops", default).Floats(from, beat / 2, 16, new(0, 1, 0), Ease.OutQuad).Ball(0, 0, 1.3f, paints);
        course.Put(piece, course.On(end).Straight.Moved(0, behind).Up(-Depth));
    }
}
