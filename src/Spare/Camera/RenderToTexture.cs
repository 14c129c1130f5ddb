namespace Segno.Game;

/// <summary>Shows the view of a camera in the interface. With `startStopOnEnable`, the drawing starts at the first activation.</summary>
public sealed class RenderToTexture : CameraPicture
{
    protected override void Awake() => Prepare();
}

/// <summary>
/// Shows the view of a camera in the interface. Unlike <see cref="RenderToTexture"/>, the first activation never starts the drawing.
/// </summary>
public sealed class RenderToTextureScript : CameraPicture
{
    protected override void Start() => Prepare();
}
