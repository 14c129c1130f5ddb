namespace Segno.Game;

/// <summary>Plays the state "Idle" or "Take 001" on the animators on its object and on active objects below it. Each reset of the level plays "Idle".</summary>
[ForLevels]
[IgnoredMembers("dataTransform", "SaveTransformData")]
public sealed class ControllAnimationsFrames : Component
{
    private const string First = "Idle";
    private const string Last = "Take 001";

    [SceneCallable] public void SetFramesToFirst() => Play(First);

    public void SetFramesToFirst(LevelBase level) => SetFramesToFirst();

    [SceneCallable] public void SetFramesToLast() => Play(Last);

    protected override void Awake() => Listen(LevelBase.LevelResetedEvent, SetFramesToFirst);

    private void Play(string state)
    {
        foreach (var animator in SceneObject.FindAll<Animator>()) animator.Play(state);
    }
}
