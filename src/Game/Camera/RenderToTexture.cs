namespace Segno.Game;

/// <summary>Shows in the interface what a camera sees, from its first enabling on.</summary>
public sealed class RenderToTexture : CameraPicture
{
    protected override void Awake() => Prepare();
}

/// <summary>The same, but not before its first frame: the first enabling draws nothing yet.</summary>
public sealed class RenderToTextureScript : CameraPicture
{
    protected override void Start() => Prepare();
}
