namespace Segno.Game;

/// <summary>The label of a mark, which looks its own way where the language has no letters of its own.</summary>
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
