namespace Segno.Game;

/// <summary>An argument of a state change that multiplies the duration of the panels' animations.</summary>
public sealed class UiAnimationStateChangeSettings(float durationMultipler)
{
    /// <summary>Makes the animations very short, for changes of state behind a fade.</summary>
    public static readonly UiAnimationStateChangeSettings BehindFade = new(0.05f);

    public float ShowHideDurationMultipler { get; } = durationMultipler;
}
