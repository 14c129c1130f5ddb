namespace Segno.Game;

/// <summary>
/// Plays any level whose turns are known. Taps when the line reaches the next corner, not at the recorded time, so that errors do not add up. On a
/// vehicle, uses the recorded times.
/// </summary>
[UpdateOrder(-25)]
public sealed class ScriptedPlayer : Component
{
    private LevelBase? level;
    private Vector3 legStart;
    private float miss;

    /// <summary>The typical error in seconds that is added to each tap; 0 adds none.</summary>
    [Authored] public float HumanError { get; set; }

    /// <summary>The largest error in seconds that is added to a tap.</summary>
    [Authored] public float LargestError { get; set; } = 0.06f;

    /// <summary>Whether to take the path along all diamonds.</summary>
    [Authored] public bool TakesDiamonds { get; set; }

    /// <summary>The index of the recorded path to take, from 0. Ignored if <see cref="TakesDiamonds"/> is set.</summary>
    [Authored] public int Road { get; set; }

    /// <summary>The turns of the chosen path.</summary>
    public IReadOnlyList<AutoPlayController.TriggerMoment> Turns { get; private set; } = [];

    /// <summary>The number of taps by this component since the level last started.</summary>
    public int Taps { get; private set; }

    /// <summary>The number of recorded paths that <see cref="Road"/> can choose; 1 if there are none.</summary>
    public static int Roads => Ways() is [var first, ..] and var ways ? ways.Count(way => way.TriggerMoments.Count == first.TriggerMoments.Count) : 1;

    /// <summary>The index in <see cref="Turns"/> of the next turn.</summary>
    public int NextTurn { get; private set; }

    protected override void Awake() => Listen(LevelBase.LevelStarted, Begin);

    protected override void Update()
    {
        if (level == null || NextTurn >= Turns.Count || level.getPauseStatus()) return;
        // Tap up to half a frame early: waiting for the next frame would miss the moment by more.
        if (!(SecondsLeft(level) <= Clock.FrameTime / 2 - miss)) return;
        level.InvokeInput(false);
        legStart = Turns[NextTurn].position;
        Taps++;
        NextTurn++;
        PickMiss();
    }

    // Returns the seconds until the next turn, or null if no line is running. A vehicle cuts the corners, so there the time of the song is used.
    private float? SecondsLeft(LevelBase level)
    {
        if (GameCharacter.Instance is { IsCarried: true }) return Turns[NextTurn].time - level.CurrentTime;
        if (level.LiveHaracter().OrNull() is not { } line) return null;
        var corner = Turns[NextTurn].position;
        return Vector3.Dot(corner - line.GetPosition, Vector3.Normalize((corner - legStart) with { Y = 0 })) / Hero.SPEED;
    }

    private void Begin(LevelBase level)
    {
        this.level = level;
        var ways = Ways();
        Turns = ways.Count == 0 ? [] : ways[TakesDiamonds ? ^1 : Road % Roads].TriggerMoments;
        var start = level.InitStartPosition.OrNull()?.SoundtrackTime ?? 0;
        Taps = NextTurn = 0;
        while (NextTurn < Turns.Count && Turns[NextTurn].time <= start) NextTurn++;
        legStart = GameCharacter.Instance?.GetPosition ?? Vector3.Zero;
        PickMiss();
    }

    // Returns the paths of the course, those with fewer turns first. The path along the diamonds has the most turns.
    private static List<AutoPlayController> Ways() => [.. World.FindAll<AutoPlayController>().OrderBy(static way => way.TriggerMoments.Count)];

    // Chooses the error of the next tap. The sum of three random numbers resembles a human player: errors are mostly small, sometimes larger.
    private void PickMiss() =>
        miss = Math.Clamp(HumanError * (Chance.Range(-1f, 1) + Chance.Range(-1f, 1) + Chance.Range(-1f, 1)), -LargestError, LargestError);
}
