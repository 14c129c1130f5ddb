namespace Segno.Game;

/// <summary>Travels with a change of state and tells panels how much shorter to make their way.</summary>
public sealed class UiAnimationStateChangeSettings(float durationMultipler)
{
    /// <summary>For panels that come up behind a fade: they need not make their whole way.</summary>
    public static readonly UiAnimationStateChangeSettings BehindFade = new(0.05f);

    public float ShowHideDurationMultipler { get; } = durationMultipler;
}
