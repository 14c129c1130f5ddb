using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures behind the path. They keep their place in the window. Half the height of the window is 10 units.
internal sealed partial class ChaosCourse
{
    /// <summary>Distance of the pictures from the camera, in world units. The drawn part of the path lies before them.</summary>
    public const float Behind = 80;

    private const float HalfHeight = 10, FieldOfView = 60;

    // Degrees that the hand of a clock turns in a minute.
    private const float Minute = 6;

    // Seconds in which a hand or a numeral takes its next place.
    private const float Tick = 0.16f;

    // Adds a picture that is visible between two times. `x` and `y` are its place in the window, from -1 to 1, and `behind` is its distance from the camera.
    private SceneObject Page(double from, double to, float x = 0, float y = 0, float behind = Behind)
    {
        var page = new SceneObject("Page", course.Root);
        page.Add<Foreground>(place => place.Corner = new(x, y, behind));
        var sheet = page.Part("Sheet", default);
        sheet.Transform.LocalScale = new(behind * MathF.Tan(FieldOfView / 2 * Maths.Radians) / HalfHeight);
        return sheet.Part("Ends", default).Leaves(to, default, 0.01f).Part("Begins", default).Comes(from, default, 0.01f);
    }

    // Turns a part by the same angle at each of the given times. Returns the part that turns.
    private static SceneObject Turning(SceneObject part, IEnumerable<double> times, float angle)
    {
        foreach (var time in times) part = part.Part("Tick", default).Ticks(time, Tick, 1, new(0, 0, angle));
        return part;
    }

    // Lets the camera see up to this distance, in world units.
    private void SeeUpTo(double time, float distance) => course.Put(Moods.Fog(time, distance, distance + 1, 0.02f), course.On(time));

    private IEnumerable<double> Bars(params double[] bars) => bars.Select(course.Bar);

    // The man hangs on the hand, which swings like a pendulum. The music box plays where the hand turns back.
    private void Intro()
    {
        const float size = 1.05f, swing = 9;
        var hand = Page(0, course.Phrase(2), 0, 1).Part("Hand", new(-2.6f, 7.6f, 0), new(0, 0, 180 - swing));
        for (var i = 0; i < 5; i++)
        {
            var angle = i % 2 == 0 ? 2 * swing : -2 * swing;
            hand = hand.Part("Swing", default).Ticks(course.Bar(1.25 + 0.75 * i), 3 * course.Beat, 1, new(0, 0, angle), Ease.InOutSine);
        }

        hand.AddClockHand(size, paints.Ink, paints.Paper);
        hand.Part("Man", new(0, ClockHand.Length * size, -0.1f), new(0, 0, 180)).AddMan(SmallMan.Hanging, 2.2f, paints.Figure);
    }

    // The hand ticks below the path while the tune plays. It changes sides when the tune begins its second half. The strokes of the clock replace it with
    // columns.
    private void Tune()
    {
        var (from, half, cut, back, to) = (course.Phrase(2), course.Bar(9), course.Bar(14), course.Bar(16), course.Phrase(3));
        foreach (var (begin, end, side) in new[] { (from, half, 1), (half, cut, -1), (back, to, 1) })
        {
            var hand = Page(begin, end).Part("Hand", new(7 * side, -17, 0), new(0, 0, 42 * side));
            Turning(hand, course.Beats(begin + course.Beat, end, 2), -Minute / 2 * side).AddClockHand(2.7f, paints.Ink, paints.Paper);
        }

        Strike(16, 14, 14.5, 15);
    }

    // Shows a column for each stroke of the clock, until the bar `to`.
    private void Strike(double to, params double[] strokes)
    {
        const float height = 17, apart = 5;
        foreach (var (i, stroke) in strokes.Index())
        {
            var left = apart * (i - 0.5f * strokes.Length) + 0.4f;
            Page(course.Bar(stroke), course.Bar(to)).Part("Column", new(left, -height / 2, 0)).AddNumeral("I", height, paints.Ink, 0.9f);
        }
    }

    private void Variation()
    {
        // The man runs along the hand, which sinks below him.
        var (from, cut) = (course.Phrase(3), course.Bar(21));
        var hand = Turning(Page(from, cut).Part("Hand", new(11.4f, 5.6f, 0), new(0, 0, 82)), Bars(18, 19, 20), Minute / 2);
        hand.AddClockHand(1.4f, paints.Ink, paints.Paper);
        hand.Part("Man", new(0.55f, 8.3f, -0.1f), new(0, 0, -90)).AddMan(SmallMan.Running, 2.2f, paints.Figure);

        // The man stands on the tip of one hand and holds up another one, which sinks at each stroke.
        const float size = 2.4f, tall = 3.8f;
        double[] strokes = [.. Bars(21, 22.5, 24, 26), course.Bar(27.5)];
        for (var i = 0; i < strokes.Length - 1; i++)
        {
            var load = i / 3f;
            var axis = Page(strokes[i], strokes[i + 1]).Part("Axis", new(-3.5f, 2.8f, 0), new(0, 0, -12));
            axis.Part("Lower", new(0, -ClockHand.Length * size, 0)).AddClockHand(size, paints.Ink, paints.Paper);
            axis.Part("Man", new(0, 0, -0.3f)).AddMan(SmallMan.Carrying(load), tall, paints.Figure);
            axis.Part("Upper", new(0, SmallMan.CarriedHeight(load) * tall + ClockHand.Length * size, 0), new(0, 0, 180)).AddClockHand(size, paints.Ink, paints.Paper);
        }
    }

    // The clock counts its strokes.
    private void CountToMidnight()
    {
        const float height = 12;
        string[] numerals = ["I", "II", "III", "IIII", "V", "VI", "VII", "VIII", "IX", "X", "XI"];
        double[] strokes = [.. Bars(27.5, 28, 28.5), .. course.Beats(fall, midnight + 0.01)];
        foreach (var (i, numeral) in numerals.Index())
            Page(strokes[i], strokes[i + 1]).Part("Numeral", new(-5, -0.8f, 0)).AddNumeral(numeral, height, paints.Ink);

        // The line reverses at the twelfth stroke. When the tune turns back, the numeral does so as well.
        var turned = course.Bar(32);
        Page(midnight, turned).Part("Numeral", new(-5, -4, 0)).AddNumeral("XII", 16, paints.Ink);
        var mirrored = Page(turned, course.Phrase(6)).Part("Mirrored", new(5, -4, 0));
        mirrored.Transform.LocalScale = new(-1, 1, 1);
        mirrored.AddNumeral("XII", 16, paints.Ink);
    }

    private void RunBackwards()
    {
        // The hand chases the man.
        const float size = 2.3f;
        var (from, to) = (course.Phrase(6), course.Bar(37));
        var chase = Page(from, to).Part("Chase", new(-3, 3.4f, 0));
        foreach (var bar in new[] { 34, 35, 36 }) chase = chase.Part("Nearer", default).Floats(course.Bar(bar), Tick, 1, new(-0.25f, -0.2f, 0), Ease.OutCubic);
        chase.Part("Man", new(-1.1f, -1.6f, -0.1f)).AddMan(SmallMan.Running, 2.2f, paints.Figure);
        chase.Part("Hand", new(0.2f, 0, 0), new(0, 0, 122)).Part("Place", new(0, -ClockHand.Length * size, 0)).AddClockHand(size, paints.Ink, paints.Paper);

        // The clock counts back.
        string[] numerals = ["V", "IV", "III", "II", "I"];
        foreach (var (i, numeral) in numerals.Index())
            Page(course.Bar(37 + i), course.Bar(38 + i)).Part("Numeral", new(5, 9.5f, 0), new(0, 0, 170)).AddNumeral(numeral, 16, paints.Ink, 0.75f);

        // The tune waits.
        var tip = Page(secondFall, secondTurn).Part("Hand", new(18, 3, 0), new(0, 0, 84));
        tip.AddClockHand(1.6f, paints.Ink, paints.Paper);
        tip.Part("Man", new(0.6f, 16.4f, -0.1f), new(0, 0, -84)).AddMan(SmallMan.Sitting, 2.4f, paints.Figure);
    }

    private void RunBackwardsAgain()
    {
        // The pieces of a broken hand move back to their places.
        const float size = 1.7f;
        (float From, float To, float Aside)[] pieces = [(-2.4f, 3, 0), (3, 5, 1.3f), (5, 7, -1.2f), (7, 9.4f, 1), (9.4f, ClockHand.Length, -1.4f)];
        var broken = Page(secondTurn, course.Bar(49)).Part("Hand", new(-6, -7.6f, 0), new(0, 0, -32));
        foreach (var (i, (from, to, aside)) in pieces.Index())
            broken.Part("Piece", default).Rises(course.Bar(44 + i), new(aside, 0, 0), 0.2f).AddPiece(from, to, size, paints.Ink);

        // The hand turns back over the page, and the day begins behind it.
        const float wide = 100;
        var (begin, end) = (course.Bar(49), course.Bar(53));
        var sweep = Turning(Page(begin, end).Part("Hand", new(5, -16, 0), new(0, 0, -4)), course.Beats(begin + 2 * course.Beat, end - 0.1, 2), Minute);
        sweep.AddPiece(0, ClockHand.Length, 2.3f, paints.Ink);
        sweep.Solid("Quad", new(wide / 2, 0, 0.1f), new(wide, 2 * wide, 1), paints.Ink);
    }

    private void End()
    {
        // The man rides on the hand, which leaps with the strokes.
        var (from, to, end) = (course.Bar(53), course.Phrase(8), course.Song.End);
        var ridden = Turning(Page(from, to).Part("Hand", new(-15, -7, 0), new(0, 0, -56)), Bars(53.75, 54.75, 56.75), Minute / 2);
        ridden.AddClockHand(2, paints.Ink, paints.Paper);
        ridden.Part("Man", new(-0.8f, 18, -0.1f), new(0, 0, 56)).AddMan(SmallMan.Sitting, 2.4f, paints.Figure);

        // One minute is missing. The pictures are nearer, so that they hide the lane behind the finish until the path reaches it.
        const float near = 64;
        SeeUpTo(to, near + 2);
        var twelve = Page(to, end, 0, 1, near).Part("Twelve", new(-3.2f, -8.6f, 0));
        twelve.AddNumeral("XII", 6, paints.Ink);
        twelve.Part("Man", new(4.6f, 6, 0)).AddMan(SmallMan.Waiting, 2, paints.Figure);
        var last = Page(to, end, 0, -1, near).Part("Hand", new(0, -6, 0), new(0, 0, 4 * Minute));
        Turning(last, Bars(57.75, 58.75, 59.5), -Minute).AddClockHand(1.6f, paints.Ink, paints.Paper);

        StandOnTheHand();
    }

    // The hand strikes, and the man stands on its tip. The lane behind the finish leads there, so they keep their place in the world.
    private void StandOnTheHand()
    {
        const float size = 5.4f, away = 44;
        SeeUpTo(course.Song.End, 4 * away);
        var stage = new SceneObject("Last picture");
        var hand = stage.Part("Begins", default).Comes(course.Song.End, default, 0.01f);
        hand.AddClockHand(size, paints.Ink, paints.Paper);
        hand.Part("Man", new(0, ClockHand.Length * size - 0.4f, -0.1f)).AddMan(SmallMan.Cheering, 11, paints.Figure);
        course.Put(stage, course.On(course.Song.End).Straight.Moved(0, away).Up(-46));
    }
}
