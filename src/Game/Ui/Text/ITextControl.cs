namespace Segno.Game;

/// <summary>What a translated text is shown on.</summary>
internal interface ITextControl
{
    /// <summary>Wider than its room.</summary>
    bool IsTextOutOfBounds { get; }
    float CharacterSize { get; set; }
    void DisplayText(string text);
}
