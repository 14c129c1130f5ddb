/*
 * Lets giant feet stamp beside the path during the storm, one for every 3.5 beats. The first lands
 * one `Step` after `Storm`, so the landings fall on the same grid from which `Hops` and `Throw`
 * time the jumping path. Each step builds its own foot with print, ripples and thrown sand, timed
 * around the moment of landing.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// In the storm, the feet of a giant king come down beside the path.
internal sealed partial class DesertCourse
{
    private static readonly string Sole = Ink.Shape(Ink.Mirror(new(0, -3, 0), new(1.2f, -2.7f, 0), new(1.7f, -1.6f, 0), new(1.3f, 0.4f, 0), new(2.3f, 3.2f, 0),
        new(1.9f, 5, 0), new(0, 5.6f, 0)));

    private void WalkWithTheLine()
    {
        // The last landing is at latest 4 beats before phrase 6, so its foot starts to leave, 3.5
        // beats later, half a beat before that phrase.
        foreach (var (i, time) in course.Beats(Storm + Step, course.Phrase(6) - 4 * beat, every: 3.5).Index())
        {
            // The quake comes before the search for room, so a step without room for a foot still
            // shakes the view.
            course.Put(Moods.Quake(time, 0.25f, 0.35f), course.On(time));
            if (course.FindRoom(time + 1.6, i % 2 == 0, 3.4f, 20, 1, 22) is not { } spot) continue;
            var foot = new SceneObject("Foot");
            var away = new Vector3(0, 54, 14);
            foot.Part("Goes", default).Leaves(time + Step, away, 0.9f).Part("Comes", default).Comes(time - 0.5, away with { Z = -12 }, 0.5f, Ease.InQuad)
                .Take(DesertGiants.Foot(i % 2 == 0 ? -1 : 1, paints.Storm, paints.Embers, paints.Accent));
            // The foot leaves a print and throws up sand.
            foot.Part("Print", default).Grows(time, 0.15f).Sheet(Sole, new(0, 0.1f, 0), 1.1f, 0.01f, paints.Shade);
            foreach (var (late, width) in new (double, float)[] { (0, 19), (0.14, 13) })
                foot.Solid("Ripple 32", new(0, 0.14f, 0), new(width, 1, width), paints.Dust[0]).Grows(time + late, 0.8f, Ease.OutCubic).Shrinks(time + late + 0.8, new(1.3f, 0, 1.3f), 0.3f);
            for (var grain = 0; grain < 9; grain++)
            {
                // Each of the nine grains starts from its own ninth of the circle. The same sine
                // and cosine set its place and its throw, so it flies outwards.
                var (sin, cos) = MathF.SinCos((grain + Any(grain, i)) * MathF.Tau / 9);
                var thrown = foot.Part("Thrown", new Vector3(4.6f * sin, -1.6f, 5 * cos));
                thrown.Answers([new(time, 60, 1)], throws => (throws.move, throws.attack, throws.release) =
                    (new(2.4f * sin, 3 + 2 * Any(grain, i + 4), 2.4f * cos), 0.14f, 0.7f));
                thrown.Solid("Crystal 6", default, new(1.1f + 0.9f * Any(grain, i + 8)), paints.Layers, new(30 * grain, 50 * grain, 0));
            }

            course.Put(foot, spot.Straight);
        }
    }
}
