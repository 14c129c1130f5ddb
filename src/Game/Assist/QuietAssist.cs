namespace Segno.Game;

/// <summary>Switches single checkpoints of a level off; all are on.</summary>
public sealed class CheckpointConfig : Singleton<CheckpointConfig>
{
    public bool IsCheckpointAvailable(LevelInAppName level, int id) => true;
    public void Initialize() { }
}

/// <summary>Lets the player choose the crown to start from.</summary>
public sealed class ResurrectionPointPlane : Component
{
    public static bool IsEndShow;
    public static bool IsInStarPoint;
}

/// <summary>The button that starts a level over.</summary>
public sealed class RepeatBtnController : Component
{
    [Authored] public Button? RepeatButton;

    public static RepeatBtnController? Instance => SceneSingleton<RepeatBtnController>.Instance;
}

/// <summary>The stock of revives that need no stop.</summary>
public sealed class InstantRevivalController : Component
{
    // Callers count on it in every scene; its answer needs no place there.
    public static InstantRevivalController Instance { get; } = new();

    public bool IsUsedInstantRevive => false;
}

/// <summary>Decides whether a level shows the path to tap along; none does.</summary>
public sealed class HintPathSettingController : Component
{
    // Callers count on it in every scene; its answers need no place there.
    public static HintPathSettingController Instance { get; } = new();

    public bool UseHintsPaths => false;
    public bool IsDefaultLevel => false;
    public bool isGuideLevel => false;
    public bool IsAvailableForCurrentLevel => false;
    public bool IsShowAdsByOpenHint => false;
    public IReadOnlyList<LevelInAppName> HaveHintPathLevelException => [];
}

/// <summary>Hints and revives offered before a run; there are none.</summary>
public sealed class LevelStartHintRescueModel : Singleton<LevelStartHintRescueModel>
{
    public int RescuePrice => 150;
    public int EndHintPrice => 200;
    public bool HasLevelRescues => false;
    public Dictionary<LevelInAppName, int> LevelRescues { get; } = [];
    public byte LoadHintCount() => 0;
    public LevelInAppName LoadHintLevel() => LevelInAppName.LENGTH;

    public void Initialize() { }
    public void OnStart() { }
    public void Shutdown() { }
    public void GrantLevelStartHint() { }
    public void GrantLevelStartRescues() { }
    public void GrantEndHint() { }
}
