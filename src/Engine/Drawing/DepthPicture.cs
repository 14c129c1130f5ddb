namespace Segno.Engine;

/// <summary>How far the solid things in a camera's picture are, 0 to 1 as in its depth buffer. Drawn only while some shader reads it.</summary>
internal sealed class DepthPicture : Texture
{
    /// <summary>Where shaders find it.</summary>
    public const string Property = "_DepthTex";

    /// <summary>What leads from the depth back to a distance, for the same shaders.</summary>
    public const string Form = "_DepthForm";

    /// <summary>Clearness of the air at the eye, and how much of it each unit of distance takes.</summary>
    public const string Fog = "_DepthFog";

    public DepthPicture(int width, int height)
        : base(width, height, isDrawn: true) => (IsDepth, IsSmooth) = (true, false);
}
