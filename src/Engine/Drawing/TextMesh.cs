/*
 * Draws each letter of a text as a quad in the world. `Draw` picks a resolution in `pixelsPerUnit`
 * from the size on the screen, then `Refresh` passes it with the text settings to `lettering`,
 * whose quads are placed with the object's transform. `Bounds` reads the same quads, at the
 * resolution that was chosen last.
 */
using System.Numerics;

namespace Segno.Engine;

/// <summary>Draws text that stands in the world.</summary>
public sealed class TextMesh : Renderer
{
    // The size of text on the screen changes with its distance. Text is drawn finer than needed by this factor, so that it is redrawn rarely.
    private const float SizeStep = 1.5f;

    private readonly Lettering lettering = new();
    private float pixelsPerUnit = 64;

    [Authored] public string Text { get; set; } = "";
    [Authored] public Font? Font { get; set; }
    [Authored] public Color Color { get; set; } = Color.White;

    /// <summary>The height of a line in units of the object's local space.</summary>
    [Authored] public float CharacterSize { get; set; } = 1;
    [Authored] public TextAnchor Anchor { get; set; } = TextAnchor.MiddleCenter;

    public override Bounds Bounds
    {
        get
        {
            Refresh();
            // Both corners start at the local origin, so the box contains it even if the anchor
            // puts all letters to one side.
            var (min, max) = (Vector2.Zero, Vector2.Zero);
            foreach (ref readonly var letter in lettering.Quads)
            {
                min = Vector2.Min(min, letter.Place.Position);
                max = Vector2.Max(max, letter.Place.Position + letter.Place.Size);
            }

            return Around(Bounds.FromMinMax(new(min, 0), new(max, 0)), Transform.LocalToWorld);
        }
    }

    private protected override string PlainShader => Shaders.Sprite;

    internal override void Draw(PassBuilder pass)
    {
        if (Color.A <= 0 || string.IsNullOrEmpty(Text)) return;
        ref readonly var place = ref Transform.LocalToWorld;
        var (right, up) = (Vector3.TransformNormal(Vector3.UnitX, place), Vector3.TransformNormal(Vector3.UnitY, place));
        var wanted = pass.PixelsOf(right.Length(), place.Translation);
        // Example: 120 is kept while about 54 to 120 pixels are wanted. If 150 are wanted, it
        // becomes 225; if 40 are wanted, it becomes 60.
        if (wanted > pixelsPerUnit || wanted * SizeStep * SizeStep < pixelsPerUnit) pixelsPerUnit = wanted * SizeStep;
        Refresh();

        var material = SharedMaterial;
        foreach (ref readonly var letter in lettering.Quads)
        {
            var middle = place.Translation + right * letter.Place.Center.X + up * letter.Place.Center.Y;
            // A letter's own colour replaces `Color`, but the alphas are multiplied, so that
            // fading `Color` fades these letters, too.
            var color = letter.Color is { } own ? own.WithAlpha(own.A * Color.A) : Color;
            var quad = pass.AddQuads(this, letter.Page, material, 1, place.Translation);
            DrawVertex.FillQuad(quad, middle, right * (letter.Place.Width / 2), up * (letter.Place.Height / 2), letter.Area, pass.Tint(material, color));
            pass.SetQuadMotion(Transform.Way, 0, 4);
        }
    }

    internal override void Prewarm(PassBuilder pass) => Draw(pass);

    private void Refresh() => lettering.Show(Text ?? "", Font, CharacterSize, Anchor, pixelsPerUnit);
}
