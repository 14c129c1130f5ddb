namespace Segno.Engine;

/// <summary>
/// Lets the 3D models and particles of its object and all child objects take touches, inside its rectangle. The alpha of `Color` is their opacity.
/// </summary>
public sealed class ModelView : Graphic
{
    protected override void Fill(DrawList list, Color tint) { }
}
