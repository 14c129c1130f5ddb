using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// A leaf that throws the line up, and a mushroom that carries the path over its cap.
internal sealed partial class SpringCourse
{
    // The duration of the flight in seconds.
    private const float LeafFlight = 1.2f;

    // How high the path lies on the cap of the mushroom, in world units.
    private const float CapHeight = 6.5f;

    private double LeafThrows => course.Bar(8.25) + 0.8 * beat;

    private double CapBegins => course.Bar(33.25) + 0.15;
    private double CapEnds => course.Bar(35) - 0.2;

    private void ThrowFromLeaf()
    {
        const float size = 9;
        // The leaf grows out of the ground ahead of the line and points back to the path, whose gap its tip covers.
        var leaf = new SceneObject("Springboard");
        leaf.Part("Tips up", new(0, 0, size - 0.6f)).Answers([new(LeafThrows, 60, 1)], static spring =>
        {
            spring.turn = new(34, 0, 0);
            spring.attack = 0.09f;
            spring.release = 1.1f;
            spring.swings = 2;
        }).Part("Points back", default, new(0, 180, 0)).Take(FlatLeaf(LeafThrows - 2, size, colors.Leaf, colors.LitLeaf, colors.Rim));
        course.Put(leaf, course.On(LeafThrows).Up(-0.3f));
    }

    // The path leads over the cap of a huge mushroom. Its planks come up one after another.
    private void ClimbMushroom()
    {
        const float size = 12, capTop = 0.37f;
        var planks = course.LayPlanks(CapBegins, CapEnds, colors.Path, motion: static (plank, comes, _) => plank.Rises(comes, new(0, -1.2f, 0), 0.5f), lead: 2.2);
        var top = (CapBegins + CapEnds) / 2;
        var thickness = planks[0].Transform.LocalScale.Y;
        var spot = course.On(top).Straight.Up(-course.Depth);
        course.KeepFree(spot.Place, 0.6f * size, top);
        var mushroom = new SceneObject("Mushroom below the path");
        mushroom.Part("Grows", default).Grows(CapBegins - 4, 3 * beat)
            .Take(Toadstool.Small(CapBegins - 3, beat, 0, size, course.Depth + CapHeight - thickness - capTop * size, colors.Pale, colors.Petal, colors.Pale));
        course.Put(mushroom, spot);
    }
}
