namespace Segno.Game;

/// <summary>A button that leads the menu to the song of the day.</summary>
public sealed class ShowSelectionLevelBtn : Component
{
    [SceneCallable]
    public void OnClickSelectLevel()
    {
        if (LevelsButtonsController.FreeSongLevel is { } song) MainPanel.Instance?.ShowLevel(song, false);
    }
}
