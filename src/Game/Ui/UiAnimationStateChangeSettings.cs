namespace Segno.Game;

/// <summary>Travels with a change of state and tells panels how much shorter to make their way.</summary>
public sealed class UiAnimationStateChangeSettings(float durationMultipler)
{
    public float ShowHideDurationMultipler { get; } = durationMultipler;
}
