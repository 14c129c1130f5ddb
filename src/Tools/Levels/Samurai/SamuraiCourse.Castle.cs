/*
 * Builds a castle as one part of the stage and hangs the flames on that part, so that they share
 * its size and leave together with it.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The castle, which wide windows show beside the duel.
internal sealed partial class SamuraiCourse
{
    // The castle burns during the last blows.
    private void BuildTheCastle(SceneObject stage)
    {
        const float size = 2;
        var keep = stage.Part("Keep", Daybreak.At(-48, LandHeight + 1) - new Vector3(0, 0, 4)).Leaves(Opens + 1, new(0, -40, 0), 0.6f).Sized(size);
        keep.Take(Castle.Build([.. new[] { 12.5, 13, 13.5, 14, 14.5 }.Select(course.Bar)], paints));
        SetFire(keep);
    }

    // Flames rise behind the castle.
    private void SetFire(SceneObject keep)
    {
        var from = course.Bar(22);
        var to = Opens + 2;
        // The index delays each flame by one more beat, from 0 to 4, and sets it 0.1 farther along
        // Z, so that no two lie in one plane.
        foreach (var (i, (x, height)) in new[] { (-3.8f, 5f), (3.6f, 4.75f), (-2.2f, 8), (2.3f, 8.5f), (0, 10.5f) }.Index())
        {
            // Only Y is multiplied by the height: 0.76 becomes 3.8 for a height of 5, while bends
            // and widths stay equal.
            Vector3[] spine = [new(0, 0, 1.5f), new(0.35f, 0.25f, 2), new(-0.25f, 0.5f, 1.5f), new(0.3f, 0.76f, 0.7f), new(0, 1, 0.03f)];
            // The number of swells is rounded down to an even one: 9.7 beats give 8.
            keep.Part("Flame", new(x, 0.5f, 0.5f + 0.1f * i)).Flows(from + i * beat, 0.8f, isUpwards: true, Ease.OutBack)
                .Part("Licks", default, new(0, i % 2 * 180, 0)).Swells(from + i * beat, beat, 2 * (int)((to - from) / beat / 2), new(1, 0.84f, 1))
                .Board(Ink.Stroke(Ink.Round([.. spine.Select(place => place with { Y = place.Y * height })])), default, 1, 1, 0.01f, paints.Sun);
        }
    }
}
