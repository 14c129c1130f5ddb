namespace Segno.Game;

// The directions of the line and the pieces of its tail.
public sealed partial class GameCharacter
{
    private Quaternion OffsetVecRot = Quaternion.Identity;
    private LineContainer? currentLine;
    private bool haveTail = true;

    /// <summary>The parent of the unused tail pieces. It must be inactive, because the pieces are not hidden one by one.</summary>
    [Authored] public SceneObject LinePool = null!;
    [Authored] public SceneObject LiveLines = null!;

    public LinePool LinePoolScript => LinePool.Get<LinePool>()!;

    /// <summary>Whether new tail pieces are visible.</summary>
    public bool HaveTail { get => haveTail; set => haveTail = value; }
    public Quaternion CurrentLineRotation => currentLine.OrNull()?.Transform.Rotation ?? Quaternion.Identity;

    /// <summary>Rotates all directions of the line, for a part of the course that runs in another direction.</summary>
    public void SetOffsetVecRot(Quaternion rotation)
    {
        OffsetVecRot = rotation;
        TurnTail();
    }

    public Quaternion GetOffsetVecRot() => OffsetVecRot;

    public void StopTheLine() => currentLine.OrNull()?.StopLine();

    public void TrimTail()
    {
        if (currentLine == null) return;
        var rotation = currentLine.Transform.LocalRotation;
        CreateNewLine();
        currentLine.OrNull()?.Rotate(rotation);
    }

    public void TrimTail(Contact contact)
    {
        TrimTail();
        HitEffect.INSTANCE?.Show(contact, HeroObject.HeroMaterial);
    }

    /// <summary>Returns the whole tail to the pool.</summary>
    public void ClearHaracter() => LineTail.TakeBack(LinePool, LiveLines);

    private void TurnTail()
    {
        currentLine.OrNull()?.UpdateLine();
        CreateNewLine();
        UpdateMoveVector();
    }

    private void UpdateMoveVector()
    {
        moveVector = Vector3.Normalize(Transform.DirectionToWorld(Vector3.Transform(LineTail.WayOf(_direction), OffsetVecRot)));
        RotateCurrentLine();
        HeroObject.Rotate(_direction, OffsetVecRot);
    }

    private void RotateCurrentLine() => currentLine.OrNull()?.Rotate(LineTail.TurnOf(_direction) * OffsetVecRot);

    private void CreateNewLine()
    {
        if (allowFloat) return;
        currentLine.OrNull()?.StopLine();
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
        // Rotate the piece even if the next one follows at once, because the part at its start (`Ending`) stays visible.
        RotateCurrentLine();
        currentLine!.StartLine(HeroObject.Transform, _direction);
    }
}
