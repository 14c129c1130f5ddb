namespace Segno.Game;

/// <summary>Shows the view of a camera in the interface, from its first activation on.</summary>
public sealed class RenderToTexture : CameraPicture
{
    protected override void Awake() => Prepare();
}

/// <summary>
/// Shows the view of a camera in the interface. Unlike <see cref="RenderToTexture"/>, the first activation does not start the drawing.
/// </summary>
public sealed class RenderToTextureScript : CameraPicture
{
    protected override void Start() => Prepare();
}
