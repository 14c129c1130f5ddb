/*
 * Assembles a small model from solids: a two-layer base, a tilted flat disc, three cones and a
 * path with two right-angled corners.
 */
namespace Segno.Game;

/// <summary>Daybreak over paper hills.</summary>
internal static class BeginningThumb
{
    [Template("LevelThumbs/Beginning")]
    private static SceneObject Make() => LevelThumb.Make("Beginning", static thumb =>
    {
        // Its top lies at height 0, where the cones and the path start.
        thumb.Add("Cube", "#7B5AA8", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        thumb.Add("Cube", "#4A3375", new(0, -0.75f, 0), new(4.6f, 0.3f, 4.6f));
        thumb.Add("Cylinder 32", "#FFD98F", new(1.9f, 1.9f, 1.9f), new(2.5f, 0.08f, 2.5f), new(122, -45, 0));
        Fold(new(-1.5f, 0, 1.7f), 2, 2.3f, "#E8798A");
        Fold(new(0.1f, 0, 2), 1.4f, 1.5f, "#F0A184");
        Fold(new(1.9f, 0, -0.2f), 1.3f, 1.2f, "#C35D8E");
        thumb.AddWay("#F2B45E", new(-2.1f, 0, -1.7f), new(0, 0, -1.7f), new(0, 0, 0.4f), new(2.2f, 0, 0.4f));

        // Takes the foot of the cone and raises the centre by half the height, so 2.3 gives 1.15.
        void Fold(Vector3 place, float width, float height, string color) =>
            thumb.Add("Cone 4", color, place + new Vector3(0, height / 2, 0), new(width * 1.2f, height, width * 1.2f), new(0, 45, 0));
    });
}
