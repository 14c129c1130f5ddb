namespace Segno.Game;

/// <summary>The button that buys a level for coins.</summary>
public sealed class UnlockLevelBtn : Component
{
    public void RefreshView() { }
}

/// <summary>A place on a practice course that the tutorial points at.</summary>
public sealed class TutorialTarget : Component;

/// <summary>The hint text of a practice course.</summary>
public sealed class TutorialInfo : Component
{
    public static TutorialInfo? INSTANCE => SceneSingleton<TutorialInfo>.Instance;
}

/// <summary>The switch of automatic play; runs that it plays are not stored.</summary>
public sealed class AutoPlayControllerToggle : Component
{
    public static bool ToggleFlag => false;
}
