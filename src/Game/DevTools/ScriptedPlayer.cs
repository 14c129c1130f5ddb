namespace Segno.Game;

/// <summary>
/// Plays any level that knows its turns: taps when the head comes to the next corner of the course, not at recorded times, so that it
/// never drifts off the path.
/// </summary>
[UpdateOrder(-25)]
public sealed class ScriptedPlayer : Component
{
    private LevelBase? level;
    private Vector3 legStart;
    private float miss;

    /// <summary>Usual distance of a tap from its moment, in seconds; 0 plays exactly.</summary>
    [Authored] public float HumanError { get; set; }

    /// <summary>No tap misses by more seconds than these: what everybody must be allowed.</summary>
    [Authored] public float LargestError { get; set; } = 0.06f;

    /// <summary>Goes the way past all diamonds.</summary>
    [Authored] public bool TakesDiamonds { get; set; }

    /// <summary>Where the path splits, the road that it takes, counted from 0.</summary>
    [Authored] public int Road { get; set; }

    /// <summary>The turns of its way, in the order of the course.</summary>
    public IReadOnlyList<AutoPlayController.TriggerMoment> Turns { get; private set; } = [];

    /// <summary>Taps made in this run.</summary>
    public int Taps { get; private set; }

    /// <summary>How many roads the course has where it has the most.</summary>
    public static int Roads => Ways() is [var first, ..] and var ways ? ways.Count(way => way.TriggerMoments.Count == first.TriggerMoments.Count) : 1;

    /// <summary>The turn that comes next.</summary>
    public int NextTurn { get; private set; }

    protected override void Awake() => Listen(LevelBase.LevelStarted, Begin);

    protected override void Update()
    {
        if (level == null || NextTurn >= Turns.Count || level.getPauseStatus()) return;
        // Half a frame early is as near as half a frame late.
        if (!(SecondsLeft(level) <= Clock.FrameTime / 2 - miss)) return;
        level.InvokeInput(false);
        legStart = Turns[NextTurn].position;
        Taps++;
        NextTurn++;
        PickMiss();
    }

    // None while nobody runs. A vehicle cuts the corners: there the song tells.
    private float? SecondsLeft(LevelBase level)
    {
        if (GameCharacter.Instance is { IsCarried: true }) return Turns[NextTurn].time - level.CurrentTime;
        if (level.LiveHaracter().OrNone() is not { } line) return null;
        var corner = Turns[NextTurn].position;
        return Vector3.Dot(corner - line.GetPosition, Vector3.Normalize((corner - legStart) with { Y = 0 })) / Hero.SPEED;
    }

    private void Begin(LevelBase level)
    {
        this.level = level;
        var ways = Ways();
        Turns = ways.Count == 0 ? [] : ways[TakesDiamonds ? ^1 : Road % Roads].TriggerMoments;
        var start = level.InitStartPosition.OrNone()?.SoundtrackTime ?? 0;
        Taps = NextTurn = 0;
        while (NextTurn < Turns.Count && Turns[NextTurn].time <= start) NextTurn++;
        legStart = GameCharacter.Instance?.GetPosition ?? Vector3.Zero;
        PickMiss();
    }

    // The way past the diamonds has the most turns; all others have the same number.
    private static List<AutoPlayController> Ways() => [.. World.FindAll<AutoPlayController>().OrderBy(static way => way.TriggerMoments.Count)];

    // Three dice together miss like a hand does: mostly a little, sometimes more.
    private void PickMiss() =>
        miss = Math.Clamp(HumanError * (Chance.Range(-1f, 1) + Chance.Range(-1f, 1) + Chance.Range(-1f, 1)), -LargestError, LargestError);
}
