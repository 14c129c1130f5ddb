namespace Segno.Game;

/// <summary>A button that opens the song of the day in the menu.</summary>
public sealed class ShowSelectionLevelBtn : Component
{
    [SceneCallable]
    public void OnClickSelectLevel()
    {
        if (LevelsButtonsController.FreeSongLevel is { } song) MainPanel.Instance?.ShowLevel(song, false);
    }
}
