namespace Segno.Game;

/// <summary>The colour sets that <see cref="EnvColorEffect"/> can show by name.</summary>
public enum EnvColors
{
    ORANGE = 0,
    STORM_EVOLUTION = 1,
    STORM_EVOLUTION_1 = 2,
    STORM_EVOLUTION_2 = 3,
}
