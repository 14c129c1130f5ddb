namespace Segno.Game;

/// <summary>Shows the title of the focused level and its diamonds.</summary>
public sealed class LevelNameHolder : Component
{
    /// <summary>The text on its own object when none is set.</summary>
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
