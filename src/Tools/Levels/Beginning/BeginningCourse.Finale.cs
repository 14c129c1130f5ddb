/*
 * Builds the end of the course around one spot, 8 units beyond the point where the song ends.
 * AddFinale hands this spot to the methods for the hill and the gate, so petals, hill, light and
 * arch stand in one line, while the tongue is measured from the path itself. Petals, tongue and
 * flowers are timed from Blooms. AddHill calls Bloom for nearer hills around this phrase.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Phrase 10: the land blooms, and the path leads into the red hill, which becomes the greatest flower.
internal sealed partial class BeginningCourse
{
    private const float GateRadius = 5.4f;

    private void AddFinale()
    {
        Sky.Return(course.Phrase(10) - 0.6).SetParent(course.Root);
        Rejoice(course.Song.End, 60);
        var gate = course.On(course.Song.End).Moved(0, 8).Straight;
        RaiseTheLastHill(gate);
        OpenTheGate(gate);
        RollOutTheTongue();
    }

    private void RaiseTheLastHill(Spot gate)
    {
        const float width = 34;
        var hill = new SceneObject("Last hill");
        hill.Add<Landmark>();
        // The hill comes up from 32 units below at the moment when the arch opens in OpenTheGate,
        // so a change to one time needs the same change to the other.
        hill.Part("Comes", default).Comes(course.Phrase(10) + 1.5 * beat, new(0, -32, 0), 0.6f)
            .Take(RedHill.Build(width, RedHill.Eyes with { Smiles = course.Song.End + 0.5 }, face: 0.68f));
        course.Put(hill, gate.Moved(0, 0.33f * width).Up(-Depth - 1));

        var petals = new SceneObject("Petals");
        AddPetals(petals, 0, 9, colors.Flame);
        AddPetals(petals, 1, 13, colors.Shade);
        course.Put(petals, gate.Moved(0, 0.36f * width));
    }

    // Adds a ring of petals that open behind the hill, beginning at the top.
    private void AddPetals(SceneObject piece, int ring, float length, Material paper)
    {
        const int count = 13;
        const string petal = "-0.2,0 -0.5,0.45 -0.34,0.82 0,1 0.34,0.82 0.5,0.45 0.2,0";
        // The 12 steps span 220 degrees: in ring 0, petal 0 stands at -110, petal 6 at 0 and petal
        // 12 at 110. Ring 1 is turned by half a step, about 9 degrees. Petal 6 opens first, the
        // outermost ones 0.36 seconds later.
        for (var i = 0; i < count; i++)
            piece.Part("Turn", new(0, 4, ring), new(0, 0, 220f * (i + ring / 2f) / (count - 1) - 110)).Part("Petal", new(0, 6, 0.1f * (i % 2)))
                .Grows(Blooms + 0.06 * Math.Abs(i - count / 2), 0.5f).Board(petal, default, 0.56f * length, length, 0.1f, paper);
    }

    // The path leads through an arch into a light as wide as the arch.
    private void OpenTheGate(Spot gate)
    {
        const float breadth = 1.8f;
        const int corners = 25;
        var opens = course.Phrase(10) + 1.5 * beat;
        course.Put(PaperFolds.Arch(opens, GateRadius, breadth, Depth + 1.5f, null, colors.Accent, colors.Paper), gate);
        // The 25 corners, 7.5 degrees apart from 0 to 180, make a half disc.
        var half = Enumerable.Range(0, corners).Select(static i => i * MathF.PI / (corners - 1)).Select(static angle => new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
        var light = new SceneObject("Light");
        const float radius = GateRadius - 0.4f * breadth;
        light.Part("Grows", new(0, -0.8f, 0)).Grows(opens).Board(Ink.Shape([.. half]), default, radius, radius, 0.1f, colors.Star);
        course.Put(light, gate.Moved(0, 0.6f));
    }

    // The hill rolls out its tongue on the path.
    private void RollOutTheTongue()
    {
        const int sheets = 8;
        const float above = 0.045f;
        var end = course.Song.End;
        // The sheets share 80% of the distance between the last tap and the end, so the tongue
        // stops short of the last corner. This needs at least one tap.
        var way = Vector3.Distance(course.Way.At(course.Song.Taps[^1]), course.Way.At(end));
        var mouth = course.On(end - 0.01);
        course.Root.Part("Tongue", mouth.Place + new Vector3(0, above, 0), new(0, mouth.Yaw + 180, 0))
            .Take(PaperFolds.Carpet(Blooms - beat, sheets, 1.9f, 0.8f * way / sheets, 0.12f, colors.Path, colors.Tongue));
    }

    // The hill opens like a flower.
    private void Bloom(SceneObject hill, int number, float width)
    {
        // The hill must have a child named "Fold", otherwise this throws.
        hill.Child("Fold")!.Shrinks(Blooms + 0.1, new(0.2f, 0.3f, 0.2f), 0.4f);
        PaperFolds.Lotus(hill.Part("Flower", new(0, 0.1f * width, 0), new(0, 50 * number, 0)), Blooms + 0.3 * Any(number, 90), 0.66f * width,
            number % 2 == 0 ? colors.Red : colors.Coral, colors.Accent, colors.Flame);
    }
}
