namespace Segno.Game;

/// <summary>A control that shows a translated text.</summary>
internal interface ITextControl
{
    /// <summary>Wider than its room.</summary>
    bool IsTextOutOfBounds { get; }
    float CharacterSize { get; set; }
    void DisplayText(string text);
}
