namespace Segno.Game;

/// <summary>Distances and colour of the fog.</summary>
public record struct FogParams(float fogStart, float fogEnd, Color fogColor);

/// <summary>An animated change of the fog distances, with its start, its end and its current position. Valid only if <c>canUse</c> is true.</summary>
public record struct FogDistParams(bool canUse, float fogStartFrom, float fogEndFrom, float fogStartTo, float fogEndTo, float duration, Ease ease)
{
    public float animTimePos;
}

/// <summary>An animated change of the fog's colour, with its start, its end and its current position. Valid only if <c>canUse</c> is true.</summary>
public record struct FogColorParams(bool canUse, Color fogColorFrom, Color fogColorTo, float duration, Ease ease)
{
    public float animTimePos;

    public FogColorParams(bool canUse) : this(canUse, Color.White, Color.White, 0, Ease.Linear) { }
}
