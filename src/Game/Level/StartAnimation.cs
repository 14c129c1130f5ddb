namespace Segno.Game;

/// <summary>Moves the pillars before the start away and back, with a preview of the line's head on them.</summary>
public sealed class StartAnimation : Component
{
    /// <summary>Seconds of each movement.</summary>
    [Authored] public float duration;
    [Authored] public float startDelay = 0.25f;

    /// <summary>Where the pillars stand while a run goes on.</summary>
    [Authored] public Vector3 EndVec;
    [Authored] public Transform? HeadContainer;
    [Authored] public Transform? PuffEffectPos;
    [Authored] public Vector3 menuRot = new(0, 180, 0);
    [Authored] public Vector3 levelPickRot = new(0, 90, 0);

    public static StartAnimation? Instance => SceneSingleton<StartAnimation>.Instance;

    /// <summary>Down or on the way down.</summary>
    public bool isShowed { get; set; }
    public bool canStartLevel { get; set; }

    public void PlayAnimationDown() => throw new NotImplementedException();
    public void PlayAnimationUp() => throw new NotImplementedException();
    public void AnimationDownCompleted() => throw new NotImplementedException();
    public void AnimationUpCompleted() => throw new NotImplementedException();
    public void EnableHeroHead(bool enable) => throw new NotImplementedException();
    public void EnablePreviewHead(bool enable) => throw new NotImplementedException();
    public void PrepareLoadedHead() => throw new NotImplementedException();
    public void SettingsChanged() => throw new NotImplementedException();
    public void stopTweens() => throw new NotImplementedException();
}
