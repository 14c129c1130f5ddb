namespace Segno.Game;

/// <summary>Letters that stand in the world, between bounds in their own plane.</summary>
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
