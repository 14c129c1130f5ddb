/*
 * Ties a `TextureScroll` to the state of the run. Level events set `isStart`, which gates `Update`
 * while `isUseStartFromPosTime` is true. A start from a save position also recomputes `time` from
 * the checkpoint and shows the result, so the scroll continues from there.
 */
namespace Segno.Game;

/// <summary>Scrolls the texture of its mesh once. If `isUseStartFromPosTime` is true, the scroll pauses with the run.</summary>
[IgnoredMembers("ovverideStartValue")]
public sealed class LocalUVAnimator : TextureScroll
{
    private bool isStart;

    [Authored] public bool isUseStartFromPosTime;

    protected override bool KeepsTime => isUseStartFromPosTime;

    protected override Material? FindMaterial() => SceneObject.Get<Renderer>() is { } renderer ? renderer.Material : null;

    protected override void Arrived()
    {
        base.Arrived();
        startAni = false;
    }

    protected override void Start()
    {
        Listen(LevelBase.LevelStartFromSavePosition, (level, _) => MethodInvoker.Instance.CallAfterFrames(CallPopupState, 0, level));
        Listen(LevelBase.LevelStarted, _ => isStart = true);
        Listen(LevelBase.LevelResumedEvent, _ => isStart = true);
        Listen(LevelBase.LevelPausedEvent, _ => isStart = false);
        Listen(LevelBase.LevelExit, _ => isStart = false);
        Listen(LevelBase.LevelHeroKilled, _ => isStart = false);
        base.Start();
    }

    protected override void Update()
    {
        if (isStart || !isUseStartFromPosTime) base.Update();
    }

    private void CallPopupState(object[] args)
    {
        // This call arrives deferred through `MethodInvoker`, so the component or the level may be
        // gone by now.
        if (this != null && args is [LevelBase level, ..] && level != null) ResetStartTime(level);
    }

    private void ResetStartTime(LevelBase level)
    {
        time = 0;
        if (!isUseStartFromPosTime) return;
        // The scroll resumes partway only if the rescue point is not before the trigger time. With
        // trigger 10, rescue 12, trial 15 and duration 4, `time` becomes min(5, 4) = 4; with
        // rescue 8 it stays 0.
        if (level.StartingFromCheckpoint && level.SavePoints.OrNull() is { } points && points.rescuePoint.OrNull()?.SoundtrackTime is { } rescue
            && rescue >= EffectiveTriggerTime)
            time = Math.Min((points.trialPoint.OrNull()?.SoundtrackTime ?? rescue) - EffectiveTriggerTime, duration);
        Show();
    }
}
