namespace Segno.Game;

/// <summary>An image whose corners can be moved, for slanted panels.</summary>
public sealed class UISkewImage : Image
{
    private readonly Vector3[] offsets = new Vector3[4];

    public UISkewImage() => CornerShifts = offsets;

    [Authored] public Vector3 OffsetLeftButtom { get => offsets[0]; set => offsets[0] = value; }
    [Authored] public Vector3 OffsetLeftTop { get => offsets[1]; set => offsets[1] = value; }
    [Authored] public Vector3 OffsetRightTop { get => offsets[2]; set => offsets[2] = value; }

    /// <summary>The offset of the lower right corner. In a sliced image, which has more than four corners, it also moves the fifth and all later corners.</summary>
    [Authored] public Vector3 OffsetRightButtom { get => offsets[3]; set => offsets[3] = value; }
}
