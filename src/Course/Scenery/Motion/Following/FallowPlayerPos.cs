namespace Segno.Game;

/// <summary>Base of objects that follow the line's head, either always or only between two positions.</summary>
[ForLevels]
public abstract class FallowPlayerPos : Component
{
    // The object starts to follow when the head is less than `Reach` units beside the first position, or more than `LatestStart` units beyond it.
    private const float Reach = 1;
    private const float LatestStart = 10;

    /// <summary>Whether the object follows everywhere, not only between `beginingPosition` and `endingPosition`.</summary>
    [Authored] public bool fallowAlways;
    [Authored] public Transform? beginingPosition;
    [Authored] public Transform? endingPosition;
    [Authored] public Vector3 offset;
    [Authored] public bool fallowing;

    protected override void Awake() => fallowing |= fallowAlways;

    protected override void LateUpdate()
    {
        if (GameCharacter.Instance is not { } line) return;
        var head = line.GetPosition;
        if (fallowing) Transform.Position = head + offset;
        if (fallowAlways || beginingPosition == null || endingPosition == null) return;

        var (begin, end) = (beginingPosition.Position, endingPosition.Position);
        if (head.Z < begin.Z) StandAt(begin);
        else if (head.Z < end.Z) fallowing |= MathF.Abs(head.X - begin.X) < Reach || head.Z - begin.Z > LatestStart;
        else if (head.Z > end.Z && fallowing) StandAt(end);
    }

    private void StandAt(Vector3 place)
    {
        fallowing = false;
        Transform.Position = place;
    }
}
