namespace Segno.Game;

/// <summary>The settings, and the ways to the pages of language and sound.</summary>
public sealed partial class SettingsPanel : OptionsPanel;
