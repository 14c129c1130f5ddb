namespace Segno.Game;

/// <summary>Reports when the line passes the marks on its path. If the line misses two marks in a row, obstacles can follow the line sideways.</summary>
[ForLevels]
[IgnoredMembers("InputRecived", "CheckForInput")]
public sealed class GuideLineShift : Component
{
    private readonly List<HintTapField> guideTaps = [];
    private int nextTap = 1;

    // Whether the obstacles move when the line misses the next mark.
    private bool shiftNext;

    /// <summary>Whether the obstacles move sideways when the line misses two marks in a row.</summary>
    [Authored] public bool shift;
    [Authored] public Transform? obstacles;

    /// <summary>Parent of the marks that form the path of the line.</summary>
    [Authored] public Transform guideLine = null!;

    /// <summary>
    /// A mark counts as passed when its time differs from the current time by less than this number of seconds. `delay` is added to the difference.
    /// </summary>
    [Authored] public float triggerTimeOffset = 0.25f;
    [Authored] public float delay = -0.25f;

    /// <summary>Raised when the line passes close to a mark. If `shift` is false, the distance does not matter.</summary>
    [Authored] public Signal OnTurnPassAnims { get; set; } = new();

    /// <summary>Raised when the time of a mark comes, unless a miss of this mark would move the obstacles.</summary>
    [Authored] public Signal OnTurnTapAnims { get; set; } = new();

    /// <summary>Raised when the time of a mark comes, even if the line is far from the mark.</summary>
    [Authored] public Signal OnTimePassAnims { get; set; } = new();

    public static GuideLineShift? Instance => SceneSingleton<GuideLineShift>.Instance;

    /// <summary>The target x position of the obstacles' last movement, in world units.</summary>
    public float newX { get; private set; }

    /// <summary>Returns the index of the next mark. While a signal is raised, this is the mark that is being passed.</summary>
    public int GetIndex() => nextTap;

    public Vector3 GetTapPosition(int index) => guideTaps[Math.Clamp(index, 0, guideTaps.Count - 1)].Transform.Position;

    public void Reset(LevelBase level) => nextTap = FirstMark(level);

    /// <summary>Returns the index of the mark that a run expects first. The result is at least 1, because the first mark of the path does not count.</summary>
    internal int FirstMark(LevelBase? level)
    {
        var from = level.OrNull()?.StartPosition.OrNull()?.SoundtrackTime ?? 0;
        return Math.Max(guideTaps.FindIndex(tap => tap.triggerTime > from), 1);
    }

    protected override void Awake() => guideTaps.AddRange(guideLine.SceneObject.FindAll<HintTapField>());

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
        // The path is expected to lead to the left after marks with an odd index, and to the right after the others. If the line runs in the other
        // direction, place the next mark where the line will be.
        if (line.direction == (nextTap % 2 == 1 ? GameCharacter.DIRECTION.RIGHT : GameCharacter.DIRECTION.LEFT))
            newX += 2 * (place - next.Transform.Position.X);
        Tween.Position(this, obstacles, new(newX, 0, 0), (next.triggerTime - tap.triggerTime) / 2, Axes.X).SetEase(Ease.OutQuad);
    }
}
