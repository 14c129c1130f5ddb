namespace Segno.Engine;

/// <summary>
/// Lets a canvas draw 3D models and particles between the interface objects. Placed on a parent of the models, it gives them a rectangle that takes
/// touches, and the alpha of its colour.
/// </summary>
public sealed class ModelView : Graphic
{
    protected override void Fill(DrawList list, Color tint) { }
}
