using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures behind the path. They keep their place in the window. Half the height of the window is 10 units.
internal sealed partial class ChaosCourse
{
    /// <summary>Distance of the pictures from the camera, in world units. The drawn part of the path lies before them.</summary>
    public const float Behind = 80;

    // Degrees that the hand of a clock turns in a minute.
    private const float Minute = 6;

    // Seconds in which a hand or a numeral takes its next place.
    private const float Tick = 0.16f;

    // Adds a picture that is visible between two times. `x` and `y` are its place in the window, from -1 to 1, and `behind` is its distance from the camera.
    private SceneObject Page(double from, double to, float x = 0, float y = 0, float behind = Behind) => course.AddClearPage(from, to, new(x, y), behind);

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
        var hand = Page(0, course.Phrase(2), 0, 1).Part("Hand", new(-1.7f, 9, 0), new(0, 0, 180 - swing));
        for (var i = 0; i < 5; i++)
        {
            var angle = i % 2 == 0 ? 2 * swing : -2 * swing;
            hand = hand.Part("Swing", default).Ticks(course.Bar(1.25 + 0.75 * i), 3 * course.Beat, 1, new(0, 0, angle), Ease.InOutSine);
        }

        hand.AddClockHand(size, paints.Ink, paints.Paper);
        hand.Part("Man", new(0, ClockHand.Length * size, -0.1f), new(0, 0, 180)).AddMan(SmallMan.Hanging, 3.2f, paints.Figure);
    }

    // The man leans against a hand, which ticks below the path while the tune plays. They change sides when the tune begins its second half. The strokes of
    // the clock lock the man up.
    private void Tune()
    {
        const float size = 2.7f;
        var (from, half, cut, back, to) = (course.Phrase(2), course.Bar(9), course.Bar(14), course.Bar(16), course.Phrase(3));
        foreach (var (begin, end, isBelow) in new[] { (from, half, true), (half, cut, false), (back, to, true) })
        {
            var (place, angle, push) = isBelow ? (new Vector3(7.6f, -17, 0), 39, 1.8f) : (new(-8.6f, 15.5f, 0), 226, 0.6f);
            var hand = Turning(Page(begin, end).Part("Hand", place, new(0, 0, angle)), course.Beats(begin + course.Beat, end, 2), -push);
            hand.AddClockHand(size, paints.Ink, paints.Paper);
            // The man stands upright on both sides of the hand.
            var man = hand.Part("Man", new(1.5f, isBelow ? 12.5f : 11, -0.1f), new(0, 0, 8 - angle));
            man.Transform.LocalScale = new(isBelow ? 1 : -1, 1, 1);
            man.AddMan(SmallMan.Pushing, isBelow ? 5.8f : 5.4f, paints.Figure);
        }

        Strike(16, 14, 14.5, 15);
        Page(cut, back).Part("Prisoner", new(3.4f, -9, -0.1f)).AddMan(SmallMan.Caught, 6.9f, paints.Figure);
    }

    // Shows a column for each stroke of the clock, until the bar `to`.
    private void Strike(double to, params double[] strokes)
    {
        const float height = 20, apart = 4;
        foreach (var (i, stroke) in strokes.Index())
        {
            var left = apart * (i - 0.5f * strokes.Length) + 1.9f;
            Page(course.Bar(stroke), course.Bar(to)).Part("Column", new(left, -height / 2, 0)).AddNumeral("I", height, paints.Ink, 0.5f);
        }
    }

    private void Variation()
    {
        // The man runs along the hand, which sinks below him.
        var (from, cut) = (course.Phrase(3), course.Bar(21));
        var hand = Turning(Page(from, cut).Part("Hand", new(11.4f, 4.3f, 0), new(0, 0, 82)), Bars(18, 19, 20), Minute / 2);
        hand.AddClockHand(1.4f, paints.Ink, paints.Paper);
        hand.Part("Man", new(0.55f, 8.3f, -0.1f), new(0, 0, -90)).AddMan(SmallMan.Running, 3.2f, paints.Figure);

        // The man stands on the tip of one hand and holds up another one, which sinks at each stroke.
        const float size = 2.4f, tall = 4.4f;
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

    // The clock counts its strokes, and the man covers his ears.
    private void CountToMidnight()
    {
        const float height = 12;
        string[] numerals = ["I", "II", "III", "IIII", "V", "VI", "VII", "VIII", "IX", "X", "XI"];
        double[] strokes = [.. Bars(27.5, 28, 28.5), .. course.Beats(fall, midnight + 0.01)];
        foreach (var (i, numeral) in numerals.Index())
        {
            var page = Page(strokes[i], strokes[i + 1]);
            page.Part("Numeral", new(-5, -0.8f, 0)).AddNumeral(numeral, height, paints.Ink);
            page.Part("Man", new(3.5f, -9.4f, -0.1f)).AddMan(SmallMan.CoveringEars((i + 1f) / numerals.Length), 6.6f, paints.Ink);
        }

        // The line reverses at the twelfth stroke. The man is the X of the numeral. When the tune turns back, the numeral does so as well.
        var turned = course.Bar(32);
        foreach (var (from, to, side) in new[] { (midnight, turned, 1), (turned, course.Phrase(6), -1) })
        {
            var twelve = Page(from, to).Part("Twelve", new(0, -7, 0));
            twelve.Transform.LocalScale = new(side, 1, 1);
            twelve.Part("X", new(-1.5f, 0, 0)).AddMan(SmallMan.Spread, 14, paints.Ink);
            twelve.Part("II", new(3.4f, 0, 0)).AddNumeral("II", 16, paints.Ink, 0.45f);
        }
    }

    private void RunBackwards()
    {
        // The hand chases the man.
        const float size = 2.3f;
        var (from, to) = (course.Phrase(6), course.Bar(37));
        var chase = Page(from, to).Part("Chase", new(-3, 3.4f, 0));
        foreach (var bar in new[] { 34, 35, 36 }) chase = chase.Part("Nearer", default).Floats(course.Bar(bar), Tick, 1, new(-0.25f, -0.2f, 0), Ease.OutCubic);
        chase.Part("Man", new(-0.7f, -1.9f, -0.1f)).AddMan(SmallMan.Running, 3.6f, paints.Figure);
        chase.Part("Hand", new(0.2f, 0, 0), new(0, 0, 122)).Part("Place", new(0, -ClockHand.Length * size, 0)).AddClockHand(size, paints.Ink, paints.Paper);

        // The clock counts back, and the man hangs on its numerals.
        string[] numerals = ["V", "IV", "III", "II", "I"];
        foreach (var (i, numeral) in numerals.Index())
        {
            var page = Page(course.Bar(37 + i), course.Bar(38 + i));
            page.Part("Numeral", new(7.5f, 14, 0), new(0, 0, 170)).AddNumeral(numeral, 16, paints.Ink, 0.75f);
            var man = page.Part("Man", new(3, -1.7f, -0.1f));
            man.Transform.LocalScale = new(i % 2 == 0 ? 1 : -1, 1, 1);
            man.AddMan(SmallMan.Hanging, 6, paints.Ink);
        }

        // The tune waits.
        var tip = Page(secondFall, secondTurn).Part("Hand", new(18, 3, 0), new(0, 0, 84));
        tip.AddClockHand(1.6f, paints.Ink, paints.Paper);
        tip.Part("Man", new(0.6f, 16.4f, -0.1f), new(0, 0, -84)).AddMan(SmallMan.Sitting, 3.8f, paints.Figure);
    }

    private void RunBackwardsAgain()
    {
        // The pieces of a broken hand move back to their places.
        const float size = 1.7f;
        (float From, float To, float Aside)[] pieces = [(-2.4f, 3, 0), (3, 5, 1.3f), (5, 7, -1.2f), (7, 9.4f, 1), (9.4f, ClockHand.Length, -1.4f)];
        var broken = Page(secondTurn, course.Bar(49)).Part("Hand", new(-6, -7.6f, 0), new(0, 0, -32));
        foreach (var (i, (from, to, aside)) in pieces.Index())
        {
            var piece = broken.Part("Piece", default).Rises(course.Bar(44 + i), new(aside, 0, 0), 0.2f);
            piece.AddPiece(from, to, size, paints.Ink);
            // The man hangs on the right barb.
            if (i == 3) piece.Part("Man", new Vector3(1.7f, 7.2f, 0) * size, new(0, 0, 32)).AddMan(SmallMan.Hanging, 4, paints.Ink);
        }

        // The man pushes the hand back over the page, and the day begins behind it.
        const float wide = 100;
        var (begin, end) = (course.Bar(49), course.Bar(53));
        var sweep = Turning(Page(begin, end).Part("Hand", new(1.8f, -16, 0), new(0, 0, -4)), course.Beats(begin + 2 * course.Beat, end - 0.1, 2), Minute);
        sweep.AddPiece(0, ClockHand.Length, 2.3f, paints.Ink);
        sweep.Solid("Quad", new(wide / 2, 0, 0.1f), new(wide, 2 * wide, 1), paints.Ink);
        sweep.Part("Man", new(1.3f, 10, -0.1f), new(0, 0, -8)).AddMan(SmallMan.Pushing, 6.4f, paints.Paper);
    }

    private void End()
    {
        // The man rides on the hand, which leaps with the strokes.
        var (from, to, end) = (course.Bar(53), course.Phrase(8), course.Song.End);
        var ridden = Turning(Page(from, to).Part("Hand", new(-15, -6, 0), new(0, 0, -56)), Bars(53.75, 54.75, 56.75), Minute / 2);
        ridden.AddClockHand(2, paints.Ink, paints.Paper);
        ridden.Part("Man", new(-0.8f, 18, -0.1f), new(0, 0, 56)).AddMan(SmallMan.Sitting, 3.8f, paints.Figure);

        // One minute is missing. The pictures are nearer, so that they hide the lane behind the finish until the path reaches it.
        const float near = 64;
        SeeUpTo(to, near + 2);
        var twelve = Page(to, end, 0, 1, near).Part("Twelve", new(-3.2f, -8.6f, 0));
        twelve.AddNumeral("XII", 4.8f, paints.Ink, 0.75f);
        twelve.Part("Man", new(3.2f, 4.8f, 0)).AddMan(SmallMan.Waiting, 2.9f, paints.Figure);
        var last = Page(to, end, 0, -1, near).Part("Hand", new(0, -6, 0), new(0, 0, 4 * Minute));
        Turning(last, Bars(57.75, 58.75, 59.5), -Minute).AddClockHand(1.6f, paints.Ink, paints.Paper);

        HoldTheHand();
    }

    // The man has the hand. The lane behind the finish leads between his feet, so they keep their place in the world.
    private void HoldTheHand()
    {
        const float away = 30, height = 24, hand = 5;
        SeeUpTo(course.Song.End, 4 * away);
        var stage = new SceneObject("Last picture");
        var man = stage.Part("Begins", default).Comes(course.Song.End, default, 0.01f);
        man.AddMan(SmallMan.Winning, height, paints.Ink);
        man.Part("Hand", new(-16, -33, -0.2f)).AddClockHand(hand, paints.Ink, paints.Paper);
        course.Put(stage, course.On(course.Song.End).Straight.Moved(0, away));
    }
}
