namespace Segno.Game;

/// <summary>Shows the title and the diamonds of the focused level.</summary>
public sealed class LevelNameHolder : Component
{
    /// <summary>The text for the title. If null, the text on the same object is used.</summary>
    [Authored] public Text? textObj;
    [Authored] public Text? diamondText;

    public void Refresh()
    {
        if (textObj == null) textObj = SceneObject.Get<Text>();
        var level = LevelsButtonsController.FocusedLevel;
        if (level == null) return;
        if (textObj != null) textObj.Content = level.Title;
        if (diamondText != null) diamondText.Content = $"{level.DiamontsCollected}/10";
    }

    protected override void OnEnable() => Refresh();
}
