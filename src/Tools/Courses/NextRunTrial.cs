using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Finds scenery that the first run of a level shows and the second one does not.</summary>
internal sealed class NextRunTrial(LevelBase level)
{
    // The number of frames between two looks at the scenery.
    private const int Interval = 20;

    private readonly SceneObject scenery = level.LoadedObjectsCollection[0].ObstacleContainersHolder!;
    private readonly HashSet<MeshRenderer> shown = [];
    private HashSet<MeshRenderer> last = [];

    /// <summary>One line if the second run lacked scenery.</summary>
    public IEnumerable<string> Problems
    {
        get
        {
            List<MeshRenderer> missing = [.. shown.Where(static thing => !CanDiffer(thing.SceneObject))];
            return missing.Take(1).Select(thing => $"{missing.Count} objects are missing in the second run, such as {thing.SceneObject.Path}");
        }
    }

    /// <summary>Notes the visible scenery in the first run, and crosses off what the second one shows, too. Call this in each frame.</summary>
    public void Look(bool isFirstRun)
    {
        if (Clock.FrameCount % Interval != 0) return;
        HashSet<MeshRenderer> visible = [.. scenery.FindAll<MeshRenderer>().Where(static thing => thing.Index >= 0)];
        // The second run could miss a thing that is visible for less than an interval. So the first run notes only things that it sees twice in a row.
        if (isFirstRun) shown.UnionWith(visible.Intersect(last));
        else shown.ExceptWith(visible);
        last = visible;
    }

    // The line's tail and the objects that are chosen at random differ from run to run.
    private static bool CanDiffer(SceneObject thing) => thing.FindAbove<GameCharacter>() != null || thing.FindAbove<EnableRandomObjectScript>() != null;
}
