namespace Segno.Game;

/// <summary>The settings, with buttons that open the pages of language and sound.</summary>
public sealed partial class SettingsPanel : OptionsPanel;
