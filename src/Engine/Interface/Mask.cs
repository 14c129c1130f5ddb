namespace Segno.Engine;

/// <summary>Clips its object and all objects below to its rectangle.</summary>
[ForLevels]
public sealed class Mask : Component
{
    /// <summary>The height in units of the fade at the lower edge. 3D models are cut off instead of faded.</summary>
    public float LowerFade { get; set; }

    /// <summary>The height in units of the fade at the upper edge. 3D models are cut off instead of faded.</summary>
    public float UpperFade { get; set; }
}
