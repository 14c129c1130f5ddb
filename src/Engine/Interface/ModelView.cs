namespace Segno.Engine;

/// <summary>
/// Takes touches anywhere in its rectangle, for the 3D models and particles of its object and all child objects. The alpha of `Color` is their
/// opacity.
/// </summary>
public sealed class ModelView : Graphic
{
    protected override void Fill(DrawList list, Color tint) { }
}
