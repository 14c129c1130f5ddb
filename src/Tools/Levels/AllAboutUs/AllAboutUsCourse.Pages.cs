using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.CrystalPage;
using static Segno.Tools.Quarrel;

namespace Segno.Tools;

// The sleeves, in the order of the song.
internal sealed partial class AllAboutUsCourse
{
    private static readonly int[] Sides = [-1, 1];

    // The beats of a bar at which the tune sounds. The three notes that open a chorus with breaks sound at the first three of them.
    private static readonly float[] Tune = [0, 2 / 3f, 1, 2];

    private SceneObject Page(int bar, Material paper, Vector2 corner = default, int bars = Bars) =>
        Add(course, Appears(bar), bar + bars > 45 + Bars - 1 ? course.Song.End + 60 : Appears(bar + bars), paper, corner);

    // Returns the notes of the tune in some bars.
    private IEnumerable<PlayedNote> Notes(params int[] bars) =>
        bars.SelectMany(bar => Tune.Select(beat => new PlayedNote(course.Bar(bar) + beat * course.Beat, 60, 1)));

    // Returns the three notes that open a chorus with breaks.
    private IEnumerable<PlayedNote> Knocks(params double[] bars) =>
        bars.SelectMany(bar => Tune.Take(3).Select(beat => new PlayedNote(course.Bar(bar) + beat * course.Beat, 60, 1)));

    // The two faces are larger than the page. They speak in turn, and each one comes nearer when it speaks.
    private void FaceEachOther()
    {
        var page = Page(1, paints.Cream);
        foreach (var side in Sides)
        {
            int[] bars = side < 0 ? [1, 3] : [2, 4];
            var face = page.Size(1.4f, new(1.5f * side, 4, 0)).Part("Face", default)
                .Answers(Notes(bars), nod => (nod.move, nod.turn, nod.release) = (new(-0.4f * side, 0, 0), new(0, 0, 3 * side), 0.4f));
            face.AddSkull(side, isWhole: false, paints);
            face.AddEye(side, 0.5f, paints);
            face.AddMouth(side, 0.3f, paints).Answers(Notes(bars), static open => (open.stretch, open.release) = (new(1, 3.4f, 1), 0.4f));
        }
    }

    // The piano's keys are teeth, and the brass holds the jaws apart.
    private void HoldTheJaws()
    {
        const int keys = 16;
        const float width = 2.3f, low = 2.7f, high = 7.2f;
        var page = Page(5, paints.Teal, new(-1, 0)).Part("Mouth", new(1, 0, 0));
        page.Draw(0, paints.Ink, Blob(1, (-0.2f, low + 0.6f), (0.8f, low - 0.4f), (4, low - 0.5f), (40, low - 0.5f), (60, 8), (40, 16), (4, 16), (0.2f, 15), (-0.4f, 9)));
        var upper = page.Part("Upper jaw", new(0, high, 0)).Answers(Notes(5, 6, 7, 8), static bite => (bite.move, bite.release) = (new(0, -0.7f, 0), 0.35f));
        for (var i = 0; i < keys; i++)
        {
            var x = 0.5f + i * width;
            upper.Draw(1, paints.Cream, Box(x, x + width - 0.12f, 0, 7));
            if (i % 7 is not (0 or 3)) upper.Draw(2, paints.Ink, Box(x - 0.7f, x + 0.6f, 1.3f, 7));
            page.Draw(1, paints.Cream, Box(x, x + width - 0.12f, low, low + 1.2f));
        }

        page.AddRobot(1, 1.3f, new(6.2f, low + 1.2f, 0), paints.Orange);
    }

    // The brass blows the piano away with a horn that is higher than the page.
    private void BlowTheHorn()
    {
        var page = Page(9, paints.Orange, new(1, 0));
        var horn = page.Part("Horn", new(-6.6f, 3.6f, 0)).Answers(Notes(9, 10, 11, 12), static blow => (blow.stretch, blow.release) = (new(1.06f, 1.1f, 1), 0.4f));
        Vector3[] edge = Curve(new(0, 7.6f, 0), new(1.2f, 4.4f, 0), new(3.6f, 2.2f, 0), new(8, 1.3f, 0), new(40, 1, 0));
        horn.Draw(0, paints.Cream, Ink.Shape([.. edge, .. edge.Reverse().Select(static corner => corner with { Y = -corner.Y })]));
        horn.Draw(1, paints.Teal, Oval(0, 0, 1.5f, 15.2f));
        page.Part("Flies", new(-8.8f, 3, 0)).Steps(new(-0.5f, 1.2f, 0), course.Bar(10), course.Bar(11)).Steps(new(-5, 3, 0), course.Bar(12)).Part("Turned", default, new(0, 0, 66))
            .AddRobot(-1, 1.3f, default, paints.Ink);
    }

    // A valve shows the note with which the chords agree: first the natural, then the flat.
    private void LightTheValve()
    {
        var page = Page(13, paints.Ink);
        var valve = page.Part("Valve", new(0.2f, 5.4f, 0));
        valve.Draw(0, paints.Glass, Blob(1, (-4.4f, -4.6f), (4.4f, -4.6f), (4.6f, 2), (3.6f, 8), (0, 10), (-3.6f, 8), (-4.6f, 2)));
        foreach (var side in Sides)
        {
            var sign = valve.Size(0.6f, new(0, 0, 0));
            sign.AddSign(side, 1, paints.Wire);
            var (from, to) = side > 0 ? (Appears(13), course.Bar(15)) : (course.Bar(15), Appears(17));
            sign.Part("Off", default).Leaves(to, default, 0.01f).Part("On", default).Comes(from, default, 0.01f).AddSign(side, 2, side < 0 ? paints.Teal : paints.Orange);
            page.AddRobot(side, 1.1f, new(4.2f * side, 1.2f, 0), side < 0 ? paints.Teal : paints.Orange);
        }
    }

    // The robots chase each other on a record that is larger than the page.
    private void ChaseOnTheRecord()
    {
        const float radius = 13.4f;
        var record = Page(17, paints.Orange, new(-1, -1)).Part("Record", new(-1, 1, 0));
        record.Draw(0, paints.Teal, Oval(0, 0, 2 * radius, 2 * radius));
        foreach (var (i, size) in new[] { 12f, 10.4f, 8.8f }.Index())
        {
            record.Draw(1 + 2 * i, paints.Groove, Oval(0, 0, 2 * size, 2 * size));
            record.Draw(2 + 2 * i, paints.Teal, Oval(0, 0, 2 * size - 0.3f, 2 * size - 0.3f));
        }

        record.Draw(8, paints.Cream, Oval(0, 0, 9, 9));
        record.Draw(9, paints.Ink, Oval(0, 0, 1, 1));
        foreach (var side in Sides)
        {
            var runner = record.Part("Runner", default, new(0, 0, side < 0 ? -14 : -36)).Ticks(course.Bar(17), 2 * course.Beat, 2 * Bars, new(0, 0, -3));
            runner.AddRobot(side, 1.3f, new(0, radius, 0), paints.Ink);
        }
    }

    // Both robots ride on a plug. Each bar brings the plug nearer to its socket.
    private void PlugIn()
    {
        var page = Page(21, paints.Ink, new(1, 0));
        page.Draw(8, paints.Orange, Box(-2.6f, 60, 1.6f, 30));
        page.Draw(8, paints.Cream, Box(-3.1f, -2.6f, 3.4f, 6.6f));
        var plug = page.Part("Plug", new(-9.4f, 5, 0)).Steps(new(1.6f, 0, 0), course.Bar(22), course.Bar(23)).Steps(new(3.6f, 0, 0), course.Bar(24));
        plug.Draw(0, paints.Teal, Box(-60, 0, -1.6f, 1.6f));
        plug.Draw(1, paints.Cream, Box(0, 0.8f, -1.2f, 1.2f));
        plug.Draw(1, paints.Cream, "0.8,-0.7 4,-0.7 4.3,-0.4 4.6,-0.8 5.4,0 4.6,0.8 4.3,0.4 4,0.7 0.8,0.7");
        plug.AddRobot(-1, 1.2f, new(-0.8f, 1.6f, 0), paints.Cream);
        plug.AddRobot(1, 1.2f, new(1.8f - 4.6f, 1.6f, 0), paints.Orange);
    }

    // The page is one half of a face: first the piano's, then the brass'.
    private void ShowHalfAFace()
    {
        foreach (var side in Sides)
        {
            int[] bars = side < 0 ? [25, 26] : [27, 28];
            var page = Page(bars[0], side < 0 ? paints.Teal : paints.Orange, new(-side, 0), 2);
            page.Size(2.6f, new(0, -1.2f, 0)).AddEye(side, 0.3f, paints).Answers(Knocks(bars[0]), static stare => (stare.stretch, stare.release) = (new(1.15f, 1.15f, 1), 0.3f));
            page.Size(2.6f, new(0, 4.6f, 0)).AddMouth(side, 0.5f, paints).Answers(Notes(bars), static open => (open.stretch, open.release) = (new(1, 2, 1), 0.4f));
        }
    }

    // Two fists meet at the three notes that open each break.
    private void BumpTheFists()
    {
        var page = Page(29, paints.Cream);
        foreach (var side in Sides)
            page.Size(1.1f, new(0.9f * side, 5.8f, 0)).Part("Arm", default)
                .Answers(Knocks(29, 31), hit => (hit.move, hit.release) = (new(-0.8f * side, 0, 0), 0.25f)).AddFist(side, paints);
    }

    // The border between the two colours moves with each step of the chords, and the robots push it.
    private void PushTheBorder()
    {
        var border = Page(33, paints.Orange).Part("Border", new(-2, 0, 0), new(0, 0, -12));
        foreach (var (bar, way) in new[] { (33, 3.4f), (34, -3), (35, 4), (35.5, -4.6f), (36, 3) }) border = border.Steps(new(way, 0, 0), course.Bar(bar));
        border.Draw(0, paints.Teal, Box(-60, 0, -40, 40));
        foreach (var side in Sides) border.AddRobot(side, 1.5f, new(1.9f * side, 4.6f, 0), paints.Ink);
    }

    // The fists have opened, and the hands shake with the tune.
    private void ShakeHands()
    {
        var hands = Page(37, paints.Ink).Part("Hands", new(0, 5.4f, 0)).Answers(Notes(37, 38, 39, 40), static shake => (shake.move, shake.release) = (new(0, -1, 0), 0.4f));
        hands.AddHandshake(paints);
    }

    // Each half of the page has the colour of one robot and the note of the other one.
    private void SwapTheNotes()
    {
        var page = Page(41, paints.Teal);
        page.Draw(0, paints.Orange, Box(-60, 60, -30, 0));
        foreach (var side in Sides)
            page.Size(1.1f, new(2.4f * side, -4.8f * side, 0), 8).Answers(Notes(41, 42, 43, 44), sway => (sway.turn, sway.release) = (new(0, 0, 6 * side), 0.4f))
                .AddSign(side, 1, side < 0 ? paints.Orange : paints.Teal);
    }

    // The two profiles of the first page fit together. The line ends in the mouth that both have now.
    private void JoinTheFaces()
    {
        var (page, end) = (Page(45, paints.Cream), course.Song.End);
        foreach (var side in Sides)
        {
            var face = page.Size(0.84f, new(0, 3.9f, 0)).Part("Apart", new(3.2f * side, 0.8f * side, 0))
                .Steps(new(-1.2f * side, 0, 0), course.Bar(46)).Steps(new(-2 * side, -0.8f * side, 0), course.Bar(47));
            face.AddSkull(side, isWhole: true, paints);
            face.AddEye(side, 0.2f, paints).Scales(new(1, 0.12f, 1), end);
            face.AddMouth(side, 0.8f, paints).Answers([.. Notes(45, 46), .. Knocks(47)], static open => (open.stretch, open.release) = (new(1, 1.5f, 1), 0.4f));
        }
    }
}
