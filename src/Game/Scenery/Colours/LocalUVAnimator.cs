namespace Segno.Game;

/// <summary>Moves the picture on its mesh once. It can go with the run: stand still in a pause and go on from a crown where it would be there.</summary>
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
        // The level's own steps for the new run come first.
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
        if (this != null && args is [LevelBase level, ..] && level != null) ResetStartTime(level);
    }

    private void ResetStartTime(LevelBase level)
    {
        time = 0;
        if (!isUseStartFromPosTime) return;
        if (level.StartingFromCheckpoint && level.SavePoints.OrNone() is { } points && points.rescuePoint.OrNone()?.SoundtrackTime is { } rescue
            && rescue >= EffectiveTriggerTime)
            time = Math.Min((points.trialPoint.OrNone()?.SoundtrackTime ?? rescue) - EffectiveTriggerTime, duration);
        Show();
    }
}
