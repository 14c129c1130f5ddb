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

    // How high the blossoms carry the path, in world units.
    private const float BlossomHeight = 5.5f;

    private double LeafThrows => course.Bar(8.25) + 0.8 * beat;

    private double CapBegins => course.Bar(33.25) + 0.15;
    private double CapEnds => course.Bar(35) - 0.2;

    private double BlossomsBegin => course.Bar(50.5) + 0.15;
    private double BlossomsEnd => course.Bar(53) - 0.2;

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
        const float size = 11, capTop = 0.4f;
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

    // Flowers shoot up with the beat and carry the path towards the sun.
    private void ClimbBlossoms()
    {
        course.LayPlanks(BlossomsBegin, BlossomsEnd, colors.Path, motion: static (plank, comes, _) => plank.Rises(comes, new(0, -1.6f, 0), 0.5f), lead: 2.2);
        foreach (var (i, time) in course.Beats(BlossomsBegin + beat, BlossomsEnd - 0.5 * beat).Index())
        {
            // Where the path is steep, a wide flower would stick out above it.
            if (Math.Min(course.RaisedAt(time - 0.5), course.RaisedAt(time + 0.5)) < BlossomHeight - 0.8f) continue;
            const float size = 7.5f;
            var height = course.Depth + course.RaisedAt(time) - 0.7f;
            var spot = course.On(time).Straight.Up(-course.Depth);
            course.KeepFree(spot.Place, 0.4f * size, time);
            var flower = new SceneObject("Blossom below the path");
            var grows = flower.Part("Shoots up", default).Rises(time - 6 * beat, new(0, -height, 0), 2 * beat);
            grows.Solid("Cylinder 8", new(0, height / 2 - 0.8f, 0), new(0.7f, height - 1.6f, 0.7f), colors.Leaf);
            var head = grows.Part("Head", new(0, height - 0.9f, 0), new(0, 24 * i, 0)).Beats(time - 4 * beat, beat, 8, new(1.08f, 0.9f, 1.08f));
            head.Solid("Petals 10", default, new(size, 1.5f, size), i % 2 == 0 ? colors.Petal : colors.Pale);
            head.Solid("Cylinder 16", new(0, -0.1f, 0), new(0.42f * size, 0.6f, 0.42f * size), colors.Heart);
            course.Put(flower, spot);
        }
    }
}
