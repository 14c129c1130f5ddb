using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the last six phrases, in which the soloist falls, and the conductor catches and sees her.
internal sealed partial class PianoCourse
{
    // The soloist and her piano fall from the hand, which reaches after them. They tumble with the notes, and the keys scatter. The hand stays
    // farther behind with each bar.
    private void Fall()
    {
        var page = Page(7);
        double[] bars = [Bar(7, 2), Bar(7, 3), Bar(7, 4)];
        page.Part("Hand", new(3, 9.4f, 0)).Steps(new(0.2f, 0.3f, 0), bars).Scales(new(0.87f, 0.87f, 1), bars)
            .Sized(0.9f, default, -38).AddReach(0, paints.Ink, paints.Second);
        Tumble(new(-3.6f, 4.6f, 0), -0.1f, 30).Sized(1.7f, default, -14).Part("Middle", new(0, -1, 0))
            .AddSoloist(paints.Second, Soloist.Falling);
        Tumble(new(1.8f, 1.5f, 0), 0.3f, -24).Sized(1.9f, default, 22).Part("Middle", new(-1.7f, -1, 0))
            .AddSoloist(paints.Second, Soloist.Piano);
        var start = new Vector3(1.8f, 0.2f, 0);
        Vector3[] keys = [new(-5.2f, 1.8f, 0), new(-1.6f, -0.6f, 0), new(4.7f, -0.8f, 0), new(-10, 1.6f, 0), new(-14, 6, 0), new(10.4f, 5, 0),
            new(14, 1.4f, 0)];
        foreach (var (i, key) in keys.Index())
            page.Part("Key", Vector3.Lerp(start, key, 0.5f)).Floats(Bar(7, 1), 3.6f, 1, 0.5f * (key - start), Ease.OutQuad)
                .Part("Turns", default, new(0, 0, 50 * i)).Ticks(Bar(7, 1), 1.2f, 6, new(0, 0, 50), Ease.Linear)
                .Draw(2, paints.Ink, Box(-0.22f, 0.22f, -0.8f, 0.8f));

        SceneObject Tumble(Vector3 place, float rise, float turn)
        {
            double[] beats = [.. course.Beats(Bar(7, 1 + HighNote), Bar(7, 4))];
            var falls = page.Part("Falls", place).Floats(Bar(7, 4), 1.6f, 1, new(0, -14, 0), Ease.InQuad).Steps(new(0, rise, 0), beats);
            foreach (var time in beats) falls = falls.Part("Turns", default).Ticks(time, 0.3f, 1, new(0, 0, turn));
            return falls;
        }
    }

    // The conductor's hand catches the soloist and her piano like a bowl, and she plays on. The hand rises with the bars.
    private void CatchTheSoloist()
    {
        const float falls = 0.6f;
        double[] leaps = [Bar(8, 1 + HighNote), Bar(8, 3 + HighNote)];
        var hand = Page(8).Sized(0.84f, new(-0.8f, 2, 0)).Answers(PlayedNote.At(leaps),
            static dip => (dip.move, dip.release) = (new(0, -1.2f, 0), 0.7f)).Steps(new(0, 0.6f, 0), Bar(8, 2), Bar(8, 3), Bar(8, 4));
        hand.AddBowl(0, paints.Ink, paints.Paper);
        var place = hand.Part("Place", new(-2.1f, -0.6f, 0));
        place.Shown(leaps[0]).Sized(1.5f).AddSoloist(paints.Second, [.. Soloist.Pianist, .. Soloist.Piano]);
        var tumbles = place.Shown(0, leaps[0]).Part("Falls", default).Lands(leaps[0], 14, falls).Sized(1.5f);
        tumbles.Part("Soloist", new(-0.3f, 0.6f, 0), new(0, 0, 24)).AddSoloist(paints.Second, Soloist.Falling);
        tumbles.Part("Piano", new(0.3f, 1.4f, 0), new(0, 0, -20)).AddSoloist(paints.Second, Soloist.Piano);
    }

    // The soloist hangs from a thread between the conductor's hands. They leap apart with the tune, and the thread throws her up in each bar.
    private void StretchTheThread()
    {
        const float height = 4.6f, narrow = 1.1f, wide = 1.8f, sag = 1.2f, size = 1.5f;
        var leap = Bar(9, 2 + HighNote);
        var page = Page(9).Part("Thread", new(0, height, 0));
        foreach (var side in Pages.Sides)
            page.Part("Hand", new(narrow * side, 0, 0)).Steps(new((wide - narrow) * side, 0, 0), leap)
                .Sized(0.74f * side).AddHand(1, paints.Ink, paints.Second);
        page.Part("Tight", default).Scales(new(wide / narrow, 0.3f, 1), leap)
            .Draw(0, paints.Ink, Ink.Stroke(new(-narrow, 0, 0.16f), new(0, -sag, 0.16f), new(narrow, 0, 0.16f)));
        page.Shown(0, leap).Sized(size, new(0, -sag - 2.3f * size, 0)).AddSoloist(paints.Second, Soloist.Hanging);
        var bounces = page.Shown(leap).Part("Soloist", new(0, -0.3f * sag, 0));
        double[] lands = [leap, Bar(9, 3), Bar(9, 4), Bar(9, 5)];
        for (var i = 0; i < lands.Length - 1; i++)
            bounces = bounces.Part("Bounces", default).Floats(lands[i], (float)(lands[i + 1] - lands[i]) / 2, 2, new(0, 1.5f, 0), Ease.OutQuad);
        bounces.Sized(0.9f * size).AddSoloist(paints.Second, Soloist.Leaping);
    }

    // The conductor lifts the soloist to his face on the tip of a finger. With the widest leap of the tune, she touches his nose, and he opens his eyes.
    private void TouchTheNose()
    {
        var sees = Bar(10, 2 + HighNote);
        var page = Page(10);
        var head = page.Sized(0.9f, new(2.2f, 5.2f, 0));
        head.Draw(0, paints.Ink, Ink.Shape([.. Curve(new(-0.6f, -7.6f, 0), new(0.4f, -9.5f, 0), new(0, -14, 0), new(-1, -28, 0)),
            new(7.4f, -28, 0), new(7.4f, 0, 0)]));
        head.AddProfile(paints.Ink, paints.Second);
        head.Steps(new(0, 0.6f, 0), sees).AddBrow(paints.Second);
        head.Shown(0, sees).AddClosedEye(paints.Second);
        head.Shown(sees).AddOpenEye(paints.Ink, paints.Second);
        var finger = page.Part("Finger", new(-4.15f, -3.4f, 0)).Steps(new(0, 5.1f, 0), sees);
        // A blue edge separates the finger from the face.
        foreach (var (layer, paint, edge) in new[] { (4, paints.Paper, 0.4f), (5, paints.Ink, 0) })
            finger.AddLimb(layer, paint, new(-0.8f, -20, 2.4f + edge), new(-0.5f, -6, 2.2f + edge), new(0, -0.8f, 1.5f + edge));
        finger.Sized(1.35f).AddSoloist(paints.Second, Soloist.Reaching);
    }

    // The conductor from behind. The tune leaps by an octave and by a tenth, and the soloist leaps with it: from one of his hands to the other one, and then
    // onto his hair, between both hands.
    private void LeapOverTheHead()
    {
        const float hand = 4.1f, high = 7.5f, hair = 6.3f, low = 3, leap = 0.6f;
        double[] leaps = [Bar(11, 1 + HighNote), Bar(11, 3 + HighNote)];
        var page = Page(11).Part("Conductor", new(0, -0.9f, 0));
        page.AddBack(paints.Ink, paints.Paper);
        // The empty hand is low.
        page.Part("Arm", default).Floats(leaps[0], leap, 1, new(0, -low, 0)).Part("Moves", default).Floats(leaps[1], leap, 1, new(0, low, 0))
            .AddRaisedArm(-1, paints.Ink, paints.Paper);
        page.Part("Arm", new(0, -low, 0)).Floats(leaps[0], leap, 1, new(0, low, 0)).AddRaisedArm(1, paints.Ink, paints.Paper);
        var soloist = page.Part("Soloist", new(-hand, high, 0)).Floats(leaps[0], leap, 1, new(2 * hand, 0, 0))
            .Part("Back", default).Floats(leaps[1], leap, 1, new(-hand, hair - high, 0));
        foreach (var time in leaps) soloist = soloist.Part("Up", default).Floats(time, leap / 2, 2, new(0, 1.5f, 0), Ease.OutQuad);
        soloist.Sized(1.3f).AddSoloist(paints.Second, Soloist.Cheering, leaps[1], Soloist.Balancing);
    }

    // The first picture returns. A rose grows at the tip of the baton, and lifts the soloist. She leaps by a twelfth. At the end, the path
    // is the stem of the rose.
    private void BringTheRose()
    {
        const float grows = 1.37f, radius = 1.15f;
        var page = Page(12);
        var hand = AddHand(page, 0.84f, new(0.3f, 3.7f, 0));
        var tip = new Vector3(-2.3f, 0.2f, 0);
        hand.Draw(0, paints.Ink, Ink.Stroke(new(1.3f, 0, 0.5f), tip with { Z = 0.4f }));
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
        stem.Draw(0, paints.Second, Ink.Stroke(Curve(new(0, 0, 0.56f), new(0, 1.4f, 0.5f), new(-0.7f, 3, 0.46f), new(-2.2f, 5.2f, 0.4f))));
        stem.Draw(0, paints.Second, Blob(-1, (0, 0.8f), (0.9f, 1), (2.1f, 2.1f), (0.9f, 2)));
        soloist.Part("Hops", default)
            .Answers(PlayedNote.At([Bar(12, 1 + HighNote), end, end + 2 * course.Beat]),
                static hop => (hop.move, hop.release) = (new(0, 1.4f, 0), 0.5f))
            .Sized(1.4f).AddSoloist(paints.Second, Soloist.Balancing, end, Soloist.Cheering);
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
}
