namespace Segno.Engine;

/// <summary>
/// The depth texture of a camera: the distance of the solid objects in its picture, 0 to 1 as in the depth buffer. Drawn only while a shader reads
/// it.
/// </summary>
internal sealed class DepthPicture : Texture
{
    /// <summary>The shader property with the depth texture.</summary>
    public const string Property = "_DepthTex";

    /// <summary>The shader property with the numbers that convert a depth to a distance.</summary>
    public const string Form = "_DepthForm";

    /// <summary>The shader property for fog: how clear the air is at the camera, and how much clearness is lost with each world unit.</summary>
    public const string Fog = "_DepthFog";

    public DepthPicture(int width, int height)
        : base(width, height, isDrawn: true) => (IsDepth, IsSmooth) = (true, false);
}
