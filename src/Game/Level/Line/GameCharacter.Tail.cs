namespace Segno.Game;

// Directions, and the pieces of the tail that mark each turn.
public sealed partial class GameCharacter
{
    private static readonly Vector3 LeftVec = new(-1, 0, 1);
    private static readonly Vector3 RightVec = new(1, 0, 1);
    private static readonly Quaternion LeftVecRot = Maths.FromEuler(new(0, 45, 0));
    private static readonly Quaternion RightVecRot = Maths.FromEuler(new(0, 135, 0));
    private static readonly Quaternion StraightVecRot = Maths.FromEuler(new(0, 90, 0));

    private Quaternion OffsetVecRot = Quaternion.Identity;
    private LineContainer? currentLine;
    private bool haveTail = true;

    /// <summary>Holds the free pieces; switched off, since they are not hidden one by one.</summary>
    [Authored] public SceneObject LinePool = null!;
    [Authored] public SceneObject LiveLines = null!;

    public LinePool LinePoolScript => LinePool.Get<LinePool>()!;

    /// <summary>Whether the pieces that are laid from now on show.</summary>
    public bool HaveTail { get => haveTail; set => haveTail = value; }
    public Quaternion CurrentLineRotation => currentLine.OrNone()?.Transform.Rotation ?? Quaternion.Identity;

    /// <summary>Turns all directions, for a course that runs another way.</summary>
    public void SetOffsetVecRot(Quaternion rotation)
    {
        OffsetVecRot = rotation;
        TurnTail();
    }

    public Quaternion GetOffsetVecRot() => OffsetVecRot;

    public void StopTheLine() => currentLine.OrNone()?.StopLine();

    public void TrimTail()
    {
        if (currentLine == null) return;
        var rotation = currentLine.Transform.LocalRotation;
        CreateNewLine();
        currentLine.OrNone()?.Rotate(rotation);
    }

    public void TrimTail(Contact contact)
    {
        TrimTail();
        HitEffect.INSTANCE?.Show(contact, HeroObject.HeroMaterial);
    }

    /// <summary>Takes the whole tail back into the pool.</summary>
    public void ClearHaracter()
    {
        while (LiveLines.Children.Count > 0)
        {
            var line = LiveLines.Children[0];
            line.SetParent(LinePool, keepWorldPose: false);
            line.Transform.LocalPosition = Vector3.Zero;
        }
    }

    private void TurnTail()
    {
        currentLine.OrNone()?.UpdateLine();
        CreateNewLine();
        UpdateMoveVector();
    }

    private void UpdateMoveVector()
    {
        var way = _direction switch { DIRECTION.RIGHT => RightVec, DIRECTION.LEFT => LeftVec, _ => Vector3.UnitZ };
        moveVector = Vector3.Normalize(Transform.DirectionToWorld(Vector3.Transform(way, OffsetVecRot)));
        RotateCurrentLine();
        HeroObject.Rotate(_direction, OffsetVecRot);
    }

    private void RotateCurrentLine()
    {
        var rotation = _direction switch { DIRECTION.RIGHT => RightVecRot, DIRECTION.LEFT => LeftVecRot, _ => StraightVecRot };
        currentLine.OrNone()?.Rotate(rotation * OffsetVecRot);
    }

    private void CreateNewLine()
    {
        if (allowFloat) return;
        currentLine.OrNone()?.StopLine();
        TakeNextLine();
        if (currentLine == null) return;
        currentLine.Transform.Position = GetPosition;
        StartCurrentLine();
    }

    // With an empty pool the oldest piece of the tail serves again.
    private void TakeNextLine()
    {
        var source = LinePool.Children.Count > 0 ? LinePool : LiveLines;
        currentLine = source.Children.Count > 0 ? source.Children[0].Get<LineContainer>() : null;
        if (currentLine == null) return;
        currentLine.SceneObject.IsActive = haveTail;
        currentLine.Reset();
    }

    private void StartCurrentLine()
    {
        currentLine!.Reset();
        if (currentLine.SceneObject.Parent == LiveLines) currentLine.SceneObject.MoveToLast();
        else currentLine.SceneObject.SetParent(LiveLines);
        // Also a piece that a landing replaces at once leaves its mark on the floor.
        RotateCurrentLine();
        currentLine.StartLine(HeroObject.Transform, _direction);
    }
}
