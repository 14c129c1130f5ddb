namespace Segno.Game;

/// <summary>Provides a text on the screen in which a test can show a percentage.</summary>
[ForLevels]
public sealed class DebugPercentInfo : Component
{
    [Authored] public Text PercentInfoText = null!;

    public static DebugPercentInfo? INSTANCE => SceneSingleton<DebugPercentInfo>.Instance;
}
