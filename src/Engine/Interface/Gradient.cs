namespace Segno.Engine;

/// <summary>Colours one above the other, evenly apart and flowing into each other.</summary>
public sealed class Gradient : Graphic
{
    private const int Steps = 8;

    // Of each fade beside the column, in widths of the column.
    private const float FadeWidth = 0.8f;

    /// <summary>From the lower edge to the upper one; at least two.</summary>
    [Authored] public Color[] Colors { get; set; } = [];

    /// <summary>With a width, only so much in the middle is covered fully, and from there it fades to both sides.</summary>
    [Authored] public float Column { get; set; }

    /// <summary>Of the column from the middle, to the right.</summary>
    [Authored] public float ColumnPlace { get; set; }

    /// <summary>What is left beside the column, as a share.</summary>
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
