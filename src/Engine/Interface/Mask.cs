namespace Segno.Engine;

/// <summary>Clips all child objects to its rectangle.</summary>
[ForLevels]
public sealed class Mask : Component
{
    /// <summary>The height in units of the fade at the lower edge. 3D models are cut off instead of faded.</summary>
    public float LowerFade { get; set; }

    /// <summary>The height in units of the fade at the upper edge. 3D models are cut off instead of faded.</summary>
    public float UpperFade { get; set; }
}
