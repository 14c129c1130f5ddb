namespace Segno.Engine;

/// <summary>The depth texture of a camera: how far the solid things in its picture are, 0 to 1 as in the depth buffer.
/// Drawn only while some shader reads it.</summary>
internal sealed class DepthPicture : Texture
{
    /// <summary>Where shaders find it.</summary>
    public const string Property = "_DepthTex";

    /// <summary>The numbers that lead from the depth back to a distance, for the same shaders.</summary>
    public const string Form = "_DepthForm";

    /// <summary>Clearness of the air at the eye, and how much of it each unit of distance takes.</summary>
    public const string Fog = "_DepthFog";

    public DepthPicture(int width, int height)
        : base(width, height, isDrawn: true) => (IsDepth, IsSmooth) = (true, false);
}
