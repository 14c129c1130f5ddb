using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The singers on the record, and the rays of sound around it.
internal sealed partial class AllAboutUsCourse
{
    // Adds flat copies of the singers, which dance on the record.
    private void Dance(SceneObject record, double from)
    {
        const int dancers = 6;
        for (var i = 0; i < dancers; i++)
            AddDancer(record.Part("Dancer", default, new(0, 360f * i / dancers, 0)).Part("Comes", new(0, 0.62f, LabelRadius + 8)).Grows(from + i * course.Beat / 2, 0.4f),
                from, isPiano: i % 2 == 0);
    }

    // Adds the parts of a singer that dances from the time `from` on. The singers lean their heads to different sides.
    private void AddDancer(SceneObject singer, double from, bool isPiano)
    {
        const int moves = 28;
        var (paint, edge) = isPiano ? (paints.Piano, paints.PianoEdge) : (paints.Horn, paints.HornEdge);
        var still = singer.Part("Body", default);
        still.Add<StaticObjectsContainer>();
        still.Sheet("-2.3,-2.6 2.3,-2.6 2.7,2.4 -2.7,2.4", default, 1, 0.04f, edge);
        var head = singer.Part("Head", new(0, 0, 2.8f)).Sways(from, course.Beat, moves, new(0, isPiano ? 9 : -9, 0));
        if (isPiano) AddPianoFace(head);
        else AddHornFace(head);
        foreach (var side in new[] { -1, 1 })
        {
            head.Sheet(Arc(1), new(1.5f * side, 0, 4.4f), 1, 0.32f, paints.Parts.Heart);
            head.Sheet(Arc(0.5f), new(1.5f * side + (isPiano ? 0.3f : -0.3f), 0, 4.3f), 1, 0.4f, paints.Throat);
            var arm = singer.Part("Arm", new(2.6f * side, 0, 1.8f), new(0, 74 * side, 0)).Sways(from + (side < 0 ? course.Beat : 0), course.Beat, moves, new(0, 44, 0));
            arm.Sheet("-0.5,0 0.5,0 0.5,4.2 -0.5,4.2", default, 1, 0.06f, edge);
            arm.Sheet(Arc(1.1f), new(0, 0, 4.6f), 1, 0.14f, paint);
            var leg = singer.Part("Leg", new(1.2f * side, 0, -2.4f), new(0, 180, 0)).Sways(from, course.Beat, moves, new(0, 14 * side, 0));
            leg.Sheet("-0.7,0 0.7,0 0.7,3.4 -0.7,3.4", default, 1, 0.06f, edge);
        }
    }

    private void AddPianoFace(SceneObject head)
    {
        head.Sheet("-3.9,0 3.9,0 3.9,6 -3.9,6", default, 1, 0.14f, paints.Piano);
        head.Sheet("-3.9,6 3.9,6 3.9,6.6 1,7.4 -1.6,8.4 -3.9,8", default, 1, 0.14f, paints.PianoEdge);
        head.Sheet("-3.2,0.5 3.2,0.5 3.2,2.5 -3.2,2.5", default, 1, 0.24f, paints.Parts.Heart);
        foreach (var x in new[] { -2f, -1, 1, 2 }) head.Sheet("-0.3,1.3 0.3,1.3 0.3,2.5 -0.3,2.5", new(x, 0, 0), 1, 0.34f, paints.Throat);
    }

    private void AddHornFace(SceneObject head)
    {
        foreach (var x in new[] { -1.8f, 0, 1.8f }) head.Sheet("-0.6,5.6 0.6,5.6 0.6,8 -0.6,8", new(x, 0, 0), 1, 0.08f, paints.HornEdge);
        head.Sheet(Arc(4), new(0, 0, 3.2f), 1, 0.14f, paints.Horn);
        head.Sheet(Arc(1.9f), new(0, 0, 1.6f), 1, 0.24f, paints.HornEdge);
        head.Sheet(Arc(1.4f), new(0, 0, 1.6f), 1, 0.34f, paints.Throat);
    }

    private static string Arc(float radius)
    {
        const int steps = 20;
        return Ink.Shape(Enumerable.Range(0, steps).Select(static step => step * MathF.Tau / steps)
            .Select(angle => radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle))));
    }

    // Adds rows of lights on both sides of the record, which grow outwards with the notes.
    private void AddMargins(SceneObject player, Vector3 middle, double from, double to)
    {
        const int rows = 13;
        const float apart = 6.4f, inner = 53;
        var notes = HeardFromAll(from, to);
        for (var row = 0; row < rows; row++)
            foreach (var side in new[] { -1, 1 })
                player.Part("Margin", middle + new Vector3(side * inner, 0, (row - rows / 2) * apart))
                    .Answers(notes.Where(note => note.Pitch % 5 == Math.Abs(row - rows / 2) % 5), static light => (light.stretch, light.attack, light.release) = (new(3.6f, 1, 1), 0.06f, 0.8f))
                    .Solid("Cube", new(side * 2, 0.1f, 0), new(4, 0.1f, 3.4f), paints.Embers[Math.Abs(row - rows / 2) % 3]);
    }

    private PlayedNote[] HeardFromAll(double from, double to) =>
        [.. new[] { "bass", "clavinet", "brass", "piano" }.SelectMany(voice => Heard(voice, from, to))];

    // Adds rays around the record that grow with the notes.
    private void SurroundWithSound(SceneObject player, Vector3 middle, double from, double to)
    {
        const int count = 72;
        const float rest = 1.6f, reach = 5;
        var notes = HeardFromAll(from, to);
        var (lowest, highest) = (notes.Min(static note => note.Pitch), notes.Max(static note => note.Pitch));
        var rays = player.Part("Rays", middle);
        for (var i = 0; i < count; i++)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(new(0, 360f * i / count, 0)));
            if (!course.TryTake(middle + (RecordRadius + 8) * way, 2, 0, (from + to) / 2)) continue;
            var pitch = lowest + (highest - lowest) * (1 + way.Z) / 2;
            rays.Part("Ray", way * (RecordRadius + 4.4f), new(0, 360f * i / count, 0))
                .Answers(notes.Select(note => note with { Strength = 1 - MathF.Abs(note.Pitch - pitch) / reach }).Where(static note => note.Strength > 0.1f),
                    static ray => (ray.stretch, ray.attack, ray.release) = (new(1, 1, 5), 0.06f, 0.7f))
                .Solid("Cube", new(0, 0.1f, rest / 2), new(1.7f, 0.1f, rest), i % 2 == 0 ? paints.Embers[2] : paints.Rose);
        }
    }
}
