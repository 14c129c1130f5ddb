namespace Segno.Game;

/// <summary>A text in the world, limited to bounds in its own plane.</summary>
internal sealed class TextMeshControl(TextMesh letters, Rect bounds) : ITextControl
{
    public bool IsTextOutOfBounds
    {
        get
        {
            var area = TextTranslator.GetLocalRectForRenderer(letters);
            return area.X + area.Width > bounds.X + bounds.Width || area.X < bounds.X;
        }
    }

    public float CharacterSize
    {
        get => letters.CharacterSize;
        set => letters.CharacterSize = value;
    }

    public void DisplayText(string text) => letters.Text = text;
}
