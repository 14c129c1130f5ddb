namespace Segno.Game;

/// <summary>What players can set, and the ways to the pages of language and sound.</summary>
public sealed partial class SettingsPanel : OptionsPanel;
