using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the phrases. Each one changes with the bars.
internal sealed partial class PianoCourse
{
    // The second beat of a bar with three beats, as a part of the bar. The high note of each leap sounds there.
    private const double HighNote = 1 / 3d;

    private SceneObject Page(int phrase) => course.AddPage(Appears(phrase), course.PageEnd(phrase), paints.Paper);

    // The soloist plays on the conductor's baton. It rises with each leap of the tune: by a third, and then by a fifth.
    private void RaiseTheBaton()
    {
        const float third = 0.6f, fifth = 1.2f;
        var arm = Page(1).Steps(new(0, third, 0), Bar(1, 1 + HighNote)).Steps(new(0, -third, 0), Bar(1, 3)).Steps(new(0, fifth, 0), Bar(1, 3 + HighNote));
        var hand = AddHand(arm, 0.1f);
        hand.Draw(0, paints.Ink, Ink.Stroke(new(1.6f, -0.4f, 0.56f), new(-16, -1.2f, 0.2f)));
        hand.Sized(1.05f, new(-3.5f, -0.48f, 0), 3).AddSoloist(paints.Second);
    }

    // Adds the conductor's hand, which fills the right half of the page.
    private SceneObject AddHand(SceneObject arm, float x)
    {
        var hand = arm.Sized(1.1f, new(x, 3, 0), -7);
        hand.AddHand(1, paints.Ink);
        hand.Draw(2, paints.Second, Oval(4.4f, -6.6f, 0.8f, 0.8f));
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
            .Sized(size).AddSoloist(paints.Second, hasPiano: false);

        static float Middle(int finger) => (finger - 1.5f) * pitch;

        // Returns the finger on which the soloist stands after a number of taps. She goes to and fro.
        static int Finger(int taps) => 3 - Math.Abs(3 - taps % 6);

        Vector3 Place(int number, double time) => new(Middle(Finger(number)), (time < moves - 0.01 ? tips : stairs)[Finger(number)], 0);
    }

    // The conductor's bow tie is as wide as the page. It turns like a propeller below the soloist, and then stands upright.
    private void TwistTheTie()
    {
        const float size = 1.4f, wing = 3.2f, top = 2.2f, upright = 4, sinks = 1.6f;
        var page = Page(3);
        foreach (var side in Pages.Sides)
        {
            page.Draw(0, paints.Ink, new(7.8f * side, 12), new(0, -13), new(60 * side, -13), new(60 * side, 12));
            page.Draw(1, paints.Paper, Ink.Stroke(new(10.6f * side, 12, 0.14f), new(9 * side, 2.6f, 0.14f), new(7 * side, 1.8f, 0.14f),
                new(8 * side, 0.4f, 0.14f), new(1.4f * side, -13, 0.14f)));
        }

        foreach (var y in new[] { 0, -3.4f, -6.8f }) page.Draw(1, paints.Ink, Oval(0, y, 0.7f, 0.7f));
        var (first, second) = (Bar(3, 2 + HighNote), Bar(3, 3));
        var tie = page.Part("Tie", new(0, 4, 0)).Steps(new(0, -sinks, 0), second);
        var soloist = tie.Part("Soloist", new(-wing, top, 0)).Floats(first, 0.5f, 1, new(2 * wing, 0, 0))
            .Part("Leaps", default).Floats(first, 0.25f, 2, new(0, 1.4f, 0), Ease.OutQuad).Steps(new(-wing, upright - top, 0), second);
        tie = tie.Part("Twists", default).Ticks(first, 0.5f, 1, new(0, 0, -180), Ease.OutBack)
            .Part("Stands", default).Ticks(second, 0.5f, 1, new(0, 0, 90), Ease.OutBack)
            .Scales(new(0.8f, 0.8f, 1), second);
        soloist.Sized(1.3f).AddSoloist(paints.Second, hasPiano: false);
        tie = tie.Sized(size);
        foreach (var side in Pages.Sides)
        {
            tie.Draw(2, paints.Second, Blob(side, (0.2f, 0.5f), (2.6f, 1.7f), (3.6f, 1.5f), (3.5f, 0), (3.6f, -1.5f), (2.6f, -1.7f), (0.2f, -0.5f)));
            tie.Draw(3, paints.Paper, Ink.Stroke(new(0.9f * side, 0.3f, 0.02f), new(1.7f * side, 0.5f, 0.14f), new(2.5f * side, 0.9f, 0.02f)));
        }

        tie.Draw(3, paints.Ink, Oval(0, 0, 1.1f, 1.5f));
    }

    // The soloist stands on the conductor's moustache. In the middle of the phrase, he opens his mouth, and his teeth are the keys on which she plays.
    private void PlayTheTeeth()
    {
        const float pitch = 1.16f, lip = 4.6f, gum = 1.1f;
        var opens = Bar(4, 3);
        var face = Page(4).Part("Face", new(0, -2.2f, 0)).Steps(new(0, 4, 0), opens);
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

        const float moustache = 6.3f;
        var soloist = face.Part("Soloist", new(-3 * pitch, moustache, 0)).Steps(new(0, gum - moustache, 0), opens);
        foreach (var tap in played) soloist = soloist.Steps(new(pitch, 0, 0), tap.Time);
        soloist = soloist.Part("Hops", default).Answers(taps, static hop => (hop.move, hop.release) = (new(0, 0.6f, 0), 0.4f)).Sized(1.2f);
        // She is blue on the moustache, and dark in the blue mouth.
        soloist.Part("Outside", default).Shrinks(opens, new(0.01f), 0.05f).AddSoloist(paints.Second, hasPiano: false);
        soloist.Part("Inside", default).Grows(opens, 0.05f).AddSoloist(paints.Paper, hasPiano: false);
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

    // The conductor looks up, so that his face is a mountain, and the soloist stands on its peak, the nose. At the second low
    // note, the face gets smaller.
    private void ClimbTheNose()
    {
        const float near = 1.4f;
        var peak = Page(5).Part("Peak", new(-1.6f, 5.6f, 0));
        peak.Sized(1.4f).AddSoloist(paints.Second, hasPiano: false);
        var head = peak.Part("Face", default).Scales(new(1 / near, 1 / near, 1), Bar(5, 3)).Sized(0.9f * near);
        head.Part("Head", new(2.57f, -5.6f, 0), new(0, 0, -75)).AddProfile(paints.Ink, paints.Paper, paints.Second);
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
        arm.Sized(1.3f, new(3.3f, 0.1f, 0)).AddSoloist(paints.Second);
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

    // The soloist slips from the hand. She tumbles down with the notes, and a finger reaches after her.
    private void Fall()
    {
        const float size = 1.7f;
        var page = Page(7);
        page.Part("Hand", new(2.3f, 7.2f, 0)).Steps(new(-0.3f, -0.3f, 0), Bar(7, 2), Bar(7, 3), Bar(7, 4)).AddReach(0, paints.Ink, paints.Second);
        var falls = page.Part("Soloist", new(-3.5f, 2.2f, 0));
        foreach (var time in course.Beats(Bar(7, 1 + HighNote), Bar(7, 4))) falls = falls.Steps(new(0, -0.55f, 0), time);
        falls = falls.Floats(Bar(7, 4), 1.6f, 1, new(0, -14, 0), Ease.InQuad).Part("Tumbles", default);
        foreach (var time in course.Beats(Bar(7, 1 + HighNote), Bar(7, 4))) falls = falls.Part("Turns", default).Ticks(time, 0.3f, 1, new(0, 0, 40));
        falls.Sized(size).Part("Middle", new(0, -1, 0)).AddSoloist(paints.Second, hasPiano: false);
    }

    // The conductor's hand catches the soloist like a bowl, and she plays on. The hand rises with the bars.
    private void CatchTheSoloist()
    {
        double[] leaps = [Bar(8, 1 + HighNote), Bar(8, 3 + HighNote)];
        var hand = Page(8).Sized(0.94f, new(-0.2f, 1, 0)).Answers(PlayedNote.At(leaps),
            static dip => (dip.move, dip.release) = (new(0, -1.2f, 0), 0.7f)).Steps(new(0, 0.8f, 0), Bar(8, 2), Bar(8, 3), Bar(8, 4));
        hand.AddBowl(0, paints.Ink, paints.Paper, paints.Second);
        hand.Part("Soloist", new(-1.3f, 0.3f, 0)).Lands(leaps[0], 14, 0.5f).Sized(1.3f).AddSoloist(paints.Second);
    }

    // The conductor holds a thread on which the soloist balances. His hands leap apart with the tune, and the thread throws her up.
    private void StretchTheThread()
    {
        const float height = 3.6f, narrow = 1.3f, wide = 2.1f, sag = 2.4f;
        var leap = Bar(9, 2 + HighNote);
        var page = Page(9).Part("Thread", new(0, height, 0));
        foreach (var side in Pages.Sides)
            page.Part("Hand", new(narrow * side, 0, 0)).Steps(new((wide - narrow) * side, 0, 0), leap).Sized(0.9f * side).AddHand(1, paints.Ink);
        page.Part("Tight", default).Scales(new(wide / narrow, 0.3f, 1), leap)
            .Draw(0, paints.Ink, Ink.Stroke(new(-narrow, 0, 0.16f), new(0, -sag, 0.16f), new(narrow, 0, 0.16f)));
        page.Part("Soloist", new(0, -sag, 0)).Steps(new(0, 0.7f * sag, 0), leap).Part("Hops", default)
            .Answers([new(leap, 60, 1), .. Taps(9).Where(tap => tap.Time > leap + 0.5)], static hop => (hop.move, hop.release) = (new(0, 1.6f, 0), 0.6f))
            .Sized(1.3f).AddSoloist(paints.Second, hasPiano: false);
    }

    // The conductor lifts the soloist to his face on the tip of a finger. With the widest leap of the tune, she reaches his nose.
    private void KissTheNose()
    {
        var page = Page(10);
        var head = page.Part("Head", new(3, 4.4f, 0)).Sways(course.Phrase(10), (float)course.Song.BarLength / 2, 8, new(0, 0, 3));
        head.Sized(1.1f).AddProfile(paints.Ink, paints.Paper, paints.Second);
        var finger = page.Part("Finger", new(-4.5f, -3.6f, 0)).Steps(new(0, 4.8f, 0), Bar(10, 2 + HighNote));
        // A blue edge separates the finger from the face.
        foreach (var (layer, paint, edge) in new[] { (4, paints.Paper, 0.4f), (5, paints.Ink, 0) })
            finger.AddLimb(layer, paint, new(-1, -16, 2.4f + edge), new(-0.6f, -6, 2.2f + edge), new(0, -0.8f, 1.5f + edge));
        finger.Sized(1.3f).AddSoloist(paints.Second, hasPiano: false);
    }

    // The conductor from behind. The tune leaps by an octave and by a tenth, and the soloist leaps with it from one of his hands to the other one.
    private void LeapOverTheHead()
    {
        const float hand = 4.1f, high = 7, low = 3, leap = 0.6f;
        double[] leaps = [Bar(11, 1 + HighNote), Bar(11, 3 + HighNote)];
        var page = Page(11).Part("Conductor", new(0, -0.9f, 0));
        page.AddBack(paints.Ink, paints.Paper);
        foreach (var side in Pages.Sides)
        {
            // The empty hand is low.
            var arm = page.Part("Arm", new(0, side < 0 ? 0 : -low, 0));
            foreach (var (i, time) in leaps.Index()) arm = arm.Part("Moves", default).Floats(time, leap, 1, new(0, i % 2 == 0 == side > 0 ? low : -low, 0));
            arm.AddRaisedArm(side, paints.Ink, paints.Paper);
        }

        var soloist = page.Part("Soloist", new(-hand, high, 0)).Floats(leaps[0], leap, 1, new(2 * hand, 0, 0))
            .Part("Back", default).Floats(leaps[1], leap, 1, new(-2 * hand, 0, 0));
        foreach (var time in leaps) soloist = soloist.Part("Up", default).Floats(time, leap / 2, 2, new(0, 1, 0), Ease.OutQuad);
        soloist.Sized(1.2f).AddSoloist(paints.Second, hasPiano: false);
    }

    // The first picture returns. A rose grows at the tip of the baton, and lifts the soloist. She leaps by a twelfth. At the end, the path
    // is the stem of the rose.
    private void BringTheRose()
    {
        const float grows = 1.37f, radius = 1.15f;
        var page = Page(12);
        var hand = AddHand(page, 0.8f);
        var tip = new Vector3(-2.6f, 0.3f, 0);
        hand.Draw(0, paints.Ink, Ink.Stroke(new(1.6f, -0.4f, 0.56f), tip with { Z = 0.4f }));
        double[] blooms = [Bar(12, 2), Bar(12, 3), Bar(12, 4)];
        AddRose(hand.Part("Rose", tip).Scales(new(grows, grows, 1), blooms).Sized(radius / 2.4f));
        var (soloist, height) = (hand.Part("Soloist", tip + new Vector3(0, 0.9f * radius, 0)), 0.9f * radius);
        foreach (var time in blooms)
        {
            soloist = soloist.Steps(new(0, (grows - 1) * height, 0), time);
            height *= grows;
        }

        var end = course.Song.End;
        // The path ends at this place in the window.
        var stem = page.Part("Stem", new(0.5f, -2.9f, 0)).Flows(end + course.Beat, 0.3f, isUpwards: true, Ease.OutQuad);
        stem.Draw(0, paints.Second, Ink.Stroke(Curve(new(0, 0, 0.56f), new(0, 1.4f, 0.5f), new(-0.7f, 3, 0.46f), new(-2, 4.6f, 0.4f))));
        stem.Draw(0, paints.Second, Blob(1, (0, 1), (0.9f, 1.2f), (2, 2.3f), (0.8f, 2.2f)));
        soloist.Part("Hops", default)
            .Answers(PlayedNote.At([Bar(12, 1 + HighNote), end, end + 2 * course.Beat]),
                static hop => (hop.move, hop.release) = (new(0, 1.4f, 0), 0.5f))
            .Sized(1.2f).AddSoloist(paints.Second, hasPiano: false);
    }

    private void AddRose(SceneObject rose)
    {
        const int petals = 5;
        for (var i = 0; i < petals; i++)
        {
            var place = Around(360f * i / petals, 1.1f);
            rose.Draw(3 + 2 * i, paints.Paper, Oval(place.X, place.Y, 2.6f, 2.6f));
            rose.Draw(4 + 2 * i, paints.Second, Oval(place.X, place.Y, 2.4f, 2.4f));
        }

        rose.Draw(14, paints.Second, Oval(0, 0, 2.2f, 2.2f));
        rose.Draw(15, paints.Paper, Ink.Stroke([.. Enumerable.Range(4, 44).Select(static step => Around(16 * step, 0.022f * step) with { Z = 0.13f })]));
    }

    // Returns the taps of a phrase.
    private PlayedNote[] Taps(int phrase) =>
        PlayedNote.At(course.Song.Taps.Where(tap => course.PhraseAt(tap) == phrase));
}
