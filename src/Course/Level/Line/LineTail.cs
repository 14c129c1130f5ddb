namespace Segno.Game;

/// <summary>Shared code of all lines: the directions, and the exchange of tail pieces between the pool and the floor.</summary>
internal static class LineTail
{
    private static readonly Vector3 LeftVec = Vector3.Normalize(new(-1, 0, 1));
    private static readonly Vector3 RightVec = Vector3.Normalize(new(1, 0, 1));
    private static readonly Quaternion LeftVecRot = Maths.FromEuler(new(0, 45, 0));
    private static readonly Quaternion RightVecRot = Maths.FromEuler(new(0, 135, 0));
    private static readonly Quaternion StraightVecRot = Maths.FromEuler(new(0, 90, 0));

    /// <summary>Returns the unit vector of a direction.</summary>
    public static Vector3 WayOf(GameCharacter.DIRECTION direction) =>
        direction switch { GameCharacter.DIRECTION.RIGHT => RightVec, GameCharacter.DIRECTION.LEFT => LeftVec, _ => Vector3.UnitZ };

    /// <summary>Returns the rotation of a tail piece laid in this direction.</summary>
    public static Quaternion TurnOf(GameCharacter.DIRECTION direction) =>
        direction switch { GameCharacter.DIRECTION.RIGHT => RightVecRot, GameCharacter.DIRECTION.LEFT => LeftVecRot, _ => StraightVecRot };

    /// <summary>Returns the next unused piece. If the pool is empty, returns the oldest piece of the tail.</summary>
    public static LineContainer? FindNext(SceneObject pool, SceneObject laid)
    {
        var source = pool.Children.Count > 0 ? pool : laid;
        return source.Children.Count > 0 ? source.Children[0].Get<LineContainer>() : null;
    }

    public static void Lay(LineContainer piece, SceneObject laid)
    {
        piece.Reset();
        if (piece.SceneObject.Parent == laid) piece.SceneObject.MoveToLast();
        else piece.SceneObject.SetParent(laid);
    }

    public static void TakeBack(SceneObject pool, SceneObject laid)
    {
        while (laid.Children.Count > 0) TakeBackPiece(pool, laid.Children[0]);
    }

    public static void TakeBackPiece(SceneObject pool, SceneObject piece)
    {
        piece.SetParent(pool, keepWorldPose: false);
        piece.Transform.LocalPosition = Vector3.Zero;
    }
}
