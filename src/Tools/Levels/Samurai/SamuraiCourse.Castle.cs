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
        var keep = stage.Part("Keep", Daybreak.At(-48, LandHeight + 1) - new Vector3(0, 0, 4)).Leaves(Opens + 1, new(0, -40, 0), 0.6f).Part("Stands", default);
        keep.Take(Castle.Build([.. new[] { 12.5, 13, 13.5, 14, 14.5 }.Select(course.Bar)], 2, paints));
        SetFire(keep);
    }

    // Flames rise behind the castle.
    private void SetFire(SceneObject keep)
    {
        var from = course.Bar(22);
        var to = Opens + 2;
        foreach (var (i, (x, height)) in new[] { (-7.6f, 10f), (7.2f, 9.5f), (-4.4f, 16), (4.6f, 17), (0, 21) }.Index())
        {
            Vector3[] spine = [new(0, 0, 3), new(0.7f, 0.25f, 4), new(-0.5f, 0.5f, 3), new(0.6f, 0.76f, 1.4f), new(0.1f, 1, 0.05f)];
            keep.Part("Flame", new(x, 1, 0.5f + 0.1f * i)).Flows(from + i * beat, 0.8f, isUpwards: true, Ease.OutBack)
                .Part("Licks", default, new(0, i % 2 * 180, 0)).Swells(from + i * beat, beat, 2 * (int)((to - from) / beat / 2), new(1, 0.84f, 1))
                .Board(Ink.Stroke(Ink.Round([.. spine.Select(place => place with { Y = place.Y * height })])), default, 1, 1, 0.01f, paints.Sun);
        }
    }
}
