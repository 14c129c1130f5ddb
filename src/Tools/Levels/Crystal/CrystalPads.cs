using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A giant cat's paw that lies in the cave with its pads up. The path crosses it.</summary>
internal static class CrystalPads
{
    // The voices of the round, from the lowest to the highest, and the places of the toes that they press.
    private static readonly (string Voice, float X, float Ahead)[] Toes =
        [("boulders", -0.7f, 0.28f), ("kalimba", -0.26f, 0.6f), ("vibraphone", 0.26f, 0.6f), ("glass", 0.7f, 0.28f)];

    /// <summary>Lays the paw where the line runs from `from` to `to`. The paw comes up through the floor at `rises`.</summary>
    /// <param name="width">Half the width of the paw in world units.</param>
    public static void Lay(CourseBuilder course, CrystalPaints paints, double from, double to, double rises, float width)
    {
        var length = CourseWay.Ahead(to - from) / 2;
        var middle = course.On((from + to) / 2).Straight.Up(-course.Depth);
        middle = middle with { Place = middle.Place with { X = course.Way.MeanX(course.Beats(from, to)) } };
        var piece = new SceneObject("Pads");
        var paw = piece.Part("Rise", default).Comes(rises, new(0, -4, 0), 0.9f, Ease.OutCubic).Part("Sinks", default).Leaves(to + 0.4, new(0, -4, 0), 0.5f)
            .Part("Paw", default);
        paw.Transform.LocalScale = new(width, 1, length);
        AddRound(paw, new(0, -0.1f, -0.9f), new(1.3f, 0.5f, 1.4f), paints.Agate[1]);
        AddFur(paw, new(0, 0, -0.2f), new(1.9f, 0.8f, 1.36f), paints);
        // The large pad has three lobes.
        foreach (var (x, ahead, wide, deep) in new[] { (-0.36f, -0.42f, 0.62f, 0.46f), (0.36f, -0.42f, 0.62f, 0.46f), (0, -0.2f, 0.98f, 0.62f) })
        {
            AddRound(paw, new(x, 0.1f, ahead), new(wide, 1.1f, deep), paints.Pad);
            // Keeps crystals and stones off the pad.
            course.KeepFree(middle.Moved(x * width, ahead * length).Place, 0.5f * wide * width, (from + to) / 2);
        }

        foreach (var (i, (voice, x, ahead)) in Toes.Index())
        {
            PlayedNote[] notes = [.. course.Song.Played(voice).Where(note => note.Time > from - 1 && note.Time < to + 1)];
            var toe = paw.Part("Toe", new(x, 0, ahead), new(0, 12 * x, 0));
            // The claws come out when the line leaves the paw.
            toe.Part("Claw", new(0, 0.3f, 0.3f)).Comes(to - 2 + i * course.Beat / 2, new(0, 0, -0.26f), 0.25f)
                .Solid("Cone 12", default, new(0.09f, 0.24f, 0.5f), paints.Bib, new(90, 0, 0));
            var soft = toe.Part("Soft", default).Answers(notes, static soft => (soft.stretch, soft.release) = (new(1.12f, 0.8f, 1.12f), 0.6f));
            AddFur(soft, default, new(0.52f, 0.9f, 0.6f), paints);
            course.KeepFree(middle.Moved(x * width, ahead * length).Place, 0.26f * width, (from + to) / 2);
            AddRound(soft, new(0, 0.14f, 0.02f), new(0.34f, 1.1f, 0.4f), paints.Pad).Answers(notes, pad => (pad.glow, pad.release) = (paints.Touch, 0.7f));
        }

        course.Put(piece, middle);
    }

    // Adds a round part with a bright rim around it.
    private static void AddFur(SceneObject part, Vector3 place, Vector3 width, CrystalPaints paints)
    {
        const float height = 0.08f;
        AddRound(part, place, width, paints.Sleeve);
        part.Solid("Cylinder 40", place with { Y = height / 2 }, new(width.X + 0.06f, height, width.Z + 0.045f), paints.Fur);
    }

    private static SceneObject AddRound(SceneObject part, Vector3 place, Vector3 width, Material paint) => part.Solid("Sphere 40", place, width, paint);
}
