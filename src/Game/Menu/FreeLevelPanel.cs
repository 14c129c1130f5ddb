/*
 * Looks up the free song once, in `OnCreated`, and keeps it in `freeLevel` for the main button,
 * which reports the press, focuses the level in the menu and closes the page.
 */
namespace Segno.Game;

/// <summary>Presents the free song of the day. Its main button focuses the level.</summary>
public sealed partial class FreeLevelPanel : UiAnimation
{
    private LevelBase? freeLevel;

    /// <summary>The parent of the level's model.</summary>
    [Authored] public SceneObject? parent;
    [Authored] public Text? title;

    [SceneCallable]
    public void OnClickSelectLevel()
    {
        // Without a level or a menu, a press does nothing and the page stays open.
        if (freeLevel.OrNull() is not { } level || MainPanel.Instance is not { } menu) return;
        EventsSender.ReportSongDiscount(5, 2);
        menu.ShowLevel(level.LevelInAppName, false);
        Close();
    }

    [SceneCallable]
    public void Close()
    {
        PopupWindowController.SetReturnFlag();
        GameController.Instance.Back();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        EventsSender.ReportSongDiscount(5, 1);
        if (LevelsButtonsController.FreeSongLevel is not { } name) return;
        freeLevel = LevelsButtonsController.Instance?.GetLevel(name);
        // Here the page keeps its empty title and stage.
        if (freeLevel == null || parent == null) return;
        parent.ShowModel(freeLevel, "LuckyBoxPrefabs/Levels");
        if (title != null) title.Content = freeLevel.Title;
    }
}
