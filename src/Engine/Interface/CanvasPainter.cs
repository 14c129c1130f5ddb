using System.Numerics;

namespace Segno.Engine;

/// <summary>Arranges and draws the objects of a canvas, and finds the object under a touch.</summary>
internal static class CanvasPainter
{
    /// <summary>Arranges an object and its children: runs their layout groups and fits their texts.</summary>
    public static void Arrange(SceneObject here)
    {
        if (here.IsGone || !here.IsOn) return;
        foreach (var component in here.ComponentList)
            if (component is IArranged { IsArranged: true } arranged && component.IsRunning) arranged.Arrange();
        foreach (var child in here.ChildList) Arrange(child);
    }

    public static void Paint(Canvas canvas, DrawList list)
    {
        // This matrix converts the visible area of the canvas to world units.
        var matrix = canvas.Transform.LocalToWorld;
        Paint(canvas.SceneObject, canvas, new(1, 1, true, WorldArea(matrix, canvas.OwnArea)), list);
        if (InterfaceInput.Framed is { } selected && ReferenceEquals(selected.FindAbove<Canvas>(), canvas) && AlphaOf(selected) is > 0 and var alpha)
            SelectionFrame.Paint(selected.RectTransform, canvas, alpha, list);
    }

    /// <summary>Draws one object of a canvas and its children, with the opacity that its parents give it.</summary>
    public static void PaintPart(SceneObject part, Canvas canvas, DrawList list)
    {
        var alpha = part.Parent is { } parent ? AlphaOf(parent) : 1;
        Paint(part, canvas, new(alpha, 1, true, WorldArea(canvas.Transform.LocalToWorld, canvas.OwnArea)), list);
    }

    /// <summary>Returns the topmost object that takes touches at the world position `point`. Searches `here` and its child objects.</summary>
    public static SceneObject? Hit(SceneObject here, Canvas canvas, Vector2 point)
    {
        if (here.IsGone || !here.IsOn) return null;
        foreach (var component in here.ComponentList)
        {
            if (!component.IsRunning) continue;
            if (component is CanvasGroup { BlocksTouches: false }
                || component is Mask && !here.RectTransform.ContainsPlace(point)
                || component is Canvas && !ReferenceEquals(component, canvas)) return null;
        }

        for (var i = here.ChildList.Count - 1; i >= 0; i--)
            if (Hit(here.ChildList[i], canvas, point) is { } found) return found;

        if (here.Transform is RectTransform rectangle)
            foreach (var component in here.ComponentList)
                if (component is Graphic { TakesTouches: true, IsRunning: true } && rectangle.ContainsPlace(point)) return here;
        return null;
    }

    // Returns the opacity that canvas groups give a control. The selection frame gets the same opacity.
    private static float AlphaOf(SceneObject control)
    {
        var alpha = 1f;
        for (var here = control; here is not null; here = here.Parent)
            if (here.Get<CanvasGroup>() is { IsRunning: true } group) alpha *= group.Alpha;
        return alpha;
    }

    private static void Paint(SceneObject here, Canvas canvas, Look look, DrawList list)
    {
        if (here.IsGone || !here.IsOn) return;
        var isMasked = false;
        var (outerFade, fade) = (Quads.Fade, Quads.Fade);
        foreach (var component in here.ComponentList)
        {
            if (!component.IsRunning) continue;
            switch (component)
            {
                case CanvasGroup group:
                    look = look with { Alpha = look.Alpha * group.Alpha, IsInteractable = look.IsInteractable && group.IsInteractable };
                    break;
                case Mask mask:
                    var area = WorldArea(here.Transform.LocalToWorld, here.RectTransform.Rect);
                    look = look with { Clip = look.Clip.And(area) };
                    isMasked = true;
                    if (mask is { LowerFade: 0, UpperFade: 0 }) break;
                    var unit = area.Height / here.RectTransform.Rect.Height;
                    fade = new(area.Y, area.Y + mask.LowerFade * unit, area.Top - mask.UpperFade * unit, area.Top);
                    break;
                case ModelView view:
                    look = look with { ModelAlpha = view.Color.A };
                    break;
                case Control control:
                    control.ShowState(look.IsInteractable);
                    break;
                // A nested canvas is drawn separately.
                case Canvas other when !ReferenceEquals(other, canvas):
                    return;
            }
        }

        if (look.Alpha <= 0 || look.Clip.Width <= 0 || look.Clip.Height <= 0) return;
        if (isMasked)
        {
            var corner = Canvas.ToScreen(canvas, new(look.Clip.Position, canvas.Transform.Position.Z));
            var end = Canvas.ToScreen(canvas, new(look.Clip.Right, look.Clip.Top, canvas.Transform.Position.Z));
            list.PushClip(new(corner.X, corner.Y, end.X - corner.X, end.Y - corner.Y));
        }

        Quads.Fade = fade;
        foreach (var component in here.ComponentList)
        {
            if (!component.IsRunning) continue;
            if (component is Renderer renderer) list.AddRenderer(renderer, look.Alpha * look.ModelAlpha);
            else if (component is Graphic graphic && Meet(look.Clip, WorldArea(here.Transform.LocalToWorld, graphic.DrawnArea))) graphic.Draw(list, look.Alpha);
        }

        foreach (var child in here.ChildList) Paint(child, canvas, look, list);
        Quads.Fade = outerFade;
        if (isMasked) list.PopClip();
    }

    // Returns the world-aligned box around a rotated rectangle.
    private static Rect WorldArea(in Matrix4x4 matrix, Rect area)
    {
        var (half, middle) = (area.Size / 2, area.Center);
        var x = matrix.M41 + middle.X * matrix.M11 + middle.Y * matrix.M21;
        var y = matrix.M42 + middle.X * matrix.M12 + middle.Y * matrix.M22;
        var width = MathF.Abs(half.X * matrix.M11) + MathF.Abs(half.Y * matrix.M21);
        var height = MathF.Abs(half.X * matrix.M12) + MathF.Abs(half.Y * matrix.M22);
        return new(x - width, y - height, 2 * width, 2 * height);
    }

    private static bool Meet(Rect a, Rect b) => a.X < b.Right && b.X < a.Right && a.Y < b.Top && b.Y < a.Top;

    private readonly record struct Look(float Alpha, float ModelAlpha, bool IsInteractable, Rect Clip);
}

/// <summary>A component that can arrange itself or its children before the canvas is drawn.</summary>
internal interface IArranged
{
    bool IsArranged { get; }
    void Arrange();
}
