namespace Segno.Game;

/// <summary>Builds the model of each step on the road of rewards when the step comes into view. Fades out the steps that the edges of the list would cut.</summary>
internal sealed class RoadWindow : Component
{
    // The distance in units over which a step fades out at an edge of the list.
    private const float Fade = 60;

    // The height in units that a step and its reward take above the middle of the step. `Below` is the height below the middle.
    private const float Above = 215;
    private const float Below = 88;

    public IReadOnlyList<TaskItem> Steps = [];

    private SceneObject? selected;

    protected override void LateUpdate()
    {
        var window = SceneObject.RectTransform.Rect;
        var hasMoved = !ReferenceEquals(selected, InterfaceInput.Selected);
        selected = InterfaceInput.Selected;
        foreach (var step in Steps)
        {
            var y = Transform.ToLocal(step.Transform.Position).Y;
            var alpha = Math.Clamp(1 + Math.Min(window.Top - Above - y, y - Below - window.Y) / Fade, 0, 1);
            step.Show(alpha);
            // A key can select a button that is outside the window. The list then scrolls only to the button, but a step is visible only as a whole.
            if (alpha < 1 && hasMoved && selected.OrNull()?.FindAbove<TaskItem>() == step) ShowWhole(step);
        }
    }

    private void ShowWhole(TaskItem step)
    {
        var list = SceneObject.Get<ScrollView>()!;
        list.StopMovement();
        list.ScrollTo(step.SceneObject.RectTransform);
    }
}
