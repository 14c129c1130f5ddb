namespace Segno.Game;

/// <summary>A straight piece of a generated course. Its tile is scaled to the length of the piece.</summary>
public sealed class CustomPath : ObjectBase
{
    // Units that are added to the length before the tile is scaled.
    private const float Overlap = 1;

    public override void Setup(Transform parent, float length, float time, float width, Vector3 position, bool direction, bool side) =>
        base.Setup(parent, length + Overlap, time, width, position, direction, side);

    public override void SetLength(float length)
    {
        targetPosition = tile.LocalPosition - new Vector3(0, 0, (trackWidth - 1) / 2);
        targetScale = new(trackWidth + length - 1.5f, tile.LocalScale.Y, trackWidth);
        (tile.LocalPosition, tile.LocalScale) = (targetPosition, targetScale);
        endPosition.Z = length - Overlap;
    }
}
