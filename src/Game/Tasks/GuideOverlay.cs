namespace Segno.Game;

/// <summary>How a step of the guide looks: a text, and a button that goes on.</summary>
internal sealed record GuideLook(string? Text = null, string? Button = null)
{
    /// <summary>All but the target lies in the dark.</summary>
    public bool IsDark { get; init; } = true;

    /// <summary>The target is seen, but does not react.</summary>
    public bool CoversTarget { get; init; }

    /// <summary>Seconds until a tap beside the target goes on; never without.</summary>
    public float? TapAfter { get; init; }

    /// <summary>At that moment it goes on by itself.</summary>
    public bool GoesOnAlone { get; init; }
    public bool Pulses { get; init; }
}

/// <summary>Darkens the screen but for one thing, and says something about it.</summary>
internal sealed class GuideOverlay : Component
{
    private const float Room = 24;
    private const float BoxWidth = 860;

    // Left, right, below and above what is shown.
    private readonly Image[] shades = new Image[4];
    private RectTransform? box;
    private SceneObject target = null!;
    private Tween? pulse;

    /// <summary>It lies over the panel of its target and goes with it; without a panel over the whole canvas.</summary>
    public static GuideOverlay Show(SceneObject canvas, SceneObject target, GuideLook look, Action goOn)
    {
        var root = (target.FindAbove<UiAnimation>()?.SceneObject.OrNone() ?? canvas).AddNode("Guide");
        root.RectTransform.Stretch();
        return root.Add<GuideOverlay>(overlay =>
        {
            overlay.target = target;
            if (look.IsDark) overlay.AddShades(look, goOn);
            if (look.Text is { } text) overlay.AddBox(text, look.Button, goOn);
            if (look.Pulses) overlay.pulse = Tween.Scale(overlay, target.Transform, 1.05f, 0.5f).SetLoops(-1, LoopKind.Yoyo).SetRealTime();
        });
    }

    protected override void Start() => Frame();

    // The target may still be on its way.
    protected override void LateUpdate() => Frame();

    protected override void OnDestroy()
    {
        pulse?.Kill();
        if (pulse is not null && target != null) target.Transform.LocalScale = Vector3.One;
    }

    private void AddShades(GuideLook look, Action goOn)
    {
        if (look.CoversTarget) SceneObject.AddBox("Cover", Color.Clear).SceneObject.RectTransform.Stretch();
        for (var i = 0; i < shades.Length; i++)
        {
            var shade = shades[i] = SceneObject.AddBox("Shade", Style.Ink.WithAlpha(0.78f));
            if (look.TapAfter is { } wait) After(wait, () => shade.SceneObject.Add<Button>(button => button.Clicked += goOn));
        }

        if (look is { GoesOnAlone: true, TapAfter: { } end }) After(end, goOn);
    }

    private void AddBox(string text, string? button, Action goOn)
    {
        var sheet = SceneObject.AddSheet("Tips", BoxWidth, 300, Palette.Current.Card);
        box = sheet.SceneObject.RectTransform;
        sheet.SceneObject.Add<ColumnLayout>(static column => (column.Anchor, column.FitsContent, column.Spacing, column.Padding) = (TextAnchor.MiddleCenter, true, new(0, 40), new(60)));
        sheet.SceneObject.AddParagraph(text, BoxWidth - 120);
        sheet.SceneObject.Add<PopIn>();
        if (button is null) return;
        sheet.SceneObject.AddButton(button, goOn, main: true, width: 480).AsFirstChoice();
    }

    private void Frame()
    {
        if (target == null) return;
        var (space, thing) = (SceneObject.RectTransform, target.RectTransform);
        var low = space.ToLocal(thing.ToWorld(new(thing.Rect.Position, 0))).AsVector2() - new Vector2(Room);
        var high = space.ToLocal(thing.ToWorld(new(thing.Rect.Right, thing.Rect.Top, 0))).AsVector2() + new Vector2(Room);
        var area = space.Rect;
        if (shades[0] != null)
        {
            Lay(shades[0], area.Position, new(low.X, area.Top));
            Lay(shades[1], new(high.X, area.Y), new(area.Right, area.Top));
            Lay(shades[2], new(low.X, area.Y), new(high.X, low.Y));
            Lay(shades[3], new(low.X, high.Y), new(high.X, area.Top));
        }

        if (box == null) return;
        // On the side that has more room.
        var half = box.Size.Y / 2 + 2 * Room;
        box.AnchoredPosition = new(0, area.Top - high.Y > low.Y - area.Y ? high.Y + half : low.Y - half);
    }

    private static void Lay(Image shade, Vector2 low, Vector2 high)
    {
        var size = Vector2.Max(high - low, default);
        shade.SceneObject.RectTransform.Place(UiKit.Middle, low + size / 2, size);
    }
}
