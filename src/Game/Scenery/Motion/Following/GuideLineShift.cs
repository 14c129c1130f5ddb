namespace Segno.Game;

/// <summary>
/// Tells when the line passes the marks of its path. Where it has strayed from two of them in a row, the obstacles may follow it to the side.
/// </summary>
[ForLevels]
public sealed class GuideLineShift : Component
{
    private readonly List<HintTapField> guideTaps = [];
    private int nextTap = 1;

    // It was beside the last mark.
    private bool shiftNext;

    /// <summary>Whether the obstacles follow.</summary>
    [Authored] public bool shift;
    [Authored] public Transform? obstacles;

    /// <summary>Above the marks.</summary>
    [Authored] public Transform guideLine = null!;

    /// <summary>A mark counts as passed so many seconds about its time, which comes by the delay later.</summary>
    [Authored] public float triggerTimeOffset = 0.25f;
    [Authored] public float delay = -0.25f;

    /// <summary>A mark is passed on the path.</summary>
    public Signal OnTurnPassAnims = new();

    /// <summary>A mark is passed, and nothing is about to move.</summary>
    public Signal OnTurnTapAnims = new();

    /// <summary>Any mark is passed.</summary>
    public Signal OnTimePassAnims = new();

    public static GuideLineShift? Instance => SceneSingleton<GuideLineShift>.Instance;

    /// <summary>Where the obstacles have gone, or are going.</summary>
    public float newX { get; private set; }

    /// <summary>Number of the next mark, and while a signal is raised of the one that is passed.</summary>
    public int GetIndex() => nextTap;

    public Vector3 GetTapPosition(int index) => guideTaps[Math.Clamp(index, 0, guideTaps.Count - 1)].Transform.Position;

    public void Reset(LevelBase level) => nextTap = FirstMark(level);

    /// <summary>Number of the first mark behind the start of the level's next run. The mark at the start of the course never counts.</summary>
    internal int FirstMark(LevelBase? level)
    {
        var from = level.OrNone()?.StartPosition.OrNone()?.SoundtrackTime ?? 0;
        return Math.Max(guideTaps.FindIndex(tap => tap.triggerTime > from), 1);
    }

    protected override void Awake() => guideTaps.AddRange(guideLine.SceneObject.FindAll<HintTapField>(includeInactive: true));

    protected override void OnEnable() => Listen(LevelBase.LevelResetedEvent, Reset);

    protected override void Update()
    {
        if (nextTap >= guideTaps.Count || GameCharacter.Instance is not { Started: true } line) return;
        var tap = guideTaps[nextTap];
        if (Math.Abs(line.CurrentTime - LevelBase.GetZPosTime(null, tap.Transform.Position.Z) + delay) >= triggerTimeOffset) return;
        Pass(tap, line);
        nextTap++;
    }

    private void Pass(HintTapField tap, GameCharacter line)
    {
        if (!shiftNext) OnTurnTapAnims.Raise();
        if (!shift || Vector3.Distance(tap.Transform.Position, line.GetPosition) <= 2 * tap.triggerTapDistance)
        {
            shiftNext = false;
            OnTurnPassAnims.Raise();
        }
        else
        {
            if (shiftNext) Follow(tap, line);
            shiftNext = !shiftNext;
        }

        OnTimePassAnims.Raise();
    }

    private void Follow(HintTapField tap, GameCharacter line)
    {
        if (obstacles == null) return;
        var next = guideTaps[Math.Min(nextTap + 1, guideTaps.Count - 1)];
        var place = tap.Transform.Position.X;
        newX = obstacles.Position.X + line.GetPosition.X - place;
        // The line runs on the other side of its zigzag.
        if (line.direction == (nextTap % 2 == 1 ? GameCharacter.DIRECTION.RIGHT : GameCharacter.DIRECTION.LEFT))
            newX += 2 * (place - next.Transform.Position.X);
        Tween.Position(this, obstacles, new(newX, 0, 0), (next.triggerTime - tap.triggerTime) / 2, Axes.X).SetEase(Ease.OutQuad);
    }
}
