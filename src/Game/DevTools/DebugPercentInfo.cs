namespace Segno.Game;

/// <summary>Offers a text on the screen to whoever wants to show a percentage while he tries out a level.</summary>
public sealed class DebugPercentInfo : Component
{
    [Authored] public Text PercentInfoText = null!;

    public static DebugPercentInfo? INSTANCE => SceneSingleton<DebugPercentInfo>.Instance;
}
