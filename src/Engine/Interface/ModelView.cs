namespace Segno.Engine;

/// <summary>
/// Lets 3D models and particles in the interface take touches: those on this object and below, inside its rectangle. The alpha of its colour is their
/// opacity.
/// </summary>
public sealed class ModelView : Graphic
{
    protected override void Fill(DrawList list, Color tint) { }
}
