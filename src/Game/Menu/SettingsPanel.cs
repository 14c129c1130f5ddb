namespace Segno.Game;

public sealed partial class SettingsPanel : OptionsPanel;
