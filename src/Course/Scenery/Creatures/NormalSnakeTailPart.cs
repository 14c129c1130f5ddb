namespace Segno.Game;

/// <summary>A piece of a <see cref="NormalSnakeController"/>. It follows the path of the piece ahead.</summary>
[ForLevels]
public sealed class NormalSnakeTailPart : Component
{
    // Past positions of the piece ahead. This piece moves to the last one in the list.
    private readonly List<Vector3> nextPartPosList = [];
    private float nextPartSavePosGap;

    /// <summary>Number of past positions that are stored for the distance <see cref="TailGap"/>.</summary>
    [Authored] public int TailSavePosInterval;

    /// <summary>The allowed distance to the piece ahead, in units. If the distance is larger, this piece moves.</summary>
    [Authored] public float TailGap;

    /// <summary>Speed factor. A piece moves faster the further it is behind.</summary>
    [Authored] public float TailSpeed;

    /// <summary>The piece ahead; null for the first piece.</summary>
    public NormalSnakeTailPart? NextPart;

    public bool isPlaying { get; private set; }

    public void Play()
    {
        if (NextPart == null) return;
        isPlaying = true;
        nextPartSavePosGap = TailGap / Math.Max(TailSavePosInterval, 1);
        nextPartPosList.Add(NextPart.Transform.Position);
    }

    public void Stop()
    {
        if (NextPart != null) isPlaying = false;
    }

    public void Reset()
    {
        (Transform.LocalPosition, Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        nextPartPosList.Clear();
    }

    public void AddPosAtBegginingNextPartPosList(Vector3 position) => nextPartPosList.Insert(0, position);

    protected override void Update()
    {
        if (!isPlaying || NextPart == null) return;
        var leader = NextPart.Transform.Position;
        if (nextPartPosList.Count == 0 || Vector3.Distance(leader, nextPartPosList[0]) > nextPartSavePosGap) AddPosAtBegginingNextPartPosList(leader);
        var dist = Vector3.Distance(Transform.Position, leader);
        if (dist <= TailGap) return;
        var nextPartPos = nextPartPosList[^1];
        Transform.Position = Maths.Lerp(Transform.Position, nextPartPos, Math.Clamp(Clock.FrameTime * TailSpeed * dist, 0, 1));
        if (Vector3.Distance(Transform.Position, nextPartPos) < nextPartSavePosGap) nextPartPosList.RemoveAt(nextPartPosList.Count - 1);
    }
}
