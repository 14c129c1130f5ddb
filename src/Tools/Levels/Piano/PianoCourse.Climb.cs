using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the first six phrases, in which the soloist climbs the conductor. Each one changes with the bars.
internal sealed partial class PianoCourse
{
    // The second beat of a bar with three beats, as a part of the bar. The high note of each leap sounds there.
    private const double HighNote = 1 / 3d;

    private SceneObject Page(int phrase) => course.AddPage(Appears(phrase), course.PageEnd(phrase), paints.Paper);

    // The soloist plays on the conductor's baton. It rises with each leap of the tune: by a third, and then by a fifth.
    private void RaiseTheBaton()
    {
        const float third = 0.5f, fifth = 1;
        var arm = Page(1).Steps(new(0, third, 0), Bar(1, 1 + HighNote)).Steps(new(0, -third, 0), Bar(1, 3)).Steps(new(0, fifth, 0), Bar(1, 3 + HighNote));
        var hand = AddHand(arm, 0.9f, new(-0.2f, 3.1f, 0));
        hand.Draw(0, paints.Ink, Ink.Stroke(new(1.3f, 0, 0.5f), new(-16, 0.8f, 0.2f)));
        hand.Sized(1.15f, new(-4, 0.42f, 0), -2.6f).AddSoloist(paints.Second, [.. Soloist.Pianist, .. Soloist.Piano]);
    }

    // Adds the conductor's hand, which fills the right half of the page.
    private SceneObject AddHand(SceneObject arm, float size, Vector3 place)
    {
        var hand = arm.Sized(size, place, -3);
        hand.Part("Hand", default, new(0, 0, 16)).AddHand(1, paints.Ink, paints.Second);
        return hand;
    }

    // The conductor holds up his fingers. They are white keys, with black keys between them. The soloist hops from one fingertip to the next at each tap.
    // In the middle of the phrase, the fingers become a staircase.
    private void HopOverTheFingers()
    {
        const float pitch = 2.2f, wide = pitch - 0.14f, size = 1.3f;
        float[] tips = [2.9f, 4.7f, 5.3f, 4.1f], stairs = [6.4f, 5.1f, 3.8f, 2.5f];
        var (hand, moves) = (Page(2).Part("Hand", default), Bar(2, 3));
        var taps = Taps(2);
        for (var i = 0; i < tips.Length; i++)
        {
            var finger = hand.Part("Finger", new(Middle(i), 0, 0)).Steps(new(0, stairs[i] - tips[i], 0), moves)
                .Part("Presses", default)
                .Answers(taps.Where((_, tap) => Finger(tap + 1) == i), static press => (press.move, press.release) = (new(0, -0.9f, 0), 0.5f));
            finger.AddLimb(0, paints.Ink, new(0, -14, wide), new(0, tips[i] - wide / 2, wide));
            finger.Draw(1, paints.Paper, Oval(0, tips[i] - 0.9f, 1.4f, 1.5f));
            finger.Draw(2, paints.Ink, Oval(0, tips[i] - 0.98f, 1.2f, 1.4f));
            if (i > 0) hand.Draw(3, paints.Second, Box(Middle(i) - pitch / 2 - 0.6f, Middle(i) - pitch / 2 + 0.6f, -0.8f, 1.8f));
        }

        hand.Draw(2, paints.Ink, Box(-2 * pitch, 2 * pitch, -14, -1.6f));
        hand.AddLimb(0, paints.Ink, new(2, -11, 4), new(5, -7, 3.4f), new(6.6f, -3, 2.6f), new(6.9f, 0, 2.2f));
        var soloist = hand.Part("Soloist", new(Middle(0), tips[0], 0));
        for (var i = 0; i < taps.Length; i++) soloist = soloist.Steps(Place(i + 1, taps[i].Time) - Place(i, i > 0 ? taps[i - 1].Time : 0), taps[i].Time);
        soloist.Part("Hops", default).Answers(taps, static hop => (hop.move, hop.release) = (new(0, 1, 0), 0.4f))
            .Sized(size).AddSoloist(paints.Second, Soloist.Balancing, moves, Soloist.Cheering);

        static float Middle(int finger) => (finger - 1.5f) * pitch;

        // Returns the finger on which the soloist stands after a number of taps. She goes to and fro.
        static int Finger(int taps) => 3 - Math.Abs(3 - taps % 6);

        Vector3 Place(int number, double time) => new(Middle(Finger(number)), (time < moves - 0.01 ? tips : stairs)[Finger(number)], 0);
    }

    // The conductor's bow tie is as wide as the page. The soloist hangs from it, until it turns like a propeller and throws her up. Then it stands upright
    // below her.
    private void TwistTheTie()
    {
        const float size = 1.4f, wing = 3.2f, top = 2.2f, upright = 4, sinks = 2.6f, figure = 1.4f;
        var page = Page(3);
        foreach (var side in Pages.Sides)
        {
            page.Draw(0, paints.Ink, new(7.8f * side, 12), new(0, -13), new(60 * side, -13), new(60 * side, 12));
            page.Draw(1, paints.Paper, Ink.Stroke(new(10.6f * side, 12, 0.14f), new(9 * side, 2.6f, 0.14f), new(7 * side, 1.8f, 0.14f),
                new(8 * side, 0.4f, 0.14f), new(1.4f * side, -13, 0.14f)));
        }

        foreach (var y in new[] { 0, -3.4f, -6.8f }) page.Draw(1, paints.Ink, Oval(0, y, 0.7f, 0.7f));
        var (first, second) = (Bar(3, 2 + HighNote), Bar(3, 3));
        var tie = page.Part("Tie", new(0, 5, 0)).Steps(new(0, -sinks, 0), second);
        var soloist = tie.Part("Soloist", new(-wing, top, 0)).Floats(first, 0.5f, 1, new(2 * wing, 0, 0))
            .Part("Leaps", default).Floats(first, 0.25f, 2, new(0, 0.6f, 0), Ease.OutQuad).Steps(new(-wing, upright - top, 0), second);
        tie = tie.Part("Twists", default).Ticks(first, 0.5f, 1, new(0, 0, -180), Ease.OutBack)
            .Part("Stands", default).Ticks(second, 0.5f, 1, new(0, 0, 90), Ease.OutBack)
            .Scales(new(0.8f, 0.8f, 1), second);
        soloist.Shown(0, first).Sized(figure, new(0.8f, 0.3f - 2 * top - 2.3f * figure, 0)).AddSoloist(paints.Second, Soloist.Hanging);
        soloist.Shown(first).Sized(figure).AddSoloist(paints.Second, Soloist.Balancing);
        tie = tie.Sized(size);
        foreach (var side in Pages.Sides)
        {
            tie.Draw(2, paints.Second, Blob(side, (0.2f, 0.5f), (2.6f, 1.7f), (3.6f, 1.5f), (3.5f, 0), (3.6f, -1.5f), (2.6f, -1.7f), (0.2f, -0.5f)));
            tie.Draw(3, paints.Paper, Ink.Stroke(new(0.9f * side, 0.3f, 0.02f), new(1.7f * side, 0.5f, 0.14f), new(2.5f * side, 0.9f, 0.02f)));
        }

        tie.Draw(3, paints.Ink, Oval(0, 0, 1.1f, 1.5f));
    }

    // The soloist slides down the conductor's forehead. In the middle of the phrase, he opens his mouth, and his teeth are the keys on which she plays.
    private void PlayTheTeeth()
    {
        const float pitch = 1.16f, lip = 4.6f, gum = 1.1f, far = 0.66f;
        var opens = Bar(4, 3);
        var face = Page(4).Part("Face", new(0, -2.6f, 0)).Steps(new(0, 4.4f, 0), opens).Scales(new(1 / far, 1 / far, 1), opens).Sized(far);
        face.Sized(1.9f, new(0, 5, 0)).AddHair(0, paints.Ink);
        face.Draw(2, paints.Paper, Oval(0, -1, 19, 30));
        face.Draw(3, paints.Ink, Ink.Stroke(Curve(new(-1.7f, 9.4f, 0.1f), new(-2, 8.2f, 0.4f), new(-0.9f, 7.7f, 0.3f), new(0, 7.4f, 0.4f),
            new(0.9f, 7.7f, 0.3f), new(2, 8.2f, 0.4f), new(1.7f, 9.4f, 0.1f))));
        var mouth = face.Part("Mouth", new(0, lip, 0)).Stretches(opens, new(0.1f, 0.03f, 1), 0.3f, Ease.OutBack);
        mouth.Draw(3, paints.Second, Blob(1, (-4.7f, 0), (0, 0.8f), (4.7f, 0), (4.4f, -4), (2.4f, -6.5f), (0, -7.1f), (-2.4f, -6.5f), (-4.4f, -4)));
        PlayedNote[] taps = Taps(4), played = [.. taps.Where(tap => tap.Time > opens + 0.1)];
        AddTeeth(mouth, pitch, lip, gum, played);
        foreach (var side in Pages.Sides)
        {
            face.Draw(3, paints.Ink, Ink.Stroke(Curve(new(1.9f * side, 10.4f, 0.1f), new(3.2f * side, 9.8f, 0.44f), new(4.5f * side, 10.4f, 0.1f))));
            face.Part("Moustache", new(0, 6, 0)).Ticks(opens, 0.5f, 1, new(0, 0, 10 * side)).Draw(6, paints.Ink, Ink.Shape([
                .. Curve(new(0, 0.9f, 0), new(1.3f * side, 1.2f, 0), new(2.8f * side, 0.4f, 0), new(4.2f * side, 0.4f, 0), new(5.4f * side, 1.8f, 0)),
                .. Curve(new(5.2f * side, -0.4f, 0), new(3.6f * side, -1.7f, 0), new(1.5f * side, -1.8f, 0), new(0, -0.7f, 0))]));
        }

        const float forehead = 12.6f;
        var soloist = face.Part("Soloist", new(-3 * pitch, forehead, 0)).Steps(new(0, gum - forehead, 0), opens);
        foreach (var tap in played) soloist = soloist.Steps(new(pitch, 0, 0), tap.Time);
        soloist = soloist.Part("Hops", default).Answers(taps, static hop => (hop.move, hop.release) = (new(0, 0.6f, 0), 0.4f)).Sized(1.2f);
        // She is blue on the white hair, and dark in the blue mouth.
        soloist.Shown(0, opens).Part("Slides", new(-0.5f, 0, 0)).Rises(Bar(4, 1), new(3.3f, 1.3f, 0), 1.6f, Ease.InOutSine)
            .Sized(-1.3f / far, default, 30).AddSoloist(paints.Second, Soloist.Sliding);
        soloist.Shown(opens).AddSoloist(paints.Paper, Soloist.Balancing);
    }

    // Adds teeth that look like white keys, with black keys between them. Each note presses the next tooth.
    private void AddTeeth(SceneObject mouth, float pitch, float lip, float gum, PlayedNote[] played)
    {
        const int teeth = 7;
        for (var i = 0; i < teeth; i++)
        {
            var x = (i - teeth / 2) * pitch;
            mouth.Part("Tooth", new(x, 0, 0))
                .Answers(played.Where((_, tap) => tap + 1 == i), static press => (press.move, press.release) = (new(0, -0.5f, 0), 0.4f))
                .Draw(4, paints.Ink, Box(0.05f - pitch / 2, pitch / 2 - 0.05f, Bottom(x), gum - lip));
            if (i is 0 or 3) continue;
            var edge = x - pitch / 2;
            mouth.Draw(5, paints.Paper, Box(edge - 0.3f, edge + 0.3f, Math.Max(Bottom(x), Bottom(x - pitch)), -lip - 0.1f));
        }

        // Returns the lower edge of the teeth.
        float Bottom(float x) => 0.09f * x * x - 2 - lip;
    }

    // The conductor looks up, so that his face is a mountain. The soloist stands on a tip of his moustache. At the second low note, she
    // leaps to the peak, the nose, and the face gets smaller.
    private void ClimbTheNose()
    {
        const float near = 1.25f, size = 0.85f;
        var peak = Page(5).Part("Peak", new(-0.65f, 5.2f, 0));
        var leap = Bar(5, 3);
        peak.Part("Soloist", new(-2.03f * size * near, -0.2f, 0)).Steps(new(2.03f * size * near, 0.2f, 0), leap)
            .Sized(1.5f).AddSoloist(paints.Second, Soloist.Reaching, leap, Soloist.Balancing);
        var face = peak.Part("Face", default).Scales(new(1 / near, 1 / near, 1), leap).Sized(size * near);
        face.Draw(0, paints.Ink, Ink.Shape([.. Curve(new(-5, -6, 0), new(-4.5f, -9, 0), new(-4.8f, -13, 0), new(-7, -34, 0)),
            new(0, -34, 0), new(0, -6, 0)]));
        // The nape covers the hair below the path.
        face.Draw(3, paints.Ink, "-3.6,-9 1,-7.5 7.5,-7.4 7.9,-10.4 8.6,-34 -6,-34 -4.2,-14");
        var head = face.Part("Head", new(2.55f, -4.9f, 0), new(0, 0, -76));
        head.AddProfile(paints.Ink, paints.Second);
        head.AddBrow(paints.Second);
        head.AddClosedEye(paints.Second);
    }

    // The path is the aisle of a concert hall. At its end, the conductor's open hand lifts the soloist higher and higher above the listeners.
    private void CarryTheSoloist()
    {
        const float horizon = 0.5f;
        var page = Page(6);
        page.Draw(0, paints.Ink, Box(-60, 60, -40, horizon));
        var arm = page.Sized(1.1f, new(-4, 4.4f, 0)).Steps(new(0, 0.4f, 0), Bar(6, 2), Bar(6, 3), Bar(6, 4));
        arm.Draw(0, paints.Ink, "-30,1.9 -0.2,1.3 -0.2,-2.7 -30,-3.4");
        arm.AddLimb(0, paints.Ink, new(1.6f, -0.7f, 2.6f), new(3.6f, -1.1f, 2.3f), new(6, -0.9f, 1.3f), new(8, 0.5f, 0.9f));
        arm.AddLimb(1, paints.Paper, new(3, -1.9f, 1.1f), new(5.4f, -2.1f, 1.3f), new(7.2f, -0.9f, 1.1f));
        arm.AddLimb(2, paints.Ink, new(2, -1.6f, 1.2f), new(5.4f, -2.2f, 1.1f), new(7.2f, -1, 0.86f));
        arm.AddLimb(0, paints.Ink, new(1.6f, -0.2f, 1.6f), new(1.5f, 1.4f, 1.2f), new(0.8f, 2.8f, 0.9f));
        arm.Sized(1.3f, new(3.3f, 0.1f, 0)).AddSoloist(paints.Second, [.. Soloist.Pianist, .. Soloist.Piano]);
        SeatTheListeners();
    }

    // Rows of listeners, seen from behind, stand on both sides of the path. They rise a little at each tap.
    private void SeatTheListeners()
    {
        const float aisle = 4, size = 1.2f;
        var (from, to) = (Appears(6), course.PageEnd(6));
        foreach (var time in course.Beats(from - 2, to + Lead, every: 3))
            foreach (var side in Pages.Sides)
            {
                var edge = course.Beats(time - 1, time + 1.5).Max(beat => course.Way.At(beat).X * side);
                var row = new SceneObject("Row");
                var seats = row.Part("Goes", default).Leaves(to, default, 0.01f).Part("Comes", default).Comes(from, default, 0.01f)
                    .Part("Rises", default).Answers(Taps(6), static rise => (rise.move, rise.release) = (new(0, 0.6f, 0), 0.4f));
                seats.Transform.LocalScale = new(size * side, size, 1);
                seats.Draw(0, paints.Paper, Listener.Row(12));
                var spot = course.On(time).Straight;
                course.Put(row, spot with { Place = spot.Place with { X = (edge + aisle) * side } });
            }
    }
}
