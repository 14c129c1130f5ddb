namespace Segno.Game;

// Fits texts into their areas, alone and in groups.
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

    /// <summary>Returns the factor that reduces a length to the allowed maximum; 1 if the length fits.</summary>
    public static float GetTargetScale(float currentValue, float maxValue) => currentValue > maxValue ? maxValue / currentValue : 1;

    /// <summary>Returns the corners of a box.</summary>
    public static Vector3[] GetBoundryPoints(Bounds box) =>
    [
        .. from x in (int[])[-1, 1] from y in (int[])[-1, 1] from z in (int[])[-1, 1] select box.Center + box.Size / 2 * new Vector3(x, y, z),
    ];

    /// <summary>Returns the corners of the renderer's box in the local space of the renderer.</summary>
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

    /// <summary>Returns the corners of the renderer's box in world space, rotated with the renderer.</summary>
    public static Vector3[] GetGlobalBoundryPoints(Renderer? renderer) =>
        renderer == null ? [] : [.. GetLocalBoundryPoints(renderer).Select(renderer.Transform.ToWorld)];

    /// <summary>Returns the area that a renderer covers in the plane of a transform. The area always includes the origin of the transform.</summary>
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
        if (uiText.OrNull() is { } label)
        {
            // The text has to fit even if the label's own minimum size would prevent that.
            var (fits, smallest) = (label.BestFit, label.MinSize);
            (label.BestFit, label.MinSize) = (true, 1);
            label.FontSize = label.FittedSize;
            (label.BestFit, label.MinSize) = (fits, smallest);
            return;
        }

        // A wrapped text is usually too high, not too wide, so its height is fitted first.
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
            var renderer = boundingRendererForTextMesh.OrNull() ?? SceneObject.Parent.OrNull()?.Get<Renderer>();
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

    /// <summary>Keeps a list of the translated texts that have started.</summary>
    private sealed class Group : Singleton<Group>
    {
        public List<TextTranslator> allTranslators { get; } = [];
        public bool refreshingGroupSize { get; set; }

        protected override void Created() => Translator.LanguageShown += RefreshSizeForAllGroups;
    }
}
