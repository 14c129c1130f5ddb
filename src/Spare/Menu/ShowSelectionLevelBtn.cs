namespace Segno.Game;

/// <summary>A button that moves the menu to the free song of the day.</summary>
public sealed class ShowSelectionLevelBtn : Component
{
    [SceneCallable]
    public void OnClickSelectLevel()
    {
        if (LevelsButtonsController.FreeSongLevel is { } song) MainPanel.Instance?.ShowLevel(song, false);
    }
}
