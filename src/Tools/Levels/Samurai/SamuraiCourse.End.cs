using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// On the last note, a sword cut turns the white paper black.
internal sealed partial class SamuraiCourse
{
    private void EndTheSong()
    {
        var end = course.Song.End;
        PaintTheGoal();
        // The blade goes through the sun, above the path.
        Flash(end, Slant, height: 1.7f);
        course.Put(Moods.Quake(end, 0.5f, 0.5f), course.On(end));
        course.Wear(paints.Night, end, 0.1f);
        course.Put(Weather.Petals(course, end, end + 6, paints.Flat, 30), course.On(end).Straight);
        course.Put(ArtistSeal.Build(end, 5, paints.Flat, paints.Page), course.On(end).Straight.Moved(9.6f, 4).Up(0.02f - Depth));
    }

    // A red torii, the gate of a Japanese shrine, stands at the end of the path.
    private void PaintTheGoal()
    {
        const float width = 14, height = 10.8f;
        var comes = course.Song.End - 1.2 * beat;
        var gate = new SceneObject("Home gate");
        gate.Take(Ink.Torii(comes, width, height, paints.Flat));
        var sign = gate.Part("Sign", new(0, 0.8f * height, -0.5f)).Grows(comes + beat, 0.4f);
        sign.Board("-0.9,-1.3 0.9,-1.3 0.94,1.3 -0.94,1.3", default, 1, 1, 0.1f, paints.Strong);
        sign.Board(HalfDisc(1), new(0, 0, -0.1f), 0.5f, 0.5f, 0.1f, paints.Flat);
        sign.Board(HalfDisc(-1), new(0, 0, -0.1f), 0.5f, 0.5f, 0.1f, paints.Flat);
        foreach (var side in new[] { -1, 1 })
            gate.Part("Shoe", new(0.39f * side * width, 0, 0)).Flows(comes, 0.3f, isUpwards: true)
                .Solid("Cube", new(0, 0.07f * height, 0), new(0.1f * width, 0.14f * height, 0.1f * width), paints.Strong);
        course.Put(gate, course.On(course.Song.End).Straight.Moved(0, 7).Up(-Depth));
    }
}
