namespace Segno.Game;

/// <summary>A control that shows a translated text.</summary>
internal interface ITextControl
{
    /// <summary>Whether the text extends beyond the left or right edge of its area.</summary>
    bool IsTextOutOfBounds { get; }
    float CharacterSize { get; set; }
    void DisplayText(string text);
}
