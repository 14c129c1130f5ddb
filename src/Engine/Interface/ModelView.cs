namespace Segno.Engine;

/// <summary>
/// Gives the 3D models and particles on and below its object a rectangle that takes touches, and the alpha of its colour. Draws nothing itself.
/// </summary>
public sealed class ModelView : Graphic
{
    protected override void Fill(DrawList list, Color tint) { }
}
