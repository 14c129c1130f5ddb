using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Drops that fall beside the path with the long notes of the call and spread rings of light.</summary>
internal static class CrystalDrops
{
    public static void Fall(CourseBuilder course, CrystalPaints paints)
    {
        foreach (var (i, drop) in CrystalRound.LongNotes(course).Where(drop => drop.Time > 0.6 && drop.Time < course.Phrase(10)).Index())
        {
            // Louder drops make larger rings.
            var size = 16 + 14 * drop.Strength;
            course.Put(Build(drop.Time, size, paints.Ring(course.PhraseAt(drop.Time))),
                course.OnGround(drop.Time + 0.3 + 1.1 * Parts.Any(i, 70), i % 2 == 0, 1.5f + 6 * Parts.Any(i, 71)).Up(0.06f));
        }
    }

    private static SceneObject Build(double time, float size, Material light)
    {
        var piece = new SceneObject("Drop");
        // The drop disappears below the ground.
        piece.Solid("Crystal 6", new(0, -1, 0), new(0.3f, 1.6f, 0.3f), light).Lands(time, 18);
        foreach (var (late, share) in new[] { (0, 1), (0.22, 0.6f) })
            piece.Solid("Ripple 48", default, new(size * share, 1, size * share), light).Grows(time + late, 1.7f, Ease.OutQuad)
                .Lights(time + late + 0.5, Color.Black, 1.5f);
        return piece;
    }
}
