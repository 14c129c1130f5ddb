namespace Segno.Game;

/// <summary>Raises an event at the taps of a level's song while the menu plays this song, so that decorations can move to the beat.</summary>
[ForLevels]
public sealed class LevelTimeAnimHelper : Component
{
    private LevelBase? currentLevel;
    private float[] actionTimes = [];
    private float lastTime;
    private int index;
    private bool isActive;

    [Authored] public bool startOnlyWhenUnlocked = true;
    [Authored] public LevelInAppName activeLevel;
    [Authored] public Signal actionEvent { get; set; } = new();

    /// <summary>Raised when `actionEvent` stops, because the menu has moved on to another level.</summary>
    [Authored] public Signal levelHideEvent { get; set; } = new();

    /// <summary>Position in the level's menu music in seconds; 0 while this music does not play.</summary>
    public float currentTime => currentLevel.OrNull()?.LevelSoundtrackObject.OrNull()?.MenuMusicTime ?? 0;

    public void LevelChangedFadeCompleted(LevelBase? level)
    {
        if (level == null) return;
        if (level.LevelInAppName != activeLevel)
        {
            if (isActive) levelHideEvent.Raise();
            isActive = false;
        }
        else if (!startOnlyWhenUnlocked || Surroundings.Instance.IsUnlocked(level.LevelInAppName))
        {
            currentLevel = level;
            if (LineCustomizationController.LevelClickTimes(activeLevel, false) is not { } times) return;
            actionTimes = times;
            InitTime();
            isActive = true;
        }
    }

    protected override void Awake() => Listen(LevelsController.FocusShown, LevelChangedFadeCompleted);

    protected override void OnEnable() => LevelChangedFadeCompleted(LevelsController.Focus);

    protected override void OnDisable() => isActive = false;

    protected override void Update()
    {
        if (!isActive) return;
        var time = currentTime;
        if (lastTime > time) InitTime();
        if (index >= actionTimes.Length || time <= actionTimes[index]) return;
        if (actionTimes[index] > 0) actionEvent.Raise();
        lastTime = time;
        // After the last tap, the index is past the end of the list.
        index++;
    }

    // Finds the last tap that has already passed, or the first tap if none has passed.
    private void InitTime()
    {
        lastTime = currentTime;
        index = Math.Max(Array.FindLastIndex(actionTimes, time => lastTime > time), 0);
    }
}
