using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages. Each one has another view of the walrus.
internal sealed partial class PlayerGudieCourse
{
    // The pages: the bar in which each one begins, its picture, and the angles and the distance of the camera.
    private IReadOnlyList<(double Bar, Action<SceneObject> Draw, Vector3 View, float Distance)> Scenes =>
    [
        (1, ShowTheGap, new(-22, 0, 0), 2),
        (6, TryOtherThings, new(-22, 0, 0), 2),
        (11, Cough, new(-26, 0, 0), 2),
        (16, PaintItself, new(-18, 0, 0), 2),
        (21, GatherTheOthers, new(-24, 0, 0), 2),
        (26, SpinOnTheTusk, new(-26, 0, 0), 2),
        (30, FillTheGap, new(-28, 0, 0), 2.3f),
    ];

    // Colours the page behind the drawing.
    private void Wash(SceneObject page, Material paint, double from, double to)
    {
        var drawing = new CrayonDrawing(paints);
        drawing.Wash(drawing.Joint(0, 0), paint, -18.4f, 18.4f, -10.6f, 10.6f);
        page.Take(drawing.Draw(from, from, to));
    }

    // The outlines are nearly complete when the page appears.
    private SceneObject Show(CrayonDrawing drawing, double page, double done) => drawing.Draw(page - 2.5 * beat, page + 0.4 * beat, done);

    // Returns a place for a drawing of another size. A nearer drawing covers the others.
    private static SceneObject Place(SceneObject page, int near, float size = 1, float x = 0, float y = 0, float turn = 0) =>
        page.Part("Place", new(0, 0, -0.1f - 0.8f * near)).Sized(size, new(x, y, 0), turn);

    // The walrus fills the page. Dashes show where a tusk is missing.
    private void ShowTheGap(SceneObject page)
    {
        Wash(page, paints.Yellow, course.Bar(3), course.Bar(4.5));
        var body = new CrayonDrawing(paints);
        body.Blob(body.Joint(0, 0), paints.Skin, (-17, -16), (-13, -6), (-8, 1), (-3, 4), (3, 4), (8, 1), (13, -6), (17, -16), (0, -20));
        Place(page, 0).Take(body.Draw(-1, course.Bar(1.5), course.Bar(2.5)));
        var head = new CrayonDrawing(paints);
        walrus.AddHead(head);
        Place(page, 1, 1, 0, 4.6f).Take(head.Draw(-1, -0.5, course.Bar(1.5)));
        var dashes = new CrayonDrawing(paints);
        Walrus.AddMissingTusk(dashes, dashes.Joint(0, 0));
        double[] knocks = [course.Bar(3.5), course.Bar(5)];
        Place(page, 2, 1, 1.9f, 2.6f).Part("Knocks", default).Answers(PlayedNote.At(knocks), knock => (knock.turn, knock.release) = (new(0, 0, 14), 0.6f))
            .Take(dashes.Draw(knocks[0], knocks[0] + 0.1, knocks[0] + 0.2));
    }

    // Very close: the walrus tries a cucumber and then a banana.
    private void TryOtherThings(SceneObject page)
    {
        const float size = 1.75f;
        var from = course.Bar(6);
        Wash(page, paints.Blue, course.Bar(7), course.Bar(8.5));
        foreach (var (i, bar) in new[] { 7, 9 }.Index())
        {
            var thing = new CrayonDrawing(paints, 1.35f);
            if (i == 0) thing.AddCucumber(paints, thing.Joint(0, 0));
            else thing.AddBanana(paints, thing.Joint(0, 0));
            var time = course.Bar(bar);
            Place(page, 0, 1.35f, 3, 3.6f).Part("Falls", default).Leaves(time + 3.6 * beat, new(1, -14, 0), 0.5f)
                .Part("Comes", default).Comes(time - 0.2, new(3, -12, 0), 0.25f, Ease.OutBack).Take(thing.Draw(time - 1, time - 0.5, time - 0.3));
        }

        var drawing = new CrayonDrawing(paints, size);
        walrus.AddHead(drawing);
        Place(page, 1, size, 0, 7.9f).Take(Show(drawing, from, course.Bar(7)));
    }

    // Far away: the walrus coughs out what it has swallowed. The things fly past the player.
    private void Cough(SceneObject page)
    {
        const float size = 0.3f;
        var from = course.Bar(11);
        double[] coughs = [course.Bar(11.5), course.Bar(13.5), course.Bar(15) + beat / 2];
        var floe = new CrayonDrawing(paints);
        floe.Blob(floe.Joint(0, 0), paints.Blue, (-4.6f, 1.6f), (-1, 2.6f), (3.4f, 2.2f), (4.8f, 1), (2, -0.4f), (-3, -0.2f));
        Place(page, 0).Take(Show(floe, from, course.Bar(12)));
        var drawing = new CrayonDrawing(paints, 0.5f);
        walrus.AddBody(drawing);
        walrus.AddHead(drawing);
        Place(page, 1, size, 0, 6).Part("Coughs", default).Answers(PlayedNote.At(coughs), cough => (cough.turn, cough.release) = (new(0, 0, 12), 0.5f))
            .Take(Show(drawing, from, course.Bar(12)));
        foreach (var (i, time) in coughs.Index())
        {
            var thing = new CrayonDrawing(paints);
            var joint = thing.Joint(0, 0);
            if (i == 0) thing.AddCucumber(paints, joint);
            else if (i == 1) thing.AddBanana(paints, joint);
            else thing.AddFish(paints, joint);
            var (x, y, turn) = new[] { (-4.3f, -0.6f, 24f), (4, -0.4f, -30), (-4, 0, 40) }[i];
            var gone = i + 1 < coughs.Length ? coughs[i + 1] : course.Bar(17);
            Place(page, 2 + i, 1.1f).Part("Passes", default).Leaves(gone, new(2.5f * x, -14, 0), 0.5f)
                .Part("Flies", new(x, y, 0)).Comes(time, new(-x, 5 - y, 0), 0.5f, Ease.OutQuad).Part("Grows", default).Grows(time, 0.5f, Ease.InQuad)
                .Part("Turned", default, new(0, 0, turn)).Sways(time, 2 * beat, 8, new(0, 0, 10)).Take(thing.Draw(0, 0.1, 0.2));
        }
    }

    // From behind: the walrus paints itself, and gives the picture a second tusk.
    private void PaintItself(SceneObject page)
    {
        const float size = 0.6f;
        var (from, adds) = (course.Bar(16), course.Bar(18));
        Wash(page, paints.Snout, adds, course.Bar(20));
        var frame = new CrayonDrawing(paints);
        frame.Plate(frame.Joint(0, 0), paints.Yellow, (-5.2f, -1.6f), (5.1f, -1.8f), (5.2f, 9.7f), (-5.1f, 9.6f));
        frame.Plate(frame.Joint(0, 0), paints.Blue, (-4.2f, -0.8f), (4.2f, -0.9f), (4.1f, 8.8f), (-4.2f, 8.7f));
        Place(page, 0).Take(Show(frame, from, course.Bar(17)));
        var picture = new CrayonDrawing(paints, size);
        walrus.AddHead(picture);
        Place(page, 1, size, 0, 5.6f).Take(Show(picture, from, course.Bar(17)));
        var tusk = new CrayonDrawing(paints, size);
        walrus.AddTusk(tusk, tusk.Joint(0, 0), 1);
        Place(page, 2, size, 1.9f * size, 5.6f - 3.4f * size).Take(tusk.Draw(adds, adds + 2 * beat, adds + 2 * beat));

        var shoulders = new CrayonDrawing(paints);
        shoulders.Blob(shoulders.Joint(0, 0), paints.Skin, (-16, -18), (-10, -10), (-6, -6.2f), (0, -4.8f), (6, -6.2f), (10, -10), (16, -18));
        Place(page, 3).Take(Show(shoulders, from, adds));
        var back = new CrayonDrawing(paints, 0.66f);
        walrus.AddBackOfHead(back);
        Place(page, 4, 0.66f, 0, -4).Take(Show(back, from, adds));
        var arm = new CrayonDrawing(paints);
        var shoulder = arm.Joint(8, -10);
        shoulder.Part.Answers(PlayedNote.At(Enumerable.Range(0, 6).Select(i => adds + i * beat / 2)),
            stroke => (stroke.turn, stroke.release) = (new(0, 0, 5), 0.3f));
        arm.Plate(shoulder, paints.Paper, (2, 2.2f), (2.3f, 0.9f), (3.1f, 1.5f));
        arm.Plate(shoulder, paints.Yellow, (2.3f, 0.9f), (3.1f, 1.5f), (5.9f, -2.3f), (5.1f, -2.9f));
        arm.Arm(shoulder, paints.Skin, (10, -14, 4.6f), (7.6f, -7.4f, 3.4f), (5.6f, -3.6f, 2.6f), (4.5f, -1.2f, 1.9f), (3.9f, -0.2f, 0.6f));
        Place(page, 5).Take(Show(arm, from, adds));
    }

    // The walrus meets others with two tusks. Each of them lets one tusk fall.
    private void GatherTheOthers(SceneObject page)
    {
        const float size = 0.44f, apart = 4.5f;
        var from = course.Bar(21);
        Wash(page, paints.Yellow, course.Bar(22), course.Bar(23));
        foreach (var (row, (y, falls)) in new[] { (7.5f, course.Bar(23.5)), (1.9f, course.Bar(25)) }.Index())
            for (var i = -4; i <= 4 - (row == 0 ? 1 : 0); i++)
            {
                var isHero = row == 1 && i == 0;
                var drawing = new CrayonDrawing(paints, size);
                if (isHero)
                {
                    Walrus.AddLongBody(drawing, paints.Skin);
                    walrus.AddHead(drawing);
                }
                else walrus.AddOther(drawing, falls);

                var x = apart * (row == 0 ? i + 0.5f : i);
                Place(page, 2 * row + (isHero ? 1 : 0), size, x, y).Take(Show(drawing, from, course.Bar(22)));
            }
    }

    // The walrus stands on its tusk and turns, but it limps.
    private void SpinOnTheTusk(SceneObject page)
    {
        const float size = 0.47f;
        var from = course.Bar(26);
        Wash(page, paints.Blue, course.Bar(27), course.Bar(28));
        // The tusk scratches rings into the ice.
        var rings = new CrayonDrawing(paints);
        for (var i = 1; i < 4; i++)
            rings.Line(rings.Joint(0, 0), [.. Enumerable.Range(0, 17).Select(n => MathF.SinCos(MathF.Tau * (n - 0.5f * i) / 18))
                .Select(at => (2.1f * i * at.Cos, 0.5f * i * at.Sin))]);
        Place(page, 0, 1, -0.4f, -2.3f).Take(rings.Draw(from, from + 2 * beat, from + 2 * beat));
        var stands = page.Part("Tip of the tusk", new(-0.4f, -2.3f, -1)).Sways(from, 1.5f * beat, 8, new(0, 0, 7))
            .Part("Turns", default).Swells(from + 2 * beat, 1.5f * beat, 6, new(-1, 1, 1), Ease.InOutExpo).Part("Figure", new(1.8f * size, 9.9f * size, 0));
        AddStand(stands, size, from, course.Bar(27));
    }

    // Adds the walrus with its body above its head.
    private void AddStand(SceneObject part, float size, double from, double done, double laughs = 0)
    {
        var body = new CrayonDrawing(paints, size);
        walrus.AddBody(body);
        Place(part, 0, size, 0, 0, 180).Take(Show(body, from, done));
        var head = new CrayonDrawing(paints, size);
        walrus.AddHead(head, laughs);
        Place(part, 1, size).Take(Show(head, from, done));
    }

    // The walrus tips over, and lands on the end of the line. The line becomes its second tusk.
    private void FillTheGap(SceneObject page)
    {
        const float size = 0.6f;
        // The last picture lies in front of the path.
        const float near = 8;
        var (from, end) = (course.Bar(30), course.Song.End);
        var lands = end - beat;
        Wash(page, paints.Yellow, lands, end);
        AddStand(Stand(page), size, from, course.Bar(32));

        var last = course.AddPage(end, end + 60, paints.Paper, near);
        Wash(last, paints.Yellow, lands, end);
        AddStand(Stand(last), size, from, course.Bar(32), end + 0.4);
        last.Within(end, end + 60);

        // From this place, the gap reaches the end of the line.
        SceneObject Stand(SceneObject part) => part.Part("Tip of the tusk", new(-3.4f, -7.7f, 0)).Rises(lands, new(-1.5f, 5, 0), beat, Ease.InQuad)
            .Part("Shrinks", default).Stretches(lands, new(1.5f, 1.5f, 1), beat, Ease.InOutSine).Part("Tips", default, new(0, 0, -7)).Unfolds(lands, new(0, 0, -17), beat)
            .Part("Figure", new(1.8f * size, 9.9f * size, 0));
    }
}
