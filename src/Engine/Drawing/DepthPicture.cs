namespace Segno.Engine;

/// <summary>
/// The depth texture of a camera: the distance of solid objects, 0 to 1 as in the depth buffer. It is drawn only while a shader reads it.
/// </summary>
internal sealed class DepthPicture : Texture
{
    /// <summary>The shader property with the depth texture.</summary>
    public const string Property = "_DepthTex";

    /// <summary>The shader property with four elements of the projection matrix, which convert a depth to a distance.</summary>
    public const string Form = "_DepthForm";

    /// <summary>The shader property with two numbers for the fog. At the distance d, an object keeps the share x - y * d of its own colour, limited to 0 to 1.</summary>
    public const string Fog = "_DepthFog";

    public DepthPicture(int width, int height)
        : base(width, height, isDrawn: true) => (IsDepth, IsSmooth) = (true, false);
}
