namespace Segno.Game;

/// <summary>Covers the whole screen with a colour while things change behind it.</summary>
public sealed class FadeAnimator : Component;
