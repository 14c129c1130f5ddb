namespace Segno.Engine;

/// <summary>
/// Sets the opacity of the 3D models and particles of its object and all child objects to the alpha of `Color`. If `TakesTouches` is true, touches
/// anywhere in the rectangle hit the object.
/// </summary>
public sealed class ModelView : Graphic
{
    protected override void Fill(DrawList list, Color tint) { }
}
