namespace Segno.Game;

/// <summary>Distances and colour of the fog.</summary>
public record struct FogParams(float fogStart, float fogEnd, Color fogColor);

/// <summary>A change of the fog distances and its current position. It is valid only if <c>canUse</c> is true.</summary>
public record struct FogDistParams(bool canUse, float fogStartFrom, float fogEndFrom, float fogStartTo, float fogEndTo, float duration, Ease ease)
{
    public float animTimePos;
}

/// <summary>A change of the fog's colour and its current position. It is valid only if <c>canUse</c> is true.</summary>
public record struct FogColorParams(bool canUse, Color fogColorFrom, Color fogColorTo, float duration, Ease ease)
{
    public float animTimePos;

    public FogColorParams(bool canUse) : this(canUse, Color.White, Color.White, 0, Ease.Linear) { }
}
