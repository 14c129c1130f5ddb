namespace Segno.Engine;

/// <summary>Colours one above the other, evenly apart and flowing into each other.</summary>
public sealed class Gradient : Graphic
{
    private const int SideSteps = 6;

    /// <summary>From the lower edge to the upper one; at least two.</summary>
    [Authored] public Color[] Colors { get; set; } = [];

    /// <summary>Width in the middle that is covered in full. Beyond it the colours thin out, as far again, to <see cref="SideAlpha"/>.</summary>
    [Authored] public float FullWidth { get; set; } = float.PositiveInfinity;

    [Authored] public float SideAlpha { get; set; } = 1;

    protected override void Fill(DrawList list, Color tint)
    {
        var place = SceneObject.RectTransform.Rect;
        Quads.Begin(Transform);
        if (place.Width <= FullWidth)
        {
            AddColumn(place, tint, tint);
        }
        else
        {
            var (left, step) = (place.X + (place.Width - FullWidth) / 2, FullWidth / SideSteps);
            AddColumn(place with { X = left, Width = FullWidth }, tint, tint);
            for (var i = 0; i < SideSteps; i++) AddSides(i * step, i < SideSteps - 1 ? step : Math.Max(left - place.X - i * step, 0), Thin(i), Thin(i + 1));

            void AddSides(float away, float width, Color near, Color far)
            {
                AddColumn(place with { X = left - away - width, Width = width }, far, near);
                AddColumn(place with { X = left + FullWidth + away, Width = width }, near, far);
            }
        }

        Quads.Send(list, null, Material);

        Color Thin(int step) => tint.WithAlpha(tint.A * Maths.Lerp(1, SideAlpha, (1 - MathF.Cos(MathF.PI * step / SideSteps)) / 2));
    }

    private void AddColumn(Rect place, Color left, Color right)
    {
        var height = place.Height / (Colors.Length - 1);
        for (var i = 1; i < Colors.Length; i++)
            Quads.AddFlow(place with { Y = place.Y + (i - 1) * height, Height = height }, (Colors[i - 1] * left, Colors[i] * left), (Colors[i - 1] * right, Colors[i] * right));
    }
}
