using System.Globalization;

namespace Segno.Game;

/// <summary>
/// The recorded turns of a level's course. In automatic play, this component moves the head to the position of each turn and turns the line
/// there. It can also show the turns in advance, and count the taps that are on time.
/// </summary>
[ForLevels]
public sealed class AutoPlayController : Component
{
    private const string HintPath = "Course/TurnHint";

    // The number of turns that `FindDue` checks, starting with the next one.
    private const int Foresight = 10;

    // A tolerance in seconds. If a run starts from a checkpoint, turns up to this long after its start time count as done.
    private const float PassedTurns = 0.15f;

    private static readonly Vector3 hintParticleOffset = new(0, -0.4f, 0);

    private LevelBase? ownerLevel;
    private ParticleSystem? hintParticles;
    private int nextHintIndex;
    private int nextTurnIndex;
    private int nextTapIndex;
    private float hintLeadTime;
    private bool showHints;
    private bool toggleFlag;
    private bool startFromSavePosition;

    [Authored] private List<TriggerMoment> triggerMoments = [];

    /// <summary>An offset in seconds that `RegisterTriggerTime` adds to the time of a turn.</summary>
    [Authored] public float offset;
    [Authored] public bool countPerfectTaps = true;

    /// <summary>
    /// The number of accurate taps before a perfect streak can begin. The error of an accurate tap is below `PerfectTapTimeOffset` seconds.
    /// </summary>
    [Authored] public int PerfectStartAmount = 10;
    [Authored] public float PerfectTapTimeOffset = 0.1f;
    [Authored] public bool sortTriggerTimesByPos = true;

    /// <summary>Whether automatic play is always on, no matter what the global switch says.</summary>
    [Authored] public bool EditorForceAutoPlay;

    /// <summary>The recorded turns.</summary>
    public IReadOnlyList<TriggerMoment> TriggerMoments => triggerMoments;

    /// <summary>The number of accurate taps in this run. After a turn without an accurate tap, no further taps count.</summary>
    public int perfectTapCount { get; private set; }
    public bool perfectStreak { get; private set; }

    private bool IsPlaying => toggleFlag || EditorForceAutoPlay;

    // A course that was loaded as a scene is not below its level. As only one level is open at a time, use the current one.
    private LevelBase? OwnerLevel => ownerLevel != null ? ownerLevel : LevelsController.INSTANCE.CurrentLevel;

    public void Toggle(bool on) => toggleFlag = on;

    /// <summary>Shows at most one turn in advance and performs at most one turn. `time` is the level time in seconds.</summary>
    public void UpdateTime(float time)
    {
        if (showHints && FindDue(nextHintIndex, time + hintLeadTime) is >= 0 and var hint)
        {
            nextHintIndex = hint + 1;
            hintParticles.OrNull()?.Emit(1, triggerMoments[hint].position + hintParticleOffset);
        }

        // While the line is on a vehicle, the tap must reach the vehicle instead of turning the line.
        var isCarried = GameCharacter.Instance is { IsCarried: true };
        if (!IsPlaying || OwnerLevel.OrNull() is not { } level || level.LiveHaracter() == null && !isCarried
            || FindDue(nextTurnIndex, time) is not (>= 0 and var turn))
            return;
        nextTurnIndex = turn + 1;
        if (isCarried) level.OnInputRecived.Raise(time);
        if (level.LiveHaracter().OrNull() is not { } line) return;
        var head = line.HeroObject.Transform;
        head.Position = triggerMoments[turn].position with { Y = head.Position.Y };
        line.ChangeDirection(true);
    }

    public void PlayerTapped(float time)
    {
        if (!countPerfectTaps) return;
        perfectStreak |= perfectTapCount >= PerfectStartAmount;
        if (nextTapIndex >= triggerMoments.Count) return;
        if (Math.Abs(triggerMoments[nextTapIndex].time - time) < PerfectTapTimeOffset)
        {
            perfectTapCount++;
            nextTapIndex++;
        }
        else
        {
            perfectStreak = false;
        }
    }

    public void RegisterTriggerTime(float time, Vector3 position, Transform? lineTurnRef = null) =>
        triggerMoments.Add(new() { time = offset + time, position = position, lineTurnRef = lineTurnRef });

    public void ClearTriggerData() => triggerMoments.Clear();

    protected override void Awake()
    {
        toggleFlag = AutoPlayControllerToggle.ToggleFlag;
        Listen(LevelBase.LevelStartFromSavePosition, LevelStartedFromSavePosition);
        Listen(LevelBase.LevelResetedEvent, ForgetSavePosition);
        Listen(LevelBase.LevelLoadedEvent, ForgetSavePosition);
        Listen(LevelBase.LevelHeroKilled, ForgetSavePosition);
        Listen(LevelBase.LevelResumedEvent, TakeControls);
    }

    protected override void Start()
    {
        hintParticles = SceneObject.Find<ParticleSystem>();
        ownerLevel = SceneObject.FindAbove<LevelBase>();
        Listen(LevelBase.LevelStarted, LevelStarted);
        if (sortTriggerTimesByPos) triggerMoments.Sort(static (a, b) => a.position.Z.CompareTo(b.position.Z));
    }

    private void LevelStarted(LevelBase level)
    {
        nextHintIndex = nextTapIndex = perfectTapCount = 0;
        if (!startFromSavePosition) nextTurnIndex = 0;
        perfectStreak = false;
        ReadHintSettings();
        TakeControls(level);
    }

    private void TakeControls(LevelBase level)
    {
        if (toggleFlag) GameCharacter.Instance?.DisableInput();
    }

    private void ReadHintSettings()
    {
        var leadTime = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.HintPathTimeOffset, "0.5");
        hintLeadTime = float.TryParse(leadTime, NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;
        showHints = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.ShowHintPath, false);
        if (showHints && hintParticles == null) hintParticles = World.Create(HintPath, SceneObject)?.Get<ParticleSystem>();
        if (hintParticles != null) hintParticles.StartLifetime = new(2 * hintLeadTime, 2 * hintLeadTime);
    }

    private void LevelStartedFromSavePosition(LevelBase level, float time)
    {
        startFromSavePosition = true;
        nextTurnIndex = 0;
        for (var i = 0; i < Math.Min(nextTurnIndex + Foresight, triggerMoments.Count); i++)
            if (triggerMoments[i].time <= time + PassedTurns) nextTurnIndex = i + 1;
        showHints = false;
    }

    private void ForgetSavePosition(LevelBase level) => startFromSavePosition = false;

    private int FindDue(int first, float time)
    {
        for (var i = first; i < Math.Min(first + Foresight, triggerMoments.Count); i++)
            if (triggerMoments[i].time <= time) return i;
        return -1;
    }

    /// <summary>A turn: its level time in seconds and the position of the head.</summary>
    public struct TriggerMoment
    {
        public float time;
        public Vector3 position;

        /// <summary>The tail piece that was laid at this turn. The game does not use it.</summary>
        public Transform? lineTurnRef;
    }
}
