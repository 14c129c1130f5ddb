namespace Segno.Game;

// Directions, and the pieces of the tail that mark each turn.
public sealed partial class GameCharacter
{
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
    public void ClearHaracter() => LineTail.TakeBack(LinePool, LiveLines);

    private void TurnTail()
    {
        currentLine.OrNone()?.UpdateLine();
        CreateNewLine();
        UpdateMoveVector();
    }

    private void UpdateMoveVector()
    {
        moveVector = Vector3.Normalize(Transform.DirectionToWorld(Vector3.Transform(LineTail.WayOf(_direction), OffsetVecRot)));
        RotateCurrentLine();
        HeroObject.Rotate(_direction, OffsetVecRot);
    }

    private void RotateCurrentLine() => currentLine.OrNone()?.Rotate(LineTail.TurnOf(_direction) * OffsetVecRot);

    private void CreateNewLine()
    {
        if (allowFloat) return;
        currentLine.OrNone()?.StopLine();
        TakeNextLine();
        if (currentLine == null) return;
        currentLine.Transform.Position = GetPosition;
        StartCurrentLine();
    }

    private void TakeNextLine()
    {
        currentLine = LineTail.FindNext(LinePool, LiveLines);
        if (currentLine == null) return;
        currentLine.SceneObject.IsActive = haveTail;
        currentLine.Reset();
    }

    private void StartCurrentLine()
    {
        LineTail.Lay(currentLine!, LiveLines);
        // Also a piece that a landing replaces at once leaves its mark on the floor.
        RotateCurrentLine();
        currentLine!.StartLine(HeroObject.Transform, _direction);
    }
}
