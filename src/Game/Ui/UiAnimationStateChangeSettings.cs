namespace Segno.Game;

/// <summary>An argument of a state change that multiplies the duration of the panels' animations.</summary>
public sealed class UiAnimationStateChangeSettings(float durationMultipler)
{
    /// <summary>Makes animations very short, for panels that appear behind a fade, where a long animation would not be seen.</summary>
    public static readonly UiAnimationStateChangeSettings BehindFade = new(0.05f);

    public float ShowHideDurationMultipler { get; } = durationMultipler;
}
