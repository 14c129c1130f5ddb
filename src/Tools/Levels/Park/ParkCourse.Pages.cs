using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The pictures behind the path, in the order of the song.
internal sealed partial class ParkCourse
{
    // The position and the radius of the nose in a head of `DrawHead`.
    private const float NoseHeight = -0.5f, NoseSize = 1.3f;

    // The page is the clown's skin. His nose hops out of his face.
    private void LoseTheNose()
    {
        const float size = 0.92f;
        OpenTheCurtain(0, course.Phrase(2));
        var face = course.Hang("Face", 0, course.Phrase(2), 0, 0.3f).Part("Small", default);
        face.Transform.LocalScale = new(size, size, 1);
        foreach (var pupil in DrawHead(face)) pupil.Floats(course.Bar(3), 6 * beat, 1, new(0.3f, 0.2f, 0));
        face.Grin(9, paints.Red, new(0, -1.2f), 3, 1.4f, 2.8f);
        face.At(0, 0, 10).Floats(course.Bar(4.5), 2 * beat, 1, new(40, 6, 0), Ease.InQuad)
            .Part("Goes", default).Floats(course.Bar(3), 6 * beat, 1, new(3, 0, 0), Ease.Linear)
            .Part("Hops", default).Floats(course.Bar(3), beat / 2, 12, new(0, 2, 0), Ease.OutQuad)
            .Ball(0, NoseHeight, NoseSize, paints);
    }

    // A curtain frames the face in wide windows. Upright ones are too narrow to show it.
    private void OpenTheCurtain(double from, double to)
    {
        var page = course.Hang("Curtain", from, to, 0, 0);
        foreach (var side in new[] { -1, 1 })
        {
            page.Blob(0, paints.Red, new(8 * side, 12), new(9.4f * side, 4), new(14 * side, -3), new(13.4f * side, -12), new(30 * side, -14), new(30 * side, 14));
            foreach (var (i, x) in new[] { 11f, 14, 17 }.Index())
                page.Line(1 + i, paints.Cream, new(x * side, 12, 0.3f), new((x + 1) * side, 4, 0.22f), new((14.4f + 0.8f * i) * side, -2.6f, 0.06f));
            page.Line(5, paints.Blue, new(13 * side, -2.6f, 0.9f), new(16 * side, -3.2f, 0.9f), new(20 * side, -2.4f, 0.9f));
        }
    }

    // A tiny clown blows up a balloon, which grows on each bar until it fills the page.
    private void BlowUpTheBalloon()
    {
        var from = course.Phrase(2);
        var page = course.Hang("Balloon", from, course.Bar(9), 0.35f, 0);
        page.Clown(1.4f, 0.4f, 2.6f, paints.Cream, 12);
        var balloon = page.At(1.4f, 2.8f, 2, turn: 24);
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
        var hand = course.Hang("Glove", course.Phrase(3), course.Phrase(4), -0.4f, -1)
            .Part("Lifts", new(-0.4f, 0, 0)).Floats(course.Phrase(3), beat, 16, new(0, 0.8f, 0));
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
        var page = course.Hang("Elephant", from, to, 0.65f, 0).Part("Elephant", new(2, 0, 0));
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

    // A clown balances on a huge ball, which rolls one step on every second beat.
    private void RollTheBall()
    {
        const float size = 4.9f;
        var (from, to) = (course.Phrase(5), course.Phrase(6));
        var steps = (int)Math.Round((to - from) / beat / 2) - 1;
        var page = course.Hang("Great ball", from, to, 0, 0).Part("Middle", new(-0.5f, -0.8f, 0));
        page.Ball(0, 0, size, paints);
        page.At(0, 0, 2).Ticks(from + 2 * beat, 2 * beat, steps, new(0, 0, 36), Ease.OutBack).Star(0, 0.58f * size, paints.Cream);
        page.At(0, size - 0.2f, 3).Sways(from, beat, 2 * steps + 2, new(0, 0, 7)).Clown(0, 0, 5.6f, paints.Blue);
    }

    // A cannon fires the ball, which comes nearer with each bar.
    private void FireTheCannon()
    {
        const float muzzle = 4.6f;
        var page = course.Hang("Cannon", course.Phrase(6), course.Bar(33), -0.4f, 0.3f).Part("Small", new(0.5f, 0, 0));
        page.Transform.LocalScale = new(0.88f, 0.88f, 1);
        var gun = page.At(-0.2f, 0, 2, turn: 28);
        var barrel = gun.Part("Barrel", default);
        double[] shots = [course.Bar(30), course.Bar(31), course.Bar(32)];
        foreach (var shot in shots) barrel = barrel.Part("Recoils", default).Floats(shot, 0.16f, 2, new(-0.8f, 0, 0), Ease.OutQuad);
        barrel.Disc(-4.4f, 0, 0.6f, paints.Cream).Disc(-2.6f, 0, 1.7f, paints.Cream);
        barrel.Flat(1, paints.Cream, new(-2.6f, -1.7f), new(muzzle, -1.2f), new(muzzle, 1.2f), new(-2.6f, 1.7f));
        foreach (var (x, half) in new[] { (-2.3f, 1.75f), (1.4f, 1.5f) }) barrel.Flat(2, paints.Red, new(x, -half), new(x + 0.7f, -half), new(x + 0.7f, half), new(x, half));
        barrel.Flat(2, paints.Red, new(muzzle - 0.7f, -1.5f), new(muzzle, -1.7f), new(muzzle, 1.7f), new(muzzle - 0.7f, 1.5f));
        barrel.Disc(muzzle, 0, 0.6f, paints.Ink, 3, height: 1.7f / 0.6f);
        page.Flat(1, paints.Ink, new(-0.8f, -0.4f), new(0.4f, -1.6f), new(-4.6f, -4.1f), new(-5.2f, -3.5f));
        AddWheel(page.At(-0.6f, -1.8f, 8));
        foreach (var (i, (x, y, size)) in new[] { (6f, 0f, 1.3f), (7.2f, 1.2f, 1.4f), (7.4f, -1, 1.5f), (8.8f, 0.4f, 1.7f) }.Index())
            gun.At(x, y, 18 + i).Grows(shots[0], 0.3f).Disc(0, 0, size, paints.Cream);
        var ball = gun.At(muzzle, 0, 30).Grows(shots[0], 0.1f).Floats(shots[0], 0.3f, 1, new(2.8f, 0.6f, 0), Ease.OutCubic);
        foreach (var shot in shots) ball = ball.Part("Comes nearer", default).Swells(shot, 0.3f, 1, new(1.5f, 1.5f, 1), Ease.OutBack);
        ball.Ball(0, 0, 0.9f, paints);
    }

    private void AddWheel(SceneObject wheel)
    {
        const float radius = 2.3f, rim = 0.45f;
        const int spokes = 4;
        wheel.Disc(0, 0, radius, paints.Ink).Disc(0, 0, radius - rim, paints.Cream, 1);
        for (var i = 0; i < spokes; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / spokes);
            var end = new Vector2(cos, sin) * (radius - rim / 2);
            wheel.Line(2 + i, paints.Ink, new(-end, 0.3f), new(end, 0.3f));
        }

        wheel.Disc(0, 0, 0.7f, paints.Ink, 2 + spokes);
    }

    // The clown waits at the end of the path, which leads into his mouth. On the last note, the nose lands in his face.
    private void FindTheNose()
    {
        const float size = 2.8f, behind = 9;
        var (from, end) = (course.Bar(33), course.Song.End);
        OpenTheCurtain(from, end + 60);
        var piece = new SceneObject("Whole face");
        var page = piece.Part("Comes", default).Comes(from, default, 0.01f).Part("Face", new(0, 2.4f * size, 0));
        page.Transform.LocalScale = new(size);
        // He squints at his nose.
        foreach (var (side, pupil) in new[] { -1, 1 }.Zip(DrawHead(page))) pupil.Floats(end, 0.2f, 1, new(-0.3f * side, -0.2f, 0));
        var mouth = page.At(0, -1.5f, 9).Swells(end, 0.3f, 1, new(1.08f, 1.08f, 1), Ease.OutBack);
        mouth.Grin(0, paints.Red, new(0, 0.2f), 2.8f, 0.5f, 2.7f);
        mouth.Grin(1, paints.Ink, default, 2.35f, 0.6f, 2.1f);
        page.At(0, NoseHeight, 12).Rises(end - 2 * beat, new(0.5f, 8.4f, 0), 2 * beat, Ease.InQuad)
            .Part("Hops", default).Floats(from, beat / 2, 16, new(0, 1, 0), Ease.OutQuad).Ball(0, 0, NoseSize, paints);
        course.Put(piece, course.On(end).Straight.Moved(0, behind).Up(-Depth));
    }

    // Draws the clown's head without mouth and nose. The head is 12 units wide. Returns the pupils of the left and the right eye.
    private SceneObject[] DrawHead(SceneObject page)
    {
        page.Disc(0, 0, 4.2f, paints.Cream, 4, height: 1.1f);
        page.Flat(5, paints.Blue, new(-1.7f, 4), new(1.7f, 4), new(0.5f, 7.2f));
        return [.. new[] { -1, 1 }.Select(side =>
        {
            foreach (var (i, (x, y, curl)) in new[] { (3.3f, 3.2f, 1.5f), (4.4f, 1.3f, 1.5f), (4.3f, -0.8f, 1.4f) }.Index()) page.Disc(x * side, y, curl, paints.Blue, i);
            page.Disc(1.6f * side, 1.6f, 0.8f, paints.Blue, 6, height: 1.6f);
            page.Line(7, paints.Ink, new(0.7f * side, 3.1f, 0.06f), new(1.7f * side, 3.6f, 0.34f), new(2.7f * side, 3, 0.06f));
            return page.At(1.6f * side, 1.2f, 7).Disc(0, 0, 0.46f, paints.Ink);
        })];
    }
}
