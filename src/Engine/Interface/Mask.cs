namespace Segno.Engine;

/// <summary>Hides the parts of its object and child objects that are outside of the object's rectangle.</summary>
[ForLevels]
public sealed class Mask : Component
{
    /// <summary>The height in units over which content fades out at the lower edge. 3D models are not faded, only cut off.</summary>
    public float LowerFade { get; set; }

    /// <summary>The height in units over which content fades out at the upper edge. 3D models are not faded, only cut off.</summary>
    public float UpperFade { get; set; }
}
