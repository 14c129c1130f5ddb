namespace Segno.Game;

// Makes texts fit, alone and in groups.
public sealed partial class TextTranslator
{
    public static void RefreshSizeForAllGroups()
    {
        foreach (var group in Group.Instance.allTranslators.Select(static member => member.tag).Distinct().ToArray()) RefreshSizeForGroup(group);
    }

    /// <summary>Gives all texts of a group the smallest of their sizes.</summary>
    public static void RefreshSizeForGroup(string tag)
    {
        var group = Group.Instance;
        if (group.refreshingGroupSize || string.IsNullOrEmpty(tag)) return;
        group.refreshingGroupSize = true;
        var members = group.allTranslators.Where(member => member.tag == tag).ToArray();
        var smallest = members.Select(static member => member.untrimmedCharSize).DefaultIfEmpty().Min();
        foreach (var member in members)
        {
            member.maxSize = smallest;
            if (member.textControl!.CharacterSize != smallest) member.Repaint(withGroup: false);
        }

        group.refreshingGroupSize = false;
    }

    /// <summary>Factor that brings a length down to the largest allowed.</summary>
    public static float GetTargetScale(float currentValue, float maxValue) => currentValue > maxValue ? maxValue / currentValue : 1;

    /// <summary>The corners of a box.</summary>
    public static Vector3[] GetBoundryPoints(Bounds box) =>
    [
        .. from x in (int[])[-1, 1] from y in (int[])[-1, 1] from z in (int[])[-1, 1] select box.Center + box.Size / 2 * new Vector3(x, y, z),
    ];

    /// <summary>The corners of the box around a renderer as it is without its rotation, in its own space.</summary>
    public static Vector3[] GetLocalBoundryPoints(Renderer? renderer)
    {
        if (renderer == null) return [];
        var place = renderer.Transform;
        var rotation = place.Rotation;
        place.Rotation = Quaternion.Identity;
        Vector3[] points = [.. GetBoundryPoints(renderer.Bounds).Select(place.ToLocal)];
        place.Rotation = rotation;
        return points;
    }

    /// <summary>The same corners in the world: a box that has turned with the renderer.</summary>
    public static Vector3[] GetGlobalBoundryPoints(Renderer? renderer) =>
        renderer == null ? [] : [.. GetLocalBoundryPoints(renderer).Select(renderer.Transform.ToWorld)];

    /// <summary>The area that a renderer covers in the plane of a transform, whose own origin always belongs to it.</summary>
    public static Rect GetLocalRectFromRenderer(Renderer? r, Transform? t)
    {
        if (r == null || t == null) return default;
        var (min, max) = (Vector3.Zero, Vector3.Zero);
        foreach (var point in GetGlobalBoundryPoints(r))
        {
            var local = t.ToLocal(point);
            (min, max) = (Vector3.Min(min, local), Vector3.Max(max, local));
        }

        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    public static Rect GetLocalRectForRenderer(Renderer r) => GetLocalRectFromRenderer(r, r.Transform);

    private void Resize()
    {
        if (uiText.OrNone() is { } label)
        {
            // Whatever the label itself would stop at.
            var (fits, smallest) = (label.BestFit, label.MinSize);
            (label.BestFit, label.MinSize) = (true, 1);
            label.FontSize = label.FittedSize;
            (label.BestFit, label.MinSize) = (fits, smallest);
            return;
        }

        // A text that wraps is too high rather than too wide.
        if (wrapMode == WrapMode.WrapAllowed) Shrink(1);
        Shrink(0);
        if (wrapMode == WrapMode.WrapNotAllowed) Shrink(1);

        void Shrink(int axis)
        {
            var factor = GetTargetScale(GetLocalRectForRenderer(textMesh!).Size[axis], bounds.Size[axis]);
            if (factor == 1) return;
            textControl!.CharacterSize *= factor;
            FillText();
        }
    }

    private Rect FindBounds()
    {
        Rect room = new(-width / 2, -height / 2, width, height);
        if (resizeMode == ResizeMode.BoundingRenderer)
        {
            var renderer = boundingRendererForTextMesh.OrNone() ?? SceneObject.Parent.OrNone()?.Get<Renderer>();
            if (renderer == null && resize)
            {
                Log.Warning("Nie ma renderera okreslajacego boundsy, obiekt: " + SceneObject.Name);
                resize = false;
            }

            room = GetLocalRectFromRenderer(renderer, Transform);
        }

        var (x, y) = (room.Width * margin, room.Height * margin);
        return new(room.X + x, room.Y + y, room.Width - 2 * x, room.Height - 2 * y);
    }

    /// <summary>All texts that have started, in that order.</summary>
    private sealed class Group : Singleton<Group>
    {
        public List<TextTranslator> allTranslators { get; } = [];
        public bool refreshingGroupSize { get; set; }
    }
}
