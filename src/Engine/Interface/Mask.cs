namespace Segno.Engine;

/// <summary>Clips what lies below it to its rectangle.</summary>
[ForLevels]
public sealed class Mask : Component
{
    /// <summary>Units in which things thin out towards the lower edge. Models end at the edge all the same.</summary>
    public float LowerFade { get; set; }

    /// <summary>The same at the upper edge.</summary>
    public float UpperFade { get; set; }
}
