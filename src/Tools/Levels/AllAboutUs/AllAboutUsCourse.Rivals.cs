/*
 * Builds two singing instruments as scene objects whose parts react to the notes of their own
 * instrument. AddSingers picks the notes, nests parts for place, turn and lean, and passes the
 * notes to Piano or Horn, whose finished piece it takes into the innermost part. Both builders
 * share AddFeet and AddEyes, and drive the mouth with the same notes that make the singer lean.
 * AddCabinet works on a singer that is already complete, because it lifts the existing parts onto
 * a box.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The two singers who quarrel about the last note of the line: a piano on the left and a horn on the right.
internal sealed partial class AllAboutUsCourse
{
    // Adds both singers, who turn towards each other by `turn` degrees. Their mouths open when their instruments play between `from` and `to`.
    private SceneObject[] AddSingers(SceneObject parent, double from, double to, float apart, float size, bool isGlad = false, float turn = 16)
    {
        var singers = new SceneObject[2];
        foreach (var (i, (name, build)) in new[] { ("piano", (Func<PlayedNote[], bool, SceneObject>)Piano), ("brass", Horn) }.Index())
        {
            // The piano has index 0 and gets side -1, the horn has index 1 and gets side 1. Place,
            // turn and lean are mirrored by this factor.
            var side = 2 * i - 1;
            // The window opens 0.1 seconds early, so a note slightly before `from` still counts,
            // while a note exactly at `to` does not.
            PlayedNote[] notes = [.. course.Song.Played(name).Where(note => note.Time > from - 0.1 && note.Time < to)];
            singers[i] = parent.Part("Singer", new(apart / 2 * side, 0, 0));
            var turned = singers[i].Part("Turned", default, new(0, turn * side, 0)).Part("Leans", default)
                .Answers(notes, leans => (leans.turn, leans.attack, leans.release) = (new(0, 0, 7 * side), 0.08f, 0.6f));
            // The size is set on the inner part, so that `apart` stays unscaled and parts added to
            // the returned outer one keep their own size.
            turned.Transform.LocalScale = new(size);
            turned.Take(build(notes, isGlad));
        }

        return singers;
    }

    // Builds the piano. Its keys are its lower teeth.
    private SceneObject Piano(PlayedNote[] notes, bool isGlad)
    {
        const int keys = 7;
        const float apart = 1.36f;
        var piece = new SceneObject("Piano");
        var jaw = piece.Part("Jaw", default);
        jaw.Add<StaticObjectsContainer>();
        AddFeet(jaw);
        jaw.Solid("Cube", new(0, 2.9f, 0), new(10, 3.6f, 5), paints.Piano);
        jaw.Solid("Cube", new(0, 5.2f, 0.6f), new(8.8f, 4, 3), paints.Throat);
        jaw.Solid("Sphere 16", new(0, 4.8f, -0.9f), new(6, 1.4f, 2.6f), paints.Parts.Alarm);
        for (var i = 0; i < keys; i++)
        {
            // The integer division makes key 3 the middle one, so the keys lie between -4.08 and
            // 4.08.
            var x = (i - keys / 2) * apart;
            jaw.Solid("Cube", new(x, 3.5f, -2.6f), new(0.92f * apart, 2.8f, 0.5f), paints.Parts.Heart);
            // A dark key sits half a step to the right of its white key. Leaving out 2 and 6 gives
            // a group of two and a group of three, as in an octave from C to B.
            if (i is not (2 or 6)) jaw.Solid("Cube", new(x + apart / 2, 4.1f, -2.9f), new(0.56f * apart, 1.7f, 0.5f), paints.Throat);
        }

        // The upper half turns around its back edge.
        var head = piece.Part("Head", new(0, 4.9f, 2.4f)).Answers(notes, static head =>
            (head.move, head.turn, head.attack, head.release) = (new(0, 0.9f, 0), new(24, 0, 0), 0.07f, 0.42f));
        head.Add<StaticObjectsContainer>();
        head.Solid("Cube", new(0, 2.9f, -2.4f), new(10, 5, 5), paints.Piano);
        head.Solid("Cube", new(0, 0.3f, -2.45f), new(10.3f, 0.6f, 5.4f), paints.PianoEdge);
        AddEyes(head, new(0, 3, -4.95f), 1, isGlad);
        // The open lid.
        head.Part("Lid", new(0, 5.3f, -1), new(12, 0, 5))
            .Board("-5,0 5,0 5,1.4 3.4,1.9 1.6,3.4 -1.6,4.4 -4.4,4.2 -5,3.4", default, 1, 1, 0.5f, paints.PianoEdge);
        return piece;
    }

    // Builds the horn. Its bell is its mouth.
    private SceneObject Horn(PlayedNote[] notes, bool isGlad)
    {
        const int steps = 5;
        var piece = new SceneObject("Horn");
        var body = piece.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        AddFeet(body);
        Round(body, new(0, 6.8f, 0.8f), 12, 1.6f, paints.HornEdge);
        Round(body, new(0, 6.8f, 0.4f), 10.6f, 3, paints.Horn);
        AddEyes(body, new(0, 9.2f, -1.2f), -1, isGlad);
        var bell = piece.Part("Bell", new(0, 4.5f, -1)).Answers(notes, static bell =>
            (bell.stretch, bell.attack, bell.release) = (new(1.4f, 1.4f, 2), 0.07f, 0.42f));
        bell.Add<StaticObjectsContainer>();
        // The widths grow with the square of the step: 2.6, 2.8, 3.4, 4.4 and 5.8. Each disc is
        // 0.56 deep at a spacing of 0.5, so no gaps open between them.
        for (var i = 0; i < steps; i++) Round(bell, new(0, 0, -0.5f * i), 2.6f + 0.2f * i * i, 0.56f, i == steps - 1 ? paints.HornEdge : paints.Horn);
        Round(bell, new(0, 0, -0.5f * steps + 0.15f), 4.7f, 0.1f, paints.Throat);
        foreach (var i in new[] { 0, 1, 2 })
        {
            var place = new Vector3(2.2f * (i - 1), i == 1 ? 12.6f : 12.1f, 0.6f);
            body.Solid("Cylinder 12", place, new(1.5f, 2.2f, 1.5f), paints.HornEdge);
            // In the filter, `note` is the position in the sequence and not the note itself. The
            // valves take turns whatever the pitch: notes 0, 3 and 6 press the first one, 1, 4 and
            // 7 the second.
            piece.Part("Valve", place + new Vector3(0, 1.7f, 0)).Answers(notes.Where((_, note) => note % 3 == i),
                static valve => (valve.move, valve.attack, valve.release) = (new(0, -0.9f, 0), 0.05f, 0.3f))
                .Solid("Cylinder 12", default, new(1.9f, 0.6f, 1.9f), paints.Parts.Heart);
        }

        return piece;
    }

    private void AddFeet(SceneObject body)
    {
        foreach (var side in new[] { -1, 1 }) body.Solid("Sphere 12", new(2.8f * side, 0.7f, -0.8f), new(3, 1.8f, 4), paints.Throat);
    }

    // Adds eyes that look to the side `aside`.
    private void AddEyes(SceneObject head, Vector3 place, int aside, bool isGlad)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var eye = place + new Vector3(2.1f * side, 0, 0);
            head.Solid("Cylinder 24", eye, new(3, 0.3f, 3.2f), paints.Parts.Heart, new(90, 0, 0));
            // The shift does not depend on `side`, so both pupils move the same way. The piano
            // passes 1 and the horn -1, which makes them look towards each other.
            head.Solid("Cylinder 16", eye + new Vector3(0.6f * aside, -0.2f, -0.2f), new(1.4f, 0.3f, 1.7f), paints.Throat, new(90, 0, 0));
            // Without gladness, the brow covers the upper rim of the eye, 1.6 above its middle,
            // and slants in mirrored directions. A glad brow floats level above the eye.
            head.Solid("Cube", eye + new Vector3(0, isGlad ? 2.4f : 1.4f, -0.3f), new(3.4f, 0.7f, 0.6f), paints.Throat, new(0, 0, isGlad ? 0 : 20 * side));
        }
    }

    private static void Round(SceneObject part, Vector3 place, float width, float depth, Material paint) =>
        part.Solid("Cylinder 32", place, new(width, depth, width), paint, new(90, 0, 0));

    // Adds an amplifier below a singer. The light on its front becomes wider when the singer sings.
    private void AddCabinet(SceneObject singer, string voice, double to, Material light)
    {
        const float height = 5, width = 12.4f;
        // This has to happen before the cabinet and its level are added, or they would be lifted
        // as well. A second call for the same singer would lift everything again.
        foreach (var part in singer.Children.ToArray()) part.Transform.LocalPosition += new Vector3(0, height, 0);
        var box = singer.Part("Cabinet", default);
        box.Add<StaticObjectsContainer>();
        // The case continues below the ground, because the singer rises together with it.
        box.Solid("Cube", new(0, 0, 0), new(width, 2 * height, 8), paints.Parts.Case);
        box.Solid("Cube", new(0, height / 2 - 0.3f, -4), new(width - 1.4f, height - 2, 0.2f), paints.Parts.Ink);
        box.Solid("Cube", new(0, height - 0.29f, -4.05f), new(width + 0.2f, 0.7f, 0.4f), light);
        // Only `to` limits these notes, so the light also answers notes from before the singer's
        // own window. Stretched by 5.4, its width of 1.8 becomes 9.72, which still fits on the
        // front panel of 11.
        var level = singer.Part("Level", new(0, height / 2 - 0.3f, -4.2f)).Answers(course.Song.Played(voice).Where(note => note.Time < to),
            static level => (level.stretch, level.attack, level.release) = (new(5.4f, 1, 1), 0.06f, 0.5f));
        level.Solid("Cube", default, new(1.8f, 1.3f, 0.2f), light);
    }
}
