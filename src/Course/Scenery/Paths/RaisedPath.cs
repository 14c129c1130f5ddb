namespace Segno.Game;

/// <summary>
/// A part of the path that rises and sinks. The line follows its height, and taps turn the line as on the ground. A line that leaves this path falls.
/// </summary>
[ForLevels]
[UpdateOrder(-9)]
public sealed class RaisedPath : Component
{
    // The height of the line's head above the path, in world units.
    private const float HeadHeight = 0.5f;

    // How far the middle of the head may lie beyond the edge of the path, in world units.
    private const float Overhang = 0.4f;

    // A line that is lower than this distance below the path has fallen and is not lifted again, in world units.
    private const float FallDepth = 1;

    // The length of a piece of the tail, in world units. Short pieces follow the slope of the path.
    private const float PieceLength = 1.2f;

    // The time in seconds for which a piece of the tail falls before it is hidden.
    private const float FallTime = 1.2f;

    private static readonly Quaternion PieceTurn = Maths.FromEuler(new(0, 90, 0));

    private readonly Queue<(LineContainer Piece, double Time, Vector3 Place)> laid = [];
    private GameCharacter? rider;
    private LineContainer? piece;
    private GameCharacter.DIRECTION pieceDirection;

    /// <summary>Points on the middle of the path, in the order in which the line reaches them. Each point lies farther ahead than the one before.</summary>
    [Authored] public Vector3[] points = [];

    /// <summary>The width of the path in world units.</summary>
    [Authored] public float width = 2.6f;

    /// <summary>The time in seconds after which a piece of the tail falls down; 0 if the tail stays.</summary>
    [Authored] public float tailTime;

    protected override void Start() => Listen(LevelBase.LevelResetedEvent, _ => Reset());

    protected override void OnDisable() => Reset();

    protected override void Update()
    {
        DropTail();
        if (points.Length < 2 || GameCharacter.Instance is not { Started: true } line) return;
        var place = line.GetPosition;
        var surface = SurfaceBelow(place);
        if (rider != null)
        {
            if (surface is null) Release(line);
            else Carry(line, surface.Value);
            return;
        }

        if (surface is not { } height || line.IsJumping || line.IsCarried) return;
        if (place.Y < height + HeadHeight - FallDepth && !InstantRevivalController.IsSteering) return;
        Catch(line, height);
    }

    private void Catch(GameCharacter line, float height)
    {
        rider = line;
        // The line hides the last piece of its tail when it begins to float. On the way to this path, the piece has to stay.
        var last = line.LiveLines.Children.Count > 0 ? line.LiveLines.Children[^1].Get<LineContainer>() : null;
        var isSeen = last != null && last.Box.IsActive;
        line.HeroStartedFloating(height + HeadHeight);
        if (last != null)
        {
            last.StopLine();
            last.Box.IsActive = isSeen;
        }

        BeginPiece(line);
    }

    // Returns the height of the path below a position, or null if the path is not there.
    private float? SurfaceBelow(Vector3 place)
    {
        if (place.Z < points[0].Z || place.Z >= points[^1].Z) return null;
        var next = 1;
        while (points[next].Z <= place.Z) next++;
        var from = points[next - 1];
        var to = points[next];
        var middle = Vector3.Lerp(from, to, (place.Z - from.Z) / (to.Z - from.Z));
        // The path runs diagonally, so its edge is farther away along the x axis than its width tells.
        var across = MathF.Abs(place.X - middle.X) / GameCharacter.DiagonalLength;
        return across <= width / 2 + Overhang ? middle.Y : null;
    }

    private void Carry(GameCharacter line, float height)
    {
        var head = line.HeroObject.Transform;
        head.Position = head.Position with { Y = height + HeadHeight };
        if (line.direction != pieceDirection || (piece != null && piece.Length > PieceLength)) BeginPiece(line);
        StretchPiece(EndAt(head));
    }

    private void Release(GameCharacter line)
    {
        var hasArrived = line.GetPosition.Z >= points[^1].Z;
        Forget();
        line.HeroStopedFloating();
        // Begins a new piece of the tail on the ground, although the direction does not change.
        if (hasArrived) line.SetOffsetVecRot(line.GetOffsetVecRot());
    }

    private void BeginPiece(GameCharacter line)
    {
        // On a straight part, the piece ends slightly behind the beginning of the next one. At a turn, it fills the corner.
        var overlap = line.direction == pieceDirection ? 0.1f : 1;
        if (piece != null) StretchPiece(Vector3.Lerp(line.GetPosition, EndAt(line.HeroObject.Transform), overlap));
        pieceDirection = line.direction;
        piece = line.HaveTail ? LineTail.FindNext(line.LinePool, line.LiveLines) : null;
        if (piece == null) return;
        LineTail.Lay(piece, line.LiveLines);
        piece.SceneObject.IsActive = true;
        piece.Transform.Position = line.GetPosition;
        if (tailTime > 0) laid.Enqueue((piece, Clock.Time, line.GetPosition));
        piece.StartLine(line.HeroObject.Transform, pieceDirection);
        StretchPiece(EndAt(line.HeroObject.Transform));
    }

    private Vector3 EndAt(Transform head) => piece == null ? head.Position : head.ToWorld(piece.BoxScaleHeadOffset);

    // Lets the piece of the tail reach to a point, up or down the slope.
    private void StretchPiece(Vector3 end)
    {
        if (piece == null) return;
        var way = end - piece.Transform.Position;
        var level = (way with { Y = 0 }).Length();
        if (level > 0.01f)
        {
            var angles = new Vector3(MathF.Atan2(way.Y, level), MathF.Atan2(-way.X, -way.Z), 0) * Maths.Degrees;
            piece.Transform.Rotation = Maths.FromEuler(angles) * Quaternion.Inverse(PieceTurn);
        }

        piece.ScaleBox(end);
    }

    private void DropTail()
    {
        foreach (var (fallen, time, place) in laid)
        {
            var seconds = (float)(Clock.Time - time) - tailTime;
            if (seconds <= 0) break;
            fallen.Transform.Position = place + Physics.Gravity * (seconds * seconds / 2);
        }

        while (laid.Count > 0 && Clock.Time - laid.Peek().Time > tailTime + FallTime) laid.Dequeue().Piece.SceneObject.IsActive = false;
    }

    private void Reset()
    {
        laid.Clear();
        Forget();
    }

    private void Forget()
    {
        rider = null;
        piece = null;
    }
}
