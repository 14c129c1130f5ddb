namespace Segno.Engine;

/// <summary>
/// For models and particles among the interface, which a canvas draws at their place between the siblings: put on a parent of them, it gives
/// them a rectangle that takes touches, and the alpha of its colour.
/// </summary>
public sealed class ModelView : Graphic
{
    protected override void Fill(DrawList list, Color tint) { }
}
