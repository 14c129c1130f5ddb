namespace Segno.Engine;

/// <summary>A vertical gradient of evenly spaced colours.</summary>
public sealed class Gradient : Graphic
{
    private const int Steps = 8;

    // The width of the fade on each side of the column, as a factor on the width of the column.
    private const float FadeWidth = 0.8f;

    /// <summary>The colours from the lower to the upper edge; at least two.</summary>
    [Authored] public Color[] Colors { get; set; } = [];

    /// <summary>The width in units of a fully opaque column in the middle, which fades to both sides; 0 fills the whole width.</summary>
    [Authored] public float Column { get; set; }

    /// <summary>The distance of the column from the middle, in units to the right; negative values lie to the left.</summary>
    [Authored] public float ColumnPlace { get; set; }

    /// <summary>The opacity beside the column, 0 to 1.</summary>
    [Authored] public float Beside { get; set; }

    protected override void Fill(DrawList list, Color tint)
    {
        var place = SceneObject.RectTransform.Rect;
        var height = place.Height / (Colors.Length - 1);
        Quads.Begin(Transform);
        for (var i = 1; i < Colors.Length; i++)
        {
            var (row, low, high) = (place with { Y = place.Y + (i - 1) * height, Height = height }, Colors[i - 1] * tint, Colors[i] * tint);
            if (Column > 0) AddColumn(row, low, high);
            else Quads.AddFlow(row, low, high);
        }

        Quads.Send(list, null, Material);
    }

    private void AddColumn(Rect row, Color low, Color high)
    {
        var middle = row.X + row.Width / 2 + ColumnPlace;
        var (inner, left) = (0f, 1f);
        for (var i = 0; i <= Steps + 1; i++)
        {
            var share = Math.Min((float)i / Steps, 1);
            var outer = Column * (0.5f + FadeWidth * share);
            if (i > Steps) outer = Math.Max(row.Width / 2 + Math.Abs(ColumnPlace), outer);
            var next = Maths.Lerp(1, Beside, share * share * (3 - 2 * share));
            Quads.AddFlow(row with { X = middle + inner, Width = outer - inner }, low, high, left, next);
            Quads.AddFlow(row with { X = middle - outer, Width = outer - inner }, low, high, next, left);
            (inner, left) = (outer, next);
        }
    }
}
