namespace Segno.Game;

/// <summary>
/// The shade between a panel and the world, in the colours of the level. A closed panel disappears immediately, but its shade fades out.
/// </summary>
public sealed class PanelShade : Component
{
    private const int Steps = 24;

    // The opacity of the shade behind a page: the texts are readable, and the world is still slightly visible.
    private const float Cover = 0.985f;

    // The opacity of sheets over a level where a run has stopped.
    private const float SheetCover = 0.96f;

    // The length in units by which the shade extends beyond each edge of the window, because the shade moves with the panel.
    private const float Margin = 200;

    private UiAnimation panel = null!;
    private Gradient colors = null!;
    private Landscape land = null!;
    private ParticleSystem motes = null!;

    // Stored, because the panel can no longer be read while it is being destroyed.
    private float seenAlpha;

    internal static void Add(UiAnimation panel)
    {
        var shade = panel.SceneObject.AddNode("Shade");
        shade.RectTransform.Stretch(-Margin, -Margin, -Margin, -Margin);
        var look = Palette.Current;
        var colors = shade.Add<Gradient>(gradient => gradient.Colors = [.. Enumerable.Range(0, Steps + 1)
            .Select(step => look.Quiet(look.At((float)step / Steps)).WithAlpha(Cover))]);
        var land = Landscape.Add(shade);
        land.IsQuiet = true;
        land.SceneObject.RectTransform.Stretch(Margin, Margin, Margin, Margin);
        var motes = MenuBackdrop.AddMotes(shade);
        // The points of light are fainter than in the menu, because texts lie over them.
        motes.StartColor = look.Accent.WithAlpha(0.4f);
        shade.Add<PanelShade>(made =>
        {
            made.panel = panel;
            made.colors = colors;
            made.land = land;
            made.motes = motes;
        });
    }

    /// <summary>Makes the shade opaque, so that the screen behind a card or panel is invisible.</summary>
    internal static void Fill(SceneObject panel)
    {
        if (panel.Find<PanelShade>().OrNull() is not { } shade) return;
        shade.colors.Colors = [.. shade.colors.Colors.Select(static color => color.WithAlpha(1))];
    }

    /// <summary>The colour of sheets over a level where a run has stopped.</summary>
    internal static Color SheetColor => Color.Lerp(Palette.Current.Ground, Palette.Current.Card, 0.3f).WithAlpha(SheetCover);

    /// <summary>Makes the shade transparent, for panels whose texts stand on a sheet of their own.</summary>
    internal static void Clear(SceneObject panel)
    {
        var shade = panel.Find<PanelShade>()!;
        shade.colors.Colors = [Color.Clear, Color.Clear];
        shade.motes.SceneObject.IsActive = shade.land.SceneObject.IsActive = false;
    }

    protected override void Awake() => Listen(panel.OnShow, static () => UiSounds.Play(UiSound.Open));

    protected override void LateUpdate() => seenAlpha = colors.Color.A * (panel.canvasGroup.OrNull()?.Alpha ?? 0);

    protected override void OnDisable()
    {
        if (seenAlpha <= 0.1f) return;
        UiSounds.Play(UiSound.Close);
        SceneSingleton<Afterglow>.Instance?.Begin(colors, land.Picture, seenAlpha);
        seenAlpha = 0;
    }

    /// <summary>Replaces the shade of a closed panel and fades out.</summary>
    public sealed class Afterglow : Component
    {
        private Gradient colors = null!;
        private Facets land = null!;
        private Tween? fade;

        internal static void Make(SceneObject parent)
        {
            var root = parent.AddNode("Afterglow");
            root.RectTransform.Stretch();
            root.Add<Gradient>(static gradient =>
            {
                gradient.Colors = [Color.Clear, Color.Clear];
                gradient.Color = Color.Clear;
                gradient.TakesTouches = false;
            });
            root.Add<Facets>(static facets => facets.TakesTouches = false);
            root.Add<Afterglow>();
        }

        internal void Begin(Gradient shade, Facets hills, float alpha)
        {
            fade?.Kill();
            colors.Colors = shade.Colors;
            colors.Color = Color.White.WithAlpha(alpha);
            land.Corners = hills.SceneObject.IsActive ? hills.Corners : [];
            land.Color = colors.Color;
            fade = Tween.Alpha(this, colors, 0, Style.Normal).SetRealTime();
        }

        protected override void Awake() => (colors, land) = (SceneObject.Get<Gradient>()!, SceneObject.Get<Facets>()!);

        protected override void LateUpdate() => land.Color = colors.Color;
    }
}
