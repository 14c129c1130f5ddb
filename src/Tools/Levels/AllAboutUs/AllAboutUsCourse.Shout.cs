using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The page on which the frog speaks with the mouths of those whom it has swallowed.
internal sealed partial class AllAboutUsCourse
{
    // The frog shouts with the mouth of the piano, and then, to the other side, with the mouth of the trumpet.
    private void ShoutWithTheirMouths(SceneObject page)
    {
        var change = course.Bar(43);
        var place = new Vector3(-0.4f, -2.6f, 0);
        var piano = page.Shown(0, change).Sized(FatSize, place);
        AddPianoMouth(AddShoutingFrog(piano, course.Bar(41.25), PrintedFrog.PianoMouth, (paints.Blue, paints.Yellow), paints.SolidBlue));
        var trumpet = page.Shown(change).Sized(-FatSize, place with { X = -place.X });
        AddTrumpetMouth(AddShoutingFrog(trumpet, change, PrintedFrog.TrumpetMouth, (paints.Yellow, paints.Blue), paints.SolidYellow));
    }

    // Two sheets slide over each other until the time `meet`. The edge of one is the front of the frog, and the edge of the other one is its back. Returns the
    // part for the mouth.
    private SceneObject AddShoutingFrog(SceneObject place, double meet, Vector3[] front, (Material Front, Material Back) inks, Material sound)
    {
        const float way = 9;
        var frog = place.Part("Shouts", default)
            .Answers(Shouts(41, 4, 1, 2, 3), static shout => (shout.stretch, shout.release) = (new(1.03f, 1.03f, 1), 0.4f));
        foreach (var (side, ink, edge) in new[] { (-1, inks.Front, front), (1, inks.Back, PrintedFrog.ShoutingBack) })
        {
            var sheet = frog.Part("Sheet", new(way * side, 0, 0)).Steps(new(-way * side, 0, 0), meet);
            sheet.Draw(0, ink, Ink.Shape([new(70 * side, 30, 0), .. edge, new(70 * side, -30, 0)]));
            foreach (var foot in PrintedFrog.Fat.Skip(1)) sheet.Draw(0, ink, foot);
        }

        var face = frog.Shown(meet);
        face.Draw(1, paints.SolidYellow, PrintedFrog.FatLines[1]);
        face.Part("Eye", new(-0.5f, 11.8f, 0), new(0, 0, -20)).Sized(1.25f).AddSleepyEye(paints);
        // Only wide windows show the sound.
        for (var i = 0; i < 4; i++)
            face.Part("Sound", new(5, 8.6f, 0)).Grows(meet + i * course.Beat / 2, 0.2f)
                .Draw(1, sound, Ink.Stroke(Spiral(new(-38, 38), new(5.2f + 2.7f * i), new(1.3f))));
        return face;
    }

    // Adds the keys of the piano to the lower jaw of the frog.
    private void AddPianoMouth(SceneObject face)
    {
        const int keys = 7;
        for (var i = 0; i < keys; i++)
        {
            var key = face.Part("Key", new(-0.6f + 0.96f * i, 6.75f - 0.09f * i, -0.1f), new(0, 0, -5.5f));
            key.Draw(1, paints.White, Box(-0.43f, 0.43f, -1.7f, 0.3f));
            if (i is not (2 or keys - 1)) key.Draw(2, paints.Black, Box(0.22f, 0.74f, -0.8f, 0.3f));
        }
    }

    // Adds the bell and the valves of the trumpet to the snout of the frog.
    private void AddTrumpetMouth(SceneObject face)
    {
        face.Draw(1, paints.Green, Ink.Shape(Curve(new(2.6f, 10, 0), new(4, 10.7f, 0), new(4.8f, 12, 0), new(5.2f, 12.2f, 0), new(5.2f, 5, 0),
            new(4.8f, 5.2f, 0), new(4, 6.5f, 0), new(2.6f, 7.2f, 0))));
        face.Draw(2, paints.SolidYellow, Oval(5.3f, 8.6f, 2.6f, 9));
        face.Draw(3, paints.Black, Oval(5.4f, 8.6f, 1.6f, 7.6f));
        foreach (var x in new[] { 1.5f, 2.4f, 3.3f })
        {
            face.Draw(2, paints.SolidYellow, Box(x - 0.3f, x + 0.3f, 7.4f, 10.3f));
            face.Draw(2, paints.SolidYellow, Box(x - 0.1f, x + 0.1f, 10.2f, 11.2f));
            face.Draw(3, paints.Black, Oval(x, 11.3f, 0.74f, 0.42f));
        }
    }
}
