namespace Segno.Game;

/// <summary>Builds the road of a list of steps as far as the list shows it, and fades the road out at the edges of the list.</summary>
internal sealed class RoadWindow : Component
{
    // The distance in units in which the road fades.
    private const float Fade = 150;

    // The height in units that a stretch reaches above and below the middle of its step.
    private const float Reach = 120;

    public IReadOnlyList<TaskItem> Steps = [];

    protected override void LateUpdate()
    {
        var window = SceneObject.RectTransform.Rect;
        foreach (var step in Steps)
        {
            var y = Transform.ToLocal(step.Transform.Position).Y;
            step.ShowRoad(Math.Clamp(Math.Min(window.Top - y, y - window.Y) / Fade + Reach / Fade, 0, 1));
        }
    }
}
