using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The sunrise in the last two phrases: an octopus reaches out of the sea on both sides of the path.
internal sealed partial class DespacitoCourse
{
    // Pairs of arms rise at the beginning of each bar, one arm on each side of the path.
    private void RaiseTheArms()
    {
        var (dawn, end) = (course.Phrase(7), course.Song.End);
        course.Put(Moods.Fog(dawn - 0.4, 66, 97), course.On(dawn));
        for (var i = 0; i < 5; i++)
        {
            var passed = dawn + (4 * i + 2.5) * beat;
            if (passed > end - 3) break;
            double[] near = [.. course.Beats(passed - 1.2, passed + 2.4, 0.25)];
            var ways = near.SelectMany(time => new[] { course.Way.At(time).X, course.GemWay.At(time).X }).ToArray();
            foreach (var side in new[] { -1, 1 })
                RaiseArm((side < 0 ? ways.Min() : ways.Max()) + 5.4f * side, Math.Max(passed - 6 * beat, dawn + i * beat), passed, side);
        }
    }

    // Adds an arm that rises at the time `rises`. `passed` is the time in seconds at which the line passes the arm.
    private void RaiseArm(float x, double rises, double passed, int side)
    {
        const float size = 1.35f, height = 20;
        var place = course.On(passed).Place with { X = x, Y = Flood };
        course.KeepFree(place with { Y = -Depth }, 3 * size, passed);
        var heard = PlayedNote.At(Around(passed - 2));
        var arm = new SceneObject("Arm");
        arm.Part("Rise", default).Comes(rises, new(0, -height, 0), 0.8f).Part("Sinks", default).Leaves(passed + 0.3, new(0, -height, 0), 1)
            .Take(Octopus.Arm(side, size, heard, beat, paint.Octopus).Within(rises, passed + 1.3));
        course.Put(Foams(arm, 2.6f * size, passed + 0.3, water: 0, flooded: rises), new(passed, place, 0));
        SoundRings.Spread(course.Root, place with { Y = Flood + Crest }, rises + 0.3, 15, paint.Glare);
    }
}
