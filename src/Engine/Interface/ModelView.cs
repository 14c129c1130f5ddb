namespace Segno.Engine;

/// <summary>Sets the opacity of the 3D models and particles of its object and child objects. The opacity is the alpha of `Color`.</summary>
public sealed class ModelView : Graphic
{
    protected override void Fill(DrawList list, Color tint) { }
}
