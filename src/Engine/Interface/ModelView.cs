namespace Segno.Engine;

/// <summary>
/// Fades the 3D models and particles of its object and the child objects by the alpha of `Color`. If `TakesTouches` is true, touches anywhere in the
/// rectangle hit the object.
/// </summary>
public sealed class ModelView : Graphic
{
    protected override void Fill(DrawList list, Color tint) { }
}
