using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The picture of the last phrase, and the picture behind the finish.
internal sealed partial class AutumnCourse
{
    // The cow has a coat again, with one yellow sock. With the last note, the line pulls the thread, and only this sock stays.
    private void LookLikeBefore(SceneObject page)
    {
        var tug = course.Song.End;
        var dances = tug + course.Song.BarLength;
        AddLand(page, -2.2f, 1);
        var coat = new CowCoat
        {
            Trunk = i => Worn.Until(tug + 0.05 * i), Legs = i => i == 3 ? Worn.Always : Worn.Until(tug + 0.2 * i), Tail = Worn.Until(tug),
            Hood = Worn.Until(tug + 0.6), Plait = i => Worn.Until(tug + 0.6 + 0.05 * i), HasYellowSock = true,
        };
        var before = page.Shown(0, dances);
        cow.AddSide(before.Part("Cow", new(0.8f, 4.9f, 0)).Sized(0.77f), 4, Taps(9), coat, legs: 8.8f);
        DrawThread(before.Part("Thread", default).Leaves(tug, new(0, -14, 0), 0.16f), 23,
            (1, 4), (1.2f, 1.6f), (0.4f, 0), (0.6f, -1.4f), (-0.9f, -2.3f), (-1.4f, -3.4f));
        DanceInTheSock(page, dances);
    }

    // The cow kicks up the leg with the yellow sock and laughs. The line becomes the last thread of the sock, and its white hem.
    private void DanceInTheSock(SceneObject page, double kicks)
    {
        var (arrives, hip, up) = (kicks + course.Beat, new Vector3(2.2f, 1, 0), new Vector3(0, 0, 169));
        var dancer = page.Shown(kicks);
        cow.AddTail(dancer.Part("Tail", new(0.6f, 2.6f, 0)), 0, CowCoat.Bare,
            (0, 0), (2, -1.4f), (4.4f, -1.8f), (7, -0.2f), (10, 0.6f), (14, -1.4f), (19, -0.6f));
        foreach (var (i, x) in new[] { -1.6f, -3, 0.3f }.Index()) cow.AddLeg(dancer.Part("Leg", new(x, 0.4f, 0)), i == 0 ? 2 : 5, 3.2f, CowCoat.Bare, i + 1);
        dancer.Draw(9, paints.Skin, Blob(1, (-3.4f, 3.6f), (-1.2f, 4.6f), (1.2f, 3.8f), (2.8f, 2), (2.7f, 0.2f), (1, -0.7f), (-1.4f, -0.9f), (-3.4f, -0.4f),
            (-4.1f, 1.4f)));
        cow.AddLeg(dancer.Part("Kicks", hip, up).Unfolds(kicks, new(0, 0, -120), 0.22f), 10, 8.6f,
            CowCoat.Bare with { Legs = static _ => Worn.Always, HasYellowSock = true }, 3);
        cow.AddHead(dancer.Part("Head", new(-1.6f, 6.2f, 0)).Sized(0.62f), 20, [], CowCoat.Naked, isGlad: true);

        page.Part("Line", new(-0.5f, -3.6f, 0)).Flows(arrives, 0.16f, isUpwards: true).Draw(18, paints.Line,
            Ink.Stroke(Curve(new(0, 0, 0.34f), new(0.3f, 0.9f, 0.34f), new(2.2f, 1, 0.34f), new(3.6f, 2.4f, 0.34f), new(2.8f, 4.2f, 0.34f))));
        new Knitting(2, 2, new(0, 0, 1.9f), new(0, -2.2f, 1.9f))
            .DrawRows(page.Part("Leg", hip, up).Part("Hem", new(0, 0.6f, 0)).Flows(arrives + 0.16, 0.16f, isUpwards: true), 15, paints.White, 0, 2);
    }
}
