namespace Segno.Engine;

/// <summary>Shows any texture, above all what a camera has drawn; without one nothing.</summary>
public sealed class TextureImage : Graphic
{
    [Authored] public Texture? Texture { get; set; }

    /// <summary>Part of the texture in 0 to 1, from its upper left corner.</summary>
    [Authored] public Rect TextureArea { get; set; } = new(0, 0, 1, 1);

    protected override void Fill(DrawList list, Color tint)
    {
        if (Texture is null) return;
        Quads.Begin(Transform);
        Quads.Add(SceneObject.RectTransform.Rect, TextureArea, tint);
        Quads.Send(list, Texture, Material);
    }
}
