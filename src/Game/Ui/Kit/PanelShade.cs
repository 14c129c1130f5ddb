namespace Segno.Game;

/// <summary>The background of a panel, in the colours of the level. When the panel closes, the background fades out.</summary>
public sealed class PanelShade : Component
{
    private const int Steps = 24;

    // The opacity of the background. The game behind the panel stays slightly visible.
    private const float Cover = 0.985f;

    // The opacity of `SheetColor`.
    private const float SheetCover = 0.96f;

    // The length in units by which the background extends beyond the window, because the background moves with the panel.
    private const float Margin = 200;

    private UiAnimation panel = null!;
    private Gradient colors = null!;
    private Landscape land = null!;
    private ParticleSystem motes = null!;

    // The opacity in the last frame. It is stored, because the panel can no longer be read while it is destroyed.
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
        // The floating points of light are fainter than in the menu, because texts lie over them.
        motes.StartColor = look.Accent.WithAlpha(0.4f);
        shade.Add<PanelShade>(made =>
        {
            made.panel = panel;
            made.colors = colors;
            made.land = land;
            made.motes = motes;
        });
    }

    /// <summary>Makes the background of a panel opaque, so that the screen behind it is invisible.</summary>
    internal static void Fill(SceneObject panel)
    {
        if (panel.Find<PanelShade>().OrNull() is not { } shade) return;
        shade.colors.Colors = [.. shade.colors.Colors.Select(static color => color.WithAlpha(1))];
    }

    /// <summary>The colour of sheets and buttons that are shown in front of a level, for example after a run.</summary>
    internal static Color SheetColor => Color.Lerp(Palette.Current.Ground, Palette.Current.Card, 0.3f).WithAlpha(SheetCover);

    /// <summary>Hides the background of a panel, for panels whose texts have a background of their own.</summary>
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

    /// <summary>Fades out a panel that was closed: its background, and faster its content.</summary>
    public sealed class Afterglow : Component
    {
        private Gradient colors = null!;
        private Facets land = null!;
        private Echo content = null!;
        private Tween? fade;
        private Tween? contentFade;
        private long keptIn;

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
            root.AddNode("Content").Add<Echo>(static echo => echo.TakesTouches = false);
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

        /// <summary>Fades out the content of a panel that is about to close. Without this, the screen would be empty until the next panel has faded in.</summary>
        internal void Keep(SceneObject panel)
        {
            contentFade?.Kill();
            // Several panels can close in one frame.
            if (keptIn != Clock.FrameCount) content.Clear();
            keptIn = Clock.FrameCount;
            content.Color = Color.White;
            foreach (var part in panel.Children)
                if (part.Get<PanelShade>() == null) content.Keep(part);
            contentFade = Tween.Alpha(this, content, 0, Style.Quick).SetRealTime().OnComplete(content.Clear);
        }

        protected override void Awake()
        {
            colors = SceneObject.Get<Gradient>()!;
            land = SceneObject.Get<Facets>()!;
            content = SceneObject.Find<Echo>()!;
        }

        protected override void LateUpdate() => land.Color = colors.Color;
    }
}
