/*
 * Builds the small model for the practice level from a slab, four diagonal stripes and a way with
 * two bends.
 */
namespace Segno.Game;

/// <summary>Beats that lie across the way.</summary>
internal static class PracticeThumb
{
    [Template("LevelThumbs/Practice")]
    private static SceneObject Make() => LevelThumb.Make("Practice", static thumb =>
    {
        thumb.Add("Cube", "#8F86D6", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        // Stripes get shorter away from the middle: 5.5 for i = 1 and 2, but 3.7 for 0 and 3.
        for (var i = 0; i < 4; i++)
            thumb.Add("Cube", i == 1 ? "#FFD15C" : "#FFFFFF", new(-1.5f + i, 0.02f, -1.5f + i), new(6.4f - Math.Abs(i - 1.5f) * 1.8f, 0.08f, 0.2f), new(0, 45, 0));
        thumb.AddWay("#6C62BF", new(-2.1f, 0, -1.9f), new(-0.3f, 0, -1.9f), new(-0.3f, 0, 0.2f), new(2.2f, 0, 0.2f));
    });
}
