namespace Segno.Game;

/// <summary>The fog at a moment.</summary>
public record struct FogParams(float fogStart, float fogEnd, Color fogColor);

/// <summary>A change of the fog's distances and how far it has come; without <c>canUse</c> there is none.</summary>
public record struct FogDistParams(bool canUse, float fogStartFrom, float fogEndFrom, float fogStartTo, float fogEndTo, float duration, Ease ease)
{
    public float animTimePos;
}

/// <summary>A change of the fog's colour and how far it has come; without <c>canUse</c> there is none.</summary>
public record struct FogColorParams(bool canUse, Color fogColorFrom, Color fogColorTo, float duration, Ease ease)
{
    public float animTimePos;

    public FogColorParams(bool canUse) : this(canUse, Color.White, Color.White, 0, Ease.Linear) { }
}
