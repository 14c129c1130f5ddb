namespace Segno.Game;

/// <summary>A trigger volume with signals for more moments: when it is enabled or disabled, when a run starts, and some frames after its creation.</summary>
public sealed class ResetTriggerTool : Trigger
{
    [Authored] public Signal OnIniTriggered { get; set; } = new();
    [Authored] public Signal OnEnabled { get; set; } = new();
    [Authored] public Signal OnReseted { get; set; } = new();
    [Authored] public Signal OnDisabled { get; set; } = new();

    /// <summary>Number of frames between `Start` and <see cref="OnIniTriggered"/>.</summary>
    [Authored] public int OnInitTriggeredTime;

    protected override void OnEnable() => OnEnabled.Raise();

    protected override void OnDisable() => OnDisabled.Raise();

    protected override void Start()
    {
        Listen(LevelBase.LevelStarted, LevelBaseEvent_Start);
        MethodInvoker.Instance.CallAfterFrames(CallPopupState, OnInitTriggeredTime);
        base.Start();
    }

    private void CallPopupState(object[] args) => OnIniTriggered.Raise();

    private void LevelBaseEvent_Start(LevelBase level) => OnReseted.Raise();
}
