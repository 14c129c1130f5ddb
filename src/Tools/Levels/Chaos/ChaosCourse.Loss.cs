using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The last pages: the clock mourns, and the line gives it a white moustache.
internal sealed partial class ChaosCourse
{
    // The clock has only its hands as a moustache.
    private void Mourn(SceneObject page)
    {
        var figure = Figure(page, 0, 4.2f, 7);
        clock.Add(figure, ClockMood.Angry, (course.Bar(46), ClockMood.Sad));
        clock.AddMouth(figure);
        // Wide windows show how the moustache leaves.
        AddBird(page, 12.6f, 6, 0.36f, 16);
    }

    // The thief gives the clock its mask as a moustache.
    private void WearTheMask(SceneObject page)
    {
        var wears = course.Bar(50.75);
        var figure = Figure(AddSide(49, 53, -0.2f), 0, 3.6f, 4.4f);
        clock.Add(figure, ClockMood.Sad, (wears, ClockMood.Angry));
        clock.AddMouth(figure);
        thief.AddMask(Lip(figure).Shown(wears).Part("Mask", new(0, -2.6f, 0), new(0, 0, -12)).Sized(0.9f), paints.Paper);
        var giver = Figure(AddSide(49, 53, 0.6f, near: 1), 0, 0.3f, 2.2f);
        thief.Add(giver.Shown(0, wears));
        thief.AddBare(giver.Shown(wears));
        thief.AddLegs(giver);
    }

    // Both sit on a roof, seen from behind, and watch how the moustache flies away.
    private void SitOnTheRoof(SceneObject page)
    {
        AddRoof(page, new(-30, -2), new(30, -2), new(30, -14), new(-30, -14));
        clock.AddBack(Figure(AddSide(53, 57, -0.3f), 0, 1.6f, 3.4f));
        thief.AddBack(Figure(AddSide(53, 57, 0.48f, near: 1), 0, -0.8f, 1.8f));
        AddBird(page.Part("Far", new(2.4f, 7.2f, 0)).Scales(new(0.7f, 0.7f, 1), course.Bar(54.5)), 0, 0, 0.26f, 12);
    }

    // The clock hides in bed, until the line becomes a white moustache, which is larger than the red one. The thief already pulls at it.
    private void GrowTheWhiteOne(SceneObject page)
    {
        var end = course.Song.End;
        var (turns, grows) = (course.Bar(59), end + 2 * course.Beat);
        HideInBed(page.Shown(0, turns));
        var face = Figure(page.Shown(turns), 0, 2.6f, 4.7f);
        clock.Add(face, ClockMood.Alarmed, (grows, ClockMood.Angry));
        clock.AddMouth(face);
        AddStem(page, end + course.Beat);
        new Moustache(paints.Line, paints.Hair, edge: 0.4f, isLong: true).Add(page.Part("Lip", new(0, 0.4f, -1.2f)).Grows(grows, 0.3f).Sized(0.52f));
        var robber = Figure(page.Part("Thief", new(0, 0, -1.6f)).Comes(grows + course.Beat, new(12, -4, 0), 0.3f), 3.25f, -3.4f, 1.65f);
        thief.Add(robber, 14);
        thief.AddArm(robber, new(-3, 5), new(-2, 13));
    }

    // The clock has pulled the blanket up to its eyes. The path lies on the blanket.
    private void HideInBed(SceneObject page)
    {
        page.Draw(1, paints.Paper, Outlines.Blob(1, (-5, -2), (-4.7f, 2), (-5.3f, 6.4f), (0, 5.9f), (5.3f, 6.4f), (4.7f, 2), (5, -2)));
        clock.Add(Figure(page, 0, 2, 4), ClockMood.Alarmed);
        page.Part("Blanket", new(0, 0.3f, -1)).Draw(0, paints.Blanket, [new(-30, -14), new(-30, -1), .. Outlines.Soft(new(-12, -1), new(-6, -1.2f), new(-3, 0),
            new(0, 0.4f), new(3, 0), new(6, -1.2f), new(12, -1)), new(30, -1), new(30, -14)]);
    }

    // Lengthens the line from the end of the path up to the clock.
    private void AddStem(SceneObject page, double time)
    {
        // The path ends at this place in the window.
        var stem = page.Part("Stem", new(0.42f, -3.4f, -1)).Flows(time, 0.2f, isUpwards: true);
        foreach (var (layer, paint, edge) in new[] { (0, paints.Hair, 0.26f), (1, paints.Line, 0) })
            stem.Draw(layer, paint, Ink.Stroke(new Vector3(0, 0, 0.3f + edge), new Vector3(-0.4f, 3, 0.7f + edge)));
    }
}
