namespace Segno.Game;

/// <summary>Marks a text that keeps its font when the default font changes. Has no effect on a text with a <see cref="TextTranslator"/>.</summary>
public sealed class IgnoreDefaultFont : Component;
