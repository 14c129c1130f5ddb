/*
 * Builds the small model for the spring level: a slab on a layer of soil, a round pond, three
 * trees and a way. Tree scales all its parts from one size, so a tree can be changed without
 * touching its proportions.
 */
namespace Segno.Game;

/// <summary>A garden that wakes up.</summary>
internal static class SpringThumb
{
    [Template("LevelThumbs/Spring")]
    private static SceneObject Make() => LevelThumb.Make("Spring", static thumb =>
    {
        thumb.Add("Cube", "#3F9E6C", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        thumb.Add("Cube", "#7A5748", new(0, -0.8f, 0), new(4.8f, 0.4f, 4.8f));
        thumb.Add("Cylinder 24", "#4FC6CE", new(1.6f, 0.02f, -1.4f), new(1.5f, 0.06f, 1.5f));
        Tree(new(-1.3f, 0, 1.5f), 1.2f, "#F58DB6");
        Tree(new(1.5f, 0, 1.9f), 0.85f, "#FFB3CF");
        Tree(new(-2.1f, 0, 0.1f), 0.5f, "#8FD167");
        // The same four corners as in PracticeThumb.
        thumb.AddWay("#C9E27F", new(-2.1f, 0, -1.9f), new(-0.3f, 0, -1.9f), new(-0.3f, 0, 0.2f), new(2.2f, 0, 0.2f));

        // Offsets grow with the size: at 1.2 the trunk's centre lies 0.6 above the place and the
        // crown's 1.8.
        void Tree(Vector3 place, float size, string color)
        {
            thumb.Add("Cylinder 8", "#7A5748", place + new Vector3(0, 0.5f * size, 0), new(0.24f * size, size, 0.24f * size));
            thumb.Add("Sphere 10", color, place + new Vector3(0, 1.5f * size, 0), new(1.5f * size, 1.35f * size, 1.5f * size));
            // A smaller ball, lower and to one side, keeps the crown from looking perfectly round.
            thumb.Add("Sphere 8", color, place + new Vector3(0.45f * size, 1.05f * size, -0.35f * size), new(0.9f * size, 0.8f * size, 0.9f * size));
        }
    });
}
