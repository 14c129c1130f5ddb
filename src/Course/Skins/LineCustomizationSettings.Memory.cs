/*
 * Level and skin events drive this state: `Start` calls `ListenToLevels`, whose handlers write the
 * three fields, and `GetCurrentLineSpecialInfo` hands them out together. Unloading a level clears
 * them, as does a restart from its beginning.
 */
namespace Segno.Game;

// The object and the paths that the player has chosen on the course; -1 means no choice yet.
public sealed partial class LineCustomizationSettings
{
    private const int None = -1;

    private int itemLineSelection = None;
    private short pathLineSelection1 = None;
    private short pathLineSelection2 = None;

    /// <summary>The level whose path choices the skin stores.</summary>
    [Authored] public LevelInAppName selectionLevel = LevelInAppName.Park;

    public void GetCurrentLineSpecialInfo(out int item, out int path1, out int path2) =>
        (item, path1, path2) = (itemLineSelection, pathLineSelection1, pathLineSelection2);

    private void ListenToLevels()
    {
        Listen(LevelBase.LevelPathSelection, RememberPath);
        Listen(LevelBase.LevelUnloadedEvent, _ => Forget());
        Listen(LevelBase.LevelRestartInit, OnRestart);
        Listen(HatSelectionModel.Instance.OnHatChanged, OnActionChangeHat);
        if (LineCustomizationController.Instance is { } skins) Listen(skins.OnLineChanageItem, OnLineChanageItemFunction);
    }

    private void OnActionChangeHat(HatType hat)
    {
        // The head is the loader's first child only once it has loaded; until then there is no
        // child and the hat change has no effect here.
        if (Head.SceneObject.Children is [var head, ..]) head.Get<HatLoader>()?.resetHat(hat);
    }

    private void OnLineChanageItemFunction(LineCustomizationNames type, int item)
    {
        // The signal carries the skin's type, so a skin ignores items chosen for another.
        if (type == Type) itemLineSelection = item;
    }

    private void RememberPath(LevelInAppName level, short path, short count)
    {
        if (level != selectionLevel) return;
        // `count` says which choice this is, not how many: path 0 with count 2 sets only
        // `pathLineSelection2`. Other counts are ignored.
        if (count == 1) pathLineSelection1 = path;
        else if (count == 2) pathLineSelection2 = path;
    }

    private void Forget()
    {
        itemLineSelection = None;
        pathLineSelection1 = None;
        pathLineSelection2 = None;
    }

    // A run from a checkpoint keeps the choices.
    private void OnRestart(LevelBase level)
    {
        if (!level.StartingFromCheckpoint) Forget();
    }
}
