namespace Segno.Game;

/// <summary>The settings page.</summary>
public sealed partial class SettingsPanel : OptionsPanel;
