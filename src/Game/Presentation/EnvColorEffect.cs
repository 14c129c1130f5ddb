namespace Segno.Game;

/// <summary>Shows colour sets; the only way to change the colours of the surroundings.</summary>
public sealed class EnvColorEffect : Component;
