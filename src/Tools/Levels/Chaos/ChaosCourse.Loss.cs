using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The last pages: the clock mourns, the thief is sorry, and the line becomes a white moustache.
internal sealed partial class ChaosCourse
{
    // The clock has only its hands as a moustache.
    private void Mourn(SceneObject page)
    {
        var figure = Figure(page, 0, 4.2f, 7);
        clock.Add(figure, ClockMood.Angry, (course.Bar(45.5), ClockMood.Sad));
        clock.AddMouth(figure);
        // Wide windows show how the moustache leaves.
        moustache.AddWings(page.Part("Bird", new(12.6f, 6, -1), new(0, 0, 16)).Sized(0.36f), course.Beat);
    }

    // The clock tries its own bells as a moustache. Then the thief gives it the mask.
    private void TryOthers(SceneObject page)
    {
        var wears = course.Bar(50.75);
        var poor = Figure(page.Shown(0, wears), 0, 3.8f, 4.2f);
        clock.AddStalks(poor);
        clock.AddSilent(poor, ClockMood.Alarmed);
        foreach (var side in Pages.Sides)
        {
            clock.AddLooseBell(Lip(poor).Part("Bell", new(4.9f * side, -2.7f, 0), new(0, 0, -10 * side)).Sways(0, course.Beat, -1, new(0, 0, 3)).Sized(0.92f));
            clock.AddArm(poor.Part("Arm", new(0, 0, -0.8f)), 0, new(9.4f * side, 1), new(12.2f * side, -3), new(10.4f * side, -6.4f), isFist: true);
        }

        var rich = page.Shown(wears);
        var figure = Figure(rich, -1.5f, 4.2f, 3.6f);
        clock.Add(figure, ClockMood.Angry);
        AddMask(figure);
        var giver = Figure(AddSide(50.75, 53, 0.5f, near: 1), 0, 0, 1.85f);
        thief.AddBare(giver);
        thief.AddLegs(giver);
        AddMirror(rich);
    }

    // Adds a mirror in which the clock sees itself. Only a wide window of the game shows it.
    private void AddMirror(SceneObject page)
    {
        var mirror = page.Part("Mirror", new(-11.6f, 3, 0));
        mirror.Draw(0, paints.Ink, Box(-0.5f, 0.5f, -7, 0));
        mirror.Draw(0, paints.Ink, Oval(0, -6.8f, 5, 1.2f));
        mirror.Draw(1, paints.Ink, Oval(0, 0, 9.4f, 11.4f));
        mirror.Draw(2, paints.Glass, Oval(0, 0, 8.4f, 10.4f));
        var reflection = Figure(mirror.Part("Glass", new(0, 0, -0.1f)), 0, -0.5f, 2.5f);
        clock.AddHead(reflection, ClockMood.Angry);
        AddMask(reflection);
    }

    // Adds the mask as a moustache.
    private void AddMask(SceneObject face) =>
        thief.AddMask(Lip(face).Part("Mask", new(0, -2.6f, 0), new(0, 0, -12)).Sized(0.9f), paints.Paper);

    // The thief is sorry, and tucks the clock in. The clock sleeps with the mask over its eyes.
    private void TuckIn(SceneObject page)
    {
        AddPillow(page.Part("Pillow", new(-1.6f, 4, 0)));
        var sleeper = Figure(page, -1.8f, 3.7f, 3.6f);
        AddSleeper(sleeper);
        clock.AddMouth(sleeper);
        var helper = Figure(page, 2.7f, 1.9f, 1.75f, 1);
        thief.AddBare(helper, 13);
        thief.AddTear(helper);
        AddRoom(page);
        AddBlanket(page, 0.4f);
        foreach (var hand in new[] { 1.8f, 4 }) page.Part("Hand", new(hand, 0.5f, -2.2f)).Draw(0, paints.Ink, Oval(0, 0, 0.7f, 0.9f));
    }

    // The thief brings the end of the path to the lip of the sleeping clock.
    private void BringTheHair(SceneObject page)
    {
        AddSleeper(Figure(page, 0, 6.2f, 7.4f));
        AddBlanket(page, 0.2f);
        AddPulledHair(page.Part("Root", new(0.4f, 2.5f, -2.4f)), new(-5, 2.4f), 0.3f);
        var helper = Figure(page, 2.4f, -0.9f, 1.6f, 3);
        thief.AddBare(helper, 12);
        thief.AddArm(helper, new(-6, 4), new(-12.5f, 20));
    }

    // The clock wakes with the first hairs on its lip. Then the line becomes a white moustache, and the thief combs it.
    private void GrowTheWhiteOne(SceneObject page)
    {
        var end = course.Song.End;
        var grows = end + 1.6 * course.Beat;
        var face = Figure(page, 0, 2.6f, 4.7f);
        clock.Add(face, ClockMood.Alarmed, (grows, ClockMood.Angry));
        clock.AddMouth(face);
        var first = Lip(face).Shown(0, grows);
        moustache.Add(first.Scales(new(1.5f, 1.5f, 1), course.Bar(59.75)).Sized(0.28f));
        AddPulledHair(page.Shown(0, end + course.Beat).Part("Root", new(0, 0.5f, -0.5f)), new(0, -0.9f), 1);
        AddStem(page, end + course.Beat);
        new Moustache(paints.Line, paints.Hair, edge: 0.4f, isLong: true).Add(page.Part("Lip", new(0, 0.4f, -1.2f)).Grows(grows, 0.3f).Sized(0.52f));
        var barber = Figure(page.Part("Barber", new(0, 0, -1.6f)).Comes(grows + course.Beat / 2, new(12, -4, 0), 0.2f), 2.8f, -3.4f, 1.5f);
        thief.AddBare(barber, 14);
        thief.AddLegs(barber);
        thief.AddArm(barber, new(-3, 5), new(-2, 13));
        AddComb(barber.Part("Comb", new(-2, 14, -0.2f), new(0, 0, 14)));
    }

    private void AddComb(SceneObject comb) => comb.DrawAll(0, paints.Ink,
        [Box(-4.4f, 4.4f, -0.9f, 0.9f), .. Enumerable.Range(0, 8).Select(static i => Box(1.2f * i - 4.4f, 1.2f * i - 3.8f, 0, 3.6f))]);

    // Adds the sleeping clock. The mask of the thief keeps the light from its eyes.
    private void AddSleeper(SceneObject figure)
    {
        clock.Add(figure, ClockMood.Squinting);
        var mask = figure.Part("Mask", new(-0.2f, -1.9f, -0.6f), new(0, 0, -12)).Sized(0.95f);
        thief.AddMask(mask, paints.Paper);
        thief.AddLids(mask);
    }

    // Adds what hangs on the wall: a window with the moon, and a portrait of the moustache. Only a wide window of the game shows them.
    private void AddRoom(SceneObject page)
    {
        var window = page.Part("Window", new(-11.6f, 4.6f, -0.1f));
        window.Draw(0, paints.Paper, Box(-2.9f, 2.9f, -3.1f, 3.1f));
        window.Draw(1, paints.Ink, Box(-2.5f, 2.5f, -2.7f, 2.7f));
        window.Draw(2, paints.Paper, Disc(new(0.3f, 0.3f), 1.5f));
        window.Draw(3, paints.Ink, Disc(new(1, 0.7f), 1.3f));
        var portrait = page.Part("Portrait", new(11.6f, 4.6f, -0.1f), new(0, 0, -4));
        portrait.Draw(0, paints.Ink, Box(-3.4f, 3.4f, -2.5f, 2.5f));
        portrait.Draw(1, paints.Paper, Box(-2.9f, 2.9f, -2, 2));
        moustache.Add(portrait.Part("Moustache", new(0, -0.4f, -0.1f)).Sized(0.25f));
    }

    private void AddPillow(SceneObject pillow) =>
        pillow.Draw(0, paints.Paper, Blob(1, (-5, -4), (-4.5f, 0), (-5.2f, 3.6f), (0, 3), (5.2f, 3.6f), (4.5f, 0), (5, -4)));

    // Adds a black blanket, whose upper edge is turned over. The path lies on it.
    private void AddBlanket(SceneObject page, float top)
    {
        var blanket = page.Part("Blanket", new(0, top, -1.8f));
        Vector2[] edge = Soft(new(-30, -0.6f), new(-12, -0.6f), new(-5, -0.5f), new(-2, 0.1f), new(1, 0.2f), new(4, -0.3f), new(8, -0.6f), new(30, -0.6f));
        blanket.Draw(0, paints.Ink, [new(-30, -16), .. edge.Select(static at => at - new Vector2(0, 0.5f)), new(30, -16)]);
        blanket.DrawCurved(1, paints.Sheet, Ink.Shape([.. edge, .. edge.Reverse().Select(static at => at - new Vector2(0, 1.1f))]));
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
