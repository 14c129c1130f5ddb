namespace Segno.Game;

/// <summary>
/// A point on a course where the song pauses until a beginner taps. The object needs a collider and cannot be activated while `UseTutorial` is false.
/// </summary>
public sealed class TutorialTrigger : Trigger, IVolumeListener
{
    private static readonly List<TutorialTrigger> AllTutTriggers = [];

    private GameCharacter? mCharacter;
    private bool waitForInput;

    public static bool UseTutorial { get; internal set; }

    /// <summary>Whether the player has passed all tutorial points of the level; always true outside the tutorial.</summary>
    public static bool AllTriggersCompleted => !LevelsController.INSTANCE.IsInTutorialMode || AllTutTriggers.TrueForAll(static trigger => !trigger.Enabled);

    // A tap in the upper left corner is meant for the button there.
    private static bool IsTapped => Input.TapDown && (Input.PointerPosition.X >= 0.3f * Screen.Width || Input.PointerPosition.Y <= 0.8f * Screen.Height);

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (!Enabled || !LevelsController.INSTANCE.IsInTutorialMode || other.SceneObject.Get<Hero>() is not { } head) return;
        mCharacter = head.SceneObject.FindAbove<GameCharacter>();
        LevelsController.INSTANCE.CurrentLevel.OrNull()?.LevelSoundtrackObject.OrNull()?.Pause();
        waitForInput = true;
        TutorialPrompt.INSTANCE?.Show();
    }

    protected override void OnEnable()
    {
        if (!UseTutorial) SceneObject.IsActive = false;
        else if (!AllTutTriggers.Contains(this)) AllTutTriggers.Add(this);
    }

    protected override void Start() { }

    protected override void Update()
    {
        if (!waitForInput || !IsTapped) return;
        Enabled = waitForInput = false;
        mCharacter.OrNull()?.ChangeDirection(false);
        LevelsController.INSTANCE.CurrentLevel.OrNull()?.LevelSoundtrackObject.OrNull()?.Resume(-1);
        TutorialPrompt.INSTANCE?.Hide();
        if (AllTriggersCompleted) TutorialInfo.INSTANCE?.Hide();
    }

    protected override void OnDisable() => AllTutTriggers.Remove(this);
}
