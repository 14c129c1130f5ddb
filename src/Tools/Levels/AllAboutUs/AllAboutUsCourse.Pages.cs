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
        Add(course, Appears(bar), bar == LastSleeve ? course.Song.End + 60 : Appears(bar + bars), paper, corner);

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
            face.AddMouth(side, 0.3f, paints).Widens(Notes(bars), new(1, 3.4f, 1));
        }
    }

    // The piano's keys are teeth. They snap at the brass, which plays on.
    private void SnapAtTheBrass()
    {
        const int keys = 16;
        const float width = 2.3f, low = 2.7f, high = 7.2f;
        var page = Page(5, paints.Teal, new(-1, 0)).Part("Mouth", new(1, 0, 0), new(0, 0, 3));
        page.Draw(0, paints.Ink, Box(1, 60, low - 0.5f, 30));
        page.Draw(0, paints.Ink, Box(-0.2f, 60, low + 0.7f, 30));
        page.Draw(0, paints.Ink, Oval(1, low + 0.7f, 2.4f, 2.4f));
        var upper = page.Part("Upper jaw", new(0, high, 0)).Steps(new(0, 1.4f, 0), course.Bar(8)).Part("Bites", default)
            .Jolts(Notes(5, 6, 7, 8), new(0, -0.7f, 0));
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
        var horn = page.Part("Horn", new(-6.6f, 3.6f, 0)).Widens(Notes(9, 10, 11, 12), new(1.06f, 1.1f, 1));
        Vector3[] edge = Curve(new(0, 7.6f, 0), new(1.2f, 4.4f, 0), new(3.6f, 2.2f, 0), new(7, 1.2f, 0));
        horn.Draw(0, paints.Cream, Ink.Shape([.. edge, .. edge.Reverse().Select(static corner => corner with { Y = -corner.Y })]));
        horn.Draw(0, paints.Cream, Box(7, 40, -1.2f, 1.2f));
        horn.Draw(0, paints.Cream, Oval(0, 0, 4, 15.4f));
        horn.Draw(1, paints.Teal, Oval(-0.1f, 0, 3, 13.8f));
        page.Part("Flies", new(-9.4f, 5, 0)).Steps(new(-0.5f, 1.2f, 0), course.Bar(10), course.Bar(11)).Steps(new(-5, 3, 0), course.Bar(12))
            .Part("Turned", default, new(0, 0, 66)).AddRobot(-1, 1.3f, default, paints.Ink);
    }

    // A valve shows the note with which the chords agree: first the natural, then the flat.
    private void LightTheValve()
    {
        var page = Page(13, paints.Ink);
        foreach (var (side, light, shade, from, to) in new[]
            { (1, paints.Orange, paints.OrangeShade, Appears(13), Appears(15)), (-1, paints.Teal, paints.TealShade, Appears(15), Appears(17)) })
        {
            var valve = page.Part("Off", new(0, 5.4f, 0)).Leaves(to, default, 0.01f).Part("On", default).Comes(from, default, 0.01f);
            valve.Draw(0, light, Box(-3.3f, 3.3f, -2.2f, 30));
            valve.Draw(0, light, Oval(0, -2.2f, 6.6f, 5));
            var signs = valve.Size(0.58f, new(0, 0.2f, 0));
            signs.AddSign(-side, 1, shade);
            signs.AddSign(side, 2, paints.Cream);
            page.AddRobot(side, 1, new(4.7f * side, 1, 0), light);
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
            record.Draw(1 + 2 * i, paints.TealShade, Oval(0, 0, 2 * size, 2 * size));
            record.Draw(2 + 2 * i, paints.Teal, Oval(0, 0, 2 * size - 0.3f, 2 * size - 0.3f));
        }

        record.Draw(8, paints.Cream, Oval(0, 0, 9, 9));
        record.Draw(9, paints.Ink, Oval(0, 0, 1, 1));
        foreach (var side in Sides)
        {
            var runner = record.Part("Runner", default, new(0, 0, side < 0 ? -14 : -36)).Ticks(course.Bar(17), 2 * course.Beat, 2 * Bars, new(0, 0, -3));
            runner.AddRobot(side, 1.3f, new(0, radius, 0), paints.Cream);
        }
    }

    // Both robots climb a plug that is larger than the page. Each bar brings the plug nearer to its socket.
    private void PlugIn()
    {
        const float slope = 58, half = 2.6f;
        var way = Page(21, paints.Ink).Part("Slope", default, new(0, 0, slope));
        way.Draw(8, paints.Orange, Box(8.2f, 90, -90, 90));
        way.Draw(9, paints.Ink, Box(8.8f, 9.1f, -90, 90));
        var plug = way.Part("Plug", new(-2.4f, 0, 0)).Steps(new(1.6f, 0, 0), course.Bar(22), course.Bar(23)).Steps(new(6, 0, 0), course.Bar(24));
        plug.Draw(0, paints.Teal, Box(-90, 0, -half, half));
        plug.Draw(0, paints.Cream, Box(0, 1, -2, 2));
        plug.Draw(0, paints.Cream, "1,-1.2 5,-1.2 5.5,-0.7 6,-1.4 7.4,0 6,1.4 5.5,0.7 5,1.2 1,1.2");
        plug.Part("Upright", new(0, half, 0), new(0, 0, -slope)).AddRobot(-1, 1.2f, default, paints.Teal, 10);
        plug.Part("Upright", new(6, 1.4f, 0), new(0, 0, -slope)).AddRobot(1, 1.2f, default, paints.Orange, 10);
    }

    // The page is one half of a face: first the piano's, then the brass'.
    private void ShowHalfAFace()
    {
        foreach (var side in Sides)
        {
            int[] bars = side < 0 ? [25, 26] : [27, 28];
            var page = Page(bars[0], side < 0 ? paints.Teal : paints.Orange, new(-side, 0), 2);
            page.Size(2.6f, new(0, -1.2f, 0)).AddEye(side, 0.3f, paints).Widens(Knocks(bars[0]), new(1.15f, 1.15f, 1));
            page.Size(2.6f, new(0, 4.6f, 0)).AddMouth(side, 0.5f, paints).Widens(Notes(bars), new(1, 2, 1));
        }
    }

    // Two claws snap at each other at the three notes that open each break.
    private void SnapTheClaws()
    {
        var page = Page(29, paints.Cream);
        foreach (var side in Sides)
            page.Part("Arm", new(0.5f * side, 5.6f, 0))
                .Jolts(Knocks(29, 31), new(-0.5f * side, 0, 0)).AddClaw(side, paints);
    }

    // The border between the two colours moves with each step of the chords, and the robots push it.
    private void PushTheBorder()
    {
        var border = Page(33, paints.Orange).Part("Border", new(-2.4f, 0, 0), new(0, 0, -12));
        foreach (var (bar, way) in new (double, float)[] { (33, 2.8f), (34, -3), (35, 3.4f), (35.5, -4), (36, 3) })
            border = border.Steps(new(way, 0, 0), course.Bar(bar));
        border.Draw(0, paints.Teal, Box(-60, 0, -40, 40));
        foreach (var side in Sides) border.AddRobot(side, 1, new(1.15f * side, 7, 0), paints.Cream);
    }

    // The claws hold each other, and shake with the tune.
    private void LinkTheClaws()
    {
        Page(37, paints.Ink).Part("Links", new(0, 5.4f, 0), new(0, 0, 9)).Jolts(Notes(37, 38, 39, 40), new(0, -1, 0)).AddLinks(paints);
    }

    // Each half of the page has the colour of one robot and the note of the other one.
    private void SwapTheNotes()
    {
        var page = Page(41, paints.Teal);
        page.Draw(0, paints.Orange, Box(-60, 60, -30, 0));
        foreach (var side in Sides)
            page.Size(1.1f, new(2.4f * side, -4.8f * side, 0), 8)
                .Answers(Notes(41, 42, 43, 44), sway => (sway.turn, sway.release) = (new(0, 0, 6 * side), 0.4f))
                .AddSign(side, 1, side < 0 ? paints.Orange : paints.Teal);
    }

    // The two profiles of the first page fit together. The line ends in the mouth that both have now.
    private void JoinTheFaces()
    {
        var (page, end) = (Page(LastSleeve, paints.Cream), course.Song.End);
        foreach (var side in Sides)
        {
            var face = page.Size(0.84f, new(0, 3.9f, 0)).Part("Apart", new(3.2f * side, 0.8f * side, 0))
                .Steps(new(-1.2f * side, 0, 0), course.Bar(46)).Steps(new(-2 * side, -0.8f * side, 0), course.Bar(47));
            face.AddSkull(side, isWhole: true, paints);
            face.AddEye(side, 0.2f, paints).Shrinks(end, new(1, 0.05f, 1), 0.15f);
            face.Part("Closed eye", new(EyePlace.X * side, EyePlace.Y, 0)).Grows(end + 0.1, 0.15f)
                .Draw(1, paints.Ink, Ink.Stroke(Curve(new(-1.2f, -0.5f, 0.3f), new(0, 0.5f, 0.5f), new(1.2f, -0.5f, 0.3f))));
            page.Part("Robot", new(-3.2f + 1.1f * side, -7.6f, 0)).Grows(end, 0.25f).AddRobot(side, 1, default, paints.Ink);
            face.AddMouth(side, 1.2f, paints).Widens([.. Notes(45, 46), .. Knocks(47)], new(1, 1.3f, 1));
        }
    }
}
