using System.Numerics;

namespace Segno.Engine;

/// <summary>Draws a sprite in the world; 100 units of the sprite's size are one unit of the object's local space.</summary>
public sealed class SpriteRenderer : Renderer
{
    private const float PixelsPerUnit = 100;
    private const int SizeCoarseness = 2;

    // The width on the screen, in pixels, above which vector pictures in the world are only enlarged. Drawing them anew would make runs stutter.
    private const float SharpestWidth = 512;

    [Authored] public Sprite? Sprite { get; set; }
    [Authored] public Color Color { get; set; } = Color.White;
    public override Bounds Bounds => Around(new(default, new(Size, 0)), Transform.LocalToWorld);

    private Vector2 Size => Sprite is { } sprite ? sprite.Size / PixelsPerUnit : Vector2.Zero;

    private protected override string PlainShader => Shaders.Sprite;

    internal override void Draw(PassBuilder pass)
    {
        if (Sprite is not { } sprite || Color.A <= 0) return;
        ref readonly var place = ref Transform.LocalToWorld;
        var (right, up) = (Vector3.TransformNormal(Vector3.UnitX, place) * Size.X / 2, Vector3.TransformNormal(Vector3.UnitY, place) * Size.Y / 2);
        var material = SharedMaterial;
        var pixels = Math.Min(pass.PixelsOf(right.Length() * 2, place.Translation), SharpestWidth);
        var texture = sprite.TextureFor(pixels, SizeCoarseness);
        DrawVertex.FillQuad(pass.AddQuads(this, texture, material, 1, place.Translation),
            place.Translation, right, up, sprite.TextureArea, pass.Tint(material, Color));
        pass.SetQuadMotion(Transform.Way, 0, 4);
    }

    internal override void Prewarm(PassBuilder pass) =>
        pass.AddQuads(this, Sprite?.TextureFor(0, SizeCoarseness), SharedMaterial, 1, Transform.Position).Clear();
}
