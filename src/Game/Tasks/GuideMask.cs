namespace Segno.Game;

/// <summary>Darkens the screen except for one object.</summary>
internal sealed class GuideMask : Component
{
    /// <summary>The margin of the visible area around the object, in units.</summary>
    internal const float Room = 24;

    // The shades to the left, to the right, below and above the visible area.
    private readonly Image[] shades = new Image[4];
    private Image cover = null!;
    private SceneObject target = null!;

    /// <summary>Darkens everything around `shown`. If `reacts` is false, a touch on this object has the same effect as a touch beside it.</summary>
    public void Surround(SceneObject shown, Color color, bool reacts)
    {
        target = shown;
        cover.TakesTouches = !reacts;
        foreach (var shade in shades.Append(cover)) shade.Color = color;
    }

    public void TakeTaps(Action tapped)
    {
        // If the target does not react, the whole screen is one button.
        if (cover.TakesTouches)
        {
            var screen = SceneObject.AddBox("Taps", Color.Clear);
            screen.SceneObject.RectTransform.Stretch();
            AddTo(screen);
        }
        else
        {
            foreach (var shade in shades) AddTo(shade);
        }

        void AddTo(Image area) => area.SceneObject.Add<Button>(button =>
        {
            button.Clicked += tapped;
            button.IsBackdrop = true;
        });
    }

    /// <summary>Returns the area of an object in the space of another object, with some margin.</summary>
    internal static Rect AreaOf(SceneObject shown, RectTransform space)
    {
        var thing = shown.RectTransform;
        var low = space.ToLocal(thing.ToWorld(new(thing.Rect.Position, 0))).AsVector2() - new Vector2(Room);
        var size = space.ToLocal(thing.ToWorld(new(thing.Rect.Right, thing.Rect.Top, 0))).AsVector2() + new Vector2(Room) - low;
        return new(low.X, low.Y, size.X, size.Y);
    }

    protected override void Start() => Frame();

    // Follows the target in each frame, because it may still be moving into place.
    protected override void LateUpdate() => Frame();

    private void Frame()
    {
        if (target == null) return;
        var (all, hole) = (SceneObject.RectTransform.Rect, AreaOf(target, SceneObject.RectTransform));
        Lay(shades[0], all.Position, new(hole.X, all.Top));
        Lay(shades[1], new(hole.Right, all.Y), new(all.Right, all.Top));
        Lay(shades[2], new(hole.X, all.Y), new(hole.Right, hole.Y));
        Lay(shades[3], new(hole.X, hole.Top), new(hole.Right, all.Top));
        Lay(cover, hole.Position, new(hole.Right, hole.Top));
    }

    private static void Lay(Image shade, Vector2 low, Vector2 high)
    {
        var size = Vector2.Max(high - low, default);
        shade.SceneObject.RectTransform.Place(UiKit.Middle, low + size / 2, size);
    }

    [Template("NewbieGuide/prb_mask")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("Mask");
        root.RectTransform.Stretch();
        return root.Add<GuideMask>(mask =>
        {
            for (var i = 0; i < mask.shades.Length; i++) mask.shades[i] = root.AddBox("Shade", Color.Black);
            // Rounds the corners of the visible area.
            mask.cover = root.AddBox("Cover", Color.Black);
            (mask.cover.Sprite, mask.cover.Kind) = (UiKit.Picture("hole"), ImageKind.Sliced);
            mask.cover.Sprite?.Border = new(60);
        }).SceneObject;
    }
}
