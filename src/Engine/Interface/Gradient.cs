namespace Segno.Engine;

/// <summary>A vertical gradient of evenly spaced colours.</summary>
public sealed class Gradient : Graphic
{
    /// <summary>The colours from the lower to the upper edge; at least two.</summary>
    [Authored] public Color[] Colors { get; set; } = [];

    protected override void Fill(DrawList list, Color tint)
    {
        var place = SceneObject.RectTransform.Rect;
        var height = place.Height / (Colors.Length - 1);
        Quads.Begin(Transform);
        for (var i = 1; i < Colors.Length; i++)
            Quads.AddFlow(place with { Y = place.Y + (i - 1) * height, Height = height }, Colors[i - 1] * tint, Colors[i] * tint);
        Quads.Send(list, null, Material);
    }
}
