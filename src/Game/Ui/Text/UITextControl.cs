namespace Segno.Game;

/// <summary>A label of the interface with a translated text.</summary>
internal sealed class UITextControl(Text label) : ITextControl
{
    public bool IsTextOutOfBounds => label.PreferredWidth > label.SceneObject.RectTransform.Size.X;

    public float CharacterSize
    {
        get => label.FontSize;
        set => label.FontSize = Math.Max((int)value, 1);
    }

    public void DisplayText(string text) => label.Content = text;
}
