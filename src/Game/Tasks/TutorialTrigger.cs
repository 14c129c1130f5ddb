namespace Segno.Game;

/// <summary>
/// A place where a practice course stops the run and waits for the tap. It brings its own volume, and is not there as long as the switch is off.
/// </summary>
public sealed class TutorialTrigger : Trigger, IVolumeListener
{
    private static readonly List<TutorialTrigger> AllTutTriggers = [];

    private GameCharacter? mCharacter;
    private bool waitForInput;

    public static bool UseTutorial { get; internal set; }

    /// <summary>The player has been through all that the level has.</summary>
    public static bool AllTriggersCompleted => !LevelsController.INSTANCE.IsInTutorialMode || AllTutTriggers.TrueForAll(static trigger => !trigger.Enabled);

    // A tap in the upper left corner is meant for the button there.
    private static bool IsTapped => Input.TapDown && (Input.PointerPosition.X >= 0.3f * Screen.Width || Input.PointerPosition.Y <= 0.8f * Screen.Height);

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (!Enabled || !LevelsController.INSTANCE.IsInTutorialMode || other.SceneObject.Get<Hero>() is not { } head) return;
        mCharacter = head.SceneObject.FindAbove<GameCharacter>();
        LevelsController.INSTANCE.CurrentLevel.OrNone()?.LevelSoundtrackObject.OrNone()?.Pause();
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
        mCharacter.OrNone()?.ChangeDirection(false);
        LevelsController.INSTANCE.CurrentLevel.OrNone()?.LevelSoundtrackObject.OrNone()?.Resume(-1);
        TutorialPrompt.INSTANCE?.Hide();
        if (AllTriggersCompleted) TutorialInfo.INSTANCE?.Hide();
    }

    protected override void OnDisable() => AllTutTriggers.Remove(this);
}
