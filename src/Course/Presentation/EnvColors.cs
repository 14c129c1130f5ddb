namespace Segno.Game;

/// <summary>Names for the colour sets in <see cref="EnvColorEffect.colorSets"/>.</summary>
public enum EnvColors
{
    ORANGE = 0,
    STORM_EVOLUTION = 1,
    STORM_EVOLUTION_1 = 2,
    STORM_EVOLUTION_2 = 3,
}
