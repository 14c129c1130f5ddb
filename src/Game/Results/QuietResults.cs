namespace Segno.Game;

/// <summary>The strip of offers under the result.</summary>
public sealed class EndpanelPackages : Component
{
    public void Refresh(bool isShown) { }
    public void HideAds() { }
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

/// <summary>Decides which offers take turns in a slot.</summary>
public sealed class RotaryUIGroupController : Singleton<RotaryUIGroupController>
{
    public void Initialize() { }
}
