namespace Segno.Game;

/// <summary>
/// The label of a checkpoint. If its translation uses an Arial font, the label shows `DefaultText` in the default font and material instead.
/// </summary>
[ForLevels]
public sealed class ContinuePointText : Component
{
    [Authored] public string DefaultText = "Checkpoint";
    [Authored] public Material DefaultMaterial = null!;
    [Authored] public Font DefaultFont = null!;

    [SceneCallable]
    public void TextRefreshed()
    {
        if (SceneObject.Get<TextMesh>() is not { } text || text.Font?.Name.Contains("arial", StringComparison.OrdinalIgnoreCase) != true) return;
        text.Text = DefaultText;
        text.Font = DefaultFont;
        text.SharedMaterial = DefaultMaterial;
    }
}
