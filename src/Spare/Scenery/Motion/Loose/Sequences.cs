namespace Segno.Game;

/// <summary>
/// Moves its target to the height 2 and to the side, rotates and flattens it. The movement plays four times, alternately forwards and backwards.
/// </summary>
[ForLevels]
public sealed class Sequences : Component
{
    [Authored] public Transform target = null!;

    protected override void Start() => Tween.Sequence(this)
        .Append(Tween.Position(this, target, target.Position with { Y = 2 }, 1, Axes.Y))
        .Join(Tween.Rotation(this, target, new Vector3(0, 135, 0), 1))
        .Append(Tween.Scale(this, target, target.LocalScale with { Y = 0.2f }, 1))
        .Insert(0, Tween.Position(this, target, target.Position + new Vector3(4, 0, 0), 2, Axes.X))
        .SetLoops(4, LoopKind.Yoyo);
}
