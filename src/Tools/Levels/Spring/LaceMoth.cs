using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A slim moth whose wings are the loops of a bow. It has lost its hair, so that it sees.</summary>
internal sealed class LaceMoth(Lace lace, Mop hero)
{
    /// <summary>Adds the moth from the front, 14 units wide. The wings beat at the notes. It covers twenty layers.</summary>
    public void Add(SceneObject part, int layer, double[] notes, bool isAwake = true)
    {
        foreach (var side in Pages.Sides)
        {
            var wings = part.Part("Wings", default).Answers(PlayedNote.At(notes), static beat => (beat.stretch, beat.release) = (new(0.8f, 1.06f, 1), 0.3f));
            lace.AddLoop(wings.Sized(0.76f, new(0, -1.2f, 0), -50 * side), layer, side);
            lace.AddLoop(wings.Sized(1, default, 34 * side), layer + 5, side);
        }

        hero.AddCords(part, layer + 10, [Cord.Hanging(new(0, 1), new(0, -6.4f), 1.9f)]);
        AddHead(part.Sized(0.6f, new(0, 1.8f, 0)), layer + 12, isAwake);
    }

    /// <summary>Adds the moth as a bow, 16 units wide. It covers twenty layers.</summary>
    public void AddBow(SceneObject part, int layer, bool isAwake = true)
    {
        foreach (var side in Pages.Sides) lace.AddLoop(part.Sized(1, default, 8 * side), layer, side);
        AddHead(part.Sized(0.7f), layer + 10, isAwake);
    }

    /// <summary>Adds the bare head. It covers seven layers.</summary>
    public void AddHead(SceneObject part, int layer, bool isAwake)
    {
        hero.AddCords(part, layer, new[] { 0, -1, 1 }.Select(static side => new Cord(new(0, 2.6f), new(0.5f * side, 4.4f),
            new(2.2f * side, 5 - 0.6f * side * side), 0.8f)));
        hero.AddFace(part, layer + 2, isAwake);
    }
}
