namespace Segno.Game;

/// <summary>The strip of offers under the result.</summary>
public sealed class EndpanelPackages : Component
{
    public void Refresh(bool isShown) { }
    public void HideAds() { }
}

/// <summary>Shows the special cubes for the next run.</summary>
public sealed class SPECubeController : Component
{
    public static SPECubeController? Instance => SceneSingleton<SPECubeController>.Instance;

    public void begin() { }
    public void end() { }
}

/// <summary>Shows the special hearts for the next run.</summary>
public sealed class SPEHeartController : Component
{
    public static SPEHeartController? Instance => SceneSingleton<SPEHeartController>.Instance;

    public void begin() { }
}

/// <summary>Shows the time without ads.</summary>
public sealed class SPEAdController : Component
{
    public static SPEAdController? Instance => SceneSingleton<SPEAdController>.Instance;

    public void begin() { }
}

/// <summary>Points for well-timed taps; no level plays for points.</summary>
public sealed class ScoreModeController : Singleton<ScoreModeController>
{
    public bool IsNewBest => false;
    public int Score => 0;
    public int GetProgressPercent(int value, LevelInAppName level) => 0;
    public int GetBestScore(LevelInAppName level) => 0;

    public void Initialize() { }
    public void ResetRun(bool fromCheckpoint) { }
    public void SaveCounters() { }
    public void FinishRun() { }
    public bool OnHintResult(HintResult result, float tapTime) => false;
    public void ShowScoreAnim() { }
    public void HideScoreAnim() { }
}

/// <summary>The boxes that a player may open before a run.</summary>
public sealed class LevelBoxWindow : Component;

/// <summary>Decides which offers take turns in a slot.</summary>
public sealed class RotaryUIGroupController : Singleton<RotaryUIGroupController>
{
    public void Initialize() { }
}
