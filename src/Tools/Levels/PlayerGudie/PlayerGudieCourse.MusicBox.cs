using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The music box at the end of the path. The path takes the place of the missing tooth in its comb.
internal sealed partial class PlayerGudieCourse
{
    // The distance from the finish to the front of the box (`BoxAhead`), and the height of its top above the paper, in world units.
    private const float BoxAhead = 6, BoxTop = 5;

    // The pitches of the teeth on both sides of the missing one, which is g5.
    private static readonly int[] LowTeeth = [78, 76, 60, 59, 55, 54], HighTeeth = [81, 83, 84, 86, 88, 89];

    private void BuildMusicBox(double end)
    {
        const float width = 27, depth = 11, slot = 3.4f, lid = 17;
        var (drawn, real) = (course.Bar(28), course.Bar(30));
        var box = new SceneObject("Music box");
        foreach (var side in new[] { -1, 1 })
        {
            var wall = (width - slot) / 2;
            box.Solid("Cube", new(side * (slot + wall) / 2, BoxTop / 2, depth / 2), new(wall, BoxTop, depth), paints.Roof);
            box.Solid("Cube", new(side * (slot + wall) / 2, BoxTop - 0.4f, -0.1f), new(wall, 0.5f, 0.3f), paints.Sun);
        }

        box.Solid("Cube", new(0, BoxTop - 0.7f, depth / 2), new(slot, 1.4f, depth), paints.Roof);
        box.Solid("Cylinder 32", new(0, BoxTop + 0.4f, depth / 2), new(9, 0.8f, 9), paints.Sun);
        // The open lid has a mirror inside.
        var open = box.Part("Lid", new(0, BoxTop, depth), new(8, 0, 0));
        open.Board(Arch(width / 2, lid), default, 1, 1, 1, paints.Roof);
        open.Board(Arch(width / 2 - 1.4f, lid - 1.4f), new(0, 0, -0.6f), 1, 1, 0.3f, paints.Sun);
        open.Board(Arch(width / 2 - 2, lid - 2), new(0, 0, -0.8f), 1, 1, 0.3f, paints.Sand);

        var place = new Vector3(0, -PathHeight, BoxAhead);
        foreach (var x in new[] { -12, -8, 8, 12 })
            foreach (var z in new[] { 0, 7 }) course.TryTake(course.On(end).Place + place + new Vector3(x, 0, z), 3.6f, 0);
        var spot = course.On(end).Straight.Moved(place.X, place.Z).Up(place.Y);
        course.Put(Sketch(box, drawn, real, 22, 14, paints.Roof), spot);
        course.Put(BuildComb(), spot);
        course.Put(SendNotes(end), spot);
        course.Put(LetPenguinDance(), spot.Up(BoxTop + 0.8f).Moved(0, depth / 2));

        static string Arch(float half, float top)
        {
            const int corners = 16;
            const float bend = 0.4f;
            return Ink.Shape([new(-half, 0), .. Enumerable.Range(0, corners + 1).Select(i =>
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * i / corners);
                return new Vector2(-half * cos, top * (1 - bend + bend * sin));
            }), new(half, 0)]);
        }
    }

    // Each tooth moves when the box plays its note.
    private SceneObject BuildComb()
    {
        const float apart = 2, length = 5.6f;
        var comb = new SceneObject("Comb");
        var played = course.Song.Played("box").Concat(course.Song.Played("comb")).Where(note => note.Time > course.Bar(31) - 0.1).ToList();
        foreach (var (side, pitches) in new[] { (-1, LowTeeth), (1, HighTeeth) })
            foreach (var (i, pitch) in pitches.Index())
            {
                var tooth = comb.Part("Tooth", new(side * (2.2f + apart * i), PathHeight, 0));
                tooth.Answers(played.Where(note => note.Pitch == pitch), static tooth => (tooth.turn, tooth.release, tooth.swings) = (new(14, 0, 0), 0.9f, 4));
                tooth.Solid("Cube", new(0, -0.15f, -length / 2), new(apart - 0.5f, 0.5f, length), paints.White);
            }

        return comb;
    }

    // Notes rise from the comb after the last note of the song.
    private SceneObject SendNotes(double end)
    {
        const int count = 9;
        var notes = new SceneObject("Notes");
        for (var i = 0; i < count; i++)
        {
            var rises = end + 0.12 * (i * 4 % count);
            var note = notes.Part("Rises", new(2.9f * (i - (count - 1) / 2f), PathHeight + 1, -2)).Grows(rises, 0.4f)
                .Part("Leaves", default).Leaves(rises, new(2 * Any(i, 3) - 1, 24, 0), 4.5f, Ease.InOutSine)
                .Part("Sways", default).Sways(end, beat / 2, 12, new(0, 0, 16));
            note.Take(Motifs.Note(i % 2 == 0 ? paints.Sun : paints.White, paints.Accent));
        }

        return notes;
    }

    // The penguin appears on the box with its key, and dances until the last note.
    private SceneObject LetPenguinDance()
    {
        const int turns = 6;
        var penguin = new WindUpPenguin(paints, Tune(course.Bar(31), course.Song.End + 1), 1.7f, 0);
        penguin.Keyhole.Take(WindUpPenguin.Key(paints.Sun));
        var stage = new SceneObject("Dancer");
        // The box is far away before this time, and distant objects are flat.
        stage.Part("Appears", default).Grows(course.Bar(31) + 2 * beat, 0.6f, Ease.OutBack)
            .Part("Dances", default, new(0, 58, 0)).Ticks(course.Bar(31), beat, turns, new(0, 120, 0), Ease.InOutSine).Take(penguin.Whole);
        return stage;
    }
}
