namespace Segno.Game;

/// <summary>Plays and stops clips of the animator on its object by name, or shows a fixed position of a clip.</summary>
[ForLevels]
[IgnoredMembers("testClipName", "testStopAndSetPercents", "testStartFromBegin", "testStart", "testStop", "percentage")]
public sealed class LegacyAnimController : Component
{
    private Animator? legacyAnimation;
    private string running = "";

    /// <summary>Plays a clip. If it is already playing, it continues.</summary>
    [SceneCallable] public void StartAnim(string clip) => StartAnim(clip, false);

    [SceneCallable]
    public void StartAnim(string clip, bool startFromBegin)
    {
        if (legacyAnimation == null) return;
        legacyAnimation.Speed = 1;
        if (startFromBegin || running != clip || HasEnded) legacyAnimation.Play(clip);
        running = clip;
    }

    /// <summary>Stops the clip and keeps its pose. The next start begins at the beginning.</summary>
    [SceneCallable] public void StopAnim(string clip) => StopAnim(clip, -1);

    /// <summary>Stops the clip and shows it at `percentage` of its length, 0 to 1. Below 0, the current pose stays.</summary>
    [SceneCallable]
    public void StopAnim(string clip, float percentage)
    {
        if (legacyAnimation == null) return;
        if (percentage >= 0) legacyAnimation.Play(clip, percentage);
        else if (running != clip) return;
        legacyAnimation.Speed = 0;
        running = "";
    }

    protected override void Awake() => legacyAnimation = SceneObject.Get<Animator>();

    private bool HasEnded =>
        legacyAnimation!.States?.States.Find(state => state.Name == running) is { Clip.IsLooping: false } && legacyAnimation.NormalizedTime >= 1;
}
