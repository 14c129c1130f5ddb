using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;
using static Segno.Tools.Quarrel;

namespace Segno.Tools;

// The sleeves, in the order of the song.
internal sealed partial class AllAboutUsCourse
{
    private static readonly int[] Sides = [-1, 1];

    // The beats of a bar at which the tune sounds. The three notes that open a chorus with breaks sound at the first three of them.
    private static readonly float[] Tune = [0, 2 / 3f, 1, 2];

    // Distance of the pages on which the path comes out of an opening. They hide the path behind them.
    private const float NearPage = 66;

    // Distance of the last page. The finish ends in the mouth.
    private const float LastPage = 76;

    private SceneObject Page(int bar, Material paper, Vector2 corner = default, int bars = Bars, float distance = Pages.Distance) =>
        course.AddPage(Appears(bar), bar == LastSleeve ? course.Song.End + 60 : Appears(bar + bars), paper, corner, distance);

    // Returns the notes of the tune in some bars.
    private IEnumerable<PlayedNote> Notes(params int[] bars) =>
        bars.SelectMany(bar => Tune.Select(beat => new PlayedNote(course.Bar(bar) + beat * course.Beat, 60, 1)));

    // Returns the notes of the answer in some bars, without its short notes between the beats.
    private IEnumerable<PlayedNote> Answer(params int[] bars) =>
        bars.SelectMany(bar => Enumerable.Range(0, 3).Select(beat => new PlayedNote(course.Bar(bar) + beat * course.Beat, 60, 1)));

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
            var face = page.Sized(1.4f, new(1.5f * side, 4, 0)).Part("Face", default)
                .Answers(Notes(bars), nod => (nod.move, nod.turn, nod.release) = (new(-0.4f * side, 0, 0), new(0, 0, 3 * side), 0.4f));
            face.AddSkull(side, isWhole: false, paints);
            face.AddEye(side, 0.5f, paints);
            face.AddMouth(side, 0.3f, paints).Widens(Notes(bars), new(1, 3.4f, 1));
        }
    }

    // The piano's keys are teeth, and the path is the tongue. The teeth snap at the brass, which plays on.
    private void SnapAtTheBrass()
    {
        const int keys = 16;
        const float width = 2.3f, low = -0.7f, high = 5.4f;
        var page = Page(5, paints.Teal, new(-1, 0), distance: NearPage).Part("Mouth", new(1, 0, 0), new(0, 0, 3));
        page.Draw(0, paints.Ink, Box(1, 60, low - 0.5f, 30));
        page.Draw(0, paints.Ink, Box(-0.2f, 60, low + 0.7f, 30));
        page.Draw(0, paints.Ink, Oval(1, low + 0.7f, 2.4f, 2.4f));
        var upper = page.Part("Upper jaw", new(0, high, 0)).Steps(new(0, 1.4f, 0), course.Bar(8)).Part("Bites", default)
            .Jolts(Notes(5, 6, 7, 8), new(0, -0.7f, 0));
        for (var i = 0; i < keys; i++)
        {
            var x = 0.5f + i * width;
            upper.Draw(1, paints.Cream, Box(x, x + width - 0.12f, 0, 9));
            if (i % 7 is not (0 or 3)) upper.Draw(2, paints.Ink, Box(x - 0.7f, x + 0.6f, 1.6f, 9));
            page.Draw(1, paints.Cream, Box(x, x + width - 0.12f, low, low + 1.4f));
        }

        page.AddRobot(1, 1.5f, new(2.8f, low + 1.4f, 0), paints.Orange);
    }

    // The brass blows the piano away with a horn from the corner of the page. The path comes out of the horn.
    private void BlowTheHorn()
    {
        var page = Page(9, paints.Orange, distance: NearPage);
        var horn = page.Part("Horn", new(-0.6f, 2.2f, 0), new(0, 0, 42)).Widens(Notes(9, 10, 11, 12), new(1.05f, 1.08f, 1));
        Vector3[] edge = Curve(new(0, 5.7f, 0), new(1.6f, 3.9f, 0), new(4, 2.2f, 0), new(8, 1.3f, 0));
        horn.Draw(0, paints.Cream, Ink.Shape([.. edge, new(50, 1.3f, 0), new(50, -1.3f, 0), .. edge.Reverse().Select(static corner => corner with { Y = -corner.Y })]));
        horn.Draw(1, paints.Cream, Oval(0, 0, 6.4f, 11.6f));
        horn.Draw(2, paints.Teal, Oval(-0.1f, 0, 5.2f, 10.2f));
        page.Part("Flies", new(-0.8f, 3.9f, 0)).Steps(new(-1.5f, 1.4f, 0), course.Bar(10), course.Bar(11)).Steps(new(-6, 4, 0), course.Bar(12))
            .Part("Turned", default, new(0, 0, 50)).AddRobot(-1, 1.4f, default, paints.Ink);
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
            var signs = valve.Sized(0.58f, new(0, 0.2f, 0));
            signs.AddSign(-side, 1, shade);
            signs.AddSign(side, 2, paints.Cream);
            page.AddRobot(side, 1, new(4.7f * side, 1, 0), light);
        }
    }

    // The robots chase each other on a record that is larger than the page.
    private void ChaseOnTheRecord()
    {
        const float radius = 13.4f;
        var record = Page(17, paints.Orange).Part("Record", new(-6.6f, -9, 0));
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
            var runner = record.Part("Runner", default, new(0, 0, side < 0 ? -40 : -51)).Ticks(course.Bar(17), 2 * course.Beat, 2 * Bars, new(0, 0, -0.5f));
            runner.Part("Hops", default).Jolts(Answer(side < 0 ? [17, 18] : [19, 20]), new(0, 1, 0)).AddRobot(side, 1, new(0, radius, 0), paints.Cream);
        }
    }

    // The path is the cable of a plug. The robots stand on the plug and pull the socket down, nearer with each bar.
    private void PlugIn()
    {
        const float top = 4.2f, length = 4;
        var page = Page(21, paints.Ink, distance: NearPage);
        page.Draw(0, paints.Teal, Ink.Shape(Twofold(new(0, 0, 0), new(1.8f, 0, 0), new(2.2f, 1.2f, 0), new(4.9f, 2.6f, 0), new(4.9f, top, 0), new(0, top, 0))));
        foreach (var side in Sides) page.Draw(1, paints.Cream, Box(1.3f * side - 0.45f, 1.3f * side + 0.45f, top, top + length));
        var socket = page.Part("Socket", new(0, top + length - 0.6f, 0)).Steps(new(0, -0.8f, 0), course.Bar(22), course.Bar(23)).Steps(new(0, 2.2f - length, 0), course.Bar(24));
        socket.Draw(2, paints.Orange, Box(-2.3f, 2.3f, 0, 30));
        foreach (var side in Sides) page.AddRobot(side, 1.1f, new(4 * side, top, 0), side < 0 ? paints.Teal : paints.Orange);
    }

    // Each robot sticks out its tongue at the other one: first the piano, then the brass. The path is the tongue.
    private void StickOutTheTongues()
    {
        foreach (var robot in Sides)
        {
            int[] bars = robot < 0 ? [25, 26] : [27, 28];
            var page = Page(bars[0], robot < 0 ? paints.Teal : paints.Orange, default, 2, NearPage);
            foreach (var side in Sides)
                page.Sized(1.5f, new(2.9f * side - 1.5f * robot * EyePlace.X, 7.4f - 1.5f * EyePlace.Y, 0)).AddEye(robot, 0, paints)
                    .Widens(Knocks(bars[0]), new(1.15f, 1.15f, 1));
            foreach (var side in Sides)
            {
                // A whole mouth is one half of it and its mirror image.
                const float size = 1.35f;
                var half = page.Part("Half", new(0, 7.2f, 0));
                half.Transform.LocalScale = new(size * side * robot, size, 1);
                half.AddMouth(robot, 1.8f, paints).Widens(Notes(bars), new(1, 1.2f, 1));
            }
        }
    }

    // Two claws snap at each other, and at the path between them, at the three notes that open each break. The second break turns them upright.
    private void SnapTheClaws()
    {
        var claws = Page(29, paints.Cream, distance: NearPage).Part("Claws", new(0, 2.6f, 0)).Ticks(course.Bar(31), 0.4f, 1, new(0, 0, 90));
        foreach (var side in Sides)
            claws.Part("Arm", new(0.5f * side, 0, 0))
                .Jolts(Knocks(29, 31), new(-0.5f * side, 0, 0)).AddClaw(side, paints);
    }

    // The path is the street between two towns. The piano's houses are keys, and the brass' are valves. They rise on the beats,
    // and fold up when the line has passed, because they would hide the path from the camera.
    private void BuildTheTowns()
    {
        const int first = 33;
        var (from, to) = (Appears(first), Appears(first + Bars));
        Page(first, paints.Orange).Draw(0, paints.Teal, Box(-60, 0, -40, 40));
        // The number of beats by which a house rises ahead of the line.
        const int ahead = 5;
        foreach (var (i, time) in course.Beats(course.Bar(first), to + (ahead - 1) * course.Beat, every: 3).Index())
            foreach (var side in Sides)
            {
                // The houses stand beside all parts of the path that are visible behind them.
                var edge = course.Beats(time - 1, time + Lead).Max(beat => course.Way.At(beat).X * side);
                // Only wide windows show the second row.
                foreach (var (row, away) in new[] { 7f, 22 }.Index())
                {
                    var house = new SceneObject("House");
                    house.Part("Goes", default).Leaves(to, default, 0.01f)
                        .Part("Folds", default).Shrinks(time + course.Beat, new(1, 0.01f, 1), 0.3f).Part("Rises", default)
                        .Flows(Math.Max(time - ahead * course.Beat, from), 0.3f, isUpwards: true, Ease.OutBack)
                        .AddHouse(side, 3 + 1.6f * Parts.Any(i, side + 2 + 3 * row), paints);
                    var spot = course.On(time).Straight;
                    course.Put(house, spot with { Place = spot.Place with { X = (edge + away) * side } });
                }
            }
    }

    // The claws hold each other, and shake with the tune.
    private void LinkTheClaws()
    {
        Page(37, paints.Ink).Sized(1.3f, new(0, 4.6f, 0), 9).Jolts(Notes(37, 38, 39, 40), new(0, -1, 0)).AddLinks(paints);
    }

    // Each half of the page has the colour of one robot and the note of the other one.
    private void SwapTheNotes()
    {
        var page = Page(41, paints.Teal);
        page.Part("Slope", default, new(0, 0, -30)).Draw(0, paints.Orange, Box(-60, 60, -32, 0));
        foreach (var side in Sides)
            page.Sized(0.85f, new(-3.1f * side, -5 * side, 0), -8)
                .Answers(Answer(41, 42, 43, 44), sway => (sway.turn, sway.release) = (new(0, 0, 6 * side), 0.4f))
                .AddSign(side, 1, side < 0 ? paints.Orange : paints.Teal);
    }

    // The two profiles of the first page fit together. The line ends in the mouth that both have now.
    private void JoinTheFaces()
    {
        var (page, end) = (Page(LastSleeve, paints.Cream, distance: LastPage), course.Song.End);
        foreach (var side in Sides)
        {
            var face = page.Sized(0.84f, new(0, 3.9f, 0)).Part("Apart", new(2.6f * side, 0.8f * side, 0))
                .Steps(new(-0.8f * side, 0, 0), course.Bar(46)).Steps(new(-1.8f * side, -0.8f * side, 0), course.Bar(47));
            face.AddSkull(side, isWhole: true, paints);
            face.AddEye(side, 0.2f, paints).Shrinks(end, new(1, 0.05f, 1), 0.15f);
            face.Part("Closed eye", new(EyePlace.X * side, EyePlace.Y, 0)).Grows(end + 0.1, 0.15f)
                .Draw(1, paints.Ink, Ink.Stroke(Curve(new(-1.2f, -0.5f, 0.3f), new(0, 0.5f, 0.5f), new(1.2f, -0.5f, 0.3f))));
            page.Part("Robot", new(3.4f + 1.1f * side, -9, 0)).Grows(end, 0.25f).AddRobot(side, 1, default, side < 0 ? paints.Teal : paints.Orange);
            face.AddMouth(side, 1.5f, paints).Widens([.. Notes(45, 46), .. Knocks(47)], new(1, 1.15f, 1));
        }
    }
}
